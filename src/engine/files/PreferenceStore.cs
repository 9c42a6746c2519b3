using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Job = System.Threading.Tasks.Task;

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
    private readonly System.Threading.Tasks.Task<Entries> reading;

    /// <summary>Both files hold what is here. To write them takes the disk several frames.</summary>
    private bool isSaved;

    public PreferenceStore() => reading = Job.Run(Read);

    public static PreferenceStore Current => World.State<PreferenceStore>();

    private Entries Values => reading.GetAwaiter().GetResult();

    private string Copy => file + ".copy";

    public bool Has(string key) => Values.ContainsKey(key);

    /// <summary>Empty when there is none.</summary>
    public string Get(string key) => Values.GetValueOrDefault(key, "");

    public void Set(string key, string value)
    {
        var values = Values;
        isSaved &= values.TryGetValue(key, out var before) && before == value;
        values[key] = value;
    }

    public void Delete(string key)
    {
        if (Values.Remove(key)) isSaved = false;
    }

    public void DeleteAll()
    {
        if (Values.Count > 0) isSaved = false;
        Values.Clear();
    }

    public void Save()
    {
        var values = Values;
        if (isSaved) return;
        var text = JsonSerializer.Serialize(new Entries(values) { [DigestKey] = DigestOf(values) });
        SafeFile.Write(file, text);
        SafeFile.Write(Copy, text);
        isSaved = true;
    }

    private Entries Read()
    {
        if (ReadWhole(file) is { } whole)
        {
            isSaved = File.Exists(Copy);
            return whole;
        }
        var copy = ReadWhole(Copy);
        if (File.Exists(file))
        {
            Log.Warning($"{file} is damaged and kept as {file}.damaged. "
                + (copy is null ? "The preferences start anew." : "Its copy takes its place."));
            File.Move(file, file + ".damaged", overwrite: true);
        }
        return copy ?? [];
    }

    private static Entries? ReadWhole(string path)
    {
        try
        {
            if (!File.Exists(path) || JsonSerializer.Deserialize<Entries>(File.ReadAllText(path)) is not { } found)
                return null;
            return !found.Remove(DigestKey, out var digest) || digest == DigestOf(found) ? found : null;
        }
        catch (Exception e) when (e is JsonException or IOException) { return null; }
    }

    private static string DigestOf(Entries values) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(
        string.Join('\n', values.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry => $"{entry.Key}\t{entry.Value}")))));
}
