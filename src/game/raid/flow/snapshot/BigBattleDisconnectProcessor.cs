using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;
using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Brings a member whose link to the room has dropped back into the fight, or tells why not and leads to the title.</summary>
public sealed class BigBattleDisconnectProcessor : ComponentBase
{
    private const float FadeTime = 0.2f;

    private RealtimeAsyncOperator? realtimeAsyncOperator;

    private static BigBattleManager Director => BigBattleManager.Instance;
    private static StageManager Stage => StageManager.Instance;
    private static BigBattleDataSynchroManager Snapshots => BigBattleDataSynchroManager.Instance;

    public void ExecuteDisconnectProcess(ErrorCategoryType errorCategoryType, int statusCode)
    {
        if (WebApiSettings.IsServiceEnd || Director.bigBattleStatus == Status.RETRY_BATTLE) return;
        var isFighting = Director.bigBattleStatus is Status.BATTLE or Status.BATTLEFIELD_TRANSITION;
        if (!Director.IsStartBattle) Director.HaltSetup();
        Director.ChangeBigBattleStatus(Status.RETRY_BATTLE, isSynchro: false);
        Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        CommonUI.DisableInputBlock();
        StartRoutine(isFighting
            ? OpenReturnBattleWindowAsync(errorCategoryType, statusCode)
            : OpenErrorWindowAsync(errorCategoryType, ErrorHandleType.COMMON, statusCode, OnInputResult));
    }

    public Task OpenReturnBattleWindowAsync(ErrorCategoryType errorCategoryType, int statusCode) =>
        OpenErrorWindowAsync(errorCategoryType, ErrorHandleType.CONNECTION, statusCode, OnInputResult);

    /// <summary>The callback isn't needed for the way to the title, which the dialog leads itself.</summary>
    public static Task OpenErrorWindowAsync(
        ErrorCategoryType errorCategoryType, ErrorHandleType handleType, int statusCode, Action<ErrorWindow.InputResult> callback) =>
        new(ErrorDialog.Current.Ask(
            new()
            {
                categoryType = errorCategoryType,
                handleType = handleType,
                statusCode = statusCode,
                contentText = handleType == ErrorHandleType.COMMON ? ReasonOf((StatusCode)statusCode) : "",
            },
            decision =>
            {
                if (decision.IsRetry) callback(ErrorWindow.InputResult.RETRY);
            }));

    /// <summary>Why only the title is left. A room goes with every end of its raid; the title tells of one that was cancelled.</summary>
    private static string ReasonOf(StatusCode code) => code switch
    {
        StatusCode.BATTLE_FINISHED_ERROR or StatusCode.REALTIME_JOIN_ROOM_FAILED =>
            "離れているあいだに、\n合戦は終わりました。",
        StatusCode.UNAUTHORIZED => FixedPhrase.Get(FixedPhraseType.COMMUNICATION_ERROR_0003),
        _ => "通信が切れました。\nタイトル画面に戻ります。",
    };

    public void OnInputResult(ErrorWindow.InputResult inputResult)
    {
        if (inputResult is ErrorWindow.InputResult.OK or ErrorWindow.InputResult.GO_TITLE) CommonManager.Instance.RepeatAppInitialize();
        else if (inputResult == ErrorWindow.InputResult.RETRY) StartRoutine(ExecuteReturnBattleProcess());
    }

    public IEnumerator ExecuteReturnBattleProcess()
    {
        if (IsCalledOff()) yield break;
        CommonUI.EnableInputBlock();
        yield return CommonUI.PlayFadeOutAsync(FadeTime);
        if (IsCalledOff()) yield break;
        yield return LoadingWindow.Instance!.OpenAsync();
        yield return Wait.Seconds(Snapshots.ReturnBattleWaitTime);

        // Nobody may take this member for one who still fights.
        PlayerPropertiesData.SetUserStatus(UserStatus.RETRY_BATTLE);
        var answer = RealtimeNotice.Disconnected;
        yield return JoinRoomAsync(message => answer = message);
        if (IsCalledOff()) yield break;
        if (answer != RealtimeNotice.JoinedRoom)
        {
            Debug.Log($"The room can't be joined again: {answer}");
            // A service that doesn't answer may only sleep. One that does has no such room any more.
            const StatusCode Failure = StatusCode.REALTIME_JOIN_ROOM_FAILED;
            yield return RealtimeNetwork.Client.IsRefused ? GiveUp(ErrorCategoryType.NETWORK_ERROR, StatusCode.UNAUTHORIZED)
                : RealtimeNetwork.Connected ? GiveUp(ErrorCategoryType.NETWORK_ERROR, Failure)
                : OpenReturnBattleWindowAsync(ErrorCategoryType.NETWORK_ERROR, (int)Failure);
            yield break;
        }
        Debug.Log("ルーム接続復帰完了");
        var status = RaidRoom.IsDecided ? ReturnBattleResultStatus.END_BATTLE : ReturnBattleResultStatus.NONE;
        if (status == ReturnBattleResultStatus.NONE)
        {
            // The link may drop once more, and then nothing that is waited for would come.
            var catchingUp = StartRoutine(CatchUp(found => status = found));
            while (catchingUp.IsRunning && StageManager.IsMulti) yield return null;
            StopRoutine(catchingUp);
        }
        if (IsCalledOff()) yield break;
        if (status == ReturnBattleResultStatus.END_BATTLE || Director.IsDecided)
            yield return GiveUp(ErrorCategoryType.OTHER, StatusCode.BATTLE_FINISHED_ERROR);
        else if (status is ReturnBattleResultStatus.SUCCESS or ReturnBattleResultStatus.IS_HOST && StageManager.IsMulti) Fight();
        else ExecuteCommonErrorProcess();
    }

