/*
 * Checks when challenges open, count, pay and expire, and what the client shows of them. Progress
 * comes either from Count, which books a deed directly, or from real requests such as playing a
 * story or selling a weapon. Claim then tells how many rewards were paid, and the lists tell what
 * the player sees. xUnit makes a new instance for each test, so each has its own account and
 * clock.
 */
using System;
using System.Linq;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.Challenge;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.UI.Scenes.Myroom.Menu.Challenge;
using ONYR.UI.Scenes.Novel;
using Xunit;
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Tests.Rewards;

/// <summary>Challenges open in order, pay once in their period, and show what is true.</summary>
public sealed class ChallengeTests : IDisposable
{
    private const int FirstWin = 1, TenWins = 2, Rank5 = 4, LoginToday = 18, AllOfTheNight = 31, AllOfTheHunt = 36;
    private const int ThreeLevelUps = 13, ThreeStories = 43, FiveSales = 44;

    private readonly Adventurer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AChainOpensInOrder_AndALostAnswerPaysOnce()
    {
        // Ten wins satisfy both FirstWin and TenWins, yet the second stays hidden until the first
        // has been claimed.
        Count(Deed.Win, amount: 10);
        Assert.DoesNotContain(player.Challenges(OperationType.NORMAL), entry => entry.achievement_id == TenWins);
        Assert.Equal(0, player.Claim(TenWins, Rank5, 9999));
        // Counted beforehand, so that presents already in the box don't disturb the comparison.
        var waiting = Waiting();
        // The id stands twice in one request whose answer is then lost. Neither the duplicate nor
        // the lost answer may lead to a second present.
        var call = ChallengeApiClient.ExecuteChallengeReward(new() { achievement_id_list = [FirstWin, FirstWin] }, null);
        player.Game.RunWithLostAnswer(call);
        Assert.Equal((1, waiting + 1), (call.Response.success_count, Waiting()));
        var list = player.Challenges(OperationType.NORMAL);
        // TenWins opens already fulfilled, because the wins were counted while it was locked. It
        // moves to the front and the claimed one to the end.
        Assert.Equal((TenWins, true, FirstWin), (list[0].achievement_id, list[0].clear_flag, list[^1].achievement_id));
    }

    [Fact]
    public void ADailyChallengeEndsWithItsDay_AndComesBackAsNew()
    {
        player.SleepUntil(_ => true);
        Assert.True(player.ComeHome().challenge_notice_flag);
        // Only this request takes the mark of a new challenge away, and the next day brings it
        // back.
        player.Call((ChallengeController book) => book.ExecuteNewFlag(new() { achievement_id_list = [LoginToday] }));
        Assert.Equal(1, player.Claim(LoginToday));
        Assert.False(player.ComeHome().challenge_notice_flag);
        var today = player.Challenges(OperationType.DAILY).Single(entry => entry.achievement_id == LoginToday);
        Assert.Equal((true, false), (today.reward_receive_flag, today.new_flag));
        // The service day begins at five, the hour to which SleepUntil goes, so nearly the whole
        // day remains: 1438 to 1440 minutes.
        Assert.InRange(today.remaining_time, 24 * 60 - 2, 24 * 60);
        player.SleepUntil(_ => true);
        // ComeHome hasn't been called on this day, so the login isn't counted yet and the claim
        // below pays nothing.
        var tomorrow = player.Challenges(OperationType.DAILY).Single(entry => entry.achievement_id == LoginToday);
        Assert.Equal((false, false, true), (tomorrow.clear_flag, tomorrow.reward_receive_flag, tomorrow.new_flag));
        Assert.Equal(0, player.Claim(LoginToday));

        player.SleepUntil(day => day.DayOfWeek == DayOfWeek.Monday);
        Assert.InRange(player.Challenges(OperationType.WEEKLY)[0].remaining_time, 7 * 24 * 60 - 2, 7 * 24 * 60);
    }

