namespace Engine.Extensions;

/// <summary>The game's preferences, read when first asked for.</summary>
public static class CustomPlayerPrefs
{
    private sealed class Store { public PlayerPrefsFile? File; }

    public const string FILE_NAME = "/PlayerPrefs.txt";

    private static PlayerPrefsFile File => World.State<Store>().File ??= Read();

    /// <summary>Reads the file afresh; what was not saved is lost.</summary>
    public static void Setup() => World.State<Store>().File = Read();

    private static PlayerPrefsFile Read() => new(FILE_NAME, Folders.Current.Data);

    public static bool HasKey(string key) => File.HasKey(key);
    public static void SetString(string key, string value) => File.SetString(key, value);
    public static void SetInt(string key, int value) => File.SetInt(key, value);
    public static void SetLong(string key, long value) => File.SetLong(key, value);
    public static void SetFloat(string key, float value) => File.SetFloat(key, value);
    public static void SetBool(string key, bool value) => File.SetBool(key, value);
    public static void SetData(string key, object value) => File.SetData(key, value);
    public static string GetString(string key, string defaultValue = "") => File.GetString(key, defaultValue);
    public static int GetInt(string key, int defaultValue = 0) => File.GetInt(key, defaultValue);
    public static long GetLong(string key, long defaultValue = 0) => File.GetLong(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => File.GetFloat(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue = false) => File.GetBool(key, defaultValue);
    public static T GetData<T>(string key, T defaultValue) => File.GetData(key, defaultValue);
    public static void DeleteKey(string key) => File.DeleteKey(key);
    public static void DeleteAll() => File.DeleteAll();
    public static void Save() => File.Save();
}
