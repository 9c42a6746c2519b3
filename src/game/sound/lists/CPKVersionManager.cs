/*
 * Keeps a table of archive names and their versions, which the store fills from the first line of
 * a text file when it is constructed. Reads and changes touch only the table in memory; Save
 * writes it back as a whole, and only after SetVersion has marked it as changed.
 */
using System.IO;

namespace ONYR.Libraries.CustomSound;

/// <summary>Remembers on disk which version of each archive was fetched.</summary>
public static partial class CPKVersionManager
{
    private const char PARAMETERS_SEPERATOR = ';';

    private sealed class Store
    {
        public readonly string FileName = Path.Combine(Folders.Current.Data, "CpkFileVersion.txt");
        public readonly OrderedDictionary<string, string> Versions = [];
        public bool IsTableChanged;

        public Store()
        {
            if (!File.Exists(FileName)) return;
            // "a,3;b,12;" gives a version 3 and b version 12. The empty piece after the last
            // semicolon doesn't fit the pattern, and of a name that comes twice the first version
            // stays.
            foreach (var entry in (File.ReadLines(FileName).FirstOrDefault() ?? "").Split(PARAMETERS_SEPERATOR))
                if (entry.Split(',') is [{ Length: > 0 } name, var version, ..]) Versions.TryAdd(name, version);
        }
    }

    private static Store Now => World.State<Store>();

    public static void SetVersion(string key, string version)
    {
        Now.Versions[key] = version;
        Now.IsTableChanged = true;
    }

    public static string GetVersion(string key) => Now.Versions.GetValueOrDefault(key, CPKVersionData.OffSetVersion);

    public static void DeleteFile()
    {
        if (!File.Exists(Now.FileName)) return;
        File.Delete(Now.FileName);
        Now.Versions.Clear();
        Debug.Log("Delete cpk file version text.");
    }

    public static void Save()
    {
        if (!Now.IsTableChanged) return;
        var line = string.Concat(Now.Versions.Select(entry => $"{entry.Key},{entry.Value}{PARAMETERS_SEPERATOR}"));
        // It is written after each archive. Those that it doesn't name are known by their digests.
        SafeFile.Write(Now.FileName, line + "\n", isReplaceable: true);
        // Cleared only after the write, so that a write that throws leaves the table due for the
        // next save.
        Now.IsTableChanged = false;
    }
}
