using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Network.WebAPI.Client;

/// <summary>Asks which list of asset packages is current.</summary>
public sealed class AssetApiClient : ApplicationApiClient<AssetApiClient>
{
    public override string ControllerName => "asset";

    /// <summary>The package manager decides about retries, and so may keep the general handling away.</summary>
    public static ApiCall<VersionApiResponseData> Version(VersionApiRequestData param, Action<VersionApiResponseData>? callback,
        ApiError? onError = null) =>
        PostAsync<VersionApiResponseData>("version", param, response =>
        {
            response.ListVersion = ListVersions.Normalise(response.ListVersion);
            callback?.Invoke(response);
        }, onError, headerItems: ClaimUser());
}

public sealed class VersionApiRequestData : ApiRequestDataBase
{
    public string? PlatformType;
    public string? AppVersion;
}

public sealed class VersionApiResponseData : ApiResponseDataBase
{
    public string? ListVersion;
}
