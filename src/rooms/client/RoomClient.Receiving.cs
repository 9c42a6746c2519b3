namespace ONYR.Rooms;

public sealed partial class RoomClient
{
    /// <summary>Tells what this client has sent to all, itself included, and would otherwise hear with the next dispatch.</summary>
    public void HearOwn()
    {
        for (var left = deferred.Count; left > 0 && deferred.TryDequeue(out var tell); left--) Guard(tell);
    }

    /// <summary>Tells what has happened since the last call, keeps the link alive, and sends the messages that are due.</summary>
    public void Dispatch()
    {
        HearOwn();
        if (link is not { } reading) return;
        if (InRoom) SendLong();
        // Asked first: what came before the end is then sure to be read before it is told.
        var endReason = reading.EndReason;
        try
        {
            if (!Read(reading)) endReason = null;
        }
        catch (InvalidDataException e) { endReason = "the service's answer is malformed: " + e.Message; }
        if (link != reading) return;

        var time = now();
        // Who has stood still itself can't tell the service's silence from its own: what was sent meanwhile may be on its way.
        if (time - lastDispatch > Limits.SilenceSeconds / 2) awakeSince = time;
        lastDispatch = time;
        if (time - Math.Max(lastHeard, awakeSince) > (IsConnected ? Limits.SilenceSeconds : Limits.ConnectSeconds))
            endReason ??= "the service is silent";
        if (endReason is not null) Lose(endReason);
        else if (IsConnected && time - lastBeat >= Limits.BeatSeconds) Beat();
        // A frame's length is rarely exact: a little early keeps the rate.
        else if (time - lastSent >= 0.95 / SendRate) Flush();
    }

    /// <summary>False when there is more: what comes faster than it can be read must not hold up the game.</summary>
    private bool Read(IRoomLink reading)
    {
        for (var left = Limits.EntriesAtOnce; link == reading; left--)
        {
            if (left == 0) return false;
            if (unread.IsEmpty)
            {
                if (!reading.TryReceive(out var packet)) return true;
                (unread, lastHeard) = (packet, now());
            }
            if (!unread.IsEmpty) Receive(Packet.Take(ref unread));
        }
        return true;
    }

    private void Beat() => Request(Op.Beat, lastBeat = now());

    private void Lose(string reason)
    {
        var notice = IsConnected ? RealtimeNotice.ConnectionLost : RealtimeNotice.ConnectFailed;
        IsRefused = link!.IsRefused;
        HangUp();
        Tell(notice, reason);
        TellDisconnected();
    }

    private void TellDisconnected()
    {
        // Whoever has connected again meanwhile isn't waiting for this.
        if (State != RoomClientState.Disconnecting) return;
        DropRoom();
        State = RoomClientState.Disconnected;
        Tell(RealtimeNotice.Disconnected);
    }

    private void DropRoom()
    {
        if (Room is not { } room) return;
        foreach (var member in room.Members) Guard(() => events.OwnerGone(member));
        (Room, LocalPlayer.ID, longChanges) = (null, 0, []);
    }

    private void Receive(object?[] entry)
    {
        switch (entry)
        {
            case [Op.Welcome, int account, string name, double time]:
                (LocalPlayer.UserId, LocalPlayer.NickName, State) = (account, name, RoomClientState.Ready);
                clock.Start(time);
                Beat();
                Tell(RealtimeNotice.Connected);
                Tell(RealtimeNotice.ConnectedToMaster);
                break;
            case [Op.BeatBack, double asked, double time]:
                clock.Answered(asked, time);
                break;
            case [Op.Refused, byte request, byte reason]:
                if (State == RoomClientState.Joining) State = RoomClientState.Ready;
                Tell(FailureOf((Op)request), (RoomRefusal)reason);
                break;
            case [Op.Joined, bool isNew, string name, byte size, RealtimeTable table, int own, int master,
                object[] all, double emptySince]:
                if (State != RoomClientState.Joining) break;
                Room = new(name, size) { Master = master, EmptySince = emptySince };
                Room.CustomProperties.Merge(table);
                (LocalPlayer.ID, State) = (own, RoomClientState.Joined);
                Room.Members = [.. all.Select(ReadMember)];
                if (writtenWhileJoining.Count > 0) SetOwnProperties(writtenWhileJoining);
                if (isNew) Tell(RealtimeNotice.CreatedRoom);
                Tell(RealtimeNotice.JoinedRoom);
                break;
            case [Op.Left]:
                DropRoom();
                State = RoomClientState.Ready;
                Tell(RealtimeNotice.LeftRoom);
                break;
            default:
                if (InRoom) ReceiveInRoom(Room!, entry);
                break;
        }
    }

