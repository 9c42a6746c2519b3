using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.AssetBundles;

/// <summary>What the whole game knows about asset packages.</summary>
public static partial class AssetBundleSetting
{
    /// <summary>The content server, which has both the lists and the packages.</summary>
    [PerWorld("")] public static partial string AssetServerURL { get; set; }

    /// <summary>For developers: packages are not downloaded, and what was loaded is never destroyed.</summary>
    [PerWorld] public static partial bool IsAssetBundleDirectAccess { get; set; }

    /// <summary>The raid's own answer to failures. It counts while the raid scene runs.</summary>
    [PerWorld] public static partial PackageFailure? OnGeneralErrorCallbackForIngame { get; set; }
}

/// <summary>Handles a failure that nobody else has handled. The retry target makes the failed operation's routine anew.</summary>
public delegate IEnumerator? PackageFailure(AssetBundleErrorCode code, string message, Func<IEnumerator> retryTarget);
