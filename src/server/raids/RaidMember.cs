using System.Text.Json.Serialization;

namespace ONYR.Server.Raids;

/// <summary>A player in a raid's party. Earlier versions have saved more, which nobody misses.</summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
public sealed class RaidMember
{
    public long User { get; set; }

    /// <summary>The main unit of the deck with which it went in.</summary>
    public int UnitId { get; set; }
    public bool HasStarted { get; set; }
    public bool IsAlive { get; set; } = true;

    /// <summary>Has left for good, and gets no reward.</summary>
    public bool HasLeft { get; set; }
}
