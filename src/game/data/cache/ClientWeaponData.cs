/*
 * Computes a weapon's status and abilities from its record, with forging on top of what units
 * have. Calculate copies the levels first, then passes the master values and a forging step to
 * SetStatus, which calls that step back with the status at the current level. The results land in
 * Status, SubEquipStatus and ForgingStatus.
 */
using BasicStatus = ONYR.Data.DataCache.ClientDeckData.BasicStatus;

namespace ONYR.Data.DataCache;

/// <summary>The computed values of a player's weapon.</summary>
public sealed partial class ClientWeaponData : ClientEquipmentData<UserWeaponData>
{
    /// <summary>Forging bonuses are thousandths.</summary>
    public const float FORGING_COEFFICIENT_CALC_NUM = 0.001f;

    public ClientWeaponData() { }
    public ClientWeaponData(UserWeaponData userWeapon, Player? ownerPlayer) => SetReferense(userWeapon, ownerPlayer);
    public MasterWeaponData? masterWeapon { get; private set; }
    public int ForgingLevel { get; private set; }
    public BasicStatus ForgingStatus { get; private set; } = new();
    public int UserWeaponId { get; private set; }
    public int WeaponId { get; private set; }

    /// <summary>
    /// Nothing in the calculation reads the owner, so a weapon without one can be computed too.
    /// </summary>
    protected override bool NeedsOwner => false;

    protected override void Calculate(UserWeaponData record)
    {
        UserWeaponId = record.user_weapon_id;
        WeaponId = record.weapon_id;
        masterWeapon = MasterData.Weapon[WeaponId];
        BattleTypeId = masterWeapon.battle_type_id;
        MaxLevel = MasterData.Rarity[masterWeapon.rarity_id].weapon_max_level;
        Level = record.level;
        ForgingLevel = record.forging_level;
        LimitBreakLevel = record.limit_break_level;
        if (record.ability_list is { } abilities)
            SetAbilities(abilities.Select(ability => (MasterData.Ability[ability.ability_id], ability.main_flag, ability.slot_number)));
        var param = MasterData.WeaponParameter[masterWeapon.weapon_parameter_id];
        // Level and MaxLevel must be set by now. Forging receives the status before limit break,
        // and its result is added afterwards, so the two bonuses don't multiply each other.
        SetStatus(new(param.min_hit_point, param.min_offense, param.min_defense, param.min_special_offense),
            new(param.max_hit_point, param.max_offense, param.max_defense, param.max_special_offense),
            OnyrConst.Weapon.LimitBreak.CalculateStatusBonus(LimitBreakLevel) / 100f, OnyrConst.Deck.weapon_subslot_bonus_percentage,
            status => ForgingStatus = CalculateForgingStatus(status, ForgingLevel));
    }

    internal static BasicStatus CalculateForgingStatus(BasicStatus status, int forgingLevel)
    {
        var sum = new BasicStatus();
        foreach (var row in MasterData.WeaponForging.Values)
        {
            // The loop stops at the first row that starts above the level, so it relies on rows in
            // ascending order of their first level.
            if (row.min_forging_level > forgingLevel) break;
            // Counts the levels reached within the row, both ends included: a row from 11 to 20 at
            // forging level 15 gives 15 - 11 + 1 = 5.
            var levels = Math.Min(row.max_forging_level, forgingLevel) - row.min_forging_level + 1;
            sum.AddStatus(new BasicStatus(row.hit_point * levels, row.offence * levels, row.defense * levels,
                row.special_offense * levels));
        }
        return new(Forged(status.Hp, sum.Hp), Forged(status.Offense, sum.Offense), Forged(status.Defense, sum.Defense),
            Forged(status.Special, sum.Special));

        // Rounds up once, after the thousandths of all rows are summed: 25 thousandths of 150 are
        // 3.75 and give 4.
        static int Forged(float value, float thousandths) => (int)MathF.Ceiling(value * (thousandths * FORGING_COEFFICIENT_CALC_NUM));
    }
}
