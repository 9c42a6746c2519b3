namespace Plovak.Brova.Client.AssetBundle;

/// <summary>What every error callback of the package library receives.</summary>
public enum AssetBundleErrorCode
{
    DOWNLOAD_TIMEOUT = 1001,
    DOWNLOAD_FILE_NOT_FOUND = 1002,
    DOWNLOAD_OTHER_ERROR = 1003,
    LOAD_TIMEOUT = 1004,
    LOAD_FILE_NOT_FOUND = 1005,
    LOAD_ASSET_NOT_FOUND = 1006,
    LOAD_CRC_INVALID = 1007,
    DECOMPRESSION_FAILED = 1008,
    FILE_IO_FAILED = 1009,
    DOWNLOAD_LIST_VERSION_API_ERROR = 1010,
    OTHER_ERRORS = 1099,
    UNKNOWN = 9999,
}

public static partial class AssetBundleErrorCodeUtility
{
    public static AssetBundleErrorCode GetAssetBundleErrorCode(int httpStatusCode) => httpStatusCode switch
    {
        404 => AssetBundleErrorCode.DOWNLOAD_FILE_NOT_FOUND,
        408 or 504 => AssetBundleErrorCode.DOWNLOAD_TIMEOUT,
        _ => AssetBundleErrorCode.DOWNLOAD_OTHER_ERROR,
    };

    /// <summary>The code of a request that is over without success, and what to tell about it.</summary>
    internal static (AssetBundleErrorCode Code, string Message) Of(HttpRequest request)
    {
        var code = GetAssetBundleErrorCode(request.StatusCode);
        return (code, request.TransportError ?? code.ToString());
    }

    internal static bool HasSucceeded(this HttpRequest request) => request is { TransportError: null, StatusCode: 200 };
}
