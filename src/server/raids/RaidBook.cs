namespace ONYR.Server.Raids;

/// <summary>Finds and keeps the raids, and knows from the room service who is in their rooms.</summary>
public sealed class RaidBook(Store store)
{
    private const int FirstNumber = 10000, LastNumber = 99999, MostDraws = 1000, DaysKept = 2;
    private static readonly TimeSpan restOfNumber = TimeSpan.FromMinutes(15), timeToOpen = TimeSpan.FromSeconds(10);

    /// <summary>The last use of a room number.</summary>
    [Stored("RoomNumber")]
    private sealed record RoomNumber(int Count, DateTime UsedAt);

    /// <summary>Points from an account or a stage to a raid, under the name of what it is to that.</summary>
    [Stored("RaidPointer")]
    private sealed record RaidPointer(int Number, int Count);

    private const string Created = "created", Started = "started", Opened = "opened";

    public RoomService Rooms { get; } = World.State<RoomHost>().Service;

    public Raid? Find(int number, int count) => store.Find<Raid>(number, count);

    public Raid? Latest(int number) => store.Find<RoomNumber>(number) is { } last ? Find(number, last.Count) : null;

    public void Save(Raid raid)
    {
        store.Save(raid, raid.Number, raid.Count);
        if (store.Find<RoomNumber>(raid.Number)?.Count > raid.Count) return;
        store.Save(new RoomNumber(raid.Count, Clock.Now), raid.Number);
    }

    /// <summary>Null when the raid's room is gone, or belongs to a later raid by now.</summary>
    public Presence? Present(Raid raid) => store.Find<RoomNumber>(raid.Number)?.Count == raid.Count ? Rooms.Present(raid.RoomName) : null;

    public bool IsPresent(Raid raid, long user) => Present(raid)?.Members.Contains((int)user) ?? false;

    public bool IsMaster(Raid raid, long user) => Present(raid)?.Master == user;

    public bool HasWon(Raid raid, long user) => store.Find<GetBigBattleResultResponseData>(user, raid.ResultId) is not null;

    /// <summary>Also when the host has left with the win before it could report it, and the others have gone on to their results.</summary>
    public bool IsOver(Raid raid) => raid.State > RaidState.Running || raid.State == RaidState.Running && Present(raid) switch
    {
        null => true,
        { Master: 0 } => raid.Members.Exists(member => HasWon(raid, member.User)),
        var room => HasWon(raid, room.Master),
    };

    /// <summary>Others can still join.</summary>
    public bool IsWaiting(Raid? raid) => raid is { State: RaidState.Gathering } && Present(raid) is not null;

    /// <summary>The raid gathers for everybody who searches its stage.</summary>
    public void MarkOpen(Raid raid) => store.Save(new RaidPointer(raid.Number, raid.Count), raid.StageId, Opened);

    /// <summary>Another player's open raid that is so new that no search can have found it.</summary>
    public Raid? JustOpened(int stageId, long user) =>
        Follow(stageId, Opened) is { State: RaidState.Gathering } raid && raid.Creator != user && Clock.Now - raid.CreatedAt < timeToOpen
            ? raid
            : null;

    /// <summary>The invitations that the player can still follow, the newest first.</summary>
    public IEnumerable<CallForHelp> CallsTo(long user) =>
        store.All<CallForHelp>(user).Where(call => IsWaiting(Find(call.Number, call.Count))).OrderByDescending(call => call.At);

    /// <summary>The raid that the player last started, until it is forgotten.</summary>
    public Raid? LastStarted(long user) => Follow(user, Started);

    /// <summary>The member has gone into the battle: this is the raid that it may be offered to resume.</summary>
    public void MarkStarted(Raid raid, RaidMember member)
    {
        member.HasStarted = true;
        store.Save(new RaidPointer(raid.Number, raid.Count), member.User, Started);
        Save(raid);
        Keep(raid);
    }

    /// <summary>The member gives the raid up for good.</summary>
    public void Leave(Raid raid, RaidMember member)
    {
        member.HasLeft = true;
        Save(raid);
        Keep(raid);
    }

    /// <summary>The room waits for its party for as long as somebody may come back to the fight.</summary>
    private void Keep(Raid raid)
    {
        if (store.Find<RoomNumber>(raid.Number)?.Count != raid.Count) return;
        var mayReturn = raid.Members.Exists(member => member is { HasStarted: true, HasLeft: false });
        Rooms.Keep(raid.RoomName, raid.State == RaidState.Running && mayReturn);
    }

    public void ForgetStarted(long user) => store.Delete<RaidPointer>(user, Started);

    /// <summary>Drops what is left of raids that ended long ago.</summary>
    private void ForgetOld()
    {
        foreach (var raid in store.Below<Raid>(nameof(Raid.CreatedAt), Clock.Now.AddDays(-DaysKept).ToString("s")))
        {
            store.Delete<Raid>(raid.Number, raid.Count);
            store.Delete<RaidSnapshot>(raid.Number, raid.Count);
            store.Delete<Verdict>(raid.Number, raid.Count);
            foreach (var member in raid.Members)
            {
                store.Delete<Verdict>(member.User, raid.ResultId);
                store.Delete<GetBigBattleResultResponseData>(member.User, raid.ResultId);
            }
        }
    }

    /// <summary>
    /// Begins the next use of a number. The creator's former waiting room is dismissed, and only the creator can make the new one.
    /// </summary>
    public Raid Begin(int number, int stageId, long creator)
    {
        ForgetOld();
        if (Follow(creator, Created) is { State: RaidState.Gathering } former) End(former, RaidState.Dismissed);
        var count = (store.Find<RoomNumber>(number)?.Count ?? 0) + 1;
        var raid = new Raid { Number = number, Count = count, StageId = stageId, Creator = creator, CreatedAt = Clock.Now };
        Save(raid);
        store.Save(new RaidPointer(number, count), creator, Created);
        Reserve(raid);
        return raid;
    }

    /// <summary>Lets the creator make the raid's room, with the seats that the stage has.</summary>
    public void Reserve(Raid raid) =>
        Rooms.Reserve(raid.RoomName, (int)raid.Creator, (byte)MasterData.BigBattleStage[raid.StageId].room_member_number);

    /// <summary>Fixes the verdict for all.</summary>
    public void Win(Raid raid, Verdict verdict)
    {
        store.Save(verdict, raid.Number, raid.Count);
        End(raid, RaidState.Won);
    }

    public void End(Raid raid, RaidState end)
    {
        raid.State = end;
        Save(raid);
        Keep(raid);
    }

    /// <summary>A number that has no room, and that nobody can still have in mind from an earlier one.</summary>
    public int DrawNumber()
    {
        for (var draw = 0; draw < MostDraws; draw++)
        {
            var number = RandomRange.Int(FirstNumber, LastNumber + 1);
            var hasRested = store.Find<RoomNumber>(number) is not { } last || Clock.Now - last.UsedAt > restOfNumber;
            if (hasRested && Rooms.Present(Raid.NameOf(number)) is null) return number;
        }
        throw new Refusal(Refusal.Fault, "No room number is free.");
    }

    private Raid? Follow(long from, string kind) =>
        store.Find<RaidPointer>(from, kind) is { } pointer ? Find(pointer.Number, pointer.Count) : null;
}
