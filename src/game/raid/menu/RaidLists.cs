namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The areas and stages that the server has told of, and where the player stands in an area's story.</summary>
public static class RaidLists
{
    public static TopResponseData.UserBigBattleAreaData? Area(int areaId) =>
        UserData.BigBattleAreaList.Find(area => area.big_battle_area_id == areaId);

    /// <summary>New areas make the kept stage lists void.</summary>
    public static ApiCall FetchAreas() => BigBattleMenuApiClient.Top(answer =>
    {
        UserData.GetBigBattleAreaListApiRequestTime = Clock.Now;
        if (answer.big_battle_area_list is not { } areas) return;
        UserData.BigBattleAreaList =
            [.. areas.OrderByDescending(area => MasterData.BigBattleArea.GetSpecifiedMaster(area.big_battle_area_id)?.sort_order)];
        UserData.BigBattleStageDict.Clear();
    });

    /// <summary>Asks the server unless the area's stages are known.</summary>
    public static ApiCall? FetchStages(int areaId) => UserData.BigBattleStageDict.ContainsKey(areaId) ? null
        : BigBattleMenuApiClient.GetBigBattleStageList(new() { big_battle_area_id = areaId },
            answer => UserData.BigBattleStageDict[areaId] = answer.big_battle_stage_list ?? []);

    public static List<MasterBigBattleStoryData> Episodes(int areaId) =>
        [.. MasterData.BigBattleStory.Values.Where(story => story.big_battle_area_id == areaId)];

    /// <summary>The number of the latest released episode, from 1; 0 when there is none.</summary>
    public static int CurrentEpisode(TopResponseData.UserBigBattleAreaData area) => Episodes(area.big_battle_area_id)
        .FindIndex(story => story.big_battle_story_id == area.big_battle_story_data?.current_release_big_battle_story_id) + 1;
}
