/*
 * Holds the fixed table that gives each instrument name its configured player, and the two curves
 * that shape overtones for some of them. ScoreReader looks a name up through Find when it reads a
 * part line, and the instance it gets stays with that part and later turns its tones into samples.
 * The table is built once, and its Ensemble entries carry small functions that call Roll or Vowel
 * only when they are themselves called.
 */
using System.Collections.Frozen;

namespace ONYR.Content.Sound;

/// <summary>The players that recipes call by name.</summary>
internal static class Instruments
{
    /// <summary>
    /// Parts that name the same instrument share one instance, so Play must keep its running state
    /// in locals, as PluckedString and Sweep do with their filters and noise. Names match by exact
    /// case, and a name entered twice silently keeps the later entry. The Overtone functions divide
    /// by k or a power of it, so k must start at 1. The class chosen matters beyond the sound:
    /// ScoreCheck leaves out parts played by a Bell, and that includes "wood".
    /// </summary>
    private static readonly FrozenDictionary<string, Instrument> all = new Dictionary<string, Instrument>
    {
        // Strings
        ["koto"] = new PluckedString { Ring = 3.4f, Edge = 0.62f, Place = 0.11f, Body = [(230, 0.5f), (520, 0.35f)] },
        ["bass_koto"] = new PluckedString { Ring = 4.5f, Edge = 0.4f, Place = 0.2f, Body = [(95, 0.7f), (190, 0.5f)] },
        ["shamisen"] = new PluckedString
        {
            Ring = 1.1f,
            Edge = 0.9f,
            Place = 0.07f,
            Buzz = 0.5f,
            Knock = 0.9f,
            Body = [(310, 0.8f), (640, 0.6f)],
        },
        ["biwa"] = new PluckedString
        {
            Ring = 1.9f,
            Edge = 0.75f,
            Place = 0.09f,
            Buzz = 0.8f,
            Knock = 0.6f,
            Body = [(160, 0.8f), (420, 0.4f)],
        },

        // Pipes
        ["shakuhachi"] = new Flute(),
        ["shinobue"] = new Flute { Breath = 0.08f, Attack = 0.04f, Vibrato = 0.008f, Overtones = [1, 0.3f, 0.26f, 0.08f, 0.05f] },
        ["sho"] = new Ensemble
        {
            Overtone = (k, _) => (k % 2 == 1 ? 1f : 0.55f) / MathF.Pow(k, 0.9f),
            Attack = 0.5f,
            Release = 0.7f,
            Vibrato = 0.001f,
            Spread = 0.0012f,
            Players = 2,
            Bloom = 0.3f,
        },

        // Groups
        ["strings"] = new Ensemble { Overtone = (k, f) => Roll(f, 2600) / k, Attack = 0.28f, Release = 0.5f },
        ["low_strings"] = new Ensemble { Overtone = (k, f) => Roll(f, 1500) / k, Attack = 0.12f, Release = 0.3f },
        ["stabs"] = new Ensemble { Overtone = (k, f) => Roll(f, 3200) / k, Attack = 0.025f, Release = 0.12f, Vibrato = 0 },
        ["brass"] = new Ensemble
        {
            Overtone = (k, f) =>
            Roll(f, 2200) / MathF.Pow(k, 0.7f),
            Attack = 0.07f,
            Release = 0.16f,
            Players = 3,
            Spread = 0.003f,
            Bloom = 0.85f
        },
        ["choir"] = new Ensemble
        {
            Overtone = (k, f) => Vowel(f, 760, 1180, 2700) / MathF.Pow(k, 0.6f),
            Attack = 0.3f,
            Release = 0.5f,
            Vibrato = 0.008f,
            Spread = 0.007f,
            Players = 5,
            Air = 0.08f,
        },
        ["hum"] = new Ensemble
        {
            Overtone = (k, f) =>
            Vowel(f, 330, 820, 2300) / k,
            Attack = 0.25f,
            Release = 0.4f,
            Vibrato = 0.007f,
            Spread = 0.005f,
            Players = 3,
            Air = 0.04f
        },

        // Skins and wood
        ["odaiko"] = new Drum { Ring = 1.7f, Fall = 0.5f, Stick = 0.45f, StickPitch = 900, Tension = 0.35f },
        ["taiko"] = new Drum { Ring = 0.9f, Fall = 0.35f, Stick = 0.6f },
        ["shime"] = new Drum { Ring = 0.22f, Fall = 0.1f, Stick = 1, StickPitch = 3200, Tension = 0.8f },
        ["tsuzumi"] = new Drum { Ring = 0.4f, Fall = -0.22f, Stick = 0.4f, StickPitch = 1400, Tension = 0.3f },
        ["wood"] = new Bell { Partials = [(1, 1, 1), (2.57f, 0.5f, 0.6f), (4.6f, 0.25f, 0.4f)], Ring = 0.16f, Beat = 0, Strike = 0.9f },

        // Metal
        ["rin"] = new Bell
        {
            Partials = [(1, 1, 1), (2.74f, 0.6f, 0.6f), (5.2f, 0.3f, 0.35f), (8.1f, 0.12f, 0.2f)],
            Ring = 4.5f,
            Beat = 0.9f,
            Strike = 0.15f,
        },
        ["bonsho"] = new Bell
        {
            Partials = [(0.5f, 0.5f, 1.3f), (1, 1, 1), (1.21f, 0.5f, 0.7f), (1.58f, 0.35f, 0.6f), (2.02f, 0.5f, 0.55f),
            (2.7f, 0.3f, 0.4f), (3.4f, 0.2f, 0.3f)],
            Ring = 7,
            Beat = 0.7f,
            Strike = 0.5f
        },
        ["suzu"] = new Bell
        {
            Partials = [(1, 1, 1), (1.34f, 0.8f, 0.9f), (1.71f, 0.7f, 0.8f), (2.12f, 0.5f, 0.7f)],
            Ring = 0.5f,
            Beat = 9,
            Strike = 0.4f,
        },
        ["kane"] = new Bell
        {
            Partials = [(1, 1, 1), (1.48f, 0.8f, 0.8f), (2.56f, 0.6f, 0.6f), (3.9f, 0.4f, 0.5f)],
            Ring = 0.45f,
            Beat = 4,
            Strike = 0.8f,
        },
        ["glass"] = new Bell { Partials = [(1, 1, 1), (3.01f, 0.3f, 0.5f), (6.3f, 0.1f, 0.3f)], Ring = 1.6f, Beat = 1.5f, Strike = 0.05f },

        // Air
        ["wind"] = new Sweep { To = 1.6f, Width = 0.5f, Peak = 0.5f },
        ["rise"] = new Sweep { To = 12, Width = 0.7f, Peak = 0.92f },
        ["fall"] = new Sweep { To = 0.12f, Width = 0.8f, Peak = 0.06f },
        ["slash"] = new Sweep { To = 0.3f, Width = 0.6f, Peak = 0.22f, Whistle = 0.05f },
        ["silk"] = new Sweep { To = 1.9f, Width = 1.1f, Peak = 0.35f },
        ["crash"] = new Sweep { To = 0.7f, Width = 1.6f, Peak = 0.01f },
    }.ToFrozenDictionary();

