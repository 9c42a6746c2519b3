/*
 * Loads the settings in three steps that share the variable received. Load fills IniData from the
 * cache file, Request asks the server only if that left it unfilled, and Save stores and caches an
 * answer. Once a cache file loads, the server isn't asked again until the cache is cleared.
 */
using System.IO;

namespace ONYR.Data.Ini;

public static partial class IniDataLoader
{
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
            // Comes before the write, so the settings are in place even if the file can't be
            // saved.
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

public static partial class IniData
{
    /// <summary>
    /// A null response changes nothing, so IsAlreadySetup stays false on a first load.
    /// </summary>
    public static void Setup(GetIniAllResponseData? apiResponse)
    {
        if (apiResponse is not null) (App, Gacha, Weapon, IsAlreadySetup) = (apiResponse.app, apiResponse.gacha, apiResponse.weapon, true);
    }
}
