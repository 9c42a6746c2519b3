namespace ONYR.Network.Realtime;

/// <summary>
/// A message between the members of a room: a record named like the call, marked with <see cref="RpcAttribute"/>, whose parameters
/// carry <see cref="RpcKeyAttribute"/>. Declaring it is all it takes to receive it; <see cref="RpcManager.Send"/> sends it.
/// </summary>
public abstract record RpcMessage
{
    /// <summary>Runs on each receiver, and only when every value has come with its right type.</summary>
    public abstract void Receive(RpcMessageInfo info);
}

/// <summary>A message to a manager of the scene. Where there is none it is dropped.</summary>
public abstract record RpcMessage<TManager> : RpcMessage where TManager : SingletonComponentBase<TManager>
{
    public sealed override void Receive(RpcMessageInfo info)
    {
        if (SingletonComponentBase<TManager>.Validation()) Deliver(SingletonComponentBase<TManager>.Instance, info);
    }

    protected abstract void Deliver(TManager to, RpcMessageInfo info);
}

/// <summary>What the service says about a message; the sender has no say in it.</summary>
/// <param name="Timestamp">Milliseconds of the service's clock. No two messages of a room have the same, and later ones have more.</param>
public readonly record struct RpcMessageInfo(RealtimePlayer Sender, long Timestamp, RealtimeView? View = null)
{
    /// <summary>Seconds since the service has passed it on: much for a line that hung, or a game that stood still.</summary>
    public float Age => Math.Max(RealtimeNetwork.ServerTimestamp - Timestamp, 0) / 1000f;
}

/// <summary>The table that a message travels as.</summary>
public sealed class RpcPayload : RealtimeTable;
