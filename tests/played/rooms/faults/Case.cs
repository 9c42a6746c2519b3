using ONYR.Server.Raids;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>Mishaps in their order, and how the raid ends with them.</summary>
/// <param name="End">None where the mishaps race, and either verdict is right.</param>
/// <param name="Paid">Places in the party.</param>
public sealed record Case(string Name, RaidState? End, int[] Paid, params Mishap[] Mishaps)
{
    /// <summary>Words that these players must be told in a window, as often as they stand here.</summary>
    public (int[] Who, string Words) Told { get; init; } = ([], "");

    /// <summary>Words that nobody may be told.</summary>
    public string? Untold { get; init; }

    /// <summary>How many the party pays for.</summary>
    public int Continues { get; init; }
}
