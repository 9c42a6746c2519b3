/*
 * Checks how owned weapons and units are sorted and filtered, which deck is recommended, and what
 * a damaged file of sort settings leads to. Records are built by hand with ids of one digit, so
 * that an order can be written as a string such as 54231. xUnit makes a new instance for a test,
 * whose game has come home before the test body runs. Local functions turn the input of a row into
 * such a string, to be compared with the one in the table.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Deck;
using ONYR.UI.Scenes.Myroom.Sort;
using Xunit;
using static ONYR.Data.Code.ArrangementKind;
using static ONYR.UI.Scenes.Myroom.Sort.SortAttributeFlag;
using static ONYR.UI.Scenes.Myroom.Sort.SortWeaponTypeFlag;

namespace ONYR.Tests.Home;

/// <summary>
/// Orders, filters and recommendations, on the real tables. The rows of a table share one game, since that takes time to start.
/// </summary>
public sealed class DeckRuleTests : IDisposable
{
    private const SortAttributeFlag AnyAttribute = SortAttributeFlag.ALL;
    private const SortWeaponTypeFlag AnyType = SortWeaponTypeFlag.ALL;

    private readonly HomeGame game = new();

    public DeckRuleTests() => game.ComeHome();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ListsAreSortedAndFiltered()
    {
        UserWeaponData[] weapons =
        [
            Weapon(1, 110102, level: 5, day: 1), Weapon(2, 120104, level: 1, day: 3), Weapon(3, 210103, level: 9, day: 2),
            Weapon(4, 330101, level: 3, day: 4), Weapon(5, 110102, level: 2, day: 5),
        ];
        weapons[1].favorite_flag = weapons[3].favorite_flag = true;
        (SortChoice Choice, string Order)[] table =
        [
            (By(SortKind.NEW), "54231|"),
            (By(SortKind.NEW, ASCENDING_ORDER), "13245|"),
            (By(SortKind.RARITY), "23514|"),
            // Favourites keep the order before them, but only once.
            (By(SortKind.FAVORITE), "24351|"),
            (By(SortKind.FAVORITE), "24513|"),
            (By(SortKind.WEAPON_LEVEL), "31452|"),
            (By(SortKind.WEAPON_TYPE), "51234|"),
            (By(SortKind.ATTRIBUTE, ASCENDING_ORDER), "42513|"),
            (By(SortKind.SYLLABARY_ORDER, ASCENDING_ORDER), "34251|"),
            // What weapons don't have, or no direction, leaves them by their number in the tables, the newest first.
            (By(SortKind.UNIT_LEVEL), "51234|"),
            (By(SortKind.RARITY, 0), "51234|"),
            (By(SortKind.NEW) with { Attributes = FIRE }, "531|42"),
            (By(SortKind.NEW) with { Attributes = FIRE | WIND, Types = SWORD | BOW }, "541|23"),
            (By(SortKind.NEW) with { Types = 0 }, "|54231"),
        ];
        // The sequence of the rows matters for FAVORITE: the first of its two rows starts from the
        // rarity order 23514 and pulls 2 and 4 forward, giving 24351, while the second starts from
        // the usual order 51234 and gives 24513.
        Assert.Equal(table.Select(row => row.Order), table.Select(row => Order(weapons, row.Choice)));

        UserUnitData[] units = [Unit(1, 1001001), Unit(2, 3001001), Unit(3, 2001001)];
        Assert.Equal("321|", Order(units, By(SortKind.SYLLABARY_ORDER)));
        Assert.Equal("123|", Order(units, By(SortKind.HP)));
        // No attribute is allowed here, yet 3 and 1 pass: units are held back by their weapon type
        // alone, as 2 is.
        Assert.Equal("31|2", Order(units, By(SortKind.OFFENSE, ASCENDING_ORDER) with { Types = LANCE | BOW, Attributes = 0 }));

        static SortChoice By(SortKind kind, ArrangementKind arrangement = DESCENDING_ORDER) =>
            new(AnyType, AnyAttribute, kind, arrangement);

        static string Order<T>(T[] records, SortChoice choice) where T : class
        {
            List<T> sorted = [.. records];
            // Sort reorders the list in place and returns how many records pass the filter; those
            // come first, and the bar goes after them. The position counts characters, so ids must
            // have one digit.
            var passing = RosterOrder<T>.Sort(UserData.Player, sorted, choice);
            return string.Concat(sorted.Select(Belongings<T>.Kind.IdOf)).Insert(passing, "|");
        }
    }

    [Fact]
    public void TheRecommendedDeckIsTheBestThatFitsTogether()
    {
        var owner = new Player
        {
            Status = new(),
            UnitDataList = [Unit(1, 1002001), Unit(2, 5005001), Unit(3, 3001001), Unit(4, 1001001)],
            // The last one is strong, but made to be sold.
            WeaponDataList = [Weapon(1, 110102), Weapon(2, 140105), Weapon(3, 120103), Weapon(4, 210103), Weapon(5, 140192, level: 60)],
        };
        // Units, then weapons; the main one first. A wish that nothing meets, as here for bows or for the dark, counts as none.
        (SortWeaponTypeFlag Type, SortAttributeFlag Attribute, int Rank, string Deck)[] table =
        [
            (SWORD, AnyAttribute, 12, "231 231"),
            (SWORD, FIRE, 12, "231 123"),
            (SWORD, DARK, 12, "231 231"),
            (SWORD, AnyAttribute, 3, "23 2"),
            (SWORD, AnyAttribute, 1, "2 2"),
            (LANCE, AnyAttribute, 12, "400 400"),
            (BOW, AnyAttribute, 1, "2 2"),
        ];
        // The rank decides how many slots are open: at 12 two helpers of both sorts, at 3 one unit
        // but no weapon, at 1 just the main pair. A wish for fire moves weapon 1 to the front, and
        // a lone lancer leaves zeros in the open slots.
        Assert.Equal(table.Select(row => row.Deck), table.Select(row => Recommend(row.Type, row.Attribute, row.Rank)));
        // This takes away weapon 4, the only lance, so the lancer has nothing to hold and no deck
        // comes about.
        owner.WeaponDataList.RemoveAt(3);
        Assert.Null(Recommend(LANCE, AnyAttribute, 12));
        var asked = game.World.Make<RecommendedFormationWindowController>();
        asked.Setup(new() { deck_number = 1 }, owner, null);
        asked.OnClickWeaponTypeToggle(LANCE);
        asked.OnClickFormationButton();
        game.Do("until text この武将に合う武器を所持していない");

        string? Recommend(SortWeaponTypeFlag type, SortAttributeFlag attribute, int rank)
        {
            owner.Status.rank = rank;
            // A new window for each row keeps the choices of one from reaching the next. A Draft
            // of null means that no deck could be made.
            var window = game.World.Make<RecommendedFormationWindowController>();
            window.Setup(new() { deck_number = 1 }, owner, null);
            window.SetMainEquip(type, attribute);
            window.SetSubEquip();
            return window.Draft is { } deck ? DeckTests.Describe(deck) : null;
        }
    }

    [Fact]
    public void ADamagedSortFileGivesTheUsualOrder()
    {
        const SortPopupType Type = SortPopupType.WEAPON_DEFAULT_TYPE;
        var (path, process) = (Folders.Current.Data + SortSettingController.GetFilePath(Type), game.World.Make<WeaponSortProcess>());
        List<UserWeaponData> weapons = [Weapon(1, 120104, day: 1), Weapon(2, 110102, day: 2), Weapon(3, 330101, day: 3)];
        process.SortPopupType = Type;
        Shown();
        // Changing the settings also writes them to the file, which is then read as the sound
        // sample.
        process.OnUpdateSortSettings(SWORD, AnyAttribute, SortKind.RARITY, DESCENDING_ORDER);
        var sound = File.ReadAllText(path);
        (string File, string Order)[] table =
        [
            (sound, "12"),
            (sound.Replace("SortKind : 0", "SortKind : 77").Replace("ArrangementKind : 1", "ArrangementKind : 0"), "21"),
            ("\0\u0001 : ; :: ;", "321"),
            ("", "321"),
        ];
        // The sword filter and rarity give 12. An unknown kind and direction keep the filter but
        // fall back to the newest first, 21; unreadable or empty text loses the filter too and
        // shows 321.
        foreach (var (file, order) in table)
        {
            // Deleting comes first, since it would otherwise take away the file just written.
            SortSettingController.DeleteAllSettingData();
            File.WriteAllText(path, file);
            Assert.Equal(order, Shown());
        }

        string Shown()
        {
            var shown = "";
            process.Setup(weapons, (sorted, _) => shown = string.Concat(sorted.Select(weapon => weapon.user_weapon_id)));
            return shown;
        }
    }

    private static UserUnitData Unit(int id, int kind) => UserUnitData.Create(id, kind, 1, 1);

    /// <summary>
    /// The day fills one digit of the date, so it must lie between 1 and 9; a later day makes the
    /// weapon newer.
    /// </summary>
    private static UserWeaponData Weapon(int id, int kind, int level = 1, int day = 1) =>
        new() { user_weapon_id = id, weapon_id = kind, level = level, limit_break_level = 1, get_time = $"2020-01-0{day} 12:00:00" };
}
