namespace ONYR.Content.Sound;

/// <summary>Who plays a part and how it stands in the room.</summary>
internal sealed record Part(string Name, Instrument Instrument)
{
    public float Volume { get; init; } = 0.7f;
    public float Pan { get; init; }
    public float Echo { get; init; } = 0.25f;
    public int Octave { get; init; }

    /// <summary>Hertz of a drum, which has no scale.</summary>
    public float Pitch { get; init; } = 100;
}

/// <summary>Some bars that belong together: each part's line and the chords beneath.</summary>
internal sealed class Section
{
    public Dictionary<string, string[]> Lines { get; init; } = [];
    public string[] Chords { get; set; } = [];
    public int Bars => Math.Max(Chords.Length, Lines.Count == 0 ? 0 : Lines.Values.Max(line => line.Length));
}

/// <summary>A piece of music as its recipe gives it.</summary>
internal sealed class Score
{
    public float Tempo { get; set; } = 100;
    public int Beats { get; set; } = 4;
    public Scale Scale { get; set; } = Scale.Parse("D", "minor")!;
    public List<Part> Parts { get; } = [];
    public Dictionary<string, Section> Sections { get; } = [];
    public string[] Form { get; set; } = [];

    /// <summary>Where in the form the music goes on after its end; none for music that ends.</summary>
    public int? LoopFrom { get; set; }

    public double SecondsOfBar => 60.0 / Tempo * Beats;
}

/// <summary>A note at its time in seconds.</summary>
/// <param name="Pitch">In semitones, as <see cref="Scale.Pitch"/> counts them; none for a drum, whose part has the hertz.</param>
/// <param name="SlideFrom">The pitch from which it slides to its own.</param>
/// <param name="Seed">Makes strokes that follow each other a little different.</param>
internal readonly record struct Note(Part Part, double Start, double Seconds, float? Pitch, float Strength, float? SlideFrom = null,
    int Seed = 0);
