/*
 * Shows and hides the sheet of the chat and fills in the head of the room on it. The controller
 * calls Show before it slides the sheet in, and Hide once it has slid out or the scene's chat is
 * disabled. In between, ShowRoom and HideRoom alternate as the player enters and leaves rooms.
 * Clicks are only passed on through the three callbacks, which the controller sets when it creates
 * the window.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The sheet that the chat slides in on, and the view of a room on it.</summary>
public sealed class ChatWindow : ComponentBase
{
    private const int UnitIconDepth = 4;

    [Authored] private TextureLoader BackgroundTexture { get; set; } = null!;
    [Authored] private ChatIcon GroupIcon { get; set; } = null!;
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    /// <summary>The friend's unit with its frame and level.</summary>
    [Authored] private SceneObject FriendObject { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private SceneObject GroupDetailButton { get; set; } = null!;
    [Authored] private SceneObject NormalChatHeaderObject { get; set; } = null!;
    [Authored] private SceneObject RoomChatHeaderObject { get; set; } = null!;
    /// <summary>The view of a room: its name, its messages, the field and the stamps.</summary>
    [Authored] public SceneObject ChatObject { get; set; } = null!;
    /// <summary>Lies on the sheet, which is hidden while the chat is closed.</summary>
    [Authored] public TweenPosition ChatWindowRootTween { get; set; } = null!;
    [Authored] public ChatTopHeaderController Header { get; set; } = null!;
    [Authored] public ChatMessageList MessageList { get; set; } = null!;
    [Authored] public ChatInputController InputCtrl { get; set; } = null!;
    [Authored] public StampWindow StampWindow { get; set; } = null!;
    [Authored] public Label RoomNameLabel { get; set; } = null!;
    [Authored] public Button BackButton { get; set; } = null!;
    [Authored] public SceneObject CloseButton { get; set; } = null!;

    public Action? OnClickClose { get; set; }
    public Action? OnClickGroupDetail { get; set; }
    public Action? OnClickNormalChat { get; set; }

    [Callable] public void OnClickCloseButton() => OnClickClose?.Invoke();

    [Callable] public void OnClickGroupDetailButton() => OnClickGroupDetail?.Invoke();

    [Callable] public void OnClickNormalChatButton() => OnClickNormalChat?.Invoke();

    public void Show()
    {
        // The sheet must be active before the controller plays the tween, because the controller
        // waits for the slide by asking whether the tween is active and enabled.
        ChatWindowRootTween.SceneObject.SetActive(true);
        WantedPicture.Show(BackgroundTexture, ImageResourceSetting.Other.Chat.GetBackgroundImageName());
    }

    public void Hide()
    {
        // Finishing the reversed tween at once puts the sheet back to its start, even if the chat
        // was disabled while fully open, so the next slide begins from there.
        ChatWindowRootTween.PlayReverse();
        ChatWindowRootTween.Finish();
        ChatWindowRootTween.SceneObject.SetActive(false);
    }

    /// <summary>
    /// A null room means the raid's own room, which gets the other header and needs no name, icon
    /// or level.
    /// </summary>
    public void ShowRoom(ChatRoomType type, UserChatRoomData? room)
    {
        ChatObject.SetActive(true);
        RoomChatHeaderObject.SetActive(room is null);
        NormalChatHeaderObject.SetActive(room is not null);
        if (room is null) return;
        RoomNameLabel.PlainText = room.chat_room_name;
        FriendObject.SetActive(type == ChatRoomType.FRIEND);
        GroupDetailButton.SetActive(type == ChatRoomType.GROUP);
        GroupIcon.Setup(room.group_icon_id);
        if (type != ChatRoomType.FRIEND) return;
        // A unit_id that the master data lacks gives the default here instead of throwing.
        UnitIcon.Setup(MasterData.Unit.GetValueOrDefault(room.unit_id), ThumbnailIcon.TEMPLATE_SIZE, UnitIconDepth);
        UnitLevelLabel.Text = $"{room.unit_level}";
    }

    /// <summary>
    /// Also runs when no room is shown, as on the way to the first choice of a room, so each step
    /// has to bear that.
    /// </summary>
    public void HideRoom()
    {
        MessageList.Release();
        GroupIcon.Release();
        ChatObject.SetActive(false);
    }
}
