/*
 * Carries this member's reports to the server while a raid runs: whether its unit stands, that it
 * is back or that another is gone, and its wish to go on, call for rescue or retreat. Each call
 * passes through InTurn, which works off the shared list one entry at a time. Answers about
 * survival and connection end in Judge, which starts the loss once the server calls the battle
 * lost. Continue and retreat instead hand their answer to the caller's callback, or tell the
 * continue manager that the call failed.
 */
namespace ONYR.UI.Scenes.BigBattle;

// What a member tells the server while the raid runs.
public sealed partial class BigBattleManager
{
    /// <summary>
    /// The first entry is the call whose turn it is; those behind it wait in the order in which
    /// they came.
    /// </summary>
    private readonly List<IEnumerator> calls = [];

    /// <summary>A member's calls go out one after the other, so that "alive" never overtakes "fallen".</summary>
    private IEnumerator InTurn(IEnumerator call)
    {
        // With A running, B and C make the list A, B, C. B sees A in front and waits; once A is
        // removed B is first and runs, while C waits on.
        calls.Add(call);
        // The finally also takes out a call that throws or is disposed while it waits. An entry
        // left in front would hold up all that follow.
        try
        {
            while (calls[0] != call) yield return null;
            yield return call;
        }
        finally { calls.Remove(call); }
    }

    /// <summary>
    /// Asked before a call is queued. One that already waits in line still goes out if the raid is
    /// decided meanwhile.
    /// </summary>
    private bool IsReporting => StageManager.IsMulti && !IsDecided;

    private void Judge(int battleStatus)
    {
        // Any other status leaves the raid as it is. A listener on GameOverResponseEvent takes the
        // place of the usual loss; without one, OnBattleLose lets the host ask the server, and a
        // guest ask the host.
        if (battleStatus != (int)BattleStatus.LOSE) return;
        if (GameOverResponseEvent is null) OnBattleLose(BattleFinishType.ANNIHILATION);
        else DoEvent(GameOverResponseEvent);
    }

    public IEnumerator SendSurvivalStatusApi(BattleSurvivalStatus survivalStatus) => ReportSurvival(survivalStatus, Judge);

    /// <summary>
    /// Without a judge the answer's battle status is ignored, for a caller that will judge a later
    /// answer instead.
    /// </summary>
    private IEnumerator ReportSurvival(BattleSurvivalStatus survivalStatus, Action<int>? judge)
    {
        if (!IsReporting) yield break;
        var request = new SurvivalStatusRequestData
        {
            big_battle_room_id = BigBattleRoomId,
            room_increment_count = RoomIncrementCount,
            survival_status = (int)survivalStatus,
        };
        yield return InTurn(BigBattleApiClient.SurvivalStatus(request, answer => judge?.Invoke(answer.battle_status), Logged(
            "生存情報APIレスポンス APIエラーを検知 response.ReturnCode:{0} ")));
    }

    /// <summary>
    /// This member is back, and tells whether its unit stands. Where it knows only from a snapshot that the unit lies, the server knows it
    /// better: who has paid for going on, or was helped up, stands up again.
    /// </summary>
    public IEnumerator SendMemberConnectingStatusApi()
    {
        var me = UserData.Player.Status!.user_id;
        // True for a fallen unit whose synchronized data is missing or not certain. A standing
        // unit, or a fall that is certain, gives false.
        var hasOnlyHeard = Stage.UserPlayerChara is { IsDead: true }
            && BattlePlayerSynchroManager.Instance.GetPlayerSynchroData(me) is not { IsCertain: true };
        // A fall known only by hearsay isn't reported, since DEAD could overwrite what the server
        // knows better.
        if (Stage.UserPlayerChara is BattlePlayerController own && !hasOnlyHeard)
            yield return ReportSurvival(own.IsDead ? BattleSurvivalStatus.DEAD : BattleSurvivalStatus.LIVE, judge: null);
        // Asked again because the raid may have been decided while the survival report was under
        // way.
        if (!IsReporting) yield break;
        var request = new MemberConnectionStatusRequestData
        {
            big_battle_room_id = BigBattleRoomId,
            room_increment_count = RoomIncrementCount,
            user_id = me,
            connection_status = (int)BattleMemberConnectionStatus.CONNECTING,
        };
        yield return InTurn(BigBattleApiClient.MemberConnectionStatus(request, Hear,
            Logged("通信接続状態復帰API(通信復帰)エラー ReturnCode :{0}")));

        void Hear(MemberConnectionStatusResponseData answer)
        {
            // A missing list, or one without this member, gives null. That doesn't equal LIVE, so
            // the unit stays down.
            var status = (answer.member_status_list ?? []).FirstOrDefault(member => member.user_id == me)?.survival_status;
            if (hasOnlyHeard && status == (int)BattleSurvivalStatus.LIVE)
                BigBattleContinueManager.Instance.RevivalUser(RevivalType.CONTINUE);
            // OnBattleLose drops a loss during RETRY_BATTLE, so the verdict waits in a routine of
            // its own until the return is over.
            StartRoutine(JudgeOnceBack(answer.battle_status));
        }
    }

