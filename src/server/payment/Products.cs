using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.Server;

/// <summary>The coin products on sale, in the order of the shop.</summary>
internal static class Products
{
    public static readonly IReadOnlyList<ProductData> All =
    [
        Box(101, "luckybox_07", "七日の福袋", 120, 480, LayoutType.CAMPAIGN_BANNER_S),
        Coins(1, "coin_0060", 60, 0, 120),
        Coins(2, "coin_0250", 240, 10, 480),
        Coins(3, "coin_0530", 490, 40, 980),
        Coins(4, "coin_1650", 1500, 150, 3000),
        Coins(5, "coin_2750", 2450, 300, 4900),
        Coins(6, "coin_5800", 5000, 800, 10000),
        Box(102, "luckybox_30", "三十日の福袋", 300, 980, LayoutType.CAMPAIGN_BANNER_L),
    ];

    public static ProductData? Find(string? id) => All.FirstOrDefault(product => product.product_id == id);

    private static ProductData Coins(int id, string productId, int coins, int bonus, int price) => new()
    {
        item_id = id,
        product_id = "onyr." + productId,
        name = $"宝玉{coins + bonus}個",
        amount = coins,
        bonus = bonus,
        price = price,
        image = $"coin_shop_{id}",
    };

    /// <summary>The table of lucky boxes names the product by its id.</summary>
    private static ProductData Box(int id, string productId, string name, int coins, int price, LayoutType layout)
    {
        var box = Coins(id, productId, coins, 0, price);
        (box.name, box.limit_number, box.layout_type_id) = (name, 1, (int)layout);
        return box;
    }
}
