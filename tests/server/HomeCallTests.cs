/*
 * Runs the client's API calls against a server inside the test, then checks the answers, what
 * later calls report and, at times, the server's store. The constructor brings a new player as far
 * as the tutorial list, and FinishFirstTutorial leads a test on from there. Calls that must
 * succeed go through Ask, which hands back the response; those that must be refused are run with
 * game.World.Run, so that the test can look at Succeeded. UserData and MasterData are static, so a
 * fetched list stays there until something replaces it.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Deck;
using ONYR.Data.WebAPI.Dictionary;
using ONYR.Data.WebAPI.Friend;
using ONYR.Data.WebAPI.Item;
using ONYR.Data.WebAPI.Myroom;
using ONYR.Data.WebAPI.Unit;
using ONYR.Data.WebAPI.Weapon;
using ONYR.Engine;
using ONYR.Server.Players;
using ONYR.Server.Raids;
using ONYR.UI.Scenes.Myroom.Menu.Friend;
using ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;

namespace ONYR.Tests;

/// <summary>A player's first day: what the home asks of the server, and what the server remembers.</summary>
public sealed class HomeCallTests : IDisposable
{
    /// <summary>Login bonuses of the built tables.</summary>
    private const int Daily = 1, Welcome = 3;

    private readonly ClientAndServer game = new(withBuiltContent: true);

    public HomeCallTests()
    {
        game.SignIn();
        game.LoadMaster();
        Ask(UserApiClient.CreateUser(null));
        OnyrConst.Setup(Ask(OtherApiClient.GetConstData(null)));
        UserData.TutorialList = [.. Ask(TutorialApiClient.GetTutorialList(null)).tutorial_list!];
    }

    public void Dispose() => game.Dispose();

    private void Ask(ApiCall call)
    {
        game.World.Run(call);
        Assert.True(call.Succeeded, call.Error?.Message);
    }

    /// <summary>
    /// The call may be null where the client answers by itself, as GetUserUnitList does before the
    /// first tutorial ends. Such a method can't be asked through here, as there is no call to read
    /// the result from.
    /// </summary>
    private T Ask<T>(ApiCall<T>? call) where T : class, IApiResponseData, new()
    {
        // The cast picks the overload above. Without it the generic method would be the better
        // match and would call itself without end.
        Ask((ApiCall)call!);
        return call!.Response!;
    }

    private void FinishFirstTutorial()
    {
        // The request below carries only the tutorial and its progress, so the play flag of the
        // client's row has to be cleared here by hand.
        var row = UserData.TutorialList!.First(row => row.tutorial_id == TutorialConst.INITIAL_TUTORIAL_ID);
        (row.progress_id, row.tutorial_play_flag) = ((int)TutorialConst.TutorialProgress.HOME, false);
        Ask(TutorialApiClient.SetTutorialProgress(new() { tutorial_id = row.tutorial_id, progress_id = row.progress_id }));
    }

    /// <summary>
    /// While the first tutorial runs, GetUserUnitList returns null, as no call is needed, and hands
    /// the units to its callback at once. Afterwards the same method asks the server. Both must
    /// give the same pairs of ids in the same order, or what was shown wouldn't match what the
    /// player owns.
    /// </summary>
    [Fact]
    public void BeforeTheFirstTutorialEnds_TheClientShowsWhatTheServerWillHave()
    {
        UserUnitData[]? shown = null;
        Assert.Null(UnitApiClient.GetUserUnitList(response => shown = response.user_unit_list));
        FinishFirstTutorial();
        var owned = Ask(UnitApiClient.GetUserUnitList(null)).user_unit_list!;
        Assert.Equal(shown!.Select(unit => (unit.user_unit_id, unit.unit_id)), owned.Select(unit => (unit.user_unit_id, unit.unit_id)));
        Assert.NotEmpty(Ask(WeaponApiClient.GetUserWeaponList(null)).user_weapon_list!);
        Assert.NotNull(Ask(ItemApiClient.GetMaterialItemList(null)).material_item_list);
        Assert.Contains(Ask(DictionaryApiClient.GetUnitList(null)).base_unit_list!, line => line.display_flag);
        // The list is fetched anew, so this is the server's flag and not the one cleared on the
        // client.
        Assert.False(Ask(TutorialApiClient.GetTutorialList(null)).tutorial_list!.First(row => row.tutorial_id == 1).tutorial_play_flag);
    }

    [Fact]
    public void NameCommentAndDeckAreRemembered_AndNonsenseIsRefused()
    {
        game.World.Allow("set_user_name", "set_deck_unit");
        FinishFirstTutorial();
        Ask(MenuApiClient.SetUserName(new() { name = "あさぎり" }));
        var refused = MenuApiClient.SetUserName(new() { name = new string('長', 99) });
        game.World.Run(refused);
        Assert.False(refused.Succeeded);
        var decks = Ask(DeckApiClient.GetDeckList(null)).deck_list!;
        Ask(DeckApiClient.SetMainDeckNumber(new() { deck_number = decks[^1].deck_number }));
        var stolen = DeckApiClient.SetDeckUnit(new() { deck_number = 1, user_unit_id = 999, main_flag = true });
        game.World.Run(stolen);
        Assert.False(stolen.Succeeded);
        // The restart follows the refused calls, so the values read next come from what the server
        // stored: they show the accepted name and deck, and that the 99 characters didn't replace
        // the name.
        game.RestartServer();
        var status = Ask(UserApiClient.GetUserData(null)).user_data!;
        Assert.Equal(("あさぎり", decks[^1].deck_number), (status.name, status.current_deck_number));
        Assert.InRange(status.user_id, 100_000_000, 999_999_999);
    }

    /// <summary>Whoever is at home has read the first story, and may read how it all began. Places to enhance tell theirs later.</summary>
    [Fact]
    public void TheDictionaryKeepsWhatTheTutorialsHaveTold()
    {
        Ask(DictionaryLists.FetchStories());
        Assert.Empty(UserData.BigBattleStoryAreaList!);
        FinishFirstTutorial();
        // Emptied so that the stories found below can only come from the second fetch.
        UserData.BigBattleStoryAreaList = null;
        Ask(DictionaryLists.FetchStories());
        // Finishing the tutorial lists both stories of the one area: 6 counts as read already, 5
        // is still to be read.
        Assert.Equal([(5L, false), (6L, true)],
            UserData.BigBattleStoryAreaList!.Single().big_battle_story_list!.Select(story => (story.big_battle_story_id, story.read_flag)));
    }

    [Fact]
    public void NeighboursBecomeFriends()
    {
        FinishFirstTutorial();
        var asking = Ask(FriendApiClient.GetReceivedFriendRequestList(null)).user_list!.Single();
        Assert.Equal((int)AcceptFriendRequestApiResponseStatus.OK,
            Ask(FriendApiClient.AcceptFriendRequest(new() { accept_user_id = asking.user_id }, null)).result_status);
        var other = Ask(FriendApiClient.SearchUser(new() { search_type = (int)FriendSearchBase.SearchType.RECOMMEND }, null)).user_list![0];
        Ask(FriendApiClient.RequestFriend(new() { request_user_id = other.user_id }, null));
        // One friend comes from the accepted request, the other from the request just sent: the
        // recommended user becomes a friend at once, without an answer to wait for.
        Assert.Equal(2, Ask(FriendApiClient.GetFriendList(null)).user_list!.Length);
        Assert.Equal(1, Ask(UserApiClient.GetOtherUserData(new() { user_id = other.user_id }, null)).user_data!.friend_status);
        Ask(FriendApiClient.ReleaseFriend(new() { release_user_id = other.user_id }, null));
        Assert.Equal([asking.user_id], Ask(FriendApiClient.GetFriendList(null)).user_list!.Select(friend => friend.user_id));
    }

    [Fact]
    public void StrengthCostsWhatTheTablesSay_AndNothingWhenItIsRefused()
    {
        game.World.Allow("execute_unit_buildup", "execute_weapon_sale");
        FinishFirstTutorial();
        var before = Ask(UserApiClient.GetUserData(null)).user_data!;
        var unit = Ask(UnitApiClient.GetUserUnitList(null)).user_unit_list![0];
        var rarity = MasterData.Unit!.Get(unit.unit_id)!.rarity_id;
        // A step's soul is the price of reaching its level from the one before. From level 1 to 3
        // that makes steps 2 and 3, for the unit's rarity alone.
        var price = MasterData.UnitBuildUpSoul!.Values.Where(step => step.rarity_id == rarity && step.level is >= 2 and <= 3)
            .Sum(step => step.soul);
        Assert.Equal(before.soul - price,
            Ask(UnitApiClient.ExecuteUnitBuildup(new() { base_user_unit_id = unit.user_unit_id, level = 3 }, null)).soul);
        var tooMuch = UnitApiClient.ExecuteUnitBuildup(new() { base_user_unit_id = unit.user_unit_id, level = 9999 }, null);
        game.World.Run(tooMuch);
        var equipped = Ask(WeaponApiClient.GetUserWeaponList(null)).user_weapon_list![0];
        var sale = WeaponApiClient.ExecuteWeaponSale(new() { sale_user_weapon_id_list = [equipped.user_weapon_id] }, null);
        game.World.Run(sale);
        Assert.False(tooMuch.Succeeded || sale.Succeeded);
        var after = Ask(UserApiClient.GetUserData(null)).user_data!;
        // Only the accepted buildup may have been paid: souls taken for level 9999 or money given
        // for the weapon would show here.
        Assert.Equal((before.soul - price, before.money), (after.soul, after.money));
        Assert.Equal(3, Ask(UnitApiClient.GetUserUnitList(null)).user_unit_list![0].level);
    }

    [Fact]
    public void TheLoginBonusComesOnceADay()
    {
        FinishFirstTutorial();
        var first = Ask(MyroomApiClient.GetHomeData(new() { receive_login_bonus_flag = true }, null));
        Assert.NotEmpty(first.login_bonus_list!);
        Assert.NotEmpty(first.home_banner_list!);
        Assert.True(first.present_notice_number > 0);
        // The second call of the day asks for the bonus again. Besides the empty list, the
        // unchanged number of presents shows that nothing was handed out unmentioned.
        var again = Ask(MyroomApiClient.GetHomeData(new() { receive_login_bonus_flag = true }, null));
        Assert.Empty(again.login_bonus_list!);
        Assert.Equal(first.present_notice_number, again.present_notice_number);

        // Whoever was away for long is first welcomed back, and then gets what everybody gets.
        Assert.DoesNotContain(Welcome, first.login_bonus_list!.Select(bonus => bonus.login_bonus_id));
        // The first round moves back the bonuses of the first day, which brings the welcome. The
        // second starts from that answer, so the welcome's own sheet is moved back too, and it
        // must come again with times at 1 instead of counting on to 2.
        for (var (absence, last) = (0, first); absence < 2; absence++)
        {
            game.Server.With(store =>
            {
                // The test has one player, so the owner of the daily sheet is that player; a
                // second owner would make Single fail.
                var player = store.OwnersOf<LoginBonusSheet>((long)Daily).Single();
                foreach (var bonus in last.login_bonus_list!)
                {
                    var sheet = store.Find<LoginBonusSheet>(player, bonus.login_bonus_id)!;
                    sheet.Last = sheet.Last.AddDays(-20);
                    store.Save(sheet, player, bonus.login_bonus_id);
                }
                return true;
            });
            last = Ask(MyroomApiClient.GetHomeData(new() { receive_login_bonus_flag = true }, null));
            Assert.Contains(Daily, last.login_bonus_list!.Select(bonus => bonus.login_bonus_id));
            Assert.Equal((Welcome, 1), (last.login_bonus_list![0].login_bonus_id, last.login_bonus_list[0].times));
        }
    }

    [Fact]
    public void OnlyOpenStoriesAreListedAndPaid_AndOnlyOnce()
    {
        const int FirstStage = 10010110, RaidStory = 1, UnitStory = 2, OtherStory = 3;
        var me = Ask(UserApiClient.GetKeptUserData()).user_data!.user_id;
        game.World.Allow(Wire.FailedCall, "ReturnCode");
        Ask(DictionaryLists.FetchUnits());
        var owned = UserData.DictionaryUnitList!.Where(line => line.display_flag).Select(line => line.base_unit_id).ToList();
        var stories = MasterData.UnitStory.Values.ToLookup(story => owned.Contains(story.base_unit_id));
        game.Server.With(store =>
        {
            // One clear short of what story 2 asks for, which tests the very edge of the
            // condition.
            store.Save(new StageProgress { Clears = MasterData.BigBattleStory[2].big_battle_clear_amount - 1 }, me, FirstStage);
            return 0;
        });
        (int Type, long Id, bool IsOpen, int Gifts)[] table =
        [
            (RaidStory, 2, false, 0),
            (RaidStory, 999, false, 0),
            (OtherStory, 999, false, 0),
            (UnitStory, stories[true].First(story => story.type != 1).unit_story_id, false, 0),
            (UnitStory, stories[false].First().unit_story_id, false, 0),
            (UnitStory, stories[true].First().unit_story_id, true, 1),
            (RaidStory, 1, true, 1),
            (RaidStory, 1, true, 0),
        ];

        // The order of the rows counts, as they share one player: raid story 1 brings a gift the
        // first time, and the same row again is played without one.
        Assert.All(table, row =>
        {
            var (before, call) = (Gifts(), StoryApiClient.PlayStory(new() { story_type = row.Type, story_id = row.Id }));
            game.World.Run(call);
            Assert.Equal((row.IsOpen, row.Gifts), (call.Succeeded, Gifts() - before));
        });
        Ask(DictionaryLists.FetchStories());
        // Story 2 must be missing from the list as well, not only be refused when it is played.
        Assert.Equal(1, UserData.BigBattleStoryAreaList!.Single().big_battle_story_list!.Single().big_battle_story_id);

        int Gifts() => game.Server.With(store => Presents.CountOf(store, me));
    }
}
