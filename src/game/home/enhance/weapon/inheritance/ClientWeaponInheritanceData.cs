/*
 * Carries the choices of one inheritance from window to window, judges whether they may go ahead,
 * and turns them into the request and the production that follows. Choosing a base weapon drops
 * the chosen slot and sets the price, while the two abilities are assigned from outside. The
 * request's answer handler commits the result and then clears the material, its ability and the
 * slot. CreateProduction reads those same choices, so it has to be called before that handler has
 * run.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon with one of its slots, and a material with the ability that is to go there.</summary>
public sealed partial class ClientWeaponInheritanceData : WeaponEnhancement
{
    public UserWeaponAbilityData? BaseAbilityData { get; set; }
    public UserWeaponData? MaterialWeaponData { get; set; }
    public UserWeaponAbilityData? MaterialAbilityData { get; set; }

    /// <summary>Depends on the base weapon alone.</summary>
    public int InheritanceMoney { get; set; }

    public bool HasBothWeapons => BaseUserWeaponData is not null && MaterialWeaponData is not null;

    public override Cost Cost => new(InheritanceMoney);

    /// <summary>
    /// HasBothWeapons stands first so that the calls after it get a material that isn't null. Both
    /// abilities must have been chosen as well.
    /// </summary>
    public override bool IsAllowed => HasBothWeapons && BaseAbilityData is { } slot && MaterialAbilityData is { } given
        && CanBeMaterial(MaterialWeaponData!) && EnhancementRules.CanInherit(Weapon, slot, MaterialWeaponData!, given);

    /// <summary>
    /// An ability_id of 0 marks an empty slot and a null list counts as empty, so a spare weapon
    /// with ids 0 and 0 is refused, but one with 0 and 12 passes.
    /// </summary>
    public static bool CanBeMaterial(UserWeaponData weapon) =>
        EnhancementRules.IsSpare(weapon, Player.DeckDataList!) && (weapon.ability_list ?? []).Any(ability => ability.ability_id != 0);

    public override bool SetBaseWeapon(int userWeaponId)
    {
        if (!base.SetBaseWeapon(userWeaponId)) return false;
        // A weapon can't be used up for itself, so making the material the new base drops it as
        // material, along with its ability.
        if (Weapon == MaterialWeaponData) ResetMaterialWeapon();
        (BaseAbilityData, InheritanceMoney) = (null, Prices.WeaponInheritance(Weapon).Money);
        return true;
    }

    /// <summary>
    /// An id the player has no weapon for leaves the former material in place.
    /// </summary>
    public void SetMaterialWeapon(int userWeaponId) => MaterialWeaponData = Player.GetWeaponData(userWeaponId) ?? MaterialWeaponData;

    public void ResetMaterialWeapon() => (MaterialWeaponData, MaterialAbilityData) = (null, null);

    public override ApiCall CreateRequest() => WeaponApiClient.ExecuteWeaponInheritance(new()
    {
        base_user_weapon_id = BaseUserWeaponId,
        base_ability = Named(BaseAbilityData!),
        material_user_weapon_id = MaterialWeaponData!.user_weapon_id,
        material_ability = Named(MaterialAbilityData!),
    }, answer =>
    {
        // The material has to be handed over before the next call sets it to null.
        Commit(answer.money, MaterialWeaponData);
        ResetMaterialWeapon();
        BaseAbilityData = null;
    });

    public override WeaponProductionScreenParameterBase CreateProduction() => Returning(new WeaponInheritanceProductionScreenParameter
    {
        materialWeaponid = MaterialWeaponData!.weapon_id,
        isMainAbility = BaseAbilityData!.main_flag,
        baseAbilityId = BaseAbilityData.ability_id,
        inheritanceAbilityId = MaterialAbilityData!.ability_id,
    }, new WeaponInheritanceScreenParameter(), WeaponInheritanceScreen.TOP);

    /// <summary>
    /// Needs both abilities to be set. It replaces the whole ability list of the weapon it is
    /// given.
    /// </summary>
    protected override void Apply(UserWeaponData weapon) =>
        weapon.ability_list = EnhancementRules.AbilitiesWith(weapon, BaseAbilityData!, MaterialAbilityData!);

    private static InheritanceAbilityData Named(UserWeaponAbilityData slot) =>
        new() { ability_id = slot.ability_id, slot_number = slot.slot_number, main_flag = slot.main_flag };
}
