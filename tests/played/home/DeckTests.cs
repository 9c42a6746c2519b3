/*
 * Plays the deck screens and the lists around them, and checks that the client and the server end
 * up with the same decks and locks. Many tests begin with OpenDecks, which puts the server into a
 * prepared state and walks to the deck screen; others come home and build a sorting or locking
 * component by hand. Choose picks a unit by touch, Expect compares the deck on both sides, and
 * Stored reads what the server keeps. A deck is written as a string such as 70 5: main unit 7, one
 * empty helper slot, main weapon 5.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Players;
using ONYR.UI.Common.Interaction;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Deck;
using ONYR.UI.Scenes.Myroom.Sort;
using ONYR.UI.Scenes.Myroom.Unit;
using ONYR.UI.Scenes.Myroom.Weapon;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>The deck screens, played by touch against the real server.</summary>
public sealed class DeckTests : IDisposable
{
    private const int Sword = 1, Lance = 2;

    private readonly HomeGame game = new();

    private static Player Own => UserData.Player;
    /// <summary>
    /// Looked up anew at each use, so that a test sees the deck as it is after the last change.
    /// </summary>
    private static UserDeckData Deck => Own.GetDeckData(1)!;

    public DeckTests() => game.World.WithSounds();

    public void Dispose() => game.Dispose();

    /// <summary>The ids of its units, then those of its weapons; the main one first.</summary>
    public static string Describe(UserDeckData deck) =>
        $"{deck.main_user_unit_id}{string.Concat(deck.sub_unit_list?.Select(slot => slot.user_unit_id) ?? [])} "
        + $"{deck.main_user_weapon_id}{string.Concat(deck.sub_weapon_list?.Select(slot => slot.user_weapon_id) ?? [])}";

    [Fact]
    public void ChangesReachTheServerAndTheDeck()
    {
        OpenDecks();
        var weapon = Deck.main_user_weapon_id;
        var lancer = Choose("ChangeUnit", unit => unit.weapon_type_id == Lance);
        Do("tap text 決定");
        // The weapon stays with a lancer; it is the change to a swordsman below that replaces it.
        Expect($"{lancer} {weapon}");

        Do("tap text サブスロット");
        var helper = Choose("Unit1", _ => true);
        Do("tap text 決定");
        Expect($"{lancer}{helper} {weapon}");

        Do("tap text サブスロット", "tap object Unit1", "tap text 外す", "tap text 決定");
        // A cleared slot stays in the list as 0, so the string is longer than it was before a
        // helper was chosen.
        Expect($"{lancer}0 {weapon}");

        var swordsman = Choose("ChangeUnit", unit => unit.weapon_type_id == Sword);
        // Changing the weapon type empties the helper slots and brings the initial sword, so a
        // window asks first. Escape there must leave the lancer in place.
        Do("tap text 決定", "until text 全てのスロット", "wait 0.5", "key escape", "until no text 全てのスロット");
        Assert.Equal(lancer, Deck.main_user_unit_id);
        Do("hold object Chosen", "tap object Favorite", "tap text 閉じる", "until no text 足の速さ");
        // The lock set in the detail window reaches both sides at once, although the unit is not
        // yet in the deck.
        Assert.True(Stored(owned => owned.Unit(swordsman)!.favorite_flag) && Own.GetUnitData(swordsman)!.favorite_flag);
        Do("tap text 決定", "until text 全てのスロット", "tap object Centre");
        Expect($"{swordsman}00 {Own.GetInitialWeaponData(Sword)!.user_weapon_id}00");
    }

    [Fact]
    public void ARefusedChangeLeavesTheDeckAsItWas()
    {
        OpenDecks();
        // The server knows nothing of this one.
        Own.UnitDataList = [Own.GetUnitData(Deck.main_user_unit_id)!, UserUnitData.Create(999, 2002001, 1, 1)];
        var (before, asked) = (Describe(Deck), new List<string>());
        game.World.Allow("set_deck_unit");
        game.Server.Asked += asked.Add;
        // With the main unit already in use, the first free icon is the unknown 999.
        Choose("ChangeUnit", _ => true);
        Do("tap text 決定", "until text エラー", "wait 1");
        // The request must really have gone out; otherwise an unchanged deck would prove nothing.
        Assert.Contains(asked, action => action.Contains("set_deck_unit"));
        Assert.Equal(before, Describe(Deck));
        Assert.True(NavigationHelper.CompareScreen<UnitChangeSelectScreen>());
    }

    [Fact]
    public void AComparisonColoursWhatRisesAndFalls()
    {
        OpenDecks();
        Do("tap object ChangeUnit", "reach object Sort");
        var (panel, held) = (Find<UnitStatusComparisonDisplay>().Single(), Own.GetUnitDataFromMasterId(3001001)!);
        (UserUnitData? Held, UserUnitData? Candidate, string Signs)[] table =
        [
            (held, Own.GetUnitDataFromMasterId(2001001), "--++"), (held, held, "===="), (held, null, "----"), (null, held, "++++"),
        ];
        // The signs stand for Hp, Offence, Defence and Special in turn. The candidate of the first
        // row has less of the first two and more of the last two, hence --++; an empty candidate
        // lets all four fall, and an empty held side lets them rise.
        foreach (var row in table)
        {
            panel.Setup(row.Held, Own, isMainEquip: true);
            panel.Compare(row.Candidate);
            Assert.Equal(row.Signs, string.Concat(new[] { "Hp", "Offence", "Defence", "Special" }.Select(SignOf)));
        }

        Colour ColourOf(string path) => panel.SceneObject.Find(path + "/Value")!.GetComponent<Label>()!.Colour;

        // The colour alone tells the direction: the same as before the change is =, more red than
        // blue is +, and anything else is -.
        char SignOf(string value) =>
            ColourOf("After/" + value) is var after && after == ColourOf("Before/" + value) ? '=' : after.R > after.B ? '+' : '-';
    }

    [Fact]
    public void AWindowsButtonTakesItsUnitOrWeaponToBeEnhanced()
    {
        OpenDecks();
        var unit = Choose("ChangeUnit", _ => true);
        Do("hold object Chosen", "tap object Favorite", "tap text 強化", "until text どのレベルまで");
        // The button was touched right after the lock and led away from the window; the lock must
        // be stored all the same.
        Assert.True(Stored(owned => owned.Unit(unit)!.favorite_flag));
        Do("until text " + MasterData.Unit[Own.GetUnitData(unit)!.unit_id].name, "wait 1");

        NavigationHelper.GoToScreen<DeckFormationTopScreen>(new DeckFormationTopScreenParameter());
        Do("hold object Deck/Weapon/WeaponIconExtension", "until text たまる速さ", "tap object Buildup", "until text 強化素材確認");
        Do("until text " + MasterData.Weapon[Own.GetWeaponData(Deck.main_user_weapon_id)!.weapon_id].name);
    }

    [Fact]
    public void APortraitKeepsItsShapeWhenAnotherLetsGo()
    {
        OpenDecks();
        var masks = Find<DeckPagerItem>().ConvertAll(page => page.GetComponentInChildren<UnitTextureMask>()!);
        var shown = masks[0].GetComponent<TextureLoader>()!.Texture!;
        Assert.True(shown.Material.Exists());
        // Taking down the mask of the second page must not free what the first still shows: its
        // material, its texture and the mask material in the pool.
        masks[1].SceneObject.DestroyNow();
        Assert.True(shown.Material.Exists() && shown.Texture.Exists());
        Assert.True(ObjectPool.Instance.GetPoolingAsset(masks[0].MaskMaterialName).Exists());
    }

    [Fact]
    public void EscapeDoesNothingInAGuide()
    {
        // For a player who does not know home, its own guide comes first and has to be read to the
        // end before the deck screen can show one.
        game.ComeHome(knowsHome: false);
        Do("tap text わかった", "tap text 次へ", "tap text わかった", "until text 縁日ガチャ、店", "tap text 閉じる");
        Do("tap text 編成", "reach text 次へ", "key escape", "wait 1.5", "tap text 次へ");
        Assert.True(NavigationHelper.CompareScreen<DeckFormationTopScreen>());
    }

    /// <summary>Any error in the log fails it too.</summary>
    [Fact]
    public void RandomClicksAndEscapesLeaveBothSidesWithTheSameDecks()
    {
        OpenDecks();
        // The fixed seed gives the same random numbers in each run, and the two minutes are
        // counted on the game's clock.
        var (random, end) = (new Random(1), game.World.World.Clock.UnscaledTime + 120);
        while (game.World.World.Clock.UnscaledTime < end)
        {
            // A click may lead out of the deck screens. The way back waits until a running
            // transition has ended.
            if (!NavigationHelper.IsTransition() && NavigationHelper.GetCurrentScreen() is not DeckFormationScreenBase)
                NavigationHelper.GoToScreen<DeckFormationTopScreen>(new DeckFormationTopScreenParameter { disableBackKey = false });
            // The footer and the menu would lead away.
            var lowest = NavigationHelper.GetCurrentScreen() is UnitChangeSelectScreen or WeaponChangeSelectScreen ? -560 : -440;
            var places = Find<TouchArea>().Select(area => area.Transform.Position / GameScreen.WorldPerUnit)
                .Where(place => place.Y > lowest && place is not { X: > 200, Y: > 480 }).ToList();
            // With no place left, Next(0) gives 0 and ElementAtOrDefault the point 0 0, so the
            // centre is touched. Of 20 equal chances one is escape, one a hold, and 18 are taps.
            var (aim, kind) = (places.ElementAtOrDefault(random.Next(places.Count)), random.Next(20));
            Do(kind == 0 ? "key escape" : $"{(kind == 1 ? "hold" : "tap")} {aim.X:0} {aim.Y:0}");
        }
        Do("wait 2");
        var id = Own.Status!.user_id;
        Assert.Equal(game.Server.With(store => store.All<UserDeckData>(id)).Select(Describe), Own.DeckDataList!.Select(Describe));
    }

    [Fact]
    public void TheLocksOfAListAreSentTogether()
    {
        game.ComeHome();
        var locks = game.World.Make<WeaponListFavoriteStateController>();
        locks.FavoriteIconCtrl = BuiltIn.Load<SceneObject>("Icon/FavoriteButton")!.Instantiate().GetComponent<FavoriteIconController>()!;
        locks.Setup(Own);
        // Touching 2 twice cancels out, which leaves 1 and 3 locked by a single call.
        Toggle(1, 2, 3, 2);
        Assert.Equal([1, 3], Stored(owned => Locked(owned.Weapons)));
        Toggle(1);
        Assert.Equal([3], Stored(owned => Locked(owned.Weapons)));
        // The detail window sends its own lock at once.
        locks.UpdateSelectWeapon(3);
        game.World.Run(new Task(
            Belongings<UserWeaponData>.Kind.SetFavoriteAsync(Own.WeaponDataList!.Find(one => one.user_weapon_id == 3)!, false)));
        // The controller must notice that 3 was unlocked by another way: the toggle then locks it
        // again. Going by its own last state, it would take 3 for locked and try to unlock it.
        Toggle(3);
        Assert.Equal([3], Stored(owned => Locked(owned.Weapons)));
        Assert.Equal([3], Locked(Own.WeaponDataList!));

        static int[] Locked(List<UserWeaponData> all) => [.. all.Where(one => one.favorite_flag).Select(one => one.user_weapon_id).Order()];

        void Toggle(params int[] ids)
        {
            foreach (var id in ids)
            {
                locks.UpdateSelectWeapon(id);
                locks.FavoriteIconCtrl.OnClickButton();
            }
            game.World.Run(locks.CallSetFavoriteStateApi());
        }
    }

    [Fact]
    public void FriendsKeepTheOrderThatWasChosen()
    {
        game.ComeHome();
        var process = game.World.Make<UserLiteDataSortProcess>();
        var list = process.UserListScrollView = ObjectFactory.Myroom.Create<UserListScrollView>(process.SceneObject)!;
        list.Sort([Friend(1, 5, "2020-01-02 00:00:00"), Friend(2, 9, ""), Friend(3, 5, "2020-01-03 00:00:00")]);
        process.Setup();
        // At first the higher rank leads, and 1 and 3, whose ranks are equal, keep their sequence.
        Assert.Equal([2, 1, 3], Rows());
        process.OnUpdateSortKind(SortKind.LOGIN_TIME, ArrangementKind.DESCENDING_ORDER);
        Assert.Equal([3, 1, 2], Rows());
        // SortProcess sorts just for now, while OnUpdateSortKind also keeps its choice, which the
        // next Setup brings back: 3, 1, 2 again.
        process.SortProcess(SortKind.RARITY, ArrangementKind.ASCENDING_ORDER);
        Assert.Equal([2, 1, 3], Rows());
        process.Setup();
        Assert.Equal([3, 1, 2], Rows());

        int[] Rows() => [.. list.GetComponentsInChildren<UserDataDisplayItem>().Select(row => row.UserId)];

        static UserLiteData Friend(int id, int rank, string seen) =>
            new() { user_id = id, rank = rank, last_login_time = seen, unit_id = 1001001 };
    }

    [Theory, InlineData("ChangeUnit"), InlineData("ChangeWeapon")]
    public void AListsButtonNamesEachOrderThatCanBeChosen(string slot)
    {
        OpenDecks();
        Do("tap object " + slot, "tap object Sort", "reach object Change");
        // The window closes and opens again in each round, so its buttons are looked up afresh. A
        // round ends with the window open, ready for the next.
        for (var i = 0; i < Find<SortKindButton>().Count; i++)
        {
            Find<SortKindButton>()[i].OnClickSortButton();
            Do("tap object Change", "reach object Sort");
            Assert.NotEmpty(game.World.World.Scenes.FindObject("Sort")!.GetComponent<Label>()!.Text);
            Do("tap object Sort", "reach object Change");
        }
    }

    [Fact]
    public void AFingerThatOpensADetailWindowTurnsNoPageBehindIt_AndOneOnItsWayOpensNone()
    {
        OpenDecks();
        Do("tap object ChangeUnit", "reach object Sort", "drag -112 -8 to -250 -8");
        Assert.Equal(2, Find<PagerController>().Single().NowPageNum);
        // The finger moves away before the 0.8 seconds have passed, so no detail window opens, and
        // its upward way turns no page.
        Do("press -112 -8", "move -112 90", "wait 0.8", "release -112 90", "reach object Sort");
        // Here it rests first and the window opens. The 192 units it then moves to the right would
        // otherwise turn a page, yet the number must stay 2.
        Do("press -112 -8", "wait 0.8", "move 0 -8", "release 80 -8", "reach object Buildup", "key escape", "reach object Sort");
        Assert.Equal(2, Find<PagerController>().Single().NowPageNum);
    }

    [Fact]
    public void AListOfPlayersKeepsItsOrderInTheFileOfItsOwner()
    {
        game.ComeHome();
        var list = ObjectFactory.Myroom.Create<UserListScrollView>(game.World.Make<Panel>().SceneObject)!;
        var process = list.GetComponent<PlayerSortProcess>()!;
        list.Sort([Rival(1, rank: 5, level: 20), Rival(2, rank: 9, level: 1), Rival(3, rank: 5, level: 9)]);
        Open();
        Assert.Equal([2, 1, 3], Rows());
        // The rivals share one kind of unit and one weapon, so the level decides their power: 1, 9
        // and 20 give 2, 3, 1.
        process.OnUpdateSortKind(SortKind.TOTAL_POWER, ArrangementKind.ASCENDING_ORDER);
        Assert.Equal([2, 3, 1], Rows());
        process.SortProcess(SortKind.TOTAL_POWER, ArrangementKind.DESCENDING_ORDER);
        Assert.Equal([1, 3, 2], Rows());
        // The descending order was not written to the file, so opening again brings back the
        // ascending one.
        Open();
        Assert.Equal([2, 3, 1], Rows());

        void Open() => process.Setup(list, new("/Rivals.txt", Folders.Current.Data));

        int[] Rows() => [.. list.GetComponentsInChildren<UserDataDisplayItem>().Select(row => row.UserId)];

        static Player Rival(int id, int rank, int level) => new()
        {
            Status = new() { user_id = id, rank = rank, current_deck_number = 1 },
            UnitDataList = [UserUnitData.Create(1, 1001001, level, 1)],
            WeaponDataList = [.. Own.WeaponDataList!.Where(weapon => weapon.user_weapon_id == Deck.main_user_weapon_id)],
            DeckDataList = [new() { deck_number = 1, main_user_unit_id = 1, main_user_weapon_id = Deck.main_user_weapon_id }],
        };
    }

    private void OpenDecks()
    {
        // The server's state must be set before coming home, since the player's data is loaded on
        // the way.
        game.Server.To("veterans");
        game.ComeHome();
        game.World.Run(Roster.Refresh(GoodsTypeKind.WEAPON));
        Do("tap text 編成", "reach object ChangeUnit");
    }

    /// <summary>Opens the list of a slot, and touches the first free unit that suits.</summary>
    private int Choose(string slot, Predicate<MasterUnitData> suits)
    {
        Do("tap object " + slot, "reach object Sort");
        // IsEnableClick leaves out units that can't be touched now. UnitId is the key into the
        // master table, UserId the id of the owned unit, which is returned.
        var icon = Find<UnitListPagerController>().Single().GetComponentsInChildren<UnitIconExtension>()
            .First(icon => icon.IsEnableClick && suits(MasterData.Unit[icon.UnitId]));
        // The new name lets later commands touch or hold just this icon.
        icon.SceneObject.Name = "Chosen";
        Do("tap object Chosen");
        return icon.UserId;
    }

    /// <summary>
    /// Waits for the deck screen first, so that the change has been made. Comparing pairs shows
    /// both sides when one of them differs.
    /// </summary>
    private void Expect(string deck)
    {
        Do("reach object ChangeUnit");
        var id = Own.Status!.user_id;
        Assert.Equal((deck, deck), (Describe(Deck), Describe(game.Server.With(store => store.Find<UserDeckData>(id, 1)!))));
    }

    private T Stored<T>(Func<Possessions, T> read)
    {
        var id = Own.Status!.user_id;
        return game.Server.With(store => read(new(store, id)));
    }

    private List<T> Find<T>() where T : class => game.World.World.Scenes.Find<T>();

    private void Do(params string[] commands) => Array.ForEach(commands, command => game.Do(command));
}
