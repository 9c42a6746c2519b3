using System.Globalization;
using Fetched = System.Action<ONYR.UI.Scenes.Myroom.Chat.Const.ChatApiResultStatus, ONYR.Data.DataCache.UserChatMessageData[]?>;
using Sent = System.Action<ONYR.UI.Scenes.Myroom.Chat.Const.MessageSendResultType, ONYR.Data.DataCache.UserChatMessageData[]?>;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>What has been said in a raid's room, as this member holds it. Nothing of it is kept on a disk or the server.</summary>
public sealed class ChatRealtimeClient : IChatApiClient
{
    public const string DATE_TIME_PARSE_FORMAT = "MM/dd HH:mm";

    private readonly List<UserChatMessageData> chatMessageList = [];

    /// <summary>Only whether a request is under way makes a difference.</summary>
    private ChatRealtimeOldLogStatus oldLogStatus;
    private UserChatBlockUserData[] chatBlockUserList = [];
    private int latestMessageId;
    private SharedAnswer? oldLog;

    public ChatRealtimeClient(Sent? onSendCompleted, Fetched? onReceiveCompleted)
    {
        (OnSendCompleted, OnReceiveCompleted) = (onSendCompleted, onReceiveCompleted);
        ChatRealtimeManager.Instance.SetChatRealtimeClient(this);
    }

    /// <summary>An own line has come back.</summary>
    public Sent? OnSendCompleted { get; set; }
    public Fetched? OnReceiveCompleted { get; set; }

    /// <summary>Gets the speaker of each line.</summary>
    public Action<int>? OnReceiveChatMessage { get; set; }

    public UserChatMessageData[] Messages => [.. chatMessageList];

    /// <summary>All who wait for the earlier lines.</summary>
    private Fetched? OnGetOldLogCompleted { get; set; }

    /// <summary>0 keeps all.</summary>
    private static int MostKept => ChatLimits.Message.retention_max;

    private static int RoomId => RoomUseTypeUtility.GetRoomId(RoomUseType.BIG_BATTLE);

    /// <summary>A raid's room has no list of rooms.</summary>
    public IEnumerator GetChatRoomList(ChatRoomType roomType, Action<UserChatRoomData[]>? onCompleted) => Task.Empty();

    /// <summary>The host has all lines at once; a guest asks it for them.</summary>
    public Task GetFirstMessageList(int roomId, ChatRoomType roomType, Fetched? onCompleted)
    {
        if (RealtimeNetwork.IsMasterClient) onCompleted?.Invoke(ChatApiResultStatus.SUCCESS, Messages);
        else
        {
            OnGetOldLogCompleted += onCompleted;
            if (oldLogStatus != ChatRealtimeOldLogStatus.CONNECTING) ChatRealtimeManager.SendGetOldMessageList(chatMessageList.Count);
            oldLogStatus = ChatRealtimeOldLogStatus.CONNECTING;
        }
        return Task.Empty();
    }

    /// <summary>New lines come by themselves.</summary>
    public Task GetNewMessageList(int roomId, ChatRoomType roomType, int latestId, Fetched? onCompleted) => Task.Empty();

    /// <summary><see cref="OnSendCompleted"/> tells when the line is back.</summary>
    public IEnumerator SendMessage(int roomId, ChatRoomType roomType, string text, int latestId, Sent? onCompleted)
    {
        ChatRealtimeManager.Instance.SendMessage(text, latestMessageId + 1);
        return Task.Empty();
    }

    public IEnumerator SendStamp(int roomId, ChatRoomType roomType, int stampId, int latestId, Sent? onCompleted)
    {
        ChatRealtimeManager.Instance.SendStamp(stampId, latestMessageId + 1);
        return Task.Empty();
    }

    /// <summary>The host gives a line its number when it passes it on, not when it is back: two lines may be under way at once.</summary>
    public void SetChatMessageReady(RealtimePlayer speaker, GetChatMessageReady line)
    {
        if (RealtimeNetwork.IsMasterClient && line.Text.Length > 0 && line.Text.Length <= ChatLimits.Message.message_max)
            ChatRealtimeManager.SendMessageMaster(++latestMessageId, speaker, line.Text);
    }

    public void SetChatStampReady(RealtimePlayer speaker, GetChatStampReady line)
    {
        if (RealtimeNetwork.IsMasterClient && MasterData.Stamp.ContainsKey(line.StampId))
            ChatRealtimeManager.SendStampMaster(++latestMessageId, speaker, line.StampId);
    }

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
        latestMessageId = Math.Max(latestMessageId, line.chat_message_id);
        if (!Accept(line)) return;
        var isReadable = DateTime.TryParseExact($"{ServerDateTime.NowAtServer.Year}/{line.send_time}", "yyyy/" + DATE_TIME_PARSE_FORMAT,
            CultureInfo.InvariantCulture, DateTimeStyles.None, out var time);
        line.send_time = DateTimeHelper.ToStringFull(isReadable ? time : ServerDateTime.NowAtServer);
        chatMessageList.Add(line);
        if (MostKept > 0 && chatMessageList.Count > MostKept) chatMessageList.RemoveAt(0);
        if (line.user_id == RealtimeNetwork.LocalPlayer.UserId)
            OnSendCompleted?.Invoke(MessageSendResultType.SUCCESS, Messages);
        else OnReceiveCompleted?.Invoke(ChatApiResultStatus.SUCCESS, Messages);
        OnReceiveChatMessage?.Invoke(line.user_id);
    }

    /// <summary>
    /// Masks the banned words of a line. False for one that is held already, or whose speaker is blocked. The host passes the lines on, and
    /// could give them to anybody: so the room service says how who is in the room is called, and a new line from anybody else is refused.
    /// </summary>
    /// <param name="isOld">From before this user came. Of those who have left since, only the host can tell.</param>
    private bool Accept(UserChatMessageData line, bool isOld = false)
    {
        if (RealtimeNetwork.PlayerList.FirstOrDefault(member => member.UserId == line.user_id) is { } speaker)
            (line.name, line.unit_id) = (speaker.NickName, PlayerPropertiesData.GetUnitId(speaker));
        else if (!isOld) return false;
        var (id, blocked) = (line.chat_message_id, UserData.RealtimeChatBlockMessageData);
        if (Array.Exists(chatBlockUserList, user => user.user_id == line.user_id)) blocked.Add(new() { RoomId = RoomId, MessageId = id });
        line.chat_message_text = ChatLocalMessageManager.ReplaceNGWordToAsterisk(line.chat_message_text);
        return !blocked.Exists(entry => entry.RoomId == RoomId && entry.MessageId == id)
            && !chatMessageList.Exists(held => held.chat_message_id == id);
    }

    /// <summary>All members hear the answer, and each leaves out what it holds.</summary>
    public void SetChatSendReadyOldLog() => (oldLog ??= new(ChatRealtimeManager.Instance, () =>
    {
        if (RealtimeNetwork.IsMasterClient) ChatRealtimeManager.SendSetOldMessageList(chatMessageList);
    })).Ask();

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
        chatMessageList.InsertRange(0, [.. lines.Where(line => Accept(line, isOld: true))]);
        (var waiting, OnGetOldLogCompleted) = (OnGetOldLogCompleted, null);
        waiting?.Invoke(ChatApiResultStatus.SUCCESS, Messages);
    }
}
