/*
 * Carries a coin sale between the store, the server and PurchaseStatus. The server's product list
 * is fetched first, its ids are queried at the store, a product is bought, the server credits the
 * sale, and the store consumes it. The StoreListener holds what the store reported, and its
 * Pending list feeds both crediting and consuming. ConsumePending takes everything pending, so a
 * caller waits for Verify to succeed before it.
 */
using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase.Billing;

namespace Plovak.Brova.Client.Purchase;

/// <summary>
/// Buys coins at the store, has the server credit them, and only then consumes the purchase at the store: whatever fails in between,
/// the store still holds it, and it is credited once.
/// </summary>
public sealed partial class Purchaser : ComponentBase, IPurchaser
{
    private const string PurchaseEventName = "onyr_Android_課金購入";

    private readonly StoreListener store = new();
    /// <summary>
    /// Null until a product list has come, and also when the server names no cap.
    /// </summary>
    private int? remain;
    private List<ProductData>? _productDataList;
    private Coin? excutedCoin;
    /// <summary>
    /// A single verification that brings a bonus leaves just that one here; MultiExecute adds to
    /// what is there.
    /// </summary>
    private List<PurchaseReceiveBonusData>? bonusList;
    /// <summary>
    /// Set when the server call reports an error and cleared by the next verification that gets an
    /// answer; a retry reads it.
    /// </summary>
    private StorePurchase? failedPurchaseData;

    /// <summary>Set it before <see cref="Initialize"/> where the machine has a store of its own.</summary>
    public IBilling Billing { get => field ??= new LocalStoreBilling(this); set; }

    /// <summary>
    /// Null as long as the store has no products to tell of, which
    /// PurchaseManager.GetProductDataList passes on as null rather than as an empty list.
    /// </summary>
    public string[]? GetProductIds() => store.Products?.Select(product => product.ProductId).ToArray();
    public bool CanMakePayments() => true;
    public Coin? GetCoin() => excutedCoin;
    public void ResetCoin() => excutedCoin = null;
    public List<PurchaseReceiveBonusData>? GetBonusData() => bonusList;
    public void ResetBonusData() => bonusList = null;
    public void RefreshReceipt() { }
    public string? GetReceiptToBase64() => null;

    /// <summary>This store signs each purchase. Of no purchase in particular nobody asks.</summary>
    public string GetSignature() => "test";
    public string? GetSignature(string productId) => store.Find(productId)?.Signature;
    public List<ProductData>? GetProductData() => _productDataList;
    public int? GetRemain() => remain;
    public bool HasTransactions() => store.Pending.Count > 0;
    public bool IsReceivedNoCoinData() => false;

    public void Initialize()
    {
        PurchaseStatus.Begin(PurchasePhase.Initialize);
        var key = OnyrSetting.STORE_PUBLIC_KEY;
        if (key == "") Debug.LogWarning("Google In-App Billingの公開鍵の設定が空です。");
        Billing.Initialize(key);
        Billing.SetAutoVerifySignatures(true);
        PurchaseStatus.SetState(PurchaseState.Succeeded);
    }

    public void RegisterListener() => Billing.Listener = store;

    public IEnumerator RequestProductListAsync(Action<ProductListApiResponseData>? completedCallBack, ApiError? failedCallBack) =>
        Settle(PurchasePhase.GetProductList, PurchaseApiClient.ProductList(
            response =>
            {
                // Runs before the caller's callback, so that one already finds the new list,
                // allowance and status.
                OnCompleteRequestProductListAsync(response);
                completedCallBack?.Invoke(response);
            },
            error =>
            {
                // The status is Failed before the caller hears of the error. The caller's own
                // result wins; isGeneral counts only when there is no callback.
                var isGeneral = OnFailedRequestProductListAsync(error);
                return failedCallBack?.Invoke(error) ?? isGeneral;
            }));

