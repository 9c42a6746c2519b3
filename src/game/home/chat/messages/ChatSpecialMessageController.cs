using ONYR.UI.Common.Maintenance;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// A call for help inside a chat: it names the stage, leads into the room, and counts as ended five minutes after it was sent.
/// </summary>
public sealed class ChatSpecialMessageController : ComponentBase
{
    /// <summary>In minutes.</summary>
    public const int RECRUITMENT_LIMIT_TIME = 5;

    private UserChatMessageData? userMessage;
    private Action<int>? onUpdateRecruitmentEndId;
    private DateTime endsAt;

    [Authored] private Sprite BaseSprite { get; set; } = null!;
    [Authored] private Label StageNameLabel { get; set; } = null!;
    [Authored] private Button JoinButton { get; set; } = null!;
    [Authored] private Button DetailButton { get; set; } = null!;
    [Authored] private MaintenanceAnnounceController MaintenanceAnnounceCtrl { get; set; } = null!;
    [Authored] private SceneObject RecruitmentEndObj { get; set; } = null!;

    /// <summary>The way into a room runs on it: this cell may be gone before that has ended.</summary>
    public SceneObject? RoomEntryParent { get; set; }

    /// <summary>The chat is that of a raid's room, from which no other can be entered.</summary>
    public bool CanRealtimeChat { get; set; }
    public float Height => BaseSprite.Height * BaseSprite.Transform.LocalScale.Y;

    /// <param name="onEnded">Gets the message's id when the call is found to have ended.</param>
    public void Setup(UserChatMessageData messageData, bool isRecruitmentEnd, Action<int>? onEnded)
    {
        (userMessage, onUpdateRecruitmentEndId) = (messageData, onEnded);
        StageNameLabel.Text = messageData.IsInviteSpecialMessage ? messageData.chat_message_text : ChatConst.CLOSED_INVITE_MESSAGE;
        endsAt = !isRecruitmentEnd && messageData.IsInviteSpecialMessage
            ? ChatStaticFunction.TimeOf(messageData.send_time).AddMinutes(RECRUITMENT_LIMIT_TIME)
            : default;
        JoinButton.SetEnable(messageData.IsInviteSpecialMessage);
        DetailButton.SetEnable(messageData.IsInviteSpecialMessage);
        RecruitmentEndObj.SetActive(false);
        Frame();
    }

    protected override void Frame()
    {
        if (userMessage is null || RecruitmentEndObj.ActiveSelf || ServerDateTime.Now < endsAt) return;
        RecruitmentEndObj.SetActive(true);
        onUpdateRecruitmentEndId?.Invoke(userMessage.chat_message_id);
    }

    [Callable]
    public void OnClickEntryButton()
    {
        if (userMessage is not { } call) return;
        CommonUI.Instance.StartRoutine(CanRealtimeChat ? Dialogs.TellAsync(ChatConst.ROOM_CHAT_BATTLE_REQUEST_ERROR_TEXT) : Enter(call));
    }

    [Callable]
    public void OnClickDetailButton()
    {
        if (userMessage is null || !MasterData.BigBattleStage.ContainsKey(userMessage.invite_big_battle_stage_id)) return;
        NavigationHelper.GoToWindow<BigBattleStageInfoPopupWindow>(
            new BigBattleStageInfoPopupWindowParameter { stageId = userMessage.invite_big_battle_stage_id, disableBackKey = false });
    }

    private IEnumerator Enter(UserChatMessageData call)
    {
        using var block = CommonUI.BlockInput();
        yield return MaintenanceAnnounceCtrl.ConfirmMaintenanceAnnounceAsync(RoomEntryTask.Create(
            new()
            {
                EntryStatus = RoomEntryStatus.REQUEST,
                StageId = call.invite_big_battle_stage_id,
                RoomId = call.invite_big_battle_room_id,
                RoomIncrementCount = call.room_increment_count,
                UnitId = call.unit_id,
                RealtimeRoomNotFoundErrorPopupTask = new(TellNotFound(call)),
                OnErrorEntryRoom = code => OnEntryError(call, code),
            },
            RoomEntryParent.Exists() ? RoomEntryParent : SceneObject));
    }

    private IEnumerator TellNotFound(UserChatMessageData call)
    {
        End(call);
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return Dialogs.TellAsync(BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT);
    }

    private void OnEntryError(UserChatMessageData call, long errorCode)
    {
        if (errorCode == BattleEntryCheckWindow.ENTRY_ROOM_ERROR) End(call);
        RescueRequestListWindowController.OnEntryErrorCallback(errorCode);
    }

    /// <summary>The cell may have been given to another message since the player tapped.</summary>
    private void End(UserChatMessageData call)
    {
        if (userMessage?.chat_message_id == call.chat_message_id) endsAt = default;
        else onUpdateRecruitmentEndId?.Invoke(call.chat_message_id);
    }

    public void Release()
    {
        userMessage = null;
        MaintenanceAnnounceCtrl.Release();
    }
}
