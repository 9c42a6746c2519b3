using static ONYR.Network.Realtime.RealtimeChatRpcKey;

namespace ONYR.UI.Scenes.Matching;

/// <summary>
/// A guest's line, for the host to pass on. The host gives it a number of its own, and takes the speaker from the service, not from the
/// line.
/// </summary>
[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetChatMessageReady(
    [RpcKey(MESSAGE)] string Text, [RpcKey(LATEST_ID)] int Id, [RpcKey(SEND_TIME)] string SendTime,
    [RpcKey(USER_ID)] int UserId, [RpcKey(NAME)] string Name, [RpcKey(UNIT_ID)] int UnitId) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info) => to.Client?.SetChatMessageReady(info.Sender, this);
}

/// <summary>A guest's stamp, for the host to pass on in the same way.</summary>
[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetChatStampReady(
    [RpcKey(STAMP_ID)] int StampId, [RpcKey(LATEST_ID)] int Id, [RpcKey(SEND_TIME)] string SendTime,
    [RpcKey(USER_ID)] int UserId, [RpcKey(NAME)] string Name, [RpcKey(UNIT_ID)] int UnitId) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info) => to.Client?.SetChatStampReady(info.Sender, this);
}

/// <summary>A numbered line.</summary>
[Rpc(RpcTarget.ALL_VIA_SERVER, HostOnly = true)]
public sealed record GetChatMessage(
    [RpcKey(MESSAGE)] string Text, [RpcKey(LATEST_ID)] int Id, [RpcKey(SEND_TIME)] string SendTime,
    [RpcKey(USER_ID)] int UserId, [RpcKey(NAME)] string Name, [RpcKey(UNIT_ID)] int UnitId) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info) => to.Client?.SetChatMessage(this);
}

/// <summary>A numbered stamp.</summary>
[Rpc(RpcTarget.ALL_VIA_SERVER, HostOnly = true)]
public sealed record GetChatStamp(
    [RpcKey(STAMP_ID)] int StampId, [RpcKey(LATEST_ID)] int Id, [RpcKey(SEND_TIME)] string SendTime,
    [RpcKey(USER_ID)] int UserId, [RpcKey(NAME)] string Name, [RpcKey(UNIT_ID)] int UnitId) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info) => to.Client?.SetChatStamp(this);
}

/// <summary>A guest asks for the earlier lines. How many it holds, nobody reads at present.</summary>
[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetChatSendReadyOldLog([RpcKey(OLDEST_ID)] int Held) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info) => to.Client?.SetChatSendReadyOldLog();
}

/// <summary>Earlier lines, the oldest first, as parallel lists.</summary>
[Rpc(RpcTarget.OTHERS_BUFFERED, HostOnly = true)]
public sealed record GetChatOldLog(
    [RpcKey(OLD_MESSAGE_LIST)] string[] Texts, [RpcKey(OLD_STAMP_LIST)] int[] StampIds, [RpcKey(OLD_MESSAGE_ID_LIST)] int[] Ids,
    [RpcKey(OLD_SEND_TIME_LIST)] string[] SendTimes, [RpcKey(OLD_USER_ID_LIST)] int[] UserIds, [RpcKey(OLD_NAME_LIST)] string[] Names,
    [RpcKey(OLD_UNIT_ID_LIST)] int[] UnitIds) : RpcMessage<ChatRealtimeManager>
{
    protected override void Deliver(ChatRealtimeManager to, RpcMessageInfo info)
    {
        int[] lengths = [Texts.Length, StampIds.Length, SendTimes.Length, UserIds.Length, Names.Length, UnitIds.Length];
        if (Array.TrueForAll(lengths, length => length == Ids.Length)) to.Client?.SetChatOldLog(this);
    }
}
