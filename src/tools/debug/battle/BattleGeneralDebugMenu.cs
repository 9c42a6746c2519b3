/*
 * Draws two settings while Debug.IsEnabled holds: a pair of toggles that write
 * DeveloperSettings.IsDamageSteady at once, and a text field whose number reaches
 * BigBattleDataSynchroManager only on a press of SAVE.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Switches the chance in damage off and on, and sets how long a player waits before returning to a raid.</summary>
public sealed class BattleGeneralDebugMenu : DebugMenuItem
{
    private static readonly Rect boxSize = new(0, 150, 500, 500);
    private static readonly Vector2 uiRecodeSize = new(120, 24);

    /// <summary>
    /// Keeps the typed text between passes. It isn't read back from the manager, so it can differ
    /// from the wait in force.
    /// </summary>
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
        using (GUI.Horizontal())
        {
            OfferDamage("揺らぎ無効", isSteady: true);
            OfferDamage("揺らぎ有効", isSteady: false);
        }
        GUIHelper.Label("▼ バトル中復帰時のペナルティ時間調整(初期値：5)", TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE, isNewLine: true);
        using var row = GUI.Horizontal();
        uiReturnBattleWaitTimeCountValue = GUIHelper.TextField(uiReturnBattleWaitTimeCountValue, 5, uiRecodeSize, TEXT_FIELD_FONT_SIZE);
        // float.TryParse also accepts "NaN" and "Infinity", so IsFinite has to keep them from
        // becoming the wait.
        if (GUIHelper.Button("SAVE", uiRecodeSize, TEXT_FIELD_FONT_SIZE) && BigBattleDataSynchroManager.Validation()
            && float.TryParse(uiReturnBattleWaitTimeCountValue, out var seconds) && float.IsFinite(seconds))
            BigBattleDataSynchroManager.Instance.ReturnBattleWaitTime = seconds;
    }

    /// <summary>
    /// The two calls act like radio buttons: a toggle is lit while the setting equals its isSteady.
    /// Pressing a lit one gives false, which writes nothing, so one of the two stays lit.
    /// </summary>
    private static void OfferDamage(string text, bool isSteady)
    {
        var place = GUI.Next(GUIHelper.CalcSize(uiRecodeSize));
        if (GUI.Toggle(place, DeveloperSettings.IsDamageSteady == isSteady, text, GUIHelper.CalcFontSize(TEXT_FIELD_FONT_SIZE)))
            DeveloperSettings.IsDamageSteady = isSteady;
    }
}
