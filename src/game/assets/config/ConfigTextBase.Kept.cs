/*
 * Parses a text resource into pairs when a setting is first read, and keeps them in the instance.
 * The properties of a derived class call the Settings methods, which look the key up and, for the
 * typed ones, parse its text with the invariant culture.
 */
using System.Globalization;

namespace Plovak.Brova.Client.Config;

public interface IConfigText;

/// <summary>
/// Settings from a text that comes with the program, one "key = value" a line. Derive a class, name the text, and give each setting a
/// property.
/// </summary>
public abstract class ConfigTextBase<T> : IConfigText where T : ConfigTextBase<T>, new()
{
    private Dictionary<string, string>? parameters;

    protected virtual IReadOnlyList<string> SeparatorKeys => ["="];
    protected virtual IReadOnlyList<string> CommentOutKeys => ["#", ";", "//"];
    protected abstract string ResourcePath { get; }

    public static T Instance => World.State<T>();
    protected IReadOnlyDictionary<string, string> Parameters => parameters ??= LoadFile();
    protected string? Settings(string key, string? defaultValue = null) => Parameters.GetValueOrDefault(key) ?? defaultValue;
    protected int SettingsAsInt(string key, int defaultValue = 0) => Read(key, defaultValue);
    protected long SettingsAsLong(string key, int defaultValue = 0) => Read<long>(key, defaultValue);
    protected float SettingsAsFloat(string key, float defaultValue = 0) => Read(key, defaultValue);
    /// <summary>
    /// Takes "true" or "false" in any case; a "1" doesn't parse and gives the default.
    /// </summary>
    protected bool SettingsAsBool(string key, bool defaultValue = false) => Read(key, defaultValue);
    protected DateTime SettingsAsDateTime(string key, DateTime defaultValue = default) => Read(key, defaultValue);

    /// <summary>
    /// A missing key and a text that doesn't parse both give the default, since TryParse returns
    /// false for null.
    /// </summary>
    private TValue Read<TValue>(string key, TValue defaultValue) where TValue : IParsable<TValue> =>
        TValue.TryParse(Settings(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>Lines that are neither comments nor a pair are skipped.</summary>
    private Dictionary<string, string> LoadFile()
    {
        var asset = BuiltIn.Load<TextAsset>(ResourcePath);
        // Nothing has been stored at this point, so the next read tries to load again.
        if (!asset.Exists()) throw new InvalidOperationException("File Not Found. Path:" + ResourcePath);
        // A pair needs exactly two parts that aren't empty: "a = b" is kept, while "a =" and "a =
        // b = c" are skipped. A key that occurs twice makes Add throw.
        var found = new Dictionary<string, string>();
        foreach (var line in asset.Text.Split('\n').Select(line => line.Trim()))
            if (!CommentOutKeys.Any(mark => line.StartsWith(mark))
                && line.Split([.. SeparatorKeys], StringSplitOptions.RemoveEmptyEntries) is [var key, var value])
                found.Add(key.Trim(), value.Trim());
        return found;
    }
}
