namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon as it is, and beside each value what an operation would make of it.</summary>
public abstract class WeaponPreviewDisplay : ComponentBase
{
    [Authored] protected WeaponStatusDisplay? WeaponStatusDisplay { get; private set; }
    [Authored] protected StatusLabel AfterLabels { get; private set; } = new();

    /// <summary>What the operation raises: a level, or a count of forgings.</summary>
    [Authored] protected Label? BeforeStepLabel { get; private set; }
    [Authored] protected Label? AfterStepLabel { get; private set; }

    protected UserWeaponData? Weapon { get; private set; }

    public virtual void Release()
    {
        Weapon = null;
        if (WeaponStatusDisplay.Exists()) WeaponStatusDisplay.Release();
    }

    protected void ShowBefore(UserWeaponData weapon, string step)
    {
        Weapon = weapon;
        BeforeStepLabel.Write(step);
        if (WeaponStatusDisplay.Exists()) WeaponStatusDisplay.Setup(weapon, UserData.Player);
    }

    protected void ShowAfter(string step, Action<UserWeaponData> change)
    {
        AfterStepLabel.Write(step);
        if (AfterStepLabel.Exists() && BeforeStepLabel.Exists())
            AfterStepLabel.Colour = step == BeforeStepLabel.Text ? MyRoomWeaponConst.COLOR_BLACK : MyRoomWeaponConst.COLOR_RED;
        if (Weapon is not null) AfterLabels.ShowChange(Weapon, Weapon.Changed(change), WeaponCommonLogic.SetLabelColor);
    }
}
