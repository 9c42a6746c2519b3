/*
 * Provides canned answers for the shop, payment and birth date calls, matched by the names in the
 * attributes: empty product lists, an alert with nothing filled in, and January 1990 as the birth
 * date.
 */
using Plovak.Brova.Client.Purchase;

namespace Plovak.Brova.Client.Network.WebAPI.Diagnostics;

[WebApiDebug("shop")]
public sealed class ShopApiClientDebug
{
    [WebApiDebugData("product_list")]
    public static ProductListResponseData ProductList() => new() { products = [] };
}

[WebApiDebug("payment/google")]
public sealed class PurchaseApiClientDebug
{
    [WebApiDebugData("get_product_list")]
    public static ProductListApiResponseData ProductList() => new() { status_code = 1, product_list = [] };

    [WebApiDebugData("check_alert")]
    public static CheckAlertApiResponseData CheckAlert() => new();
}

[WebApiDebug("auth")]
public sealed class AgeAuthenticationApiClientDebug
{
    [WebApiDebugData("birthdate")]
    public static BirthDateApiResponseData BirthDate() => new() { status_code = 1, year = 1990, month = 1 };
}
