using System.IO;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>Finds wrong notes: two parts half a tone apart for longer than a melody needs to pass.</summary>
public static class ScoreCheck
{
    /// <summary>Seconds that players take for passing. Just under the octave the two rub less than beside each other.</summary>
    private const double Beside = 0.6, UnderOctave = 1.3;

    public static IEnumerable<string> Check(string folder)
    {
        var files = SourceText.Files(folder, "*.score").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        return from file in files
               let score = ScoreReader.Read(file.Value, SourceText.Read(file.Value), model => SourceText.Read(files[model]))
               from section in score.Form.Distinct()
               from problem in Rubbing(score, section).Distinct()
               select $"{file.Key}, section {section}, {problem}";
    }

    private static IEnumerable<string> Rubbing(Score score, string section)
    {
        // Struck metal has no clear pitch of its own.
        var notes = new Arranger(score).Arrange([section]).Notes
            .Where(note => note.Pitch is not null && note.Part.Instrument is not Bell).ToList();
        return from low in notes
               from high in notes
               where low.Part != high.Part && low.Pitch <= high.Pitch
               let limit = ((high.Pitch - low.Pitch) % 12) switch { 1 => Beside, 11 => UnderOctave, _ => double.MaxValue }
               let start = Math.Max(low.Start, high.Start)
               let together = Math.Min(low.Start + low.Seconds, high.Start + high.Seconds) - start
               where together > limit
               select $"bar {(int)(start / score.SecondsOfBar + 0.01) + 1}: {low.Part.Name} and {high.Part.Name} rub for {together:0.0} s";
    }
}
