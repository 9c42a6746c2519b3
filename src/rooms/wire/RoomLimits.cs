namespace ONYR.Rooms;

/// <summary>What the service and its clients put up with. A link that goes beyond is ended.</summary>
public sealed record RoomLimits
{
    /// <summary>Of the packets. The service takes only clients that speak the same.</summary>
    public const int Version = 5;

    public static RoomLimits Usual { get; } = new();

    /// <summary>Each join takes a number of its own, so a room is full for good after so many.</summary>
    public const int Members = 255;

    public int PacketBytes { get; init; } = 128 * 1024;
    public int Nesting { get; init; } = 8;
    public int NameLength { get; init; } = 64;
    public int TableKeys { get; init; } = 64;
    public int TableBytes { get; init; } = 32 * 1024;

    /// <summary>Those of its whole stay count: everybody loads what they consist of, and keeps it when they are gone.</summary>
    public int ObjectsOfMember { get; init; } = 8;

    /// <summary>What a member leaves for those who join later: its buffered messages and its objects.</summary>
    public int KeptBytesOfMember { get; init; } = 128 * 1024;

    /// <summary>
    /// Twice what a raid's host sends in its busiest seconds. The others play back what a message tells, and a few hundred more would make
    /// their games stand still.
    /// </summary>
    public int MessagesPerSecond { get; init; } = 250;

    /// <summary>Several times what a raid's host sends. Three members who use it up still leave room on a line of 2 Mbit/s.</summary>
    public int BytesPerSecond { get; init; } = 64 * 1024;

    /// <summary>What a client uses of that for one kind of long answer, however often the others ask.</summary>
    public double ShareOfAnswers { get; init; } = 1 / 8.0;

    /// <summary>A link that has stalled delivers in one burst: so many seconds of the two rates may come at once.</summary>
    public double CreditSeconds { get; init; } = 10;
    public int OutboxBytes { get; init; } = 2 * 1024 * 1024;

    /// <summary>
    /// What a client keeps until its game reads it, each packet with the memory that it takes by itself: twice what a whole party can send
    /// to a game that stands still for as long as the service waits.
    /// </summary>
    public int InboxBytes { get; init; } = 8 * 1024 * 1024;
    public int PacketMemory { get; init; } = 64;

    /// <summary>So many a client reads in a frame. A party at its busiest sends a twentieth of it.</summary>
    public int EntriesAtOnce { get; init; } = 500;

    /// <summary>
    /// What one link may send at once. An outbox holds that of a whole party, or a flood would end those whom it is sent to.
    /// </summary>
    public double BurstBytes => Math.Min(BytesPerSecond * CreditSeconds, OutboxBytes / 4);

    /// <summary>So many different rooms may be asked for in vain at once, and one more after each such time.</summary>
    public int WrongNames { get; init; } = 10;
    public double WrongNameSeconds { get; init; } = 60;

    /// <summary>
    /// So often an account may enter one room at once, and once more after each such time: a room has only so many numbers for its members.
    /// </summary>
    public int Joins { get; init; } = 20;
    public double JoinSeconds { get; init; } = 60;

    public int FilterLength { get; init; } = 8 * 1024;
    public int FilterTerms { get; init; } = 16;
    public double BeatSeconds { get; init; } = 1;
    public double SilenceSeconds { get; init; } = 8;
    public double ConnectSeconds { get; init; } = 10;

    /// <summary>So long an emptied room waits for its party.</summary>
    public double KeptSeconds { get; init; } = 300;
}