    /// <summary>
    /// Null for an unknown name; ScoreReader turns that into an error that quotes the line of the
    /// score.
    /// </summary>
    public static Instrument? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>
    /// The frozen dictionary promises no order, so sort the names where order matters.
    /// </summary>
    public static IEnumerable<string> Names => all.Keys;

    /// <summary>
    /// A smooth low-pass curve: near 1 far below the limit, one half at it, then falling with the
    /// cube. With a limit of 2600, 1300 gives 0.89 and 5200 gives 0.11.
    /// </summary>
    private static float Roll(float frequency, float limit) => 1 / (1 + MathF.Pow(frequency / limit, 3));

    /// <summary>
    /// Adds up one resonance peak for each formant, in hertz. The order counts, since each peak is
    /// half as high as the one before. For 760, 1180 and 2700, a frequency of 760 gives 0.02 + 1 +
    /// 0.058 + 0.004, about 1.08.
    /// </summary>
    private static float Vowel(float frequency, params ReadOnlySpan<float> formants)
    {
        // A floor that keeps overtones far from all peaks faintly audible.
        var sum = 0.02f;
        var weight = 1f;
        foreach (var formant in formants)
        {
            // Distance in half-widths, so a peak has lost half its height where this is 1 or -1.
            // Higher formants are wider: 123 Hz to each side at 760, 259 Hz at 2700.
            var away = (frequency - formant) / (70 + formant * 0.07f);
            sum += weight / (1 + away * away);
            weight *= 0.5f;
        }
        return sum;
    }
}
