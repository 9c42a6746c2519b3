/*
 * Turns the packets of one link into calls on RoomService and on the link's Room, and gathers the
 * answers in an outbox. Receive charges each packet and entry against a credit, then Perform sorts
 * the entries: joining and leaving go to the service, the rest to the room. Other links' threads
 * may call Post and Close at any time, so the outbox has its own lock. Close only marks and queues
 * the link; Settle, called once no lock is held, takes it out of its room.
 */
using System.Buffers;
using System.Threading;

namespace ONYR.Rooms;

/// <summary>The service's end of one link. Its transport hands in packets from one thread at a time, and takes what is to go out.</summary>
public sealed class RoomPeer
{
    private readonly RoomService service;
    private readonly Action wake;
    /// <summary>
    /// The innermost lock: nothing done under it may take a room's or the service's lock.
    /// </summary>
    private readonly Lock outboxLock = new();
    /// <summary>
    /// Two buffers that Take swaps, so that new entries never touch bytes the transport is still
    /// sending.
    /// </summary>
    private ArrayBufferWriter<byte> outbox = new(), taken = new();
    private double messageCredit, byteCredit;
    private bool hasGreeted;
    /// <summary>
    /// Changed only under outboxLock, but read without it.
    /// </summary>
    private volatile bool isClosed;

    /// <summary>
    /// Endless credit is cut to the full allowance by the first Receive.
    /// </summary>
    internal RoomPeer(RoomService service, int account, string name, Action wake)
    {
        (this.service, this.wake, Account, Name, LastHeard) = (service, wake, account, name, service.Now);
        (messageCredit, byteCredit) = (double.PositiveInfinity, double.PositiveInfinity);
    }

    public int Account { get; }
    public string Name { get; }
    public bool IsClosed => isClosed;

    internal double LastHeard { get; private set; }

    /// <summary>Set under the service's lock.</summary>
    internal Member? Member { get; set; }

    public void Receive(ReadOnlyMemory<byte> packet)
    {
        var (limits, now) = (service.Limits, service.Now);
        // Credit grows with the time since the last packet, up to a cap. At 10 messages a second
        // and 3 seconds of credit, 25 left after a pause of 2 seconds gives 45, cut to 30.
        // LastHeard must change only after both sums.
        messageCredit =
            Math.Min(messageCredit + (now - LastHeard) * limits.MessagesPerSecond, limits.MessagesPerSecond * limits.CreditSeconds);
        byteCredit = Math.Min(byteCredit + (now - LastHeard) * limits.BytesPerSecond, limits.BurstBytes);
        LastHeard = now;
        try
        {
            if (packet.Length > limits.PacketBytes) throw new InvalidDataException("a packet is too large");
            if ((byteCredit -= packet.Length) < 0) throw new InvalidDataException("it sends too many bytes");
            // Entries before a bad one stay done. An entry can also close its own link, and then
            // the rest is not read.
            while (!packet.IsEmpty && !isClosed)
            {
                if (--messageCredit < 0) throw new InvalidDataException("it sends too many messages");
                Perform(Packet.Take(ref packet), now);
            }
        }
        catch (InvalidDataException e) { Close(e.Message); }
        // Also removes other links that this packet closed, such as slow readers.
        service.Settle();
    }

    /// <summary>All that waits to go out, as one packet, which stays valid until the next call. Empty when nothing waits.</summary>
    public ReadOnlyMemory<byte> Take()
    {
        lock (outboxLock)
        {
            // Clears what the last call handed out before it becomes the outbox, or it would be
            // sent again.
            taken.ResetWrittenCount();
            (outbox, taken) = (taken, outbox);
            return taken.WrittenMemory;
        }
    }

    /// <summary>The transport tells that the link has ended, with a reason for the log when that was the other side's fault.</summary>
    public void End(string? fault = null)
    {
        // Does nothing to a link already closed, so the first reason stands.
        Close(fault);
        service.Settle();
    }

    private void Perform(object?[] entry, double now)
    {
        switch (entry)
        {
            // A second Hello doesn't match and ends as malformed.
            case [Op.Hello, RoomLimits.Version] when !hasGreeted:
                hasGreeted = true;
                Post(Packet.Of(Op.Welcome, Account, Name, now));
                break;
            // Stands before all other cases, so nothing is done for a link until its Hello has
            // named the right version.
            case var _ when !hasGreeted: throw new InvalidDataException("it speaks another version");
            case [Op.Beat, double asked]:
                Post(Packet.Of(Op.BeatBack, asked, now));
                break;
            case [Op.Create or Op.JoinOrCreate, RealtimeTable own, string name, object[] settings]:
                Answer(entry, service.Enter(this, own, name, RoomSettings.FromWire(settings), mayJoin: entry[0] is Op.JoinOrCreate));
                break;
            // Without settings the service can only find a room, not make one.
            case [Op.Join, RealtimeTable own, string name]:
                Answer(entry, service.Enter(this, own, name, null, mayJoin: true));
                break;
            case [Op.JoinRandom, RealtimeTable own, string lobby, RealtimeTable expected, byte size, string filter]:
                Answer(entry, service.EnterAny(this, own, lobby, expected, size, filter));
                break;
            case [Op.Leave]:
                service.Leave(this);
                // Posted after the removal, so no entry of the old room can follow it.
                Post(Packet.Of(Op.Left));
                break;
            // Relies on the numbers 7 to 14 in Op: a new room operation must lie in this range.
            // Without a room the entry is ignored.
            case [>= Op.ChangeRoom and <= Op.HandOver, ..]:
                if (Member is { } member) member.Room.Perform(member, entry, now);
                break;
            default: throw new InvalidDataException($"a malformed {entry[0]}");
        }
    }

    private void Answer(object?[] request, RoomRefusal? refusal)
    {
        // No refusal means that Room.Add has already posted Joined.
        if (refusal is { } reason) Post(Packet.Of(Op.Refused, (byte)(Op)request[0]!, (byte)reason));
    }

    /// <summary>Nothing is ever skipped, and nobody waits for a slow link: when its outbox is full it ends.</summary>
    internal void Post(ReadOnlySpan<byte> entry)
    {
        lock (outboxLock)
        {
            if (isClosed) return;
            if (outbox.WrittenCount + entry.Length > service.Limits.OutboxBytes)
            {
                // Takes outboxLock again, which the same thread may do.
                Close("it doesn't read");
                return;
            }
            outbox.Write(entry);
            // Only the first entry in an empty outbox wakes the transport: 20 bytes wake it, and 5
            // more make 25 and don't, as Take will fetch both.
            if (outbox.WrittenCount > entry.Length) return;
        }
        wake();
    }

    internal void Close(string? fault)
    {
        lock (outboxLock)
        {
            // Lets a link be queued and logged only once, however many threads close it.
            if (isClosed) return;
            isClosed = true;
            service.Closed(this, fault);
        }
        wake();
    }
}
