/*
 * Lets the player choose the buildup level with a counter. Activation puts the level back to the
 * weapon's own, draws the preview and connects the counter. Each new level then goes through
 * UpdateStatusDisplay to the preview, the shared data and the cost.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the level, with its cost and its values in view.</summary>
public sealed class WeaponBuildUpMaterialSelectWindow : WeaponPreviewWindow<WeaponBuildUpScreen, WeaponBuildupParameter>
{
    [Authored] private WeaponBuildupPreviewDisplay Preview { get; set; } = null!;
    [Authored] private WeaponCounterController Counter { get; set; } = null!;

    private ClientWeaponBuildupData Buildup => windowParameter.ClientData;

    protected override int ConfirmationPopup => WeaponBuildUpScreen.CONFIRMATION_POPUP;

    public static int GetWeaponBuildupMaxLevel(ClientWeaponBuildupData weaponData) => Enhancement.HighestAffordable(
        weaponData.BaseLevel, weaponData.MaxLevel, level => Prices.WeaponBuildup(weaponData.BaseUserWeaponData!, level));

    public void UpdateStatusDisplay(int level)
    {
        Preview.UpdateDisplay(level);
        // Comes before ShowCost, because setting the level is what updates the price.
        Buildup.SetBuildUpLevel(level);
        ShowCost();
    }

    protected override Task? OnWeaponWindowActive()
    {
        Buildup.ResetBuildupLevel();
        Preview.Setup(Buildup.BaseUserWeaponData!);
        ShowOffer(!Buildup.IsLavelMax, Buildup.IsLavelMax);
        Counter.OnUpdateCounter = level =>
        {
            // A repeated level is answered with false and redraws nothing.
            if (level == Buildup.BuildupLevel) return false;
            UpdateStatusDisplay(level);
            return true;
        };
        // The range starts one above the present level, so a weapon at its highest level gets
        // none.
        if (!Buildup.IsLavelMax) Counter.SetCounterRange(Buildup.BaseLevel + 1, Buildup.MaxLevel, GetWeaponBuildupMaxLevel(Buildup));
        return null;
    }

    protected override Task? OnWeaponWindowInactive()
    {
        Counter.OnUpdateCounter = null;
        Preview.Release();
        return null;
    }
}
