namespace ONYR.Content.Sound;

/// <summary>A string set off by a plectrum: its shape runs round a loop as long as the wave and loses its edge there.</summary>
internal sealed class PluckedString : Instrument
{
    /// <summary>Seconds in which a string of 220 Hz falls silent.</summary>
    public float Ring { get; init; } = 3;

    /// <summary>0 for a finger, 1 for a hard plectrum.</summary>
    public float Edge { get; init; } = 0.6f;

    /// <summary>Where it is plucked, as a part of its length.</summary>
    public float Place { get; init; } = 0.13f;

    /// <summary>How much the string buzzes against its bridge.</summary>
    public float Buzz { get; init; }

    /// <summary>The knock of the plectrum on the body.</summary>
    public float Knock { get; init; }

    /// <summary>Hertz and weight of what the body lends the tone.</summary>
    public (float Pitch, float Weight)[] Body { get; init; } = [];

    public override float[] Play(Tone tone)
    {
        var ring = Ring * MathF.Pow(220 / tone.Pitch, 0.4f);
        var result = Samples(Math.Min(ring, tone.Seconds + 0.9f));
        Vibrate(result, tone, ring);
        var bodies = Body.Select(body => (Filter: Filter.BandPass(body.Pitch, 3), body.Weight)).ToArray();
        var noise = NoiseOf(tone);
        var knock = Filter.BandPass(420, 0.8f);
        for (var i = 0; i < result.Length; i++)
        {
            var sample = result[i];
            var knocked = knock.Next(noise.Next() * MathF.Exp(-i / (0.006f * Rate))) * Knock;
            var sum = sample + knocked;
            for (var b = 0; b < bodies.Length; b++) sum += bodies[b].Filter.Next(sample + knocked) * bodies[b].Weight;
            result[i] = sum * tone.Strength;
        }
        Damp(result, tone.Seconds);
        return result;
    }

    private void Vibrate(float[] result, Tone tone, float ring)
    {
        // Averaging two neighbours delays by half a sample; an all-pass makes up the rest of the wave's length.
        var soften = 0.5f - 0.42f * Edge;
        var exact = Rate / tone.Pitch - soften;
        var length = (int)(exact - 0.3f);
        var rest = exact - length;
        var allPass = (1 - rest) / (1 + rest);
        var keep = MathF.Pow(0.001f, 1 / (tone.Pitch * ring));

        var loop = Excite(tone, length);
        float last = 0, allPassIn = 0, allPassOut = 0;
        for (int i = 0, at = 0; i < result.Length; i++)
        {
            var now = loop[at];
            var soft = now + soften * (last - now);
            last = now;
            allPassOut = allPass * (soft - allPassOut) + allPassIn;
            allPassIn = soft;
            var bent = Buzz > 0 ? allPassOut - Buzz * MathF.Max(0, allPassOut - 0.12f) * 0.5f : allPassOut;
            loop[at] = bent * keep;
            if (++at == length) at = 0;
            result[i] = now;
        }
    }

    /// <summary>
    /// The string's shape when the plectrum leaves it: fewer overtones the softer it is, none that rest where it was plucked.
    /// </summary>
    private float[] Excite(Tone tone, int length)
    {
        var loop = new float[length];
        var slope = 1.9f - 1.1f * Edge * (0.4f + 0.6f * tone.Strength);
        for (var k = 1; k < length / 2 && k <= 80; k++)
        {
            var weight = MathF.Sin(MathF.PI * k * Place) / MathF.Pow(k, slope);
            for (var i = 0; i < length; i++) loop[i] += weight * MathF.Sin(MathF.Tau * (k * i % length) / length);
        }
        var loudness = MathF.Sqrt(loop.Sum(s => s * s) / length);
        var noise = NoiseOf(tone);
        var scrape = Filter.HighPass(2500);
        for (var i = 0; i < length; i++) loop[i] = 0.3f * (loop[i] / loudness + 0.25f * Edge * scrape.Next(noise.Next()));
        return loop;
    }

    /// <summary>A finger stops the string after the tone's length.</summary>
    private static void Damp(float[] samples, float seconds)
    {
        var begin = (int)(seconds * Rate);
        var end = samples.Length;
        for (var i = begin; i < end; i++)
        {
            var t = (i - begin) / (float)(end - begin);
            samples[i] *= MathF.Exp(-3 * t) * (1 - t);
        }
    }
}
