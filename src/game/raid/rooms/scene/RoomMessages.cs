namespace ONYR.UI.Scenes.Matching;

/// <summary>The room takes random joiners from now on.</summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetRoomOpenData : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetRoomOpenData();
}

/// <summary>The party is about to set out.</summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetRoomExitLockData : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetRoomExitLockData();
}

/// <summary>The party can't set out, and the room ends.</summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetRoomExitData : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetRoomExitData();
}

/// <summary>The party sets out. Our hosts say so through the room's properties instead.</summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetBattleStartData : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetBattleStartData();
}

/// <summary>A member greets the room with a stamp. Its seat shows that it has spoken.</summary>
[Rpc(RpcTarget.ALL)]
public sealed record GetGreetingData([RpcKey(MatchingRpcKey.GREETING_ID)] int GreetingId) : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetGreetingData(info.Sender.UserId);
}

/// <summary>A full room sets out by itself in ten seconds.</summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetBattleStartAdvancedNotice : RpcMessage<MatchingRoomSynchroManager>
{
    protected override void Deliver(MatchingRoomSynchroManager to, RpcMessageInfo info) => to.SetBattleStartAdvancedNotice();
}
