/*
 * Joins the shared roster window to weapons: it only picks the weapon from the parameter and hands
 * it to the controller. Opening, closing and the back key are left to the base.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A master weapon, when one is given, is shown alone; otherwise the owner's weapon.</summary>
public sealed class WeaponDetailWindowParameter : RosterDetailWindowParameter
{
    public MasterWeaponData? masterWeapon { get; set; }
    public UserWeaponData? userWeapon { get; set; }
    public WeaponDetailWindowOption option { get; set; } = new();
}

public sealed class WeaponDetailWindow : RosterDetailWindow<WeaponDetailWindowController, UserWeaponData, WeaponIconExtension>
{
    protected override string NothingText => "表示対象となる ユーザー or マスターの武器データが指定されていません。";

    /// <summary>
    /// A master weapon goes before the owner's when both are given. With neither the result is
    /// null, and the base window throws with NothingText.
    /// </summary>
    protected override Task? Setup(RosterDetailWindowParameter parameter) => (WeaponDetailWindowParameter)parameter switch
    {
        { masterWeapon: { } weapon } asked => WindowCtrl.Setup(weapon, asked.option),
        { userWeapon: { } weapon } asked => WindowCtrl.Setup(weapon, asked.ownerPlayer, asked.option),
        _ => null,
    };
}
