using ONYR.Libraries.Purchase;
using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class CoinShopPurchaseAlertWindowParameter : CoinShopWindowParameterBase
{
    /// <summary>In yen.</summary>
    public int alertAmount { get; set; }
    public string productID { get; set; } = "";

    /// <summary>The month has passed the amount before. Otherwise this purchase does.</summary>
    public bool hasPassedThreshold { get; set; }
}

/// <summary>Warns that the month is getting expensive, and buys if the player still wants to.</summary>
public sealed class CoinShopPurchaseAlertWindow : CoinShopWindowBase
{
    private string productID = "";

    [Authored] private Label PurchaseAlertLabel { get; set; } = null!;
    [Authored] private Button PurchaseDecideButton { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var alert = (CoinShopPurchaseAlertWindowParameter)parameter!;
        (PurchaseDecideButton.Enabled, productID) = (true, alert.productID);
        // It switches the button on again when the purchase has ended.
        PurchaseController.Instance.alertDecideButton = PurchaseDecideButton;
        PurchaseAlertLabel.Text = (alert.hasPassedThreshold ? PURCHASE_ALERT_OVER_TEXT : PURCHASE_ALERT_TEXT)
            .Replace(REPLACE_PURCHASE_ALERT_TEXT, string.Format(PURCHASE_ALERT_AMOUNT_FORMAT, alert.alertAmount));
        return null;
    }

    [Callable]
    public void OnClickDecide()
    {
        if (!IsReady) return;
        PurchaseDecideButton.Enabled = false;
        PurchaseController.Instance.StartPurchase(productID, SceneObject.Parent, CoinShopController.Leave<CoinShopPurchaseAlertWindow>);
    }

    protected override void Close()
    {
        if (!PurchaseController.Instance.IsBuying) ChangeTo<CoinShopTopWindow>(new CoinShopTopWindowParameter());
    }
}
