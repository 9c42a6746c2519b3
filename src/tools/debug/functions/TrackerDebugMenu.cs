namespace ONYR.AppDebug.Menu;

/// <summary>The switches of the <see cref="SystemMonitor"/>.</summary>
public sealed class TrackerDebugMenu : DebugMenuItem
{
    private static readonly (string Text, Action Press)[] buttons =
    [
        ("システム情報", SystemMonitor.SwitchSystemInfoDisplay), ("デバイス情報", SystemMonitor.SwitchDeviceInfoDisplay),
        ("FPS", SystemMonitor.SwitchFramePerSecondDisplay), ("メモリ情報", SystemMonitor.SwitchMemoryInfoDisplay),
        ("コンソール出力", SystemMonitor.SwitchConsoleDisplay), ("ログファイル出力", SystemMonitor.OutputDebugLogText),
        ("オブジェクトダンプ", SystemMonitor.OutputObjectsSizeText), ("GfxDriverスナップ", SystemMonitor.SnapshotGfxDriverMemory),
    ];

    public override void OnDebugGUI()
    {
        foreach (var (text, press) in buttons)
            if (GUIHelper.Button(text, BUTTON_SIZE_L)) press();
    }
}
