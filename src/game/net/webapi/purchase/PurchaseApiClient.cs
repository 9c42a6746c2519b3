/*
 * Posts the purchase actions to the "payment/google" controller. Execute has the server credit a
 * sale, while UnconsumedList and ConsumeComplete clear the server's own record of payments not yet
 * reported consumed. These calls leave PurchaseStatus alone; Purchaser sets it around them.
 */
using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Purchase;

/// <summary>Coin products, and the crediting of what the store has sold.</summary>
public sealed class PurchaseApiClient : GameApiClient<PurchaseApiClient>
{
    public override string ControllerName => "payment/google";

    public static ApiCall<ProductListApiResponseData> ProductList(Action<ProductListApiResponseData>? callback, ApiError? errorCallback) =>
        Post("get_product_list", callback, errorCallback);

    /// <summary>
    /// A purchase credited before can come back as an ordinary answer with status_code
    /// alreadyProcessed, so the callback must check the code before it credits anything.
    /// </summary>
    public static ApiCall<ExecuteApiResponseData> Execute(ExecuteApiRequestData param, Action<ExecuteApiResponseData>? callback,
        ApiError? errorCallback) =>
        Post("execute", param, callback, errorCallback);

    public static ApiCall ConsumeComplete(ConsumeCompleteApiRequestData param, ApiError? errorCallback) =>
        Post("consume_complete", param, errorCallback);

    public static ApiCall<UnconsumedListApiResponseData> UnconsumedList(Action<UnconsumedListApiResponseData>? callback,
        ApiError? errorCallback) =>
        Post("unconsumed_list", callback, errorCallback);

    public static ApiCall<CheckAlertApiResponseData> CheckAlert(CheckAlertApiRequestData param, Action<CheckAlertApiResponseData>? callback,
        ApiError? errorCallback)
    {
        Debug.Log("チェックアラート");
        return Post("check_alert", param, callback, errorCallback);
    }
}
