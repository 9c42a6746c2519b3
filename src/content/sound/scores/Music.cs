namespace ONYR.Content.Sound;

/// <summary>Plays a score from beginning to end.</summary>
internal static class Music
{
    /// <summary>The second pass through a loop plays so long before it takes over: by then nothing from before the loop rings on.</summary>
    private const double Overlap = 3.5;
    private const double LastRing = 3;

    public static Recorded Play(Score score)
    {
        if (score.LoopFrom is not { } from)
        {
            var (notes, seconds) = new Arranger(score).Arrange(score.Form);
            return Record(notes, seconds + LastRing, default);
        }
        var intro = new Arranger(score).Arrange(score.Form[..from]).Seconds;
        var (all, end) = new Arranger(score).Arrange([.. score.Form, .. score.Form[from..]]);
        var loop = (end - intro) / 2;
        var (start, length) = (ToSamples(intro + Overlap), ToSamples(loop));
        return Record([.. all.Where(note => note.Start < intro + loop + Overlap)], intro + loop + Overlap + 0.05, (start, start + length));
    }

    private static int ToSamples(double seconds) => (int)Math.Round(seconds * Instrument.Rate);

    private static Recorded Record(List<Note> notes, double seconds, (int, int) loop)
    {
        var stage = new Stage(seconds);
        stage.Add(notes);
        return new(stage.Mix(), 2, loop);
    }
}
