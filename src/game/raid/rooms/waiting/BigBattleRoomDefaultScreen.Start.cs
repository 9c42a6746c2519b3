using static ONYR.UI.Scenes.BigBattleRoom.Const.BigBattleRoomConst;
using MatchingStatus = ONYR.Network.Realtime.PlayerPropertiesData.MatchingStatus;
using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.Matching;

// Getting ready, the host's decision, and setting out: lock the guests, tell the server, raise the room's flag.
public sealed partial class BigBattleRoomDefaultScreen
{
    public enum GoBattleWindowProcessingStatus { OPENING = 1, OPENED = 2, CLOSING = 3, CLOSED = 4 }

    private GoBattleWindowProcessingStatus goBattleWindowStatus = GoBattleWindowProcessingStatus.CLOSED;
    private bool isAutoBattleStart;

    /// <summary>The party has changed since the host was asked whether to set out with it.</summary>
    private bool isQuestionVoid;

    [Authored] private Button ReadyButton { get; set; } = null!;
    [Authored] private Button CancelButton { get; set; } = null!;
    [Authored] private Button LeavingButton { get; set; } = null!;
    [Authored] private TouchArea ReadyCancelCollider { get; set; } = null!;
    [Authored] private ReadyButtonAnimation ReadyButtonAnimation { get; set; } = null!;

    /// <summary>The host has decided to set out, and takes nobody in any more.</summary>
    public bool IsProcessingGoBattle { get; private set; }

    public bool CanReadyCancelButtonTap { get => ReadyCancelCollider.Enabled; set => ReadyCancelCollider.Enabled = value; }

    private static bool IsLackingMembers => GetJoinedUserCount() < MIN_BATTLE_START_MEMBER;

    private static bool IsReady(RealtimePlayer player) =>
        PlayerPropertiesData.GetMatchingStatus(player.CustomProperties) == MatchingStatus.BATTLE_READY;

    public static bool CheckRealtimeAllPlayerReady() => RealtimeNetwork.InRoom && RealtimeNetwork.PlayerList.All(IsReady);

    public static bool CheckBattleRreadyHost() => RealtimeNetwork.IsMasterClient && !IsLackingMembers && CheckRealtimeAllPlayerReady();

    public bool AreYouReadyJoinUsers() => joinUserCtrlList.TrueForAll(seat => seat.AreYouReady());

    [Callable]
    public void SelectReady()
    {
        if (IsBusy) return;
        ShowReady(true);
        StopAndResetTimeOut();
        // The button to take it back lies where this one was: a second tap must not hit it.
        CanReadyCancelButtonTap = false;
        Invoke(() => CanReadyCancelButtonTap = true, READY_CANCEL_BUTTON_REACTIVATE_TIME);
    }

    [Callable]
    public void SelectReadyCancel()
    {
        if (IsBusy) return;
        ShowReady(false);
        RestartTimeOut();
    }

    private void ShowReady(bool isReady)
    {
        LeavingButton.SetEnable(!isReady);
        ReadyButton.SetEnable(!isReady);
        CancelButton.SceneObject.SetActive(isReady);
        ReadyButtonAnimation.SetAnimationFlag(!isReady);
        PlayerPropertiesData.SetMatchingStatus(isReady ? MatchingStatus.BATTLE_READY : MatchingStatus.NONE);
        SyncJoinUsers();
    }

    /// <summary>In a full room nobody is sent away for doing nothing: it sets out by itself in time.</summary>
    private void NoticeFullRoom()
    {
        if (!IsRoomoReachCapacity) return;
        StopAndResetTimeOut();
        if (!RealtimeNetwork.IsMasterClient || IsProcessingGoBattle) return;
        AutoBattleStartManager.StartAutoBattleTimer(AutoBattleStartAdvancedNoticeAction, () =>
        {
            isAutoBattleStart = true;
            DecideStart();
        });
    }

    public static void AutoBattleStartAdvancedNoticeAction()
    {
        Debug.Log("合戦自動出撃の事前通知処理");
        MatchingRoomSynchroManager.SendBattleStartAdvancedNotice();
    }

    /// <summary>The host's look at the room after each change.</summary>
    private void DecideStart()
    {
        var mayStart = CheckBattleRreadyHost() || isAutoBattleStart && IsRoomoReachCapacity;
        if (!mayStart) isQuestionVoid = true;
        else if (IsHost && !IsBusy && goBattleWindowStatus == GoBattleWindowProcessingStatus.CLOSED) Hub.StartRoutine(ReadyToStartBattle());
    }

