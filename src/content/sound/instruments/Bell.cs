namespace ONYR.Content.Sound;

/// <summary>Struck metal or wood: free partial tones, each with a ringing time and a slow beat of its own.</summary>
internal sealed class Bell : Instrument
{
    /// <summary>Partial tones: times the pitch, loudness, and ringing time beside the whole's.</summary>
    public (float Pitch, float Weight, float Ring)[] Partials { get; init; } = [];
    public float Ring { get; init; } = 3;

    /// <summary>Hertz between the two halves of each partial tone.</summary>
    public float Beat { get; init; } = 0.6f;
    public float Strike { get; init; } = 0.3f;

    public override float[] Play(Tone tone)
    {
        var ring = Ring * MathF.Pow(440 / tone.Pitch, 0.3f);
        var result = Samples(Math.Min(ring, 6));
        var noise = NoiseOf(tone);
        foreach (var (pitch, weight, part) in Partials)
        {
            var frequency = tone.Pitch * pitch;
            if (frequency > 17000) continue;
            var (a, b) = (new Turning(frequency), new Turning(frequency + Beat * (0.6f + pitch * 0.2f)));
            var loud = weight * (0.5f + 0.5f * MathF.Pow(tone.Strength, pitch - 1));
            var fall = MathF.Exp(-6.9f / (ring * part * Rate));
            var level = loud;
            for (var i = 0; i < result.Length; i++, level *= fall)
                result[i] += level * (0.6f * a.Next() + 0.4f * b.Next());
        }
        var strike = Filter.BandPass(Math.Min(tone.Pitch * 5, 9000), 0.8f);
        for (var i = 0; i < result.Length; i++)
        {
            var t = i / (float)Rate;
            result[i] = (result[i] * 0.4f * Math.Min(1, t * 2500) + strike.Next(noise.Next()) * MathF.Exp(-t / 0.005f) * Strike * 2)
                * tone.Strength;
        }
        Drum.Fade(result);
        return result;
    }
}
