/*
 * Shows and hides two windows by button. The time scale window reads Clock.Scale and writes it
 * back in each pass, so a change acts at once. The elapsed time window edits its own number and
 * sends it through RpcManager only on a press, and only from the master client. It stands lower
 * while the other window is open.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Sets the speed of this game's time, and lets a room's host set everybody's battle clock.</summary>
public sealed class TimeDebugMenu : DebugMenuItem
{
    public enum WindowId { TIME_SCALE = 0, ELAPSED_TIME = 1 }

    private const int InputLength = 255, ELAPSED_TIME_WINDOW_OFFSET = 200;
    private const string Refused = "\n経過時間を設定することはできません。";

    private static readonly Rect TIME_DEBUG_WINDOW_BASE_RECT = new(BUTTON_SIZE_L.X + HORIZONTAL_SPACE, 160, 0, 0);
    private static readonly Vector2 CaptionSize = new(200, 20), FieldSize = new(60, 20), MessageSize = new(400, 48);
    private static readonly Vector2 SLIDER_SIZE = new(260, 20), SLIDER_THUMB_SIZE = new(20, 20);
    /// <summary>
    /// The slider ends at 1, so higher speeds come from these buttons or the text field.
    /// </summary>
    private static readonly int[] scales = [0, 1, 2, 3, 10];

    private bool enableTimeScaleDisplay, enableElapsedTimeDisplay;
    private Rect elapsedTimeWindowRect = TIME_DEBUG_WINDOW_BASE_RECT;
    /// <summary>
    /// The number being edited. It is taken from the battle clock when the window opens and doesn't
    /// follow the clock afterwards.
    /// </summary>
    private int currentElapsedTime;
    private GUIStyle? sliderStyle, thumbStyle;

    public override float Veil => 0.4f;

    public override void OnDebugGUI()
    {
        if (GUIHelper.Button("タイムスケール", BUTTON_SIZE_L)) SwitchTimeScaleDisplay();
        if (GUIHelper.Button("経過時間設定", BUTTON_SIZE_L)) SwitchElapsedTimeDisplay();
        OnTimeScaleGUI();
        OnElapsedTimeGUI();
    }

    public void SwitchTimeScaleDisplay()
    {
        enableTimeScaleDisplay = !enableTimeScaleDisplay;
        // The other window's place depends on this switch, so it is worked out again after the
        // change.
        SetElapsedTimeWindowRect();
    }

    public void SwitchElapsedTimeDisplay()
    {
        enableElapsedTimeDisplay = !enableElapsedTimeDisplay;
        // Closing leaves the number alone. Opening without a BattleTimeManager keeps the last one.
        if (enableElapsedTimeDisplay && BattleTimeManager.Validation()) currentElapsedTime = BattleTimeManager.Instance.ElapsedTime;
    }

    /// <summary>
    /// Y is 160 while the time scale window is closed and 160 + 200 = 360 while it is open. It
    /// starts from the base each time, so repeated switching doesn't add up.
    /// </summary>
    public void SetElapsedTimeWindowRect() => elapsedTimeWindowRect =
        TIME_DEBUG_WINDOW_BASE_RECT with { Y = TIME_DEBUG_WINDOW_BASE_RECT.Y + (enableTimeScaleDisplay ? ELAPSED_TIME_WINDOW_OFFSET : 0) };

    public void OnTimeScaleGUI()
    {
        if (enableTimeScaleDisplay) GUIHelper.Window("", (int)WindowId.TIME_SCALE, TIME_DEBUG_WINDOW_BASE_RECT, OnTimeScaleWindow);
    }

    public void OnElapsedTimeGUI()
    {
        if (enableElapsedTimeDisplay) GUIHelper.Window("", (int)WindowId.ELAPSED_TIME, elapsedTimeWindowRect, OnElapsedTimeWindow);
    }

    public void OnTimeScaleWindow(int windowId)
    {
        // Field, slider and buttons pass one local value along. A button comes last and so
        // overrides the other two, and the clock is written once, at the end.
        var scale = Clock.Scale;
        using (GUI.Horizontal())
        {
            GUIHelper.Label("現在のタイムスケール：", CaptionSize);
            scale = NumberField(scale, InputLength, FieldSize);
        }
        scale = GUIHelper.HorizontalSlider(scale, 0, 1, SLIDER_SIZE, SLIDER_THUMB_SIZE, ref sliderStyle, ref thumbStyle);
        using (GUI.Horizontal())
            foreach (var offered in scales)
                if (GUIHelper.Button($"{offered}", SMALL_BUTTON_SIZE)) scale = offered;
        // Each frame then takes that many steps: a slip while typing must not stop the game.
        Clock.Scale = Math.Clamp(scale, 0, 100);
    }

    public void OnElapsedTimeWindow(int windowId)
    {
        // Checked in each pass, so an open window changes its content when the manager goes or the
        // host changes.
        if (!BattleTimeManager.Validation()) GUIHelper.Label("「BattleTimeManager」クラスが存在しないため、" + Refused, MessageSize);
        else if (!RealtimeNetwork.IsMasterClient) GUIHelper.Label("ホストプレイヤーではないため、" + Refused, MessageSize);
        else
        {
            using (GUI.Horizontal())
            {
                GUIHelper.Label("経過時間（秒）：", CaptionSize);
                currentElapsedTime = NumberField(currentElapsedTime, InputLength, FieldSize);
            }
            GUIHelper.Label("テキストフィールドの初期値は、\nウィンドウを開いた時点での経過時間になります。", MessageSize);
            // The clock isn't touched here. The number goes out as a message.
            if (GUIHelper.Button("設定", BUTTON_SIZE_L)) RpcManager.Send(new GetDebugElapsedTimeData(currentElapsedTime));
        }
    }
}
