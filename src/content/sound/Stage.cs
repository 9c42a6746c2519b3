using ONYR.Content.Build;

namespace ONYR.Content.Sound;

/// <summary>Where tones are put together: two channels and the hall around them.</summary>
internal sealed class Stage(double seconds)
{
    /// <summary>Hertz of the C below middle C, which scores count as 12 semitones.</summary>
    private const float LowC = 130.8128f;

    private readonly int length = (int)(seconds * Instrument.Rate);
    private readonly float[] left = new float[(int)(seconds * Instrument.Rate)];
    private readonly float[] right = new float[(int)(seconds * Instrument.Rate)];
    private readonly float[] hall = new float[(int)(seconds * Instrument.Rate)];

    /// <param name="samples">What sounds.</param>
    /// <param name="start">When, in seconds.</param>
    /// <param name="volume">How loud.</param>
    /// <param name="pan">From -1 on the left to 1 on the right.</param>
    /// <param name="echo">How much of it the hall gets.</param>
    public void Add(ReadOnlySpan<float> samples, double start, float volume, float pan = 0, float echo = 0)
    {
        var from = (int)(start * Instrument.Rate);
        var count = Math.Min(samples.Length, length - from);
        var (toLeft, toRight) = (volume * MathF.Sqrt((1 - pan) / 2) * 1.41f, volume * MathF.Sqrt((1 + pan) / 2) * 1.41f);
        for (var i = 0; i < count; i++)
        {
            left[from + i] += samples[i] * toLeft;
            right[from + i] += samples[i] * toRight;
            hall[from + i] += samples[i] * volume * echo;
        }
    }

    /// <summary>Plays the notes. Equal tones are made once, those of different pitch side by side.</summary>
    public void Add(List<Note> notes)
    {
        var levels = notes.GroupBy(note => note.Part).ToDictionary(part => part.Key, part => LevelOf(part.Key, part));
        var groups = notes.GroupBy(note => (note.Part.Instrument, note.Pitch, note.Part.Pitch, Length: MathF.Round((float)note.Seconds, 3),
            Strength: MathF.Round(note.Strength, 2), note.SlideFrom, note.Seed));
        foreach (var (group, samples) in SideBySide.Work(groups, group => (group, Play(group.First()))))
            foreach (var note in group) Add(samples, note.Start, levels[note.Part], note.Part.Pan, note.Part.Echo);
    }

    /// <summary>What makes a part as loud as its volume says, whatever plays it.</summary>
    private static float LevelOf(Part part, IEnumerable<Note> notes)
    {
        var middle = notes.Average(note => note.Pitch);
        var tone = Play(new Note(part, 0, 0.6, middle, 0.7f));
        return part.Volume * MathF.Pow(10, (-20 - Loudness.Measure(tone, 1, isMusic: false)) / 20);
    }

    private static float[] Play(Note note)
    {
        var hertz = note.Pitch is { } pitch ? HertzOf(pitch) : note.Part.Pitch;
        var samples = note.Part.Instrument.Play(new Tone(hertz, (float)note.Seconds, note.Strength, note.Seed));
        return note.SlideFrom - note.Pitch is { } way ? Slide(samples, way) : samples;
    }

    public static float HertzOf(float semitones) => LowC * MathF.Pow(2, (semitones - 12) / 12);
    public static float SemitonesOf(float hertz) => 12 + 12 * MathF.Log2(hertz / LowC);

    /// <summary>Begins so many semitones away and reaches the pitch within a tenth of a second.</summary>
    private static float[] Slide(float[] samples, float semitones)
    {
        var result = new float[samples.Length];
        var at = 0.0;
        for (var i = 0; i < result.Length && at < samples.Length - 2; i++)
        {
            var index = (int)at;
            result[i] = samples[index] + (samples[index + 1] - samples[index]) * (float)(at - index);
            at += Math.Pow(2, semitones / 12 * Math.Exp(-i / (0.035 * Instrument.Rate)));
        }
        return result;
    }

    /// <summary>Both channels in turn, with the hall.</summary>
    public float[] Mix(float hallSeconds = 2.2f)
    {
        var result = new float[length * 2];
        var reverb = new Reverb(hallSeconds);
        var (lowLeft, lowRight, lowHall) = (Filter.HighPass(42), Filter.HighPass(42), Filter.HighPass(180));
        var (airLeft, airRight) = (Filter.HighShelf(2600, 5), Filter.HighShelf(2600, 5));
        for (var i = 0; i < length; i++)
        {
            var (wetLeft, wetRight) = reverb.Next(lowHall.Next(hall[i]));
            result[2 * i] = airLeft.Next(lowLeft.Next(left[i] + wetLeft));
            result[2 * i + 1] = airRight.Next(lowRight.Next(right[i] + wetRight));
        }
        return result;
    }
}
