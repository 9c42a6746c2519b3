/*
 * Puts a common title before each message and passes it to Debug at the matching level;
 * LogLoadSuccess goes through Log and colours its text orange.
 */
using Core.Extensions;

/// <summary>The log of everything about asset packages.</summary>
public static class AssetBundleDebug
{
    public const string LOG_TITLE = "【 AssetBundle 】";

    public static void Log(object? message) => Debug.Log(LOG_TITLE + message);
    public static void Warning(object? message) => Debug.LogWarning(LOG_TITLE + message);
    public static void Error(object? message) => Debug.LogError(LOG_TITLE + message);
    public static void LogLoadSuccess(string url, int version) => Log($"Load Success: {url} Version: {version}".Orange());
}
