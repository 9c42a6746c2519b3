/*
 * Adds reloading, untyped access and the removal of keys to the preferences. The static methods
 * hand each call to the file object kept in the world's state.
 */
namespace Engine.Extensions;

public static partial class CustomPlayerPrefs
{
    /// <summary>Reads the file afresh; what was not saved is lost.</summary>
    public static void Setup() => World.State<Store>().File = Read();

    public static bool HasKey(string key) => File.HasKey(key);
    public static void SetData(string key, object value) => File.SetData(key, value);
    public static T GetData<T>(string key, T defaultValue) => File.GetData(key, defaultValue);
    public static void DeleteKey(string key) => File.DeleteKey(key);
}

public partial class PlayerPrefsFile
{
    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key)
    {
        // Without the mark, Save would return early and the removed entry would be back after the
        // next read.
        values.Remove(key);
        isChanged = true;
    }
}
