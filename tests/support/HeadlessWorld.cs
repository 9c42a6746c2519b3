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
    private readonly World.Entered entered;
    private readonly List<LogMessage> messages = [];
    private readonly List<string> expected = [];

    public HeadlessWorld()
    {
        World = new World();
        World.Logged += messages.Add;
        entered = World.Enter();
    }

    public World World { get; }
    public IReadOnlyList<LogMessage> Messages => messages;

    public IEnumerable<string> Errors => messages.Where(m => m.Level == LogLevel.Error).Select(m => m.Text);

    /// <summary>An object with one component, active in the scene.</summary>
    public T Make<T>(string name = "Test") where T : Component, new() => new SceneObject(name).AddComponent<T>();

    /// <summary>Steps frames of one sixtieth of a second.</summary>
    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) World.Frame(Clock.Step);
    }

    public void Seconds(float seconds) => Frames((int)MathF.Round(seconds * 60));

    /// <summary>Steps frames until the condition holds, and fails when it does not within the limit of game time.</summary>
    public void Until(Func<bool> condition, string what = "the condition", float seconds = 10)
    {
        var patience = System.Diagnostics.Stopwatch.StartNew();
        for (var frames = 0; !condition(); frames++)
        {
            // Work on other threads needs real time, on a busy machine much of it.
            if (frames > seconds * 60 && patience.Elapsed.TotalSeconds > seconds * 4)
                throw new TimeoutException($"Waited {seconds} s for {what}. Errors: {string.Join(" | ", Errors)}");
            Frames();
            if (frames > 60) System.Threading.Thread.Yield();
        }
    }

    /// <summary>Steps the routine on an object of its own until it ends.</summary>
    public void Run(System.Collections.IEnumerator steps, float seconds = 10)
    {
        var routine = Make<Host>().StartRoutine(steps);
        Until(() => !routine.IsRunning, "the routine", seconds);
        if (routine.Error is { } error) throw new InvalidOperationException("The routine failed.", error);
    }

    /// <summary>Errors with this text are part of the test.</summary>
    public void Expect(string partOfError) => expected.Add(partOfError);

    public void Dispose()
    {
        World.Dispose();
        entered.Dispose();
        var missing = expected.Where(text => !Errors.Any(error => error.Contains(text))).ToList();
        var unexpected = messages.Where(m => m.Level == LogLevel.Error && !expected.Any(m.Text.Contains)).ToList();
        if (unexpected.Count > 0)
            throw new InvalidOperationException("Unexpected errors in the log:\n" + string.Join('\n', unexpected.Select(m => m.Text + "\n" + m.Stack)));
        if (missing.Count > 0) throw new InvalidOperationException("Expected errors that never came: " + string.Join(" | ", missing));
    }

    private sealed class Host : Component;
}
