/*
 * Keeps one room's members in the order they came, its master and its properties, and turns what a
 * member sends into entries for the others' outboxes. RoomService seats and removes links through
 * Add and Remove while it holds its own lock, whereas RoomPeer calls Perform without that lock.
 * What later members must know is stored with the member that sent it, and Add replays it to a
 * newcomer. A link closed from here is only marked and queued: it stays among the members until
 * RoomService.Settle removes it.
 */
using System.Buffers;
using System.Threading;

namespace ONYR.Rooms;

/// <summary>One room. All that happens in it passes its lock, so every member hears of it in the same order.</summary>
internal sealed class Room
{
    /// <summary>
    /// Taken after the service's lock, so code that holds only this one must not call Settle, Leave
    /// or Enter: that would turn the order round and could deadlock.
    /// </summary>
    private readonly Lock gate = new();
    private readonly RoomService service;
    private readonly RoomSettings settings;
    private readonly RealtimeTable properties = [];
    /// <summary>
    /// In the order of joining, which also decides who inherits the room.
    /// </summary>
    private readonly List<Member> members = [];
    private readonly Allowance<int> joins;
    /// <summary>
    /// Shared by all entries that Entry makes. Bytes that must outlive the next entry need a copy
    /// or Packet.Of.
    /// </summary>
    private readonly ArrayBufferWriter<byte> scratch = new();
    /// <summary>
    /// Null exactly while there are no members.
    /// </summary>
    private Member? master;
    /// <summary>
    /// Null lets any account in, while an empty set lets in nobody.
    /// </summary>
    private HashSet<int>? party;
    /// <summary>
    /// Numbers are not given twice, so the number of somebody who has left cannot hit another
    /// member.
    /// </summary>
    private int lastNumber;
    /// <summary>
    /// Stamp goes at least 1 beyond it: after 5000, a message at 5.0004 seconds gets 5001.
    /// </summary>
    private long lastTimestamp;

    /// <summary>
    /// The settings' properties pass the same limits as later changes. When they break one, the
    /// constructor throws and RoomService.Create keeps the reservation.
    /// </summary>
    public Room(RoomService service, string name, RoomSettings settings)
    {
        (this.service, this.settings, Name, joins) = (service, settings, name, new(service.Limits.Joins, service.Limits.JoinSeconds));
        Change(properties, settings.Properties);
    }

    public string Name { get; }

    /// <summary>Set under the service's lock, like <see cref="EmptySince"/>.</summary>
    public bool IsKept { get; set; }

    /// <summary>When the last member has left; none while somebody is there.</summary>
    public double? EmptySince { get; private set; }

    public Presence Presence
    {
        get { lock (gate) return new([.. members.Select(member => member.Peer.Account)], master?.Peer.Account ?? 0); }
    }

    private RoomLimits Limits => service.Limits;

    /// <summary>
    /// Closing only queues a link, so the list doesn't change under the loop. The caller runs
    /// Settle afterwards to free the seats.
    /// </summary>
    public void Restrict(HashSet<int> accounts)
    {
        lock (gate)
        {
            party = accounts;
            foreach (var member in members)
                if (!accounts.Contains(member.Peer.Account)) member.Peer.Close("it doesn't belong to the room's party");
        }
    }

    /// <summary>How far the room is from what a random joiner wants; null when it isn't for that one.</summary>
    public double? Distance(int account, string lobby, RealtimeTable expected, int size, LobbyFilter filter)
    {
        lock (gate)
        {
            // A size of 0 fits every room. Welcome is compared with the real properties, but the
            // joiner's wishes only with the listed ones.
            var fits = settings.IsVisible && lobby == settings.Lobby && (size == 0 || size == settings.MaxPlayers)
                && settings.Welcome.All(needed => Equals(properties.GetValueOrDefault(needed.Key), needed.Value))
                && RefusalOf(account) is null && expected.All(wanted => Equals(Listed(wanted.Key), wanted.Value));
            return fits ? filter.Distance(Listed) : null;
        }
    }

    /// <summary>
    /// An unlisted key looks like a missing one, so expecting null for it fits and expecting
    /// anything else doesn't.
    /// </summary>
    private object? Listed(string key) => settings.Listed.Contains(key) ? properties.GetValueOrDefault(key) : null;

