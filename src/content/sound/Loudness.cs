namespace ONYR.Content.Sound;

/// <summary>Measures how loud something is to an ear, in decibels below full scale, and brings it to a level.</summary>
internal static class Loudness
{
    /// <summary>A block of this length counts as one impression.</summary>
    private const int Block = Instrument.Rate / 10;

    /// <summary>Music is as loud as its blocks on average, a short sound as its loudest block.</summary>
    public static float Measure(ReadOnlySpan<float> samples, int channels, bool isMusic)
    {
        var blocks = new List<double>();
        var length = samples.Length / channels;
        var powers = new double[length / (Block / 2) + 2];
        for (var channel = 0; channel < channels; channel++)
        {
            var (ear, rumble) = (Filter.HighShelf(1500, 4), Filter.HighPass(60, 0.5f));
            for (var i = 0; i < length; i++)
            {
                var heard = rumble.Next(ear.Next(samples[i * channels + channel]));
                powers[i / (Block / 2)] += heard * heard / (Block * (double)channels);
            }
        }
        for (var i = 1; i < powers.Length; i++) blocks.Add(powers[i - 1] + powers[i]);
        if (!isMusic) return Decibels(blocks.Max());
        // Pauses don't make a piece quieter.
        var all = blocks.Where(power => power > 1e-7).DefaultIfEmpty(0).Average();
        return Decibels(blocks.Where(power => power > all / 10).DefaultIfEmpty(0).Average());
    }

    private static float Decibels(double power) => (float)(10 * Math.Log10(power + 1e-12));

    /// <summary>Brings the samples to the loudness and bends peaks below full scale.</summary>
    public static void Bring(Span<float> samples, int channels, float loudness, bool isMusic)
    {
        // Bent peaks cost loudness; the further rounds make up for it.
        for (var round = 0; round < 3; round++)
        {
            var gain = MathF.Pow(10, (loudness - Measure(samples, channels, isMusic)) / 20);
            foreach (ref var sample in samples) sample = Bend(sample * gain);
        }
    }

    private static float Bend(float sample)
    {
        const float knee = 0.5f, top = 0.8f;
        var over = MathF.Abs(sample) - knee;
        return over <= 0 ? sample : MathF.CopySign(knee + (top - knee) * MathF.Tanh(over / (top - knee)), sample);
    }
}
