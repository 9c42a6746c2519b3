/*
 * MasterServerList posts to master_server_list, gives the answer to the callback, and passes the
 * error callback through Tell first.
 */
namespace Plovak.Brova.Client.Network.WebAPI.Client;

public partial class RealtimeApiClient
{
    public static ApiCall<MasterServerListApiResponseData> MasterServerList(
        MasterServerListApiRequestData param, Action<MasterServerListApiResponseData>? callback,
        Action<WebApiException>? errorCallback = null) =>
        PostAsync("master_server_list", param, callback, Tell(errorCallback));
}
