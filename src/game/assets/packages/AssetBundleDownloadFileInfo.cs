namespace Plovak.Brova.Client.AssetBundle;

/// <summary>One package of the download list.</summary>
public record struct AssetBundleDownloadFileInfo
{
    public string DownloadUrl { get; set; }
    public string AssetBundleName { get; set; }

    /// <summary>The name in the cache: a new version is another file.</summary>
    public string FileName { get; set; }

    /// <summary>A field of the list. Nobody reads it at present.</summary>
    public string CreatedDate { get; set; }
    public uint Crc { get; set; }

    /// <summary>The stage of the first loading that fetches it.</summary>
    public AssetBundleConst.ContentsDownloadPoint ContentsDownloadPoint { get; set; }

    /// <summary>In bytes; 0 when the package was cached as the list was read.</summary>
    public long FileSize { get; set; }
}
