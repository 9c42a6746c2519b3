/*
 * Gathers ids from the master tables into sets and compares them, reporting each mismatch at the
 * row that causes it. Run first collects where materials come from and what takes them, then holds
 * every material and every listed drop area against that. After this it checks units and weapons
 * outside the drawn rarities, and last the achievements that ask for a unit. GoodsIn and
 * RowsOfGoods serve all of these by picking the rows of one kind of goods from tables that mix
 * several.
 */
using ONYR.Data.Const;
using ONYR.Engine;
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.Content.Master;

/// <summary>
/// Checks that no goods lead nowhere: every material can be earned again and again and is used for something, its text and its window tell
/// the truth about both, what no gacha draws is given elsewhere, and a challenge to meet somebody leads to where that can happen.
/// </summary>
public sealed class GoodsCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems) : TableCheck(tables, problems)
{
    private const string Material = "material_item", Places = "material_item_drop_big_battle_area", Shop = "交換所";

    /// <summary>The rarities that gachas draw.</summary>
    private const long LowestDrawn = 2, HighestDrawn = 4;

    /// <summary>What takes materials, and how texts call it.</summary>
    private static readonly (string Table, string Name)[] Uses =
    [
        ("unit_arousal_item", "覚醒"), ("weapon_arousal_item", "覚醒"), ("unit_limit_break_item", "限界突破"),
        ("weapon_forging_material", "鍛錬"),
    ];
    /// <summary>
    /// Tables that can give a unit or a weapon without a gacha. CheckUndrawn accepts an entry in
    /// one of them as enough.
    /// </summary>
    private static readonly string[] Gifts =
        ["exchange_goods", "achievement_reward", "tutorial_clear_reward", "login_bonus_reward", "big_battle_reward"];

    public override void Run()
    {
        var found = FoundInRaids();
        var sold = GoodsIn("exchange_goods", Material).ToHashSet();
        var sources = found.Select(place => place.Item).Concat(sold).ToHashSet();
        var uses = Uses.SelectMany(use => Rows(use.Table).Select(row => (use.Name, Item: row["material_item_id"])))
            .Concat(GoodsIn("exchange_material", Material).Select(item => (Name: Shop, Item: item))).ToHashSet();
        var areas = Rows("big_battle_area").ToDictionary(row => row["big_battle_area_id"], row => row.Text("name"));
        // For each word that a text may use, the items of which it is true. The shop's word holds
        // both for items sold there and for items taken in exchange. An area's name holds for what
        // its raids give.
        var told = uses.Concat(found.Select(place => (Name: areas[place.Area], place.Item)))
            .Concat(sold.Select(item => (Name: Shop, Item: item))).ToLookup(word => word.Name, word => word.Item);
        var shown = Rows(Places).Select(PlaceOf).ToHashSet();
        foreach (var row in Rows(Material))
        {
            var id = row["material_item_id"];
            if (!sources.Contains(id)) Report(row, "material_item_id", $"No raid and no shop gives {id}");
            if (uses.All(use => use.Item != id)) Report(row, "material_item_id", $"Nothing uses {id}");
            // If 覚醒 belongs to items 3 and 5 only, an explanation of item 7 that contains it is
            // reported. A word that belongs to no item at all is not in the lookup and goes
            // unnoticed.
            foreach (var word in told.Where(word => row.Text("explanation").Contains(word.Key) && !word.Contains(id)))
                Report(row, "explanation", $"{word.Key} has nothing to do with {id}");
            // Found but not listed is reported here at the material; the loop after this one
            // reports the reverse, listed but not found, at the listing.
            foreach (var place in found.Except(shown).Where(place => place.Item == id))
                Report(row, "material_item_id", $"{id} is found in area {place.Area}, which {Places} doesn't say");
        }
        foreach (var row in Rows(Places).Where(row => !found.Contains(PlaceOf(row))))
            Report(row, "big_battle_area_id", $"No raid of this area gives {row["material_item_id"]}");
        CheckUndrawn("unit");
        CheckUndrawn("weapon");
        CheckMeetings();
    }

    private static (long Item, long Area) PlaceOf(Row row) => (row["material_item_id"], row["big_battle_area_id"]);

