using System.Text.Json;

namespace Plovak.Brova.Client.Purchase;

/// <summary>A store purchase as a JSON text holds it.</summary>
public sealed partial class IABPurchaseData
{
    private static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public string? OrderId, PackageName, ProductId;
    public long PurchaseTime;
    public int PurchaseState;
    public string? DeveloperPayload, PurchaseToken;
}

/// <summary>A purchase without the developer's text.</summary>
public sealed class PurchaseData
{
    public string? OrderId, PackageName, ProductId;
    public long PurchaseTime;
    public int PurchaseState;
    public string? PurchaseToken;
}
