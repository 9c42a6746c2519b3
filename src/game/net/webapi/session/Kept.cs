namespace Plovak.Brova.Client.Runtime;

public static partial class DeviceInfo
{
    public static bool IsGreaterThanVersion(int version) => device.IsGreaterThanVersion(version);
}

public partial class UserContext
{
    public static string DeviceToken => Held("DeviceToken").DeviceToken;

    /// <summary>In groups of 8, 4, 4, 4 and 12 digits.</summary>
    public static string UUID
    {
        get
        {
            var id = Held("UUID").Uuid;
            return $"{id[..8]}-{id[8..12]}-{id[12..16]}-{id[16..20]}-{id[20..]}";
        }
    }

    /// <summary>The headers that a client would send, for pages of the server.</summary>
    public static Dictionary<string, string>? GetHttpRequestHeader(string? apiClientName) => apiClientName switch
    {
        "auth" => AuthApiClient.GetHttpRequestHeader(),
        "backup" => BackupApiClient.GetHttpRequestHeader(),
        _ => null,
    };

    /// <summary>This device's sign-up facts, readable for the server only.</summary>
    public static string CreateXApplicationRestoreInfo() => AuthApiClient.CreateXApplicationRestoreInfo(DescribeDevice(CreateUUID()));
}
