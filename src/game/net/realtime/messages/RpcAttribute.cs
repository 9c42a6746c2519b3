namespace ONYR.Network.Realtime;

/// <summary>Says how a message record travels.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RpcAttribute(RpcTarget target) : Attribute
{
    public RpcTarget Target => target;

    /// <summary>Counts only from the host, or from the one just before it, whose messages may still be on their way.</summary>
    public bool HostOnly { get; set; }

    /// <summary>Seconds after a send in which further sends of this message are dropped.</summary>
    public float Interval { get; set; }
}

/// <summary>Under which key a message's value travels: a member of a key enumeration, or a fixed text.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class RpcKeyAttribute(object key) : Attribute
{
    public string Key { get; } = key as string ?? RpcKeyData.GetRpcKey(key);
}

/// <summary>
/// Damage, healing and the like. Whatever a changed game sends, it arrives as what a hit can make: one below 0 would undo those of others.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class PointsAttribute : Attribute;
