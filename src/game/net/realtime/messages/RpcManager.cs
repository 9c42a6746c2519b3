namespace ONYR.Network.Realtime;

/// <summary>The one place through which the members of a room call each other. A scene that receives messages holds one.</summary>
public sealed partial class RpcManager : SingletonComponentBase<RpcManager>
{
    public const int INIT_SEND_RATE = 10, INIT_SEND_RATE_ON_SERIALIZE = 10;

    private readonly RealtimeRpcIntervalGroup intervalGroup = new();

    /// <summary>Raised after each message of another member.</summary>
    public event Action<RpcMessage, RpcMessageInfo>? Received;

    /// <summary>Of the last message from another member. This client knows of all that the room has heard until then.</summary>
    public long LastTimestamp { get; private set; }

    /// <summary>Of the host's last message.</summary>
    public long HostTimestamp { get; private set; }

    protected override void Started() =>
        (RealtimeNetwork.SendRate, RealtimeNetwork.SendRateOnSerialize) = (INIT_SEND_RATE, INIT_SEND_RATE_ON_SERIALIZE);

    protected override void Frame() => intervalGroup.UpdateInterval();

    /// <summary>Outside a room a message to the others is dropped, and any other is received inside this call.</summary>
    /// <param name="to">Replaces the target that the message's record declares.</param>
    public static void Send(RpcMessage message, RpcTarget? to = null)
    {
        var codec = RpcCodec.Of(message);
        var (target, interval) = (to ?? codec.Rules.Target, codec.Rules.Interval);
        if (RealtimeNetwork.Room is null)
        {
            if (!IsForOthers(target)) message.Receive(new(RealtimeNetwork.LocalPlayer, RealtimeNetwork.ServerTimestamp));
        }
        else if (Validation()) Instance.SendMultiData(codec.Name, target, codec.Write(message), interval);
        else RealtimeRoom.RpcCall(null, codec.Name, target, isSecure: true, Signed(codec.Write(message)));
    }

    /// <param name="interval">Seconds in which further sends of this name are dropped; 0 for none.</param>
    public void SendMultiData(string name, RpcTarget target, RpcPayload? payload = null, float interval = 0)
    {
        payload = Signed(payload ?? []);
        if (interval == 0)
        {
            RealtimeRoom.RpcCall(null, name, target, isSecure: true, payload);
            return;
        }
        intervalGroup.Add(name, interval);
        intervalGroup.RPC(null, name, target, isSecure: true, payload);
    }

    private static RpcPayload Signed(RpcPayload payload)
    {
        payload[RpcKeyData.SEND_USER_DATA_KEY] = RealtimeNetwork.LocalPlayer.UserId;
        return payload;
    }

    internal static bool IsForOthers(RpcTarget target) => target is RpcTarget.OTHERS or RpcTarget.OTHERS_BUFFERED;

    /// <param name="isFromHost">The sender is the host, or was just before.</param>
    internal static void Receive(string name, RealtimeTable payload, RpcMessageInfo info, bool isFromHost)
    {
        if (!Validation()) return;
        if (!info.Sender.IsLocal) Instance.LastTimestamp = info.Timestamp;
        if (info.Sender.IsMasterClient) Instance.HostTimestamp = info.Timestamp;
        if (RpcCodec.Find(name) is not { } codec) return;
        if (codec.Rules.HostOnly && !isFromHost) Debug.LogWarning($"{name} from {info.Sender} is dropped: only the host may send it.");
        else if (codec.Read(payload) is { } message)
        {
            message.Receive(info);
            if (!info.Sender.IsLocal && Validation()) Instance.Received?.Invoke(message, info);
        }
        else Debug.LogWarning($"{name} from {info.Sender} is dropped: it is malformed.");
    }
}
