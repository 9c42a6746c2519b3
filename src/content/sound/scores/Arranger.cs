namespace ONYR.Content.Sound;

/// <summary>
/// Turns a score into notes with times. The tokens of a bar share it evenly, and so do those of a [group] within it:
/// <code>
/// 1 to 7   a step of the key      a to h   a tone of the chord, from its root up      x   a drum
/// .        silence                -        the note goes on                           &amp;   joins notes
/// '  ,     an octave up, down     ^  _     half a tone up, down
/// *  ?     strong, soft           /        slides in from the note before             ~   a roll
/// </code>
/// </summary>
internal sealed class Arranger(Score score)
{
    private readonly Score score = score;
    private readonly List<(Note Note, bool Rolls)> notes = [];

    /// <summary>The notes of the given sections one after the other, and how long they take.</summary>
    public (List<Note> Notes, double Seconds) Arrange(IEnumerable<string> form)
    {
        var start = 0.0;
        foreach (var name in form)
        {
            var section = score.Sections[name];
            foreach (var part in score.Parts)
                if (section.Lines.TryGetValue(part.Name, out var bars)) new LineOfPart(this, part, section, start).Play(bars);
            start += section.Bars * score.SecondsOfBar;
        }
        // Only now is known how long each note is held.
        return ([.. notes.SelectMany(played => played.Rolls ? Roll(played.Note) : [played.Note])], start);
    }

    /// <summary>Strokes that grow louder, eleven a second.</summary>
    private static IEnumerable<Note> Roll(Note note)
    {
        var strokes = Math.Max(2, (int)(note.Seconds * 11));
        var each = note.Seconds / strokes;
        return Enumerable.Range(0, strokes).Select(i => note with
        {
            Start = note.Start + i * each,
            Seconds = each,
            Strength = note.Strength * (0.45f + 0.5f * i / strokes),
            Seed = i % 3,
        });
    }

    private sealed class LineOfPart(Arranger arranger, Part part, Section section, double start)
    {
        private readonly Score score = arranger.score;
        private int held = -1;
        private int heldCount;
        private float? lastPitch;
        private int count;

        public void Play(string[] bars)
        {
            var length = score.SecondsOfBar;
            for (var bar = 0; bar < section.Bars; bar++)
                Share(Words(bars[bar % bars.Length]), start + bar * length, length, bar);
        }

        private void Share(List<string> words, double from, double seconds, int bar)
        {
            var each = seconds / words.Count;
            for (var i = 0; i < words.Count; i++)
            {
                var word = words[i];
                var at = from + i * each;
                if (word[0] == '[') Share(Words(word[1..^1]), at, each, bar);
                else if (word == "-") Hold(each);
                else if (word == ".") held = -1;
                else Strike(word, at, each, bar);
            }
        }

        private void Hold(double seconds)
        {
            for (var i = held; held >= 0 && i < held + heldCount; i++)
            {
                var (note, rolls) = arranger.notes[i];
                arranger.notes[i] = (note with { Seconds = note.Seconds + seconds }, rolls);
            }
        }

        private void Strike(string word, double at, double seconds, int bar)
        {
            held = arranger.notes.Count;
            var inBar = (at - start) / score.SecondsOfBar % 1;
            foreach (var tone in word.Split('&'))
            {
                var pitch = PitchOf(tone, bar, inBar);
                var strength = tone.Contains('*') ? 0.95f : tone.Contains('?') ? 0.42f : 0.68f;
                strength += inBar < 0.01 ? 0.05f : 0;
                var note = new Note(part, at, seconds, pitch, strength, tone.Contains('/') ? lastPitch : null, count++ % 3);
                arranger.notes.Add((note, tone.Contains('~')));
                lastPitch = pitch;
            }
            heldCount = arranger.notes.Count - held;
        }

        private float? PitchOf(string tone, int bar, double inBar)
        {
            var octaves = part.Octave + tone.Count(c => c == '\'') - tone.Count(c => c == ',');
            var halves = tone.Count(c => c == '^') - tone.Count(c => c == '_');
            return tone[0] switch
            {
                'x' => null,
                >= '1' and <= '7' => score.Scale.Pitch(tone[0] - '1') + 12 * octaves + halves,
                >= 'a' and <= 'h' => ChordTone(tone[0] - 'a', bar, inBar) + 12 * octaves + halves,
                _ => throw new FormatException($"\"{tone}\" is no note."),
            };
        }

        /// <summary>
        /// Chords are steps of the key: "4" a triad, "4o" open without its third, "4s" with a fourth for the third, "4n" with the ninth.
        /// </summary>
        private float ChordTone(int index, int bar, double inBar)
        {
            if (section.Chords.Length == 0) throw new FormatException("The section has no chords.");
            var chords = Words(section.Chords[bar % section.Chords.Length]);
            var chord = chords[Math.Min(chords.Count - 1, (int)(inBar * chords.Count + 0.001))];
            int[] steps = chord.EndsWith('o') ? [0, 4] : chord.EndsWith('s') ? [0, 3, 4] : chord.EndsWith('n') ? [0, 1, 4] : [0, 2, 4];
            var root = chord[0] - '1';
            // Roots above the fourth step lie below the key's tone, so that the bass doesn't jump.
            return score.Scale.Pitch((root > 3 ? root - 7 : root) + steps[index % steps.Length] + 7 * (index / steps.Length));
        }
    }

    /// <summary>Splits at blanks outside of brackets.</summary>
    private static List<string> Words(string text)
    {
        var words = new List<string>();
        var (from, depth) = (0, 0);
        for (var i = 0; i <= text.Length; i++)
        {
            var c = i < text.Length ? text[i] : ' ';
            if (c == '[') depth++;
            if (c == ']') depth--;
            if (c != ' ' || (depth > 0 && i < text.Length)) continue;
            if (i > from) words.Add(text[from..i]);
            from = i + 1;
        }
        return words.Count > 0 ? words : ["."];
    }
}
