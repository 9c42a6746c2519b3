namespace Plovak.Brova.Client.Purchase;

/// <summary>One coin product of the server's list.</summary>
public sealed class ProductData
{
    public int item_id;

    /// <summary>The store's id of the product.</summary>
    public string product_id = "";
    public string name = "";
    public int amount;
    public int bonus;

    /// <summary>In yen.</summary>
    public int price;
    public string image = "";

    /// <summary>How often a player may buy it; none for no limit.</summary>
    public int? limit_number;
    public string start_time = "";
    public string end_time = "";
    public int user_execute_number;
    public int layout_type_id;
}

/// <summary>A balance of paid and free coins.</summary>
public sealed class Coin
{
    public int payment;
    public int free;
}

public sealed class PurchaseReceiveBonusData
{
    public int bonus_type_id;
    public int bonus_id;
    public bool possession_max_count_flag;
}

public sealed class ProductListApiResponseData : ApiResponseDataBase
{
    /// <summary>What the player may still spend this month, in yen; none when there is no cap.</summary>
    public int? remain;
    public ProductData[]? product_list;
    public int status_code;
}

public sealed class ExecuteApiRequestData : ApiRequestDataBase
{
    public string? signature;

    /// <summary>The store's purchase data, unchanged.</summary>
    [System.ComponentModel.DataAnnotations.MaxLength(8 * 1024)] public string? signed_data;
}

public sealed class ExecuteApiResponseData : ApiResponseDataBase
{
    public string? order_id;
    public ProductData? product;
    public Coin? coin;
    public int status_code;
    public PurchaseReceiveBonusData? receive_bonus;
}

public sealed class UnconsumedListApiResponseData : ApiResponseDataBase
{
    public UnconsumedPaymentsData[]? UnconsumedPayments;
}

/// <summary>A payment that the server knows and that was never reported consumed.</summary>
public sealed class UnconsumedPaymentsData
{
    public string? order_id;

    /// <summary>Nobody reads this and the next at present.</summary>
    public string? signature;
    public string? signed_data;
}

public sealed class ConsumeCompleteApiRequestData : ApiRequestDataBase
{
    public string? order_id;
}
