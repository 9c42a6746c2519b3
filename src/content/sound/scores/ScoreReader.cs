namespace ONYR.Content.Sound;

/// <summary>
/// Reads a score: settings, parts, then sections with a line for each part.
/// <code>
/// like    battle             begin with another score
/// tempo   84
/// beats   3                  a bar has 4 otherwise
/// key     D minor
/// form    A | B C            the music loops from behind the bar on
/// part    flute shakuhachi volume .7 pan -.3 echo .4 octave 1
/// part    drum taiko pitch 80       hertz, for what has no scale
/// section B like A           take over A's lines; those written here replace them, and "flute off" drops one
/// chords  | 1 | 6 4 |
/// flute   | 5 - 6 1' | % |   the notes share their bar; "%" repeats a bar, a short line repeats as a whole
/// </code>
/// </summary>
internal static class ScoreReader
{
    public static Score Read(string file, string text, Func<string, string>? include = null)
    {
        var score = new Score();
        Read(score, file, text, include);
        var missing = score.Form.FirstOrDefault(name => !score.Sections.ContainsKey(name));
        if (missing is not null || score.Form.Length == 0) throw new RecipeException(file, 1, $"The form needs the section \"{missing}\".");
        return score;
    }

    private static void Read(Score score, string file, string text, Func<string, string>? include)
    {
        Section? section = null;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            try
            {
                switch (words[0])
                {
                    case "like": Read(score, words[1], include!(words[1]), include); break;
                    case "tempo": score.Tempo = Number(words[1]); break;
                    case "beats": score.Beats = (int)Number(words[1]); break;
                    case "key": score.Scale = Scale.Parse(words[1], words[2]) ?? throw new FormatException("No such key."); break;
                    case "form": SetForm(score, words[1..]); break;
                    case "part": AddPart(score, words[1..]); break;
                    case "section": section = AddSection(score, words[1..]); break;
                    case "chords": section!.Chords = Bars(line, words[0]); break;
                    default: AddLine(score, section!, words, line); break;
                }
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or KeyNotFoundException or NullReferenceException)
            {
                throw new RecipeException(file, number, $"{e.Message} \"{line.Trim()}\"");
            }
        }
    }

    private static void SetForm(Score score, string[] words)
    {
        var loop = Array.IndexOf(words, "|");
        score.LoopFrom = loop < 0 ? null : loop;
        score.Form = [.. words.Where(word => word != "|")];
    }

    private static void AddPart(Score score, string[] words)
    {
        var part = new Part(words[0], Instruments.Find(words[1]) ?? throw new FormatException($"No instrument \"{words[1]}\"."));
        for (var i = 2; i < words.Length; i += 2)
        {
            var value = Number(words[i + 1]);
            part = words[i] switch
            {
                "volume" => part with { Volume = value },
                "pan" => part with { Pan = value },
                "echo" => part with { Echo = value },
                "octave" => part with { Octave = (int)value },
                "pitch" => part with { Pitch = value },
                _ => throw new FormatException($"Parts have no \"{words[i]}\"."),
            };
        }
        score.Parts.RemoveAll(p => p.Name == part.Name);
        score.Parts.Add(part);
    }

    private static Section AddSection(Score score, string[] words)
    {
        var section = new Section();
        if (words.Length > 2)
        {
            var model = score.Sections[words[2]];
            section = new Section { Lines = new(model.Lines), Chords = model.Chords };
        }
        return score.Sections[words[0]] = section;
    }

    private static void AddLine(Score score, Section section, string[] words, string line)
    {
        if (!score.Parts.Exists(part => part.Name == words[0])) throw new FormatException($"No part \"{words[0]}\".");
        if (words[1] == "off") section.Lines.Remove(words[0]);
        else section.Lines[words[0]] = Bars(line, words[0]);
    }

    private static string[] Bars(string line, string name)
    {
        var bars = line[(line.IndexOf(name) + name.Length)..].Trim().Trim('|')
            .Split('|', StringSplitOptions.TrimEntries);
        for (var i = 1; i < bars.Length; i++) if (bars[i] == "%") bars[i] = bars[i - 1];
        return bars;
    }

    private static float Number(string text) => float.Parse(text);
}
