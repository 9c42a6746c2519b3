using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Network.WebAPI.Client;

/// <summary>Asks where the room service runs.</summary>
public sealed partial class RealtimeApiClient : GameApiClient<RealtimeApiClient>
{
    public override string ControllerName => "realtime";
}

public sealed class MasterServerListApiRequestData : ApiRequestDataBase;

public sealed class MasterServerListApiResponseData : ApiResponseDataBase
{
    public string[]? IpAddressList;
}
