namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>A chat room in the invitation list: a box to tick, or the mark that it has been invited.</summary>
public abstract class BigBattleInvitationSelectScrollItemBase : ComponentBase
{
    private int listIndex;

    [Authored] private CheckBox CheckBox { get; set; } = null!;
    [Authored] private SceneObject InvitationIcon { get; set; } = null!;
    [Authored] private Animator? ScaleAnimator { get; set; }
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label LastModifiedDatetimeLabel { get; set; } = null!;

    /// <summary>Gets the row's place in the list and its new tick.</summary>
    public Action<int, bool>? OnClickSelect { get; set; }

    protected abstract void Fill(UserChatRoomData roomData);

    public void Setup(UserChatRoomData roomData, int index, bool isSelect, IReadOnlySet<int> invitationIds)
    {
        var isInvited = invitationIds.Contains(roomData.chat_room_id);
        (listIndex, NameLabel.PlainText) = (index, roomData.chat_room_name);
        CheckBox.SetSilently(isSelect);
        CheckBox.SceneObject.SetActive(!isInvited);
        InvitationIcon.SetActive(isInvited);
        LastModifiedDatetimeLabel.Text = ChatStaticFunction.ShortTime(roomData.last_modified_datetime);
        if (ScaleAnimator.Exists() && SceneObject.ActiveInHierarchy) ScaleAnimator.Play("scale_anime_Y_1");
        Fill(roomData);
    }

    [Callable] public void OnClickSelectButton() => OnClickSelect?.Invoke(listIndex, CheckBox.IsChecked);
}
