namespace Plovak.Brova.Client.Purchase;

/// <summary>The steps of buying coins at one kind of store. Each tells its outcome through <see cref="PurchaseStatus"/>.</summary>
public interface IPurchaser
{
    void Initialize();
    void RegisterListener();
    string[]? GetProductIds();
    bool CanMakePayments();
    Coin? GetCoin();
    void ResetCoin();
    List<PurchaseReceiveBonusData>? GetBonusData();
    void ResetBonusData();
    void RefreshReceipt();
    IEnumerator RequestProductListAsync(Action<ProductListApiResponseData>? completedCallBack, ApiError? failedCallBack);

    /// <param name="productIds">Nobody names any at present: the store is asked for the products of the server's list.</param>
    IEnumerator RequestProductDataAsync(string[]? productIds);
    IEnumerator StartPurchaseProductAsync(string productId);
    IEnumerator StartPurchaseProductAsync(string productId, string developerPayload);

    /// <summary>Has the server credit the purchase that the store last reported, or again the one whose crediting failed.</summary>
    Task VerifyPurchaseProduct(bool isVerification);

    /// <summary>Has the server credit every purchase that the store still holds.</summary>
    Task MultiExecute();
    IEnumerator FinishPurchasePruductAsync();
    IEnumerator FinishPurchaseProductAsync(string productId);
    IEnumerator ProcessUnfinalizeData();
    IEnumerator FinishSetup();
    string? GetReceiptToBase64();
    string GetSignature();
    string? GetSignature(string productId);
    List<ProductData>? GetProductData();
    int? GetRemain();
    void SubRemain(int price);
    bool HasTransactions();
    bool IsReceivedNoCoinData();
}
