namespace ONYR.Config.Const;

/// <summary>Keys of the content's versions in the preference store, and the codes of version checks.</summary>
public static partial class VersionDataConst
{
    public const string ASSET_BUNDLE_VERSION_KEY = "AssetBundleVersion";
    public const string CPK_VERSION_KEY = "CpkVersion";
}
