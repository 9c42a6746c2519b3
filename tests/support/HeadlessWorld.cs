using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Testing;

/// <summary>
/// A world without a window whose frames the test steps. Errors in the log that the test did not expect fail it at the end.
/// </summary>
public sealed class HeadlessWorld : IDisposable
{
    private readonly World.Entered? entered;
    private readonly SeveralWorlds? group;
    private readonly List<LogMessage> messages = [];
    private readonly List<string> expected = [], allowed = [];
    private readonly HashSet<LogMessage> forgiven = new(ReferenceEqualityComparer.Instance);
    private int rounds;

    /// <summary>The world stays entered until it is disposed. A server that it talks to should get the same time.</summary>
    public HeadlessWorld(SteppedTime? time = null, int seed = 1) : this(time ?? new(), seed, group: null) { }

    internal HeadlessWorld(SteppedTime? time, int seed, SeveralWorlds? group)
    {
        (World, this.group) = (new World(time) { WantsFullLog = true }, group);
        World.Logged += messages.Add;
        if (group is null) entered = World.Enter();
        With(() => RandomRange.Seed(seed));
    }

    public World World { get; }
    public SteppedTime Time => (SteppedTime)World.Clock.Source;
    public IReadOnlyList<LogMessage> Messages => messages;

    /// <summary>For who weighs the game: its log grows with each fight.</summary>
    public void ForgetCalmMessages() => messages.RemoveAll(m => m.Level != LogLevel.Error);

    public IEnumerable<string> Errors => messages.Where(m => m.Level == LogLevel.Error).Select(m => m.Text);

    /// <summary>How long each stepped frame lasts.</summary>
    public double FrameSeconds { get; set; } = 1.0 / 60;

    /// <summary>A world that doesn't wait for other threads, for tests of what happens while they work.</summary>
    public static HeadlessWorld OnRealTime() => new(time: null, seed: 1, group: null);

    internal int RoundsAFrame { get; init; } = 1;

    internal bool TakesTurn() => ++rounds % RoundsAFrame == 0;

    /// <summary>Does something inside this world, when several take turns.</summary>
    public void With(Action work)
    {
        using var _ = World.Enter();
        work();
    }

    public T With<T>(Func<T> work)
    {
        using var _ = World.Enter();
        return work();
    }

    /// <summary>Plays this world by the commands of the tour.</summary>
    public RemoteControl NewPlayer() => With(() => new RemoteControl(World, null) { StepFrame = () => Frames() });

    /// <summary>An object with one component, active in the scene.</summary>
    public T Make<T>(string name = "Test") where T : Component, new() => With(() => new SceneObject(name).AddComponent<T>());

    public void Frames(int count = 1)
    {
        if (group is not null) group.Frames(count * RoundsAFrame);
        else for (var i = 0; i < count; i++) World.Frame(FrameSeconds);
    }

    public void Seconds(float seconds) => Frames((int)Math.Round(seconds / FrameSeconds));

    /// <summary>Steps frames until the condition holds, and fails when it does not within the limit of game time.</summary>
    public void Until(Func<bool> condition, string what = "the condition", float seconds = 10)
    {
        var began = System.Diagnostics.Stopwatch.GetTimestamp();
        for (var frames = 0; !With(condition); frames++)
        {
            // On the real time other threads may need long, when the machine is busy.
            var isHopeless = World.IsStepped || System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalSeconds > seconds * 4;
            if (frames * FrameSeconds > seconds && isHopeless)
                throw new TimeoutException($"Waited {seconds} s for {what}. Errors: {string.Join(" | ", Errors.Distinct())}");
            Frames();
            if (!World.IsStepped && frames > 60) System.Threading.Thread.Yield();
        }
    }

    /// <summary>Steps the routine on an object of its own until it ends.</summary>
    public void Run(System.Collections.IEnumerator steps, float seconds = 10)
    {
        var routine = With(() => Make<Host>().StartRoutine(steps));
        Until(() => !routine.IsRunning, "the routine", seconds);
        if (routine.Error is { } error) throw new InvalidOperationException("The routine failed.", error);
    }

    /// <summary>Errors with this text are part of the test.</summary>
    public void Expect(string partOfError) => expected.Add(partOfError);

    /// <summary>Errors with this text may come, but need not: for tests whose cases fail in different ways.</summary>
    public HeadlessWorld Allow(params string[] partsOfErrors)
    {
        allowed.AddRange(partsOfErrors);
        return this;
    }

    /// <summary>This one error belongs to the test, and no other of its text.</summary>
    public void Forgive(LogMessage error) => forgiven.Add(error);

    public void Dispose()
    {
        World.Dispose();
        entered?.Dispose();
        group?.Remove(this);
        var missing = expected.Where(text => !Errors.Any(error => error.Contains(text))).ToList();
        var unexpected = messages.FindAll(m =>
            m.Level == LogLevel.Error && !forgiven.Contains(m) && !expected.Concat(allowed).Any(m.Text.Contains));
        if (unexpected.Count > 0)
            throw new InvalidOperationException(
                "Unexpected errors in the log:\n" + string.Join('\n', unexpected.Select(m => m.Text + "\n" + m.Stack)));
        if (missing.Count > 0) throw new InvalidOperationException("Expected errors that never came: " + string.Join(" | ", missing));
    }

    private sealed class Host : Component;
}
