namespace ONYR.AppDebug.Menu;

/// <summary>Shows one tip, or all in turn, in the real loading window.</summary>
public sealed class TipsDebugMenu : DebugMenuItem
{
    private static readonly Rect NO_TIPS_BOX_RECT = new(10, 180, 300, 40), TIPS_CONTROL_BOX_RECT = new(300, 0, 340, 300);
    private static readonly Vector2 TIPS_PARAM_TITLE_LABEL_SIZE = new(80, 20), TIPS_TEXT_FIELD_SIZE = new(60, 30);
    private static readonly Vector2 TIPS_NO_EXIST_LABEL_SIZE = new(300, 48), TIPS_BUTTON_SIZE = new(140, 40);
    private static readonly Vector2 TIPS_CHAIN_MESSAGE_SIZE = new(300, 72), TIPS_CHAIN_INDEX_ID_LABEL_SIZE = new(300, 20);

    private int nowId = 1, nowChainIndex;
    private float showTime = 5;
    private bool isShowNow, isChainNow, isChainBreak;

    public override float Veil => isShowNow ? 0 : 1;

    protected override void OnDisabled()
    {
        if (isShowNow && CommonUI.Validation()) LoadingWindow.Instance!.Close();
        isShowNow = isChainNow = false;
    }

    public override void OnDebugGUI()
    {
        if (MasterData.Tips is null) GUIHelper.Box("Tipsのマスターデータが存在しません。", NO_TIPS_BOX_RECT);
        // Its place counts from below the menu's own buttons.
        else using (GUI.Area(GUI.Next(Vector2.Zero))) GUIHelper.Window("Tips", 0, TIPS_CONTROL_BOX_RECT, DrawWindow);
    }

    private void DrawWindow(int windowId)
    {
        var tips = MasterData.Tips!;
        using (GUI.Horizontal())
        {
            GUIHelper.Label("Tips ID :", TIPS_PARAM_TITLE_LABEL_SIZE);
            nowId = NumberField(nowId, 99, TIPS_TEXT_FIELD_SIZE);
        }
        var exists = tips.ContainsKey(nowId);
        if (!exists) GUIHelper.Label($"ID:{nowId} のTipsは\nマスターデータ中に存在しません。", TIPS_NO_EXIST_LABEL_SIZE);
        using (GUI.Horizontal())
        {
            GUIHelper.Label("表示時間 :", TIPS_PARAM_TITLE_LABEL_SIZE);
            GUIHelper.Label($"{showTime:f1}秒", TIPS_PARAM_TITLE_LABEL_SIZE);
            showTime = GUI.HorizontalSlider(GUI.Next(160, 20), showTime, 1, 30);
        }
        using (GUI.Horizontal())
        {
            if (ButtonIf(exists && !isShowNow, "Tips表示", TIPS_BUTTON_SIZE)) StartRoutine(Show(isChain: false));
            if (ButtonIf(exists && !isShowNow, "Tips連続表示", TIPS_BUTTON_SIZE)) StartRoutine(Show(isChain: true));
        }
        GUIHelper.Label("連続表示は、テキストフィールドに指定したIDのTipsから、マスターデータのインデックス順に表示されます。", TIPS_CHAIN_MESSAGE_SIZE);
        isChainBreak |= ButtonIf(isChainNow && !isChainBreak, "連続表示を終了", TIPS_BUTTON_SIZE);
        if (isShowNow)
            GUIHelper.Label($"INDEX : {nowChainIndex + 1} / {tips.Count}, Tips ID : {tips.GetAt(nowChainIndex).Key}",
                TIPS_CHAIN_INDEX_ID_LABEL_SIZE);
    }

    private IEnumerator Show(bool isChain)
    {
        var (tips, window) = (MasterData.Tips!, LoadingWindow.Instance!);
        (isShowNow, isChainNow, isChainBreak, nowChainIndex) = (true, isChain, false, tips.Keys.ToList().IndexOf(nowId));
        while (true)
        {
            yield return window.OpenAsync(new LoadingWindowParameter { fixedTipsId = tips.GetAt(nowChainIndex).Key });
            yield return Wait.Seconds(showTime);
            if (!isChain || isChainBreak) break;
            nowChainIndex = (nowChainIndex + 1) % tips.Count;
        }
        yield return window.CloseAsync();
        isShowNow = isChainNow = false;
    }
}