    private void ReceiveInRoom(JoinedRoom room, object?[] entry)
    {
        switch (entry)
        {
            case [Op.Message, int number, long timestamp, string name, byte[] bytes] when room.Find(number) is { } sender:
                if (Open(bytes) is RealtimeTable payload) Guard(() => events.Message(sender, timestamp, name, payload));
                else events.Unreadable(sender, name);
                break;
            case [Op.Streamed, int number, int item, byte[] bytes] when room.Find(number) is { } owner:
                if (Open(bytes) is { } value) Guard(() => events.Streamed(owner, item, value));
                break;
            case [Op.Spawned, int number, int item, byte[] bytes] when room.Find(number) is { } owner:
                if (++owner.Spawned > Limits.ObjectsOfMember) throw new InvalidDataException("a member has too many objects");
                Guard(() => events.Spawned(owner, item, Open(bytes)));
                break;
            case [Op.Despawned, int number, int item] when room.Find(number) is { } owner:
                Guard(() => events.Despawned(owner, item));
                break;
            case [Op.RoomChanged, int writer, RealtimeTable changes]:
                room.Shared.Receive(changes, writer == LocalPlayer.ID);
                Tell(RealtimeNotice.RoomPropertiesChanged, changes);
                break;
            case [Op.MemberChanged, int number, RealtimeTable changes] when room.Find(number) is { } member:
                member.Shared.Receive(changes, member.IsLocal);
                Tell(RealtimeNotice.PlayerPropertiesChanged, new PlayerChange(member, changes));
                break;
            case [Op.MemberJoined, object fields]:
                var newcomer = ReadMember(fields);
                room.Members = [.. room.Members, newcomer];
                Tell(RealtimeNotice.PlayerConnected, newcomer);
                break;
            case [Op.MemberLeft, int number, int master] when room.Find(number) is { } leaver:
                room.Members = [.. room.Members.Where(member => member != leaver)];
                SwitchMaster(room, master);
                Guard(() => events.OwnerGone(leaver));
                Tell(RealtimeNotice.PlayerDisconnected, leaver);
                break;
            case [Op.MasterChanged, int master]:
                SwitchMaster(room, master);
                break;
        }
    }

    private void SwitchMaster(JoinedRoom room, int master)
    {
        if (room.Master == master) return;
        room.Master = master;
        Tell(RealtimeNotice.MasterClientSwitched, room.Find(master));
    }

    private RealtimePlayer ReadMember(object? fields)
    {
        if (fields as object?[] is not [int number, int account, string name, RealtimeTable table])
            throw new InvalidDataException("bad member");
        if (number == LocalPlayer.ID) return LocalPlayer;
        var member = new RealtimePlayer(this) { ID = number, UserId = account, NickName = name };
        member.CustomProperties.Merge(table);
        return member;
    }

    /// <summary>What another member has packed. Its faults are not the link's.</summary>
    private object? Open(byte[] bytes)
    {
        try { return Codec.Decode(bytes); }
        catch (InvalidDataException) { return null; }
    }

    private static RealtimeNotice FailureOf(Op request) => request switch
    {
        Op.Create => RealtimeNotice.CreateRoomFailed,
        Op.JoinRandom => RealtimeNotice.RandomJoinFailed,
        _ => RealtimeNotice.JoinRoomFailed,
    };

    private void Tell(RealtimeNotice notice, object? argument = null) => Guard(() => events.Notice(notice, argument));

    private void Guard(Action tell)
    {
        try { tell(); }
        catch (Exception e) { events.Fault(e); }
    }
}
