/*
 * Makes the samples of a spoken text in two passes. Say first lets Plan and Pause append steps of
 * 5 ms to the plan: mouth, semitones above the speaker's pitch, and strength. Sound then walks
 * through the plan, moves the present mouth part of the way to each step, and sends a pulse and
 * noise through five resonances in a row. Entries are only ever added to the plan, so each text
 * needs a new Speech. All chance comes from the speaker's seed, so the same speaker and text give
 * the same sound.
 */
namespace ONYR.Content.Sound;

/// <summary>Says a text: a buzzing throat and some breath, shaped by a mouth that is always on its way to the next sound.</summary>
internal sealed class Speech(Speaker speaker)
{
    private const int Rate = Instrument.Rate;

    /// <summary>The mouth's plan is kept in steps of 5 ms.</summary>
    private const int Step = Rate / 200;

    private readonly List<(Mouth Mouth, float Semitones, float Strength)> plan = [];
    private readonly Random chance = new(speaker.Seed);

    /// <summary>
    /// The closing pause lets the last sound ring out. It also gives Sound at least one step to
    /// begin with, even if the text has no beats.
    /// </summary>
    public float[] Say(string text)
    {
        foreach (var (beats, end) in Kana.Read(text)) Plan(beats, end);
        Pause(60, 1);
        return Sound();
    }

    /// <summary>
    /// Appends one phrase. Its end mark decides tempo, strength, height and the pause that follows.
    /// </summary>
    private void Plan(List<Mora> beats, char end)
    {
        var isLoud = end == '！';
        // Milliseconds of a vowel: at speed 7.5 a beat has 133 ms, of which a calm phrase gives
        // 107 to the vowel.
        var vowel = 1000 / speaker.Speed * (isLoud ? 0.72f : end == '…' ? 1.05f : 0.8f);
        var strength = isLoud ? 1 : end == '…' ? 0.62f : 0.8f;
        // The voice rises after the first beat, falls once somewhere, and sinks towards the end.
        var fall = 1 + chance.Next(Math.Max(1, beats.Count - 1));
        for (var i = 0; i < beats.Count; i++)
        {
            var isLast = i == beats.Count - 1;
            // Semitones. With five beats, a fall of 2 and a plain end, the heights are -1.5, 1.85,
            // 1.5, -1.55 and -1.9.
            var height = (i == 0 && beats.Count > 2 ? -1.5f : i <= fall ? 2.2f : -0.5f) - 0.35f * i + (isLoud ? 4 : end == '…' ? -1.5f : 0);
            var from = height * speaker.Melody;
            // Only the last beat glides, for instance 7 semitones up in a question. In the others
            // both ends are equal.
            var to = from + (isLast ? end switch { '？' => 7, '！' => -2.5f, '、' => 1, _ => -3.5f } * speaker.Melody : 0);
            var length = vowel * (isLast ? end is '！' ? 1.25f : 1.6f : 0.92f + 0.16f * (float)chance.NextDouble());
            var moments = Mouth.Moments(beats[i], length).ToList();
            foreach (var (mouth, milliseconds) in moments)
            {
                // Even the shortest moment gets a step, or it would vanish from the plan: 36 ms
                // become 7 steps, 7 ms become 1.
                var steps = Math.Max(1, (int)MathF.Round(milliseconds / 5));
                for (var s = 0; s < steps; s++) plan.Add((mouth, from + (to - from) * s / steps, strength));
            }
        }
        Pause(end == '、' ? 90 : end == '…' ? 260 : 140, strength);
    }

    /// <summary>
    /// Keeps the last mouth and pitch and only takes the sound away, so that nothing glides while
    /// the voice dies down. 90 ms are 18 steps.
    /// </summary>
    private void Pause(float milliseconds, float strength)
    {
        var last = plan.Count > 0 ? plan[^1] : (Mouth.AtRest, 0, strength);
        for (var i = 0; i < milliseconds / 5; i++) plan.Add((last.Item1 with { Voice = 0, Breath = 0, Hiss = 0 }, last.Item2, strength));
    }

