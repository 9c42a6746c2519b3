namespace ONYR.Server.Storage;

/// <summary>A sale of the store that the server has credited. Its id is the store's order id.</summary>
[Stored("Payment")]
public sealed class Payment
{
    public string OrderId { get; set; } = "";
    public string ProductId { get; set; } = "";
    public int Price { get; set; }
    public DateTime At { get; set; }
    public string SignedData { get; set; } = "";
    public string Signature { get; set; } = "";

    /// <summary>The client has reported that the store has let go of it.</summary>
    public bool IsConsumed { get; set; }
}
