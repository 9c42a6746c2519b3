using ONYR.Data.Code;
using ONYR.Engine;
using static ONYR.Data.Code.AbilityTypeKind;

namespace ONYR.Content.Master;

/// <summary>
/// Checks that the game does what players are told: each ability has a rule for whoever has it, and a recommended party fills its room.
/// </summary>
public sealed class PromiseCheck(IReadOnlyDictionary<string, SourceTable> tables, ContentProblems problems) : TableCheck(tables, problems)
{
    private static readonly AbilityTypeKind[] ofUnits =
    [
        MAIN_WEAPON_PERCENT_STRENGTH, MAIN_WEAPON_REALNUM_STRENGTH, MAIN_UNIT_PARAMETER_PERCENT_STRENGTH,
        MAIN_UNIT_PARAMETER_REALNUM_STRENGTH, ATTRIBUTE_SPECIAL_ATTACK, NORMAL_ATTACK_STRENGTH, SKILL_STRENGTH_FROM_ATTRIBUTE,
        STRENGTH_MYSTERIES, STRENGTH_CRITICAL_DAMAGE, ANGER_CRASHER, ATTRIBUTE_RESIST, STRENGTH_RECOVERY_SKILL, DEFAULT_MYSTERIES_CHARGE,
        AUTO_GUARD,
    ];
    private static readonly AbilityTypeKind[] ofEnemies =
        [STRENGTH_CRITICAL_DAMAGE, ATTRIBUTE_RESIST, RESIST_ALL_STATUS_AILMENT, RESIST_DEBUFF];

    /// <summary>These only strengthen skills that are as magical as they are themselves.</summary>
    private static readonly AbilityTypeKind[] ofLikeSkills = [STRENGTH_IF_HEALTHY, STRENGTH_IF_CRISIS];

    public override void Run()
    {
        var abilities = Rows("ability").ToDictionary(row => row["ability_id"]);
        var magic = Rows("skill").ToDictionary(row => row["skill_id"], row => row["magic_flag"]);
        var skillsOf = Rows("skill_parameter").ToLookup(row => row["unit_id"], row => magic[row["skill_id"]]);
        foreach (var table in (string[])["unit_ability", "weapon_ability", "exchange_weapon_ability", "enemy_status_ability"])
            foreach (var row in Rows(table))
            {
                var (ability, type) = (abilities[row["ability_id"]], (AbilityTypeKind)abilities[row["ability_id"]]["type"]);
                var hasRule = ofLikeSkills.Contains(type)
                    ? table == "unit_ability" && skillsOf[row["unit_id"]].All(flag => flag == ability["magic_flag"])
                    : (table == "enemy_status_ability" ? ofEnemies : ofUnits).Contains(type);
                if (!hasRule) Report(row, "ability_id", $"No rule makes {row["ability_id"]} do here what it promises");
            }

        foreach (var row in Rows("big_battle_stage").Where(row => row["room_member_number"] > 1))
            if (row["recommended_sword_member_number"] + row["recommended_lance_member_number"] + row["recommended_bow_member_number"]
                is var seats && seats != row["room_member_number"])
                Report(row, "room_member_number", $"The recommended party has {seats} members");
    }
}
