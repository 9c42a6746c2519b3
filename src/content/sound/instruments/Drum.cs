namespace ONYR.Content.Sound;

/// <summary>A skin over a hollow body: a few tones that don't fit each other and fall a little, under the clap of the stick.</summary>
internal sealed class Drum : Instrument
{
    private static readonly float[] Modes = [1, 1.59f, 2.14f, 2.3f, 2.65f, 2.92f, 3.5f];

    public float Ring { get; init; } = 0.9f;

    /// <summary>How far the pitch falls, as a part of it.</summary>
    public float Fall { get; init; } = 0.35f;

    /// <summary>The stick's weight beside the skin's.</summary>
    public float Stick { get; init; } = 0.5f;
    public float StickPitch { get; init; } = 1800;

    /// <summary>How loud the higher tones are.</summary>
    public float Tension { get; init; } = 0.45f;

    public override float[] Play(Tone tone)
    {
        var result = Samples(Ring * 1.6f);
        for (var m = 0; m < Modes.Length; m++)
        {
            var weight = m == 0 ? 1 : Tension * tone.Strength / (0.6f + m * 0.55f);
            var ring = Ring / (1 + m * 0.9f) / 4.6f;
            var phase = 0f;
            for (var i = 0; i < result.Length; i++)
            {
                var t = i / (float)Rate;
                phase += tone.Pitch * Modes[m] * (1 + Fall * MathF.Exp(-t / 0.035f)) / Rate;
                phase -= (int)phase;
                result[i] += weight * MathF.Sin(phase * MathF.Tau) * MathF.Exp(-t / ring);
            }
        }
        var noise = NoiseOf(tone);
        var stick = Filter.BandPass(StickPitch, 0.9f);
        var skin = Filter.LowPass(500);
        for (var i = 0; i < result.Length; i++)
        {
            var t = i / (float)Rate;
            var white = noise.Next();
            var clap = stick.Next(white) * MathF.Exp(-t / 0.009f) * 2.4f + skin.Next(white) * MathF.Exp(-t / 0.05f) * 1.4f;
            result[i] = (result[i] * 0.5f * Math.Min(1, t * 1500) + clap * Stick * (0.4f + 0.6f * tone.Strength)) * tone.Strength;
        }
        Fade(result);
        return result;
    }

    /// <summary>The last tenth of a second goes to silence.</summary>
    internal static void Fade(float[] samples)
    {
        var length = Math.Min(samples.Length, Rate / 10);
        for (var i = 0; i < length; i++) samples[^(i + 1)] *= i / (float)length;
    }
}
