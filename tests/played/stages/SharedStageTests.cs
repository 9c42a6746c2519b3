using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Engine;
using ONYR.Tests.Rooms;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Stages;

/// <summary>Two whole games on the castle stage, with its enemies at rest.</summary>
public sealed class SharedStageTests
{
    private static ActionGimmickController Gun => ComponentBase.FindObjects<ActionGimmickController>()[0];
    private static BigCannonGimmickController Mortar => ComponentBase.FindObject<BigCannonGimmickController>()!;
    private static BattleTimeManager Time => BattleTimeManager.Instance;

    [Fact]
    public void Gimmicks_events_and_the_clock_agree_and_go_on_under_a_new_host()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        foreach (var member in all.All) member.World.WithSounds().Allow(Member.LinkErrors).With(() => OpenAllStages(all.Server));
        all.Meet(2, Gatekeeper);
        all.SetOut(host, guest);
        Both(Rest);

        // The host's timer fires the gun for both; a guest's hit breaks it for both.
        UntilBoth(() => Gun.NowActionGimmickState == GimmickState.Activation, "the gun's shot");
        guest.World.With(() => Own.Transform.Position = Gun.Transform.Position + new Vector3(0, 0, -2.2f));
        Both(() => Gun.Parameter.Hp = 1);
        all.Seconds(0.5);
        guest.Do("tap 0 0");
        UntilBoth(() => Gun.IsDestroyed, "the gun's end");

        // A guest that begins a stop after the host has ended it doesn't stay stopped.
        host.World.With(StopAndEnd);
        all.Seconds(1);
        guest.World.With(StopAndEnd);
        Assert.False(guest.Ask(() => Time.IsStoppingTime));

        // One player in the exit takes both along.
        guest.World.With(() => Own.Transform.Position = new(0, 0, 17));
        UntilBoth(() => Stage.currentBattleFieldIndex == 1 && RaidRehearsal.IsFighting, "the second field");
        Both(Rest);

        // A roar is heard on both clients, and arms the mortar once.
        Both(() => Stage.eventManager!.ProcessEventDirectCall(1, 1));
        all.Seconds(1);
        Both(() => Assert.Equal(BigCannonState.Activation, Mortar.NowBigCannonState));

        host.Link.Cut();
        all.Until(() => guest.Ask(() => BattleTimeManager.IsMaster && Shells == 0), "a new host", 20);
        all.Until(() => guest.Ask(() => Shells > 0), "a shell of the new host", 10);

        void Both(Action act) => Array.ForEach([host, guest], member => member.World.With(act));
        void UntilBoth(Func<bool> condition, string what) => all.Until(() => all.All.All(member => member.Ask(condition)), what, 20);
    }

    private static int Shells => ComponentBase.FindObjects<BattleOccurObjectController>().Count(shot => shot.Name.Contains("cannonball"));

    private static void StopAndEnd()
    {
        Time.StartStopTime();
        Time.SendEndStopTimeData();
    }

    private static void Rest()
    {
        Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        Own.testMode = true;
    }
}
