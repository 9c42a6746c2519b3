using System.Diagnostics;

/// <summary>Reports that the game went on after. Without a crash service they go to the log.</summary>
public static class SendCrashLog
{
    public static void SendCrashMessagePlusCustomStackTrace(string name, string reason, string stackTraceString) =>
        Debug.LogError($"{name}: {reason}\n{stackTraceString}");

    /// <summary>With the calls that led here, the innermost first.</summary>
    public static void SendCrashMessagePlusStackTrace(string name, string reason) => SendCrashMessagePlusCustomStackTrace(name, reason,
        string.Concat(new StackTrace(fNeedFileInfo: true).GetFrames()
            .Select(frame => $"{frame.GetMethod()?.DeclaringType?.FullName},{frame.GetMethod()?.Name},{frame.GetFileLineNumber()}-")));
}
