/*
 * Compares rows of several tables with the limits and enums that the game's own menus use, so that
 * a change to those constants changes the check too. Run is one sequence of independent blocks:
 * shops, draws, stories, achievements, tutorials, missions, weapons and units. Most blocks gather
 * the ids of one table into a set or lookup and report rows of another that have no partner there.
 * The ids must have been checked before, because several lookups throw on an unknown one.
 */
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Novel;
using static ONYR.Data.Const.ChallengeConst;
using static ONYR.Data.Const.TutorialConst;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.Content.Master;

/// <summary>
/// Checks that the menus can show and take what the tables offer: one row that they can't stops a whole menu for everybody.
/// </summary>
public sealed class OfferCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems) : TableCheck(tables, problems)
{
    private const int PricesOfAnArticle = 2, PagesOfAGuide = 2;

    /// <summary>
    /// Compared by name with the code column of goods_type, in lower case: MATERIAL_ITEM stands for
    /// "material_item". Renaming an enum member therefore changes which rows pass.
    /// </summary>
    private static readonly GoodsTypeKind[] payable = [GoodsTypeKind.MONEY, GoodsTypeKind.SOUL, GoodsTypeKind.MATERIAL_ITEM];

    public override void Run()
    {
        var kinds = Table("goods_type");
        foreach (var row in Rows("exchange_material"))
        {
            // First throws if no goods type has the id, so this relies on KeyCheck having run.
            var code = kinds.Rows.First(kind => Equals(kind.Values[0], row["goods_type_id"])).Values[kinds.Place("code")];
            if (!payable.Any(kind => kind.ToString().ToLowerInvariant() == (string?)code))
                Report(row, "goods_type_id", $"No shop takes {code}");
        }
        // The prices of an article are its rows in file order; the first two pass, and a third or
        // later one is reported.
        foreach (var article in Rows("exchange_material").GroupBy(row => row["exchange_goods_setting_id"]))
            foreach (var row in article.Skip(PricesOfAnArticle))
                Report(row, "exchange_goods_setting_id",
                    $"Article {article.Key} has more prices than the {PricesOfAnArticle} that are shown");

        // Only draws of the type TICKET are gathered here. A draw of another type can also be paid
        // with tickets, and for that one a period limit is allowed.
        var forTickets = Rows("gacha").Where(row => row["gacha_type"] == (int)GachaType.TICKET).Select(row => row["gacha_id"]).ToHashSet();
        foreach (var row in Rows("gacha_setting").Where(row => row["execute_type"] == (int)ExecuteType.PLAY_TICKET))
        {
            // Both ends of the range are allowed amounts.
            if (row["use_amount"] is < TICKET_SELECT_MIN_NUMBER or > TICKET_SELECT_MAX_NUMBER)
                Report(row, "use_amount", $"A draw takes {TICKET_SELECT_MIN_NUMBER} to {TICKET_SELECT_MAX_NUMBER} tickets");
            if (row["period_limit_number"] > 0 && forTickets.Contains(row["gacha_id"]))
                Report(row, "period_limit_number", "The tickets' own page knows no limit");
        }

        // The first story is the one with the lowest sort_order, wherever it stands in the file.
        // Only this one must ask for 0 wins; later ones may ask for more.
        foreach (var area in Rows("big_battle_story").GroupBy(row => row["big_battle_area_id"]))
            if (area.MinBy(row => row["sort_order"]) is var first && first["big_battle_clear_amount"] > 0)
                Report(first, "big_battle_clear_amount", "An area opens with its first story, which can't ask for wins there");

        var events = Rows("achievement_event").ToDictionary(row => row["achievement_id"], row => row["event_id"]);
        foreach (var row in Rows("achievement"))
            if (row["operation_type"] == (int)OperationType.EVENT && !events.ContainsKey(row["achievement_id"]))
                Report(row, "operation_type", $"achievement_event doesn't say to which event {row["achievement_id"]} belongs");
        // Achievements without an event get 0 from GetValueOrDefault, so they form one set for
        // each operation type, while those of an event form a set for each event.
        foreach (var set in Rows("achievement").GroupBy(row => (row["operation_type"], events.GetValueOrDefault(row["achievement_id"]))))
        {
            // An achievement for clearing all the rest doesn't count itself or others of its kind:
            // in a set of five with one such row, its condition_count must be 4.
            var others = set.Count(row => row["clear_type"] != (int)ClearType.ALL);
            foreach (var row in set.Where(row => row["clear_type"] == (int)ClearType.ALL && row["condition_count"] != others))
                Report(row, "condition_count", $"There are {others} others to clear");
        }

        var pages = Rows("tutorial_guide").ToLookup(row => row["group_id"]);
        var guides = Rows("tutorial").Where(row => row["type_id"] == (int)TutorialType.SCREEN_TUTORIAL).ToList();
        // Goes through the enum and not the rows, so a newly added category is reported until a
        // guide exists. As a missing guide has no row to point to, the last guide's row is named
        // instead.
        foreach (var menu in Enum.GetValues<ScreenTutorialCategory>())
            if (!guides.Exists(row => row["category_id"] == (int)menu))
                Report(guides[^1], "category_id", $"Nothing explains {menu} to a new player");
        // A lookup gives an empty sequence for an unknown group, so a guide without pages counts 0
        // and is reported here instead of throwing.
        foreach (var row in guides.Where(row => pages[row["tutorial_guide_group_id"]].Count() is < 1 or > PagesOfAGuide))
            Report(row, "tutorial_guide_group_id", $"A guide has 1 to {PagesOfAGuide} pages");

        // Works from the conditions back to the tutorials: a condition that no tutorial row names
        // would open something without a word to the player.
        var opened = Rows("tutorial").Select(row => row["open_condition_id"]).ToHashSet();
        foreach (var condition in Rows("open_condition").Where(row => !opened.Contains(row["open_condition_id"])))
            Report(condition, "open_condition_id", $"No tutorial tells players what rank {condition["value"]} opens");

        var ways = Rows("achievement").Select(row => row["achievement_transition_id"]).ToHashSet();
        foreach (var way in Rows("achievement_transition").Where(way => !ways.Contains(way["achievement_transition_id"])))
            Report(way, "transition_code", "No challenge leads there");

        foreach (var row in Rows("big_battle_mission_condition").Where(row => !MissionConditionType.IsKnown(row.Text("condition_type"))))
            Report(row, "condition_type", "MissionConditionType doesn't know it: its missions would have no text");

        // A weapon that can be deleted needs its base weapon in one of two places: as the start of
        // an awakening, or among the weapons with special sale prices.
        var families = Rows("weapon_arousal").Select(row => row["before_weapon_id"])
            .Concat(Rows("special_weapon_sale_money").Select(row => row["weapon_id"])).ToHashSet();
        var able = Rows("weapon_ability").Select(row => row["weapon_id"]).ToHashSet();
        foreach (var row in Rows("weapon"))
        {
            if (row["enable_delete_flag"] != 0 && !families.Contains(row["base_weapon_id"]))
                Report(row, "base_weapon_id", "weapon_arousal has no row for it, not even one to 0: the smith would refuse it");
            // Only weapons with fixed abilities need rows in weapon_ability; other ability types
            // pass without any.
            if (row["ability_type"] == (int)WeaponAbilityType.FIXED && !able.Contains(row["weapon_id"]))
                Report(row, "ability_type", "weapon_ability doesn't say which abilities it has");
        }

        // An awakened form has skills of its own, but the abilities and stories of its line.
        foreach (var (table, column, id) in new[] { ("skill_parameter", "unit_id", "unit_id"),
            ("unit_ability", "unit_id", "base_unit_id"), ("unit_story", "base_unit_id", "base_unit_id") })
        {
            var known = Rows(table).Select(row => row[column]).ToHashSet();
            foreach (var row in Rows("unit").Where(row => !known.Contains(row[id]))) Report(row, id, $"{table} has no row for it");
        }

        // Story ids are compared only with rewards of the type UNIT, since the same number under
        // another story type means a different story.
        var rewarded = Rows("story_reward").Where(row => row["story_type"] == (int)StoryType.UNIT)
            .Select(row => row["story_id"]).ToHashSet();
        foreach (var row in Rows("unit_story").Where(row => !rewarded.Contains(row["unit_story_id"])))
            Report(row, "unit_story_id", "story_reward has no row for it");

        // A level without a row sells at the usual price, which is far lower.
        var highest = Rows("rarity").ToDictionary(row => row["rarity_id"], row => row["weapon_max_level"]);
        var rarities = Rows("weapon").ToDictionary(row => row["weapon_id"], row => row["rarity_id"]);
        foreach (var ware in Rows("special_weapon_sale_money").GroupBy(row => row["weapon_id"]))
        {
            // Sorted by level, so the order in the file doesn't matter here. With a highest level
            // of 60 there must be at least 60 rows, and no price may be below the one before it;
            // equal prices pass. The report goes to the row of the lowest level.
            var prices = ware.OrderBy(row => row["level"]).ToList();
            if (prices.Count < highest[rarities[ware.Key]]
                || prices.Zip(prices.Skip(1)).Any(pair => pair.Second["money"] < pair.First["money"]))
                Report(prices[0], "weapon_id", $"{ware.Key} loses its price when it is levelled");
        }
    }
}
