/*
 * Tries levelling, limit breaking and awakening of units and weapons, with the menus, locks,
 * filters and guides around them. Many tests call Open, which puts the server into a prepared
 * state and goes to one of the two menus, and then send touches through Do. Objects are found by
 * path, the client's data is read or changed through Own, and the server's store shows whether
 * both sides agree. The requests made to the server are gathered in asked, so that a test can also
 * count them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Players;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Unit;
using ONYR.UI.Scenes.Myroom.Weapon;
using ONYR.UI.Scenes.Myroom.Weapon.Production;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>The screens of enhancement, played by touch against the real server.</summary>
public sealed class EnhanceTests : IDisposable
{
    /// <summary>
    /// Asks the production screen for asset bundles that do not exist, to see how it goes on
    /// without them.
    /// </summary>
    private sealed class MissingProduction() : WeaponProductionScreenParameterBase(WeaponProductionType.BUILDUP, new MissingInfo());

    private sealed class MissingInfo : WeaponProductionInfoBase
    {
        public override string[] LoadAssetBandleNameArray(WeaponProductionType type) => ["no_work", "no_result", "no_rest"];

        public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
            WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
        {
            statusDisplay.BuildupSetup(screenParameter.userWeaponId, 1, 2);
            return Task.Empty();
        }
    }

    /// <summary>Where the first icon of a list lies.</summary>
    private const string First = "-224 -8";

    private readonly HomeGame game = new();
    private readonly List<string> asked = [];

    public EnhanceTests()
    {
        game.World.WithSounds();
        // Collects the requests, so that tests can tell whether and how often an enhancement was
        // ordered.
        game.Server.Asked += asked.Add;
    }

    private static Player Own => UserData.Player;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("稽古部屋", "List", "UnitBuildupConfirmScreen", "UnitBuildupProductionScreen")]
    [InlineData("武器工房", "List", "WeaponBuildUpMaterialSelectWindow", "WeaponProductionScreen")]
    public void ADetailWindowLeadsToALevelUp_WhoseResultIsItsPreview(string menu, string door, string preview, string result)
    {
        Open(menu);
        Do("tap object Doors/" + door, "reach object Sort", "hold " + First, "tap object Buildup");
        // The counter starts one above the present level: from level 1 it shows 2, two steps make
        // 4, and one back makes 3.
        Do("tap object Counter/Plus", "tap object Counter/Plus", "tap object Counter/Minus", "until text Lv.3");
        // Read before the confirmation, while the preview is still on the screen.
        var promised = Values(preview + "/Card");
        Do("tap text 決定", "tap text 強化する");
        // The second click of a double click, where the button was.
        Do("tap 136 -163", "tap object Skip", "reach text OK");
        Assert.Equal(promised, Values(result + "/Front/Result"));
        // A second request would level up twice; the single execute_ action shows that the extra
        // click ordered nothing.
        Assert.Single(asked, action => action.Contains("execute_"));
        // Level 3 is reached now, so the preview offers 4 as the next one.
        Do("tap text OK", "until text Lv.4", "reach text 決定", "key escape", "until no text Lv.4");
    }

    [Fact]
    public void ARefusedLevelUp_ChangesNothingOnThisSide()
    {
        Open("稽古部屋");
        Do("tap object Doors/Buildup", "reach object Sort", "tap " + First, "tap text 決定", "tap object Counter/Most");
        game.World.Allow("execute_unit_buildup");
        var (id, soul) = (Own.Status!.user_id, Own.Status.soul);
        // The souls vanish only on the server, and only after the counter was set, so the client
        // still lets the request go out and the refusal comes from the server.
        game.Server.With(store =>
        {
            new Possessions(store, id).Take(new Cost(Soul: soul));
            return true;
        });
        Do("tap text 決定", "tap text 強化する", "until text エラー", "wait 1");
        Assert.True(Own.Status.soul == soul && Own.UnitDataList!.TrueForAll(unit => unit.level == 1));
        Assert.True(NavigationHelper.CompareScreen<UnitBuildupConfirmScreen>());
    }

    [Fact]
    public void ADoorOpensWithItsRank_AndItsLockBreaksOnce()
    {
        game.ComeHome();
        // One rank short, the door is locked. Reaching the rank breaks the lock, and a second
        // visit at the same rank finds the door simply open.
        foreach (var (rank, isOpen, breaks) in new[] { (-1, false, false), (0, true, true), (0, true, false) })
        {
            Own.Status!.rank = EnhancementRules.ForgingRank + rank;
            Do("tap text 強化", "tap text 武器工房", "reach object Doors/List");
            Assert.Equal(breaks, Find<WeaponTopMenuProduction>().Count > 0);
            Do("wait 1.5", $"until text RANK{EnhancementRules.InheritanceRank}で解放");
            Assert.Equal(isOpen, Object("Doors/Forging").GetComponent<Button>()!.IsActiveAndEnabled);
            Do("key escape", "reach text プレゼント", "wait 1");
        }
    }

    [Fact]
    public void AListLocksWhatIsChosen_AndSaysWhenAFilterHidesAll()
    {
        Open("武器工房");
        Do("tap object Doors/Buildup", "reach object Sort", "tap " + First, "tap object Lock", "wait 0.3");
        // Read from this side, where the lock shows first; the server must know of it once the
        // list has been left.
        var locked = Own.WeaponDataList!.Single(weapon => weapon.favorite_flag).user_weapon_id;
        // Swords and lances are switched off here. The filter also holds behind the next door,
        // whose list then asks for other conditions instead of claiming that two of the same
        // weapon are needed.
        Do("tap object Sort", "reach text 変更", "tap text 刀", "tap text 槍", "tap text 変更", "reach object Sort", "key escape");
        Do("reach object Doors/LimitBreak");
        var id = Own.Status!.user_id;
        Assert.True(game.Server.With(store => store.Find<UserWeaponData>(id, locked)!.favorite_flag));
        Do("tap object Doors/LimitBreak", "until text ソート条件を選び直してください", "until no text 同じ武器が二振り必要です");
    }

    [Fact]
    public void NobodyIsAskedToChooseWhereNothingCanBe()
    {
        Open("武器工房");
        // With only initial weapons left, awakening has nothing to offer, while levelling still
        // has.
        Own.WeaponDataList!.RemoveAll(weapon => !EnhancementRules.IsInitial(weapon));
        Do("tap object Doors/Arousal", "until text いま選べる武器はありません", "reach object Sort", "key escape");
        Do("tap object Doors/Buildup", "until text 下の一覧から選んでください");
    }

    [Fact]
    public void TheUnitsListSaysTooWhenAFilterHidesAll()
    {
        Open("稽古部屋");
        // Without bow users, switching off swords and lances leaves the list empty.
        Own.UnitDataList!.RemoveAll(unit => MasterData.Unit[unit.unit_id].weapon_type_id == (int)WeaponType.BOW);
        Do("tap object Doors/Buildup", "tap object Sort", "reach text 変更", "tap text 刀", "tap text 槍", "tap text 変更");
        Do("until text ソート条件を選び直してください");
    }

    [Theory, InlineData("稽古部屋"), InlineData("武器工房")]
    public void AMenuThatComesBackFadesInOnce(string menu)
    {
        Open(menu);
        // Found while the menu is on the screen; the same panel is watched until it is fully shown
        // again.
        var (doors, shown) = (Object($"{NavigationHelper.GetCurrentScreen()!.Name}/Doors").GetComponent<Panel>()!, 0f);
        Do("tap object Doors/List", "reach object Sort", "wait 0.5", "key escape");
        // The condition is checked over and over: while the menu is hidden it just waits, then the
        // alpha may only rise. A drop would mean a second fade.
        game.World.Until(() =>
        {
            if (!doors.IsActiveAndEnabled) return false;
            Assert.True(doors.Alpha >= shown);
            shown = doors.Alpha;
            return shown == 1 && !NavigationHelper.IsTransition();
        }, "the menu");
    }

    [Fact]
    public void AMaterialAtItsHighestLimitIsTakenOnlyAfterAWarning()
    {
        Open("武器工房");
        Do("tap object Doors/LimitBreak", "reach object Sort", "tap " + First, "tap text 決定", "tap object Slot/Empty", "reach object Sort");
        Do("tap " + First);
        // The limits are raised on this side only after both weapons were picked, so that picking
        // them was still an ordinary choice.
        Own.WeaponDataList!.ForEach(weapon => weapon.limit_break_level = WeaponConst.LimitBreak.LIMIT_BREAK_MAX);
        // Escape at the warning returns to the list with the material still selected, so it can be
        // confirmed again; the touch in the middle then accepts it.
        Do("tap text 決定", "until text それでも限界突破", "wait 1", "key escape", "until no text それでも限界突破", "reach object Sort");
        Do("tap text 決定", "until text それでも限界突破", "tap object Centre", "until object WeaponLimitBreakMaterialSelectTopWindow");
    }

    [Theory, InlineData(false, true, 1), InlineData(true, true, 2), InlineData(true, false, 1), InlineData(false, false, 0)]
    public void TheDecksSecondGuideWaitsForASubSlot(bool hasSubSlot, bool isFirstDue, int guides)
    {
        game.ComeHome();
        // The first helper slot, be it for a unit or a weapon, opens at this rank; one less keeps
        // both closed.
        Own.Status!.rank = Math.Min(MasterData.SubUnitSlotReleaseRankDict[1], MasterData.SubWeaponSlotReleaseRankDict[1])
            - (hasSubSlot ? 0 : 1);
        MakeDue(TutorialConst.ScreenTutorialCategory.DECK_SUB_CHARACTER);
        if (isFirstDue) MakeDue(TutorialConst.ScreenTutorialCategory.DECK_BASIS);
        Do("tap text 編成", "until object DeckFormationTopScreen", "wait 2");
        for (; guides > 0; guides--)
        {
            Assert.True(MyroomUI.TutorialGuideWindow.IsWanted);
            MyroomUI.TutorialGuideWindow.OnClickOkButton();
            Do("wait 2");
        }
        Assert.False(MyroomUI.TutorialGuideWindow.IsWanted);
        // The data is null once the guide has been seen. Without a slot the second guide stays
        // due, so only the basic one may have appeared; with a slot each guide that was due has
        // been shown.
        Assert.Equal(hasSubSlot, UserData.GetScreenTutorialData(TutorialConst.ScreenTutorialCategory.DECK_SUB_CHARACTER) is null);
    }

    [Fact]
    public void AFirstVisitBringsAStoryAndAGuide_AndThenTheKeeperGreets()
    {
        game.ComeHome();
        MakeDue(TutorialConst.ScreenTutorialCategory.WEAPON);
        Do("tap text 強化", "tap text 武器工房", "tap text スキップ", "tap object Centre", "reach text わかった", "wait 1");
        // The keeper must stay silent while the guide is still open.
        Assert.False(IsGreeting());
        Do("tap text わかった");
        game.World.Until(IsGreeting, "the greeting");

        // Goes by the sounds that are playing: the cue names of the keeper begin with the
        // character's id.
        bool IsGreeting() => Find<SoundSource>().Exists(source => source.Status == SoundStatus.Playing
            && source.CueName.StartsWith($"{VoiceCategory.WEAPON_BUILDUP_TOP_VOICE_CHARACTER_ID}"));
    }

    private static void MakeDue(TutorialConst.ScreenTutorialCategory category)
    {
        // Goes from a row to its master entry to find the category. The row has to exist already,
        // so this is called after coming home.
        var row = UserData.TutorialList!.Find(known => InitialTutorial.MasterOf(known) is
        { type_id: (int)TutorialConst.TutorialType.SCREEN_TUTORIAL } master && master.category_id == (int)category)!;
        (row.progress_id, row.tutorial_play_flag) = (0, true);
    }

    [Fact]
    public void AnOpenedStoryCanBeReadAtOnce()
    {
        Open("稽古部屋");
        Do("tap object Doors/Buildup", "reach object Sort", "tap " + First, "tap text 決定", "tap object Counter/Most");
        Do("tap text 決定", "tap text 強化する", "tap object Skip", "tap text 読む", "until object DictionaryScreen", "wait 2");
        // The story was opened from the announcement, which must not stay open over the
        // dictionary.
        Assert.DoesNotContain(NavigationHelper.OpenWindows, window => window is UnitBuildupLevelMaxAnnounceWindow);
    }

    /// <summary>Other results only go by their button.</summary>
    [Fact]
    public void AfterAnAwakening_ItsStoryIsAnnounced_AndTheOthersAreNear()
    {
        Open("稽古部屋");
        Do("tap object Doors/Buildup", "reach object Sort", "tap " + First, "tap text 決定", "tap object Counter/Most");
        Do("tap text 決定", "tap text 強化する", "tap object Skip", "tap text 閉じる", "tap text 覚醒へ", "tap text 決定", "tap text 覚醒する");
        // The first escape closes the result and brings the announcement, the second returns to
        // the screen for awakening.
        Do("tap object Skip", "reach text OK", "key escape", "reach text 読む", "key escape", "reach text 決定");
        Assert.True(NavigationHelper.CompareScreen<UnitArousalMaterialConfirmScreen>());

        Do("tap text 物語", "until object DictionaryScreen", "wait 2", "key escape", "reach text 決定");
        Assert.True(NavigationHelper.CompareScreen<UnitArousalMaterialConfirmScreen>());
    }

    [Fact]
    public void AMissingProductionLeadsStraightToTheResult()
    {
        Open("武器工房");
        Do("tap object Doors/Buildup", "reach object Sort");
        NavigationHelper.GoToScreen<WeaponProductionScreen>(new MissingProduction { userWeaponId = 1 });
        Do("until text 攻撃力", "tap text OK", "reach object Sort");
    }

    /// <summary>Any error in the log fails it too.</summary>
    [Theory, InlineData("稽古部屋"), InlineData("武器工房")]
    public void RandomClicksAndEscapesLeaveBothSidesAlike(string menu)
    {
        Open(menu);
        var (random, end) = (new Random(1), game.World.World.Clock.UnscaledTime + 240);
        while (game.World.World.Clock.UnscaledTime < end)
        {
            if (!NavigationHelper.IsTransition() && NavigationHelper.GetCurrentScreen() is not EnhanceScreenBase)
            {
                // A click may lead out of enhancement; the walk is then brought back to the menu
                // it began with.
                if (menu == "武器工房") EnhanceDoors.GoToWeaponTop();
                else EnhanceDoors.GoToUnitTop();
            }
            // The bars would lead away. The right-hand buttons, which lead on, are pressed more often than the others.
            var places = Find<EnhanceScreenBase>().Concat<Component>(NavigationHelper.OpenWindows)
                .SelectMany(view => view.GetComponentsInChildren<TouchArea>())
                .SelectMany(area => Enumerable.Repeat(
                    area.Transform.Position / GameScreen.WorldPerUnit, area.Name is "Decide" or "Start" ? 6 : 1)).ToList();
            // One move in 40 is escape, one a hold, and the other 38 are taps. If nothing can be
            // touched, the point is 0 0.
            var (aim, kind) = (places.ElementAtOrDefault(random.Next(places.Count)), random.Next(40));
            Do(kind == 0 ? "key escape" : $"{(kind == 1 ? "hold" : "tap")} {aim.X:0} {aim.Y:0}");
        }
        Do("wait 2");
        var id = Own.Status!.user_id;
        // Both sides would also agree if nothing had been enhanced, so at least one order must
        // have gone out.
        Assert.Contains(asked, action => action.Contains("execute_"));
        // Materials are sorted before they are compared, so their sequence may differ between the
        // sides; units and weapons must also agree in sequence.
        Assert.Equal(
            game.Server.With(store =>
            {
                var owned = new Possessions(store, id);
                return Describe(owned.Status, owned.Units, owned.Weapons, owned.Materials());
            }),
            Describe(Own.Status, Own.UnitDataList!, Own.WeaponDataList!, Own.MaterialItemData!));

        // What is used up has left the lists.
        static string Describe(
            UserPlayerStatus status, List<UserUnitData> units, List<UserWeaponData> weapons, UserMaterialItemListData materials) =>
            $"{status.money} {status.soul} "
            + string.Concat(materials.drenn_item_list!.Concat(materials.other_item_list!)
                .Select(item => (item.material_item_id, item.amount)).Order())
            + string.Concat(units.Select(unit => (unit.unit_id, unit.level, unit.limit_break_level)))
            + string.Concat(weapons.Select(weapon => (weapon.weapon_id, weapon.level, weapon.limit_break_level, weapon.forging_level)));
    }

    private void Open(string menu)
    {
        // The state is chosen before the player's data is loaded on the way home.
        game.Server.To("wealthy");
        game.ComeHome();
        Do("tap text 強化", "tap text " + menu, "reach object Doors/List");
    }

    private string[] Values(string panel) =>
        [.. new[] { "Hp", "Offence", "Defence", "Special" }
            .Select(value => Object($"{panel}/Values/{value}/After").GetComponent<Label>()!.Text)];

    /// <summary>
    /// The first part names an object in the scenes, the rest a path below it: Doors/List finds
    /// Doors, then List. A path without a slash has no second part and fails.
    /// </summary>
    private SceneObject Object(string path) => game.World.World.Scenes.FindObject(path.Split('/')[0])!.Find(path.Split('/', 2)[1])!;

    private List<T> Find<T>() where T : class => game.World.World.Scenes.Find<T>();

    private void Do(params string[] commands) => Array.ForEach(commands, command => game.Do(command));
}
