namespace ONYR.Rooms;

/// <summary>What an entry of a packet is. Each is an array of this code and the fields named here.</summary>
public enum Op : byte
{
    // From a client to the service.

    /// <summary>version. The first entry of every link.</summary>
    Hello = 0,
    /// <summary>the client's time.</summary>
    Beat = 1,
    /// <summary>own properties, name, settings.</summary>
    Create = 2,
    /// <summary>own properties, name.</summary>
    Join = 3,
    /// <summary>own properties, name, settings.</summary>
    JoinOrCreate = 4,
    /// <summary>own properties, lobby, expected properties, size or 0, filter.</summary>
    JoinRandom = 5,
    Leave = 6,
    /// <summary>changes.</summary>
    ChangeRoom = 7,
    /// <summary>changes.</summary>
    ChangeOwn = 8,
    /// <summary>audience, name, payload.</summary>
    Send = 9,
    /// <summary>object number, description.</summary>
    Spawn = 10,
    /// <summary>object number.</summary>
    Despawn = 11,
    /// <summary>object number, value.</summary>
    Stream = 12,
    /// <summary>member number.</summary>
    PutOut = 13,
    /// <summary>member number.</summary>
    HandOver = 14,

    // From the service to a client.

    /// <summary>account, name, the service's time.</summary>
    Welcome = 32,
    /// <summary>the client's time, the service's time.</summary>
    BeatBack = 33,
    /// <summary>the request's code, the reason.</summary>
    Refused = 34,
    /// <summary>
    /// created, name, size, properties, own number, master, members as in <see cref="MemberJoined"/>, empty since or 0.
    /// </summary>
    Joined = 35,
    Left = 36,
    /// <summary>[number, account, name, properties].</summary>
    MemberJoined = 37,
    /// <summary>number, the master from now on.</summary>
    MemberLeft = 38,
    /// <summary>writer, changes.</summary>
    RoomChanged = 39,
    /// <summary>member, changes.</summary>
    MemberChanged = 40,
    /// <summary>sender, milliseconds of the service's time, name, payload.</summary>
    Message = 41,
    /// <summary>owner, object number, description.</summary>
    Spawned = 42,
    /// <summary>owner, object number.</summary>
    Despawned = 43,
    /// <summary>owner, object number, value.</summary>
    Streamed = 44,
    /// <summary>the master from now on.</summary>
    MasterChanged = 45,
}
