using System.Collections.Concurrent;
using System.Threading;

namespace ONYR.Rooms;

/// <summary>Who is in a room, by account.</summary>
public sealed record Presence(IReadOnlyList<int> Members, int Master);

/// <summary>
/// The rules of all rooms: bytes in, bytes out, without a thread or a socket of its own. Any thread may call it.
/// Locks are taken in one order: the service's, a room's, a peer's outbox. None is held while a link is written to.
/// </summary>
public sealed class RoomService(TimeProvider time, Action<string> log, RoomLimits? limits = null, Random? chance = null)
{
    private readonly Lock gate = new();
    private readonly long started = time.GetTimestamp();
    private readonly Random lot = chance ?? new();
    private readonly Dictionary<int, RoomPeer> peers = [];
    private readonly Dictionary<string, Room> rooms = [];
    private readonly Dictionary<string, (int Account, byte Seats)> reservations = [];
    private readonly ConcurrentQueue<RoomPeer> closed = new();
    private readonly WrongNames wrongNames = new();
    private double lastSweep, awakeSince;
    private bool isStopped;

    public RoomLimits Limits { get; set; } = limits ?? RoomLimits.Usual;

    /// <summary>Steady seconds since the service started, plus 1: a time of 0 always stands for none.</summary>
    public double Now => time.GetElapsedTime(started).TotalSeconds + 1;

    public (int Rooms, int Links) Count
    {
        get { lock (gate) return (rooms.Count, peers.Count); }
    }

    /// <summary>Takes a link whose account the server has checked. An older link of that account ends, and so frees its seat.</summary>
    /// <param name="wake">Told, on any thread and under locks, when the peer has something to send or has ended. It must not wait.</param>
    public RoomPeer Accept(int account, string name, Action wake)
    {
        var peer = new RoomPeer(this, account, name, wake);
        lock (gate)
        {
            peers.GetValueOrDefault(account)?.Close("its account has opened another link");
            peers[account] = peer;
            if (isStopped) peer.Close(null);
        }
        Settle();
        return peer;
    }

    /// <summary>Only this account may create the room, once and with at most so many seats. An old room of that name ends.</summary>
    public void Reserve(string name, int account, byte seats = byte.MaxValue)
    {
        lock (gate)
        {
            reservations[name] = (account, seats);
            if (rooms.Remove(name, out var old)) old.Restrict([]);
        }
        Settle();
    }

    /// <summary>Only these accounts may be in the room from now on.</summary>
    public void Lock(string name, IEnumerable<int> party)
    {
        lock (gate) rooms.GetValueOrDefault(name)?.Restrict([.. party]);
        Settle();
    }

    /// <summary>Whether the room, once emptied, waits some minutes for its party: a server that slept has lost them all.</summary>
    public void Keep(string name, bool isKept)
    {
        lock (gate)
        {
            if (!rooms.TryGetValue(name, out var room)) return;
            room.IsKept = isKept;
            if (!isKept && room.EmptySince is not null) rooms.Remove(name);
        }
    }

    /// <summary>Null when there is no such room. One that waits for its party has no members and no master.</summary>
    public Presence? Present(string name)
    {
        lock (gate) return rooms.GetValueOrDefault(name)?.Presence;
    }

    /// <summary>Ends links that have been silent, and rooms that have been empty, for too long. To be called about once a second.</summary>
    public void Sweep()
    {
        lock (gate)
        {
            var now = Now;
            // A standstill of the service itself is nobody's silence: what the links have sent meanwhile is read first.
            if (now - lastSweep > Limits.SilenceSeconds / 2) awakeSince = now;
            lastSweep = now;
            foreach (var peer in peers.Values)
                if (now - Math.Max(peer.LastHeard, awakeSince) > Limits.SilenceSeconds) peer.Close("it is silent");
            foreach (var room in rooms.Values.Where(room => now - room.EmptySince > Limits.KeptSeconds).ToList())
                rooms.Remove(room.Name);
        }
        Settle();
    }

