using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>Fetches the products, asks the server whether a purchase needs a warning, and starts it.</summary>
public sealed class CoinShopController : ComponentBase
{
    public const int TermsHelpId = (int)OnyrSetting.HelpDetailId.TERMS_OF_USE;

    [Authored] private AtlasLoader AtlasLoader { get; set; } = null!;

    /// <summary>The age is known, and there is something to buy. Nobody reads it at present.</summary>
    public bool CanPurchaseAge { get; private set; }

    private static PurchaseController Purchases => PurchaseController.Instance;

    public Task StartAuthentication() => new(Authenticate());

    /// <summary>The shop opens only for players whose birth date is registered, so the age step has nothing left to ask.</summary>
    private IEnumerator Authenticate()
    {
        PurchaseStatus.SetPhase(PurchasePhase.FinishAgeAuthentication);
        PurchaseStatus.SetState(PurchaseState.Succeeded);
        CanPurchaseAge = true;
        yield return AtlasLoader.LoadAsync();

        var refresh = new Task(Purchases.ProductListRefresh(SceneObject.Parent));
        yield return refresh;
        if (refresh.Error is { } error) Debug.Log(error.Message);
        else if (PurchaseManager.Instance.GetProductDataList() is { } products)
        {
            UserData.ProductDataList = products;
            PurchaseController.CheckProductList();
            CanPurchaseAge = products.Count > 0;
        }
    }

    public void OnClickPurchaseCoinButton(string productId)
    {
        if (!string.IsNullOrEmpty(productId) && !NavigationHelper.IsTransition()) StartRoutine(CheckAndBuy(productId));
    }

    private IEnumerator CheckAndBuy(string productId)
    {
        CheckAlertApiResponseData? alert = null;
        Purchases.blockPanel.SetShown(true);
        yield return PurchaseManager.Instance.CheckAlert(productId, answer => alert = answer, error => !Purchases.TakeClosing(error));
        var warning = (PurchaseWarning?)alert?.display_alert_type;

        // Where coins are no longer sold the purchase fails, and shows the notice of it. A new day waits until that is gone.
        if (Purchases.isClosedPurchaseSystem) DateChangeManager.Instance.IsOpenDateChange = false;
        if (Purchases.isClosedPurchaseSystem || warning < PurchaseWarning.PassesThreshold)
            Purchases.StartPurchase(productId, SceneObject.Parent, Leave<CoinShopTopWindow>);
        else if (alert is null) Purchases.blockPanel.SetShown(false);
        else if (warning == PurchaseWarning.PassesCap) Purchases.OpenOverPriceWindow(SceneObject.Parent);
        else
            CoinShopWindowBase.ChangeTo<CoinShopPurchaseAlertWindow>(new CoinShopPurchaseAlertWindowParameter
            {
                alertAmount = alert.threshold,
                produtID = productId,
                alertType = alert.display_alert_type,
            });
    }

    /// <summary>After a purchase its window closes, or makes room for the bonuses.</summary>
    internal static void Leave<T>() where T : NavigationWindow
    {
        if (PurchaseManager.Instance.GetBonusData() is { Count: > 0 } bonuses)
            CoinShopWindowBase.ChangeTo<CoinShopRewardWindow>(
                new CoinShopRewardWindowParameter { bonusList = bonuses });
        else NavigationHelper.CloseWindow<T>();
    }

    [Callable]
    public void OnClickTermsOfUseButton()
    {
        if (NavigationHelper.IsTransition()) return;
        StartRoutine(WebviewWindow.OpenAsync(new()
        {
            displayTarget = OnyrSetting.WebViewDisplayTarget.HELP,
            queryParameter = new() { [OnyrSetting.WEBVIEW_PARAMETER_NAME_HELP_ID] = TermsHelpId },
            disableBackKey = false,
        }));
    }

    [Callable]
    public void OnClickCoinShopSettingsButton()
    {
        if (!NavigationHelper.IsTransition())
            CoinShopWindowBase.ChangeTo<CoinShopSettingsWindow>(new CoinShopSettingsWindowParameter { isBackCoinShopTop = true });
    }

    [Callable]
    public void OnClickGoBackButton()
    {
        if (!NavigationHelper.IsTransition() && GetComponent<CoinShopTopWindow>() is CoinShopTopWindow shop)
            NavigationHelper.GoBackMultiWindow(shop);
    }
}
