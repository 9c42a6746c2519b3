/*
 * Holds the yes-or-no logic that the confirmation windows share. A subclass calls Ask from Setup
 * to show the unit and the prices and to arm the window, and Agree from its button; isAnswered
 * lets only the first answer count.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Names the unit and the price of an enhancement, and takes the player's yes once.</summary>
public abstract class UnitConfirmWindowController<TParameter> : ComponentBase
{
    private Action? agreed;
    private bool isAnswered;

    [Authored] private Label UnitNameLabel { get; set; } = null!;
    [Authored] private SoulDisplay PossessionSoulDisplay { get; set; } = null!;
    [Authored] private SoulDisplay NeedSoulDisplay { get; set; } = null!;

    public abstract void Setup(TParameter windowParam);

    public virtual void Release() { }

    [Callable] public void OnClickQuitButton() => CloseWindow();

    public void CloseWindow()
    {
        if (!isAnswered) NavigationHelper.GoBackWindow();
        isAnswered = true;
    }

    protected void Ask(UserUnitData unit, int possessionSoul, int needSoul, Action? agreed)
    {
        (this.agreed, isAnswered) = (agreed, false);
        UnitNameLabel.Text = ResourceSetting.Text.GetUnitFullNameText(unit.unit_id);
        PossessionSoulDisplay.Setup(possessionSoul);
        NeedSoulDisplay.Setup(needSoul);
    }

    protected void Agree()
    {
        if (isAnswered) return;
        // Closing comes first, since the enhancement controllers' callback waits for this window
        // to be gone. CloseWindow also sets isAnswered, so a second press stops at the check
        // above.
        CloseWindow();
        agreed?.Invoke();
    }
}