    /// <summary>True when a maintenance has begun in the meantime. Its notice leads the player on, and no other may cover it.</summary>
    private static bool IsCalledOff()
    {
        if (Director.bigBattleStatus != Status.MAINTENANCE) return false;
        RealtimeRoom.Disconnect();
        return true;
    }

    public IEnumerator JoinRoomAsync(RealtimeCompleteDelegate completed)
    {
        if (!realtimeAsyncOperator.Exists())
            realtimeAsyncOperator = Util.CreateObject<RealtimeAsyncOperator>("RealtimeAsyncOperator", SceneObject);
        var answer = RealtimeNotice.Disconnected;
        yield return realtimeAsyncOperator.ConnectAsync(RealtimeRoom.ConnectServerType.BIG_BATTLE, message => answer = message);
        if (answer == RealtimeNotice.ConnectedToMaster)
        {
            yield return realtimeAsyncOperator.JoinRoomAsync(Snapshots.RoomName!, message => answer = message);
            realtimeAsyncOperator.SceneObject.Destroy();
            realtimeAsyncOperator = null;
        }
        completed(answer);
    }

    /// <summary>The own unit has gone with the link. It is made anew, and the host's snapshot gives it and all else their state.</summary>
    private IEnumerator CatchUp(Action<ReturnBattleResultStatus> result)
    {
        var sheet = Stage.stageInformation.stageData;
        var (group, slot) = (sheet.firstSetPositionGroup, Stage.GetRealtimeJoinNumber(RealtimeNetwork.LocalPlayer.ID));
        var (place, angle) = (Stage.CalcMyPlayerSetPosition(group, slot), Stage.GetMyPlayerSetAngle(group, slot));
        StartRoutine(Stage.GenerateMyPlayerAsync(place, sheet.id, angle));
        // The old one may have been blinded, and can't see the end of that any more.
        if (DarknessScreenEffectManager.Validation()) DarknessScreenEffectManager.Instance.PlayEnd();
        yield return Stage.WaitForSetPlayer();
        yield return Director.SetupPlayersUI();
        Stage.SetupMysteryLightIntensity();
        Stage.SetupCamera((BattlePlayerController)Stage.UserPlayerChara!);
        yield return Stage.StageLoading.PlayerMultiLoader.WaitCreateAllPlayerCharacter();

        var status = ReturnBattleResultStatus.NONE;
        yield return Snapshots.WaitReturnBattle(found => status = found, null);
        if (Stage.UserPlayerChara is { IsDead: false } && BigBattleContinueManager.Validation())
            BigBattleContinueManager.Instance.CloseContinue();
        if (status is ReturnBattleResultStatus.SUCCESS or ReturnBattleResultStatus.IS_HOST)
        {
            var me = UserData.Player.Status!;
            Debug.Log($"バトル中復帰処理から通信復帰をAPI送信 userId:{me.user_id}");
            yield return Director.SendMemberConnectingStatusApi();
            BattlePlayerSynchroManager.Instance.SendReturn(me.name);
            yield return LoadingWindow.Instance!.CloseAsync();
        }
        result(status);
    }

    /// <summary>The move to the party's field lifts the curtain and the input block.</summary>
    private void Fight()
    {
        PlayerPropertiesData.SetUserStatus(UserStatus.BATTLE);
        Director.ChangeBigBattleStatus(Status.RETRY_BATTLE, isSynchro: false);
        var field = Stage.currentBattleFieldIndex;
        StartRoutine(Director.ChangeBattleField(Stage.stageInformation.GetPlayerSetPositionGroupIndex(field)));
        Stage.PlayBattleStartSounds(field);
    }

    /// <summary>Who waits before a window leaves the room first, or it could become a host that does nothing.</summary>
    private Task GiveUp(ErrorCategoryType category, StatusCode statusCode)
    {
        RealtimeRoom.Disconnect();
        return OpenErrorWindowAsync(category, ErrorHandleType.COMMON, (int)statusCode, OnInputResult);
    }

    public void ExecuteCommonErrorProcess()
    {
        RealtimeRoom.Disconnect();
        StartRoutine(BigBattleErrorManager.Instance.OnTaskErrorWithRetry(
            new GeneralException(StatusCode.REALTIME_CONNECTION_FAILED, ErrorHandleType.CONNECTION, "例外発生"),
            (isRetry, _) => OnInputResult(isRetry ? ErrorWindow.InputResult.RETRY : ErrorWindow.InputResult.GO_TITLE)));
    }
}
