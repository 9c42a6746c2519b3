/*
 * Fills a hand-built shop row with one product and reads the labels and the purchase button back.
 * It pins that 12000 is shown grouped as 12,000, that zero stays a visible 0, and that the button
 * carries the product's id.
 */
using ONYR.Engine;
using ONYR.Testing;
using Plovak.Brova.Client.Purchase;
using Plovak.Brova.Client.Purchase.Panels;
using Xunit;

namespace ONYR.Tests;

public sealed class PurchasePanelTests
{
    [Theory]
    [InlineData(12000, "12,000")]
    [InlineData(0, "0")]
    public void ARowShowsItsProduct(int price, string shown)
    {
        using var world = new HeadlessWorld();
        var row = new SceneObject("Row");
        // Text below finds each label by its child's name, so a name changed here makes that
        // lookup come back null and the test break before it compares anything.
        foreach (var label in new[] { "ProductName", "ProductPrice", "ProductAmount" }) new SceneObject(label, row).AddComponent<Label>();
        new SceneObject("ProductImage", row).AddComponent<TextureWidget>();
        new SceneObject("PurchaseButton", row).AddComponent<PurchaseButton>();
        new ProductNode(row, new SceneObject("List"))
            .Apply(new() { product_id = "a", name = "宝玉", amount = 60, price = price, image = "none" });
        Assert.Equal(("宝玉", shown, "60", "a"), (Text("ProductName"), Text("ProductPrice"), Text("ProductAmount"),
            row.Find("PurchaseButton")!.GetComponent<PurchaseButton>()!.ProductId));

        string Text(string name) => row.Find(name)!.GetComponent<Label>()!.Text;
    }
}
