/*
 * Passes single steps of a purchase on to the library or to the chains. The void methods start
 * their routine on the controller and return at once, so their caller learns nothing of the
 * outcome.
 */
using Plovak.Brova.Client.Purchase;
using static ONYR.Libraries.Purchase.PurchaseErrorConst;

namespace ONYR.Libraries.Purchase;

public partial class PurchaseController
{
    public IEnumerator Setup() => Library.Setup();
    public IEnumerator StartAgeAuth(Func<IEnumerator> openPanel) => Library.StartAgeAuthentication(openPanel);
    public Task OpenOverTimeWindow() => OpenPopUp(ERROR_TITLE, TIME_OVER_ERROR_TEXT, null);
    public IEnumerator CheckSucceeded(PurchaseState state, Action? callback = null) => chains.CheckSucceeded(state, callback);
    public void CatchErrorToRetry() => StartRoutine(chains.CatchErrorToRetry());
    public void RetryFromStoreRequest(bool isPurchasedAtStore) => StartRoutine(chains.Retry(isPurchasedAtStore));
    /// <summary>
    /// Counts against RETRY_LIMIT from the first attempt on, unlike RetryFromStoreRequest, and
    /// takes it that the store has sold something.
    /// </summary>
    public void OnErrorRetryFromStoreRequest() => StartRoutine(chains.RetryOrGiveUp());
    public void OnErrorGetProductList() => StartRoutine(chains.TellOfProductListError());
}

public static partial class PurchaseErrorConst
{
    public const string PURCHASE_RETRY_TEXT = "完了していない購入があります";
    public const string PURCHASE_DEFERRED_TEXT = "承認されていない購入があります";
}
