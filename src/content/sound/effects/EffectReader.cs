namespace ONYR.Content.Sound;

/// <summary>
/// Reads effects: a line with the name, below it the layers, set in.
/// <code>
/// se_button            # a comment; "loop 2" after the name makes two seconds go on for ever
///   koto  A5  .6  at .06 for .3 pan .2 from D5 times 3 every .1 step 5
/// </code>
/// A layer is an instrument, a pitch and a volume. "at" and "for" are seconds, "from" is the pitch from which it slides. With "times" it
/// comes again "every" so many seconds, each time a "step" of half tones higher.
/// </summary>
internal static class EffectReader
{
    private const float Echo = 0.16f;

    public static List<Effect> Read(string file, string text)
    {
        var effects = new List<Effect>();
        var number = 0;
        foreach (var full in text.Split('\n'))
        {
            number++;
            var line = full.Split('#')[0];
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (line[0] != ' ') effects.Add(new(words[0], words.Length > 2 ? Number(words[2]) : null, []));
                else effects[^1].Layers.AddRange(ReadLayer(words));
            }
            catch (Exception e) when (e is FormatException or ArgumentOutOfRangeException or IndexOutOfRangeException)
            {
                throw new RecipeException(file, number, $"{e.Message} \"{full.Trim()}\"");
            }
        }
        return effects;
    }

    private static IEnumerable<Note> ReadLayer(string[] words)
    {
        var instrument = Instruments.Find(words[0]) ?? throw new FormatException($"No instrument \"{words[0]}\".");
        var options = words[3..].Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]);
        var unknown = options.Keys.Except(["at", "for", "pan", "from", "times", "every", "step"]).FirstOrDefault();
        if (unknown is not null) throw new FormatException($"Layers have no \"{unknown}\".");
        float Option(string name, float otherwise) => options.TryGetValue(name, out var text) ? Number(text) : otherwise;

        var part = new Part(words[0], instrument) { Volume = Number(words[2]), Pan = Option("pan", 0), Echo = Echo };
        var (pitch, from) = (PitchOf(words[1]), options.TryGetValue("from", out var name) ? PitchOf(name) : (float?)null);
        for (var i = 0; i < Option("times", 1); i++)
            yield return new Note(part, Option("at", 0) + i * Option("every", 0.1f), Option("for", 0.5f), pitch + i * Option("step", 0),
                0.8f, from, i % 3);
    }

    /// <summary>"D5", "D5^" half a tone higher, or hertz; in semitones as scores count them.</summary>
    private static float PitchOf(string text)
    {
        if (char.IsDigit(text[0])) return Stage.SemitonesOf(Number(text));
        var step = "C.D.EF.G.A.B".IndexOf(text[0]);
        if (step < 0) throw new FormatException($"\"{text}\" is no pitch.");
        return step + 12 * (text[1] - '3') + 12 + text.Count(c => c == '^');
    }

    private static float Number(string text) => float.Parse(text);
}
