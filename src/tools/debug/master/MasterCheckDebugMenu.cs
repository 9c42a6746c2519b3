/*
 * Draws a page with a stage number field and the buttons that start the checks of a
 * MasterCheckManager, which it adds beside itself. A press notes the button's text, empties the
 * manager's list of problems and calls the check, which goes on as a routine. Later passes read
 * IsChecking and Problems to show progress and the result.
 */
using MasterCheck;

namespace ONYR.AppDebug.Menu;

/// <summary>Starts the checks of master data and assets, and lists what they miss.</summary>
public sealed class MasterCheckDebugMenu : DebugMenuItem
{
    private const int MostLines = 20;

    private MasterCheckManager checker = null!;
    private string? lastCheck;

    protected override void Created()
    {
        base.Created();
        checker = AddComponent<MasterCheckManager>();
        checker.AsksServer = true;
    }

    public override void OnDebugGUI()
    {
        if (!SystemInitializer.isInitialized)
        {
            GUIHelper.Label("マスターデータは起動後に調べられます。", LABEL_SIZE);
            return;
        }
        // Zero stands for no choice, so clearing the field brings the default back on the next
        // pass: the running stage if it has data, else the first key of the table.
        if (checker.stageId == 0)
            checker.stageId = StageManager.Validation() && StageManager.Instance.stageInformation?.stageData is { } stage
                ? stage.id : MasterData.BigBattleStage.Keys.First();
        using (GUI.Horizontal())
        {
            GUIHelper.Label("敵を調べるステージID", new Vector2(180, TEXT_FIELD_SIZE.Y));
            checker.stageId = NumberField(checker.stageId, 9, new(160, TEXT_FIELD_SIZE.Y));
        }
        GUIHelper.Space(VERTICAL_SPACE);
        Offer(("ユニット", checker.CheckUnit), ("スキル", checker.CheckSkill), ("通常攻撃", checker.CheckStandardAttack),
            ("奥義", checker.CheckMystery));
        Offer(("敵", checker.CheckEnemy), ("すべてのアセット", checker.CheckAllInstantiate), ("リレーション", checker.CheckRelation));
        GUIHelper.Space(VERTICAL_SPACE);
        if (lastCheck is null) return;
        var problems = checker.Problems;
        GUIHelper.Label($"{lastCheck} : "
            + (checker.IsChecking ? "確認中…" : problems.Count == 0 ? "問題はありません。" : $"{problems.Count}件の問題があります。"),
            LABEL_SIZE_2, TEXT_FIELD_FONT_SIZE);
        foreach (var line in problems.Take(MostLines)) GUIHelper.Label(line, LABEL_SIZE);
    }

    private void Offer(params ReadOnlySpan<(string Text, Action Check)> checks)
    {
        using var row = GUI.Horizontal();
        foreach (var (text, check) in checks)
        {
            // No new check starts while one runs, since it would empty the list that the other
            // still fills.
            if (!ButtonIf(!checker.IsChecking, text, SELECT_BUTTON_SIZE)) continue;
            lastCheck = text;
            // Clearing comes first because a check may add a problem before it returns, as
            // CheckEnemy does without a table.
            checker.Problems.Clear();
            check();
        }
    }
}
