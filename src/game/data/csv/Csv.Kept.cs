/*
 * Adds typed cell readers to the tool tables of CSVBase, and holds the text and file helpers that
 * LayeredCSV passes its work to. The readers take a cell's text from GetDataString and log and
 * return a fallback when it does not parse, so a bad cell does not stop a load.
 */
using System.IO;
using System.Text;
using File = System.IO.File;

namespace ONYR.Data.Csv;

public partial class CSVBase<TColumn>
{
    protected float GetDataFloat(TColumn column) =>
        float.TryParse(GetDataString(column), out var value) ? value : Fail(column, "NotFloat:", -1f);

    /// <summary>
    /// Takes true and false in any letter case; 1, 0 or an empty cell is logged and gives false.
    /// </summary>
    protected bool GetDataBool(TColumn column) =>
        bool.TryParse(GetDataString(column), out var value) ? value : Fail(column, "NotBool: ", false);

    protected double GetDataDouble(TColumn column) =>
        double.TryParse(GetDataString(column), out var value) ? value : Fail(column, "NotDouble:", 0d);

    /// <summary>
    /// Needs at least one character, since an empty string has no value[0].
    /// </summary>
    public static string FirstLower(string value) => char.ToLowerInvariant(value[0]) + value[1..];
    public static string FirstUpper(string value) => char.ToUpperInvariant(value[0]) + value[1..];
}

internal static partial class RecordText
{
    private const string slowWarning = "LayeredCSV:この関数はリフレクションを多用するため低速です,実機での使用はお勧めしません";

    public static string ExtraToString(object value) =>
        string.Join(",", Fields(value.GetType(), withHidden: true).Select(field => ToText(field.GetValue(value))));

    /// <summary>The cells of each line that holds something.</summary>
    public static string[][] Lines(string text) =>
        [.. text.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(','))];

    public static string ReadFile(string fullPath)
    {
        // A missing or locked file is logged and read as empty text, which LCSVToObject turns into
        // null.
        try { return File.ReadAllText(fullPath, Encoding.UTF8); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.LogError(e);
            return "";
        }
    }

    public static void WriteFile(string text, string fullPath) => File.WriteAllText(fullPath, text);

    public static void WarnOfSlowness() => Debug.LogWarning(slowWarning);

    /// <summary>
    /// Floats are cut to 7 significant digits and doubles to 15, which hides rounding noise: 0.1 +
    /// 0.2 as doubles is written 0.3.
    /// </summary>
    public static string ToText(object? value) => value switch
    {
        null => "",
        float number => number.ToString("G7"),
        double number => number.ToString("G15"),
        _ => value.ToString()!,
    };
}
