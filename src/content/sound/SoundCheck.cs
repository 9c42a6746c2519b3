using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>
/// Listens to a packed sound as players will hear it: as loud as its kind, never clipped, and without a jump where it loops.
/// </summary>
internal static class SoundCheck
{
    /// <summary>Two sounds of a kind are at most twice this apart.</summary>
    private const float Tolerance = 1.5f;

    public static IEnumerable<string> Check(SoundKind kind, Recorded recorded, byte[] packed)
    {
        var heard = new short[recorded.Samples.Length];
        SoundCodec.Decode(packed, recorded.Channels, heard);
        var samples = Array.ConvertAll(heard, sample => sample / 32768f);
        var loudness = Loudness.Measure(samples, recorded.Channels, kind.IsMusic);
        if (MathF.Abs(loudness - kind.Loudness) > Tolerance)
            yield return $"It is {loudness:0.0} dB loud; {kind.Name} are {kind.Loudness:0} dB";
        if (samples.Max(MathF.Abs) > 0.99f) yield return "It clips";
        if (recorded.Loop.End > 0 && JumpOf(samples, recorded) is > 1 and var jump)
            yield return $"It jumps where it loops, {jump:0.0} times as far as elsewhere";
    }

    /// <summary>The step from the loop's end to its start, beside the largest steps of the samples around.</summary>
    private static float JumpOf(float[] samples, Recorded recorded)
    {
        const int around = 2000;
        var largest = 0f;
        var worst = 0f;
        for (var channel = 0; channel < recorded.Channels; channel++)
        {
            for (var i = recorded.Loop.End - around; i < recorded.Loop.End - 1; i++)
                largest = MathF.Max(largest, MathF.Abs(At(i + 1) - At(i)));
            worst = MathF.Max(worst, MathF.Abs(At(recorded.Loop.Start) - At(recorded.Loop.End - 1)));

            float At(int index) => samples[index * recorded.Channels + channel];
        }
        return worst / (largest + 0.002f);
    }
}
