namespace ONYR.Content.Sound;

/// <summary>A finished sound: the samples of its channels in turn, and where it loops.</summary>
internal sealed record Recorded(float[] Samples, int Channels, (int Start, int End) Loop = default);
