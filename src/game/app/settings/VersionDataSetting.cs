/*
 * Holds each version in two places: the preference store, and WebApiSettings, from which requests
 * take it. CacheGetVersionPrefsData copies the store into WebApiSettings, and
 * SaveVersionDataForPrefs writes both. The single saves and the deletion change the store only, so
 * requests go on naming the earlier versions until one of those two runs.
 */
using static ONYR.Config.Const.VersionDataConst;

namespace ONYR.Config;

/// <summary>Remembers which versions of packages and sound archives this device has. Every request to the game server names them.</summary>
public static partial class VersionDataSetting
{
    public static void SaveAssetBundleVersionForPrefs(string version) => Save(ASSET_BUNDLE_VERSION_KEY, version);
    public static void SaveCpkVersionForPrefs(string version) => Save(CPK_VERSION_KEY, version);

    /// <summary>
    /// Asks for the keys, not their content: an empty version from MakeVersionPrefsKey counts as
    /// present.
    /// </summary>
    public static bool HasVersionKey() =>
        PreferenceStore.Current.Has(ASSET_BUNDLE_VERSION_KEY) && PreferenceStore.Current.Has(CPK_VERSION_KEY);

    /// <summary>Requests name the stored versions from now on.</summary>
    public static void CacheGetVersionPrefsData()
    {
        WebApiSettings.AssetBundleVersion = Read(ASSET_BUNDLE_VERSION_KEY, "アセットバンドルバージョンの取得に失敗");
        WebApiSettings.CpkVersion = Read(CPK_VERSION_KEY, "Cpkバージョンの取得に失敗");
    }

    /// <summary>
    /// Changes the store and the requests together, so no call of CacheGetVersionPrefsData is
    /// needed after it.
    /// </summary>
    public static void SaveVersionDataForPrefs(string assetBundleVersion, string cpkVersion)
    {
        Debug.Log("*********************** Response assetBundleVersion=" + assetBundleVersion);
        Debug.Log("/////////////////////// Response cpkVersion=" + cpkVersion);
        SaveAssetBundleVersionForPrefs(assetBundleVersion);
        SaveCpkVersionForPrefs(cpkVersion);
        (WebApiSettings.AssetBundleVersion, WebApiSettings.CpkVersion) = (assetBundleVersion, cpkVersion);
    }

    /// <summary>Forgets both. One alone stays, since it counts for nothing.</summary>
    public static void DeleteSaveVersionFromPrefs()
    {
        if (!HasVersionKey()) return;
        PreferenceStore.Current.Delete(ASSET_BUNDLE_VERSION_KEY);
        PreferenceStore.Current.Delete(CPK_VERSION_KEY);
        PreferenceStore.Current.Save();
    }

    private static void Save(string key, string version)
    {
        PreferenceStore.Current.Set(key, version);
        PreferenceStore.Current.Save();
    }

    /// <summary>
    /// The text for a missing key only goes to the log; the result is still what the store gives
    /// for that key.
    /// </summary>
    private static string Read(string key, string missing)
    {
        if (!PreferenceStore.Current.Has(key)) Debug.Log(missing);
        return PreferenceStore.Current.Get(key);
    }
}
