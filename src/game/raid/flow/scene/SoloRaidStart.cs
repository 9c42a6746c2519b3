using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The way into a raid that needs no room: the tutorial, or a training.</summary>
public static class SoloRaidStart
{
    /// <summary>The first stage of the first area of a kind.</summary>
    public static MasterBigBattleStageData GetStageMasterData(AreaType areaType)
    {
        var area = MasterData.BigBattleArea.Values.FirstOrDefault(row => row.type == (int)areaType);
        return MasterData.BigBattleStage.Values.FirstOrDefault(row => row.big_battle_area_id == area?.big_battle_area_id)
            ?? throw new GeneralException(StatusCode.NOT_FOUND, ErrorHandleType.COMMON, $"No stage of the kind {areaType}.");
    }

    /// <summary>Tells the server, and opens the raid scene when it has agreed.</summary>
    /// <param name="started">Comes just before the scene changes.</param>
    public static IEnumerator SingleBattleStartApi(int stageId, Action? started = null)
    {
        var start = BigBattleMenuApiClient.StartSingleBigBattle(new() { big_battle_stage_id = stageId }, BattleStartDataCache);
        yield return start;
        if (!start.Succeeded) yield break;
        Debug.Log("レスポンス返ってきた");
        UserData.SelectBigBattleStageId = stageId;
        started?.Invoke();
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE,
            new BigBattleSceneParameter { isSafeParge = true, isEnableLoading = false, isDirectStartBattle = false });
    }

    public static void BattleStartDataCache(StartSingleBigBattleResponseData response) =>
        UserData.BigBattleStartData = new BigBattleStartData { dropData = response.drop_data };
}
