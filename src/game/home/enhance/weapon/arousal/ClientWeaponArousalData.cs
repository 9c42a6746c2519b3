/*
 * Holds the weapon chosen for awakening with its next form, money and materials, and builds the
 * request and the production for it. SetBaseWeapon fills these from the weapon's awakening step.
 * The answer to the request goes to Keep, which updates the cached dictionary and materials and
 * then commits the money.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon, and the form that it would awaken to.</summary>
public sealed class ClientWeaponArousalData : WeaponEnhancement
{
    /// <summary>0 for a weapon that has no further form.</summary>
    public int ArousalWeaponId { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public int ArousalMoney { get; set; }
    public List<MasterWeaponArousalItemData> MaterialItemList { get; set; } = [];

    public bool CanArousal => ArousalWeaponId != 0;

    public override Cost Cost => BaseUserWeaponData is { } weapon ? Prices.WeaponArousal(weapon) : new();
    public override bool IsAllowed => CanArousal && EnhancementRules.CanArouse(Weapon);

    public override bool SetBaseWeapon(int userWeaponId)
    {
        // Clearing first keeps the form and materials of a former weapon from surviving a failed
        // lookup or a weapon with no further step.
        ResetBaseWeapon();
        if (!base.SetBaseWeapon(userWeaponId)) return false;
        // A weapon with no step still counts as set: its next id stays 0, so CanArousal is false.
        if (EnhancementRules.ArousalOf(Weapon) is not { } step) return true;
        (ArousalWeaponId, ArousalMoney) = (step.after_weapon_id, Cost.Money);
        MaterialItemList = [.. MasterData.GetWeaponArousalItemDataFormItemGroupId(step.weapon_arousal_item_group_id)];
        return true;
    }

    public void ResetBaseWeapon() => (BaseUserWeaponData, ArousalWeaponId, ArousalMoney, MaterialItemList) = (null, 0, 0, []);

    public override ApiCall CreateRequest() =>
        WeaponApiClient.ExecuteWeaponArousal(new() { base_user_weapon_id = BaseUserWeaponId }, Keep);

    private void Keep(ExecuteWeaponArousalResponseData answer)
    {
        // The forms of a family share a base_weapon_id, so the family's line is found by it and
        // the new form is then marked within that line. A missing list, line or form is passed
        // over.
        var line = UserData.DictionaryWeaponList?.Find(known => known.base_weapon_id == MasterData.Weapon[ArousalWeaponId].base_weapon_id);
        line?.weapon_list?.FirstOrDefault(form => form.weapon_id == ArousalWeaponId)?.display_flag = true;
        Enhancement.KeepMaterials(answer.material_item_list?.Select(item => (item.material_item_id, item.amount)));
        Commit(answer.money);
    }

    /// <summary>Leads back to the list: the new form has to grow before it can awaken again.</summary>
    public override WeaponProductionScreenParameterBase CreateProduction() => Returning(
        new WeaponArousalProductionScreenParameter { BeforeWeaponId = Weapon.weapon_id, AfterWeaponId = ArousalWeaponId },
        new WeaponArousalScreenParameter(), WeaponArousalScreen.BASE_SELECT);

    protected override void Apply(UserWeaponData weapon) => weapon.weapon_id = ArousalWeaponId;
}
