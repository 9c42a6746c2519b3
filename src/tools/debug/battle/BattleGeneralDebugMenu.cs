namespace ONYR.AppDebug.Menu;

/// <summary>Sets how long a player waits before returning to a raid.</summary>
public sealed class BattleGeneralDebugMenu : DebugMenuItem
{
    private static readonly Rect boxSize = new(0, 150, 500, 500);
    private static readonly Vector2 uiRecodeSize = new(120, 24);

    private string uiReturnBattleWaitTimeCountValue = "5";

    public override void OnDebugGUI()
    {
        if (!Debug.IsEnabled) return;
        GUIHelper.Box("", boxSize);
        CreateBattleDamageShakeCorrectionDebugUI();
    }

    public void CreateBattleDamageShakeCorrectionDebugUI()
    {
        GUIHelper.Label("ダメージ揺らぎ機能のON/OFFを切り替えます", TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE, isNewLine: true);
        // Damage has no such switch.
        using (GUI.Horizontal())
        {
            GUIHelper.Button("揺らぎ無効", uiRecodeSize, TEXT_FIELD_FONT_SIZE);
            GUIHelper.Button("揺らぎ有効", uiRecodeSize, TEXT_FIELD_FONT_SIZE);
        }
        GUIHelper.Label("▼ バトル中復帰時のペナルティ時間調整(初期値：5)", TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE, isNewLine: true);
        using var row = GUI.Horizontal();
        uiReturnBattleWaitTimeCountValue = GUIHelper.TextField(uiReturnBattleWaitTimeCountValue, 5, uiRecodeSize, TEXT_FIELD_FONT_SIZE);
        if (GUIHelper.Button("SAVE", uiRecodeSize, TEXT_FIELD_FONT_SIZE) && BigBattleDataSynchroManager.Validation()
            && float.TryParse(uiReturnBattleWaitTimeCountValue, out var seconds) && float.IsFinite(seconds))
            BigBattleDataSynchroManager.Instance.ReturnBattleWaitTime = seconds;
    }
}
