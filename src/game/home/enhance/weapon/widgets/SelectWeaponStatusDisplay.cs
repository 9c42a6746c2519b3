/*
 * Shows one of two roots, for a chosen weapon or for none, and fills it. SetWeapon switches the
 * roots first, then either writes the placeholder text or hands the weapon to the status display,
 * whose Release this panel passes on.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The panel above a list, about the weapon that is chosen there.</summary>
public sealed partial class SelectWeaponStatusDisplay : ComponentBase
{
    public const string NONE_SELECT_TEXT = "何も選択されていません";

    [Authored("weaponStatusDisplay")] public WeaponStatusDisplay StatusDisplay { get; private set; } = null!;

    /// <summary>The status display writes the weapon's name on it.</summary>
    [Authored] private Label WeaponNameLabel { get; set; } = null!;
    [Authored] private SceneObject? SelectedDisplayRoot { get; set; }
    [Authored] public SceneObject? NotSelectedDisplayRoot { get; private set; }

    public void SetWeapon(UserWeaponData? userWeaponData)
    {
        SetWeaponDisplayRootActive(userWeaponData is not null);
        // Replaces the name of the weapon shown before; StatusDisplay is not called for null.
        if (userWeaponData is null) WeaponNameLabel.Text = NONE_SELECT_TEXT;
        else StatusDisplay.Setup(userWeaponData, UserData.Player);
    }

    public void SetWeaponDisplayRootActive(bool isExistWeapon)
    {
        SelectedDisplayRoot.SetShown(isExistWeapon);
        NotSelectedDisplayRoot.SetShown(!isExistWeapon);
    }

    public void Release() => StatusDisplay.Release();
}
