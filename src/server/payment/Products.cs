using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.Server;

/// <summary>The coin products on sale, in the order of the shop.</summary>
internal static class Products
{
    public static ProductData[] All =>
    [
        Box(101, "luckybox_07", "七日の福袋", 120, 480, LayoutType.CAMPAIGN_BANNER_S),
        OfTheMonth(),
        Limited(Coins(7, "coin_first", 60, 60, 120, picture: 1), "はじめての宝玉", 1),
        Coins(1, "coin_0060", 60, 0, 120),
        Coins(2, "coin_0250", 240, 10, 480),
        Coins(3, "coin_0530", 490, 40, 980),
        Coins(4, "coin_1650", 1500, 150, 3000),
        Coins(5, "coin_2750", 2450, 300, 4900),
        Coins(6, "coin_5800", 5000, 800, 10000),
        Box(102, "luckybox_30", "三十日の福袋", 300, 980, LayoutType.CAMPAIGN_BANNER_L),
    ];

    public static ProductData? Find(string? id) => All.FirstOrDefault(product => product.product_id == id);

    /// <summary>Counts what goes against the product's limit. A lucky box does so for as long as it has something to give.</summary>
    public static int TimesBought(Store store, long player, ProductData product) =>
        LuckyBoxes.Of(product) is { } box ? new LuckyBoxes(store, player).IsRunning(box) ? 1 : 0
            : (product.end_time.Length > 0 ? SpendingCap.ThisMonth(store, player) : store.All<Payment>(player))
                .Count(payment => payment.ProductId == product.product_id);

    private static ProductData Coins(int id, string productId, int coins, int bonus, int price, int? picture = null) => new()
    {
        item_id = id,
        product_id = "onyr." + productId,
        name = $"宝玉{coins + bonus}個",
        amount = coins,
        bonus = bonus,
        price = price,
        image = $"coin_shop_{picture ?? id}",
    };

    private static ProductData Limited(ProductData product, string name, int times, LayoutType layout = LayoutType.ICON)
    {
        (product.name, product.limit_number, product.layout_type_id) = (name, times, (int)layout);
        return product;
    }

    /// <summary>The table of lucky boxes names the product by its id.</summary>
    private static ProductData Box(int id, string productId, string name, int coins, int price, LayoutType layout) =>
        Limited(Coins(id, productId, coins, 0, price), name, 1, layout);

    /// <summary>Its offer ends with the month, and the next month brings it again.</summary>
    private static ProductData OfTheMonth()
    {
        var offer = Limited(Coins(103, "coin_month", 300, 0, 480), "今月の宝玉", 2, LayoutType.CAMPAIGN_BANNER_S);
        var first = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        (offer.start_time, offer.end_time) =
            (DateTimeHelper.ToStringFull(first), DateTimeHelper.ToStringFull(first.AddMonths(1).AddSeconds(-1)));
        return offer;
    }
}
