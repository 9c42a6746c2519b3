namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// One stay in a chat room: fetches its messages, asks for new ones, and sends. Answers that arrive after the stay has ended are dropped.
/// </summary>
internal sealed class ChatConversation(
    ComponentBase runner, ChatWindow window, IChatApiClient client, int roomId, ChatRoomType roomType, Action onRoomGone)
{
    /// <summary>How long a line may take to come back from the raid's room, before the player can send it again.</summary>
    private const float EchoSeconds = 3;

    private float pollingTimer;
    private int requests;
    private bool isOver, isRepairing;
    private string? textOnItsWay;

    public ChatRoomType RoomType => roomType;

    public bool IsWaiting => requests > 0;

    private ChatMessageList List => window.MessageList;

    public void Begin()
    {
        List.Room = (roomType, roomId);
        if (client is ChatRealtimeClient room)
        {
            room.OnReceiveCompleted = (status, messages) => Take(status, messages, List.Receive);
            room.OnSendCompleted = (result, messages) => OnSent(result, messages, textOnItsWay);
            Take(ChatApiResultStatus.SUCCESS, room.Messages, List.RecalculateMessageScroll);
        }
        runner.StartRoutine(FetchAll());
    }

    public void End()
    {
        isOver = true;
        if (client is ChatRealtimeClient room) (room.OnSendCompleted, room.OnReceiveCompleted) = (null, null);
    }

    public void Tick()
    {
        if (roomType == ChatRoomType.ROOM || List.IsPlayingAutoScroll) return;
        pollingTimer += Clock.Delta;
        if (pollingTimer >= ChatConst.POLLING_TIME) Poll();
    }

    public void Poll()
    {
        pollingTimer = 0;
        if (!isOver && !IsWaiting) runner.StartRoutine(FetchNew());
    }

    /// <summary>The text stays in its field until it has arrived. A second Enter meanwhile sends nothing.</summary>
    public void SendText(string text)
    {
        if (!isOver && textOnItsWay is null) runner.StartRoutine(Send(text));
    }

    public void SendStamp(int stampId)
    {
        if (!isOver) runner.StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (List.IsPlayingAutoScroll) yield return null;
            yield return Count(
                client.SendStamp(roomId, roomType, stampId, List.LatestMessageId, (result, all) => OnSent(result, all, null)));
        }
    }

    private IEnumerator FetchAll()
    {
        using var block = CommonUI.BlockInput();
        yield return Count(
            client.GetFirstMessageList(roomId, roomType, (status, all) => Take(status, all, List.RecalculateMessageScroll)));
    }

    private IEnumerator FetchNew() =>
        Count(client.GetNewMessageList(roomId, roomType, List.LatestMessageId, (status, all) => Take(status, all, List.Receive)));

    private IEnumerator Send(string text)
    {
        textOnItsWay = text;
        try
        {
            while (List.IsPlayingAutoScroll) yield return null;
            yield return Count(
                client.SendMessage(roomId, roomType, text, List.LatestMessageId, (result, all) => OnSent(result, all, text)));
            if (roomType != ChatRoomType.ROOM) yield break;
            for (var end = Clock.Time + EchoSeconds; Clock.Time < end && ReferenceEquals(textOnItsWay, text);) yield return null;
        }
        finally
        {
            // By now the next text may be on its way, perhaps with the same words.
            if (ReferenceEquals(textOnItsWay, text)) textOnItsWay = null;
        }
    }

    private IEnumerator Count(IEnumerator request)
    {
        requests++;
        try { yield return request; }
        finally { requests--; }
    }

    private void OnSent(MessageSendResultType result, UserChatMessageData[]? messages, string? text)
    {
        if (isOver) return;
        if (text is not null && result != MessageSendResultType.FAILED)
        {
            window.InputCtrl.RemoveSent(text);
            textOnItsWay = null;
        }
        pollingTimer = 0;
        Take(result switch
        {
            MessageSendResultType.SUCCESS => ChatApiResultStatus.SUCCESS,
            MessageSendResultType.DESERIALIZE_ERROR => ChatApiResultStatus.DESERIALIZE_ERROR,
            _ => ChatApiResultStatus.FAILED,
        }, messages, List.ShowSent);
    }

    private void Take(ChatApiResultStatus status, UserChatMessageData[]? messages, Action<UserChatMessageData[]> show)
    {
        if (isOver) return;
        if (status == ChatApiResultStatus.SUCCESS)
        {
            isRepairing = false;
            if (roomType == ChatRoomType.ROOM) window.Header.UpdateRealtimeChatMessageFlag(messages ?? []);
            show(messages ?? []);
        }
        else if (status == ChatApiResultStatus.DESERIALIZE_ERROR && !isRepairing)
        {
            // The device's copy was damaged and has been dropped; the server still has the room.
            isRepairing = true;
            runner.StartRoutine(FetchAll());
        }
        else
        {
            End();
            onRoomGone();
        }
    }
}