    private IEnumerator ReadyToStartBattle()
    {
        (goBattleWindowStatus, isQuestionVoid) = (GoBattleWindowProcessingStatus.OPENING, false);
        AutoBattleStartManager.ResetAutoBattleTimer();
        yield return BigBattleRoomUI.ReturnToRoom();
        IsProcessingGoBattle = IsRoomoReachCapacity && (isAutoBattleStart || CheckRealtimeAllPlayerReady());
        if (IsProcessingGoBattle)
            Debug.Log($"出撃確認無しで出撃します。 強制出撃:{isAutoBattleStart}  フルメンバー:True  全員準備完了:{CheckRealtimeAllPlayerReady()}");
        else yield return ConfirmStartBattle();
        if (IsProcessingGoBattle) yield return IsLackingMembers ? OpenLackOfParticipantsErrorPopup() : StartBattleTask();
        if (!IsProcessingGoBattle) SelectReadyCancel();
    }

    /// <summary>
    /// Asks the host whether to set out with empty seats. The question goes when somebody comes, leaves or is no longer ready.
    /// </summary>
    private IEnumerator ConfirmStartBattle()
    {
        var window = BigBattleRoomUI.CommonWindow!;
        using (CommonUI.BlockInput())
        {
            if (NavigationHelper.CompareWindow<BigBattleRoomDeckDetailWindow>())
                Debug.LogWarning("デッキ詳細ポップアップがアクティブなので閉じます");
            if (NavigationHelper.CompareWindow<BigBattleRoomSetMatchingConditionWindow>())
                Debug.LogWarning("ルーム解放ポップアップがアクティブなので閉じます");
            if (NavigationHelper.CompareWindow<BigBattleRoomInvitationWindow>())
                Debug.LogWarning("参戦要請ポップアップがアクティブなので閉じます");
            yield return BigBattleRoomUI.CloseAllWindows();
            if (BigBattleRoomUI.IsAlreadyExit()) yield break;
            window.InitWindowPivot(Pivot.Top);
            window.SetContentFixedSpaceActive(true);
            // The last two are for a room that has filled up while the windows closed.
            window.InitUIOKCancel(CONFIRM_START_BATTLE_TITLE, IsSolo ? CONFIRM_START_SOLO_BATTLE_MESSAGE
                : !IsRoomoReachCapacity ? CONFIRM_START_BATTLE_NOT_MAXIMUM_MEMBER_COUNT_MESSAGE
                : AreYouReadyJoinUsers() ? CONFIRM_START_BATTLE_MESSAGE
                : CONFIRM_START_BATTLE_NOT_READY_ALL_MEMBER_MESSAGE);
            yield return NavigationHelper.GoToWindowAsync(window);
        }
        goBattleWindowStatus = GoBattleWindowProcessingStatus.OPENED;
        var isConfirmed = false;
        var question = Hub.StartRoutine(window.GetButtonAction(answer => isConfirmed = answer == CommonWindow.ButtonActionResult.TWO));
        while (question.IsRunning && !isQuestionVoid) yield return null;
        question.Stop();
        IsProcessingGoBattle = isConfirmed && !isQuestionVoid;
        goBattleWindowStatus = GoBattleWindowProcessingStatus.CLOSING;
        using (CommonUI.BlockInput()) yield return window.GoBackAsync();
        // OPENING keeps the room busy until the party has left it.
        goBattleWindowStatus = IsProcessingGoBattle ? GoBattleWindowProcessingStatus.OPENING : GoBattleWindowProcessingStatus.CLOSED;
    }

