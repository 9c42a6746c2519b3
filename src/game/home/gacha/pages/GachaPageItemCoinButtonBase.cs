/*
 * Takes a coin draw from the button to the confirmation window and, if need be, through the shop
 * and back. Setup keeps the setting and fills in the rest after a short wait, when
 * SetupButtonStatus lets the subclass choose its sprite and call ShowButton. A click gives the
 * confirmation window OnTransitionPurchase as its way to the shop, and OnPurchaseComplete repeats
 * the click.
 */
using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A button that draws for coins. It leads to the shop when they are short, and asks again once some were bought.</summary>
public abstract class GachaPageItemCoinButtonBase : ComponentBase
{
    private bool isUseLimit;

    [Authored] private Label AmountLabel { get; set; } = null!;
    [Authored] private Label BalloonLabel { get; set; } = null!;
    [Authored] private SceneObject BalloonObject { get; set; } = null!;
    [Authored] private Button Button { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;

    /// <summary>Nobody reads it at present.</summary>
    public GachaPurchaseWorkParameter? PurchaseWorkParameter { get; private set; }
    protected MasterGachaSettingData MasterSettingData { get; private set; } = null!;

    /// <summary>Until the price comes a moment later, the button is grey and can't be pressed.</summary>
    public void Setup(MasterGachaSettingData setting, int useCount, PagerDragScrollView? pagerDragView, GachaPurchaseWorkParameter work)
    {
        (PagerButtonDragView.PagerDragView, PurchaseWorkParameter, MasterSettingData) = (pagerDragView, work, setting);
        // GACHA_USE_NO_LIMIT is a marker, not a count, so it is turned into a flag here, which the
        // confirmation window gets too.
        isUseLimit = useCount != GachaConst.GACHA_USE_NO_LIMIT;
        Invoke(Show, GachaConst.GACHA_BUTTON_SETUP_WAIT);

        void Show()
        {
            AmountLabel.Text = $"{setting.use_amount}";
            BalloonObject.SetActive(!string.IsNullOrEmpty(setting.balloon_comment));
            BalloonLabel.SetText(setting.balloon_comment ?? "", GachaConst.DEFAULT_TEXT_COLOR);
            // Without a limit the count is ignored; with one, 2 left gives an active button and 0
            // an inactive one.
            SetupButtonStatus(!isUseLimit || useCount > 0);
        }
    }

    protected abstract void SetupButtonStatus(bool isButtonActive);

    protected void ShowButton(bool isActive, string activeSprite) =>
        (Button.NormalSprite, Button.Enabled) = (isActive ? activeSprite : GachaConst.COIN_GACHA_BUTTON_INACTIVE_SPRITE_NAME, isActive);

    [Callable]
    public void OnClickButton() => StartRoutine(
        Dialogs.OpenAsync<GachaExecuteConfirmationWindow>(new GachaExecuteConfirmationWindowParameter
        {
            MasterSettingData = MasterSettingData,
            IsUseLimit = isUseLimit,
            OnTransitionPurchase = OnTransitionPurchase,
        }));

    public void OnTransitionPurchase()
    {
        if (!PurchaseController.TellsOfMaintenance()) StartRoutine(GoToShop());
    }

    private IEnumerator GoToShop()
    {
        // Going back finishes before the shop is opened, and input is blocked only for that first
        // step.
        using (CommonUI.BlockInput()) yield return NavigationHelper.GoBackWindowAsync();
        yield return PurchaseController.Instance.OpenCoinShopWindowAsync(OnPurchaseComplete);
    }

    /// <summary>A lucky box has windows of its own to show first.</summary>
    private void OnPurchaseComplete(bool isBought)
    {
        // The button may be gone by the time the shop reports back, hence Exists. The pattern lets
        // null bonus data through as well as an empty list.
        if (isBought && this.Exists() && PurchaseManager.Instance.GetBonusData() is not { Count: > 0 }) OnClickButton();
    }
}
