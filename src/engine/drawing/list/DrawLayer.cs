namespace ONYR.Engine;

/// <summary>Neighbours in the draw list that have looked the same for a while.</summary>
/// <param name="Look">Another one as soon as anything about them looks different.</param>
public readonly record struct DrawLayer(int FirstCall, int EndCall, ulong Look);
