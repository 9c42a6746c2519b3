using System.Diagnostics;

/// <summary>Reports that the game went on after. Where no crash service takes them they go to the log.</summary>
public static class SendCrashLog
{
    private const string Service = "CrashReport";

    public static void SendCrashMessagePlusCustomStackTrace(string name, string reason, string stackTraceString)
    {
        var device = ONYR.Common.DeviceServices.Current;
        device.CallStatic(Service, "recordCustomException", name, reason, stackTraceString);
        if (device.CallStatic(Service, "sendNonFatal") is not true) Debug.LogError($"{name}: {reason}\n{stackTraceString}");
    }

    /// <summary>With the calls that led here, the innermost first.</summary>
    public static void SendCrashMessagePlusStackTrace(string name, string reason) => SendCrashMessagePlusCustomStackTrace(name, reason,
        string.Concat(new StackTrace(fNeedFileInfo: true).GetFrames()
            .Select(frame => $"{frame.GetMethod()?.DeclaringType?.FullName},{frame.GetMethod()?.Name},{frame.GetFileLineNumber()}-")));
}
