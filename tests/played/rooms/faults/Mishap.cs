namespace ONYR.Tests.Rooms.Faults;

/// <summary>A fault that strikes players at a moment.</summary>
/// <param name="Who">Places in the party.</param>
public sealed record Mishap(int[] Who, Moment When, Fault What);
