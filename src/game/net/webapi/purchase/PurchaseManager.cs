/*
 * Hands the game's purchase requests to the IPurchaser that Initialize creates, and sends the age
 * and warning requests itself. Initialize has to run first, because purchaser is null until then.
 * A sale goes through StartPurchaseProductAsync, VerifyPurchaseProduct and
 * FinishPurchaseProductsAsync in that order, so that it is credited before it is consumed.
 * Outcomes show in PurchaseStatus, and callers wait for them between the steps.
 */
namespace Plovak.Brova.Client.Purchase;

/// <summary>The one way to everything about buying coins.</summary>
public sealed partial class PurchaseManager : SingletonComponentBase<PurchaseManager>
{
    public IPurchaser purchaser { get; private set; } = null!;

    /// <summary>Each start of the game begins anew, with nothing left of earlier purchases.</summary>
    public IEnumerator Initialize(Action? callback = null)
    {
        // The product list, the remaining allowance, the bonuses and the failed purchase live in
        // the component's fields, so a new component forgets them all.
        GetComponent<Purchaser>().Destroy();
        purchaser = AddComponent<Purchaser>();
        purchaser.Initialize();
        // Connects the store's reports to the new Purchaser, so it has to come before any query or
        // sale.
        purchaser.RegisterListener();
        callback?.Invoke();
        yield break;
    }

    public IEnumerator RequestProductListAsync(Action<ProductListApiResponseData>? callback, ApiError? errorCallback) =>
        purchaser.RequestProductListAsync(callback, errorCallback);
    public IEnumerator RequestProductDataAsync() => purchaser.RequestProductDataAsync(null);
    public IEnumerator ProcessUnfinalizeData() => purchaser.ProcessUnfinalizeData();
    public IEnumerator FinishPurchaseProductsAsync() => purchaser.FinishPurchasePruductAsync();
    public Task VerifyPurchaseProduct() => purchaser.VerifyPurchaseProduct(true);
    public Task MultiExecute() => purchaser.MultiExecute();
    public bool HasTransactions() => purchaser.HasTransactions();
    public bool IsReceivedNoCoinData() => purchaser.IsReceivedNoCoinData();
    public List<PurchaseReceiveBonusData>? GetBonusData() => purchaser.GetBonusData();
    public void ResetBonusData() => purchaser.ResetBonusData();
    public int? GetRemain() => purchaser.GetRemain();
    public Coin? CoinBalance() => purchaser.GetCoin();
    public void ResetCoinBalance() => purchaser.ResetCoin();

    public IEnumerator StartPurchaseProductAsync(string productId)
    {
        PurchaseDebug.Log("購入実行ID：" + productId);
        // The store keeps the second text with the sale. Nobody reads it.
        return purchaser.StartPurchaseProductAsync(productId, "developerPayload");
    }

    /// <summary>The server's products that the store sells; none before the store has answered.</summary>
    public List<ProductData>? GetProductDataList() =>
        purchaser.GetProductIds() is { } sold
            ? [.. (purchaser.GetProductData() ?? []).Where(product => sold.Contains(product.product_id))] : null;

    public static IEnumerator WaitForPurchaseStatusSuccessOrFailed(PurchasePhase phase)
    {
        // Both parts must fit: Verify with InProcess waits on, Verify with Canceled ends the wait,
        // and a Succeeded that belongs to another phase is ignored.
        while (PurchaseStatus.GetPhase() != phase || PurchaseStatus.GetState() is PurchaseState.Idle or PurchaseState.InProcess)
            yield return null;
        yield return null;
    }

    public ApiCall FinishAgeAuthentication(int year, int month, ApiError? errorCallback)
    {
        // SetAge sets only the state, so the phase has to be named here.
        PurchaseStatus.Begin(PurchasePhase.AgeAuthentication);
        return AgeAuthenticationApiClient.SetAge(new() { year = year, month = month }, errorCallback);
    }

    /// <summary>Asks whether buying the product needs a warning.</summary>
    public Routine CheckAlert(string product_id, Action<CheckAlertApiResponseData>? callback, ApiError? errorCallback) =>
        StartRoutine(PurchaseApiClient.CheckAlert(new() { product_id = product_id }, callback, errorCallback));
}