    private void OnCompleteRequestProductListAsync(ProductListApiResponseData response)
    {
        // An unconfirmed age arrives as an ordinary answer with status_code 2. The earlier list
        // and allowance then stay, and the step ends as Failed.
        var isKnownAge = response.status_code != (int)getProductListStatusCode.ageAuthError;
        if (isKnownAge)
        {
            remain = response.remain;
            _productDataList = [.. response.product_list ?? []];
        }
        AgeAuthenticationStatus.State = isKnownAge ? AgeAuthenticaionState.Succeeded : AgeAuthenticaionState.Failed;
        // Names the phase again, so the outcome counts for this step even if another one began
        // during the call.
        PurchaseStatus.SetPhase(PurchasePhase.GetProductList);
        PurchaseStatus.SetState(isKnownAge ? PurchaseState.Succeeded : PurchaseState.Failed);
    }

    private static bool OnFailedRequestProductListAsync(WebApiException error)
    {
        PurchaseStatus.SetPhase(PurchasePhase.GetProductList);
        PurchaseStatus.SetState(PurchaseState.Failed);
        AgeAuthenticationStatus.State = AgeAuthenticaionState.Failed;
        // False when the server has closed purchasing, true for every other error.
        return !IsClosed(error);
    }

    public IEnumerator RequestProductDataAsync(string[]? productIds)
    {
        // Without a list from the server the store is queried with no ids instead of failing on
        // null.
        _productDataList ??= [];
        PurchaseStatus.Begin(PurchasePhase.Setup);
        PurchaseDebug.Log(_productDataList.Count);
        Billing.QueryInventory([.. _productDataList.Select(product => product.product_id)]);
        yield return null;
    }

    public IEnumerator StartPurchaseProductAsync(string productId) => StartPurchaseProductAsync(productId, "");

    public IEnumerator StartPurchaseProductAsync(string productId, string developerPayload)
    {
        PurchaseStatus.Begin(PurchasePhase.Purchase);
        Billing.PurchaseProduct(productId, developerPayload);
        yield return null;
    }

    public Task VerifyPurchaseProduct(bool isVerification)
    {
        // Chosen before the routine is built, so a later report from the store changes neither
        // what is verified nor what is kept for a retry.
        var purchase = isVerification ? store.Current : failedPurchaseData;
        // Of new content and the like the player knows.
        return new Task(Verify()).OnError<Exception>(e =>
        {
            if (e is not IHandledFailure) Debug.LogError(e.Message);
        });

        IEnumerator Verify()
        {
            PurchaseStatus.Begin(PurchasePhase.Verify);
            if (purchase is null)
            {
                // The throw skips Settle, so whoever waits for Verify gets the outcome from here.
                PurchaseStatus.SetState(PurchaseState.Failed);
                throw new InvalidOperationException("There is no purchase to verify.");
            }
            yield return Settle(PurchasePhase.Verify, Execute(purchase,
                response =>
                {
                    PurchaseDebug.Log("検証完了");
                    failedPurchaseData = null;
                    // An answer of alreadyProcessed skips the crediting but still ends as
                    // Succeeded, so the purchase can go on to be consumed.
                    if (response.status_code == (int)executeStatusCode.succeeded)
                    {
                        // Credit appends, so older bonuses are dropped first: two old ones and a
                        // new one leave one. An answer without a bonus keeps the old list.
                        if (response.receive_bonus is not null) bonusList = null;
                        Credit(response);
                        Measure(purchase, response.product!);
                    }
                    PurchaseStatus.SetState(PurchaseState.Succeeded);
                },
                error =>
                {
                    failedPurchaseData = purchase;
                    PurchaseStatus.SetState(PurchaseState.Failed);
                    // Called for its side effect of remembering the closure; the result is not
                    // needed.
                    IsClosed(error);
                    return false;
                }));
        }
    }

