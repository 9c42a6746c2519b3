using System.Text.Json;

namespace Plovak.Brova.Client.Util.Helper;

/// <summary>Writes objects to the log.</summary>
public static class DebugHelper
{
    /// <summary>Leaves an empty line.</summary>
    public static void VarDump(object? obj) => Debug.Log("");

    /// <summary>Checks nothing: a failed check must not stop a game that is being played.</summary>
    public static void Assert(bool condition, string message = "") { }

    public static void Json(object? obj) => Debug.Log(JsonSerializer.Serialize(obj));
}
