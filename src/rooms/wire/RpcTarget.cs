namespace ONYR.Rooms;

/// <summary>Who receives a message.</summary>
public enum RpcTarget : byte
{
    /// <summary>Every member; the sender's own copy doesn't travel.</summary>
    ALL,
    OTHERS,
    MASTER_CLIENT,
    /// <summary>The others, and those who join later.</summary>
    OTHERS_BUFFERED,
    /// <summary>Every member, all in the service's one order.</summary>
    ALL_VIA_SERVER,
}
