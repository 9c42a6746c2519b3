/*
 * Checks the account data behind `UserData` and `Player`: temporary ids, sub slots, tutorials, the
 * dictionary, item lists and banned words. `UserData` is used through static members, yet its
 * values belong to the current `HeadlessWorld`, so the world made for each case keeps them apart.
 * The constructor loads the master data, which the calculation of a unit's status relies on. Most
 * tests fill lists by hand, call one operation and read the lists again.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Libraries.Exceptions;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class UserDataTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public UserDataTests()
    {
        MasterFixture.Load();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void TemporaryRecordsHaveNegativeIdsOfTheirOwn()
    {
        // All kinds count down together.
        Assert.Equal(-1, UserUnitData.CreateTemporary(1, 1, 1).user_unit_id);
        // Without abilities the list stays null, while the other factory method gives an empty
        // one, so the two can be told apart.
        var weapon = UserWeaponData.CreateTemporary(1, 1, 0, 0);
        Assert.Equal((-2, null), (weapon.user_weapon_id, weapon.ability_list));
        Assert.Empty(UserWeaponData.CreateTemporaryWithAbility(1, 1, 0, 0).ability_list!);
        var profile = new UserLiteData { unit_id = 1, unit_level = 1, unit_limit_break_level = 1 };
        // The profile makes its unit once and hands out the same view afterwards. That takes a
        // single id, -4, after -1 to -3 from the three records above, which is why the next one
        // issued is -5.
        Assert.Same(profile.GetClientUnitData(), profile.GetClientUnitData());
        Assert.Equal(-5, UserData.IssueTemporaryUserId());
        Assert.Equal(100, profile.GetClientUnitData().Status.Hp);
    }

    [Fact]
    public void AnotherWorldHasDataOfItsOwn()
    {
        // Both values are moved off their defaults first, so anything carried over into the second
        // world would show in the result.
        UserData.IssueTemporaryUserId();
        UserData.RestrictionType = 3;
        using var other = new HeadlessWorld();
        Assert.Equal((-1, 0, 1), (UserData.IssueTemporaryUserId(), UserData.RestrictionType, UserData.SelectAreaId));
    }

    /// <summary>
    /// Entries read as slot:unit, one digit each, because the parser takes the characters at
    /// positions 0 and 2. An occupied slot gets the new unit, a free one gets a new entry, and a
    /// null list is created.
    /// </summary>
    [Theory]
    [InlineData("1:7", 2, 29, "1:7")]            // not opened yet
    [InlineData("1:7", 2, 30, "1:7 2:9")]
    [InlineData("1:7 2:8", 1, 30, "1:9 2:8")]
    [InlineData(null, 2, 30, "2:9")]
    public void UnitsTakeSubSlotsThatTheRankHasOpened(string? before, int slot, int rank, string after)
    {
        // Maps a slot to the rank that opens it: slot 2 is refused at rank 29 and accepted at rank
        // 30.
        MasterData.SubUnitSlotReleaseRankDict[1] = 1;
        MasterData.SubUnitSlotReleaseRankDict[2] = 30;
        var deck = new UserDeckData
        {
            sub_unit_list = before?.Split(' ')
            .Select(text => new UserDeckData.SubUnitData { slot_number = text[0] - '0', user_unit_id = text[2] - '0' }).ToArray()
        };
        deck.EquipSubUnit(9, slot, rank);
        Assert.Equal(after, string.Join(' ', deck.sub_unit_list!.Select(entry => $"{entry.slot_number}:{entry.user_unit_id}")));
        Assert.False(deck.IsEquipWeapon(5));
    }

    [Fact]
    public void TutorialsAreDueUntilTheirLastStep()
    {
        // With no tutorial list loaded, both questions must answer false and not throw.
        Assert.False(UserData.IsEndInitialTutorial() || UserData.IsEndHomeTopTutorial());
        UserData.TutorialList = [new() { tutorial_id = 1, tutorial_play_flag = true }, new() { tutorial_id = 2, tutorial_play_flag = true },
            new() { tutorial_id = 3, progress_id = 8 }];
        Assert.True(UserData.IsEndInitialTutorial());
        Assert.False(UserData.IsEndHomeTopTutorial());
        Assert.Equal(2, UserData.GetScreenTutorialData(TutorialConst.ScreenTutorialCategory.CHAT_UNLOCK)!.tutorial_id);
        // The pair is the rank before and after. Tutorial 1 opens at rank 6, so going from 5 to 6
        // reports it, while 6 to 7 does not, as the old rank is excluded. With nothing to report
        // the result is null.
        Assert.Equal([null, 1, null], new[] { (5, 5), (5, 6), (6, 7) }.Select(ranks =>
            UserData.GetUnlockTutorialDatas(ranks.Item1, ranks.Item2)?.Single().tutorial_id));
        // The play flag alone does not end the home tutorial; it also takes progress in tutorial
        // 2.
        UserData.TutorialList[1].progress_id = 1;
        Assert.True(UserData.IsEndHomeTopTutorial());
    }

    [Fact]
    public void TheDictionaryTakesNewStoriesAndEnemies()
    {
        // No dictionary has been loaded at this point, so the call has nowhere to put the story
        // and must simply return.
        UserData.AddUnitStoryData(1, 10);
        UserData.DictionaryUnitList = [new() { base_unit_id = 1, unit_list = [new() { unit_id = 5, display_flag = true }] }];
        UserData.DictionaryEnemyList = [new() { enemy_id = 4 }];
        UserData.AddUnitStoryData(1, 10);
        // Unit 2 has no entry in the dictionary, and neither has enemy 3 below. Both are passed
        // over, and no entry is made for them.
        UserData.AddUnitStoryData(2, 11);
        UserData.UpdateEnemyDictionaryCache([3, 4]);
        // `Single` also shows that neither the early call nor the story of unit 2 ended up here.
        Assert.Equal(10, UserData.DictionaryUnitList[0].unit_story_list!.Single().unit_story_id);
        Assert.True(UserData.DictionaryEnemyList[0].display_flag && UserData.IsVestedUnit(1, 5) && !UserData.IsVestedUnit(1, 6)
            && !UserData.IsVestedWeapon(1, 1));
    }

    [Fact]
    public void AnAccountKeepsItsListsInOrder()
    {
        var player = new Player
        {
            Status = new() { user_id = 7, current_deck_number = 1 },
            DeckDataList = [new() { deck_number = 2, main_user_unit_id = 40, main_user_weapon_id = 41 }],
            UnitDataList = [UserUnitData.Create(3, 1, 1, 1)],
            WeaponDataList = [],
            FriendList = [new() { user_id = 7 }, new() { user_id = 8 }],
            MaterialItemData = new()
            {
                other_item_list =
                [new() { material_item_id = 1, amount = 5 }, new() { material_item_id = 2 }, new() { material_item_id = 3, amount = 1 }]
            },
        };
        // The status names deck 1, which the player does not have, so the deck that exists is
        // returned.
        Assert.Equal(2, player.GetCurrentDeckData()!.deck_number);
        // The player's own id is no friend, even though the list contains it.
        Assert.Equal((false, true, false), (player.IsFriend(7), player.IsFriend(8), player.IsFriend(9)));
        // User unit 3 is already owned. The old record stays, with unit id 1, and the clash is
        // logged instead of thrown.
        player.AddUnitData(UserUnitData.Create(3, 2, 9, 9));
        Assert.Equal(1, player.UnitDataList.Single().unit_id);
        Assert.Contains(world.Messages, message => message.Text == "追加対象の武将は既に存在しています！");
        // An amount of 0 keeps its entry until a call organises the list. That call drops all
        // empty entries, including item 2, which it was not asked about.
        player.UpdateMaterialItemPossessionInfo(1, 0, isOrganize: false);
        Assert.Equal(3, player.MaterialItemData.other_item_list.Length);
        player.UpdateMaterialItemPossessionInfo(1, 0, isOrganize: true);
        Assert.Equal(3, player.MaterialItemData.other_item_list.Single().material_item_id);
        // `ClientGoodsData` reads from `UserData.Player`, so the items are handed to that player
        // first.
        UserData.Player.MaterialItemData = player.MaterialItemData;
        UserData.Player.Status = new() { money = 300 };
        var goods = new ClientGoodsData();
        goods.UpdateMaterialItemList();
        // For money the id is ignored. Item 1 was dropped above and counts as 0, and so do coins
        // that were not set.
        Assert.Equal([300, 1, 0, 0], new[] { (GoodsTypeKind.MONEY, 9), (GoodsTypeKind.MATERIAL_ITEM, 3), (GoodsTypeKind.MATERIAL_ITEM, 1),
            (GoodsTypeKind.COIN, 1) }.Select(kind => goods.GetGoodsAmount(kind.Item1, kind.Item2)));
        // The deck names unit 40 and weapon 41, and the player owns neither. The exception reports
        // the unit, so that check comes first.
        var failure = Assert.Throws<GeneralException>(player.DeckListValidationCheck);
        Assert.Equal((StatusCode.INVALID_UNIT_DATA, "ユーザーID：7\n user_unit_id に設定されている武将を所持していません"), (failure.StatusCode, failure.Message));
    }

    [Fact]
    public void WithoutAListNoWordIsBanned()
    {
        // A missing list bans nothing. Once there is one, a word is found inside a longer text as
        // well.
        Assert.False(UserData.IsContainsNGWord("運営"));
        UserData.NGWords = ["運営"];
        Assert.True(UserData.IsContainsNGWord("運営より"));
    }

    /// <summary>
    /// Both the prefix and a number after it are needed; on failure the id is 0.
    /// </summary>
    [Theory]
    [InlineData("event_12", true, 12)]
    [InlineData("event_x", false, 0)]
    [InlineData("home_top", false, 0)]
    public void AChallengeMayLeadToAnEvent(string code, bool found, int id) =>
        Assert.Equal((found, id), (ChallengeConst.TransitionType.TryGetEventId(code, out var eventId), eventId));
}
