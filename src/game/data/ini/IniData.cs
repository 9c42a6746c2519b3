using File = System.IO.File;
using Path = System.IO.Path;

namespace ONYR.Data.Ini;

/// <summary>Settings that the server may send before the game's own data. No screen reads them.</summary>
public static partial class IniData
{
    [PerWorld] public static partial GetIniAllResponseData.IniAppData? App { get; private set; }
    [PerWorld] public static partial GetIniAllResponseData.IniGachaData? Gacha { get; private set; }
    [PerWorld] public static partial GetIniAllResponseData.IniWeaponData? Weapon { get; private set; }
    [PerWorld] public static partial bool IsAlreadySetup { get; private set; }

    public static void Clear() => (App, Gacha, Weapon, IsAlreadySetup) = (null, null, null, false);
}

/// <summary>Fills the settings from their cache file, else from the server.</summary>
public static partial class IniDataLoader
{
    public const string CACHE_FILE = "IniSetting.bytes";

    private static string CachePath => Path.Combine(Folders.Current.Data, CACHE_FILE);

    public static void ClearCache()
    {
        File.Delete(CachePath);
        IniData.Clear();
    }
}
