/*
 * Chooses among three layouts and passes the message on to the one that fits. Setup and
 * CalculateCellHeight both ask LayoutOf, so a message is measured in the same layout that later
 * shows it. ChatMessageList calls SetupSpecialMessageParameter once for a new display cell, then
 * Setup and Release in turn as it is reused.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A place for one message in the list. It has a layout each for the player, for others and for the system.</summary>
public sealed class ChatCellController : ComponentBase
{
    private ChatCellMessageDisplay? currentCell;

    [Authored] private ChatCellMessageDisplay MyCell { get; set; } = null!;
    [Authored] private ChatCellMessageDisplay GuestCell { get; set; } = null!;
    [Authored] private ChatCellMessageDisplay SystemMessageCell { get; set; } = null!;

    /// <summary>0 while the cell is free.</summary>
    public int MessageId { get; private set; }

    /// <summary>The message's place in the list, 0 for the newest.</summary>
    public int SortIndex { get; set; } = ChatConst.INVALID_MESSAGE_INDEX;

    public void SetupSpecialMessageParameter(SceneObject? roomEntryParent, bool canRealtimeChat)
    {
        // The system layout shows no calls for help, so it is left out.
        foreach (var layout in (ChatCellMessageDisplay[])[MyCell, GuestCell])
            (layout.RoomEntryParent, layout.CanRealtimeChat) = (roomEntryParent, canRealtimeChat);
    }

    public void Setup(
        ChatMessageInfo info, Action<bool>? onEnableUpdate, FriendStatusChange? onUpdateFriendStatus,
            Action<int>? onUpdateRecruitmentEndId)
    {
        var layout = currentCell = LayoutOf(info.message);
        (MessageId, SortIndex) = (info.message.chat_message_id, info.sortIndex);
        (MyCell.IsActive, GuestCell.IsActive, SystemMessageCell.IsActive) =
            (layout == MyCell, layout == GuestCell, layout == SystemMessageCell);
        (layout.OnEnableUpdate, layout.OnUpdateFriendStatus) = (onEnableUpdate, onUpdateFriendStatus);
        // The callbacks come before SetData, which hands this one on to a call for help.
        layout.OnUpdateRecruitmentEndId = onUpdateRecruitmentEndId;
        layout.SetData(info.message, info.isRecrutmentEnd);
    }

    public void Release()
    {
        if (currentCell.Exists()) currentCell.Release();
        (currentCell, MessageId, SortIndex) = (null, 0, ChatConst.INVALID_MESSAGE_INDEX);
    }

    /// <summary>
    /// Writes into the layout's label but leaves currentCell and MessageId alone. The list keeps a
    /// separate cell for measuring, so no shown text is overwritten.
    /// </summary>
    public float CalculateCellHeight(UserChatMessageData message) => LayoutOf(message).CalculateCellHeight(message);

    /// <summary>
    /// The system check comes first, so the sender's id does not matter for a system message.
    /// </summary>
    private ChatCellMessageDisplay LayoutOf(UserChatMessageData message) =>
        message.IsSystemMessage ? SystemMessageCell : ChatProfiles.IsOwn(message.user_id) ? MyCell : GuestCell;
}
