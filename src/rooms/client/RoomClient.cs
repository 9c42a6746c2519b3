using System.Buffers;

namespace ONYR.Rooms;

public enum RoomClientState { Disconnected, Connecting, Ready, Joining, Joined, Leaving, Disconnecting }

/// <summary>
/// One player's side of the room service. It belongs to one thread, which calls <see cref="Dispatch"/> once a frame;
/// only there is anything told, never inside the request that caused it. Every request to connect or join ends in a notice.
/// </summary>
public sealed partial class RoomClient : IDisposable
{
    private readonly IRoomEvents events;
    private readonly Func<double> now;
    private readonly SharedClock clock;
    private readonly ArrayBufferWriter<byte> outgoing = new();
    private readonly Queue<Action> deferred = new();
    private readonly RealtimePlayer[] alone;
    private IRoomLink? link;

    /// <summary>The rest of the packet that is being read.</summary>
    private ReadOnlyMemory<byte> unread;
    private double lastHeard, lastBeat, lastSent, lastDispatch, awakeSince, nextLong;
    private int lastObject;

    /// <summary>What was written to the own properties while a request to join was under way, and so has missed it.</summary>
    private RealtimeTable writtenWhileJoining = [];

    /// <summary>Long properties of the room that were written here and have not left yet.</summary>
    private RealtimeTable longChanges = [];

    /// <param name="now">Steady seconds.</param>
    public RoomClient(IRoomEvents events, Func<double> now)
    {
        (this.events, this.now, clock) = (events, now, new(now));
        LocalPlayer = new(this);
        alone = [LocalPlayer];
    }

    public RoomLimits Limits { get; set; } = RoomLimits.Usual;
    public ValueCodec Codec { get; } = new();
    public RoomClientState State { get; private set; }
    public RealtimePlayer LocalPlayer { get; }
    public JoinedRoom? Room { get; private set; }

    /// <summary>The last link was refused, as the next would be: the player has to sign in anew.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>All bytes that were handed in to be sent.</summary>
    public long Written { get; private set; }

    /// <summary>Packets of messages a second.</summary>
    public int SendRate { get; set; } = 20;

    /// <summary>Outside a room the player then counts as the master. Connecting switches it off.</summary>
    public bool OfflineMode { get; set; }

    public bool InRoom => State == RoomClientState.Joined;
    public bool IsConnected => State is not (RoomClientState.Disconnected or RoomClientState.Connecting or RoomClientState.Disconnecting);
    public RealtimePlayer? MasterClient => Room is { } room ? room.Find(room.Master) : OfflineMode ? LocalPlayer : null;
    public IReadOnlyList<RealtimePlayer> Players => Room?.Members ?? alone;

    /// <summary>Seconds on the service's clock, the same for all members and above 0.</summary>
    public double Time => clock.Now;

    /// <summary>Seconds since anything came from the service, which answers a beat each second.</summary>
    public double Silence => now() - lastHeard;

    /// <summary>The same in milliseconds, as messages have it.</summary>
    public long Timestamp => (long)(Time * 1000);

    public RealtimePlayer? FindPlayer(int number) => Room is { } room ? room.Find(number) : number == LocalPlayer.ID ? LocalPlayer : null;

    /// <summary>False while a link stands or is being made.</summary>
    public bool Connect(Func<IRoomLink> dial)
    {
        if (State == RoomClientState.Disconnecting) DropRoom();
        else if (State != RoomClientState.Disconnected) return false;
        link = dial();
        (State, OfflineMode, IsRefused) = (RoomClientState.Connecting, false, false);
        lastHeard = lastDispatch = now();
        Request(Op.Hello, RoomLimits.Version);
        return true;
    }

    public void Disconnect()
    {
        if (link is null) return;
        Flush();
        HangUp();
        deferred.Enqueue(TellDisconnected);
    }

    public bool CreateRoom(string name, RoomSettings settings) => Enter(Op.Create, name, settings.ToWire());

    public bool JoinRoom(string name) => Enter(Op.Join, name);

    public bool JoinOrCreateRoom(string name, RoomSettings settings) => Enter(Op.JoinOrCreate, name, settings.ToWire());

    /// <param name="maxPlayers">0 for a room of any size.</param>
    public bool JoinRandomRoom(string lobby, RealtimeTable? expected, byte maxPlayers, string filter) =>
        Enter(Op.JoinRandom, lobby, expected ?? [], maxPlayers, filter);

    private bool Enter(Op op, params ReadOnlySpan<object?> fields)
    {
        if (State != RoomClientState.Ready)
        {
            deferred.Enqueue(() => Tell(FailureOf(op), RoomRefusal.NotReady));
            return false;
        }
        (State, writtenWhileJoining) = (RoomClientState.Joining, []);
        Request(op, [LocalPlayer.CustomProperties, .. fields]);
        return true;
    }

    /// <summary>Also takes back a join that is under way, should it succeed.</summary>
    public bool LeaveRoom()
    {
        if (State is not (RoomClientState.Joined or RoomClientState.Joining)) return false;
        State = RoomClientState.Leaving;
        Request(Op.Leave);
        return true;
    }

