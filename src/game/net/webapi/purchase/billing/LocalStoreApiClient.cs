/*
 * Builds the calls that LocalStoreBilling makes to the local server: listing the inventory, buying
 * and consuming. Each is a Post with its own action name, a request record and Quietly, and the
 * caller runs the returned ApiCall and reads the typed response.
 */
namespace Plovak.Brova.Client.Purchase.Billing;

/// <summary>The stand-in store of the local server.</summary>
public sealed class LocalStoreApiClient : BaseAPI<LocalStoreApiClient>
{
    public override string ControllerName => "local_store";

    public static ApiCall<InventoryResponseData> GetInventory(string[] productIds) =>
        Post<InventoryResponseData>("get_inventory", new InventoryRequestData { product_ids = productIds }, null, Quietly);

    public static ApiCall<SaleResponseData> Buy(string productId, string developerPayload) =>
        Post<SaleResponseData>("buy", new BuyRequestData { product_id = productId, developer_payload = developerPayload }, null, Quietly);

    /// <summary>
    /// Shares the request record of Buy but leaves developer_payload null.
    /// </summary>
    public static ApiCall<SaleResponseData> Consume(string productId) =>
        Post<SaleResponseData>("consume", new BuyRequestData { product_id = productId }, null, Quietly);

    /// <summary>The store tells its failures by its events, not in a window.</summary>
    private static bool Quietly(WebApiException _) => false;
}

public sealed class InventoryRequestData : ApiRequestDataBase
{
    /// <summary>
    /// ObjectPacker keys a record by its field names, so renaming a field changes its key unless
    /// JsonPropertyName keeps the old one.
    /// </summary>
    public string[]? product_ids;
}

public sealed class InventoryResponseData : ApiResponseDataBase
{
    public StorePurchase[]? purchases;
    public StoreProduct[]? products;
}

public sealed class BuyRequestData : ApiRequestDataBase
{
    public string? product_id;
    public string? developer_payload;
}

public sealed class SaleResponseData : ApiResponseDataBase
{
    public StorePurchase? purchase;
}
