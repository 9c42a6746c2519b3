/*
 * Opens the coin shop: OnWindowActive has the controller fetch the products, waits with input
 * blocked, and passes the list to Show. Show fills the rows and labels and hands the labels and
 * the block panel to PurchaseController, through which the purchase code reaches them. Going
 * inactive destroys the rows and frees the panel, so that the window can be opened again.
 */
using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class CoinShopTopWindowParameter : CoinShopWindowParameterBase
{
    /// <summary>Only tells what the opener gave: <see cref="PurchaseController"/> has it too, and calls it after each purchase.</summary>
    public Action<bool>? OnPurchaseComplete { get; set; }
}

/// <summary>The coin products, the player's balance, and what the month still allows.</summary>
public sealed class CoinShopTopWindow : CoinShopWindowBase
{
    private const int REMAIN_MARGIN = 44;

    /// <summary>
    /// Survives closing, as the shifted layout does too.
    /// </summary>
    private bool isShifted;

    [Authored] private CoinShopTopScrollView ItemListScrollView { get; set; } = null!;
    [Authored] private CoinShopController? Controller { get; set; }
    [Authored] private Sprite ItemListBackGround { get; set; } = null!;
    [Authored] private Label ItemListRemainLabel { get; set; } = null!;
    [Authored] private SceneObject ItemListBlockPanel { get; set; } = null!;
    [Authored] private Label ItemListCoinTotalLabel { get; set; } = null!;
    [Authored] private Label ItemListCoinPaymentLabel { get; set; } = null!;

    /// <summary>Moves down to make room for the month's allowance.</summary>
    [Authored] private SceneObject AdjustableFieldObject { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (!Controller.Exists()) Controller = GetComponent<CoinShopController>()!;
        var start = Controller.StartAuthentication();
        return new(Steps());

        IEnumerator Steps()
        {
            // The block covers the waiting only, and is lifted before anything is shown.
            using (CommonUI.BlockInput()) yield return start;
            // A maintenance closes all windows, also one that is still opening.
            if (!IsActive) yield break;
            // A failed product refresh doesn't arrive here, as Authenticate merely logs it. A list
            // kept from before is then shown, and with none the window stays empty.
            if (start.Error is { } error)
            {
                Debug.Log(error.Message);
                // The window may still be coming in, so closing waits for all transitions.
                StartRoutine(new Task(NavigationHelper.WaitAllTransition()).OnComplete(_ => NavigationHelper.CloseWindow(this)));
            }
            else if (UserData.ProductDataList is { } products) Show(products);
        }
    }

    private void Show(List<ProductData> products)
    {
        ItemListScrollView.Setup([.. products]);
        var purchases = PurchaseController.Instance;
        // Null leaves the allowance label and the layout as they are.
        if (PurchaseManager.Instance.GetRemain() is { } remain)
        {
            Shift();
            ItemListRemainLabel.SceneObject.SetActive(true);
            (ItemListRemainLabel.Text, purchases.remainLabel) = (string.Format(CoinShopConst.REMAIN_TEXT, remain), ItemListRemainLabel);
        }

        var coins = UserData.Player.Status!.coin_data!;
        ItemListCoinTotalLabel.SetCoinAmount(coins.Amount);
        ItemListCoinPaymentLabel.SetCoinAmountFormat(CoinShopConst.COIN_PAYMENT_TEXT, coins.payment);
        (purchases.coinTotalLabel, purchases.coinPaymentLabel) = (ItemListCoinTotalLabel, ItemListCoinPaymentLabel);
        // CoinShopController switches this panel on while it checks a purchase, so it must be
        // handed over before a row can be clicked.
        purchases.blockPanel = ItemListBlockPanel;
    }

    private void Shift()
    {
        // Show runs at each opening and the moves below are relative, so a second pass would shift
        // by 88 instead of 44.
        if (isShifted) return;
        isShifted = true;
        AdjustableFieldObject.Transform.LocalPosition -= new Vector3(0, REMAIN_MARGIN, 0);
        ItemListBackGround.Height += REMAIN_MARGIN;
        // Half of the added height, 22 of 44: with a centred pivot the upper edge stays in place.
        ItemListBackGround.Transform.LocalPosition -= new Vector3(0, REMAIN_MARGIN / 2, 0);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        ItemListScrollView.Release();
        // Close refuses while this panel is on, so leaving it on would block the next opening.
        ItemListBlockPanel.SetActive(false);
        PurchaseController.Instance.AfterPurchase();
        return null;
    }

    protected override void Close()
    {
        // An active panel means that a purchase is under way, and closing is then ignored.
        if (!ItemListBlockPanel.ActiveSelf) Controller!.OnClickGoBackButton();
    }
}
