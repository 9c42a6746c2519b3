namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class SelectWeaponStatusDisplay
{
    /// <summary>A weapon at its highest level counts as none.</summary>
    public void SetWeaponLevel(UserWeaponData? userWeaponData, bool isLevelMax) => SetWeapon(isLevelMax ? null : userWeaponData);
}
