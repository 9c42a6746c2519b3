/*
 * Fills one row of the coin products from a ProductData. The PanelRow constructor first sizes the
 * row by ProductImage; Apply then writes the texts, which the properties keep, loads the picture
 * and hands the product id to the PurchaseButton.
 */
namespace Plovak.Brova.Client.Purchase.Panels;

/// <summary>The row of a coin product.</summary>
public sealed class ProductNode(SceneObject obj, SceneObject parent) : PanelRow(obj, parent, "ProductImage")
{
    public string ProductName { get; private set; } = "";
    public string ProductPrice { get; private set; } = "";
    public string ProductAmount { get; private set; } = "";

    public ProductNode Apply(ProductData productData)
    {
        ProductName = Write("ProductName", productData.name);
        // Groups thousands by the current culture: where the separator is a comma, 1200 becomes
        // 1,200.
        ProductPrice = Write("ProductPrice", productData.price.ToString("#,0"));
        ProductAmount = Write("ProductAmount", productData.amount.ToString());
        Get<TextureWidget>("ProductImage").Texture = BuiltIn.Load<Texture>(productData.image);
        Get<PurchaseButton>("PurchaseButton").ProductId = productData.product_id;
        return this;
    }
}

/// <summary>Knows what it buys.</summary>
public sealed class PurchaseButton : CaptionedButton
{
    public string ProductId { get; set; } = "";
}
