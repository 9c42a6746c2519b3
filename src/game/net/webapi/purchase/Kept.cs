/*
 * Adds coroutines and small accessors to the purchase classes. Setup strings the opening steps
 * together: it waits for the initialisation or the age step, queries the products, waits for Setup
 * to succeed and then consumes what is pending. The waits poll PurchaseStatus or
 * AgeAuthenticationStatus and yield between checks, so other code has to move that state on.
 */
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;
using Plovak.Brova.Client.Purchase.Billing;

namespace Plovak.Brova.Client.Purchase;

[WebApiDebug("payment/setting")]
public sealed class PurchaseAlertApiClientDebug
{
    /// <summary>
    /// Bears the same controller and action names as PurchaseAlertApiClient.GetAlertFlag; the fresh
    /// record answers with alert_flag false.
    /// </summary>
    [WebApiDebugData("get_alert_flag")]
    public static GetAlertFlagResponseData GetAlertFlag() => new();
}

public partial class PurchaseManager
{
    /// <summary>
    /// GetAgeRangeDataList hands out this very list, so what a caller changes stays changed.
    /// </summary>
    private readonly List<AgeRangeData> ageRangeDataList = [];

    public IEnumerator FinishSetup() => purchaser.FinishSetup();
    /// <summary>
    /// False selects the purchase kept from a failed verification instead of the store's current
    /// one.
    /// </summary>
    public Task RetryVerifyPurchaseProduct() => purchaser.VerifyPurchaseProduct(false);
    public void RefreshReceipt() => purchaser.RefreshReceipt();
    public void SubRemain(int price) => purchaser.SubRemain(price);
    public List<AgeRangeData> GetAgeRangeDataList() => ageRangeDataList;

    public static IEnumerator CloseAgeAuthenticationPanel(Component ageAuthenticationPanel)
    {
        ageAuthenticationPanel.SceneObject.SetActive(false);
        yield return null;
    }

    public static IEnumerator CreateAgeAuthenticationPanel(Component ageAuthenticationPanel)
    {
        ageAuthenticationPanel.SceneObject.SetActive(true);
        yield break;
    }

    public IEnumerator Setup()
    {
        var isAgeKnown = AgeAuthenticationStatus.State == AgeAuthenticaionState.Succeeded;
        PurchaseDebug.Log(isAgeKnown ? "初期化完了待ち" : "課金年齢終了待ち");
        yield return WaitForPurchaseStatus(isAgeKnown ? PurchasePhase.Initialize : PurchasePhase.FinishAgeAuthentication,
            PurchaseState.Succeeded);
        PurchaseDebug.Log("リスト取得");
        yield return RequestProductDataAsync();
        // The query before it only begins the Setup phase and sends the request, so the product
        // data may be used only after this wait. Only Succeeded ends it.
        yield return WaitForPurchaseStatus(PurchasePhase.Setup, PurchaseState.Succeeded);
        PurchaseDebug.Log("リスト取得できた");
        PurchaseDebug.Log("終わってない課金のチェック");
        yield return FinishPurchaseProductsAsync();
    }

    /// <summary>Opens the caller's panel, which then reports the outcome.</summary>
    public IEnumerator StartAgeAuthentication(Func<IEnumerator> openPanel)
    {
        PurchaseDebug.Log("年齢認証リスト取得");
        PurchaseStatus.Begin(PurchasePhase.AgeAuthentication);
        yield return openPanel();
    }

    public static IEnumerator WaitForPurchaseStatus(PurchasePhase phase, PurchaseState state)
    {
        // Yields at least once before the first check, whereas WaitForSpecifiedPhaseAndState ends
        // at once if the pair already holds.
        do yield return null;
        while (!PurchaseStatus.IsSpecifiedPhaseAndState(phase, state));
    }
}

public partial class Purchaser
{
    public string? GetReceipt(string productId) => store.Find(productId)?.OriginalJson;
    public StorePurchase? GetCurrentPurchaseData() => store.Current;
    public StorePurchase? GetFailedPurchaseData() => failedPurchaseData;
    public void DeregisterListener() => Billing.Listener = null;
}

public static partial class AgeAuthenticationStatus
{
    public static IEnumerator WaitFor()
    {
        while (State == AgeAuthenticaionState.NotExecuted) yield return null;
    }

    public static IEnumerator WaitFor(AgeAuthenticaionState st)
    {
        while (State != st) yield return null;
    }
}

public static partial class PurchaseStatus
{
    public static IEnumerator WaitForSpecifiedPhaseAndState(PurchasePhase phase, PurchaseState state)
    {
        while (!IsSpecifiedPhaseAndState(phase, state)) yield return null;
    }
}

public sealed class PayItem
{
    public int PayItemId;
    public bool IsCampaign;
    public int PayItemNum;
    public string? ProductId;
}