    /// <summary>Ends all links, and takes no more.</summary>
    public void Stop()
    {
        lock (gate)
        {
            isStopped = true;
            foreach (var peer in peers.Values) peer.Close(null);
        }
        Settle();
    }

    internal void Closed(RoomPeer peer, string? fault)
    {
        closed.Enqueue(peer);
        if (fault is not null) log($"The room link of {peer.Account} is ended: {fault}.");
    }

    /// <summary>A link may be closed under a room's lock; it is taken out of its room here, once no lock is held.</summary>
    internal void Settle()
    {
        while (!closed.IsEmpty)
        {
            lock (gate)
            {
                if (!closed.TryDequeue(out var peer)) return;
                Leave(peer);
                if (peers.GetValueOrDefault(peer.Account) == peer) peers.Remove(peer.Account);
            }
        }
    }

    internal void Leave(RoomPeer peer)
    {
        lock (gate)
        {
            if (peer.Member is not { Room: var room } member) return;
            peer.Member = null;
            room.Remove(member, Now);
            if (room.EmptySince is not null && !room.IsKept && rooms.GetValueOrDefault(room.Name) == room) rooms.Remove(room.Name);
        }
    }

    /// <summary>With settings the room may be made; <paramref name="mayJoin"/> lets an existing one be joined.</summary>
    internal RoomRefusal? Enter(RoomPeer peer, RealtimeTable own, string name, RoomSettings? settings, bool mayJoin)
    {
        lock (gate)
        {
            if (peer.IsClosed || peer.Member is not null) return RoomRefusal.NotReady;
            if (!wrongNames.MayTry(peer.Account, name, Now, Limits))
            {
                peer.Close("it tries too many names of rooms");
                return RoomRefusal.NotReady;
            }
            var refusal = rooms.TryGetValue(name, out var room)
                ? mayJoin ? room.Add(peer, own, isCreator: false) : RoomRefusal.RoomExists
                : settings is null ? RoomRefusal.NoSuchRoom : Create(peer, own, name, settings);
            if (refusal is RoomRefusal.RoomExists or RoomRefusal.NoSuchRoom or RoomRefusal.NotAllowed)
                wrongNames.Miss(peer.Account, name, Now, Limits);
            return refusal;
        }
    }

    private RoomRefusal? Create(RoomPeer peer, RealtimeTable own, string name, RoomSettings settings)
    {
        if (!reservations.TryGetValue(name, out var reserved) || reserved.Account != peer.Account) return RoomRefusal.NotAllowed;
        var room = new Room(this, name, settings with { MaxPlayers = Math.Min(settings.MaxPlayers, reserved.Seats) });
        room.Add(peer, own, isCreator: true);
        reservations.Remove(name);
        rooms[name] = room;
        return null;
    }

    /// <summary>Finding the room and taking its seat are one step: all joins pass the service's lock.</summary>
    internal RoomRefusal? EnterAny(RoomPeer peer, RealtimeTable own, string lobby, RealtimeTable expected, int size, string filterText)
    {
        if (LobbyFilter.Parse(filterText, Limits) is not { } filter) return RoomRefusal.BadFilter;
        lock (gate)
        {
            if (peer.IsClosed || peer.Member is not null) return RoomRefusal.NotReady;
            var (best, nearest, equals) = ((Room?)null, double.PositiveInfinity, 0);
            foreach (var room in rooms.Values)
            {
                if (room.Distance(peer.Account, lobby, expected, size, filter) is not { } distance || distance > nearest) continue;
                (equals, nearest) = (distance < nearest ? 1 : equals + 1, distance);
                if (lot.Next(equals) == 0) best = room;
            }
            return best is null ? RoomRefusal.NoMatch : best.Add(peer, own, isCreator: false);
        }
    }
}