    private IEnumerator StartBattleTask()
    {
        StartBattleJoinUser();
        StopAndResetTimeOut();
        MatchingRoomSynchroManager.SendRoomExitLockData();
        PlayerPropertiesData.SetUserStatus(UserStatus.ROOM_LOCK);
        Debug.Log("ソロで出撃したルームであるか：" + IsSolo);
        // What the host has agreed to holds, even if the others leave before the raid begins.
        RoomPropertiesData.SetIsSoloBattle(IsSolo);
        yield return Hub.OpenShortInfoPopupWindowTask(
            isAutoBattleStart ? START_BATTLE_MESSAGE : PREPARATION_TEXT, isAllWindowClose: true, isAutoClose: false);
        yield return WaitMembersRoomExitLock();
        if (BigBattleRoomUI.IsAlreadyExit()) yield break;
        if (IsLackingMembers)
        {
            yield return OpenLackOfParticipantsErrorPopup();
            yield break;
        }

        // A host that has slept may find out only with this call that its room is gone, and has been told of that then.
        var call = BigBattleMatchingApiClient.GoBattle(CreateGoBattleRequest(), error =>
            error.ErrorCode != BigBattleMatchingApiClient.OutOfPeriod && BigBattleRoomUI.Validation() && !BigBattleRoomUI.IsAlreadyExit());
        // As a task it can't end this routine, whose guests still have to be let go.
        yield return new Task(call);
        if (BigBattleRoomUI.IsAlreadyExit()) yield break;
        if (call.Succeeded)
        {
            RoomPropertiesData.ChangeRoomBattleStatus(RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED);
            yield break;
        }
        // The guests are locked in: whatever went wrong, they are let go.
        MatchingRoomSynchroManager.SendRoomExitData();
        if (call.Error is IHandledFailure) Hub.EndForServiceNotice();
        else if (call.Error is not WebApiException { ErrorCode: BigBattleMatchingApiClient.OutOfPeriod })
            Hub.ForceLeave(RoomExitMessageType.CONNECTION_FAIL);
        else
            BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.BIG_BATTLE_MENU, SceneObject,
                () => Hub.StartRoutine(Hub.RoomExit(RoomExitType.LEAVE, RoomExitMessageType.NONE)));
    }

    public void StartBattleJoinUser()
    {
        if (GetMyBigBattleRoomJoinUserCtrll() is BigBattleRoomJoinUserCtrl own) own.Ready();
        foreach (var seat in joinUserCtrlList) seat.StartBattle();
    }

    /// <summary>Nobody holds a seat any more: the host is told so, and the start is called off.</summary>
    public IEnumerator OpenLackOfParticipantsErrorPopup()
    {
        yield return OpenConfirmStartBattleErrorAsync(canStart => IsProcessingGoBattle = canStart);
        goBattleWindowStatus = GoBattleWindowProcessingStatus.CLOSED;
        foreach (var seat in joinUserCtrlList) seat.StartBattleSuspension();
    }

    public static IEnumerator OpenConfirmStartBattleErrorAsync(Action<bool> completed)
    {
        using (CommonUI.BlockInput()) yield return BigBattleRoomUI.CloseAllWindows();
        var window = BigBattleRoomUI.CommonWindow!;
        window.InitWindowPivot(Pivot.Top);
        window.InitUIOK(CONFIRM_START_BATTLE_TITLE, CONFIRM_START_BATTLE_HOST_ONLY_MESSAGE);
        yield return NavigationHelper.GoToWindowAsync(window);
        yield return window.GetButtonAction(null);
        using (CommonUI.BlockInput()) yield return window.GoBackAsync();
        completed(false);
    }

    /// <summary>Whoever doesn't answer in time is taken along all the same.</summary>
    private static IEnumerator WaitMembersRoomExitLock()
    {
        // The guests answer when they have had time to read that it begins.
        yield return Wait.Seconds(WAIT_TRANSITION_PRODUCT_PLAY_TIME);
        var end = Clock.Time + ROOM_EXIT_LOCK_WAIT_TIME;
        while (!MatchingPlayerProperty.CheckMembersUserStatus(UserStatus.ROOM_LOCK) && Clock.Time < end) yield return null;
    }

    private static GoBattleRequestData CreateGoBattleRequest() => new()
    {
        big_battle_room_id = GetRoomId(),
        room_increment_count = Room.RoomIncrementCount,
        big_battle_room_member_list =
        [
            .. from seat in RoomPropertiesData.GetRoomPartyInfoList()?.entries ?? []
               let player = MatchingRoomProperty.PlayerOf(seat)
               where player is not null
               let entry = PlayerPropertiesData.GetEntryStatus(player.CustomProperties)
               select new GoBattleRequestPartyData
               {
                   user_id = seat.userId,
                   entry_room_status = (int)(entry == RoomEntryStatus.AUTO_MATCHING_ALL ? RoomEntryStatus.AUTO_MATCHING : entry),
                   weapon_type_id = RoleCount.RoleOf(seat.unitId),
               },
        ],
    };
}
