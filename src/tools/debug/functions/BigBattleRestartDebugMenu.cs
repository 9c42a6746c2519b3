namespace ONYR.AppDebug.Menu;

/// <summary>
/// Pretends an interrupted raid, which the next start of the game then offers to go back to, and sets how the start of a raid is answered.
/// A text that is no number counts as the usual one.
/// </summary>
public sealed partial class BigBattleRestartDebugMenu : DebugMenuItem
{
    /// <summary>No stage has the usual id: it stands for the first one.</summary>
    private const string DEFAULT_STAGE_ID_TEXT = "100001030", DEFAULT_BATTLE_START_RESULT_STATUS = "1";
    private const int FONT_SIZE = 23, MAX_STAGE_ID_INPUT_NUM = 9;

    private static readonly Vector2 STAGE_ID_LABEL_SIZE = new(GUI.ScreenSize.X, 40), BUTTON_SIZE = new(250, 48);

    [PerWorld] public static partial bool IsInterruption { get; private set; }
    [PerWorld(DEFAULT_STAGE_ID_TEXT)] private static partial string stageIdText { get; set; }
    [PerWorld(DEFAULT_BATTLE_START_RESULT_STATUS)] private static partial string battleStartResultStatusText { get; set; }

    public static int BigBattleStageID => Number(stageIdText, DEFAULT_STAGE_ID_TEXT);
    public static int BattleStartResultStatus => Number(battleStartResultStatusText, DEFAULT_BATTLE_START_RESULT_STATUS);

    protected override void OnEnabled() => stageIdText = $"{BigBattleStageID}";

    public override void OnDebugGUI()
    {
        GUIHelper.Box("Stage ID： " + BigBattleStageID, STAGE_ID_LABEL_SIZE, FONT_SIZE);
        stageIdText = GUIHelper.TextField(stageIdText, MAX_STAGE_ID_INPUT_NUM, TEXT_FIELD_SIZE, FONT_SIZE);
        GUIHelper.Box("Battle Start Result： " + battleStartResultStatusText, STAGE_ID_LABEL_SIZE, FONT_SIZE);
        battleStartResultStatusText = GUIHelper.TextField(battleStartResultStatusText, MAX_STAGE_ID_INPUT_NUM, TEXT_FIELD_SIZE, FONT_SIZE);
        IsInterruption ^= GUIHelper.Button($"合戦中断[ {IsInterruption} ]", BUTTON_SIZE, FONT_SIZE);
        if (GUI.Changed) ForcedTroubles.Apply();
    }

    private static int Number(string text, string usual) => int.TryParse(text, out var number) ? number : int.Parse(usual);
}
