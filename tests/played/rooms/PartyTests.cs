/*
 * Plays raids from start to end with several headless games against one server. Each test makes
 * its own Gathering, so that nothing carries over between tests, and goes through it in order:
 * meet in a room, set out, fight, then compare what the server has stored with what the games
 * show. Stage, Own and the managers belong to one game, so they are read through a member's Ask or
 * World.With. UntilAllFight and Sweep bring the games to a known point, and AssertWon judges the
 * end.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Server.Raids;
using ONYR.Server.Storage;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattleResult;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Stages.SharedStageTests;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms;

/// <summary>Whole games that set out from a waiting room and fight one raid, also when their links and programs fail.</summary>
public sealed class PartyTests
{
    /// <summary>
    /// Reads the server's store, not the game's own copy, so it tells what has really been paid.
    /// </summary>
    private static int ExperienceOf(Gathering all, long user) =>
        all.Server.With(store => store.Find<UserPlayerStatus>(user)!.experience_value);

    /// <summary>Those who stayed have seen the same fight, and they alone have been paid, once.</summary>
    private static void AssertWon(Gathering all, int number, params Member[] winners)
    {
        // What follows is read once, without waiting for it, so calls that are still under way get
        // three seconds to finish.
        all.Seconds(3);
        var raid = all.RaidOf(number);
        Assert.Equal(RaidState.Won, raid.State);
        var verdict = all.Server.With(store => store.Find<Verdict>(number, raid.Count))!;
        // Each has stopped its own clock when it saw the last enemy fall, and the clocks count whole seconds.
        Assert.All(winners, member =>
            Assert.InRange(member.Ask(() => BattleTimeManager.Instance.ElapsedTime), verdict.ClearTime - 1, verdict.ClearTime + 1));
        Assert.All(winners, member => Assert.Equal(verdict.MissionGrades, member.Ask(Grades)));
        Assert.True(verdict.Totals.Sum(one => one.total_damage_point) > verdict.Totals.Sum(one => one.total_receive_damage_point));
        // Distinct leaves one string when all saw the same enemies die, and Single hands it on.
        // NotEmpty then rules out that they merely agree on having seen none.
        Assert.NotEmpty(Assert.Single(winners.Select(member => member.Ask(DeadEnemies)).Distinct()));

        var pay = winners[0].Ask(() => MasterData.BigBattleStage[Gathering.Stage].experience_value);
        var paid = winners.Select(member => (long)member.UserId).ToHashSet();
        // The comparison is exact and counts on accounts that began without experience: a win paid
        // twice would give twice the pay and fail, and a member who is not among the winners must
        // still have 0.
        Assert.All(raid.Members, member => Assert.Equal(paid.Contains(member.User) ? pay : 0, ExperienceOf(all, member.User)));
    }

    private static Dictionary<int, int> Grades() => MissionManager.Instance.BattleMissionDataDic.Values
        .ToDictionary(mission => mission.MissionData.missionId, mission => mission.CurrMissionGrade);

    /// <summary>
    /// The ids are sorted, so that two games whose lists differ only in order give the same string.
    /// </summary>
    private static string DeadEnemies() =>
        string.Join(' ', Stage.AllEnemyList.Where(enemy => enemy.IsDead).Select(enemy => enemy.CharacterUniqueId).Order());

    /// <summary>The host fells whatever shows itself, and the scripted players walk on, until its game has come so far.</summary>
    private static void Sweep(Gathering all, Member host, Func<bool> isFarEnough, string what) => all.Until(() => host.Ask(() =>
    {
        // The goal is tested before anything is felled, so a sweep that has come far enough does
        // no more harm. The result of a blow is thus seen at the next check at the earliest.
        if (isFarEnough()) return true;
        if (RaidRehearsal.IsFighting)
            foreach (var enemy in Stage.LivingCurrentFieldEnemyList.Where(enemy => enemy.SceneObject.ActiveInHierarchy)) Fell(enemy);
        return false;
    }), what, seconds: 120);

    /// <summary>
    /// Each game must be in battle and show exactly as many players as the party has. A missing
    /// unit keeps this waiting, and so does one too many.
    /// </summary>
    private static void UntilAllFight(Gathering all, params Member[] party) => all.Until(
        () => party.All(member => member.Status == BigBattleStatus.BATTLE && member.Ask(() => Stage.ExistPlayerList.Count) == party.Length),
        $"a party of {party.Length}", seconds: 60);

    /// <summary>
    /// Not a mere question: it also taps a reward away when one is offered, and so has to be called
    /// again until the button for regrouping can be touched.
    /// </summary>
    private static bool TakesRewardsUntilItMayRegroup(Member member)
    {
        if (member.CanTouch("text 受け取る")) member.Do("tap text 受け取る", "wait 1");
        return member.CanTouch("object Again");
    }

    [Fact]
    public void ARoomOfOneSetsOutAndWins()
    {
        using var all = new Gathering(1);
        var number = all.Meet(1);
        all.SetOut(all[0]);
        all.Win(all[0]);
        AssertWon(all, number, all[0]);
    }

    /// <summary>
    /// With false the link is cut and both sides know at once. With true it only falls silent, and
    /// the game has to find that out by itself.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoFightsAloneIsPaid_AlsoWhenTheLinkGoesAsTheLastEnemyFalls(bool isFoundOutLate)
    {
        using var all = SetOut(1, Gathering.Stage);
        // The number comes from the game's own realtime room, so it is taken while the link still
        // stands.
        var (player, number) = (all[0], all[0].RoomNumber);
        LeadTo(all, 1, player);
        player.World.With(FellTargets);
        all.Until(() => player.Status == BigBattleStatus.WIN, "the fall", seconds: 5);
        if (isFoundOutLate) player.Link.IsStalled = true;
        else player.Cut();
        // Forty seconds leave time for the silent line to be noticed as well.
        all.Until(() => player.IsIn(SceneType.BIG_BATTLE_RESULT_SCENE), "the result", seconds: 40);
        Assert.Equal(RaidState.Won, all.RaidOf(number).State);
        Assert.True(ExperienceOf(all, player.UserId) > 0);
    }

    [Fact]
    public void FourMatchAtRandom_FightThroughAStall_AgreeOnHowItWent_AndRegroupAtOnce()
    {
        using var all = new Gathering(4);
        Member[] party = [.. all.All];
        // Each has a seat before the next one looks for a room, so that there is already one with
        // free places to be matched into.
        foreach (var member in party)
        {
            member.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
            all.Until(() => member.Seats.Length > 0, "a room", seconds: 40);
        }
        all.UntilAllSee(4, party);
        var number = party[0].RoomNumber;
        all.SetOut(party);
        all.Fight(party);
        all.Seconds(5);
        // Unlike Cut, this allows no link errors in the log, so the line has to outlive the five
        // seconds of silence.
        party[1].Link.IsStalled = true;
        all.Seconds(5);
        party[1].Link.IsStalled = false;
        all.Win(party);
        AssertWon(all, number, party);

        var count = all.RaidOf(number).Count;
        foreach (var member in party) member.Do("tap object Ok", "tap object UserRankUpConfirmWindow/Ok");
        // Count asks every member on each check, where All would stop at the first who isn't ready
        // and leave the others' rewards untouched.
        all.Until(() => party.Count(TakesRewardsUntilItMayRegroup) == party.Length, "the list of members", seconds: 60);
        // The members' pictures are fetched only now, and leaving the screen would cut that off.
        all.Seconds(3);
        foreach (var member in party)
            member.World.With(() => ComponentBase.FindObject<BigBattleMemberListScreenController>()!.OnClickOKButton());
        all.Until(() => party.All(member => member.Seats.Length == 4), "the new room", seconds: 40);
        all.Seconds(2);
        // The room keeps its number and the raid gets the next count: if the one that was won had
        // count 1, the new one must have 2 and still be gathering.
        Assert.Equal((count + 1, RaidState.Gathering), (all.RaidOf(number).Count, all.RaidOf(number).State));
        Assert.Single(party, member => member.Ask(() => RealtimeNetwork.IsMasterClient));
    }

    [Fact]
    public void AGuestWhoseLinkBreaksAndAHostWhoseProgramDiesComeBack_AndWhoRetiresIsNotPaid()
    {
        using var all = new Gathering(4);
        var (host, heir, guest, quitter) = (all[0], all[1], all[2], all[3]);
        var number = all.Meet(4);
        all.SetOut(host, heir, guest, quitter);

        // No enemy strikes while the players take their time in menus.
        var isTruce = true;
        // The heir needs this too, because it commands the enemies once the host's program has
        // died. The host's own handler goes with its old world.
        foreach (var master in new[] { host, heir })
            master.World.With(() => master.World.World.On(FramePhase.Input, () =>
            {
                if (isTruce && RaidRehearsal.IsFighting) Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false);
            }));
        // With four in the party a blow of 100 counts for just 100. This is the measure for the
        // harder blows of three below.
        Assert.Equal(100, host.Ask(Blow));
        quitter.Restart();
        // The first time the player backs out with escape, which must lead back to the question
        // about the interrupted fight. Only the second time is the retreat confirmed.
        quitter.Do("tap text 撤退する", "until text 撤退の確認", "wait 0.5", "key escape", "until text 中断した合戦",
            "tap text 撤退する", "until text 撤退の確認", "tap text 撤退する");
        quitter.UntilHome();
        // Those who are left strike the harder.
        Assert.InRange(host.Ask(Blow), 110, 150);

        guest.World.With(() => Own.DamageAction(new() { value = Own.Parameter.Hp / 3 }, 0, null));
        var hurt = guest.Ask(() => Own.Parameter.Hp);
        // The host gives the server a snapshot every five seconds.
        all.Seconds(6);
        guest.Cut();
        all.Fight(host, heir);
        Sweep(all, host, () => RaidRehearsal.IsFighting && Stage.currentBattleFieldIndex == 1, "the second field");
        // The two stand still from here on, so that the others find the fight where they left it.
        foreach (var member in new[] { host, heir }) member.World.With(ScriptedPlayer.Stop);
        guest.Do("tap text リトライ");
        UntilAllFight(all, host, heir, guest);
        // The guest left in the first field, whose index is 0. It must come back where the party
        // is now, with the wound it had and not with full health.
        Assert.Equal((1, hurt), guest.Ask(() => (Stage.currentBattleFieldIndex, Own.Parameter.Hp)));

        host.Restart();
        host.Do("tap text 復帰する");
        UntilAllFight(all, host, heir, guest);
        // The old host is back as a mere member: the heir keeps the role.
        Assert.True(heir.Ask(() => RealtimeNetwork.IsMasterClient));
        isTruce = false;
        // Ending the truce only keeps the handlers from stopping the enemies again, so they also
        // have to be set going.
        heir.World.With(() => Director.ChangeActiveAI(isStop: false, isEnemy: true, isNpc: false));
        var before = PartyHp();
        all.Until(() => PartyHp() < before, "a blow under the new host", seconds: 30);
        // The heir sweeps now, since it is the one in command. The end is reached when every enemy
        // that the raid's condition names is dead.
        Sweep(all, heir, () => Array.TrueForAll(Director.ConditionData!.targetEnemyUniqueIds, id => Stage.EnemyDictionary[id].IsDead),
            "the last blow");

        // The host's computer falls asleep with the word of that. All see the time that counts, as soon as they hear of it.
        all.Worlds.Frozen.Add(heir.World);
        // This is far more than the one second by which AssertWon lets a clock stray, so a delay
        // that got into somebody's time would show.
        all.Seconds(4.5);
        all.Worlds.Frozen.Clear();

        // The server leaves it without an answer whether the old host had lost. The others' win doesn't wait for that.
        all.Server.ConnectionOf = path => path.EndsWith("/lose") ? null : Server.Connection.Good;
        all.Server.Connection = Server.Connection.StalledCalls;
        all.Until(() => ExperienceOf(all, guest.UserId) > 0, "the guest's win", seconds: 10);
        // AssertWon counts the old host among the winners too, so its stalled call must get
        // through first.
        all.Server.Connection = Server.Connection.Good;
        AssertWon(all, number, host, heir, guest);

        static int Blow() => ((BattleEnemyController)Stage.LivingEnemyList[0]).EnemyParameter.Suffer(100);

        // Ask goes to the world that the host has at the time, so this also works after its
        // restart, and shows whether blows reach a game that isn't in command.
        int PartyHp() => host.Ask(() => Stage.ExistPlayerList.Sum(player => player.Parameter.Hp));
    }

    [Fact]
    public void ARaidWaitsForThoseWhoAllLostIt_AndIsCalledOffWhenNobodyComes()
    {
        using var all = new Gathering(2);
        var (host, guest) = (all[0], all[1]);
        var number = all.Meet(2);
        all.SetOut(host, guest);
        guest.Cut();
        all.Seconds(1);
        // Its unit still runs into the exit, but nobody goes on without the room.
        guest.World.With(() => Stage.ColliderTriggerEnter(TriggerEnterObjectType.PLAYER, RealtimeNetwork.LocalPlayer.ID,
            Event<MoveBattleFieldEventData>().uniqueIdOfCaller));
        all.Seconds(5);
        Assert.Equal(BigBattleStatus.RETRY_BATTLE, guest.Status);
        // Both are out of the raid for a while now, and it must still be there when they return.
        host.Restart();
        host.Do("tap text 復帰する");
        guest.Do("tap text リトライ");
        UntilAllFight(all, host, guest);

        // Its account signs in on another computer.
        all.Server.With(store =>
        {
            var account = store.Find<Account>(guest.UserId)!;
            account.Key = new byte[32];
            store.Save(account, account.Id);
            return true;
        });
        guest.Cut();
        guest.Do("tap text リトライ", "until text 別の端末で", "tap text タイトルへ", "until text クリックではじめる", "tap object TapArea",
            "tap text 復帰する");
        UntilAllFight(all, host, guest);

        guest.Cut();
        host.Kill();
        // An emptied room waits for five minutes.
        all.Worlds.Time.Advance(TimeSpan.FromMinutes(6));
        guest.Do("tap text リトライ", "until text 合戦は終わりました", "tap text タイトルへ");
        foreach (var member in all.All)
        {
            // The refused attempt to rejoin shows up in the log under this name, so it is allowed
            // before the title is tapped.
            member.World.Allow("check_join_room");
            member.Do("until text クリックではじめる", "tap object TapArea", "until text 合戦がキャンセルとなりました", "tap object Centre");
            member.UntilHome();
        }
        Assert.Equal((RaidState.Cancelled, 0), (all.RaidOf(number).State, all.Server.Rooms.Service.Count.Item1));
    }
}
