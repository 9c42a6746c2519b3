/*
 * Lets the host recruit. The condition window ends in CreateEnableAutoMatchingTask, which stores
 * the conditions and then calls OpenRoom; that starts the role count, tells the guests and opens
 * the room's status. A room already set to auto matching goes through OpenRoom again during setup.
 * Guests get the notice in OnRpcReceiveAutoMatchingEnable, and invited chat rooms are remembered
 * in invitationIdList.
 */
namespace ONYR.UI.Scenes.Matching;

// The host's two ways to more members: opening the room to random matching, and inviting.
public sealed partial class BigBattleRoomDefaultScreen
{
    /// <summary>The chat rooms that have been invited from this room.</summary>
    private readonly List<int> invitationIdList = [];

    [Authored] private Button AutoMatchingButton { get; set; } = null!;
    [Authored] private Button InviteButton { get; set; } = null!;

    private void SetupRecruitment()
    {
        AutoMatchingButton.SceneObject.SetActive(IsHost);
        InviteButton.SceneObject.SetActive(IsHost);
        // Comes before OpenRoom below, which starts the role count whose updates this callback
        // writes to the room's matching conditions.
        RoleExtentionManager.Initialize(OnUpdateRecruitRoleExtention);
        if (IsHost && Room.IsAutoMatching) OpenRoom();
    }

    public void OnUpdateRecruitRoleExtention() =>
        MatchingRoomProperty.UpdateMatchingConditionOfRole(null, RoleExtentionManager.RoleExtentionData);

    [Callable]
    public void OnClickAutoMatchingEnableButton() => StartRoutine(Open<BigBattleRoomSetMatchingConditionWindow>(
        new BigBattleRoomSetMatchingConditionWindowParameter
        {
            stageId = UserData.SelectBigBattleStageId,
            matchingMemberAmount = BigBattleRoomConst.RECRUIT_TYPE_MAX,
            onClosed = CreateEnableAutoMatchingTask,
        }));

    /// <summary>Each number is -1 when the host has left it open.</summary>
    public Task CreateEnableAutoMatchingTask(int unitLevel, int swordMemberNumber, int lanceMemberNumber, int bowMemberNumber)
    {
        // Must precede OpenRoom, which reads the stored condition back to start the role count.
        SetupRoomMatchingCondition(unitLevel, swordMemberNumber, lanceMemberNumber, bowMemberNumber);
        OpenRoom();
        return Task.Empty();
    }

    /// <summary>
    /// Sword, lance and bow numbers are stored as attacker, tanker and healer. An open choice stays
    /// -1 in the condition itself.
    /// </summary>
    public static void SetupRoomMatchingCondition(int unitLevel, int swordMemberNumber, int lanceMemberNumber, int bowMemberNumber)
    {
        RoomPropertiesData.SetRoomMatchingCondition(new()
        {
            unitLevel = unitLevel,
            attacker = swordMemberNumber,
            tanker = lanceMemberNumber,
            healer = bowMemberNumber,
            enable = RoomPropertiesData.GetRoomMatchingConditionStatus(),
        });
        RoomPropertiesData.SetRoomMatchingConditionStatus(true);
        // The search key can't carry the -1 of an open level: -1 becomes 0, while 40 stays 40.
        RoomPropertiesData.SetIntDirect(PropertiesKeyData.ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL, Math.Max(0, unitLevel));
        Debug.Log($"[require]requireUnitLevel:{unitLevel} requireSword:{swordMemberNumber} requireLance:{lanceMemberNumber} "
            + $"requireBow:{bowMemberNumber}");
    }

    /// <summary>The open places are counted before the first searcher can see the room.</summary>
    private void OpenRoom()
    {
        // Set first, so IsRoomOpen already holds for the host while the steps below run, before
        // the room's status says OPEN.
        Room.IsAutoMatching = true;
        AutoMatchingButton.SetEnableEx(false);
        RoleExtentionManager.StartProcess(RoomPropertiesData.GetRoomMatchingCondition());
        OnUpdateRecruitRoleExtention();
        MatchingRoomSynchroManager.SendRoomOpenData();
        RoomPropertiesData.SetRoomStatus(RoomPropertiesData.RoomStatus.OPEN);
    }

    /// <summary>Roles count from now on, so a guest's choice of decks ends.</summary>
    public void OnRpcReceiveAutoMatchingEnable()
    {
        // Does nothing when no deck change window is open, as its parameter is null then.
        if (!BigBattleRoomUI.IsAlreadyExit()) deckChangeWindowParam?.OnAutoMatchingEnable?.Invoke();
    }

    [Callable]
    public void OnClickInviteButton() => StartRoutine(Open<BigBattleRoomInvitationWindow>(new BigBattleRoomInvitationWindowParameter
    {
        roomID = GetRoomId(),
        invitationRoomIDArray = [.. invitationIdList],
        onInvitationChat = OnInvitationChat,
    }));

    /// <summary>
    /// Keeps each chat room once: with 3 and 5 already invited, a selection of 5, 7 and 7 adds a
    /// single 7.
    /// </summary>
    public void OnInvitationChat(RequestChatRoomRequestData.UserRequestChatRoomData[] selectRoomIdArray) =>
        invitationIdList.AddRange([.. selectRoomIdArray.Select(room => room.chat_room_id).Except(invitationIdList)]);
}
