/*
 * Drives purchases as nested routines that share the phase and state in PurchaseStatus. Purchase
 * runs Buy, and RefreshProducts runs FetchProducts, inside a Task, so that a step's exception ends
 * the inner routine and the outer one can choose what follows. A failed purchase goes through
 * CatchErrorToRetry to Retry, which runs Settle. Retry and RetryOrGiveUp then call each other
 * until the purchase is settled or cancelled, the shop is closed or the limit is reached. Windows,
 * labels and the retry count belong to the controller.
 */
using Plovak.Brova.Client.Purchase;
using static ONYR.Libraries.Purchase.PurchaseErrorConst;

namespace ONYR.Libraries.Purchase;

/// <summary>
/// Takes the purchase library through its phases: to buy, to settle a purchase that failed half-way, and to fetch the products.
/// A step that doesn't succeed throws, and the phase in which it did decides what follows.
/// </summary>
internal sealed class PurchaseChains(PurchaseController owner)
{
    /// <summary>
    /// A field, because Retry also ends in Celebrate, which hands it to the success window. Each
    /// new purchase replaces it, with null if there is no callback.
    /// </summary>
    private Action? onPurchaseSuccess;

    public bool IsBuying { get; private set; }

    private static PurchaseManager Library => PurchaseManager.Instance;
    private static PurchasePhase Phase => PurchaseStatus.GetPhase();
    private static bool HasFailed => PurchaseStatus.GetState() == PurchaseState.Failed;

    public IEnumerator Purchase(string id, SceneObject? parent, Action? callback, Action? onError)
    {
        // A second call leaves before the try, so its finally can't clear IsBuying or unblock the
        // shop under the first.
        if (IsBuying) yield break;
        (IsBuying, onPurchaseSuccess) = (true, callback);
        owner.blockPanel.SetShown(true);
        using var day = DateChangeManager.Instance.Postpone();
        try
        {
            var purchase = new Task(Buy(id, parent));
            yield return purchase;
            if (purchase.IsCompleted) yield return Celebrate();
            else if (owner.isClosedPurchaseSystem) yield return ShowClosed();
            else
            {
                // Runs before the attempts to settle, so the purchase may still succeed
                // afterwards. It also runs after a cancel, where CatchErrorToRetry does nothing
                // because the state isn't Failed.
                onError?.Invoke();
                yield return CatchErrorToRetry();
            }
        }
        finally
        {
            IsBuying = false;
            owner.Unblock();
        }
    }

    private IEnumerator Buy(string id, SceneObject? parent)
    {
        // Comes first because the controller's PopUp shows no notice while this window is missing.
        yield return owner.CreateCommonWindow(parent);
        yield return CheckOpen();
        yield return Step(Library.StartPurchaseProductAsync(id), PurchasePhase.Purchase);
        // Stays open beyond this routine; the controller's PopUp and ShowClosed are what close it.
        yield return LoadingWindow.Instance!.OpenAsync(new LoadingWindowParameter { isEnableTips = false });
        yield return Step(Library.VerifyPurchaseProduct(), PurchasePhase.Verify);
        yield return Step(Library.FinishPurchaseProductsAsync(), PurchasePhase.Finalize);
    }

    private IEnumerator Celebrate()
    {
        yield return owner.OpenPurchaseSuccessWindow(onPurchaseSuccess);
        owner.PlusCoins();
        if (Library.GetRemain() is { } remain) owner.remainLabel.Write(string.Format(CoinShopConst.REMAIN_TEXT, remain));
    }

    public IEnumerator CatchErrorToRetry()
    {
        // A failure in Purchase leaves open whether the store sold anything, so Settle must look
        // for transactions. Buy reaches Verify and Finalize only after the store's step has
        // succeeded.
        if (HasFailed && Phase is PurchasePhase.Purchase or PurchasePhase.Verify or PurchasePhase.Finalize)
            yield return Retry(isPurchasedAtStore: Phase != PurchasePhase.Purchase);
    }

