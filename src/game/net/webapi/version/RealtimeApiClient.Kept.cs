/*
 * Posts to the "realtime" controller and gives the caller the answer with its list of addresses.
 * The caller's error callback goes through Tell before it is handed to PostAsync.
 */
using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Network.WebAPI.Client;

/// <summary>Asks where the room service runs.</summary>
public sealed class RealtimeApiClient : GameApiClient<RealtimeApiClient>
{
    public override string ControllerName => "realtime";

    public static ApiCall<MasterServerListApiResponseData> MasterServerList(
        MasterServerListApiRequestData param, Action<MasterServerListApiResponseData>? callback,
        Action<WebApiException>? errorCallback = null) =>
        PostAsync("master_server_list", param, callback, Tell(errorCallback));
}

/// <summary>
/// Adds no fields of its own to the base request.
/// </summary>
public sealed class MasterServerListApiRequestData : ApiRequestDataBase;

public sealed class MasterServerListApiResponseData : ApiResponseDataBase
{
    /// <summary>
    /// May be null, so a callback must check it before walking the list.
    /// </summary>
    public string[]? IpAddressList;
}
