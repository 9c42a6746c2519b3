using System.Text.Json;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;
using Plovak.Brova.Client.Purchase.Billing;

namespace Plovak.Brova.Client.Purchase;

public partial class IABPurchaseData
{
    public static string GetPurchaseDataString(StorePurchase purchase) => JsonSerializer.Serialize(new IABPurchaseData
    {
        OrderId = purchase.OrderId,
        PackageName = purchase.PackageName,
        ProductId = purchase.ProductId,
        PurchaseTime = purchase.PurchaseTime,
        PurchaseState = purchase.PurchaseState,
        DeveloperPayload = purchase.DeveloperPayload,
        PurchaseToken = purchase.PurchaseToken,
    }, options);
}

public partial class PurchaseAlertApiClientDebug
{
    [WebApiDebugData("get_alert_flag")]
    public static GetAlertFlagResponseData GetAlertFlag() => new();
}

public partial class PurchaseManager
{
    public IEnumerator FinishSetup() => purchaser.FinishSetup();
    public Task RetryVerifyPurchaseProduct() => purchaser.VerifyPurchaseProduct(false);
    public void RefreshReceipt() => purchaser.RefreshReceipt();
    public void SubRemain(int price) => purchaser.SubRemain(price);
    public List<AgeRangeData> GetAgeRangeDataList() => ageRangeDataList;
}

public partial class Purchaser
{
    public string? GetReceipt(string productId) => store.Find(productId)?.OriginalJson;
    public StorePurchase? GetCurrentPurchaseData() => store.Current;
    public StorePurchase? GetFailedPurchaseData() => failedPurchaseData;
    public void DeregisterListener() => Billing.Listener = null;
}