    /// <summary>
    /// A cancel in phase Setup ends quietly, since Settle has already shown its notice. An attempt
    /// that got beyond Setup had a sale to settle, so the next one no longer asks for transactions.
    /// </summary>
    public IEnumerator Retry(bool isPurchasedAtStore)
    {
        var attempt = new Task(Settle(isPurchasedAtStore));
        yield return attempt;
        if (attempt.IsCompleted) yield return Celebrate();
        else if (owner.isClosedPurchaseSystem) yield return ShowClosed();
        else if (!PurchaseStatus.IsSpecifiedPhaseAndState(PurchasePhase.Setup, PurchaseState.Canceled))
            yield return RetryOrGiveUp(isPurchasedAtStore || Phase != PurchasePhase.Setup);
    }

    private IEnumerator Settle(bool isPurchasedAtStore)
    {
        yield return Step(Library.RequestProductDataAsync(), PurchasePhase.Setup);
        // With no known sale and no transaction there is nothing to settle. The state Canceled
        // makes CheckSucceeded show the cancel notice and throw, so the steps below don't run.
        if (!isPurchasedAtStore && !Library.HasTransactions())
        {
            PurchaseStatus.SetState(PurchaseState.Canceled);
            yield return CheckSucceeded(PurchaseState.Canceled, null);
        }

        yield return Step(Library.MultiExecute(), PurchasePhase.Verify);
        yield return Step(Library.FinishPurchaseProductsAsync(), PurchasePhase.Finalize);
    }

    /// <summary>Until the store has said that it sold something, no repetition may end in "purchase complete".</summary>
    public IEnumerator RetryOrGiveUp(bool isPurchasedAtStore = true)
    {
        // From a count of 0, three calls raise it to 1, 2 and 3 and may try again; the fourth
        // resets it and tells the player. The first Retry from CatchErrorToRetry isn't counted, so
        // a failed purchase gets up to four attempts.
        if (owner.retryCount < PurchaseController.RETRY_LIMIT)
        {
            owner.RetryCountUp();
            if (HasFailed) yield return Retry(isPurchasedAtStore);
            yield break;
        }

        owner.RetryCountReset();
        yield return TellOfError(ERROR_TEXT + PURCHASE_REQUEST_RETRY_TEXT, Phase switch
        {
            PurchasePhase.Setup => StatusCode.ANDROID_RETRY_PURCHASE_SETUP_PRODUCT_FAILED,
            PurchasePhase.Verify => StatusCode.ANDROID_RETRY_PURCHASE_UNVERIFIED_DATA_PROCESS_FAILED,
            PurchasePhase.UnFinalize => StatusCode.ANDROID_RETRY_PURCHASE_UNFINALIZE_DATA_PROCESS_FAILED,
            PurchasePhase.Finalize => StatusCode.ANDROID_RETRY_PURCHASE_SETUP_FINALIZE_DATA_PROCESS_FAILED,
            _ => StatusCode.OK,
        });
    }

    /// <summary>It also settles what an earlier run has left unfinished.</summary>
    public IEnumerator RefreshProducts(SceneObject? parent)
    {
        var refresh = new Task(FetchProducts(parent));
        using (DateChangeManager.Instance.Postpone()) yield return refresh;
        // A maintenance has its own page.
        if (refresh.Error?.Exceptions.Any(error => error is IHandledFailure) == true) yield return refresh.OrFail();
        if (!refresh.IsCompleted)
        {
            // The shop waits for this routine, and the notices wait for the shop.
            owner.StartRoutine(owner.isClosedPurchaseSystem ? ShowClosed() : TellOfProductListError());
            yield return refresh.OrFail();
        }

        owner.blockPanel.SetShown(false);
        // Without coin data from the library the balance is fetched from the server; otherwise
        // PlusCoins takes the library's own.
        if (Library.IsReceivedNoCoinData()) owner.SetCoinDataFromUserData();
        else owner.PlusCoins();
        Library.ResetBonusData();
    }

