using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.Tests.Home;
using ONYR.Tests.Raids;
using ONYR.UI.Utility.Battle;

namespace ONYR.Bench;

/// <summary>
/// What a frame costs a player without a graphics card: the time of all processors together, down to the last pixel. With a card there is
/// hardly anything to measure.
/// </summary>
internal static class FrameBench
{
    private const int Frames = 60, Rounds = 5;

    public static void Run(Bench bench)
    {
        using (var game = new HomeGame())
        {
            game.ComeHome();
            bench.Keeps("a frame of the home, without a graphics card", Measure(game.World), 20, "ms");
        }
        using var raid = new RaidGame(RaidGame.BurningStreet);
        RaidGame.Stage.ExistPlayerList.ForEach(static unit => unit.testMode = true);
        ScriptedPlayer.Start();
        bench.Keeps("a frame of a fight, without a graphics card", Measure(raid.World), 20, "ms");
    }

    private static double Measure(HeadlessWorld world)
    {
        using var window = GameWindow.Open(world.World, "Bench", 540, 960, out var problem, isOffscreen: true)
            ?? throw new InvalidOperationException(problem);
        for (var i = 0; i < Rounds; i++)
        {
            Round();
            Bench.LetRuntimeOptimise();
        }
        // What else the machine does can only add to it.
        return Enumerable.Range(0, Rounds).Min(_ => Round());

        double Round()
        {
            var before = Environment.CpuUsage.TotalTime;
            for (var i = 0; i < Frames; i++) window.Step(world.FrameSeconds);
            // A picture can only be taken when everything is drawn.
            window.Capture();
            return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
        }
    }
}
