using System.Globalization;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>What has been said in a raid's room, as this member holds it. Nothing of it is kept on a disk or the server.</summary>
public sealed class ChatRealtimeClient
{
    public const string DATE_TIME_PARSE_FORMAT = "MM/dd HH:mm";

    private readonly List<UserChatMessageData> chatMessageList = [];
    private ChatRealtimeOldLogStatus oldLogStatus;
    private UserChatBlockUserData[] chatBlockUserList = [];
    private Action<ChatApiResultStatus, UserChatMessageData[]>? onGetOldLogCompleted;
    private int latestMessageId;

    public ChatRealtimeClient(
        Action<MessageSendResultType, UserChatMessageData[]>? onSendCompleted,
        Action<ChatApiResultStatus, UserChatMessageData[]>? onReceiveCompleted)
    {
        (OnSendCompleted, OnReceiveCompleted) = (onSendCompleted, onReceiveCompleted);
        ChatRealtimeManager.Instance.SetChatRealtimeClient(this);
    }

    /// <summary>An own line has come back.</summary>
    public Action<MessageSendResultType, UserChatMessageData[]>? OnSendCompleted { get; set; }
    public Action<ChatApiResultStatus, UserChatMessageData[]>? OnReceiveCompleted { get; set; }

    /// <summary>Gets the speaker of each line.</summary>
    public Action<int>? OnReceiveChatMessage { get; set; }

    /// <summary>0 keeps all.</summary>
    private static int MostKept => OnyrConst.Chat?.message_value?.retention_max ?? 0;

    private static int RoomId => RoomUseTypeUtility.GetRoomId(RoomUseType.BIG_BATTLE);

    /// <summary>The host has all lines at once; a guest asks it for them.</summary>
    public void GetFirstMessageList(Action<ChatApiResultStatus, UserChatMessageData[]>? onCompleted)
    {
        if (RealtimeNetwork.IsMasterClient)
        {
            onCompleted?.Invoke(ChatApiResultStatus.SUCCESS, [.. chatMessageList]);
            return;
        }
        (onGetOldLogCompleted, oldLogStatus) = (onCompleted, ChatRealtimeOldLogStatus.CONNECTING);
        ChatRealtimeManager.SendGetOldMessageList(chatMessageList.Count);
    }

    public void SendMessage(string text) => ChatRealtimeManager.Instance.SendMessage(text, latestMessageId + 1);

    public void SendStamp(int stampId) => ChatRealtimeManager.Instance.SendStamp(stampId, latestMessageId + 1);

    public Task GetChatBlockUserListTask() =>
        new(ChatApiClient.GetChatBlockUserList(answer => chatBlockUserList = answer.chat_block_user_list ?? chatBlockUserList));

    public void SetChatMessage(GetChatMessage line) => Take(new()
    {
        chat_message_text = line.Text,
        chat_message_id = line.Id,
        send_time = line.SendTime,
        user_id = line.UserId,
        name = line.Name,
        unit_id = line.UnitId,
    });

    public void SetChatStamp(GetChatStamp line) => Take(new()
    {
        stamp_id = line.StampId,
        chat_message_id = line.Id,
        send_time = line.SendTime,
        user_id = line.UserId,
        name = line.Name,
        unit_id = line.UnitId,
    });

    private void Take(UserChatMessageData line)
    {
        latestMessageId = line.chat_message_id;
        if (!Accept(line)) return;
        var isReadable = DateTime.TryParseExact($"{DateTimeHelper.Now.Year}/{line.send_time}", "yyyy/" + DATE_TIME_PARSE_FORMAT,
            CultureInfo.InvariantCulture, DateTimeStyles.None, out var time);
        line.send_time = DateTimeHelper.ToStringFull(isReadable ? time : DateTimeHelper.Now);
        chatMessageList.Add(line);
        if (MostKept > 0 && chatMessageList.Count > MostKept) chatMessageList.RemoveAt(0);
        if (line.user_id == RealtimeNetwork.LocalPlayer.UserId)
            OnSendCompleted?.Invoke(MessageSendResultType.SUCCESS, [.. chatMessageList]);
        else OnReceiveCompleted?.Invoke(ChatApiResultStatus.SUCCESS, [.. chatMessageList]);
        OnReceiveChatMessage?.Invoke(line.user_id);
    }

    /// <summary>Masks the banned words of a line. False for one that is held already, or whose speaker is blocked.</summary>
    private bool Accept(UserChatMessageData line)
    {
        var (id, blocked) = (line.chat_message_id, UserData.RealtimeChatBlockMessageData);
        if (Array.Exists(chatBlockUserList, user => user.user_id == line.user_id)) blocked.Add(new() { RoomId = RoomId, MessageId = id });
        foreach (var word in UserData.NGWords ?? [])
            if (word.Length > 0)
                line.chat_message_text = line.chat_message_text.Replace(word, new string('*', word.Length), StringComparison.Ordinal);
        return !blocked.Exists(entry => entry.RoomId == RoomId && entry.MessageId == id)
            && !chatMessageList.Exists(held => held.chat_message_id == id);
    }

    public void SetChatSendReadyOldLog(int heldByAsker)
    {
        if (RealtimeNetwork.IsMasterClient) ChatRealtimeManager.SendSetOldMessageList([.. chatMessageList.SkipLast(heldByAsker)]);
    }

    public void SetChatOldLog(GetChatOldLog log)
    {
        if (oldLogStatus != ChatRealtimeOldLogStatus.CONNECTING) return;
        oldLogStatus = log.Ids is [] ? ChatRealtimeOldLogStatus.CAN_GET : ChatRealtimeOldLogStatus.COMPLETE;
        latestMessageId = Math.Max(latestMessageId, log.Ids.LastOrDefault());
        var lines = log.Ids.Select((id, i) => new UserChatMessageData
        {
            chat_message_id = id,
            chat_message_text = log.Texts[i],
            stamp_id = log.StampIds[i],
            send_time = log.SendTimes[i],
            user_id = log.UserIds[i],
            name = log.Names[i],
            unit_id = log.UnitIds[i],
        });
        chatMessageList.InsertRange(0, [.. lines.Where(Accept)]);
        onGetOldLogCompleted?.Invoke(ChatApiResultStatus.SUCCESS, [.. chatMessageList]);
    }
}
