/*
 * Makes a held tone by letting several slightly detuned players read the same two one-period
 * tables, a bright and a dark one. Play builds both with Wave, reads them between samples with
 * Read, and blends them by the envelope from Level, so that swelling also brightens. Filtered
 * noise is laid over the sum when Air is above zero.
 */
namespace ONYR.Content.Sound;

/// <summary>Several players of one part: strings, horns, pipes or voices, as their overtones say. Louder means brighter.</summary>
internal sealed class Ensemble : Instrument
{
    private const int Size = 2048;

    /// <summary>How often a second the pitch sways.</summary>
    private const float VibratoRate = 5.2f;

    /// <summary>Loudness of an overtone by its number and its hertz.</summary>
    public required Func<int, float, float> Overtone { get; init; }

    public float Attack { get; init; } = 0.2f;
    public float Release { get; init; } = 0.35f;
    public float Vibrato { get; init; } = 0.004f;

    /// <summary>How far the players are apart in pitch.</summary>
    public float Spread { get; init; } = 0.004f;
    public int Players { get; init; } = 4;

    /// <summary>How much darker the tone begins and ends.</summary>
    public float Bloom { get; init; } = 0.6f;
    public float Air { get; init; }

    public override float[] Play(Tone tone)
    {
        var result = Samples(tone.Seconds + Release);
        var bright = Wave(tone.Pitch, 1);
        // The exponent shrinks weak overtones most: a weight of 0.5 falls to about 0.22, while 1
        // stays 1.
        var dark = Wave(tone.Pitch, 2.2f);
        var noise = NoiseOf(tone);
        var air = Filter.BandPass(Math.Min(tone.Pitch * 4, 5000), 0.7f);
        for (var player = 0; player < Players; player++)
        {
            // Spreads players evenly from -1 to 1, four of them at -1, -1/3, 1/3 and 1. One player
            // is handled apart, as the division would be by zero.
            var place = Players == 1 ? 0 : player * 2f / (Players - 1) - 1;
            var phase = MathF.Abs(noise.Next());
            var rate = VibratoRate * (1 + place * 0.07f);
            for (var i = 0; i < result.Length; i++)
            {
                var t = i / (float)Rate;
                var shake = Vibrato * MathF.Sin(MathF.Tau * rate * t + player * 1.7f) * Math.Clamp(t / 0.5f, 0, 1);
                phase += tone.Pitch * (1 + Spread * place + shake) / Rate;
                // Keeping the phase below 1 keeps the index below Size, which Read relies on.
                phase -= (int)phase;
                var at = phase * Size;
                var index = (int)at;
                var part = at - index;
                var level = Level(t, tone.Seconds);
                // At full level and strength this is 1, all bright; at level 0 it is 1 - Bloom, so
                // 0.4 by default.
                var mix = 1 - Bloom * (1 - level * (0.35f + 0.65f * tone.Strength));
                result[i] += (Read(dark, index, part) * (1 - mix) + Read(bright, index, part) * mix) * level;
            }
        }
        // Detuned players add up in power, not amplitude, hence the root: four players are halved,
        // not quartered.
        var scale = tone.Strength * 0.5f / MathF.Sqrt(Players);
        for (var i = 0; i < result.Length; i++)
            result[i] = scale * (result[i] + (Air > 0 ? air.Next(noise.Next()) * Air * Level(i / (float)Rate, tone.Seconds) * 4 : 0));
        return result;
    }

    private static float Read(float[] wave, int index, float part) => wave[index] + (wave[index + 1] - wave[index]) * part;

    /// <summary>
    /// The rise goes on past the tone's end and is multiplied by the fall, so a tone shorter than
    /// Attack is released without a jump.
    /// </summary>
    private float Level(float t, float seconds)
    {
        var rise = Math.Min(1, t / Attack);
        rise = rise * rise * (3 - 2 * rise);
        if (t < seconds) return rise;
        var fall = Math.Max(0, 1 - (t - seconds) / Release);
        return rise * fall * fall;
    }

    private float[] Wave(float pitch, float darkness)
    {
        var wave = new float[Size + 1];
        // Overtones stop below 14000 hertz: a pitch of 440 gets 31 of them.
        for (var k = 1; pitch * k < 14000 && k < 64; k++)
        {
            var weight = MathF.Pow(Overtone(k, pitch * k), darkness);
            if (weight < 0.001f) continue;
            // Begun together, the overtones would pile up into one sharp peak.
            var turn = k * k * 0.7f;
            for (var i = 0; i < Size; i++) wave[i] += weight * MathF.Sin(MathF.Tau * (k * i / (float)Size) + turn);
        }
        // Both tables get the same effective loudness, so blending changes colour more than level.
        // The small addend avoids dividing by zero when no overtone is left.
        var loudness = MathF.Sqrt(wave.Sum(s => s * s) / Size) + 1e-6f;
        for (var i = 0; i < Size; i++) wave[i] *= 0.4f / loudness;
        // Repeats the first sample so that Read can take index + 1 at the end of the period.
        wave[Size] = wave[0];
        return wave;
    }
}
