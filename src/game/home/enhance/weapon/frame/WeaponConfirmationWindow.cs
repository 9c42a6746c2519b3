/*
 * Asks for the final go-ahead and runs the operation held in the window parameter's choices.
 * Opening fills in the weapon's name and the cost, then lets the subclass add its details. Send
 * checks that the operation can start, prepares the production's parameter and hands the request
 * to the popup button, with a callback that moves to the production screen.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The last question before an operation. Its start sends the request, and leads to the production when that succeeds.</summary>
public abstract class WeaponConfirmationWindow<TScreen, TParameter> : WeaponWindowBase<TScreen, TParameter>
    where TScreen : WeaponScreenBase where TParameter : WeaponWindowParameterBase
{
    [Authored] private Label WeaponNameLabel { get; set; } = null!;
    [Authored] private MoneyDisplay CostDisplay { get; set; } = null!;
    [Authored] private ConfirmationPopupButton PopupButton { get; set; } = new();

    private WeaponEnhancement Operation => (WeaponEnhancement)windowParameter.Choices;

    [Callable] public void OnClickCancel() => OnClickBackButton();

    protected abstract void ShowDetails();

    protected virtual WeaponProductionScreenParameterBase CreateProduction() => Operation.CreateProduction();

    protected void Send()
    {
        if (!Operation.CanStart()) return;
        // Built before the request, because committing the operation changes the weapon in place
        // and its earlier values would be gone.
        var production = CreateProduction();
        Owner.StartRoutine(PopupButton.SendAsync(Operation, () => NavigationHelper.GoToScreen<WeaponProductionScreen>(production)));
    }

    protected sealed override Task? OnWeaponWindowActive()
    {
        WeaponNameLabel.Text = MasterData.Weapon[Operation.BaseUserWeaponData!.weapon_id].name;
        CostDisplay.Show(Operation.Cost);
        PopupButton.isCollisionCover = false;
        ShowDetails();
        return null;
    }

    protected override Task? OnWeaponWindowInactive() => null;
}