    /// <summary>Drops and the rewards of grades. The tutorial's fight is fought once, so it is no source.</summary>
    private HashSet<(long Item, long Area)> FoundInRaids()
    {
        var areas = Rows("big_battle_area").Where(row => row["type"] != (int)BigBattleMenuConst.AreaType.TUTORIAL)
            .Select(row => row["big_battle_area_id"]).ToHashSet();
        // Drops and grade rewards name a stage, while the listing names an area, so both are
        // translated through this. A stage that is missing here throws.
        var areaOf = Rows("big_battle_stage").ToDictionary(row => row["big_battle_stage_id"], row => row["big_battle_area_id"]);
        var rewards = RowsOfGoods("big_battle_reward", Material).ToLookup(row => row["big_battle_reward_group_id"], row => row["goods_id"]);
        // Groups count together with the stage their row comes from, so equal group numbers of two
        // stages stay apart. A group whose rate is 0 there gives nothing.
        var drawn = Rows("drop_item_group_rate").Where(row => row["rate"] > 0)
            .Select(row => (row.Source.Stage, row["drop_item_group_id"])).ToHashSet();
        var drops = RowsOfGoods("drop_item", Material).Where(row => drawn.Contains((row.Source.Stage, row["drop_item_group_id"])))
            .Select(row => (Item: row["goods_id"], Area: areaOf[row.Source.Stage]));
        var grades = Rows("big_battle_grade_reward")
            .SelectMany(row =>
                rewards[row["big_battle_reward_group_id"]].Select(item => (Item: item, Area: areaOf[row["big_battle_stage_id"]])));
        return [.. drops.Concat(grades).Where(place => areas.Contains(place.Area))];
    }

    /// <summary>
    /// The kind names both the table and its columns: "unit" reads unit_id and base_unit_id. Only a
    /// row that is its own base is checked, so further forms of the same unit need no gift of their
    /// own. Rarities 2 to 4 pass unchecked.
    /// </summary>
    private void CheckUndrawn(string kind)
    {
        var given = Gifts.SelectMany(table => GoodsIn(table, kind)).ToHashSet();
        foreach (var row in Rows(kind).Where(row => row["rarity_id"] is < LowestDrawn or > HighestDrawn))
            if (row[$"{kind}_id"] is var id && id == row[$"base_{kind}_id"] && !given.Contains(id))
                Report(row, "rarity_id", $"No gacha draws this rarity, and nothing else gives {id}");
    }

    private void CheckMeetings()
    {
        var deeds = Rows("achievement_condition_detail")
            .ToDictionary(row => row["achievement_condition_detail_id"], row => row.Text("condition_type"));
        var ways = Rows("achievement_transition").ToDictionary(row => row["achievement_transition_id"], row => row.Text("transition_code"));
        var drawn = Rows("unit").Where(row => row["rarity_id"] is >= LowestDrawn and <= HighestDrawn).Select(row => row["unit_id"]);
        // Pairs of a destination and a unit that can be had there. A unit sold in the exchange but
        // not drawn is valid only with a transition to the exchange; one that is both drawn and
        // sold is valid with either.
        var places = drawn.Select(unit => (TransitionType.GACHA_TOP, unit))
            .Concat(GoodsIn("exchange_goods", "unit").Select(unit => (TransitionType.EXCHANGE, unit))).ToHashSet();
        // For these achievements condition_id is the unit to get. Other conditions are skipped, as
        // their condition_id is not compared with units.
        foreach (var row in Rows("achievement").Where(row => deeds[row["achievement_condition_detail_id"]] == "get_unit"))
            if (!places.Contains((ways[row["achievement_transition_id"]], row["condition_id"])))
                Report(row, "achievement_transition_id", $"Nobody meets {row["condition_id"]} there");
    }

    private IEnumerable<long> GoodsIn(string table, string kind) => RowsOfGoods(table, kind).Select(row => row["goods_id"]);

    private IEnumerable<Row> RowsOfGoods(string table, string kind)
    {
        var types = Table("goods_type");
        // The first column of goods_type is taken as its id, so it must stay first. A kind without
        // a row there gives null, which equals no id, and so no goods are returned.
        var type = types.Rows.Find(row => Equals(row.Values[types.Place("code")], kind))?.Values[0];
        return Rows(table).Where(row => Equals(row["goods_type_id"], type));
    }
}
