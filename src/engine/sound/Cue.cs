namespace ONYR.Engine;

/// <summary>
/// One sound of a cue sheet: at which byte of the sheet's wave file it begins, how many bytes it has there, and its length in samples for
/// each channel.
/// </summary>
public sealed record Cue(string Name, int From, int Size, int Channels, int Length)
{
    public const int Rate = 48000;

    /// <summary>At this sample the sound goes on at <see cref="LoopStart"/>, for ever; 0 for a sound that just ends.</summary>
    public int LoopEnd { get; init; }
    public int LoopStart { get; init; }

    /// <summary>The sample by which half of its energy was heard: it has come to its point. 0 for a loop.</summary>
    public int Half { get; init; }

    public float Seconds => (float)Length / Rate;

    internal bool FitsInto(int waveLength) =>
        From >= 0 && Size > 2 && From <= waveLength - Size && Channels is 1 or 2 && Length > 0
        && LoopStart >= 0 && LoopEnd <= Length && (LoopEnd == 0 || LoopStart < LoopEnd);
}
