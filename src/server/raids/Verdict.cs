namespace ONYR.Server.Raids;

/// <summary>How a raid was won. In a room the host's report fixes it for all.</summary>
[Stored("Verdict")]
public sealed class Verdict
{
    /// <summary>No party gets through a field in less, however strong it is.</summary>
    private const int LeastSecondsOfField = 5;

    /// <summary>The machine's clock may be put right during a raid.</summary>
    private const int ClockTolerance = 30;

    /// <summary>In seconds.</summary>
    public int ClearTime { get; set; }

    /// <summary>By mission id.</summary>
    public Dictionary<int, int> MissionGrades { get; set; } = [];
    public int Grade { get; set; }
    public ClearRequestData.RoomMemberUser[] Totals { get; set; } = [];

    /// <summary>
    /// Refuses a report whose missions, grades, time or check number can't be this stage's, or whose time the server's clock contradicts.
    /// </summary>
    internal static Verdict Judge(StageFacts stage, (int Number, int Count) room, TimeSpan elapsed, List<(int Id, int Grade)> missions,
        int time, int drops, int hash)
    {
        if (!missions.Select(mission => mission.Id).Order().SequenceEqual(stage.Missions.Select(row => row.big_battle_mission_id).Order()))
            throw new Refusal(Refusal.BadRequest, "These are not the stage's missions.");
        var points = missions.Sum(mission => mission.Grade == (int)MissionClearGradeType.NONE ? 0
            : stage.Grades.Find(row => row.big_battle_mission_id == mission.Id && row.clear_grade == mission.Grade)?.grade_point
            ?? throw new Refusal(Refusal.BadRequest, "The mission has no such grade."));
        Refusal.Unless(time >= 0 && time <= stage.Row.battle_time, "The time is not within the stage's.");
        if (elapsed >= TimeSpan.Zero
            && elapsed.TotalSeconds < Math.Max(time - ClockTolerance, stage.Missions.Count * LeastSecondsOfField))
            throw new Refusal(Refusal.BadRequest, "So much time has not passed.");
        if (hash != BigBattleApiClient.GenerateBattleClearDataHash(room.Number, room.Count, points, time, drops))
            throw new Refusal(Refusal.BadRequest, "The check number doesn't fit.");

        var id = stage.Row.big_battle_stage_id;
        points += MasterData.BigBattleClearTimeGrade.Values
            .FirstOrDefault(row => row.big_battle_stage_id == id && row.min <= time && time <= row.max)?.grade_point ?? 0;
        var grade = MasterData.BigBattleGradePoint.Values
            .Where(row => row.big_battle_stage_id == id && row.min_grade_point <= points).MaxBy(row => row.min_grade_point)?.grade ?? 0;
        return new() { ClearTime = time, Grade = grade, MissionGrades = missions.ToDictionary() };
    }

    /// <summary>Whether a stage's time can be over. A party of one has less.</summary>
    internal static bool IsTimeUp(MasterBigBattleStageData stage, TimeSpan elapsed) =>
        elapsed.TotalSeconds >= Math.Min(stage.battle_time, stage.solo_battle_time) - ClockTolerance;
}
