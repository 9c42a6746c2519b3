namespace Plovak.Brova.Client.Purchase;

/// <summary>A purchase as the ad measurement wants to know it.</summary>
public sealed record AdPurchaseEvent(string Name, int PointId, float Amount, string Currency)
{
    public string? UserId { get; init; }
    public string? OrderId { get; init; }
    public string? ItemName { get; init; }
    public string? Sku { get; init; }
    public int Quantity { get; init; }
}

/// <summary>Measures which advertisements brought buyers. Nobody does on a desktop.</summary>
public static partial class AdMeasurement
{
    [PerWorld] public static partial Action<AdPurchaseEvent>? TrackPurchase { get; set; }
}
