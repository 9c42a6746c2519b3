/*
 * Reads and writes the server's flag for the spending warning under "payment/setting". Neither
 * call touches PurchaseStatus, so the outcome shows only in the callbacks and the returned
 * ApiCall.
 */
using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Purchase;

/// <summary>Whether the player wants to be warned when a month becomes expensive.</summary>
public sealed class PurchaseAlertApiClient : GameApiClient<PurchaseAlertApiClient>
{
    public override string ControllerName => "payment/setting";

    public static ApiCall<GetAlertFlagResponseData> GetAlertFlag(Action<GetAlertFlagResponseData>? callback, ApiError? errorCallback) =>
        Post("get_alert_flag", callback, errorCallback);

    public static ApiCall SetAlertFlag(SetAlertFlagRequestData param, ApiError? errorCallback) =>
        Post("set_alert_flag", param, errorCallback);
}
