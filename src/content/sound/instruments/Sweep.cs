namespace ONYR.Content.Sound;

/// <summary>Noise in a band that moves while it sounds: wind, silk, a blade, a wave.</summary>
internal sealed class Sweep : Instrument
{
    /// <summary>The band's middle at the end, beside the tone's pitch at the beginning.</summary>
    public float To { get; init; } = 1;
    public float Width { get; init; } = 1.2f;

    /// <summary>Where the sound is loudest, from 0 for the beginning to 1 for the end.</summary>
    public float Peak { get; init; } = 0.3f;

    /// <summary>A whistle in the band's middle.</summary>
    public float Whistle { get; init; }

    public override float[] Play(Tone tone)
    {
        var result = Samples(tone.Seconds);
        var noise = NoiseOf(tone);
        const int block = 64;
        float low = 0, band = 0, phase = 0;
        for (var from = 0; from < result.Length; from += block)
        {
            var t = from / (float)result.Length;
            var pitch = tone.Pitch * MathF.Pow(To, t);
            var f = 2 * MathF.Sin(MathF.PI * Math.Min(pitch, 7000) / Rate);
            var level = (t < Peak ? MathF.Pow(t / Peak, 1.5f) : MathF.Pow((1 - t) / (1 - Peak), 1.8f)) * tone.Strength;
            for (var i = from; i < Math.Min(from + block, result.Length); i++)
            {
                // A state-variable filter: its band can move without a click.
                low += f * band;
                var high = noise.Next() - low - Width * band;
                band += f * high;
                phase += pitch / Rate;
                phase -= (int)phase;
                result[i] = (band * Width + Whistle * MathF.Sin(phase * MathF.Tau)) * level;
            }
        }
        Drum.Fade(result);
        return result;
    }
}
