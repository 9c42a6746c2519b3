using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;
using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class CoinShopPurchaseAlertWindowParameter : CoinShopWindowParameterBase
{
    /// <summary>In yen.</summary>
    public int alertAmount { get; set; }
    public string produtID { get; set; } = "";

    /// <summary>A <see cref="PurchaseWarning"/>. The window has no text for those that it doesn't know.</summary>
    public int alertType { get; set; }
}

/// <summary>Warns that the month is getting expensive, and buys if the player still wants to.</summary>
public sealed class CoinShopPurchaseAlertWindow : CoinShopWindowBase
{
    private string produtID = "";

    [Authored] private Label PurchaseAlertLabel { get; set; } = null!;
    [Authored] private Button PurchaseDecideButton { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var alert = (CoinShopPurchaseAlertWindowParameter)parameter!;
        (PurchaseDecideButton.Enabled, produtID) = (true, alert.produtID);
        // It switches the button on again when the purchase has ended.
        PurchaseController.Instance.alertDecideButton = PurchaseDecideButton;
        PurchaseAlertLabel.Text = ((PurchaseWarning)alert.alertType switch
        {
            PurchaseWarning.PassesThreshold => PURCHASE_ALERT_TEXT,
            PurchaseWarning.IsBeyondThreshold => PURCHASE_ALERT_OVER_TEXT,
            _ => "",
        }).Replace(REPLACE_PURCHASE_ALERT_TEXT, string.Format(PURCHASE_ALERT_AMOUNT_FORMAT, alert.alertAmount));
        return null;
    }

    [Callable]
    public void OnClickDecide()
    {
        if (!IsReady) return;
        PurchaseDecideButton.Enabled = false;
        PurchaseController.Instance.StartPurchase(produtID, SceneObject.Parent, CoinShopController.Leave<CoinShopPurchaseAlertWindow>);
    }

    protected override void Close()
    {
        if (!PurchaseController.Instance.IsBuying) ChangeTo<CoinShopTopWindow>(new CoinShopTopWindowParameter());
    }
}
