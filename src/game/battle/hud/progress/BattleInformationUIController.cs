namespace ONYR.UI.Utility.Battle;

/// <summary>Shows how far the raid has come: its time, its time limit and the strip of its fields.</summary>
public sealed partial class BattleInformationUIController : ComponentBase
{
    public const string NO_LIMIT_TIME_TEXT = "制限なし";

    [Authored] private Label? PassageTimeLabel { get; set; }
    [Authored] private Label? LimitTimeLabel { get; set; }
    [Authored] private Label? ProgressLabel { get; set; }
    [Authored] private SceneObject WaveTemplate { get; set; } = null!;
    [Authored] private SceneObject WaveRoot { get; set; } = null!;

    /// <summary>There from the set-up to the release.</summary>
    public BattleWaveUIController WaveUIController { get; private set; } = null!;

    /// <summary>With a production, the strip also loads its effects, as a routine of that component.</summary>
    public void Setup(Component? production = null)
    {
        if (WaveUIController.Exists()) return;
        WaveUIController = Instantiate<BattleWaveUIController>(WaveTemplate, WaveRoot);
        WaveUIController.Setup(production);
    }

    public void SetLimitTime()
    {
        var stage = MasterData.BigBattleStage[Hud.StageId];
        var hasLimit = BigBattleManager.Instance.ConditionData!.loseConditions.Contains(LoseConditionType.TIME_UP);
        LimitTimeLabel.Write(
            hasLimit ? TimeText(RoomPropertiesData.GetIsSoloBattle() ? stage.solo_battle_time : stage.battle_time) : NO_LIMIT_TIME_TEXT);
    }

    public void SetPassageTime() => PassageTimeLabel.Write(TimeText(BattleTimeManager.Instance.ElapsedTime));

    public void SetProgress() => ProgressLabel.Write($"{WaveUIController.CurrBattleFieldCount}/{WaveUIController.BattleFieldCount}");

    private static string TimeText(int seconds) => $"{seconds / 60:D2}：{seconds % 60:D2}";
}
