using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Runtime.CompilerServices;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Tests.Raids;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;

namespace ONYR.Bench;

/// <summary>The way into a raid, its worst frame, and what twenty of them leave behind. Nothing is drawn.</summary>
internal static class RaidBench
{
    private const int Raids = 20;
    private const double FrameMilliseconds = 1000.0 / 60;

    public static void Run(Bench bench)
    {
        using var raid = new RaidGame(stageId: null);
        raid.Game.ComeHome();
        raid.World.Run(RaidRehearsal.Download(), seconds: 120);
        bench.Took("sortie to control, beyond the productions", 3000, Sortie(raid, RaidGame.Training));
        bench.Took("the longest frame of a first fight", 100, Fight(raid));
        var (early, stages) = (0.0, new List<WeakReference>());
        for (var count = 2; count <= Raids; count++)
        {
            Sortie(raid, RaidGame.Training);
            stages.Add(StageNow());
            Fight(raid);
            if (count == 2) early = Megabytes(raid);
        }
        var late = Megabytes(raid);
        bench.Counts("fights that something still holds", stages.Count(static stage => stage.IsAlive));
        // Pictures that nobody uses any more go in the background, which needs real time.
        GC.WaitForPendingFinalizers();
        bench.Keeps($"memory after {Raids} raids", Environment.WorkingSet / 1e6, 450, "MB");
        bench.Keeps($"objects after {Raids} raids beside those after 2", late / early, 1.1, "times");
    }

    /// <summary>A frame lasts as long as its work, loads included, and at least its turn. A production's turns don't count.</summary>
    private static double Sortie(RaidGame raid, int stage)
    {
        raid.World.FrameSeconds = 1.0 / 60;
        CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(stage));
        var (waited, watch) = (0.0, Stopwatch.StartNew());
        raid.World.Until(() =>
        {
            var isProduction = BigBattleManager.Validation()
                && (RaidPhase)RaidGame.Director.BattleRealtimeDisconnectStatusCode is RaidPhase.Intro or RaidPhase.StartProduction;
            waited += Math.Max(watch.Elapsed.TotalMilliseconds, FrameMilliseconds) - (isProduction ? FrameMilliseconds : 0);
            watch.Restart();
            return RaidRehearsal.IsFighting;
        }, "the battle", seconds: 60);
        return waited;
    }

    /// <summary>Fights up to the result, and gives the longest frame before the last blow.</summary>
    private static double Fight(RaidGame raid)
    {
        raid.World.FrameSeconds = 1.0 / 30;
        ScriptedPlayer.Start();
        var (longest, before) = (0.0, ThreadTime.Milliseconds);
        raid.World.Until(() =>
        {
            longest = Math.Max(longest, ThreadTime.Milliseconds - before);
            before = ThreadTime.Milliseconds;
            return RaidGame.Director.IsDecided;
        }, "the end of the fight", seconds: 320);
        ScriptedPlayer.Stop();
        raid.World.Until(() => !BigBattleManager.Validation() && !NavigationHelper.IsTransition(), "the next scene", seconds: 60);
        // The result comes to rest.
        raid.World.Seconds(3);
        return longest;
    }

    /// <summary>In a method of its own, so that no local variable holds the stage.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference StageNow() => new(RaidGame.Stage);

    private static double Megabytes(RaidGame raid)
    {
        raid.World.ForgetCalmMessages();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
