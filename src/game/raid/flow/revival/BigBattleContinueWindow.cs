/*
 * Offers a fallen player two ways on: paying, which leads to the confirmation window, or retiring,
 * which leads to the retire window. BigBattleContinueManager opens it with the price and whether
 * the coins suffice, and Setup turns these into text, pictures and a usable or disabled button.
 * Both buttons close this window before the manager opens the next.
 */
using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Asks a fallen player whether to pay for going on, or to retire.</summary>
public sealed class BigBattleContinueWindow : BattleWindowBase
{
    public sealed class ContinueWindowParameter : WindowParameter
    {
        /// <summary>How often the character was rescued, and how often it may be. Nobody reads them at present.</summary>
        public int continueCount, continueMaxCount;
        public int useCoinCount;
        public bool canContinue;
    }

    [Authored] private Label CoinLabel { get; set; } = null!;
    [Authored] private Button ContinueButton { get; set; } = null!;
    [Authored] private Sprite ContinueSprite { get; set; } = null!;
    [Authored] private Sprite ContinueTextSprite { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Once the battle is decided there is nothing left to ask, so neither the setup nor the
        // base activation runs.
        if (BigBattleManager.Validation() && BigBattleManager.Instance.IsDecided) return null;
        SetupAction ??= Setup;
        return base.OnWindowActive(parameter);
    }

    private void Setup(WindowParameter? parameter)
    {
        if (parameter is not ContinueWindowParameter offer) return;
        CoinLabel.Text = $"{offer.useCoinCount}";
        // The button and its sprite get the same picture, or the button's normal state would bring
        // back another one.
        ContinueButton.NormalSprite = ContinueSprite.SpriteName =
            ImageResourceSetting.Battle.GetContinueEnterBgSpriteName(offer.canContinue);
        ContinueButton.Enabled = offer.canContinue;
        ContinueTextSprite.SpriteName = ImageResourceSetting.Battle.GetContinueEnterTextSpriteName(offer.canContinue);
        ContinueTextSprite.TakeNaturalSize();
    }

    [Callable]
    public void OnClickContinueEnterButton()
    {
        // Checked again at the tap, because the button shows the balance as it was when the window
        // opened.
        if (!BigBattleContinueManager.Validation() || !BigBattleContinueManager.Instance.HasCompensationCoin) return;
        Close();
        BigBattleContinueManager.Instance.OpenContinueConfirmationWindow();
    }

    [Callable]
    public void OnClickRetireButton()
    {
        // Retiring costs nothing, so unlike the other button this one doesn't look at the coins.
        if (!BigBattleContinueManager.Validation()) return;
        Close();
        BigBattleContinueManager.Instance.OpenRetireWindow();
    }

    private void Close()
    {
        // Runs the director's action, if one is set, before this window closes.
        BigBattleManager.Instance.OnUIAutoCloseAction?.Invoke();
        NavigationHelper.CloseWindow(this);
    }
}
