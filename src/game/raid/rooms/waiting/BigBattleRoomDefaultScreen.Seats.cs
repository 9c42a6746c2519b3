/*
 * Builds seats from the room's party list and keeps them in step with the players. SetupJoinUsers
 * makes the seats, and SyncJoinUsers matches each to whoever holds its entry now. When a player's
 * properties change, the host first writes the change to the party list, then the seats are
 * redrawn from it, and last the host decides whether to set out. StartTransitionAnimation goes
 * through a similar catch-up.
 */
using static ONYR.Network.Realtime.PlayerBattlePropertyKey;
using static ONYR.Network.Realtime.PlayerMatchingPropertyKey;

namespace ONYR.UI.Scenes.Matching;

// The four seats, kept in step with the party list and with what each member says of itself.
public sealed partial class BigBattleRoomDefaultScreen
{
    /// <summary>The properties of a member that its seat in the party list depends on.</summary>
    private static readonly IReadOnlyList<string> seatKeys =
        [MATCHING_STATUS.Key(), JOIN_STATUS.Key(), DECK_NUMBER.Key(), UNIT_ID.Key(), UNIT_LEVEL.Key(), WEAPON_ID.Key(), WEAPON_LEVEL.Key()];

    private readonly List<BigBattleRoomJoinUserCtrl> joinUserCtrlList = [];

    [Authored] private BigBattleRoomJoinUserCtrl JoinUserResourceMe { get; set; } = null!;
    [Authored] private BigBattleRoomJoinUserCtrl JoinUserResourceOthers { get; set; } = null!;

    /// <summary>
    /// Either sign is enough, because OpenRoom sets IsAutoMatching at its start and the status at
    /// its end.
    /// </summary>
    private static bool IsRoomOpen => Room.IsAutoMatching || RoomPropertiesData.GetRoomStatus() == RoomPropertiesData.RoomStatus.OPEN;
    public BigBattleRoomJoinUserCtrl? GetBigBattleRoomJoinUserCtrlFromMemberId(int memberId) =>
        joinUserCtrlList.Find(seat => seat.MemberID == memberId);
    public BigBattleRoomJoinUserCtrl? GetBigBattleRoomJoinUserCtrlFromUserId(int userId) =>
        joinUserCtrlList.Find(seat => seat.UserId == userId);
    public BigBattleRoomJoinUserCtrl? GetMyBigBattleRoomJoinUserCtrll() => joinUserCtrlList.Find(seat => seat.IsMyControl);

    /// <summary>
    /// Rebuilds from nothing, so calling it again doesn't double the seats. Entries beyond the seat
    /// limit get none, and a missing party list leaves the room without seats.
    /// </summary>
    public void SetupJoinUsers()
    {
        ReleaseJoinUsers();
        foreach (var entry in RoomPropertiesData.GetRoomPartyInfoList()?.entries.Take(MatchingRoomProperty.Seats) ?? [])
        {
            var seat = Util.Instantiate(
                entry.userId == RealtimeNetwork.LocalPlayer.UserId ? JoinUserResourceMe : JoinUserResourceOthers, SceneObject);
            seat.Setup(entry.memberId, IsRoomOpen);
            (seat.OnDeckChange, seat.OnDeckDetail, seat.OnInvite) = (OnClickDeckChangeButton, OnClickDeckDetailButton, OnClickInviteButton);
            joinUserCtrlList.Add(seat);
        }
        // The screen arranges the seats before they are filled. Loading ahead then goes by the
        // players in the network room, not by the party list, and happens even if SyncJoinUsers
        // returned early because the room is covered.
        UseTypeScreen.SetupJoinUsersView(joinUserCtrlList);
        SyncJoinUsers();
        foreach (var player in RealtimeNetwork.PlayerList) PreloadBattleResource(MatchingPlayerProperty.GetPlayerData(player));
    }

    public void ReleaseJoinUsers()
    {
        DestroySceneObject(joinUserCtrlList);
        joinUserCtrlList.Clear();
    }

