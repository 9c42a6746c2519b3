namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the weapon that gives an ability and is used up.</summary>
public sealed class WeaponInheritanceMaterialSelectWindow : WeaponChoiceWindow<WeaponInheritanceScreen, WeaponInheritanceParameter>
{
    private ClientWeaponInheritanceData Choices => windowParameter.ClientData;

    protected override int StartSelectUserWeaponId => Choices.MaterialWeaponData?.user_weapon_id ?? 0;

    /// <summary>Without the money all are grey.</summary>
    protected override string AskForChoice => Enhancement.CanPay(Choices.Cost) ? base.AskForChoice : "継承するには銭が足りません";

    public override void OnClickDecisionButton()
    {
        Choices.SetMaterialWeapon(selectWeaponId);
        OnClickBackButton();
    }

    /// <summary>A material that was locked in this list is one no longer.</summary>
    public override void OnClickBackButton()
    {
        if (Choices.MaterialWeaponData is { favorite_flag: true }) Choices.ResetMaterialWeapon();
        GoBackTo(WeaponInheritanceScreen.TOP);
    }

    protected override UserWeaponData[] RemoveWeaponList() =>
        [.. Player.WeaponDataList!.Where(weapon => !EnhancementRules.TakesPartInInheritance(weapon)
            || weapon == Choices.BaseUserWeaponData)];

    protected override bool CanSelect(UserWeaponData weapon) => ClientWeaponInheritanceData.CanBeMaterial(weapon);

    protected override IconAvailableLevel AvailabilityOf(UserWeaponData weapon) =>
        Enhancement.Availability(CanArousalWeapon(weapon), CanSelect(weapon) && Enhancement.CanPay(Choices.Cost));
}