    public Task MultiExecute()
    {
        return new Task(Steps());

        IEnumerator Steps()
        {
            PurchaseStatus.Begin(PurchasePhase.Verify);
            PurchaseDebug.Log("リスト作成開始");
            // ConvertAll builds a list of its own, so the calls judged at the end are the ones
            // started here, even if Pending changes meanwhile.
            var calls = store.Pending.ConvertAll(purchase => Execute(purchase, CreditOnce, Refuse));
            PurchaseDebug.Log(calls.Count == 0 ? "トランザクションなし" : "リストの数：" + calls.Count);
            try { if (calls.Count > 0) yield return WhenAll(calls.Select(call => new Task(call))); }
            finally
            {
                PurchaseDebug.Log("購入処理終了判定");
                // A call may end without any of its callbacks. What the server has not settled must not be consumed.
                var isSettled = calls.TrueForAll(call => call.Succeeded || IsProcessed(call.Error));
                if (isSettled) PurchaseDebug.Log("まとめて購入処理成功");
                // One credited call and one refused as already processed give Succeeded; a third
                // that failed otherwise gives Failed. With no calls TrueForAll is true, so an
                // empty run succeeds.
                PurchaseStatus.SetState(isSettled ? PurchaseState.Succeeded : PurchaseState.Failed);
            }
        }

        void CreditOnce(ExecuteApiResponseData response)
        {
            if (response.status_code == (int)executeStatusCode.succeeded) Credit(response);
        }

        static bool Refuse(WebApiException error)
        {
            // The server has dealt with this purchase before, so the refusal counts as settled and
            // must not mark the run as Failed.
            if (IsProcessed(error)) return false;
            PurchaseDebug.Log("error:" + error.ErrorCode);
            PurchaseStatus.SetState(PurchaseState.Failed);
            IsClosed(error);
            return false;
        }
    }

    /// <summary>
    /// Signature and JSON go out just as the store gave them, since the signature fits only the
    /// unchanged text.
    /// </summary>
    private static ApiCall<ExecuteApiResponseData> Execute(StorePurchase purchase, Action<ExecuteApiResponseData> completed,
        ApiError failed) =>
        PurchaseApiClient.Execute(new() { signature = purchase.Signature, signed_data = purchase.OriginalJson }, completed, failed);

    private void Credit(ExecuteApiResponseData response)
    {
        // The balance is replaced, not summed, so after several calls the last answer handled
        // stands.
        excutedCoin = response.coin;
        if (response.receive_bonus is { } bonus) (bonusList ??= []).Add(bonus);
        // Needs a product in the answer, which is why callers credit only on the status succeeded.
        SubRemain(response.product!.price);
    }

    /// <summary>These reports are counted by product: it stands in the user's place, and the app's package in the article's.</summary>
    private static void Measure(StorePurchase purchase, ProductData product) =>
        AdMeasurement.TrackPurchase?.Invoke(new(PurchaseEventName, OnyrSetting.PURCHASE_POINT_ID, product.price, "JPY")
        {
            UserId = purchase.ProductId,
            OrderId = purchase.OrderId,
            ItemName = product.name,
            Sku = purchase.PackageName,
            Quantity = 1,
        });

    /// <summary>
    /// Differs from ProcessUnfinalizeData only in the phase under which waiters find the outcome.
    /// </summary>
    public IEnumerator FinishPurchasePruductAsync() => ConsumePending(PurchasePhase.Finalize);
    public IEnumerator ProcessUnfinalizeData() => ConsumePending(PurchasePhase.UnFinalize);

    private IEnumerator ConsumePending(PurchasePhase phase)
    {
        PurchaseStatus.Begin(phase);
        // With nothing to consume, no store report would follow, so the step ends itself here.
        if (!HasTransactions())
        {
            PurchaseDebug.Log("未消費のものはない");
            PurchaseStatus.SetState(PurchaseState.Succeeded);
            yield break;
        }
        PurchaseDebug.Log(store.Pending.Count);
        // Loops over a copy, because consuming may shorten Pending, and changing a list during its
        // own foreach throws.
        foreach (var purchase in store.Pending.ToArray()) Billing.ConsumeProducts(purchase.ProductId);
        yield return null;
    }

