namespace ONYR.Server.Raids;

/// <summary>A player in a raid's party.</summary>
public sealed class RaidMember
{
    public long User { get; set; }

    /// <summary>The main unit of the deck with which it went in.</summary>
    public int UnitId { get; set; }

    /// <summary>Earlier versions have saved it. Nobody reads it.</summary>
    public int Entry { get; set; }
    public bool HasStarted { get; set; }
    public bool IsAlive { get; set; } = true;

    /// <summary>It has fallen, and has neither paid nor been counted as rescued since.</summary>
    public bool NeedsHelp { get; set; }

    /// <summary>Has left for good, and gets no reward.</summary>
    public bool HasLeft { get; set; }
}
