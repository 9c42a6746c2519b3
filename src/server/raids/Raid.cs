namespace ONYR.Server.Raids;

/// <summary>Gathering becomes Dismissed or Running; Running becomes Won, Lost or Cancelled. An end never changes.</summary>
public enum RaidState { Gathering, Dismissed, Running, Won, Lost, Cancelled }

/// <summary>One use of a room number, from the waiting room to the verdict. Kept under its number and its count.</summary>
[Stored("Raid")]
public sealed class Raid
{
    public int Number { get; set; }
    public int Count { get; set; }
    public int StageId { get; set; }
    public long Creator { get; set; }
    public RaidState State { get; set; }
    public DateTime CreatedAt { get; set; }

    /// <summary>When the host first told that the battle has begun.</summary>
    public DateTimeOffset? StartedAt { get; set; }

    /// <summary>At least so long the battle has lasted, unless the host has kept its start to itself.</summary>
    public TimeSpan Elapsed => Clock.UtcNow - (StartedAt ?? CreatedAt);

    /// <summary>The party; empty until the raid runs.</summary>
    public List<RaidMember> Members { get; set; } = [];

    /// <summary>What the stage's objects drop, the same for all members.</summary>
    public StartBigBattleResponseData.BigBattleStartDropData[] Drops { get; set; } = [];

    /// <summary>The bonuses that ran when it set out. They hold until its end.</summary>
    public BigBattleConditionData[] Bonuses { get; set; } = [];

    /// <summary>What a member has got is kept under this id, and so is the member's own report when it came before the host's.</summary>
    public string ResultId => $"{Number} {Count}";

    /// <summary>The room's name at the room service.</summary>
    public string RoomName => NameOf(Number);

    public static string NameOf(int number) => RealtimeRoom.CreateRoomName(number, RealtimeRoom.RoomIdPrefix.BigBattleRoom);

    public RaidMember? Member(long user) => Members.Find(member => member.User == user);
}
