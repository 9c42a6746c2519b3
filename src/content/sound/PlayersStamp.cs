using ONYR.Content.Build;

namespace ONYR.Content.Sound;

/// <summary>
/// Changes when the same recipe would sound different: a few tones of everybody who plays, a loop of music, a jingle and a word, played,
/// levelled and packed as all others are.
/// </summary>
internal static class PlayersStamp
{
    private const string Tune = """
        tempo 480
        form A | B
        part koto koto
        section A
        koto | 1 2 3 4 |
        section B
        koto | 5 4 |
        """;

    public static string Take()
    {
        var notes = Instruments.Names.Select((name, i) =>
            new Note(new Part(name, Instruments.Find(name)!), i * 0.02, 0.1, 24, 0.7f)).ToList();
        var score = ScoreReader.Read("", Tune);
        var jingle = ScoreReader.Read("", Tune.Replace(" | B", ""));
        PlannedSound[] sounds =
        [
            new("se_a", new Effect("", null, notes).Play),
            new("se_b", new Effect("", 0.2f, notes[..1]).Play),
            new("drn_a", () => Music.Play(score)),
            new("jingle_a", () => Music.Play(jingle)),
            .. new VoiceCharacter("", "", new Speaker(), [("1", "あいうえお、かさたなはまやらわん！")]).Sounds,
        ];
        return sounds.Select(SoundArchive.Pack).Aggregate(new Fingerprint(), (sum, made) =>
            sum.Add(made.Packed).Add(made.Recorded.Loop.Start, made.Recorded.Loop.End, made.Recorded.Half)).ToString();
    }
}