    /// <summary>
    /// Needs a plan that isn't empty. The resonances, the phase and the noise carry on from step to
    /// step, which keeps the sound connected.
    /// </summary>
    private float[] Sound()
    {
        var result = new float[plan.Count * Step];
        var (first, second, third) = (new Resonance(), new Resonance(), new Resonance());
        var (fourth, fifth) = (new Resonance(), new Resonance());
        // The two highest resonances depend on the head alone, so they are set once.
        fourth.Set(3500 * speaker.Size, 230);
        fifth.Set(4600 * speaker.Size, 320);
        var noise = new Noise((uint)speaker.Seed * 2654435761u | 1);
        // Begins at the first step itself, so the mouth doesn't have to travel to the first sound.
        var now = plan[0];
        var phase = 0f;
        var shimmer = 0f;
        for (var i = 0; i < plan.Count; i++)
        {
            now = Approach(now, plan[i]);
            var (mouth, semitones, strength) = now;
            // A wider mouth rings less sharply: an F1 of 760 gives a width of 98 Hz, one of 300
            // gives 75.
            first.Set(mouth.F1 * speaker.Size, 60 + mouth.F1 * 0.05f);
            second.Set(mouth.F2 * speaker.Size, 90);
            third.Set(mouth.F3 * speaker.Size, 150);
            var hiss = Filter.BandPass(mouth.HissPitch * MathF.Sqrt(speaker.Size), 1.6f);
            // A slow vibrato of 0.6 percent: 200 steps a second times 0.16 is 32 radians, about 5
            // waves a second.
            var wobble = 1 + 0.006f * MathF.Sin(i * 0.16f);
            var pitch = speaker.Pitch * MathF.Pow(2, semitones / 12) * wobble;
            for (var s = i * Step; s < (i + 1) * Step; s++)
            {
                // The phase runs from 0 to 1 once for each wave of the throat.
                phase += pitch * (1 + speaker.Roughness * 0.1f * shimmer) / Rate;
                if (phase >= 1)
                {
                    phase -= 1;
                    // Drawn once for each wave, so roughness makes whole waves differ in length
                    // and loudness.
                    shimmer = noise.Next();
                }
                var white = noise.Next();
                var throat = Pulse(phase, strength) * mouth.Voice * (1 + speaker.Roughness * 0.5f * shimmer);
                // Besides the mouth's own breath, some air leaks with the voice, more in the first
                // 60 percent of the wave.
                var air = white * (mouth.Breath * 0.5f + speaker.Breath * mouth.Voice * (phase < 0.6f ? 1 : 0.3f));
                var voiced = fifth.Next(fourth.Next(third.Next(second.Next(first.Next(throat + air)))));
                result[s] = (voiced + hiss.Next(white) * mouth.Hiss * 0.8f) * strength;
            }
        }
        return result;
    }

    /// <summary>
    /// The change of the air that passes the vocal folds: open for a part of the wave, then shut with a snap. Loud voices shut faster.
    /// </summary>
    private static float Pulse(float phase, float strength)
    {
        // The open part is 0.52 of the wave at strength 1 and 0.56 at 0.8.
        var open = 0.72f - 0.2f * strength;
        if (phase >= open) return 0;
        var x = phase / open;
        // The slope of x² - x³. It starts at 0 and ends at -1 before the jump back to 0, which is
        // the snap, and it sums to zero over the open part.
        return (2 * x - 3 * x * x) * 1.6f;
    }

    /// <summary>Tongue and lips take some 20 ms to get anywhere, breath and voice less.</summary>
    private static (Mouth, float, float) Approach((Mouth Mouth, float Semitones, float Strength) from,
        (Mouth Mouth, float Semitones, float Strength) to)
    {
        // Goes a fixed share of the remaining way in each step: at 0.3, four steps (20 ms) cover
        // 76 percent. The pitch of the hiss and the strength change at once.
        var (a, b) = (from.Mouth, to.Mouth);
        return (new Mouth(To(a.F1, b.F1, 0.3f), To(a.F2, b.F2, 0.25f), To(a.F3, b.F3, 0.25f), To(a.Voice, b.Voice, 0.5f),
            To(a.Breath, b.Breath, 0.6f),
            To(a.Hiss, b.Hiss, 0.65f), b.HissPitch), To(from.Semitones, to.Semitones, 0.16f), to.Strength);

        static float To(float a, float b, float part) => a + (b - a) * part;
    }

    /// <summary>One hollow of mouth or nose. Its pitch moves while it sounds.</summary>
    private struct Resonance
    {
        /// <summary>
        /// y1 and y2 are the last two outputs. As this is a struct, Next has to be called on the
        /// variable itself; on a copy the memory would be lost.
        /// </summary>
        private float a, b, c, y1, y2;

        public void Set(float pitch, float width)
        {
            // The wider the resonance, the smaller b and c become and the sooner the ringing
            // fades.
            c = -MathF.Exp(-MathF.Tau * width / Rate);
            b = 2 * MathF.Exp(-MathF.PI * width / Rate) * MathF.Cos(MathF.Tau * Math.Min(pitch, 10000) / Rate);
            // Makes the three factors add up to 1, so a steady input comes out as strong as it
            // went in.
            a = 1 - b - c;
        }

        public float Next(float x)
        {
            var y = a * x + b * y1 + c * y2;
            (y2, y1) = (y1, y);
            return y;
        }
    }
}
