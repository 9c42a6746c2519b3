namespace Plovak.Brova.Client.Purchase.Billing;

/// <summary>The store that sells coin products. Each request ends in one event of the listener, on the game's thread.</summary>
public interface IBilling
{
    IBillingListener? Listener { get; set; }

    void Initialize(string publicKey);

    /// <summary>Purchases whose signature doesn't fit the public key are then told as failed.</summary>
    void SetAutoVerifySignatures(bool isOn);
    void QueryInventory(string[] productIds);
    void PurchaseProduct(string productId, string developerPayload);
    void ConsumeProducts(params string[] productIds);
}

/// <summary>Hears how the store's requests end.</summary>
public interface IBillingListener
{
    void BillingSupportedEvent();
    void BillingNotSupportedEvent(string error);
    void QueryInventorySucceededEvent(List<StorePurchase> purchases, List<StoreProduct> products);
    void QueryInventoryFailedEvent(string error);

    /// <summary>Comes before the purchase is told as succeeded.</summary>
    void PurchaseCompleteAwaitingVerificationEvent(string purchaseData, string signature);
    void PurchaseSucceededEvent(StorePurchase purchase);
    void PurchaseFailedEvent(string error, int responseCode);
    void ConsumePurchaseSucceededEvent(StorePurchase purchase);
    void ConsumePurchaseFailedEvent(string error);
}
