/*
 * Turns a store purchase into JSON text by copying it, field by field, into a plain carrier that
 * the serializer writes out.
 */
using System.Text.Json;
using Plovak.Brova.Client.Purchase.Billing;

namespace Plovak.Brova.Client.Purchase;

/// <summary>A store purchase as a JSON text holds it.</summary>
public sealed class IABPurchaseData
{
    /// <summary>
    /// System.Text.Json passes over public fields by default, so without IncludeFields the text
    /// would be an empty object.
    /// </summary>
    private static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public string? OrderId, PackageName, ProductId;
    public long PurchaseTime;
    public int PurchaseState;
    public string? DeveloperPayload, PurchaseToken;

    /// <summary>
    /// The JSON keys are the field names as written, since no naming policy is set; renaming a
    /// field changes the text.
    /// </summary>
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

/// <summary>A purchase without the developer's text.</summary>
public sealed class PurchaseData
{
    public string? OrderId, PackageName, ProductId;
    public long PurchaseTime;
    public int PurchaseState;
    public string? PurchaseToken;
}
