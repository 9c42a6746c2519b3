namespace ONYR.Server;

/// <summary>The coin products on sale.</summary>
internal static class Products
{
    public static readonly IReadOnlyList<ProductData> All =
    [
        Make(1, "coin_0060", 60, 0, 120),
        Make(2, "coin_0250", 240, 10, 480),
        Make(3, "coin_0530", 490, 40, 980),
        Make(4, "coin_1650", 1500, 150, 3000),
        Make(5, "coin_2750", 2450, 300, 4900),
        Make(6, "coin_5800", 5000, 800, 10000),
    ];

    public static ProductData? Find(string? id) => All.FirstOrDefault(product => product.product_id == id);

    private static ProductData Make(int id, string productId, int coins, int bonus, int price) => new()
    {
        item_id = id,
        product_id = "onyr." + productId,
        name = $"小判{coins + bonus}枚",
        amount = coins,
        bonus = bonus,
        price = price,
        image = $"coin_shop_{id}",
    };
}
