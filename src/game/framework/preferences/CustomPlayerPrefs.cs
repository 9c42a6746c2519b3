namespace Engine.Extensions;

/// <summary>
/// What the player has chosen on this computer, such as volumes. <see cref="Save"/> writes it. What must survive a damaged file, like the
/// account, is in the <see cref="PreferenceStore"/>.
/// </summary>
public static partial class CustomPlayerPrefs
{
    private sealed class Store { public PlayerPrefsFile? File; }

    public const string FILE_NAME = "/PlayerPrefs.txt";

    private static PlayerPrefsFile File => World.State<Store>().File ??= Read();

    private static PlayerPrefsFile Read() => new(FILE_NAME, Folders.Current.Data);

    /// <summary>
    /// Lets a guest who is new on a server begin with the volumes and the fights' settings of another folder. Its other entries belong to
    /// the account there.
    /// </summary>
    public static void TakeChoices(string data)
    {
        if (!System.IO.File.Exists(Folders.Current.Data + FILE_NAME)) File.Take(new(FILE_NAME, data), "ONYR_SOUND_", "ONYR_BATTLE_");
    }

    public static void SetString(string key, string value) => File.SetString(key, value);
    public static void SetInt(string key, int value) => File.SetInt(key, value);
    public static void SetLong(string key, long value) => File.SetLong(key, value);
    public static void SetFloat(string key, float value) => File.SetFloat(key, value);
    public static void SetBool(string key, bool value) => File.SetBool(key, value);
    public static string GetString(string key, string defaultValue = "") => File.GetString(key, defaultValue);
    public static int GetInt(string key, int defaultValue = 0) => File.GetInt(key, defaultValue);
    public static long GetLong(string key, long defaultValue = 0) => File.GetLong(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => File.GetFloat(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue = false) => File.GetBool(key, defaultValue);
    public static void DeleteAll() => File.DeleteAll();
    public static void Save() => File.Save();
}
