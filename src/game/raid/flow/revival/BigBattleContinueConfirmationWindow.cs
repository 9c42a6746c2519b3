/*
 * Asks the player to confirm paying coins to go on after a fall. BigBattleContinueManager opens it
 * with a ready-made bill, which Setup writes into the labels. Agreeing hands over to the manager's
 * Continue and closes the window, while cancelling, or the back key, leads back to the continue
 * window. Both answers count only while CanAnswer holds.
 */
using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Shows what going on costs, and takes the player's last word.</summary>
public sealed class BigBattleContinueConfirmationWindow : BattleWindowBase
{
    public sealed class ContinueConfirmationWindowParameter : WindowParameter
    {
        /// <summary>
        /// The manager works these out when it opens the window: 10 coins at a price of 3 leave 7.
        /// They don't follow later changes of the balance.
        /// </summary>
        public int beforeCoinCount, useCoinCount, afterCoinCount;

        /// <summary>The coins that were bought.</summary>
        public int compensationCoinCount;
    }

    [Authored] private Label UiInformationLabel { get; set; } = null!;
    [Authored] private Label UiCoinCountLabel { get; set; } = null!;
    [Authored] private Label UiCompensationCoinCountLabel { get; set; } = null!;

    /// <summary>Shows what is left afterwards.</summary>
    [Authored] private Label UiUsedCoinCountLabel { get; set; } = null!;

    /// <summary>A second tap, while the window closes, means nothing.</summary>
    private bool CanAnswer => BigBattleContinueManager.Validation() && State <= NavigationState.ACTIVE;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (WindowBackground.Validation()) WindowBackground.Instance.Active(WindowBackground.BgType.BATTLE);
        // A SetupAction that is already set stays. Assigning it before the base call makes it
        // available there.
        SetupAction ??= Setup;
        return base.OnWindowActive(parameter);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (WindowBackground.Validation()) WindowBackground.Instance.Inactive(WindowBackground.BgType.BATTLE);
        return base.OnWindowInactive(parameter);
    }

    private void Setup(WindowParameter? parameter)
    {
        // Another kind of parameter, or none, leaves the labels untouched.
        if (parameter is not ContinueConfirmationWindowParameter bill) return;
        UiInformationLabel.Text = $"宝玉{bill.useCoinCount}個を使用して復帰しますか？";
        UiCoinCountLabel.SetCoinAmount(bill.beforeCoinCount);
        UiCompensationCoinCountLabel.SetCoinAmount(bill.compensationCoinCount);
        UiUsedCoinCountLabel.SetCoinAmount(bill.afterCoinCount);
    }

    [Callable]
    public void OnClickBillingCurrencyButton()
    {
        // The balance is read afresh at the tap rather than taken from the bill, so coins that are
        // gone by now stop the payment.
        if (!CanAnswer || !BigBattleContinueManager.Instance.HasCompensationCoin) return;
        // The call runs on the manager, so closing this window right after doesn't end it.
        BigBattleContinueManager.Instance.Continue();
        NavigationHelper.CloseWindow(this);
    }

    [Callable]
    public void OnClickCancelButton()
    {
        if (!CanAnswer) return;
        NavigationHelper.CloseWindow(this);
        // Opens nothing if the character was raised in the meantime, since the manager checks that
        // itself.
        BigBattleContinueManager.Instance.OpenContinueWindow();
    }

    protected override bool OnBackKey()
    {
        OnClickCancelButton();
        return false;
    }
}
