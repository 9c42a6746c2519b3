/*
 * Runs raids in which several whole games share one server, and compares what each game shows with
 * what the server keeps. SetOut gathers the players in a room and starts the raid, so it comes
 * first in each test and fills the two fields that the rest relies on. Code handed to a member's
 * Ask or World.With runs in that member's game, where Own, Director and Stage mean its own.
 * FightToTheLastBlow brings about a win, and UntilResult waits for the screen that follows.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server.Raids;
using ONYR.Tests.Rooms;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.Tests.Raids;

/// <summary>Raids of several whole games: whoever stays agrees with the others and the server on the end.</summary>
public sealed class PartyFlowTests : IDisposable
{
    /// <summary>What a win of the first raid brings.</summary>
    private const int Experience = 120;

    /// <summary>
    /// Empty until SetOut, and Dispose needs it too.
    /// </summary>
    private Gathering party = null!;
    /// <summary>
    /// The number under which the server finds the raid of this party.
    /// </summary>
    private int room;

    public void Dispose() => party.Dispose();

    private void SetOut(int players)
    {
        party = new(players);
        room = party.Meet(players);
        party.SetOut([.. party.All]);
    }

    /// <summary>
    /// Reads the server's record, not the copy in the member's game, which is why a test may
    /// compare the two.
    /// </summary>
    private UserPlayerStatus Kept(Member member)
    {
        var id = member.UserId;
        return party.Server.With(store => store.Find<UserPlayerStatus>(id))!;
    }

    /// <summary>The host fells whatever shows itself, and the scripted players walk on.</summary>
    private void FightToTheLastBlow(Member host, params Member[] others)
    {
        foreach (var member in others.Append(host)) member.Ask(() => ScriptedPlayer.Start());
        // The condition does the work: at each look the host fells the enemies that are visible
        // and alive, then tells whether it has won. Outside a running fight it leaves them alone.
        // Only the host's win is awaited, so the others may learn of theirs later.
        party.Until(() => host.Ask(() =>
        {
            if (RaidRehearsal.IsFighting)
                foreach (var enemy in Stage.LivingCurrentFieldEnemyList)
                    if (enemy.SceneObject.ActiveInHierarchy && !enemy.IsDead) Fell(enemy);
            return Director.bigBattleStatus == Status.WIN;
        }), "the last blow", 120);
        foreach (var member in others.Append(host)) member.World.With(ScriptedPlayer.Stop);
    }

    private void UntilResult(params Member[] who)
    {
        party.Until(() => who.All(member => member.IsIn(SceneType.BIG_BATTLE_RESULT_SCENE)), "the result", 60);
    }

    [Fact]
    public void OnePaysToGoOn_OneLosesTheLink_AndThoseWhoStayedArePaid()
    {
        SetOut(3);
        var (host, payer, dropped) = (party[0], party[1], party[2]);
        var status = Kept(payer);
        // Going on costs 50 of these 60, so 10 must be left. The coins are put both in the
        // server's record and in the game's own, and both are checked afterwards.
        status.coin_data = new() { free = 60 };
        party.Server.With(store => { store.Save(status, status.user_id); return status; });
        payer.Ask(() => UserData.Player.Status!.coin_data = status.coin_data);
        // Out of the reach of helping hands.
        payer.Ask(() => Own.Transform.Position += new Vector3(0, 0, 5));
        party.Seconds(1);
        payer.World.With(() => Fell(Own));
        payer.Do("tap object Continue", "tap text 復活する");
        party.Until(() => !payer.Ask(() => Own.IsDead), "the revival", 10);
        Assert.Equal((10, 10), (Kept(payer).coin_data!.Amount, payer.Ask(() => UserData.Player.Status!.coin_data!.Amount)));

        // This player loses the link in the middle of the raid and gives up. The other two must
        // still be able to win and be paid.
        dropped.Cut();
        dropped.Do("until text リトライ", "tap text タイトルへ");

        FightToTheLastBlow(host, payer);
        UntilResult(host, payer);
        Assert.Equal([Experience, Experience], [Kept(host).experience_value, Kept(payer).experience_value]);
        dropped.Do("until text クリックではじめる");
    }

    [Fact]
    public void AHostThatDiesBeforeItTellsOfTheWinCostsTheOthersNothing()
    {
        SetOut(2);
        FightToTheLastBlow(party[0], party[1]);
        // The host may only die once the guest has seen its own win. The server then has to count
        // the raid as won without the host.
        party.Until(() => party[1].Ask(() => Director.bigBattleStatus == Status.WIN), "the guest's win", 5);
        party[0].Kill();
        UntilResult(party[1]);
        Assert.Equal((RaidState.Won, Experience), (party.RaidOf(room).State, Kept(party[1]).experience_value));
    }

    [Fact]
    public void TheRaidGoesOnWhenItsHostRetires_AFallenMemberIsHelpedUp_AndItIsLostWhenAllAreDown()
    {
        SetOut(3);
        var (host, helper, fallen) = (party[0], party[1], party[2]);
        host.World.With(() => Director.OnClickMenuButton());
        // The same words stand on the menu's button and on that of the question. Waiting for the
        // menu's text to go keeps the second tap from hitting the menu again.
        host.Do("tap text 撤退する", "until no text 合戦に戻る", "tap text 撤退する");
        host.UntilHome();
        Assert.Equal(RaidState.Running, party.RaidOf(room).State);

        // The host has left, so the enemies are stopped in the helper's game. They would otherwise
        // disturb the rescue.
        helper.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        fallen.Do("tap object Stamps/Place/Open", "tap object A");
        party.Until(() => helper.Ask(() => BalloonManager.Instance.GetComponentsInChildren<TextureWidget>().Count == 1), "the stamp", 2);
        fallen.World.With(() => Fell(Own));
        fallen.Do("until text 力尽きた");
        // Over it the menu opens as ever, and what it covers takes no clicks.
        fallen.World.With(() => Director.OnClickMenuButton());
        fallen.Do("tap object BigBattleMenuTopWindow/Paper/Retire", "reach text やめる");
        Assert.False(fallen.CanTouch("object BigBattleContinueWindow/Paper/Continue"));
        fallen.Do("tap text やめる", "reach object BigBattleContinueWindow/Paper/Continue");
        var place = fallen.Ask(() => Own.Transform.Position);
        // Puts the helper 1.3 beside the fallen one, near enough for the rescue to start. Both
        // games have to show its gauge.
        helper.Ask(() => Own.Transform.Position = place + new Vector3(1.3f, 0, 0));
        party.Until(() => helper.Reads("救援") && fallen.Reads("救援"), "the rescue gauge", 2);
        fallen.Do("until no text 力尽きた");
        Assert.Equal(1, fallen.Ask(() => Own.RescueContinueCount));

        party.Seconds(4);
        // With both down nobody is left to help, and the server must call the raid lost.
        foreach (var member in (Member[])[helper, fallen]) member.World.With(() => Fell(Own));
        UntilResult(helper, fallen);
        Assert.Equal(RaidState.Lost, party.RaidOf(room).State);
    }
}
