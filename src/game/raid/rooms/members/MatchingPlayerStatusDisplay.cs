/*
 * Fills a seat's labels, icons and role marks from a Player. Setup writes the name and then the
 * deck, but only while the object is active. The ids of the unit and weapon on show are remembered
 * to spare a second load, and Release zeroes them along with the icons.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>A member's name, and the unit and weapon that it brings.</summary>
public sealed class MatchingPlayerStatusDisplay : ComponentBase
{
    private int unitId, weaponId;

    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private Label WeaponLevelLabel { get; set; } = null!;
    [Authored] private UnitStatusDisplay UnitStatusDisplay { get; set; } = null!;
    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;
    [Authored] private RarityFrame WeaponFrame { get; set; } = null!;
    [Authored] private SceneObject? ChangingRolePopup { get; set; }

    /// <summary>Sword, spear and arrow.</summary>
    [Authored] private SceneObject[] RoleMarks { get; set; } = [];

    public void Setup(Player ownerData)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        SetupPlayerStatus(ownerData);
        SetupDeckStatus(ownerData);
    }

    public void SetupPlayerStatus(Player ownerData) => NameLabel.PlainText = ownerData.Status?.name ?? "";

    /// <summary>What is on show already isn't loaded again, and what the tables don't know isn't shown.</summary>
    public void SetupDeckStatus(Player ownerData)
    {
        // Without a current deck the levels, icons and marks stay as they were.
        if (ownerData.GetCurrentDeckData() is not { } deck) return;
        (UnitLevelLabel.Text, WeaponLevelLabel.Text) = ($"{ownerData.MatchingUnitLevel}", $"{ownerData.MatchingWeaponLevel}");
        // The deck holds the id of the owner's weapon record, and that record gives the id for the
        // master table; 0 if it is missing.
        var newWeapon = ownerData.GetWeaponData(deck.main_user_weapon_id)?.weapon_id ?? 0;
        if (newWeapon != weaponId && MasterData.Weapon.TryGetValue(newWeapon, out var weapon))
        {
            // Remembered only after the lookup has succeeded, so an unknown id is tried again at
            // the next call.
            weaponId = newWeapon;
            WeaponIcon.Setup(weapon, ThumbnailIcon.TEMPLATE_SIZE, BigBattleRoomConst.WEAPON_ICON_DEPTH);
            WeaponFrame.Show(weapon.rarity_id, ThumbnailIcon.TEMPLATE_SIZE, BigBattleRoomConst.WEAPON_ICON_DEPTH);
            // Mark i belongs to weapon type i + 1: type 2 lights RoleMarks[1] alone, and a type
            // beyond the array lights none.
            for (var i = 0; i < RoleMarks.Length; i++) RoleMarks[i].SetActive(weapon.weapon_type_id == i + 1);
        }
        var newUnit = ownerData.GetUnitData(deck.main_user_unit_id)?.unit_id ?? 0;
        if (newUnit == unitId || !MasterData.Unit.TryGetValue(newUnit, out var unit)) return;
        unitId = newUnit;
        UnitStatusDisplay.Setup(unit);
    }

    public void UpdateChangingRoleSetPopup(RealtimeTable customProperties)
    {
        ChangingRolePopup.SetShown(PlayerPropertiesData.GetDeckChangingStatus(customProperties));
    }

    public void Release()
    {
        UnitStatusDisplay.Release();
        WeaponIcon.Release();
        (unitId, weaponId) = (0, 0);
    }
}
