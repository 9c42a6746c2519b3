using static ONYR.UI.Scenes.Myroom.Chat.Const.ChatConst;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// The messages of the room that is shown, the newest at the bottom. Each is measured once; only those near the view get a cell.
/// </summary>
public sealed class ChatMessageList : ComponentBase
{
    private readonly Dictionary<int, ChatMessageInfo> messageInfoDict = [];
    /// <summary>The newest first.</summary>
    private readonly List<ChatMessageInfo> messageInfoList = [];
    private readonly List<ChatCellController> cellList = new(INFINITE_SCROLL_CONTENT_NUM);
    private readonly Queue<ChatCellController> unusedCellQueue = new(INFINITE_SCROLL_CONTENT_NUM);

    /// <summary>The calls for help that were found ended. Each room numbers its messages by itself.</summary>
    private readonly HashSet<((ChatRoomType, int) Room, int Id)> recruitmentEndIdList = [];
    private ChatCellController? heightCalculateCell;
    private SceneObject? roomEntryParent;
    private Action<bool>? onEnableUpdate;
    private FriendStatusChange? onUpdateFriendStatus;
    private Routine? autoScroll;
    private bool canRealtimeChat, lacksCells;
    private float contentHeight;

    [Authored] private ScrollView DisplayScrollView { get; set; } = null!;
    /// <summary>As high as all messages together, so that the view scrolls also over those that have no cell.</summary>
    [Authored] private UIWidget WidgetData { get; set; } = null!;
    /// <summary>Lies at the top of the oldest message.</summary>
    [Authored] private SceneObject CellAnchor { get; set; } = null!;
    [Authored] private SceneObject HeightCalculateCellAnchor { get; set; } = null!;
    [Authored] private ChatCellController CellTemplate { get; set; } = null!;
    [Authored] private SceneObject EmptyNote { get; set; } = null!;

    /// <summary>Whose messages these are.</summary>
    public (ChatRoomType Type, int Id) Room { private get; set; }

    /// <summary>0 while there is no message.</summary>
    public int LatestMessageId => messageInfoList is [var newest, ..] ? newest.message.chat_message_id : 0;

    public bool IsPlayingAutoScroll => autoScroll is { IsRunning: true };

    private float Range => Math.Max(0, contentHeight - DisplayScrollView.Panel.View.Height);

    private float ScrollValue
    {
        get => DisplayScrollView.Position.Y;
        set => DisplayScrollView.Position = new(0, Range > 0 ? value : 0);
    }

    public void Setup(SceneObject entryParent, bool isRealtimeChat, Action<bool> enableUpdate, FriendStatusChange friendStatusChanged) =>
        (roomEntryParent, canRealtimeChat, onEnableUpdate, onUpdateFriendStatus) =
            (entryParent, isRealtimeChat, enableUpdate, friendStatusChanged);

    /// <summary>Takes the messages in and jumps to the newest.</summary>
    public void RecalculateMessageScroll(UserChatMessageData[] messages)
    {
        MergeMessageList(messages);
        ScrollValue = SCROLL_BAR_MAX_VALUE;
    }

    /// <summary>New messages scroll into view, unless the player is reading older ones.</summary>
    public void Receive(UserChatMessageData[] messages)
    {
        var follows = IsPlayingAutoScroll || IsRangeInAutoScrollThreshold();
        if (MergeMessageList(messages) > 0 && follows) ScrollToNewest();
    }

    public void ShowSent(UserChatMessageData[] messages)
    {
        MergeMessageList(messages);
        ScrollToNewest();
    }

    public void SetMessageDisplayFlag(int messageId, bool isDisplay) => messageInfoDict[messageId].isDisplay = isDisplay;

    /// <summary>Forgets the room. The cells wait for the next one.</summary>
    public void Release()
    {
        StopRoutine(autoScroll);
        foreach (var cell in cellList) Free(cell);
        messageInfoDict.Clear();
        messageInfoList.Clear();
        CalculateScrollParameter();
        EmptyNote.SetActive(false);
    }

