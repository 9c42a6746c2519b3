namespace ONYR.UI.Utility.StampChat;

[Rpc(RpcTarget.OTHERS)]
public sealed record GetStampData(
    [RpcKey(BattleFieldRpcKey.REALTIME_USER_ID)] int RealtimeUserId,
    [RpcKey(BattleFieldRpcKey.STAMP_ID)] int StampId) : RpcMessage<StampManager>
{
    protected override void Deliver(StampManager to, RpcMessageInfo info) => to.SetStampData(this, info);
}

/// <summary>Sends stamps to the other members, and tells of every stamp that is sent or received.</summary>
public sealed class StampManager : SingletonComponentBase<StampManager>
{
    /// <summary>The character is missing when the sender has none here.</summary>
    public delegate void OnPushStampDataFunc(BattlePlayerController? player, int stampId);

    public event OnPushStampDataFunc? OnPushStampDataEvent;

    public static void SendOwn(int stampId)
    {
        if (Validation()) Instance.SendStampData(RealtimeNetwork.LocalPlayer.ID, stampId);
    }

    public void SendStampData(int realtimeUserId, int stampId)
    {
        var message = new GetStampData(realtimeUserId, stampId);
        RpcManager.Send(message);
        Tell(message);
    }

    /// <summary>Nobody can put a stamp into another member's mouth.</summary>
    public void SetStampData(GetStampData message, RpcMessageInfo info)
    {
        if (message.RealtimeUserId == info.Sender.ID) Tell(message);
    }

    private void Tell(GetStampData message)
    {
        var sender =
            BattlePlayerSynchroManager.Validation() ? BattlePlayerSynchroManager.Instance.GetSynchroPlayer(message.RealtimeUserId) : null;
        OnPushStampDataEvent?.Invoke(sender, message.StampId);
    }
}
