/*
 * Compares what texts and recommendations say with the numbers and rules behind them. Run calls
 * four checks that share no state, so their order only decides the order of the reports.
 * CheckAbilities follows ids through units, skills, weapons and special moves, while CheckTexts
 * and CheckDraws pick numbers and stars out of texts with the two patterns at the end. CheckAdvice
 * asks the game's own BattleParameterCalculate. Ids are looked up in dictionaries that throw on
 * unknown ones, so KeyCheck must have passed.
 */
using System.Text.RegularExpressions;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;
using static ONYR.Data.Code.AbilityTypeKind;

namespace ONYR.Content.Master;

/// <summary>
/// Checks that the game does what players are told: each ability has a rule for whoever has it, texts name the numbers and the attribute
/// of their row, a draw is sure to bring its stars, a recommended party fills its room, and a recommended attribute beats the enemy.
/// </summary>
public sealed partial class PromiseCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems)
    : TableCheck(tables, problems)
{
    /// <summary>
    /// Abilities that pass on units and weapons, whatever the skills of their owner. A new kind of
    /// ability is reported wherever a row grants it until it is added to one of these lists.
    /// </summary>
    private static readonly AbilityTypeKind[] ofUnits =
    [
        MAIN_WEAPON_PERCENT_STRENGTH, MAIN_WEAPON_REALNUM_STRENGTH, MAIN_UNIT_PARAMETER_PERCENT_STRENGTH,
        MAIN_UNIT_PARAMETER_REALNUM_STRENGTH, ATTRIBUTE_SPECIAL_ATTACK, NORMAL_ATTACK_STRENGTH, SKILL_STRENGTH_FROM_ATTRIBUTE,
        STRENGTH_MYSTERIES, STRENGTH_CRITICAL_DAMAGE, ANGER_CRASHER, ATTRIBUTE_RESIST, STRENGTH_RECOVERY_SKILL, DEFAULT_MYSTERIES_CHARGE,
        AUTO_GUARD,
    ];
    /// <summary>
    /// Enemies have a list of their own: RESIST_DEBUFF passes for them but not for units, and
    /// AUTO_GUARD the other way round.
    /// </summary>
    private static readonly AbilityTypeKind[] ofEnemies =
        [STRENGTH_CRITICAL_DAMAGE, ATTRIBUTE_RESIST, RESIST_ALL_STATUS_AILMENT, RESIST_DEBUFF];

    /// <summary>These only strengthen skills that are as magical as they are themselves.</summary>
    private static readonly AbilityTypeKind[] ofLikeSkills = [STRENGTH_IF_HEALTHY, STRENGTH_IF_CRISIS];

    /// <summary>Texts, and the columns that hold the numbers they name.</summary>
    private static readonly (string Table, string Text, string[] Values)[] toldNumbers =
    [
        ("ability", "explanation", ["effect_value1", "effect_value2", "effect_value3", "effect_value4"]),
        ("big_battle_story", "explanation", ["big_battle_clear_amount"]),
        ("unit_story", "explanation", ["level"]),
    ];

    public override void Run()
    {
        CheckAbilities();
        CheckTexts();
        CheckDraws();
        CheckAdvice();
    }

    private void CheckAbilities()
    {
        var abilities = Rows("ability").ToDictionary(row => row["ability_id"]);
        var magic = Rows("skill").ToDictionary(row => row["skill_id"], row => row["magic_flag"]);
        var baseOf = Rows("unit").ToDictionary(row => row["unit_id"], row => row["base_unit_id"]);
        // Grouped by the base unit, so the skills of an awakened form count together with those of
        // the unit that it comes from.
        var skillsOf = Rows("skill_parameter").ToLookup(row => baseOf[row["unit_id"]], row => magic[row["skill_id"]]);
        var specials = Rows("mysteries").ToDictionary(row => row["mysteries_id"], row => row["magic_flag"]);
        var specialOf = Rows("mysteries_parameter")
            .ToDictionary(row => row["mysteries_parameter_id"], row => specials[row["mysteries_id"]]);
        // Holds the magic flags of the special moves of all weapons of a type, since a unit may
        // carry any weapon of its type.
        var specialsWith = Rows("weapon").ToLookup(row => row["weapon_type_id"], row => specialOf[row["mysteries_parameter_id"]]);
        var weaponOf = Rows("unit").ToDictionary(row => row["unit_id"], row => row["weapon_type_id"]);
        foreach (var table in (string[])["unit_ability", "weapon_ability", "exchange_weapon_ability", "enemy_status_ability"])
            foreach (var row in Rows(table))
            {
                var (ability, type) = (abilities[row["ability_id"]], (AbilityTypeKind)abilities[row["ability_id"]]["type"]);
                // A kind from ofLikeSkills passes only in unit_ability, and only if all skills of
                // the unit's line and all special moves of its weapon type have the ability's
                // magic flag. With a flag of 1, a single weapon whose special move has 0 is enough
                // for a report. Other kinds just have to be in the list for enemies or the one for
                // units and weapons.
                var hasRule = ofLikeSkills.Contains(type)
                    ? table == "unit_ability" && skillsOf[row["unit_id"]].Concat(specialsWith[weaponOf[row["unit_id"]]])
                        .All(flag => flag == ability["magic_flag"])
                    : (table == "enemy_status_ability" ? ofEnemies : ofUnits).Contains(type);
                if (!hasRule) Report(row, "ability_id", $"No rule makes {row["ability_id"]} do here what it promises");
            }
    }

    private void CheckTexts()
    {
        foreach (var (table, text, values) in toldNumbers)
            foreach (var row in Rows(table))
            {
                // The numbers are compared as sets, so order and repetition don't matter, and
                // zeros in the row count as unused. With 20, 3, 0 and 0 in the row, a text that
                // names 20 and 3 passes, and one that names only 20 is reported. A text without
                // any number passes.
                var told = NumberPattern().Matches(row.Text(text)).Select(match => match.Value).ToHashSet();
                var held = values.Select(row.Text).Where(value => value != "0").Distinct().ToList();
                if (told.Count > 0 && !told.SetEquals(held)) Report(row, text, $"The row says {string.Join(" and ", held)}");
            }

        var attributes = Rows("attribute").ToList();
        foreach (var row in Rows("ability"))
            if (attributes.Where(attribute => row.Text("explanation").StartsWith(attribute.Text("name")))
                .Select(attribute => attribute["attribute_id"]).SingleOrDefault() != row["attribute_id"])
                Report(row, "explanation", $"The row says attribute {row["attribute_id"]}");
    }

    /// <summary>Stars that a draw's balloon or its ticket promises are the fewest that it is sure to bring.</summary>
    private void CheckDraws()
    {
        var guarantees = Rows("gacha_guarantee").ToDictionary(row => row["gacha_special_frame_type_id"], row => row["rarity_id"]);
        // A frame type without a guarantee counts as 0 stars, which no sensible text promises.
        var ofFrames = Rows("gacha_special_frame")
            .ToLookup(row => row["gacha_setting_id"], row => guarantees.GetValueOrDefault(row["gacha_special_frame_type_id"]));
        var drawn = Rows("gacha_provides_percentage").ToLookup(row => row["gacha_id"], row => row["rarity_id"]);
        var tickets = Rows("gacha_ticket").ToDictionary(row => row["gacha_ticket_id"], row => row.Text("explanation"));
        var ways = Rows("gacha_setting").Select(row => row["gacha_id"]).ToHashSet();
        foreach (var row in Rows("gacha"))
        {
            if (!drawn.Contains(row["gacha_id"]))
                Report(row, "gacha_id", $"gacha_provides_percentage doesn't say what {row["gacha_id"]} draws");
            if (!ways.Contains(row["gacha_id"])) Report(row, "gacha_id", $"gacha_setting has no way to draw {row["gacha_id"]}");
        }
        foreach (var row in Rows("gacha_setting"))
        {
            // What is sure are the rarities guaranteed by the setting's frames. Without frames it
            // is the lowest rarity that the draw can bring, or 0 if it has no rows, where Min
            // alone would throw.
            var sure = ofFrames[row["gacha_setting_id"]].DefaultIfEmpty(drawn[row["gacha_id"]].DefaultIfEmpty().Min())
                .Select(stars => $"★{stars}").ToList();
            // A setting without a ticket adds null, which joins as empty text. If a frame
            // guarantees 4, a promise of ★4 passes and one of ★5 is reported, even when ★5 can be
            // drawn.
            var told = StarPattern().Matches(row.Text("balloon_comment") + tickets.GetValueOrDefault(row["gacha_ticket_id"]));
            if (told.Any(match => !sure.Contains(match.Value)))
                Report(row, "balloon_comment", $"The draw is only sure to bring {string.Join(" and ", sure)}");
        }
    }

    private void CheckAdvice()
    {
        var advice = Rows("big_battle_stage_advice").ToDictionary(row => row["big_battle_stage_advice_id"]);
        var enemies = Rows("enemy").ToDictionary(row => row["enemy_id"], row => (UnitAttributeKind)row["attribute_id"]);
        foreach (var row in Rows("big_battle_stage"))
        {
            var told = advice[row["big_battle_stage_advice_id"]];
            var best = (UnitAttributeKind)told["recommend_attribute_id"];
            // 0 recommends no attribute and is skipped. The report goes to the advice row, which
            // more than one stage may name.
            if (best > 0 && !BattleParameterCalculate.Beats(best, enemies[row["enemy_id"]]))
                Report(told, "recommend_attribute_id", $"{best} doesn't beat {row["enemy_id"]}");
            var seats = row["recommended_sword_member_number"] + row["recommended_lance_member_number"]
                + row["recommended_bow_member_number"];
            // Rooms for a single player need no party. In a room for 5, parts of 2, 2 and 1 pass,
            // and 2, 2 and 2 are reported.
            if (row["room_member_number"] > 1 && seats != row["room_member_number"])
                Report(row, "room_member_number", $"The recommended party has {seats} members");
        }
    }

    /// <summary>
    /// In .NET, \d also finds full-width digits, but they equal only a value written with the same
    /// characters.
    /// </summary>
    [GeneratedRegex(@"\d+")]
    private static partial Regex NumberPattern();

    /// <summary>
    /// Takes a star count only if 確定 or 必ず follows before the next ★, so of "★5 ★4確定" only ★4
    /// counts as promised. The words are only looked ahead for, so the match is just the star and
    /// its digit, as CheckDraws compares it.
    /// </summary>
    [GeneratedRegex("★[0-9](?=[^★]*(確定|必ず))")]
    private static partial Regex StarPattern();
}