    /// <summary>A room that is covered catches up when it is seen again.</summary>
    public void SyncJoinUsers()
    {
        if (!SceneObject.ActiveInHierarchy) return;
        foreach (var entry in RoomPropertiesData.GetRoomPartyInfoList()?.entries ?? [])
        {
            // An entry can be without a seat, for instance one past the limit in SetupJoinUsers;
            // it is skipped and the others still update.
            if (GetBigBattleRoomJoinUserCtrlFromMemberId(entry.memberId) is not BigBattleRoomJoinUserCtrl seat)
            {
                Debug.LogWarning("対象のユーザーコントロール取得に失敗しました。スキップします");
                continue;
            }
            if (IsRoomOpen) seat.ReceiveAutoMatchingEnable();
            seat.IsAutoMatchingSettingCondition = RoomPropertiesData.GetRoomMatchingConditionStatus();
            // A player counts as holder only once the join is fixed; otherwise the seat is treated
            // as empty, with id 0. If the seat shows player 3 and player 5 now holds it, 3 differs
            // from 5, so it is reset before 5 joins. If nobody does, 3 differs from 0 and it stays
            // reset.
            var player = MatchingRoomProperty.PlayerOf(entry) is { } holder && PlayerPropertiesData.IsJoinFixed(holder) ? holder : null;
            // One may have left and the next have come between two looks.
            if (seat.RealtimePlayerID != (player?.ID ?? 0)) seat.Accepting();
            if (player is null) continue;
            var profile = MatchingPlayerProperty.GetPlayerData(player);
            seat.Join(profile, player.ID);
            ReflectJoinUserStatusUI(seat, profile, player);
        }
        RoleBalanceInformationUI.UpdateInformation();
    }

    /// <summary>
    /// Ready wins over organizing: a ready member returns early and keeps the copy in UserData. For
    /// anyone else that copy is removed, so the next look at a member's deck asks the server again.
    /// </summary>
    private static void ReflectJoinUserStatusUI(BigBattleRoomJoinUserCtrl seat, Player profile, RealtimePlayer player)
    {
        seat.StatusDisplay.UpdateChangingRoleSetPopup(player.CustomProperties);
        seat.FinishPrepare(profile);
        if (IsReady(player))
        {
            seat.Ready();
            return;
        }
        seat.ReadyCancel();
        if (PlayerPropertiesData.GetMatchingStatus(player.CustomProperties) == PlayerPropertiesData.MatchingStatus.ORGANIZATION)
            seat.Prepare();
        // Its deck may still change.
        UserData.RemovePlayer(profile);
    }

    public void OnRealtimeReceivePlayerPropertiesChanged(RealtimePlayer player, RealtimeTable changes)
    {
        // Runs on every client, since each must load the new deck's resources for itself.
        if (changes.ContainsKey(DECK_NUMBER.Key()))
        {
            Debug.Log("デッキ変更後の事前ロード実行");
            PreloadBattleResource(MatchingPlayerProperty.GetPlayerData(player));
        }
        if (RealtimeNetwork.IsMasterClient && PlayerPropertiesData.IsJoinFixed(player))
        {
            // A change to the total parameter alone moves the room's average but leaves the party
            // list unwritten; a change to one of seatKeys does both.
            var isSeatChanged = seatKeys.Any(changes.ContainsKey);
            if (isSeatChanged) MatchingRoomProperty.JoinOrUpdatePlayer(player, RoleExtentionManager.RoleExtentionData);
            if (isSeatChanged || changes.ContainsKey(TOTAL_PARAM_VALUE.Key())) UpdataRoomAverageTotalParamHost();
        }
        // Follows the host's write to the party list, so that its own seats show the new entry at
        // once.
        SyncJoinUsers();
        if (changes.ContainsKey(JOIN_STATUS.Key())) NoticeFullRoom();
        // Stands last because the decision depends on who is in the room and ready after this
        // change.
        if (RealtimeNetwork.IsMasterClient) DecideStart();
    }

    /// <summary>
    /// An id of 0 or one without a seat is ignored. The balloon needs a visible room, but the check
    /// for new chat messages runs even when it is covered, unless the header already shows one or
    /// the room chat is open.
    /// </summary>
    public void OnReceiveChatMessage(int userId)
    {
        if (userId == 0 || GetBigBattleRoomJoinUserCtrlFromUserId(userId) is not BigBattleRoomJoinUserCtrl seat) return;
        if (SceneObject.ActiveInHierarchy) seat.DisplayChatBalloon();
        if (ChatTopHeaderController.Instance is ChatTopHeaderController { IsNewMessage: false } chat
            && !BigBattleRoomUI.Chat.IsShowingRoomChat)
            chat.StartRoutine(chat.GetNewMessageFlagTask(isGetRealtimeChatMessage: true, isUpdateBadge: false));
    }

    /// <summary>Also catches up with what has happened while the room's notices were not yet heard.</summary>
    public void StartTransitionAnimation()
    {
        foreach (var seat in joinUserCtrlList) seat.ActivateAnimation.StartAnimation();
        // The party list is brought up to date before SyncJoinUsers reads it. NoticeFullRoom is
        // called here as well, since the room may have filled before its changes were heard.
        if (RealtimeNetwork.IsMasterClient)
        {
            MatchingRoomProperty.SyncPartyInfo(isFixed: false, RoleExtentionManager.RoleExtentionData);
            UpdataRoomAverageTotalParamHost();
        }
        SyncJoinUsers();
        NoticeFullRoom();
    }
}
