using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Testing;

/// <summary>
/// Worlds that take turns on one thread and share one clock. None of them stays entered: reach into one with
/// <see cref="HeadlessWorld.With(Action)"/>. Whichever of them is asked for frames, all are stepped.
/// </summary>
public sealed class SeveralWorlds(int seed = 1) : IDisposable
{
    private readonly List<HeadlessWorld> worlds = [];
    private int added;

    /// <summary>For the server too.</summary>
    public SteppedTime Time { get; init; } = new();

    /// <summary>Those that get no frames for now, as if their programs hung.</summary>
    public HashSet<HeadlessWorld> Frozen { get; } = [];

    /// <summary>Draws the order of the turns anew for each round; without it they go as they were added.</summary>
    public Random? Order { get; set; }

    /// <summary>The one whose frame runs, or ran last. A frame ends only when its requests have been answered.</summary>
    public HeadlessWorld? Turn { get; private set; }

    /// <param name="roundsAFrame">It gets a frame only every so many rounds, as a machine that is slower than the others.</param>
    public HeadlessWorld Add(int roundsAFrame = 1)
    {
        var world = new HeadlessWorld(Time, seed + added++, this) { RoundsAFrame = roundsAFrame };
        worlds.Add(world);
        return world;
    }

    public void Frames(int count = 1)
    {
        for (; count > 0; count--)
        {
            var round = worlds.Except(Frozen).Where(world => world.TakesTurn()).ToArray();
            Order?.Shuffle(round);
            foreach (var world in round) (Turn = world).World.Frame(world.FrameSeconds);
        }
    }

    /// <summary>Steps all until the condition holds, and fails when it does not within the limit of game time.</summary>
    public void Until(Func<bool> condition, string what = "the condition", float seconds = 10)
    {
        var began = Time.GetTimestamp();
        while (!condition())
        {
            if (Time.GetElapsedTime(began).TotalSeconds > seconds || !worlds.Except(Frozen).Any())
                throw new TimeoutException(
                    $"Waited {seconds} s for {what}. Errors: {string.Join(" | ", worlds.SelectMany(world => world.Errors))}");
            Frames();
        }
    }

    public void Dispose()
    {
        var failures = new List<Exception>();
        foreach (var world in worlds.ToList())
        {
            try { world.Dispose(); }
            catch (InvalidOperationException e) { failures.Add(e); }
        }
        if (failures.Count > 0) throw new AggregateException(failures);
    }

    internal void Remove(HeadlessWorld world) => worlds.Remove(world);
}
