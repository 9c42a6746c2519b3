/*
 * Walks through the dictionary, its stories, its sorted weapons and the way back out of them. The
 * constructor brings the game home and remembers the player's id; progress and presents are then
 * written or counted directly in the server's store, while screens are worked by touches and keys.
 * Win opens stories before the menu is entered, Read goes through one, and the tests check where
 * the player lands and what has been noted as read.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Server.Players;
using ONYR.Server.Raids;
using ONYR.Testing;
using ONYR.Tests.Raids;
using ONYR.UI.Scenes.Myroom.Deck;
using ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;
using ONYR.UI.Scenes.Myroom.Menu.Screen;
using ONYR.UI.Scenes.Myroom.Sort;
using Xunit;
using static ONYR.Data.Code.ArrangementKind;

namespace ONYR.Tests.Home;

/// <summary>The dictionary and the way through its stories, against the real server.</summary>
public sealed class DictionaryTests : IDisposable
{
    private readonly HomeGame game = new();
    private readonly int me;

    public DictionaryTests()
    {
        game.World.WithSounds();
        game.ComeHome();
        // Known only after coming home, when the player's data has arrived; the helpers need it to
        // find the player's rows on the server.
        me = UserData.Player.Status!.user_id;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARaidStoryPaysOnceAndLeadsBackToItsEpisodes()
    {
        var second = MasterData.BigBattleStory[2];
        // As many clears as the second story asks for open it without a raid being played.
        Win(second.big_battle_clear_amount);
        var gifts = Gifts();
        Do("tap text メニュー", "tap text 辞典", "tap object DictionaryStoryBattleItem", $"until text {MasterData.BigBattleStory[3].name}");

        Read(second.name);
        Do("until text 物語の報酬", "tap text OK", "until text 既読");
        // The second reading must bring no reward: the list comes back without the reward window,
        // and the number of presents has grown by just one.
        Read(second.name);
        Do("reach text 閉じる");
        Assert.DoesNotContain("物語の報酬", game.Do("show"));
        Assert.Equal(gifts + 1, Gifts());
        Assert.Equal([false, true], UserData.BigBattleStoryAreaList![0].big_battle_story_list!.Select(story => story.read_flag));
    }

    [Fact]
    public void WhatTheTutorialsToldCanBeReadAgain()
    {
        // The list already marks a story as read, although this test has not read any.
        Do("tap text メニュー", "tap text 辞典", "tap object DictionaryStoryBattleItem", "until text 既読");
        Read(MasterData.BigBattleStory[5].name);
        Do("until text 既読", "reach text 閉じる");
    }

    [Fact]
    public void AStoryStaysUnreadWhileTheServerHasNotHeardOfIt()
    {
        game.World.Allow(Wire.FailedCall, "Connection reset", "_CallErrorCallback", "auto retry", "back to the title");
        Win(1);
        Do("tap text メニュー", "tap text 辞典", "tap object DictionaryStoryBattleItem", "reach text 閉じる");
        var area = UserData.BigBattleStoryAreaList![0];
        // Only the call that reports a story as played is lost. The client must then return to the
        // title without marking the story as read or keeping the parameter of its transition.
        game.Server.ConnectionOf = path => path.EndsWith("/play_story") ? Server.Connection.Lost : null;
        Do($"tap text {MasterData.BigBattleStory[1].name}", "tap text タイトルへ", "until text クリックではじめる");
        Assert.False(area.big_battle_story_list![0].read_flag);
        Assert.Null(UserData.StoryTransitionParameter);
    }

    [Fact]
    public void AUnitStoryReturnsToTheScreenItWasOpenedFrom()
    {
        Do("tap text 編成", "tap object ChangeUnit", "tap object Before/Icon/UnitIconExtension");
        // The story button is reached after two turns to the right; 0.6 seconds let each of them
        // finish.
        Do("tap object Turn/Right", "wait 0.6", "tap object Turn/Right", "wait 0.6", "tap text 物語");
        var unit = UserData.Player.GetUnitData(UserData.Player.GetCurrentDeckData()!.main_user_unit_id)!;
        var first = MasterData.UnitStory.Values.First(story => story.base_unit_id == unit.unit_id);

        Read(first.name);
        Do($"reach text {first.name}", "key escape", "reach text 戻る");
        Assert.True(NavigationHelper.CompareScreen<UnitChangeSelectScreen>());
        Assert.False(UserData.DictionaryUnitList!.Find(line => line.base_unit_id == unit.unit_id)!.new_flag);
        Assert.Null(UserData.DictionaryDetailTransitionParameter);
    }

    [Fact]
    public void WeaponsAreSortedAndFilteredAsChosen()
    {
        // A fire sword, a water sword that is rarer, and a wind bow that was never met.
        List<BaseWeaponListData> lines = [Line(110102, "2026-01-02"), Line(120104, "2026-01-01"), Line(330101, null)];
        (SortKind Kind, ArrangementKind Arrangement, SortWeaponTypeFlag Types, string? Order)[] table =
        [
            (SortKind.NEW, ASCENDING_ORDER, SortWeaponTypeFlag.ALL, "213"),
            (SortKind.NEW, DESCENDING_ORDER, SortWeaponTypeFlag.ALL, "123"),
            (SortKind.ATTRIBUTE, ASCENDING_ORDER, SortWeaponTypeFlag.ALL, "321"),
            (SortKind.RARITY, DESCENDING_ORDER, SortWeaponTypeFlag.SWORD, "21"),
            (SortKind.SYLLABARY_ORDER, DESCENDING_ORDER, SortWeaponTypeFlag.SWORD, "21"),
            (SortKind.NEW, ASCENDING_ORDER, SortWeaponTypeFlag.LANCE, null),
        ];
        var (process, shown) = (game.World.Make<DictionaryWeaponSortProcess>(), "");
        process.OnSortEnd = list => shown = string.Concat(list.Select(line => lines.IndexOf(line) + 1));
        process.Setup(lines);

        // OnSortEnd has filled shown by the time TrySortProcess returns true, so the string
        // belongs to its own row. The bow without a date stays last in both directions of NEW. No
        // lance is among the lines, so the last row is refused and gives null.
        Assert.Equal(table.Select(row => row.Order), table.Select(row =>
            process.TrySortProcess(SortAttributeFlag.ALL, row.Types, row.Kind, isErrorCheck: true, row.Arrangement) ? shown : null));

        static BaseWeaponListData Line(int id, string? day) =>
            new() { base_weapon_id = id, display_flag = day is not null, register_time = day ?? "" };
    }

    [Fact]
    public void EscapeLeavesOneThingAtATime()
    {
        // Registered before the dictionary is opened, so that there is an enemy to touch.
        game.Server.With(store => new Collection(store, me).Register(Collected.Enemy, MasterData.Enemy.Keys.First()));
        Do("tap text メニュー", "tap text 辞典", "tap text 敵", "tap object DictionaryEnemyIcon/Picture/Frame", "tap text 全身を見る");
        // One escape closes the full view, the next the details, and the list is still there.
        Do("wait 0.5", "key escape", "reach text 全身を見る", "key escape", "reach object DictionaryEnemyIcon/Picture/Frame");

        Do("tap text 武将", "tap object DictionaryUnitIcon/Picture/Frame");
        Do("tap object Turn/Right", "wait 0.6", "tap object Turn/Right", "wait 0.6");
        Do("tap text 物語", "reach text 閉じる", "key escape", "tap text 全身を見る", "wait 0.5", "key escape", "reach text 物語");
        Assert.True(NavigationHelper.CompareScreen<DictionaryDetailScreen>());
        Do("key escape", "reach object DictionaryUnitIcon/Picture/Frame", "key escape", "reach text メニュー");
    }

    /// <summary>
    /// Writes the progress of a raid straight into the store. With expects a function that returns
    /// something, hence the 0.
    /// </summary>
    private void Win(int times) => game.Server.With(store =>
    {
        store.Save(new StageProgress { WasEntered = true, Clears = times }, me, RaidGame.BurningStreet);
        return 0;
    });

    private int Gifts() => game.Server.With(store => Presents.CountOf(store, me));
    /// <summary>
    /// Leaves the story by its skip button and confirms with a touch in the middle of the screen.
    /// </summary>
    private void Read(string name) => Do($"tap text {name}", "tap text スキップ", "tap object Centre");
    private void Do(params string[] commands) => Array.ForEach(commands, command => game.Do(command));
}
