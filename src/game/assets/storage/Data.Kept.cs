namespace Plovak.Brova.Client.Caching.Data;

/// <summary>The list of packages that this device knew last.</summary>
public sealed class CachingAssetBundleData : ICachingData
{
    public string ListVersion { get; set; } = "";
    public string Variants { get; set; } = "";
}
