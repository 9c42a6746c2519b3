/*
 * Gathers the characters that speak and makes their sounds. All joins the numbers found in the
 * tables with those in the voice files, picks a file for each, and takes the speaker, the lines
 * and the download list from it. Sounds then offers one planned sound for each line, and Say does
 * the work only when such a sound is asked for: speech, a little hall, one channel, and the tail
 * cut off.
 */
using System.IO;
using ONYR.Content.Master;

namespace ONYR.Content.Sound;

/// <summary>One speaking character with all that it says.</summary>
/// <param name="List">The download with which players get the voice.</param>
internal sealed record VoiceCharacter(string Id, string List, Speaker Speaker, IReadOnlyList<(string Cue, string Text)> Lines)
{
    /// <summary>
    /// Used when the voice file has no "when" for the character.
    /// </summary>
    private const string LastList = "after_tutorial";

    /// <summary>
    /// Holds the speaker's values and the lines, so it changes when one of them does.
    /// </summary>
    public string Recipe => $"{Speaker}\n{string.Join('\n', Lines)}";

    public IReadOnlyList<PlannedSound> Sounds =>
        [.. Lines.Select((line, i) => new PlannedSound(line.Cue, () => Say(line.Text, i)))];

    private Recorded Say(string text, int number)
    {
        // Gives each line its own chance: seed 15001 and the third line make 1500102. A line put
        // in between shifts the numbers of those after it, and so their sound.
        var said = new Speech(Speaker with { Seed = Speaker.Seed * 100 + number }).Say(text);
        // A quarter of a second more than the speech, as room for the hall to fade.
        var stage = new Stage(said.Length / (double)Instrument.Rate + 0.25);
        stage.Add(said, 0, 1, 0, 0.1f);
        var mixed = stage.Mix(hallSeconds: 0.6f);
        // Left and right lie next to each other in the mix; each pair is averaged into one sample.
        float[] mono = [.. Enumerable.Range(0, mixed.Length / 2).Select(i => (mixed[2 * i] + mixed[2 * i + 1]) / 2)];
        return new Recorded(mono, 1).WithoutTail(fadeSeconds: 0.05f);
    }

    /// <summary>Everybody whom the tables give a voice, and those whom only the voice files know.</summary>
    public static IEnumerable<VoiceCharacter> All(string tables, IReadOnlyList<VoiceFile> files)
    {
        var units = from row in Rows(tables, "unit")
                    select (Id: row["voice_character_id"], Maker: row["character_voice"], IsWoman: row["sex"] == "1");
        // A foe's voice number: a 2 and the fourth to seventh digit of its own.
        var foes = from row in Rows(tables, "enemy")
                   select (Id: "2" + row["enemy_id"].Substring(3, 4), Maker: row["enemy_voice"], IsWoman: false);
        var others = from file in files from id in file.Characters select (Id: id, file.Maker, IsWoman: false);
        // The first entry for a number wins, so the sex given in the unit table counts before the
        // other sources. A file that names the character goes before one that only shares its
        // maker.
        return from voice in units.Concat(foes).Concat(others).DistinctBy(voice => voice.Id)
               let file = files.FirstOrDefault(file => file.Characters.Contains(voice.Id))
                   ?? files.FirstOrDefault(file => file.Maker == voice.Maker)
                   ?? throw new FormatException($"No file in archives/voices has lines for {voice.Id} or the maker {voice.Maker}")
               select new VoiceCharacter(voice.Id, file.ListOf(voice.Id) ?? LastList, file.SpeakerOf(voice.Id, voice.IsWoman),
                   [.. LinesOf(voice.Id, file)]);
    }

    /// <summary>
    /// An empty variant makes no sound but keeps its number: "a | | c" for 15001 and kind 0405
    /// gives 15001040501 and 15001040503.
    /// </summary>
    private static IEnumerable<(string, string)> LinesOf(string id, VoiceFile file) =>
        from line in file.LinesOf(id)
        from variant in line.Variants.Index()
        where variant.Item.Length > 0
        select ($"{id}{line.Kind}{variant.Index + 1:00}", variant.Item);

    /// <summary>
    /// Turns each row into a dictionary by the names in the first row. A row that is too short
    /// lacks its last columns, and reading one of those throws.
    /// </summary>
    private static IEnumerable<Dictionary<string, string>> Rows(string tables, string table)
    {
        var rows = CsvFile.Read(Path.Combine(tables, table + ".csv")).Select(row => row.Cells).ToList();
        return rows.Skip(1).Select(cells => rows[0].Zip(cells).ToDictionary(pair => pair.First, pair => pair.Second));
    }
}