    /// <summary>
    /// The first reason that holds is given. As lastNumber never falls, its limit counts all who
    /// ever joined, not only those present.
    /// </summary>
    private RoomRefusal? RefusalOf(int account) =>
        party?.Contains(account) == false ? RoomRefusal.NotAllowed
        : !settings.IsOpen ? RoomRefusal.Closed
        : members.Count >= settings.MaxPlayers || lastNumber >= RoomLimits.Members ? RoomRefusal.Full
        : null;

    public RoomRefusal? Add(RoomPeer peer, RealtimeTable own, bool isCreator)
    {
        lock (gate)
        {
            // All that can refuse or throw comes before the peer gets its Member, so a failed join
            // leaves no half-seated link.
            if (!isCreator && RefusalOf(peer.Account) is { } refusal) return refusal;
            if (!joins.Take(peer.Account, service.Now)) return RoomRefusal.NotAllowed;
            var table = new RealtimeTable();
            Change(table, own);
            var newcomer = peer.Member = new(this, peer, ++lastNumber, table);
            // Told before the newcomer is in the list, as it learns of itself from Joined. The
            // cast keeps the array one nested field; without it, its four elements would become
            // the entry's fields.
            Tell(null, Op.MemberJoined, (object)newcomer.ToWire());
            members.Add(newcomer);
            master ??= newcomer;
            // Must precede the clearing of EmptySince, so that the first one back in a kept room
            // hears since when it was empty.
            peer.Post(Entry(Op.Joined, isCreator, Name, settings.MaxPlayers, properties, newcomer.Number, master.Number,
                members.Select(object (member) => member.ToWire()).ToArray(), EmptySince ?? 0));
            EmptySince = null;
            // Follows Joined, so the newcomer knows the owners first. Within a member, objects
            // come before their states.
            foreach (var entry in members.SelectMany(member => member.Kept)) peer.Post(entry);
            return null;
        }
    }

    public void Remove(Member leaver, double now)
    {
        lock (gate)
        {
            // Taken out first, so that the leaver is neither told nor chosen again. If 1 was
            // master of 1, 2 and 3, then 2 takes over and both others hear "1 left, master 2".
            members.Remove(leaver);
            if (master == leaver) master = members.FirstOrDefault();
            if (master is not null) Tell(null, Op.MemberLeft, leaver.Number, master.Number);
            else EmptySince = now;
        }
    }

    /// <exception cref="InvalidDataException">The entry is malformed or goes beyond a limit.</exception>
    public void Perform(Member from, object?[] entry, double now)
    {
        lock (gate)
        {
            // Another thread may have closed the link, and even removed the member, since RoomPeer
            // read it. Past this check the sender is still in the list, so there is a master.
            if (from.Peer.IsClosed) return;
            switch (entry)
            {
                // A target or name beyond its limit doesn't match here and ends the link as
                // malformed.
                case [Op.Send, byte target and <= (byte)RpcTarget.ALL_VIA_SERVER, string name, byte[] payload]
                    when name.Length <= Limits.NameLength:
                    Pass(from, (RpcTarget)target, name, Entry(Op.Message, from.Number, Stamp(now), name, payload));
                    break;
                case [Op.Stream, int number, byte[] value]:
                    // A state for an object the member doesn't have is dropped without ending the
                    // link.
                    if (!from.Objects.ContainsKey(number)) break;
                    from.States[number] = Packet.Of(Op.Streamed, from.Number, number, value);
                    CheckKept(from);
                    Tell(from, from.States[number]);
                    break;
                // A number already in use falls through to the malformed case.
                case [Op.Spawn, int number, byte[] description] when !from.Objects.ContainsKey(number):
                    // Despawning gives nothing back: with a limit of 3, a fourth spawn throws even
                    // if the first three objects are gone.
                    if (++from.Spawned > Limits.ObjectsOfMember) throw new InvalidDataException("it makes too many objects");
                    from.Objects[number] = Packet.Of(Op.Spawned, from.Number, number, description);
                    CheckKept(from);
                    Tell(from, from.Objects[number]);
                    break;
                case [Op.Despawn, int number]:
                    // The state goes with its object, or later members would get a state without
                    // one.
                    from.States.Remove(number);
                    if (from.Objects.Remove(number)) Tell(from, Op.Despawned, from.Number, number);
                    break;
                case [Op.ChangeOwn, RealtimeTable changes]:
                    // Throws before anybody is told, so members never hear of a change that wasn't
                    // made.
                    Change(from.Properties, changes);
                    Tell(null, Op.MemberChanged, from.Number, changes);
                    break;
                case [Op.ChangeRoom, RealtimeTable changes] when from == master:
                    Change(properties, changes);
                    Tell(null, Op.RoomChanged, from.Number, changes);
                    break;
                // Somebody other than the master gets back the present values of the keys it tried
                // to change, null for missing ones. If it sent a = 5 while the room has a = 2, it
                // alone hears a = 2.
                case [Op.ChangeRoom, RealtimeTable refused]:
                    var truth = refused.Keys.Select(key => KeyValuePair.Create(key, properties.GetValueOrDefault(key)));
                    from.Peer.Post(Entry(Op.RoomChanged, from.Number, new RealtimeTable(truth)));
                    break;
                case [Op.PutOut, int number]:
                    if (from == master) Find(number)?.Peer.Close("the host has put it out");
                    break;
                case [Op.HandOver, int number]:
                    if (from == master && Find(number) is { } heir) Tell(null, Op.MasterChanged, (master = heir).Number);
                    break;
                default: throw new InvalidDataException($"a malformed {entry[0]}");
            }
        }
    }

