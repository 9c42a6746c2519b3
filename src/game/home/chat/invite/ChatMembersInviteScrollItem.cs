namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A friend with a box to tick, or with the mark of those who are members already.</summary>
public sealed class ChatMembersInviteScrollItem : ChatPlayerScrollItem
{
    private Action<UserChatRoomData, bool>? onToggle;

    [Authored] private UICheckBox InviteSelectToggle { get; set; } = null!;
    [Authored] private SceneObject AlreadyMemberIcon { get; set; } = null!;

    protected override string DefaultComment => MyroomConst.NO_COMMENT;

    public void Setup(UserChatRoomData friendChatRoomData, bool isInviteSelect, bool isAlreadyMember,
        Action<UserChatRoomData, bool>? itemSelectCallback)
    {
        Show(friendChatRoomData);
        (onToggle, InviteSelectToggle.IsActive) = (itemSelectCallback, !isAlreadyMember);
        InviteSelectToggle.SetCheckStatus(isInviteSelect, isNotify: false);
        AlreadyMemberIcon.SetActive(isAlreadyMember);
    }

    [Callable] public void OnToggleValueChanged() => onToggle?.Invoke(RoomData, InviteSelectToggle.CheckStatus);

    /// <summary>The whole row ticks the box.</summary>
    public override void OnClick()
    {
        if (InviteSelectToggle.IsActive) InviteSelectToggle.OnClick();
    }
}