    /// <summary>Nothing can be lost on the way back.</summary>
    private IEnumerator JudgeOnceBack(int battleStatus)
    {
        while (bigBattleStatus is BigBattleStatus.SETUP or BigBattleStatus.RETRY_BATTLE) yield return null;
        Judge(battleStatus);
    }

    /// <summary>The host reports that another member is gone.</summary>
    public void SendMemberDisconnectingStatusApi(int userId)
    {
        // Both this member's decision and the room's are asked, so no report follows a raid that
        // either holds to be over.
        if (!RaidRoom.IsHost || IsDecided || RaidRoom.IsDecided || bigBattleStatus == BigBattleStatus.RETRY_BATTLE) return;
        StartRoutine(InTurn(
            HostApi.MemberDisconnectingStatusHostApi(BigBattleRoomId, RoomIncrementCount, userId, answer => Judge(answer.battle_status))));
    }

    public IEnumerator SendContinueApi(BattleContinueType continueType, Action<ContinueResponseData> callback)
    {
        var request = new ContinueRequestData
        {
            big_battle_room_id = BigBattleRoomId,
            room_increment_count = RoomIncrementCount,
            continue_type = (int)continueType,
        };
        // Kept in a variable, because success and response are read from it after its turn.
        var call = BigBattleApiClient.Continue(request, null, Logged("コンティニューAPIレスポンス APIエラーを検知 response.ReturnCode:{0} "));
        yield return InTurn(call);
        if (!call.Succeeded)
        {
            if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.OnContinueApiFailure();
            yield break;
        }
        // The new coin amounts are stored before the callback runs, so it already finds them. If
        // either side is missing, the old amounts stay.
        if (call.Response.coin is { } left && UserData.Player.Status?.coin_data is { } coins)
            (coins.free, coins.payment) = (left.free, left.payment);
        callback(call.Response);
    }

    public IEnumerator SendRescueApi()
    {
        if (!StageManager.IsMulti) yield break;
        var request = new RescueRequestData { big_battle_room_id = BigBattleRoomId, room_increment_count = RoomIncrementCount };
        yield return InTurn(BigBattleApiClient.Rescue(request, null, OnApiError));
    }

    public IEnumerator SendRetireApi(Action<RetireResponseData> apiCallback)
    {
        // Outside a multiplayer raid neither the callback nor the failure notice is called.
        if (!StageManager.IsMulti) yield break;
        var request = new RetireRequestData { big_battle_room_id = BigBattleRoomId, room_increment_count = RoomIncrementCount };
        var call = BigBattleApiClient.Retire(request, null, Logged("リタイアAPIレスポンス APIエラーを検知 response.ReturnCode:{0} "));
        yield return InTurn(call);
        if (call.Succeeded) apiCallback(call.Response);
        else if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.OnRetireApiFailure();
    }

    /// <summary>Notes a failed call and leaves it to the general handling.</summary>
    public bool OnApiError(WebApiException exception)
    {
        Debug.Log($"APIリクエスト失敗 ErrorActionName:{exception.ErrorActionName} "
            + $"ErrorCode:{exception.ErrorCode} ErrorMessage:{exception.ErrorMessage}");
        return true;
    }

    /// <summary>When the server itself has failed, the log says so once more in the call's own words.</summary>
    private ApiError Logged(string refusal) => exception =>
    {
        // Only this code gives two log lines; any other goes straight to the one from OnApiError.
        if (exception.ErrorCode == API_ERROR_RESPONSE_CODE) Debug.Log(string.Format(refusal, exception.ErrorCode));
        return OnApiError(exception);
    };
}
