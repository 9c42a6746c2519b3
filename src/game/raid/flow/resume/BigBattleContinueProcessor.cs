/*
 * Brings a player back into an interrupted raid in two steps: joining the realtime room, then
 * asking the server to start the raid again. SetContinueParameter has to be called before the
 * process starts. On success the answer and the stage's master rows go into UserData for the
 * battle scene, and IsSuccessContinue turns true. Otherwise the connection is dropped, an error
 * window is opened and the server is asked to check the exit. BigBattleContinueTask reads the flag
 * afterwards to choose the next scene.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Joins the room of an interrupted raid again and fetches its state. When that fails the raid is given up.</summary>
public sealed class BigBattleContinueProcessor : OnyrProcessorBase
{
    private const int HasStarted = 1;

    private BigBattleContinueParameter? continueParameter;
    private RealtimeAsyncOperator? realtimeOperator;

    public bool IsSuccessContinue { get; private set; }

    public static BigBattleContinueProcessor Create(SceneObject? parent) =>
        Util.CreateObject<BigBattleContinueProcessor>("BigBattle Continue", parent);

    public void SetContinueParameter(BigBattleContinueParameter parameter) => continueParameter = parameter;

    protected override Task CreateProcessTask() => new(Run());

    private IEnumerator Run()
    {
        IsSuccessContinue = false;
        // Fails before input is blocked or any window opens, so a missing parameter leaves nothing
        // to undo.
        var raid = continueParameter?.ResponseData ?? throw new ArgumentException("復帰用のパラメーターが設定されていません。");
        var (id, count) = (raid.big_battle_room_id, raid.room_increment_count);
        StartBigBattleResponseData? start = null;
        // Input is released at the end of this block, also when a step throws. The error dialog
        // below comes after it, because the player must be able to answer it.
        using (CommonUI.BlockInput())
        {
            yield return LoadingWindow.Instance!.OpenAsync();
            yield return CreateRealtimeRoomEntryTask(id);
            yield return LoadingWindow.Instance.CloseAsync();
            // The entry task reports no result of its own, so the room itself is asked. Without it
            // no start is requested, the answer stays null and the failure path follows.
            if (RealtimeNetwork.InRoom)
                yield return BigBattleMenuApiClient.StartBigBattle(
                    new() { big_battle_room_id = id, room_increment_count = count, restart_flag = true }, answer => start = answer);
        }
        // Without its room the scene would begin a raid of one.
        if (start?.start_big_battle_result_status == HasStarted && RealtimeNetwork.InRoom)
        {
            UserData.BigBattleStartData = new() { dropData = start.drop_data, battleData = start.battle_data, isReturn = true };
            // The raid names its stage, and the stage names its area, so the area can't be looked
            // up first.
            var stage = MasterData.BigBattleStage[raid.big_battle_stage_id];
            (UserData.SelectBigBattleStageId, UserData.SelectMasterBigBattleStageData) = (stage.big_battle_stage_id, stage);
            UserData.SelectMasterBigBattleAreaData = MasterData.BigBattleArea[stage.big_battle_area_id];
            // Set last, so that a failed look-up above doesn't leave a success behind.
            IsSuccessContinue = true;
            yield break;
        }
        // Comes before the dialog, so the player doesn't stay in the room while reading it.
        RealtimeRoom.Disconnect();
        var dialog = new CommonWindowHelper();
        yield return dialog.CreateSystemWindow(SceneObject);
        dialog.BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_CENTER;
        dialog.SetButtonsOutFrameOk();
        yield return dialog.OpenWindowAsync("", BigBattleRoomConst.BIG_BATTLE_RETURN_ERROR_TEXT, isAddContextSpace: true);
        yield return BigBattleMatchingApiClient.CheckExitRoom(new() { big_battle_room_id = id, room_increment_count = count });
    }

    /// <summary>
    /// Ends quietly when connecting or joining fails. The caller has to check
    /// RealtimeNetwork.InRoom afterwards.
    /// </summary>
    private IEnumerator CreateRealtimeRoomEntryTask(int roomId)
    {
        // The operator is a component of this object and is used again if the process runs a
        // second time.
        if (!realtimeOperator.Exists()) realtimeOperator = AddComponent<RealtimeAsyncOperator>();
        yield return realtimeOperator.ConnectAsync(RoomUseTypeUtility.ToConnectServerType(RoomUseType.BIG_BATTLE));
        if (!RealtimeNetwork.Connected) yield break;
        // The others ask who this is as soon as it is there.
        MatchingPlayerProperty.SetPlayerPropertiesPreJoin();
        // The name is built from the room id and the raid prefix, so it must be made the same way
        // wherever this room is joined.
        yield return realtimeOperator.JoinRoomAsync(
            RealtimeRoom.CreateRoomName(roomId, RoomUseTypeUtility.ToRoomIdPrefix(RoomUseType.BIG_BATTLE)));
        if (RealtimeNetwork.InRoom) MatchingPlayerProperty.SetPlayerProperties();
    }
}