    private IEnumerator FetchProducts(SceneObject? parent)
    {
        yield return owner.CreateCommonWindow(parent);
        yield return CheckOpen();
        yield return Step(Library.RequestProductDataAsync(), PurchasePhase.Setup);
        yield return Step(Library.MultiExecute(), PurchasePhase.Verify);
        yield return Step(Library.ProcessUnfinalizeData(), PurchasePhase.UnFinalize);
        // Begins the new phase before the list is requested, so that a failure there gets the code
        // for GetProductList and not one of the settling above.
        PurchaseStatus.Begin(PurchasePhase.GetProductList);
        yield return Step(Library.RequestProductListAsync(callback: null, errorCallback: null), PurchasePhase.GetProductList);
        // Setup is awaited twice in this routine, so that phase alone doesn't tell which of the
        // two requests failed.
        yield return Step(Library.RequestProductDataAsync(), PurchasePhase.Setup);
    }

    /// <summary>
    /// The code is picked from the phase at the moment of the call, while TellOfError looks at the
    /// state only once it runs.
    /// </summary>
    public IEnumerator TellOfProductListError() => TellOfError(SETUP_ERROR_TEXT, Phase switch
    {
        PurchasePhase.GetProductList => StatusCode.ANDROID_PURCHASE_SETUP_PRODUCT_GAMESERVER_FAILED,
        PurchasePhase.Setup => StatusCode.ANDROID_PURCHASE_SETUP_PRODUCT_FAILED,
        PurchasePhase.Verify => StatusCode.ANDROID_PURCHASE_UNVERIFIED_DATA_PROCESS_FAILED,
        PurchasePhase.UnFinalize => StatusCode.ANDROID_PURCHASE_UNFINALIZE_DATA_PROCESS_FAILED,
        PurchasePhase.Finalize => StatusCode.ANDROID_PURCHASE_SETUP_FINALIZE_DATA_PROCESS_FAILED,
        _ => StatusCode.OK,
    });

    /// <summary>Support knows the failures of computers by the numbers of Android phones.</summary>
    private IEnumerator TellOfError(string text, StatusCode code)
    {
        // Any state but Failed opens no notice. The format D puts the code into the text as a
        // decimal number.
        if (HasFailed)
            yield return owner.OpenPopUp(ERROR_TITLE, text.Replace(REPLACE_ERROR_CODE, $"{code:D}"),
                () => NavigationHelper.AllWindowClose());
    }

    private static IEnumerator ShowClosed()
    {
        using var block = CommonUI.BlockInput();
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return NavigationHelper.WaitAllTransition();
        yield return NavigationHelper.ChangeWindowAsync<PurchaseCloseWindow>(null, CoinShopConst.Closable);
    }

    /// <summary>
    /// Has no yield, so phase and state are set as soon as it is called and only the check runs
    /// later. A closed shop counts as Failed, but in a phase that CatchErrorToRetry doesn't settle.
    /// </summary>
    private IEnumerator CheckOpen()
    {
        PurchaseStatus.SetPhase(PurchasePhase.CheckClose);
        PurchaseStatus.SetState(owner.isClosedPurchaseSystem ? PurchaseState.Failed : PurchaseState.Succeeded);
        return CheckSucceeded(PurchaseStatus.GetState(), null);
    }

    /// <summary>
    /// The end of the work alone doesn't settle the outcome: the state is read only after the wait
    /// for the phase's success or failure.
    /// </summary>
    private IEnumerator Step(IEnumerator work, PurchasePhase phase)
    {
        yield return work;
        yield return PurchaseManager.WaitForPurchaseStatusSuccessOrFailed(phase);
        yield return CheckSucceeded(PurchaseStatus.GetState(), null);
    }

    public IEnumerator CheckSucceeded(PurchaseState state, Action? callback)
    {
        // A cancel shows its notice and then throws just as a failure does, so the callback runs
        // only on success.
        if (state == PurchaseState.Canceled) yield return owner.OpenPurchaseCancelWindow();
        if (state != PurchaseState.Succeeded) throw new PurchaseException();
        callback?.Invoke();
    }
}