    /// <summary>Milliseconds that never come twice, so that they also tell the order of the room's messages.</summary>
    private long Stamp(double now) => lastTimestamp = Math.Max((long)(now * 1000), lastTimestamp + 1);

    private Member? Find(int number) => members.Find(member => member.Number == number);

    private void Pass(Member from, RpcTarget target, string name, ReadOnlySpan<byte> message)
    {
        if (target == RpcTarget.OTHERS_BUFFERED)
        {
            // Removing first moves the name to the end, so the replay follows the last sending: A,
            // B, A is kept as B, A.
            from.Buffered.Remove(name);
            from.Buffered.Add(name, message.ToArray());
            CheckKept(from);
        }
        // The master also gets its own message back here. Below, only ALL_VIA_SERVER includes the
        // sender.
        if (target == RpcTarget.MASTER_CLIENT) master!.Peer.Post(message);
        else Tell(target == RpcTarget.ALL_VIA_SERVER ? null : from, message);
    }

    private void CheckKept(Member member)
    {
        // Runs after the new entry is stored. The exception ends the link, and its kept entries go
        // with the member.
        if (member.Kept.Sum(entry => entry.Length) > Limits.KeptBytesOfMember)
            throw new InvalidDataException("it leaves too much for later members");
    }

    /// <summary>A change that would make the table too large is not made.</summary>
    private void Change(RealtimeTable table, RealtimeTable changes)
    {
        // The limits are tried on a merged copy, so an exception leaves the real table as it was.
        var changed = new RealtimeTable(table);
        changed.Merge(changes);
        if (changed.Count > Limits.TableKeys || Packet.Plain.Encode(changed).Length > Limits.TableBytes)
            throw new InvalidDataException("a property table is too large");
        // Tables are passed on inside other values: nested ones could grow deeper than their readers allow.
        if (changes.Values.Any(value => value is RealtimeTable || value?.GetType() == typeof(object[])))
            throw new InvalidDataException("a property is nested");
        table.Merge(changes);
    }

    /// <summary>Valid until the next entry is made.</summary>
    private ReadOnlySpan<byte> Entry(Op op, params ReadOnlySpan<object?> fields)
    {
        scratch.ResetWrittenCount();
        scratch.Add(op, fields);
        return scratch.WrittenSpan;
    }

    private void Tell(Member? except, Op op, params ReadOnlySpan<object?> fields) => Tell(except, Entry(op, fields));

    private void Tell(Member? except, ReadOnlySpan<byte> entry)
    {
        // Post may close a link that doesn't read, but that only queues it, so the list stays
        // unchanged during the loop.
        foreach (var member in members)
            if (member != except) member.Peer.Post(entry);
    }
}
