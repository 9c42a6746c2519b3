/*
 * Answers store requests through the local server and reports their ends to Listener. Queries,
 * sales and consumptions go through Ask, which runs the call as a routine on the host and picks
 * the success or failure callback. A purchase passes from PurchaseProduct, with a dialog where one
 * can be shown, to Sell and then Sold, which may check the signature before it tells the outcome.
 * Set Listener before Initialize, since events without a listener are dropped.
 */
using System.Security.Cryptography;
using System.Text;
using ONYR.Libraries.Purchase;

namespace Plovak.Brova.Client.Purchase.Billing;

/// <summary>Stands in for a phone's store: the local server sells without money. The host runs its requests.</summary>
public sealed class LocalStoreBilling(Component host) : IBilling
{
    /// <summary>
    /// Must differ from StoreListener.CANCEL_RESPONSE_CODE, or the listener would take a failure
    /// for a cancelled purchase.
    /// </summary>
    private const int Failed = -1;
    private const string Question = "{0}を購入しますか？\n価格：￥{1}\n\n※本物のお金はかかりません";

    private string publicKey = "";
    private bool verifies;

    public IBillingListener? Listener { get; set; }

    public void Initialize(string publicKey)
    {
        this.publicKey = publicKey;
        Listener?.BillingSupportedEvent();
    }

    public void SetAutoVerifySignatures(bool isOn) => verifies = isOn;

    /// <summary>
    /// The arrays are copied into new lists, null becoming an empty one; StoreListener keeps the
    /// purchases list and changes it later.
    /// </summary>
    public void QueryInventory(string[] productIds) => Ask(LocalStoreApiClient.GetInventory(productIds),
        answer => Listener?.QueryInventorySucceededEvent([.. answer.purchases ?? []], [.. answer.products ?? []]),
        error => Listener?.QueryInventoryFailedEvent(error));

    /// <summary>As every store does, it asks before it sells.</summary>
    public void PurchaseProduct(string productId, string developerPayload)
    {
        // Programs without windows have nobody to ask.
        if (PurchaseController.FindProductData(productId) is { } product && CommonUI.Validation()) host.StartRoutine(AskPlayer());
        else Sell(productId, developerPayload);

        IEnumerator AskPlayer()
        {
            // Set only by the YES callback, so a dialog that ends otherwise counts as called off.
            var isAgreed = false;
            yield return Dialogs.AskAsync(
                string.Format(Question, product.name, product.price), CommonWindowButtonSetting.Kind.YES, () => isAgreed = true);
            if (isAgreed) Sell(productId, developerPayload);
            else Listener?.PurchaseFailedEvent("The player has thought better of it.", StoreListener.CANCEL_RESPONSE_CODE);
        }
    }

    private void Sell(string productId, string developerPayload) =>
        Ask(LocalStoreApiClient.Buy(productId, developerPayload), answer => Sold(answer.purchase!), error =>
            Listener?.PurchaseFailedEvent(error, Failed));

    public void ConsumeProducts(params string[] productIds)
    {
        // Each product gets its own request and its own event: three products end in three events.
        foreach (var productId in productIds)
            Ask(LocalStoreApiClient.Consume(productId),
                answer => Listener?.ConsumePurchaseSucceededEvent(answer.purchase!),
                error => Listener?.ConsumePurchaseFailedEvent(error));
    }

    private void Ask<T>(ApiCall<T> call, Action<T> succeeded, Action<string> failed) where T : class, IApiResponseData, new()
    {
        host.StartRoutine(Steps());

        IEnumerator Steps()
        {
            // The finally block also runs if the enumerator is disposed at this yield, so a call
            // cut short here is still reported.
            try { yield return call; }
            finally
            {
                if (call.Succeeded) succeeded(call.Response);
                else failed(call.Error?.Message ?? "The store gave no answer.");
            }
        }
    }

    private void Sold(StorePurchase purchase)
    {
        Listener?.PurchaseCompleteAwaitingVerificationEvent(purchase.OriginalJson, purchase.Signature);
        // IsSigned runs only when verification is on and a key is set; the earlier tests
        // short-circuit, so an absent key is not imported.
        if (!verifies || publicKey == "" || IsSigned(purchase)) Listener?.PurchaseSucceededEvent(purchase);
        else Listener?.PurchaseFailedEvent("The store's signature is wrong.", Failed);
    }

    private bool IsSigned(StorePurchase purchase)
    {
        // The key is the base64 form of a SubjectPublicKeyInfo. The signature covers the UTF-8
        // bytes of OriginalJson, so that text must stay exactly as it was signed.
        using var key = RSA.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
        return key.VerifyData(Encoding.UTF8.GetBytes(purchase.OriginalJson), Convert.FromBase64String(purchase.Signature),
            HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
    }
}
