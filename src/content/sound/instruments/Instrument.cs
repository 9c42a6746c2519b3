namespace ONYR.Content.Sound;

/// <summary>One tone to play: pitch in hertz, length in seconds, strength from 0 to 1.</summary>
internal readonly record struct Tone(float Pitch, float Seconds, float Strength, int Seed = 0);

/// <summary>Turns a tone into samples of one channel. The same tone always gives the same samples.</summary>
internal abstract class Instrument
{
    public const int Rate = ONYR.Engine.Cue.Rate;

    public abstract float[] Play(Tone tone);

    protected static float[] Samples(float seconds) => new float[(int)(seconds * Rate)];

    /// <summary>Noise that depends on the tone alone.</summary>
    protected static Noise NoiseOf(Tone tone) => new(HashCode(tone.Seed, (int)(tone.Pitch * 16)));

    private static uint HashCode(int a, int b) => (uint)(a * 73856093 ^ b * 19349663) | 1;
}

/// <summary>White noise from -1 to 1.</summary>
internal struct Noise(uint seed)
{
    private uint state = seed;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / int.MaxValue);
    }
}
