namespace Plovak.Brova.Client.Purchase.Panels;

/// <summary>The row of a coin product.</summary>
public sealed partial class ProductNode(SceneObject obj, SceneObject parent) : PanelRow(obj, parent, "ProductImage")
{
    public string ProductName { get; private set; } = "";
    public string ProductPrice { get; private set; } = "";
    public string ProductAmount { get; private set; } = "";
}

/// <summary>Knows what it buys.</summary>
public sealed class PurchaseButton : CaptionedButton
{
    public string ProductId { get; set; } = "";
}
