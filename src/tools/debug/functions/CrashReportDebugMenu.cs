namespace ONYR.AppDebug.Menu;

/// <summary>Sends test reports to the crash service.</summary>
public sealed partial class CrashReportDebugMenu : DebugMenuItem
{
    private const int TITLE_MAX_WORD_COUNT = 50, REASON_MAX_WORD_COUNT = 200, STACKTRACE_MAX_WORD_COUNT = 400;

    private static readonly Rect CRASH_LOG_LABEL_RECT = new(10, 180, 280, 600), SEND_TITLE_TEXTFIELD_RECT = new(20, 210, 200, 40);
    private static readonly Rect SEND_REASON_TEXTFIELD_RECT = new(20, 260, 200, 40), SEND_STACKTRACE_TEXTFIELD_RECT = new(20, 310, 200, 40);
    private static readonly Rect SEND_PLUS_CUSTOM_STACKTRACE_BUTTON_RECT = new(20, 360, 200, 50);
    private static readonly Rect SEND_PLUS_STACKTRACE_BUTTON_RECT = new(20, 420, 200, 50);

    [PerWorld("クラッシュ")] private static partial string title { get; set; }
    [PerWorld("クラッシュ理由")] private static partial string reason { get; set; }
    [PerWorld("report_crashlog")] private static partial string customStringStackTrace { get; set; }

    public override void OnDebugGUI()
    {
        GUIHelper.Box("クラッシュログ", CRASH_LOG_LABEL_RECT);
        title = GUIHelper.TextField(title, TITLE_MAX_WORD_COUNT, SEND_TITLE_TEXTFIELD_RECT);
        reason = GUIHelper.TextField(reason, REASON_MAX_WORD_COUNT, SEND_REASON_TEXTFIELD_RECT);
        customStringStackTrace = GUIHelper.TextField(customStringStackTrace, STACKTRACE_MAX_WORD_COUNT, SEND_STACKTRACE_TEXTFIELD_RECT);
        if (GUIHelper.Button("クラッシュログ送信+CustomStackTrace", SEND_PLUS_CUSTOM_STACKTRACE_BUTTON_RECT))
            SendCrashLog.SendCrashMessagePlusCustomStackTrace(title, reason, customStringStackTrace);
        if (GUIHelper.Button("クラッシュログ送信+StackTrace", SEND_PLUS_STACKTRACE_BUTTON_RECT))
            SendCrashLog.SendCrashMessagePlusStackTrace(title, reason);
    }
}
