/*
 * Draws a box with a text field for a time in milliseconds and two buttons. It appears only while
 * debugging is enabled and the battle's time manager passes its validation. The typed text lives
 * in inputData between drawings, and both buttons act on that alone.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Takes a clear time for a raid. Nothing in the fight reads it.</summary>
public sealed class BattleClearDataDebugMenu : DebugMenuItem
{
    private const int INPUT_MAX_LENGTH = 10;
    private const string displayData = "デバック用クリア時間は未設定状態です";

    private static readonly Rect boxSize = new(0, 150, 500, 500);
    private static readonly Vector2 uiRecodeSize = new(120, 24);

    private string inputData = "";

    public override void OnDebugGUI()
    {
        if (!Debug.IsEnabled || !BattleTimeManager.Validation()) return;
        GUIHelper.Box("", boxSize);
        CreateBattleClearTimeDebugUI();
    }

    public void CreateBattleClearTimeDebugUI()
    {
        GUIHelper.Label("デバック用合戦クリア時間(ms)を入力します", TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE, isNewLine: true);
        using (GUI.Horizontal())
        {
            inputData = GUIHelper.TextField(inputData, INPUT_MAX_LENGTH, uiRecodeSize, TEXT_FIELD_FONT_SIZE);
            // Text that is no int is cleared, and a valid number stays in the field. Ten
            // characters hold 2147483647, the greatest int, but also 3000000000, which fails to
            // parse and is cleared like "12a" or an empty field.
            if (GUIHelper.Button("セット", uiRecodeSize, TEXT_FIELD_FONT_SIZE) && !int.TryParse(inputData, out _)) ResetBattleClearTimeDebug();
            if (GUIHelper.Button("リセット", uiRecodeSize, TEXT_FIELD_FONT_SIZE)) ResetBattleClearTimeDebug();
        }
        GUIHelper.Label(displayData, TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE, isNewLine: true);
    }

    public void ResetBattleClearTimeDebug() => inputData = "";
}
