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

    public static void Setup(GetIniAllResponseData? apiResponse)
    {
        if (apiResponse is not null) (App, Gacha, Weapon, IsAlreadySetup) = (apiResponse.app, apiResponse.gacha, apiResponse.weapon, true);
    }

    public static void Clear() => (App, Gacha, Weapon, IsAlreadySetup) = (null, null, null, false);
}

/// <summary>Fills the settings from their cache file, else from the server.</summary>
public static class IniDataLoader
{
    public const string CACHE_FILE = "IniSetting.bytes";

    private static string CachePath => Path.Combine(Folders.Current.Data, CACHE_FILE);

    public static void ClearCache()
    {
        File.Delete(CachePath);
        IniData.Clear();
    }

    public static Task SetupAsync()
    {
        GetIniAllResponseData? received = null;
        return Task.Empty().ContinueWith(Load).ContinueWith(Request).ContinueWith(Save);

        IEnumerator? Load()
        {
            if (!File.Exists(CachePath)) return null;
            try { IniData.Setup(MsgPacker.ObjectPack.Unpack<GetIniAllResponseData>(File.ReadAllBytes(CachePath))); }
            catch (Exception)
            {
                Debug.LogError("iniキャッシュデータのロードに失敗しました。: " + CachePath);
                throw;
            }
            return null;
        }

        IEnumerator? Request() =>
            IniData.IsAlreadySetup ? null
                : IniSenderApiClient.GetIniAll(new GetIniAllRequestData { msgpack = true }, response => received = response);

        IEnumerator? Save()
        {
            if (received is null) return null;
            IniData.Setup(received);
            try { File.WriteAllBytes(CachePath, MsgPacker.ObjectPack.Pack(received)); }
            catch (Exception)
            {
                Debug.LogError("iniキャッシュデータの保存に失敗しました。: " + CachePath);
                throw;
            }
            return null;
        }
    }
}
