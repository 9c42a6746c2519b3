/*
 * Gives the names from which the downloader builds its cache paths and server addresses, the
 * stages at which packages are fetched, and the check for names that a server sends. The platform
 * part is worked out from the device at each read, so list and manifest names follow it.
 */
using System.IO;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Names of the package library's files and folders, here and on the content server.</summary>
public static partial class AssetBundleConst
{
    /// <summary>When a package is downloaded.</summary>
    public enum ContentsDownloadPoint
    {
        NONE = 0,
        /// <summary>
        /// The numbers of the stages are indexes into the downloader's arrays of four counts and
        /// sizes, so a stage numbered 4 would need longer arrays there.
        /// </summary>
        START_UP = 1,
        BEFORE_TUTORIAL = 2,
        AFTER_TUTORIAL = 3,
    }

    public const string ASSET_BUNDLE_DIRECTORY_NAME = "AssetBundle";
    public const string DOWNLOAD_INFO_DIRECTORY_NAME = "DownloadInfo";
    public const string DOWNLOAD_LIST_VERSION_FILE_NAME = "download_list_version";
    public const string DOWNLOAD_LIST_FILE_NAME = "download_list";
    public const string DOWNLOAD_LIST_NAME_PREFIX = "downloadlist_";
    public const string DOWNLOAD_LIST_SEPARATOR = ",";
    public const char DOWNLOAD_LIST_NEW_LINE = '\n';
    public const int DOWNLOAD_LIST_LINE_ELEMENT_COUNT = 7;
    public const string MANIFEST_NAME_PREFIX = "manifest_";
    public const string MANIFEST_ASSET_NAME = "assetbundlemanifest";
    public const string DEFAULT_VARIANT_NAME = "default";
    /// <summary>
    /// The version is appended by the caller: on iOS, version "12" gives "manifest_ios_12".
    /// </summary>
    public static string MANIFEST_ASSET_BUNDLE_NAME_PREFIX => $"{MANIFEST_NAME_PREFIX}{LowerPlatform}_";
    /// <summary>
    /// Worked out at each read, whereas a downloader's cache helper is given the path once, when
    /// the downloader is made.
    /// </summary>
    public static string ASSET_BUNDLE_DIRECTORY_PATH => Path.Combine(Folders.Current.Data, ASSET_BUNDLE_DIRECTORY_NAME);
    public static string DOWNLOAD_INFO_DIRECTORY_PATH => Path.Combine(Folders.Current.Data, DOWNLOAD_INFO_DIRECTORY_NAME);
    public static string DOWNLOAD_VERSION_FILE_PATH => Path.Combine(DOWNLOAD_INFO_DIRECTORY_PATH, DOWNLOAD_LIST_VERSION_FILE_NAME);
    public static string DOWNLOAD_LIST_FILE_PATH => Path.Combine(DOWNLOAD_INFO_DIRECTORY_PATH, DOWNLOAD_LIST_FILE_NAME);

    internal static string LowerPlatform => DeviceInfo.PlatformTypePath.ToLowerInvariant();

    /// <summary>What comes from a server becomes a file name only when it can't lead out of its folder.</summary>
    internal static bool IsFileName(string text) =>
        text.Length > 0 && text.AsSpan().IndexOfAny("/\\:\0") < 0 && !text.Contains("..");
}
