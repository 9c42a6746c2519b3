using System.IO;

namespace Engine.Extensions;

/// <summary>Typed preferences in memory, kept as one line of text in a file. Only <see cref="Save"/> writes it.</summary>
public sealed partial class PlayerPrefsFile
{
    private readonly Dictionary<string, object> values;
    private readonly string fileName;
    private readonly string path;
    private bool isChanged;

    /// <summary>The folder is put before the name as it is, without a separator.</summary>
    public PlayerPrefsFile(string fileName, string utilityFilePath = "")
    {
        this.fileName = fileName;
        path = utilityFilePath + fileName;
        string? line = null;
        if (File.Exists(path)) FolderLock.Await(() => line = File.ReadLines(path).FirstOrDefault());
        values = PreferenceLine.Read(line);
    }

    public void SetString(string key, string value) => SetData(key, value);
    public void SetInt(string key, int value) => SetData(key, value);
    public void SetLong(string key, long value) => SetData(key, value);
    public void SetFloat(string key, float value) => SetData(key, value);
    public void SetBool(string key, bool value) => SetData(key, value);

    public string GetString(string key, string defaultValue = "") => GetData(key, defaultValue);
    public int GetInt(string key, int defaultValue = 0) => GetData(key, defaultValue);
    public long GetLong(string key, long defaultValue = 0) => GetData(key, defaultValue);
    public float GetFloat(string key, float defaultValue = 0) => GetData(key, defaultValue);
    public bool GetBool(string key, bool defaultValue = false) => GetData(key, defaultValue);

    /// <summary>Keeps the value with its kind. A text that would break the file's line is refused.</summary>
    public void SetData(string key, object value)
    {
        if (!PreferenceLine.CanHold(key, value))
        {
            Log.Error($"The preference \"{key}\" can't be kept: it is no text of one line, number or bool.");
            return;
        }
        values[key] = value;
        isChanged = true;
    }

    /// <summary>A value that was stored as another kind is an invalid cast.</summary>
    public T GetData<T>(string key, T defaultValue) => values.TryGetValue(key, out var value) ? (T)value : defaultValue;

    /// <summary>Takes over those entries of another file whose keys begin so.</summary>
    public void Take(PlayerPrefsFile other, params string[] beginnings)
    {
        foreach (var (key, value) in other.values)
            if (Array.Exists(beginnings, key.StartsWith)) SetData(key, value);
    }

    public void DeleteAll()
    {
        values.Clear();
        isChanged = true;
    }

    public void Save()
    {
        if (!isChanged) return;
        try
        {
            SafeFile.Write(path, PreferenceLine.Write(values) + Environment.NewLine);
            isChanged = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"PlayerPrefsファイルの書き込みに失敗しました。 [ {fileName} ].");
        }
    }
}
