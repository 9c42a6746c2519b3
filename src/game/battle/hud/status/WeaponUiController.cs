namespace ONYR.UI.Utility.Battle;

/// <summary>Shows the mark of the kind of weapon that the own character carries.</summary>
public sealed class WeaponUiController : Component
{
    public sealed class WeaponUIInfo
    {
        [Authored] public int weaponTypeId { get; set; }
        [Authored] public SceneObject uiObject { get; set; } = null!;
    }

    [Authored] private WeaponUIInfo[] WeaponUIArray { get; set; } = [];

    public void Setup(int weaponId)
    {
        foreach (var mark in WeaponUIArray) mark.uiObject.SetActive(mark.weaponTypeId == MasterData.Weapon[weaponId].weapon_type_id);
    }
}
