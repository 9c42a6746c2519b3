namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>The one way into a raid's room. Success leads to the waiting room; a failure is told through the parameter.</summary>
public static class RoomEntryTask
{
    /// <param name="parent">The work lives below it, so it must stay active meanwhile.</param>
    public static Task Create(RoomEntryParameter parameter, SceneObject? parent) => new(Enter(parameter, parent));

    private static IEnumerator Enter(RoomEntryParameter parameter, SceneObject? parent)
    {
        var processor = Util.CreateObject<BigBattleRoomRealtimeMatchingEntryProcessor>("Room Entry", parent);
        try
        {
            using (CommonUI.BlockInput())
            {
                processor.EntryParameter = parameter;
                processor.StartProcess();
                yield return processor.WaitCompleted();
            }
            if (processor.IsSuccessEntry) Arrive(parameter.StageId, processor.EntryResult);
            else if (processor.IsRealtimeConnecting) parameter.OnErrorRealtimeConnect?.Invoke();
        }
        finally
        {
            if (!processor.IsSuccessEntry) RealtimeRoom.Disconnect();
            if (processor.Exists()) processor.SceneObject.Destroy();
        }
    }

    private static void Arrive(int stageId, BigBattleRoomEntryResult result)
    {
        BigBattleRoomUI.RoomParameter = result;
        var stage = MasterData.BigBattleStage[stageId];
        (UserData.SelectBigBattleStageId, UserData.SelectMasterBigBattleStageData) = (stageId, stage);
        UserData.SelectMasterBigBattleAreaData = MasterData.BigBattleArea[stage.big_battle_area_id];
        // Whoever is let into a running battle, as our server never does, stays in the present scene.
        if (result.RoomEntryType == RoomEntryType.JOIN_BATTLE_IN) return;
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_ROOM_SCENE, new BigBattleRoomSceneParameter { isResetSceneHistories = false });
    }
}
