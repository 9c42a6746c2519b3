namespace ONYR.Data.Master.Base;

// Questions about raids. Before a stage is loaded its tables count as empty.
public static partial class MasterData
{
    public static List<MasterBattleInsertData> GetMasterBattleInsertData(int enemyStatusId, int situationType) =>
        Where(BattleInsert, row => row.enemy_status_id == enemyStatusId && row.situation_type == situationType);

    public static List<MasterDropItemData> GetMasterDropItemData(int groupId) => Where(DropItem, row => row.drop_item_group_id == groupId);

    public static List<DropItemGroup> GetMasterDropItemGroupList(int probabilityId) =>
        [.. Where(DropItemGroupRate, row => row.drop_item_probability_id == probabilityId)
            .Select(row => new DropItemGroup(row.rate, GetMasterDropItemData(row.drop_item_group_id)))];

    public static string GetMissionConditionType(int missionId)
    {
        if (BigBattleMission is null || BigBattleMissionCondition is null) return "";
        return BigBattleMission[missionId] is { } mission
            ? BigBattleMissionCondition[mission.big_battle_mission_condition_id].condition_type : "";
    }

    /// <summary>The grades of a mission.</summary>
    public static Dictionary<int, MasterBigBattleMissionClearDetailData> GetMissionClearDetailDic(int missionId) =>
        Where(BigBattleMissionClearDetail, row => row.big_battle_mission_id == missionId).ToDictionary(row => row.clear_grade);

    /// <summary>The text of a mission, for another enemy than the row's when an id is given; null for an unknown kind.</summary>
    public static string? GetMissionName(MasterBigBattleMissionClearDetailData detail, string? conditionType, int conditionId = -1)
    {
        if (!MissionConditionType.IsKnown(conditionType)) return null;
        var text = detail.condition_text;
        if (conditionType == MissionConditionType.DEFEAT_SPECIFIC_ENEMY)
            text = text.Replace("[NAME]", Enemy[conditionId == -1 ? detail.condition_id : conditionId].name);
        return text.Replace("[VALUE]", detail.value.ToString());
    }

    /// <summary>The opening chapter of an area.</summary>
    public static MasterBigBattleStoryData? GetBigBattleFirstStoryData(int areaId) =>
        BigBattleStory.Values.FirstOrDefault(row => row.big_battle_area_id == areaId && row.before_big_battle_story_id == 0);

    public static MasterBigBattlePlayerUnitSettingData? GetBigBattlePlayerUnitSettingDataFromStageId(int stageId) =>
        First(BigBattlePlayerUnitSetting, row => row.big_battle_stage_id == stageId);

    public static List<MasterBigBattleStageData> GetBigBattleStageDataList(int areaId) =>
        Where(BigBattleStage, row => row.big_battle_area_id == areaId);

    /// <summary>The enemies that the dictionary shows once the stage is won.</summary>
    public static int[] GetDictionaryEnemyIds(int stageId) =>
        [.. DictionaryEnemy.Values.Where(row => row.big_battle_stage_id == stageId).Select(row => row.enemy_id)];
}
