/*
 * Draws one message into one layout of a cell. SetData first works out the height, which for
 * anything but a stamp also writes the text into MessageLabel, and then sizes the frame by the
 * printed text or fills the stamp or the call for help. CalculateCellHeight also works alone:
 * ChatMessageList measures messages with it, through ChatCellController, before a cell shows them.
 * The system layout lacks the optional parts, so SetData leaves early for it.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Shows one message: a text in a balloon that fits it, a stamp, or a call for help. Holding it shows who sent it.</summary>
public sealed class ChatCellMessageDisplay : ComponentBase
{
    private const float BASE_WIDGET_MIN_SIZE = 115, BASE_WIDGET_BOTTOM_MARGIN = 68, SYSTEM_MESSAGE_BOTTOM_MARGIN = 160;
    private const float MESSAGE_LABEL_PRINTED_WIDTH_MAX = 395, MESSAGE_LABEL_OFFSET_X = 40, MY_MESSAGE_LABEL_OFFSET_X = 28;
    private const float MESSAGE_LABEL_PIVOT_LEFT_POS_Y = -52, MESSAGE_LABEL_PIVOT_TOP_LEFT_POS_Y = -20;
    private const float MESSAGE_FRAME_IMG_WIDTH_OFFSET = 70, MESSAGE_FRAME_IMG_HEIGHT_OFFSET = 50;
    private const int MESSAGE_FRAME_IMG_WIDTH_MIN = 106, MESSAGE_FRAME_IMG_HEIGHT_MIN = 94, SYSTEM_MESSAGE_LABEL_PRINTED_WIDTH = 345;
    private const int IconSize = 100, IconDepth = 2;

    /// <summary>
    /// Null after Release, which makes a hold on a free cell do nothing.
    /// </summary>
    private UserChatMessageData? userMessage;
    private ChatSpecialMessageController? specialMessage;

    [Authored] private UIWidget BaseWidget { get; set; } = null!;
    [Authored] private Label DateLabel { get; set; } = null!;
    [Authored] private Sprite MessageFrameSprite { get; set; } = null!;
    [Authored] private Label MessageLabel { get; set; } = null!;
    [Authored] private SceneObject MessageRoot { get; set; } = null!;

    // The system's layout has none of these.
    [Authored] private Label? NameLabel { get; set; }
    [Authored] private StampIcon? StampIcon { get; set; }
    [Authored] private SceneObject? IconRoot { get; set; }
    [Authored] private UnitIcon? UnitIcon { get; set; }
    [Authored] private OnyrHoldButton? HoldButton { get; set; }
    /// <summary>Calls for help are rare, so their part is made when the first one comes.</summary>
    [Authored] private ChatSpecialMessageController? SpecialMessageTemplate { get; set; }
    [Authored] private SceneObject? SpecialMessageRoot { get; set; }

    /// <summary>
    /// This and CanRealtimeChat are copied on when a call for help is set up, so a new value shows
    /// with the next one.
    /// </summary>
    public SceneObject? RoomEntryParent { get; set; }
    public bool CanRealtimeChat { get; set; }
    /// <summary>Gets false while a profile covers the chat.</summary>
    public Action<bool>? OnEnableUpdate { get; set; }
    public FriendStatusChange? OnUpdateFriendStatus { get; set; }
    /// <summary>Gets the id of a call for help that has ended.</summary>
    public Action<int>? OnUpdateRecruitmentEndId { get; set; }

    public void SetData(UserChatMessageData message, bool isRecruitmentEnd)
    {
        userMessage = message;
        // Must come before the frame is sized, as it writes the text whose PrintedSize is read
        // below.
        BaseWidget.Height = (int)CalculateCellHeight(message);
        DateLabel.Text = ChatStaticFunction.ShortTime(message.send_time);
        if (message.IsSystemMessage)
        {
            // The least frame height is not applied here: a text printed 40 high gets a frame of
            // 90, not 94.
            MessageFrameSprite.Height = (int)(MessageLabel.PrintedSize.Y + MESSAGE_FRAME_IMG_HEIGHT_OFFSET);
            return;
        }

        (HoldButton!.OnHoldPress, HoldButton.IsDragEnable, NameLabel!.PlainText) = (OnHoldPress, true, message.name);
        // A message marked as both counts as a stamp.
        var isCall = message.IsSpecialMessage && !message.IsStamp;
        MessageRoot.SetActive(!message.IsStamp && !isCall);
        IconRoot!.SetActive(!message.IsStamp);
        SpecialMessageRoot!.SetActive(isCall);
        // An id missing from the master data shows no stamp, but the cell keeps a stamp's height.
        StampIcon!.IsActive = message.IsStamp && MasterData.Stamp.ContainsKey(message.stamp_id);
        if (StampIcon.IsActive) StampIcon.Setup(MasterData.Stamp[message.stamp_id]);
        if (message.IsStamp) return;

        // A reused cell often has the right icon already, so it is set up only when the unit
        // differs.
        if (UnitIcon!.UnitId != message.unit_id) UnitIcon.Setup(MasterData.Unit.GetValueOrDefault(message.unit_id), IconSize, IconDepth);
        if (isCall) SetupSpecialMessage(message, isRecruitmentEnd);
        else SetupMessageFrame(message.chat_message_text);
    }

    /// <summary>Writes the text into its label, too: only that knows how many lines it takes.</summary>
    public float CalculateCellHeight(UserChatMessageData message)
    {
        // A stamp has a fixed height and no text to measure. The system mark outranks it, as it
        // does in SetData.
        if (message.IsStamp && !message.IsSystemMessage) return StampConst.STAMP_HEIGHT_CHAT_SCROLL;
        SetupMessage(message);
        // A plain text printed 60 high, in a frame at y -30, needs 60 + 50 + 30 + 68 = 208; a
        // system text of that height needs 60 + 160 = 220. A call for help is measured by the
        // template, since its own part may not have been made yet.
        var around = message.IsSystemMessage ? SYSTEM_MESSAGE_BOTTOM_MARGIN
            : message.IsSpecialMessage ? SpecialMessageTemplate!.Height + MESSAGE_FRAME_IMG_HEIGHT_OFFSET
            : MESSAGE_FRAME_IMG_HEIGHT_OFFSET + MathF.Abs(MessageFrameSprite.Transform.LocalPosition.Y) + BASE_WIDGET_BOTTOM_MARGIN;
        // Rounded up, so that the cast to int in SetData cuts nothing off: 208.3 becomes 209.
        return MathF.Ceiling(MathF.Max(BASE_WIDGET_MIN_SIZE, MessageLabel.PrintedSize.Y + around));
    }

    public void Release()
    {
        userMessage = null;
        // The part is released but kept, so the next call for help in this cell reuses it.
        if (specialMessage.Exists()) specialMessage.Release();
    }

    private void SetupMessage(UserChatMessageData message)
    {
        // The width decides where the text wraps and so its printed height, which is why measuring
        // sets it too.
        MessageLabel.MostWidth = message.IsSystemMessage ? SYSTEM_MESSAGE_LABEL_PRINTED_WIDTH : (int)MESSAGE_LABEL_PRINTED_WIDTH_MAX;
        MessageLabel.PlainText = message.chat_message_text;
    }

    private void SetupMessageFrame(string text)
    {
        var printed = MessageLabel.PrintedSize;
        // A text printed 20 by 30 would give 90 by 80 and is raised to 106 by 94; one of 200 by 60
        // gives 270 by 110.
        MessageFrameSprite.Width = Math.Max(MESSAGE_FRAME_IMG_WIDTH_MIN, (int)(printed.X + MESSAGE_FRAME_IMG_WIDTH_OFFSET));
        MessageFrameSprite.Height = Math.Max(MESSAGE_FRAME_IMG_HEIGHT_MIN, (int)(printed.Y + MESSAGE_FRAME_IMG_HEIGHT_OFFSET));
        // Judged by the number of characters and by line breaks, not by the printed size. A text
        // of exactly MESSAGE_LINE_MAX characters without a break is still one line.
        var isOneLine = text.Length <= ChatConst.MESSAGE_LINE_MAX && text.AsSpan().IndexOfAny('\n', '\r') < 0;
        MessageLabel.Pivot = isOneLine ? Pivot.Left : Pivot.TopLeft;
        // A frame hung by its top right corner grows to the left, so the label follows its width:
        // at 270 the label's x is 28 - 270 = -242. This needs the width set above. In other frames
        // x stays 40.
        MessageLabel.Transform.LocalPosition = new(
            MessageFrameSprite.Pivot == Pivot.TopRight ? MY_MESSAGE_LABEL_OFFSET_X - MessageFrameSprite.Width : MESSAGE_LABEL_OFFSET_X,
            isOneLine ? MESSAGE_LABEL_PIVOT_LEFT_POS_Y : MESSAGE_LABEL_PIVOT_TOP_LEFT_POS_Y, 0);
    }

    private void SetupSpecialMessage(UserChatMessageData message, bool isRecruitmentEnd)
    {
        if (!specialMessage.Exists()) specialMessage = Util.Instantiate(SpecialMessageTemplate!, SpecialMessageRoot!);
        (specialMessage.RoomEntryParent, specialMessage.CanRealtimeChat) = (RoomEntryParent, CanRealtimeChat);
        specialMessage.Setup(message, isRecruitmentEnd, OnUpdateRecruitmentEndId);
    }

    private void OnHoldPress()
    {
        // The profile reports whether it is shown, and OnEnableUpdate wants the opposite. It is
        // looked up when the report comes, while OnUpdateFriendStatus is handed over as it is now.
        if (userMessage is { } held)
            ChatProfiles.Open(held.user_id, held.unit_id, OnUpdateFriendStatus, isShown => OnEnableUpdate?.Invoke(!isShown));
    }
}
