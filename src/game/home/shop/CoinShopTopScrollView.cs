/*
 * Creates a row for each product under the table. Setup only adds rows, so Release has to destroy
 * the old ones before it runs again.
 */
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>The column of products.</summary>
public sealed class CoinShopTopScrollView : ComponentBase
{
    [Authored] private ScrollView ItemScrollView { get; set; } = null!;
    [Authored] private Table ItemTable { get; set; } = null!;
    [Authored] private SceneObject ItemResource { get; set; } = null!;

    public void Setup(ProductData[] products)
    {
        foreach (var product in products) Util.Instantiate<CoinShopTopItem>(ItemResource, ItemTable.SceneObject).Setup(product);
        // Needs all rows in place, and the scroll position is reset only after the layout.
        ItemTable.LayOut();
        ItemScrollView.ResetPosition();
    }

    public void Release() => ItemTable.SceneObject.DestroyChildren();
}
