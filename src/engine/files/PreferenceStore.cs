using System.IO;
using System.Text.Json;

namespace ONYR.Engine;

/// <summary>Small texts by key that outlive the run. They are written to disk when <see cref="Save"/> is called.</summary>
public sealed class PreferenceStore
{
    private readonly string file = Path.Combine(Folders.Current.Data, "preferences.json");
    private readonly Dictionary<string, string> values;

    public PreferenceStore() => values = Read();

    public static PreferenceStore Current => World.State<PreferenceStore>();

    public bool Has(string key) => values.ContainsKey(key);
    public string Get(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);
    public void Set(string key, string value) => values[key] = value;
    public void Delete(string key) => values.Remove(key);
    public void DeleteAll() => values.Clear();

    public void Save() => SafeFile.Write(file, JsonSerializer.Serialize(values));

    private Dictionary<string, string> Read()
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [] : [];
        }
        catch (JsonException e)
        {
            Log.Warning($"The preferences can't be read and start anew: {e.Message}");
            return [];
        }
    }
}
