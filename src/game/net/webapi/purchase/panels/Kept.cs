/*
 * Fills the rows of the purchase panels from their data records. Both Apply methods reach a row's
 * children by name through PanelRow's Get and Write, and return the row itself so that calls can
 * be chained.
 */
using System.Globalization;

namespace Plovak.Brova.Client.Purchase.Panels;

public partial class AgeRangeNode
{
    public AgeRangeNode Apply(AgeRangeData ageRangeData)
    {
        Object.Name = "AgeRangeNode_" + ageRangeData.age_range_id;
        AgeRangeText = Write("AgeRangeText", ageRangeData.text);
        Get<AgeRangeButton>("AgeRangeButton").RangeId = ageRangeData.age_range_id;
        var handler = World.Current.Scenes.FindObject("UIEventHandler");
        if (handler.Exists())
            Get<Button>("AgeRangeButton").Clicked.Add(handler.GetComponent<UIEventHandler>()!.OnPointerClickAgeRangeButton);
        return this;
    }
}

public partial class PanelRow
{
    /// <summary>
    /// The child and its component must both exist, since callers use the result without a null
    /// test.
    /// </summary>
    protected T Get<T>(string child) where T : class => Object.Find(child)!.GetComponent<T>()!;
    /// <summary>
    /// An assignment yields the assigned value, so the caller gets the text back to keep in its
    /// property.
    /// </summary>
    protected string Write(string child, string text) => Get<Label>(child).Text = text;
}

public partial class ProductNode
{
    public ProductNode Apply(ProductData productData)
    {
        ProductName = Write("ProductName", productData.name);
        // Groups thousands with commas whatever the device's culture: 1200 becomes 1,200, and 0
        // stays 0.
        ProductPrice = Write("ProductPrice", productData.price.ToString("#,0", CultureInfo.InvariantCulture));
        ProductAmount = Write("ProductAmount", productData.amount.ToString(CultureInfo.InvariantCulture));
        Get<TextureWidget>("ProductImage").Texture = BuiltIn.Load<Texture>(productData.image);
        Get<PurchaseButton>("PurchaseButton").ProductId = productData.product_id;
        return this;
    }
}
