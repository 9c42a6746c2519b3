/*
 * Fills the static master tables with a small set of rows that refer to each other by id, and sets
 * the game constants from the debug client's data. Load replaces whole tables, so it can be called
 * again; changes made to the rows of an earlier call are dropped. Rows turns plain rows into the
 * keyed lists that MasterData holds.
 */
using ONYR.Data.Const;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Tests;

/// <summary>A few master rows with round numbers, and the server's usual constants.</summary>
internal static class MasterFixture
{
    public static void Load()
    {
        // Unit 1 is the complete one: it has parameters, two abilities and the weapon type of
        // weapon 1. Unit 2 has neither type nor abilities and so covers the bare case.
        MasterData.Unit = Rows(new MasterUnitData
        {
            unit_id = 1,
            base_unit_id = 1,
            rarity_id = 1,
            unit_parameter_id = 1,
            battle_type_id = 2,
            weapon_type_id = 3,
        },
            new MasterUnitData { unit_id = 2, base_unit_id = 2, rarity_id = 1, unit_parameter_id = 2 });
        // For unit 1 each minimum is a tenth of its maximum, which keeps growth easy to work out
        // by hand. Unit 2 leaves the minimums at 0.
        MasterData.UnitParameter = Rows(new MasterUnitParameterData
        {
            unit_parameter_id = 1,
            min_hit_point = 100,
            max_hit_point = 1000,
            min_offense = 20,
            max_offense = 200,
            min_defense = 15,
            max_defense = 150,
            min_special_offense = 10,
            max_special_offense = 100,
        },
            new MasterUnitParameterData
            {
                unit_parameter_id = 2,
                max_hit_point = 1000,
                max_offense = 200,
                max_defense = 150,
                max_special_offense = 100,
            });
        // Both units and the weapon refer to this one rarity, so a change to its maximum level or
        // slots touches all of them.
        MasterData.Rarity = Rows(new MasterRarityData
        {
            rarity_id = 1,
            unit_max_level = 60,
            weapon_max_level = 60,
            main_weapon_ability_slot = 2,
            sub_weapon_ability_slot = 1,
        });
        MasterData.Weapon = Rows(
            new MasterWeaponData { weapon_id = 1, rarity_id = 1, weapon_parameter_id = 1, attribute_id = 3, weapon_type_id = 3 });
        MasterData.WeaponParameter = Rows(new MasterWeaponParameterData
        {
            weapon_parameter_id = 1,
            max_hit_point = 500,
            max_offense = 300,
            max_defense = 100,
            max_special_offense = 50,
        });
        // The two ranges meet without a gap, 1 to 5 and 6 to 10, so each level in between belongs
        // to exactly one row.
        MasterData.WeaponForging =
            Rows(new MasterWeaponForgingData { weapon_forging_id = 1, min_forging_level = 1, max_forging_level = 5, hit_point = 10 },
            new MasterWeaponForgingData { weapon_forging_id = 2, min_forging_level = 6, max_forging_level = 10, hit_point = 20 });
        // An empty table, not a missing one: the list exists and can be searched, but holds no
        // row.
        MasterData.WeaponAbility = Rows<MasterWeaponAbilityData>();
        // Abilities 1 and 2 differ in their attribute alone. The 3 of the first matches weapon 1
        // and the 1 of the second does not, so the pair can show whether the attribute is
        // respected.
        MasterData.Ability = Rows(
            new MasterAbilityData { ability_id = 1, type = 1, attribute_id = 3, effect_value1 = 10 },
            new MasterAbilityData { ability_id = 2, type = 1, attribute_id = 1, effect_value1 = 10 },
            new MasterAbilityData { ability_id = 3, type = 2, attribute_id = 3, effect_value3 = 99.9f },
            new MasterAbilityData { ability_id = 4, type = 4, parameter_type = 3, effect_value1 = 5 });
        MasterData.UnitAbility = Rows(
            new MasterUnitAbilityData { unit_ability_id = 1, unit_id = 1, ability_id = 4, main_flag = true, slot_number = 1 },
            new MasterUnitAbilityData { unit_ability_id = 2, unit_id = 1, ability_id = 1, slot_number = 3 });
        MasterData.SkillParameter = Rows<MasterSkillParameterData>();
        MasterData.BigBattleUnitFixedParameter = Rows(new MasterBigBattleUnitFixedParameterData
        {
            big_battle_unit_fixed_parameter_id = 1,
            total_hit_point = 4000,
            total_offense = 300,
            total_defense = 200,
            total_special_offense = 100,
        });
        MasterData.OpenCondition = Rows(new MasterOpenConditionData { open_condition_id = 7, value = 6 });
        // Tutorial 1 alone names an open condition, the row with id 7 above; the other two leave
        // the id at 0.
        MasterData.Tutorial = Rows(new MasterTutorialData { tutorial_id = 1, type_id = 3, final_progress_id = 1, open_condition_id = 7 },
            new MasterTutorialData { tutorial_id = 2, type_id = 2, category_id = 4, final_progress_id = 1 },
            new MasterTutorialData { tutorial_id = 3, type_id = 1, final_progress_id = 8 });
        OnyrConst.Setup(OtherApiClientDebug.GetConstData());
    }

    /// <summary>
    /// Takes the key from the row itself, so a row cannot end up under an id other than its own.
    /// </summary>
    private static MasterDataList<int, T> Rows<T>(params T[] rows) where T : class, IMasterRow<int>
    {
        var list = new MasterDataList<int, T>(rows.Length);
        foreach (var row in rows) list.Add(row.Key, row);
        return list;
    }
}
