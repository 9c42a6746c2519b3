using System.Collections.Frozen;

namespace ONYR.Content.Sound;

/// <summary>A key with its seven steps. Melodies name steps, so the same notes sound different in another key.</summary>
internal sealed record Scale(int Root, int[] Steps)
{
    private static readonly FrozenDictionary<string, int[]> modes = new Dictionary<string, int[]>
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["lydian"] = [0, 2, 4, 6, 7, 9, 11],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
    }.ToFrozenDictionary();

    private const string Names = "C.D.EF.G.A.B";

    /// <summary>"D minor", "F# dorian", "Bb major".</summary>
    public static Scale? Parse(string root, string mode)
    {
        var at = Names.IndexOf(root[0]);
        if (at < 0 || root[0] == '.' || !modes.TryGetValue(mode, out var steps)) return null;
        return new(at + (root.EndsWith('#') ? 1 : root.EndsWith('b') ? -1 : 0), steps);
    }

    /// <summary>Semitones for a step that counts from 0 and may go on into other octaves. The C below middle C is 12.</summary>
    public int Pitch(int step) => 12 + Root + Steps[(step % 7 + 7) % 7] + 12 * (int)Math.Floor(step / 7.0);
}
