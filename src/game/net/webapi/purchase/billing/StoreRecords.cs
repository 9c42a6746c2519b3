namespace Plovak.Brova.Client.Purchase.Billing;

/// <summary>A product that the store sells.</summary>
public sealed class StoreProduct
{
    public string ProductId = "";
}

/// <summary>One sale. The store keeps it as the player's until it is consumed.</summary>
public sealed class StorePurchase
{
    public string ProductId = "";
    public string OrderId = "";
    public string PackageName = "";

    /// <summary>Milliseconds since 1970. Nobody reads this and the next three at present.</summary>
    public long PurchaseTime;
    public int PurchaseState;
    public string DeveloperPayload = "";
    public string PurchaseToken = "";
    public string Signature = "";

    /// <summary>The store's own text about the sale, which it has signed.</summary>
    public string OriginalJson = "";
}
