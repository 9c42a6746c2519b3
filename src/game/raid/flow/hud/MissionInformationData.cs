namespace ONYR.UI.Scenes.BigBattle;

/// <summary>What the HUD knows of one mission.</summary>
public sealed class MissionInformationData
{
    public int missionId, elapsedTime, subjugateValue, subjugateTotal;
    public string missionName = "";
    public bool isMissionCompleted, isDisplayTime = true;
    public MissionClearGradeType missionClearGradeType;

    public static MissionInformationData GetMissionInformationData(BattleMissionData battleMissionData)
    {
        var record = new MissionInformationData { missionId = IdOf(battleMissionData), isDisplayTime = battleMissionData.IsDisplayTime };
        record.Follow(battleMissionData);
        return record;
    }

    public static int IdOf(BattleMissionData mission) => mission.MissionData.missionId;

    /// <summary>Takes over what changes while a mission runs. An empty name leaves the old one.</summary>
    public void Follow(BattleMissionData mission)
    {
        (elapsedTime, subjugateValue, subjugateTotal) = (mission.ElapsedTime, mission.CurrProgressNumber, mission.TargetNumber);
        missionClearGradeType = (MissionClearGradeType)mission.CurrMissionGrade;
        if (!string.IsNullOrEmpty(mission.MissionName)) missionName = mission.MissionName;
    }
}

/// <summary>A mission's end that waits to be shown. All end in success at present.</summary>
public sealed record MissionResultData(int missionId, bool isSuccess);
