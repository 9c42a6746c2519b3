namespace ONYR.Content.Sound;

/// <summary>A wooden hall: eight echoes that feed each other and lose their edge each time.</summary>
internal sealed class Reverb
{
    /// <summary>Samples that have no common factor, so that the echoes don't fall together.</summary>
    private static readonly int[] lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    private readonly float[][] lines = [.. lengths.Select(length => new float[length])];
    private readonly int[] at = new int[8];
    private readonly float[] soft = new float[8];
    private readonly float[] keep;

    /// <summary>The hall answers a fiftieth of a second late.</summary>
    private readonly float[] ahead = new float[Instrument.Rate / 50];
    private int aheadAt;

    public Reverb(float seconds) => keep = [.. lengths.Select(length => MathF.Pow(0.001f, length / (seconds * Instrument.Rate)))];

    public (float Left, float Right) Next(float input)
    {
        (input, ahead[aheadAt]) = (ahead[aheadAt], input);
        aheadAt = (aheadAt + 1) % ahead.Length;
        var sum = 0f;
        Span<float> outs = stackalloc float[8];
        for (var i = 0; i < 8; i++)
        {
            var read = lines[i][at[i]] * keep[i];
            soft[i] += 0.45f * (read - soft[i]);
            outs[i] = soft[i];
            sum += soft[i];
        }
        sum *= 0.25f;
        for (var i = 0; i < 8; i++)
        {
            var value = input + outs[i] - sum;
            lines[i][at[i]] = MathF.Abs(value) < 1e-15f ? 0 : value;
            if (++at[i] == lengths[i]) at[i] = 0;
        }
        return (0.22f * (outs[0] - outs[2] + outs[4] - outs[6]), 0.22f * (outs[1] - outs[3] + outs[5] - outs[7]));
    }
}
