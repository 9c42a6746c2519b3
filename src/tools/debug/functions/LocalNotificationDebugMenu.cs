namespace ONYR.AppDebug.Menu;

/// <summary>Reserves and cancels notifications of the device.</summary>
public sealed partial class LocalNotificationDebugMenu : DebugMenuItem
{
    private const int GRID_X_COUNT = 1, LongestText = 15;

    private static readonly Rect LOCAL_TEST_TITLE_LABEL_RECT = new(10, 180, 280, 600), SEND_BUTTON_RECT = new(20, 210, 120, 30);
    private static readonly Rect SEND_TITLE_TEXTFIELD_RECT = new(20, 290, 120, 40), SEND_BODY_TEXTFIELD_RECT = new(20, 340, 120, 40);
    private static readonly Rect DELAY_TIME_LABEL_RECT = new(20, 390, 120, 40), DELAY_TIME_TEXTFIELD_RECT = new(135, 390, 120, 40);
    private static readonly Rect REPEAT_SETTING_TITLE_LABEL_RECT = new(20, 440, 120, 40),
        REPEAT_SETTING_BUTTON_RECT = new(135, 440, 150, 320);
    private static readonly Rect CANCEL_TITLE_LABEL_RECT = new(300, 180, 280, 400), ALL_CANCEL_BUTTON_RECT = new(310, 210, 160, 30);

    private readonly OrderedDictionary<string, NotificationCalendarUnit> repeatTable = new()
    {
        ["無し"] = NotificationCalendarUnit.Invalid,
        ["１分おき"] = NotificationCalendarUnit.Minute,
        ["１時間おき"] = NotificationCalendarUnit.Hour,
        ["１日おき"] = NotificationCalendarUnit.Day,
    };

    private int selectRepeat;

    [PerWorld("テスト")] private static partial string title { get; set; }
    [PerWorld("送信内容")] private static partial string body { get; set; }
    [PerWorld("10")] private static partial string delay { get; set; }

    public override void OnDebugGUI()
    {
        GUIHelper.Box("ローカル通知テスト", LOCAL_TEST_TITLE_LABEL_RECT);
        if (GUIHelper.Button("送信", SEND_BUTTON_RECT) && ToolInput.TryRead(delay, out long seconds))
        {
            var repeat = repeatTable.GetAt(selectRepeat).Value;
            LocalNotificationManager.Reserve(NotificationHandleID.ID_0, title, $"{Clock.Now} {body}", seconds, repeat);
            Debug.Log($"ローカル通知を予約: {title} {seconds}秒後 {repeat}");
        }
        title = GUIHelper.TextField(title, LongestText, SEND_TITLE_TEXTFIELD_RECT);
        body = GUIHelper.TextField(body, LongestText, SEND_BODY_TEXTFIELD_RECT);
        GUIHelper.Label("遅延時間", DELAY_TIME_LABEL_RECT);
        delay = GUIHelper.TextField(delay, LongestText, DELAY_TIME_TEXTFIELD_RECT);
        GUIHelper.Label("繰り返し設定", REPEAT_SETTING_TITLE_LABEL_RECT);
        selectRepeat = GUI.SelectionGrid(
            GUIHelper.CalcRect(REPEAT_SETTING_BUTTON_RECT), selectRepeat, repeatTable.Keys, GRID_X_COUNT, GUIHelper.CalcFontSize(0));
        GUIHelper.Box("通知キャンセル", CANCEL_TITLE_LABEL_RECT);
        if (GUIHelper.Button("全予約キャンセル", ALL_CANCEL_BUTTON_RECT)) LocalNotificationManager.CancelAll();
    }
}
