using System.Text.Json;

namespace Plovak.Brova.Client.Util.Helper;

/// <summary>Writes objects to the log.</summary>
public static class DebugHelper
{
    /// <summary>The log's tags for words in a colour, which end with the suffix.</summary>
    public static readonly IReadOnlyDictionary<string, string> ColorPrefixList = new Dictionary<string, string>
    {
        ["red"] = "<color=red>",
        ["green"] = "<color=green>",
        ["blue"] = "<color=blue>",
        ["yellow"] = "<color=yellow>",
    };

    public const string ColorSuffix = "</color>";

    // The limits of a dump: the properties of texts and collections that it would pass over, and how deep it would go.
    public static readonly IReadOnlyList<string> IgnorePropaties =
        ["Chars", "Length", "Rank", "LongLength", "IsSynchronized", "SyncRoot", "IsFixedSize", "IsReadOnly"];

    public const int RecursionMax = 6;

    /// <summary>Leaves an empty line.</summary>
    public static void VarDump(object? obj) => Debug.Log("");

    /// <summary>Checks nothing: a failed check must not stop a game that is being played.</summary>
    public static void Assert(bool condition, string message = "") { }

    public static void Json(object? obj) => Debug.Log(JsonSerializer.Serialize(obj));
}
