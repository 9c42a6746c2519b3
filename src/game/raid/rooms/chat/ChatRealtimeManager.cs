/*
 * Carries a room's chat lines between guests and host. A guest's line goes to the host as a
 * "Ready" message, where the ChatRealtimeClient checks and numbers it and calls back into the
 * Master methods, which send it to all members, its speaker included. The host's own line skips
 * the first leg and goes straight to its client.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>Sends the room chat's lines. They all pass the host, which numbers them.</summary>
public sealed class ChatRealtimeManager : SingletonComponentBase<ChatRealtimeManager>
{
    /// <summary>
    /// Null until a ChatRealtimeClient is constructed, which registers itself; until then arriving
    /// lines and the host's own are dropped silently.
    /// </summary>
    public ChatRealtimeClient? Client { get; private set; }

    public void SetChatRealtimeClient(ChatRealtimeClient client) => Client = client;

    /// <summary>
    /// The id is only the sender's guess: two guests who both hold 7 lines may both send 8, and the
    /// host numbers them 8 and 9.
    /// </summary>
    public void SendMessage(string text, int id) => Say(new GetChatMessageReady(text, id, Now, Own.UserId, Own.NickName, UnitOf(Own)));

    public void SendStamp(int stampId, int id) => Say(new GetChatStampReady(stampId, id, Now, Own.UserId, Own.NickName, UnitOf(Own)));

    /// <summary>Who speaks is taken from the room service, whatever the line says.</summary>
    public static void SendMessageMaster(int id, RealtimePlayer speaker, string text) =>
        RpcManager.Send(new GetChatMessage(text, id, Now, speaker.UserId, speaker.NickName, UnitOf(speaker)));

    /// <summary>
    /// The time is taken anew on the host, so the sender's own is not passed on.
    /// </summary>
    public static void SendStampMaster(int id, RealtimePlayer speaker, int stampId) =>
        RpcManager.Send(new GetChatStamp(stampId, id, Now, speaker.UserId, speaker.NickName, UnitOf(speaker)));

    public static void SendGetOldMessageList(int count) => RpcManager.Send(new GetChatSendReadyOldLog(count));

    /// <summary>
    /// All lists come from the same lines in the same order, because the receiver joins them by
    /// index and drops a log whose lengths differ.
    /// </summary>
    public static void SendSetOldMessageList(List<UserChatMessageData> lines) => RpcManager.Send(new GetChatOldLog(
        [.. lines.Select(line => line.chat_message_text)], [.. lines.Select(line => line.stamp_id)],
        [.. lines.Select(line => line.chat_message_id)],
        [.. lines.Select(line => line.send_time)], [.. lines.Select(line => line.user_id)], [.. lines.Select(line => line.name)],
        [.. lines.Select(line => line.unit_id)]));

    private static RealtimePlayer Own => RealtimeNetwork.LocalPlayer;

    /// <summary>In the server's time zone, like all that chats tell.</summary>
    private static string Now => DateTimeHelper.ToStringDateTime(ServerDateTime.NowAtServer);

    private static int UnitOf(RealtimePlayer member) => PlayerPropertiesData.GetUnitId(member);

    private void Say(RpcMessage<ChatRealtimeManager> line)
    {
        // A restricted player gets the window and nothing is sent. The last branch casts, so a
        // third kind of line would need its own branch before it.
        if (UserData.RestrictionType != 0) RestrictionWindow.Instance!.Open(RestrictionWindow.DisplayType.CHAT);
        else if (!Own.IsMasterClient) RpcManager.Send(line);
        else if (line is GetChatStampReady stamp) Client?.SetChatStampReady(Own, stamp);
        else Client?.SetChatMessageReady(Own, (GetChatMessageReady)line);
    }
}