    [Fact]
    public void TheRewardsOfManyDaysWaitInOnePresent()
    {
        for (var day = 1; day <= 3; day++)
        {
            player.SleepUntil(_ => true);
            player.ComeHome();
            player.Claim(LoginToday);
        }
        // Three daily rewards lie in one present with three times the amount. Its time limit is
        // counted from the last claim, as the clock has stood still since then.
        var present = player.Game.Server.With(store => Presents.Waiting(store, player.Id)[0]);
        Assert.Equal(3 * MasterData.GetAchievementRewardFromGroupId(LoginToday)!.amount, present.amount);
        Assert.Equal(DateTimeHelper.ToStringFull(Engine.Clock.Now.AddDays(Presents.DaysOfRewards)), present.receive_limit_time);
    }

    [Fact]
    public void EachEventCountsItsOwnChallenges()
    {
        Count(Deed.Defeat, 20800016, 15);
        Count(Deed.Win, 100101, 10);
        Count(Deed.Exchange, amount: 5);
        var events = player.Call((ChallengeController book) => book.GetEventList()).event_list!;
        // Each tuple holds event_id, count, count_max and notice_count. The order is the server's,
        // so event 2 must come before event 1.
        Assert.Equal([(2, 1, 4, 1), (1, 4, 4, 3)],
            events.Select(entry => (entry.event_id, entry.count, entry.count_max, entry.notice_count)));
        Assert.Equal((0, 1), (player.Claim(AllOfTheNight), player.Claim(AllOfTheHunt)));
    }

    [Fact]
    public void ARankOnTheWayIsNotShownAsDone_AndEveryTitleIsFilledIn()
    {
        Count(Deed.Rank, amount: 3);
        var rank = new ClientAchievementData(Rank5);
        rank.SetUserAchievementData(player.Challenges(OperationType.NORMAL).Single(entry => entry.achievement_id == Rank5));
        // At rank 3 the goal of rank 5 shows 0 of 1 and not 3 of 5, since a rank is either reached
        // or not.
        Assert.Equal(("ランク5になる", 0, 1), (rank.Title, rank.UserConditionCount, rank.MasterConditionCount));
        // The pattern finds titles with a gap: a bracket left over, a particle at the start with
        // no word before it, empty quotation marks, or 評価以 with no grade in between.
        Assert.All(MasterData.Achievement.Keys, id => Assert.DoesNotMatch(@"\[|^[をのと]|「」|評価以", new ClientAchievementData(id).Title));
    }

    [Fact]
    public void ReadStoriesAndSoldWeaponsCount()
    {
        Count(Deed.BuildUpWeapon, amount: 3);
        player.Claim(ThreeLevelUps);
        // The stories are played and the weapons sold through the controllers, so this also checks
        // that those requests book their deeds. ToList reads the stories before With returns.
        foreach (var story in player.Game.Server.With(store => new Stories(store, player.Id).OfUnits.Take(3).ToList()))
            player.Call((StoryController book) =>
                book.PlayStory(new() { story_type = (int)StoryType.UNIT, story_id = story.unit_story_id }));
        // Select is lazy, so ToArray makes it add the five weapons inside Look, and only once.
        var spare = player.Look(owned => Enumerable.Range(0, 5).Select(_ => owned.AddWeapon(110102).user_weapon_id).ToArray());
        player.Call((WeaponController smith) => smith.ExecuteWeaponSale(new() { sale_user_weapon_id_list = spare }));
        Assert.Equal(2, player.Claim(ThreeStories, FiveSales));
        Assert.Equal((3, 5), (GoalOf(ThreeStories), GoalOf(FiveSales)));

        static int GoalOf(int challenge) => new ClientAchievementData(challenge).MasterConditionCount;
    }

    /// <summary>
    /// Deeds that concern no particular enemy or stage leave the id at 0.
    /// </summary>
    private void Count(string deed, int id = 0, int amount = 1) =>
        player.Change(store => new Challenges(store, player.Id).Count(deed, id, amount));

    private int Waiting() => player.Game.Server.With(store => Presents.CountOf(store, player.Id));
}
