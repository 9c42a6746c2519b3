/*
 * Lets the player set the forging level with a counter and shows what that level needs and gives.
 * Each count goes through OnUpdateCounter to UpdateStatusDisplay, which brings the preview, the
 * shared data, the materials and the cost up to date. Closing the window disconnects the counter
 * and releases the preview and the grid.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Chooses the forging level, with its materials, its cost and its values in view.</summary>
public sealed class WeaponForgingMaterialConfirmationWindow : WeaponPreviewWindow<WeaponForgingScreen, WeaponForgingParameter>
{
    [Authored] private WeaponForgingPreview Preview { get; set; } = null!;
    [Authored] private WeaponCounterController Counter { get; set; } = null!;
    [Authored] private MaterialItemGrid Materials { get; set; } = null!;

    private ClientWeaponForgingData Forging => windowParameter.ClientData;

    protected override int ConfirmationPopup => WeaponForgingScreen.CONFIRMATION_POPUP;

    /// <summary>Past the tables' highest level nothing more is to pay, so this may lie above it. The counter stops there.</summary>
    public static int GetWeaponForgingMaxLevel(ClientWeaponForgingData rule) => Enhancement.HighestAffordable(
        rule.BaseForgingLevel, WeaponConst.Forging.FORGING_MAX,
        level => Prices.WeaponForging(rule.BaseForgingLevel, Math.Min(level, MasterData.MaxWeaponForgingLevel)));

    public void UpdateStatusDisplay(int count)
    {
        Preview.SetForgingLevel(count);
        // Calculates the material rows and the cost again, so it has to come before both are
        // shown.
        Forging.SetAfterForgingLevel(count);
        Materials.SetWeaponForgingMaterial(Forging.ForgingMaterialList);
        ShowCost();
    }

    public bool OnUpdateCounter(int count)
    {
        if (count == Forging.AfterForgingLevel) return false;
        UpdateStatusDisplay(count);
        return true;
    }

    protected override Task? OnWeaponWindowActive()
    {
        // The shared data may still hold a level from an earlier visit, so it is put back before
        // anything is drawn.
        Forging.ResetAfterForgingLevel();
        Preview.Setup(Forging.BaseUserWeaponData);
        ShowOffer(Forging.CanForging, !Forging.CanForging);
        Counter.OnUpdateCounter = OnUpdateCounter;
        // A weapon at 2 with a table limit of 5 counts from 3 to 5. One that can't be forged
        // further gets no range.
        if (Forging.CanForging)
            Counter.SetCounterRange(Forging.BaseForgingLevel + 1, MasterData.MaxWeaponForgingLevel, GetWeaponForgingMaxLevel(Forging));
        return null;
    }

    protected override Task? OnWeaponWindowInactive()
    {
        Counter.OnUpdateCounter = null;
        Preview.Release();
        Materials.Release();
        return null;
    }
}
