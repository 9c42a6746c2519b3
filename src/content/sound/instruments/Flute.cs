/*
 * Adds up sine overtones on one shared phase and mixes in breath, which is noise filtered around
 * the pitch, above it and high up. One noise value per sample drives both the breath and a slow
 * pitch drift, and Level shapes everything.
 */
namespace ONYR.Content.Sound;

/// <summary>A bamboo flute: few overtones, much breath, a tone that is found from below and begins to shake when it is held.</summary>
internal sealed class Flute : Instrument
{
    public float Breath { get; init; } = 0.15f;
    public float Attack { get; init; } = 0.07f;
    public float Vibrato { get; init; } = 0.011f;
    public float[] Overtones { get; init; } = [1, 0.42f, 0.2f, 0.06f, 0.03f];

    public override float[] Play(Tone tone)
    {
        // The extra time holds the release, which has dropped below one percent by then.
        var result = Samples(tone.Seconds + 0.22f);
        var noise = NoiseOf(tone);
        var around = Filter.BandPass(tone.Pitch, 2.5f);
        var above = Filter.BandPass(tone.Pitch * 2.02f, 3);
        var air = Filter.BandPass(3800, 0.7f);
        var drift = Filter.LowPass(6);
        var phase = 0f;
        for (var i = 0; i < result.Length; i++)
        {
            var t = i / (float)Rate;
            // No vibrato until 0.28 seconds, full depth from 0.78.
            var shake = MathF.Sin(t * MathF.Tau * 4.9f) * Math.Clamp((t - 0.28f) / 0.5f, 0, 1);
            var white = noise.Next();
            // Starts 4.5 percent flat, about 0.8 semitones, and closes in within a tenth of a
            // second.
            var scoop = -0.045f * MathF.Exp(-t / 0.035f);
            phase += tone.Pitch * (1 + scoop + Vibrato * shake + drift.Next(white) * 0.02f) / Rate;
            phase -= MathF.Floor(phase);
            var level = Level(t, tone.Seconds) * (1 + 0.14f * shake);
            var sum = 0f;
            // Each further overtone is multiplied by this once more: at strength 0.5 and level 1
            // it is 0.775, leaving the third 0.6 of its weight.
            var bright = 0.55f + 0.45f * tone.Strength * level;
            var weight = 1f;
            for (var k = 0; k < Overtones.Length && tone.Pitch * (k + 1) < 16000; k++, weight *= bright)
                sum += Overtones[k] * weight * MathF.Sin(phase * (k + 1) * MathF.Tau);
            var chiff = MathF.Exp(-t / 0.03f) * 1.6f;
            var breath = around.Next(white) * 1.4f + above.Next(white) * 0.8f + air.Next(white) * (0.14f + 0.5f * chiff);
            result[i] = (sum * 0.5f + breath * Breath * (1 + chiff)) * level * tone.Strength;
        }
        return result;
    }

    private float Level(float t, float seconds)
    {
        var rise = 1 - MathF.Exp(-t / (Attack * 0.45f));
        // The floor of 0.3 seconds keeps very short notes from racing through the whole swell.
        var swell = 0.82f + 0.18f * MathF.Sin(MathF.PI * Math.Clamp(t / Math.Max(seconds, 0.3f), 0, 1));
        return rise * swell * (t < seconds ? 1 : MathF.Exp(-(t - seconds) / 0.045f));
    }
}
