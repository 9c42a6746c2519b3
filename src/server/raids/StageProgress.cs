namespace ONYR.Server.Raids;

/// <summary>What a player has achieved on one stage. Of grades the lowest number is the best, and 0 is none.</summary>
[Stored("StageProgress")]
public sealed class StageProgress
{
    public bool WasEntered { get; set; }
    public int Clears { get; set; }
    public int BestGrade { get; set; }

    /// <summary>In seconds.</summary>
    public int BestTime { get; set; }

    /// <summary>By mission id.</summary>
    public Dictionary<int, int> BestMissionGrades { get; set; } = [];

    public static StageProgress Of(Store store, long player, int stageId) => store.Find<StageProgress>(player, stageId) ?? new();

    public static void Enter(Store store, long player, int stageId)
    {
        var progress = Of(store, player, stageId);
        progress.WasEntered = true;
        store.Save(progress, player, stageId);
    }

    /// <summary>Gives a player ten wins on every stage, for trying things out.</summary>
    public static void WinEverywhere(Store store, long player)
    {
        foreach (var stageId in MasterData.BigBattleStage.Keys)
        {
            var progress = Of(store, player, stageId);
            (progress.WasEntered, progress.Clears) = (true, progress.Clears + 10);
            store.Save(progress, player, stageId);
            foreach (var enemy in MasterData.GetDictionaryEnemyIds(stageId)) new Collection(store, player).Register(Collected.Enemy, enemy);
        }
    }

    /// <summary>How often the player has won in an area: its stories open by that.</summary>
    public static int ClearsIn(Store store, long player, int areaId) =>
        MasterData.GetBigBattleStageDataList(areaId).Sum(stage => Of(store, player, stage.big_battle_stage_id).Clears);

    /// <summary>Counts a win, and tells whether it was the quickest so far.</summary>
    public bool Add(Verdict win)
    {
        var isQuickest = Clears++ == 0 || win.ClearTime < BestTime;
        if (isQuickest) BestTime = win.ClearTime;
        BestGrade = Better(BestGrade, win.Grade);
        foreach (var (mission, grade) in win.MissionGrades)
            BestMissionGrades[mission] = Better(BestMissionGrades.GetValueOrDefault(mission), grade);
        return isQuickest;
    }

    private static int Better(int one, int other) => one == 0 || other == 0 ? one + other : Math.Min(one, other);
}
