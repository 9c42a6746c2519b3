/*
 * Lists the products, turns a signed sale into coins, and warns before a purchase that would cost
 * much. Execute checks the signature, credits the sale and keeps a Payment under its order id;
 * UnconsumedList returns such payments until ConsumeComplete marks them. That Payment is the
 * shared record: Execute finds a repeated sale by it, and LocalStoreController lets a sale be
 * consumed once it exists.
 */
namespace ONYR.Server.Controllers;

/// <summary>Sells coins: the products, the month's cap, and the crediting of what the store has sold.</summary>
public sealed class PaymentGoogleController : Controller
{
    public ProductListApiResponseData GetProductList()
    {
        // Without a birth year the answer is this status alone, with no products.
        if (Status.birthYear is null) return new() { status_code = (int)getProductListStatusCode.ageAuthError };
        // Where the player has no cap, the subtraction gives none as well.
        return new()
        {
            status_code = (int)getProductListStatusCode.succeeded,
            remain = SpendingCap.Of(Status) - Spent(),
            product_list = [.. Products.All.Select(CountPurchases)],
        };
    }

    /// <summary>However often a sale comes in, it is credited once.</summary>
    public ExecuteApiResponseData Execute(ExecuteApiRequestData request)
    {
        var store = StoreKey.Of(Store);
        if (store.Read(request.signed_data, request.signature) is not { } sale)
            throw new Refusal((long)ErrorCode.Purchase.ParameterError, "The store didn't sign this.");
        var product = Products.Find(sale.ProductId)
            ?? throw new Refusal((long)ErrorCode.Purchase.ExecutionError, "There is no such product.");
        // The answer reads these balances after AddCoins has run, so AddCoins must change this
        // object and not put another in its place.
        var coins = Status.coin_data!;
        // This stays as it is when the player's own sale comes in again: the answer then has the
        // present balances and no bonus, and no coins are added.
        var status = executeStatusCode.alreadyProcessed;
        PurchaseReceiveBonusData? bonus = null;
        // The owner is looked up among all players, so an order credited to one can't be credited
        // to another. For a new order, a store that signs here must also have the sale under this
        // player; Consume doesn't remove it before it is credited, so it is still there at this
        // point.
        if (Store.OwnerOf<Payment>(sale.OrderId) is { } owner)
        {
            if (owner != Player.Id) throw new Refusal((long)ErrorCode.Purchase.ProcessedError, "Another player has it.");
        }
        else if (store.CanSign && Store.Find<StorePurchase>(Player.Id, sale.OrderId) is null)
            throw new Refusal((long)ErrorCode.Purchase.ProcessedError, "It was sold to another player.");
        else
        {
            status = executeStatusCode.succeeded;
            Owned.AddCoins(product.amount, product.bonus);
            if (LuckyBoxes.Of(product) is { } box) bonus = new LuckyBoxes(Store, Player.Id).Open(box);
            // From here on the order counts as credited. The signed text and its signature are
            // kept as they came, because UnconsumedList hands them out again.
            Store.Save(new Payment
            {
                OrderId = sale.OrderId,
                ProductId = sale.ProductId,
                Price = product.price,
                At = Clock.Now,
                SignedData = request.signed_data!,
                Signature = request.signature!,
            }, Player.Id, sale.OrderId);
        }
        return new()
        {
            status_code = (int)status,
            order_id = sale.OrderId,
            product = CountPurchases(product),
            coin = new() { payment = coins.payment, free = coins.free },
            receive_bonus = bonus,
        };
    }

    public UnconsumedListApiResponseData UnconsumedList() => new()
    {
        UnconsumedPayments = [.. Store.All<Payment>(Player.Id).Where(payment => !payment.IsConsumed)
            .Select(payment => new UnconsumedPaymentsData
            {
                order_id = payment.OrderId, signature = payment.Signature, signed_data = payment.SignedData,
            })],
    };

    public void ConsumeComplete(ConsumeCompleteApiRequestData request)
    {
        var payment = Store.Find<Payment>(Player.Id, request.order_id ?? "")
            ?? throw new Refusal((long)ErrorCode.ConsumeComplete.ParameterError, "There is no such payment.");
        // The payment is marked and not deleted, since Execute needs it to recognise the order if
        // it comes in again.
        payment.IsConsumed = true;
        Store.Save(payment, Player.Id, payment.OrderId);
    }

    public CheckAlertApiResponseData CheckAlert(CheckAlertApiRequestData request)
    {
        var product = Products.Find(request.product_id)
            ?? throw new Refusal((long)ErrorCode.purchaseAlert.ExecutionError, "There is no such product.");
        var spent = Spent();
        // The first case that fits decides. With a threshold of 100, a cap of 300 and a price of
        // 50: 40 spent gives None (90), 60 gives PassesThreshold (110), 120 gives
        // IsBeyondThreshold, and 260 gives PassesCap (310), even for players who want no alert.
        // Exactly 100 spent is still PassesThreshold. A cap that is none is never passed.
        var warning = spent + product.price > SpendingCap.Of(Status) ? PurchaseWarning.PassesCap
            : !Player.WantsSpendingAlert || spent + product.price <= SpendingCap.AlertFrom ? PurchaseWarning.None
            : spent > SpendingCap.AlertFrom ? PurchaseWarning.IsBeyondThreshold
            : PurchaseWarning.PassesThreshold;
        return new() { display_alert_type = (int)warning, threshold = SpendingCap.AlertFrom };
    }

    private int Spent() => SpendingCap.Spent(Store, Player.Id);

    /// <summary>
    /// Makes a copy, because user_execute_number belongs to one player while the product is the
    /// same for all.
    /// </summary>
    private ProductData CountPurchases(ProductData product) => new()
    {
        item_id = product.item_id,
        product_id = product.product_id,
        name = product.name,
        amount = product.amount,
        bonus = product.bonus,
        price = product.price,
        image = product.image,
        limit_number = product.limit_number,
        start_time = product.start_time,
        end_time = product.end_time,
        layout_type_id = product.layout_type_id,
        user_execute_number = Products.TimesBought(Store, Player.Id, product),
    };
}