    /// <summary>Returns how many of the messages were new.</summary>
    private int MergeMessageList(UserChatMessageData[] messages)
    {
        if (!heightCalculateCell.Exists()) heightCalculateCell = Util.Instantiate(CellTemplate, HeightCalculateCellAnchor);
        var before = messageInfoList.Count;
        foreach (var message in messages)
        {
            if (messageInfoDict.ContainsKey(message.chat_message_id)) continue;
            message.chat_message_text = ChatStaticFunction.CutOverflowMessage(message.chat_message_text ?? "");
            var info = new ChatMessageInfo(message) { widgetHeight = heightCalculateCell.CalculateCellHeight(message) };
            messageInfoDict.Add(message.chat_message_id, info);
            messageInfoList.Add(info);
        }
        if (messageInfoList.Count > before) CalculateScrollParameter();
        EmptyNote.SetActive(messageInfoList is []);
        return messageInfoList.Count - before;
    }

    /// <summary>The list grows downwards, so what the player is reading stays where it is.</summary>
    private void CalculateScrollParameter()
    {
        messageInfoList.Sort((a, b) => b.message.chat_message_id.CompareTo(a.message.chat_message_id));
        contentHeight = 0;
        for (var i = 0; i < messageInfoList.Count; i++)
        {
            var info = messageInfoList[i];
            (info.sortIndex, info.widgetBottom, info.widgetTop) = (i, contentHeight, contentHeight += info.widgetHeight);
        }
        WidgetData.Height = (int)contentHeight;
        foreach (var cell in cellList) if (cell.IsActive) Place(cell, messageInfoDict[cell.MessageId]);
        DisplayScrollView.UpdateBars();
    }

    private bool IsRangeInAutoScrollThreshold() =>
        Range <= AUTO_SCROLL_ENABLE_PIXEL_THRESHOLD || ScrollValue >= SCROLL_BAR_MAX_VALUE - AUTO_SCROLL_ENABLE_PIXEL_THRESHOLD / Range;

    private void ScrollToNewest()
    {
        StopRoutine(autoScroll);
        if (Range > 0) autoScroll = StartRoutine(Steps(ScrollValue));
        else ScrollValue = 0;

        IEnumerator Steps(float from)
        {
            // AUTO_SCROLL_TIME is the whole way, 1; the seconds are AUTO_SCROLL_DURATION.
            for (var part = 0f; part < AUTO_SCROLL_TIME; part += Clock.Delta / AUTO_SCROLL_DURATION)
            {
                ScrollValue = float.Lerp(from, SCROLL_BAR_MAX_VALUE, part * part * (3 - 2 * part));
                yield return null;
            }
            ScrollValue = SCROLL_BAR_MAX_VALUE;
        }
    }

    protected override void AfterFrame()
    {
        var view = DisplayScrollView.Panel.View;
        var bottom = contentHeight + view.Y - CellAnchor.Transform.LocalPosition.Y;
        var (low, high) = (bottom - DISPLAY_RESERVE_RANGE, bottom + view.Height + DISPLAY_RESERVE_RANGE);
        foreach (var cell in cellList)
            if (cell.IsActive && messageInfoDict[cell.MessageId] is var info && (info.widgetTop < low || info.widgetBottom > high))
                Free(cell);
        foreach (var info in messageInfoList)
        {
            if (info.widgetBottom > high) break;
            if (!info.isDisplay && info.widgetTop >= low) Show(info);
        }
    }

    private void Show(ChatMessageInfo info)
    {
        if (!unusedCellQueue.TryDequeue(out var cell))
        {
            // So many cells fill the view even with the shortest messages. It takes a changed layout to need more.
            if (cellList.Count == INFINITE_SCROLL_CONTENT_NUM)
            {
                if (!lacksCells) Debug.LogError("セルデータが足りていません。最大セル数を見直してください。");
                lacksCells = true;
                return;
            }
            cellList.Add(cell = Util.Instantiate(CellTemplate, CellAnchor));
            cell.SetupSpecialMessageParameter(roomEntryParent, canRealtimeChat);
        }
        cell.IsActive = true;
        var room = Room;
        info.isRecrutmentEnd = recruitmentEndIdList.Contains((room, info.message.chat_message_id));
        cell.Setup(info, onEnableUpdate, onUpdateFriendStatus, id => recruitmentEndIdList.Add((room, id)));
        SetMessageDisplayFlag(cell.MessageId, true);
        Place(cell, info);
    }

    private void Place(ChatCellController cell, ChatMessageInfo info)
    {
        cell.SortIndex = info.sortIndex;
        cell.Transform.LocalPosition = new(0, info.widgetTop - contentHeight, 0);
    }

    private void Free(ChatCellController cell)
    {
        if (!cell.IsActive) return;
        SetMessageDisplayFlag(cell.MessageId, false);
        cell.Release();
        cell.IsActive = false;
        unusedCellQueue.Enqueue(cell);
    }
}
