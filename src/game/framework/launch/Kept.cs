/*
 * Passes on the held link's parts from Reader, which is evaluated anew at each call.
 */
namespace Engine.Extensions;

public partial class CustomUrlSchemeManager
{
    public static string GetScheme() => Reader.GetScheme();
    public static string GetHost() => Reader.GetHost();
    public static string GetPath() => Reader.GetPath();
    public static Dictionary<string, string> GetQueryList() => Reader.GetQueryDict();
}
