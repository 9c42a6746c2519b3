using ONYR.Data.Ini;
using ONYR.UI.Title;
using Plovak.Brova.Client.Caching;
using IOException = System.IO.IOException;

namespace ONYR.AppDebug.Menu;

/// <summary>Deletes, kind by kind, what the game has downloaded or remembered.</summary>
internal static class DebugCaches
{
    /// <summary>The only copy of the player's id and device key.</summary>
    public const string AccountKey = "CachingUserData";

    /// <summary>False when the folder of temporary files would not go.</summary>
    public static bool ClearPackages()
    {
        AssetBundleManager.DeleteAllCachedAssetBundle();
        try
        {
            System.IO.Directory.Delete(Folders.Current.Cache, recursive: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.Log(e.Message);
            return false;
        }
    }

    public static void ClearTables()
    {
        IniDataLoader.ClearCache();
        ServerContext.DeleteDatabaseCache();
    }

    public static void ClearSounds(bool keepsStartup)
    {
        OnyrSoundArchive.DeleteAllCPK(keepsStartup);
        OnyrSoundArchive.CpkFolderCacheClear();
    }

    /// <summary>The store is written once, so that no file is ever without the account.</summary>
    public static void ClearStoreButAccount()
    {
        var store = PreferenceStore.Current;
        var account = store.Has(AccountKey) ? store.Get(AccountKey) : null;
        store.DeleteAll();
        if (account is not null) store.Set(AccountKey, account);
        store.Save();
    }

    /// <summary>A game that has begun its start-up goes on with the account until it ends; any other signs up anew.</summary>
    public static void ForgetAccount()
    {
        CachingManager.Remove(AccountKey);
        PreferenceStore.Current.Save();
        if (!CommonManager.Instance.IsInitialized) UserContext.Reload();
    }

    public static void ClearChats() => CacheClearProcessor.DeleteChatFiles();
}