    /// <summary>The own properties outlast a room and are taken into the next.</summary>
    public void SetOwnProperties(RealtimeTable changes)
    {
        if (InRoom)
        {
            LocalPlayer.Shared.Write(changes);
            Request(Op.ChangeOwn, changes);
            return;
        }
        LocalPlayer.CustomProperties.Merge(changes);
        if (State != RoomClientState.Joining) return;
        foreach (var (key, value) in changes) writtenWhileJoining[key] = value;
    }

    /// <summary>Only the master's writes count; another's are taken back when the service answers.</summary>
    public void SetRoomProperties(RealtimeTable changes)
    {
        if (!InRoom) return;
        Room!.Shared.Write(changes);
        Request(Op.ChangeRoom, changes);
    }

    /// <summary>
    /// The same for a long value that others can make change: here it holds at once, and it travels as often as its length allows.
    /// </summary>
    public void SetLongRoomProperty(string key, object value)
    {
        if (!InRoom) return;
        // One that still waits counts as under way already.
        if (longChanges.ContainsKey(key)) Room!.Shared.Values.Change(key, value);
        else Room!.Shared.Write(new() { [key] = value });
        longChanges[key] = value;
        SendLong();
    }

    private void SendLong()
    {
        if (longChanges.Count == 0 || now() < nextLong) return;
        var before = Written;
        Request(Op.ChangeRoom, longChanges);
        nextLong = now() + PauseAfter(before);
        longChanges = [];
    }

    /// <summary>
    /// The seconds after which as much may follow as was written since then. Long things that others can ask for would otherwise drive this
    /// client beyond the service's limits, and so out of its own room.
    /// </summary>
    public double PauseAfter(long written) => (Written - written) / (Limits.BytesPerSecond * Limits.ShareOfAnswers);

    /// <summary>Ends another member's link.</summary>
    public bool PutOut(RealtimePlayer player) => AsMaster(Op.PutOut, player.ID);

    public bool SetMasterClient(RealtimePlayer player) => AsMaster(Op.HandOver, player.ID);

    private bool AsMaster(Op op, params ReadOnlySpan<object?> fields)
    {
        if (!InRoom || !LocalPlayer.IsMasterClient) return false;
        Request(op, fields);
        return true;
    }

    /// <summary>Leaves with the next packet. Outside a room nothing happens.</summary>
    public void Send(RpcTarget target, string name, RealtimeTable payload)
    {
        if (!InRoom) return;
        var isForOwnMaster = target == RpcTarget.MASTER_CLIENT && LocalPlayer.IsMasterClient;
        if (!isForOwnMaster) Queue(Op.Send, (byte)target, name, Codec.Encode(payload));
        if (target != RpcTarget.ALL && !isForOwnMaster) return;
        var timestamp = Timestamp;
        DeferInRoom(() => events.Message(LocalPlayer, timestamp, name, payload));
    }

    /// <summary>Makes an object that all members have, also later ones, until its owner leaves. Returns its number, or 0.</summary>
    public int Spawn(object? description)
    {
        if (!InRoom) return 0;
        var number = ++lastObject;
        Request(Op.Spawn, number, Codec.Encode(description));
        DeferInRoom(() => events.Spawned(LocalPlayer, number, description));
        return number;
    }

    public void Despawn(int number)
    {
        if (!InRoom) return;
        Request(Op.Despawn, number);
        DeferInRoom(() => events.Despawned(LocalPlayer, number));
    }

    public void Stream(int number, object? value)
    {
        if (InRoom) Queue(Op.Stream, number, Codec.Encode(value));
    }

    private void DeferInRoom(Action tell)
    {
        var room = Room;
        deferred.Enqueue(() =>
        {
            if (Room == room) tell();
        });
    }

    /// <summary>Requests leave at once, with all that waited before them.</summary>
    private void Request(Op op, params ReadOnlySpan<object?> fields)
    {
        Queue(op, fields);
        Flush();
    }

    private void Queue(Op op, params ReadOnlySpan<object?> fields)
    {
        var before = outgoing.WrittenCount;
        outgoing.Add(op, fields);
        Written += outgoing.WrittenCount - before;
        if (before == 0 || outgoing.WrittenCount <= Limits.PacketBytes) return;
        link?.Send(outgoing.WrittenSpan[..before].ToArray());
        link?.Send(outgoing.WrittenSpan[before..].ToArray());
        outgoing.ResetWrittenCount();
    }

    /// <summary>Sends what is waiting without regard to the send rate.</summary>
    public void Flush()
    {
        if (outgoing.WrittenCount == 0) return;
        link?.Send(outgoing.WrittenSpan.ToArray());
        outgoing.ResetWrittenCount();
        lastSent = now();
    }

    private void HangUp()
    {
        link?.Dispose();
        (link, unread, State) = (null, default, RoomClientState.Disconnecting);
        outgoing.ResetWrittenCount();
    }

    public void Dispose()
    {
        Flush();
        HangUp();
    }
}
