using System.Text.Json;

namespace Plovak.Brova.Client.Util.Helper;

/// <summary>Writes objects to the log.</summary>
public static class DebugHelper
{
    /// <summary>Leaves an empty line.</summary>
    public static void VarDump(object? obj) => Debug.Log("");

    public static void Json(object? obj) => Debug.Log(JsonSerializer.Serialize(obj));
}