    public IEnumerator FinishPurchaseProductAsync(string productId) => FinishPurchaseProductsAsync([productId]);

    public IEnumerator FinishPurchaseProductsAsync(IEnumerable<string> productIds)
    {
        PurchaseStatus.Begin(PurchasePhase.Finalize);
        var wanted = productIds.ToHashSet();
        // Ids without a pending purchase drop out, while two pending purchases of one product pass
        // its id twice.
        Billing.ConsumeProducts([.. store.Pending.Select(purchase => purchase.ProductId).Where(wanted.Contains)]);
        yield return null;
    }

    /// <summary>Reports the payments that the server still takes for unconsumed.</summary>
    public IEnumerator FinishSetup()
    {
        PurchaseStatus.Begin(PurchasePhase.Finalize);
        // No success callback is needed, as the answer is read from list.Response once the call
        // has settled.
        var list = PurchaseApiClient.UnconsumedList(null, Fail);
        yield return Settle(PurchasePhase.Finalize, list);
        // Fail or Settle has already set the state to Failed by now.
        if (!list.Succeeded) yield break;
        // ToList fixes the calls; a lazy query would create new ones each time it is run through,
        // and the check at the end would judge those.
        var reports = (list.Response.UnconsumedPayments ?? [])
            .Select(payment => PurchaseApiClient.ConsumeComplete(new() { order_id = payment.order_id }, Fail)).ToList();
        try { if (reports.Count > 0) yield return WhenAll(reports.Select(Report)); }
        finally
        {
            // A single failed report fails the step, and no reports at all count as done.
            var isDone = reports.TrueForAll(report => report.Succeeded);
            PurchaseDebug.Log(isDone ? "サーバー上でのコンシュームの完了" : "サーバー上でのコンシュームの失敗");
            PurchaseStatus.SetState(isDone ? PurchaseState.Succeeded : PurchaseState.Failed);
        }

        static Task Report(ApiCall call)
        {
            PurchaseDebug.Log("消費完了する");
            return new Task(call).OnComplete(_ => PurchaseDebug.Log(call.Succeeded ? "消費完了" : "消費失敗"));
        }

        static bool Fail(WebApiException _)
        {
            PurchaseStatus.SetState(PurchaseState.Failed);
            return false;
        }
    }

    public void SubRemain(int price)
    {
        if (remain is null) PurchaseDebug.Log("Remainがnull");
        // Null stays null, and there is no lower limit: 500 less 800 gives -300.
        remain -= price;
    }

    /// <summary>Ends a step that got neither an answer nor an error: somebody waits for it behind a loading window.</summary>
    private static IEnumerator Settle(PurchasePhase phase, ApiCall call)
    {
        try { yield return call; }
        finally
        {
            // Acts only while this phase is still InProcess, so an outcome set by a callback, or a
            // step begun since, is left untouched.
            if (!call.Succeeded && PurchaseStatus.IsSpecifiedPhaseAndState(phase, PurchaseState.InProcess))
                PurchaseStatus.SetState(PurchaseState.Failed);
        }
    }

    /// <summary>
    /// Null does not match, so a call that ended without an error does not pass for processed.
    /// </summary>
    private static bool IsProcessed(Exception? error) => error is WebApiException { ErrorCode: (long)ErrorCode.Purchase.ProcessedError };

    /// <summary>Remembers for the run that the server has closed purchasing.</summary>
    private static bool IsClosed(WebApiException error)
    {
        if (error.ErrorCode != ErrorCode.Closed) return false;
        // The flag is set only if Validation agrees; the caller gets true either way.
        if (PurchaseController.Validation()) PurchaseController.Instance.isClosedPurchaseSystem = true;
        return true;
    }
}
