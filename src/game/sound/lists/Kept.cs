namespace ONYR.Libraries.CustomSound;

public static partial class CPKVersionManager
{
    /// <summary>Reaches the file with the next save that follows a change of a version.</summary>
    public static void DeleteKey(string key) => Now.Versions.Remove(key);

    public static List<string> GetKeyList() => [.. Now.Versions.Keys];
}
