/*
 * Plays a real game on a virtual screen by commands and reports the processor time of two
 * stretches. The fight starts from the home that the first stretch has reached, so their order
 * matters.
 */
using System;
using System.IO;
using ONYR.Testing;
using ONYR.Tour;

namespace ONYR.Bench;

/// <summary>What a game by commands costs the processors. "./test" plays dozens of them, which takes much of its time.</summary>
internal static class TourBench
{
    public static void Run(Bench bench)
    {
        using var screen = new VirtualScreen();
        using var game = new Game([Repository.Path("src/desktop/bin/Release/net10.0/Onyr.Desktop.dll")], screen.Surroundings);
        var before = TimeSpan.Zero;
        bench.Keeps("processor time of a tour's way to the home", Play("service no-tutorial", "home"), 12, "s");
        bench.Keeps("processor time of a tour's minute in a fight", Play("raid 10010110", "fight", "wait 60"), 9, "s");

        double Play(params string[] commands)
        {
            foreach (var command in commands)
                if (game.Do(command) is { } problem) throw new IOException($"{command}: {problem}");
            // Work is a running total; subtracting the last reading leaves only these commands.
            // The first stretch subtracts zero and so includes the game's start.
            var work = game.Work - before;
            before = game.Work;
            return work.TotalSeconds;
        }
    }
}
