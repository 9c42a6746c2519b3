/*
 * Compares what the engine spends on waiting routines in a frame with the bare cost of stepping
 * their iterators. Run starts one set on a host component and keeps a second set for StepAll; Wait
 * picks the kind from the number, so both sets have the same mix.
 */
using System;
using System.Collections;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Bench;

/// <summary>A hundred thousand routines that wait for the next frame, beside the same iterators stepped by hand.</summary>
internal static class RoutineBench
{
    private const int Routines = 100_000;

    private sealed class Host : Component;

    public static void Run(Bench bench)
    {
        using var world = new World();
        using var entered = world.Enter();
        var host = new SceneObject("Host").AddComponent<Host>();
        var bare = Enumerable.Range(0, Routines).Select(Wait).ToArray();
        // New iterators, because each holds its own position and can't be stepped by both sides.
        for (var i = 0; i < Routines; i++) host.StartRoutine(Wait(i));
        bench.Compare("100,000 waiting routines, a frame", 2, () => world.Frame(Clock.Step), () => StepAll(bare));
    }

    private static void StepAll(IEnumerator[] routines)
    {
        // The result of MoveNext can be ignored, since none of these iterators comes to an end.
        foreach (var routine in routines) routine.MoveNext();
    }

    /// <summary>Routines of several kinds, as in a game.</summary>
    private static IEnumerator Wait(int number) => (number % 4) switch { 0 => Idle(), 1 => Count(), 2 => Watch(), _ => Alternate() };

    private static IEnumerator Idle()
    {
        while (true) yield return null;
    }

    private static IEnumerator Count()
    {
        for (var i = 0; ; i++) yield return null;
    }

    /// <summary>
    /// The condition stays true; it is there so that each step reads the clock.
    /// </summary>
    private static IEnumerator Watch()
    {
        while (Environment.TickCount64 >= 0) yield return null;
    }

    private static IEnumerator Alternate()
    {
        while (true)
        {
            yield return null;
            yield return null;
        }
    }
}
