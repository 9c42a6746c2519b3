using System.Text.Json;

namespace ONYR.Server.Controllers;

/// <summary>Stands in for a phone's store: it sells the products without money, and keeps each sale until it is consumed.</summary>
public sealed class LocalStoreController : Controller
{
    public InventoryResponseData GetInventory(InventoryRequestData request) => new()
    {
        purchases = [.. Store.All<StorePurchase>(Player.Id)],
        products =
            [.. (request.product_ids ?? []).Where(id => Products.Find(id) is not null).Select(id => new StoreProduct { ProductId = id })],
    };

    [Limited(atOnce: 60, anHour: 120)]
    public SaleResponseData Buy(BuyRequestData request)
    {
        var key = StoreKey.Of(Store);
        if (!key.CanSign) throw new Refusal(Refusal.Unknown, "Another store sells here.");
        var product = Products.Find(request.product_id) ?? throw new Refusal(Refusal.BadRequest, "There is no such product.");

        // What is sold must be credited, so this is the last place to refuse it. A cap or a number that is none is never exceeded.
        var unsettled = Store.All<StorePurchase>(Player.Id).FindAll(sale => !IsCredited(sale));
        var spent = SpendingCap.Spent(Store, Player.Id) + unsettled.Sum(sale => Products.Find(sale.ProductId)?.price ?? 0);
        Refusal.Unless(Status.birthYear is not null, "The player's age isn't known.");
        Refusal.Unless(!(spent + product.price > SpendingCap.Of(Status)), "The month's cap would be passed.");
        var times = Products.TimesBought(Store, Player.Id, product) + unsettled.Count(sale => sale.ProductId == product.product_id);
        Refusal.Unless(!(times >= product.limit_number), "The player has bought it as often as it is sold.");
        var sale = new StorePurchase
        {
            ProductId = request.product_id!,
            OrderId = "ONYR-" + Guid.NewGuid().ToString("N"),
            PackageName = "onyr.local",
            PurchaseTime = Clock.UtcNow.ToUnixTimeMilliseconds(),
            DeveloperPayload = request.developer_payload ?? "",
            PurchaseToken = Guid.NewGuid().ToString("N"),
        };
        sale.OriginalJson = JsonSerializer.Serialize(sale, StoreKey.Format);
        sale.Signature = key.Sign(sale.OriginalJson);
        Store.Save(sale, Player.Id, sale.OrderId);
        return new() { purchase = sale };
    }

    /// <summary>A sale that was forgotten before it is credited would count against no cap, and could be credited all the same.</summary>
    public SaleResponseData Consume(BuyRequestData request)
    {
        var sale = Store.All<StorePurchase>(Player.Id).Find(sale => sale.ProductId == request.product_id && IsCredited(sale))
            ?? throw new Refusal(Refusal.BadRequest, "Nothing is left to consume.");
        Store.Delete<StorePurchase>(Player.Id, sale.OrderId);
        return new() { purchase = sale };
    }

    private bool IsCredited(StorePurchase sale) => Store.Find<Payment>(Player.Id, sale.OrderId) is not null;
}
