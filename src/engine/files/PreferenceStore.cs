using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace ONYR.Engine;

/// <summary>
/// Small texts by key that outlive the run. They are written to disk when <see cref="Save"/> is called, and twice: a player's account hangs
/// on them, so that a damaged file must not count as an empty one.
/// </summary>
public sealed class PreferenceStore
{
    /// <summary>Tells whether the other entries are as they were written. Files without it are written by hand, and count.</summary>
    private const string DigestKey = "Digest";

    private readonly string file = Path.Combine(Folders.Current.Data, "preferences.json");
    private readonly string copy = Path.Combine(Folders.Current.Copies ?? Folders.Current.Data, "preferences.json.copy");

    /// <summary>Earlier versions always kept the copy beside the file.</summary>
    private readonly string formerCopy = Path.Combine(Folders.Current.Data, "preferences.json.copy");

    private readonly Dictionary<string, string> values;

    /// <summary>Both files hold what is here. To write them takes the disk several frames.</summary>
    private bool isSaved;

    public PreferenceStore() => values = Read();

    public static PreferenceStore Current => World.State<PreferenceStore>();

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>Empty when there is none.</summary>
    public string Get(string key) => values.GetValueOrDefault(key, "");

    public void Set(string key, string value)
    {
        isSaved &= values.TryGetValue(key, out var before) && before == value;
        values[key] = value;
    }

    public void Delete(string key) => isSaved &= !values.Remove(key);

    public void DeleteAll()
    {
        isSaved &= values.Count == 0;
        values.Clear();
    }

    public void Save()
    {
        if (isSaved) return;
        var text = JsonSerializer.Serialize(new Dictionary<string, string>(values) { [DigestKey] = DigestOf(values) });
        SafeFile.Write(file, text);
        OwnersOnly.WriteFile(copy, Encoding.UTF8.GetBytes(text));
        if (formerCopy != copy) File.Delete(formerCopy);
        isSaved = true;
    }

    private Dictionary<string, string> Read()
    {
        if (ReadWhole(file) is { } whole)
        {
            isSaved = File.Exists(copy);
            return whole;
        }
        var kept = ReadWhole(copy) ?? ReadWhole(formerCopy);
        if (File.Exists(file))
        {
            Log.Warning($"{file} is damaged and kept as {file}.damaged. "
                + (kept is null ? "The preferences start anew." : "Its copy takes its place."));
            SafeFile.Replace(file, file + ".damaged");
        }
        return kept ?? [];
    }

    /// <summary>One that another process keeps holding is no damaged one: it fails.</summary>
    private static Dictionary<string, string>? ReadWhole(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            var text = "";
            FolderLock.Await(() => text = File.ReadAllText(path));
            if (JsonSerializer.Deserialize<Dictionary<string, string>>(text) is not { } found) return null;
            return !found.Remove(DigestKey, out var digest) || digest == DigestOf(found) ? found : null;
        }
        catch (Exception e) when (e is JsonException || e is IOException && !FolderLock.IsHeld(e)) { return null; }
    }

    private static string DigestOf(Dictionary<string, string> values) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(
        string.Join('\n', values.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry => $"{entry.Key}\t{entry.Value}")))));
}
