/*
 * Computes a unit's level, status and abilities from the player's record and the master tables.
 * ClientView starts Calculate, which reads the rows and hands the level range and the limit break
 * rate to the shared formulas of ClientEquipmentData.
 */
namespace ONYR.Data.DataCache;

/// <summary>The computed values of a player's unit.</summary>
public sealed partial class ClientUnitData : ClientEquipmentData<UserUnitData>
{
    public ClientUnitData() { }
    public ClientUnitData(UserUnitData userUnit, Player ownerPlayer) => SetReferense(userUnit, ownerPlayer);

    public UserUnitData? userUnit => Record;
    public MasterUnitData? masterUnit { get; private set; }
    public int UserUnitId { get; private set; }
    public int UnitId { get; private set; }

    /// <summary>
    /// Reads the record itself, so it also works before a calculation.
    /// </summary>
    public int GetUnitMaxLevel() => userUnit is null ? 1 : MasterData.Rarity[MasterData.Unit[userUnit.unit_id].rarity_id].unit_max_level;

    protected override void Calculate(UserUnitData record)
    {
        UserUnitId = record.user_unit_id;
        UnitId = record.unit_id;
        masterUnit = MasterData.Unit[UnitId];
        BattleTypeId = masterUnit.battle_type_id;
        Level = record.level;
        MaxLevel = GetUnitMaxLevel();
        LimitBreakLevel = record.limit_break_level;
        var param = MasterData.UnitParameter[masterUnit.unit_parameter_id];
        // Level, MaxLevel and LimitBreakLevel must be set before this call, since the status is
        // interpolated from the first two and the rate is read from the third.
        SetStatus(new(param.min_hit_point, param.min_offense, param.min_defense, param.min_special_offense),
            new(param.max_hit_point, param.max_offense, param.max_defense, param.max_special_offense),
            LimitBreakRate(), OnyrConst.Deck.unit_subslot_bonus_percentage);
        // Abilities are looked up by the base unit, so the forms of one line share them.
        SetAbilities(MasterData.CreateUnitAbilityListFromUnitId(masterUnit.base_unit_id)
            .Select(row => (MasterData.Ability[row.ability_id], row.main_flag, row.slot_number)));
    }

    /// <summary>Summed step by step, which rounds differently from the weapons' sum of whole percents.</summary>
    private float LimitBreakRate()
    {
        var table = OnyrConst.Unit.LimitBreak;
        var rate = 0f;
        // The first level brings no bonus: a clamped level of 1 leaves the rate at 0, and 3 adds
        // entries 0 and 1.
        for (var i = 0; i < table.ClampLimitBreakLevel(LimitBreakLevel) - 1; i++) rate += table.status_bonus_percentage[i] / 100f;
        return rate;
    }
}
