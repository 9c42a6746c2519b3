/*
 * Turns an error code of the asset bundle client into a failure that the error dialog can show.
 * Both constructors find the status code through the same table lookup; they differ only in who
 * chooses the buttons, the base class or the caller.
 */
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.Exceptions;

/// <summary>An asset package could not be fetched or read.</summary>
public sealed class AssetBundleException : ExceptionBase
{
    /// <summary>
    /// A code without an entry still works, but shows up only as the general ASSET_BUNDLE_ERROR.
    /// </summary>
    public static readonly IReadOnlyDictionary<AssetBundleErrorCode, StatusCode> ERROR_CODE_WITH_STATUS_CODE_RELATION_DICT =
        new Dictionary<AssetBundleErrorCode, StatusCode>
        {
            [AssetBundleErrorCode.DOWNLOAD_TIMEOUT] = StatusCode.ASSET_BUNDLE_DOWNLOAD_TIMEOUT,
            [AssetBundleErrorCode.DOWNLOAD_FILE_NOT_FOUND] = StatusCode.ASSET_BUNDLE_DOWNLOAD_FILE_NOT_FOUND,
            [AssetBundleErrorCode.DOWNLOAD_OTHER_ERROR] = StatusCode.ASSET_BUNDLE_DOWNLOAD_OTHER_ERROR,
            [AssetBundleErrorCode.LOAD_TIMEOUT] = StatusCode.ASSET_BUNDLE_LOAD_TIMEOUT,
            [AssetBundleErrorCode.LOAD_FILE_NOT_FOUND] = StatusCode.ASSET_BUNDLE_LOAD_FILE_NOT_FOUND,
            [AssetBundleErrorCode.LOAD_ASSET_NOT_FOUND] = StatusCode.ASSET_BUNDLE_LOAD_ASSET_NOT_FOUND,
            [AssetBundleErrorCode.LOAD_CRC_INVALID] = StatusCode.ASSET_BUNDLE_LOAD_CRC_INVALID,
            [AssetBundleErrorCode.DECOMPRESSION_FAILED] = StatusCode.ASSET_BUNDLE_DECOMPRESSION_FAILED,
            [AssetBundleErrorCode.FILE_IO_FAILED] = StatusCode.ASSET_BUNDLE_FILE_IO_FAILED,
            [AssetBundleErrorCode.DOWNLOAD_LIST_VERSION_API_ERROR] = StatusCode.ASSET_BUNDLE_DOWNLOAD_LIST_VERSION_API_ERROR,
        };

    /// <summary>
    /// The base class picks the handle type when the exception is created: CONNECTION_RETRY_ONLY
    /// during START_UP, otherwise CONNECTION.
    /// </summary>
    public AssetBundleException(AssetBundleErrorCode errorCode, string? message) : base(GetStatusCode(errorCode), message) { }

    /// <summary>
    /// Passing NONE here doesn't suppress the dialog; the base class replaces it just as above.
    /// </summary>
    public AssetBundleException(AssetBundleErrorCode errorCode, string? message, ErrorHandleType errorHandleType)
        : base(GetStatusCode(errorCode), errorHandleType, message) { }

    public static StatusCode GetStatusCode(AssetBundleErrorCode errorCode) =>
        ERROR_CODE_WITH_STATUS_CODE_RELATION_DICT.GetValueOrDefault(errorCode, StatusCode.ASSET_BUNDLE_ERROR);
}
