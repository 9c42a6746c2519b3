using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>
/// Listens to a built sound as players will hear it: as loud as its kind, never clipped, and without a jump where it loops.
/// </summary>
public static class SoundCheck
{
    /// <summary>Two sounds of a kind are at most twice this apart.</summary>
    private const float Tolerance = 1.5f;

    public static IEnumerable<string> Check(Cue cue, ReadOnlyMemory<byte> packed)
    {
        var heard = new short[cue.Length * cue.Channels];
        SoundCodec.Decode(packed.Span, cue.Channels, heard);
        var samples = Array.ConvertAll(heard, sample => sample / 32768f);
        var kind = SoundKind.Of(cue.Name);
        var loudness = Loudness.Measure(samples, cue.Channels, kind.IsMusic);
        if (MathF.Abs(loudness - kind.Loudness) > Tolerance)
            yield return $"{cue.Name} is {loudness:0.0} dB loud; {kind.Name} are {kind.Loudness:0} dB";
        if (samples.Max(MathF.Abs) > 0.99f) yield return $"{cue.Name} clips";
        if (cue.LoopEnd > 0 && JumpOf(samples, cue) is > 1 and var jump)
            yield return $"{cue.Name} jumps where it loops, {jump:0.0} times as far as elsewhere";
    }

    /// <summary>The step from the loop's end to its start, beside the largest steps of the samples around.</summary>
    private static float JumpOf(float[] samples, Cue cue)
    {
        const int around = 2000;
        var largest = 0f;
        var worst = 0f;
        for (var channel = 0; channel < cue.Channels; channel++)
        {
            for (var i = cue.LoopEnd - around; i < cue.LoopEnd - 1; i++)
                largest = MathF.Max(largest, MathF.Abs(At(i + 1) - At(i)));
            worst = MathF.Max(worst, MathF.Abs(At(cue.LoopStart) - At(cue.LoopEnd - 1)));

            float At(int index) => samples[index * cue.Channels + channel];
        }
        return worst / (largest + 0.002f);
    }
}
