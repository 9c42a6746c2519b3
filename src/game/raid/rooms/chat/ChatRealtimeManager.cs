namespace ONYR.UI.Scenes.Matching;

/// <summary>Sends the room chat's lines. They all pass the host, which numbers them.</summary>
public sealed class ChatRealtimeManager : SingletonComponentBase<ChatRealtimeManager>
{
    /// <summary>Given out when a line is passed on, not when it is back: two lines may be under way at once.</summary>
    private int lastNumber;

    public ChatRealtimeClient? Client { get; private set; }

    public void SetChatRealtimeClient(ChatRealtimeClient client) => Client = client;

    public void SendMessage(string text, int id) => Say(text, 0, id);

    public void SendStamp(int stampId, int id) => Say("", stampId, id);

    private void Say(string text, int stampId, int id)
    {
        var own = RealtimeNetwork.LocalPlayer;
        var (time, unitId) = (DateTimeHelper.NowToStringDateTime(), PlayerPropertiesData.GetUnitId());
        if (UserData.RestrictionType != 0) StartRoutine(RestrictionWindow.Instance!.OpenAsync(RestrictionWindow.DisplayType.CHAT));
        else if (own.IsMasterClient) Relay(own, text, stampId);
        else if (stampId > 0) RpcManager.Send(new GetChatStampReady(stampId, id, time, own.UserId, own.NickName, unitId));
        else RpcManager.Send(new GetChatMessageReady(text, id, time, own.UserId, own.NickName, unitId));
    }

    internal void Relay(RealtimePlayer speaker, string text, int stampId)
    {
        if (!RealtimeNetwork.IsMasterClient || text.Length > OnyrConst.Chat?.message_value?.message_max
            || text.Length == 0 && stampId <= 0) return;
        var (time, unitId) = (DateTimeHelper.NowToStringDateTime(), PlayerPropertiesData.GetUnitId(speaker));
        if (stampId > 0) RpcManager.Send(new GetChatStamp(stampId, ++lastNumber, time, speaker.UserId, speaker.NickName, unitId));
        else RpcManager.Send(new GetChatMessage(text, ++lastNumber, time, speaker.UserId, speaker.NickName, unitId));
    }

    public static void SendGetOldMessageList(int count) => RpcManager.Send(new GetChatSendReadyOldLog(count));

    public static void SendSetOldMessageList(List<UserChatMessageData> lines) => RpcManager.Send(new GetChatOldLog(
        [.. lines.Select(line => line.chat_message_text)], [.. lines.Select(line => line.stamp_id)],
        [.. lines.Select(line => line.chat_message_id)],
        [.. lines.Select(line => line.send_time)], [.. lines.Select(line => line.user_id)], [.. lines.Select(line => line.name)],
        [.. lines.Select(line => line.unit_id)]));
}
