/*
 * Turns the store's events into state: the product list, the unconsumed purchases and the shared
 * PurchaseStatus. A finished query replaces both lists, a finished purchase adds to Pending, and a
 * finished consumption takes its order out again. Failures go through Fail, which logs and sets
 * the state but leaves the lists alone.
 */
using Plovak.Brova.Client.Purchase.Billing;

namespace Plovak.Brova.Client.Purchase;

/// <summary>Keeps what the store tells: its products, and the purchases that are paid but not yet consumed there.</summary>
internal sealed class StoreListener : IBillingListener
{
    /// <summary>The store's code for a purchase that the player has called off.</summary>
    public const int CANCEL_RESPONSE_CODE = -1005;

    /// <summary>None before the store has answered.</summary>
    public List<StoreProduct>? Products { get; private set; }
    public List<StorePurchase> Pending { get; private set; } = [];

    /// <summary>The purchase that was told last.</summary>
    public StorePurchase? Current { get; private set; }

    /// <summary>
    /// Gives the first pending purchase of the product, or null when there is none.
    /// </summary>
    public StorePurchase? Find(string productId) => Pending.Find(purchase => purchase.ProductId == productId);

    public void BillingSupportedEvent() => PurchaseDebug.Log("BillingSupportedEvent: ");
    public void BillingNotSupportedEvent(string error) => PurchaseDebug.Log("BillingNotSupportedEvent: " + error);
    public void PurchaseCompleteAwaitingVerificationEvent(string purchaseData, string signature) { }

    public void QueryInventorySucceededEvent(List<StorePurchase> purchases, List<StoreProduct> products)
    {
        PurchaseDebug.Log("query inventory seccess");
        PurchaseDebug.Log(purchases.Count);
        (Pending, Products) = (purchases, products);
        // The state changes only after both lists are in place, so whoever reacts to it finds the
        // new ones.
        PurchaseStatus.SetState(PurchaseState.Succeeded);
    }

    public void QueryInventoryFailedEvent(string error) => Fail("QueryInventoryFailedEvent :" + error);

    public void PurchaseSucceededEvent(StorePurchase purchase)
    {
        PurchaseDebug.Log("ストア課金は成功 ベリファイへ");
        Current = purchase;
        PurchaseDebug.Log("トランザクション追加");
        Pending.Add(purchase);
        PurchaseStatus.SetState(PurchaseState.Succeeded);
    }

    /// <summary>
    /// CANCEL_RESPONSE_CODE leads to Canceled; another code, such as the -1 of LocalStoreBilling,
    /// leads to Failed.
    /// </summary>
    public void PurchaseFailedEvent(string error, int responseCode) =>
        Fail($"PurchaseFailedEvent :{error} {responseCode}", responseCode == CANCEL_RESPONSE_CODE
            ? PurchaseState.Canceled : PurchaseState.Failed);

    public void ConsumePurchaseSucceededEvent(StorePurchase purchase)
    {
        PurchaseDebug.Log("完了");
        // Matched by OrderId, because pending purchases can share a product; an unknown order
        // removes nothing.
        var index = Pending.FindIndex(pending => pending.OrderId == purchase.OrderId);
        if (index >= 0)
        {
            PurchaseDebug.Log("トランザクション削除");
            Pending.RemoveAt(index);
        }
        // Success waits for the last order: with two pending, the first consumption leaves the
        // state alone and the second sets Succeeded.
        if (Pending.Count == 0) PurchaseStatus.SetState(PurchaseState.Succeeded);
    }

    public void ConsumePurchaseFailedEvent(string error) => Fail("consume error :" + error);

    private static void Fail(string message, PurchaseState state = PurchaseState.Failed)
    {
        PurchaseDebug.Log(message);
        PurchaseStatus.SetState(state);
    }
}
