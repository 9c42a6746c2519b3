using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>One sound to be made: its cue name, its kind, and the work that plays it.</summary>
internal sealed record PlannedSound(string Cue, SoundKind Kind, Func<Recorded> Play);

/// <summary>Some sounds that players get together.</summary>
internal sealed record SoundArchive(string List, string Name, Fingerprint Recipe, IReadOnlyList<PlannedSound> Sounds)
    : PlannedArchive(List, Name, Recipe)
{
    public override string Property(bool isShipped) =>
        string.Join(',', [Name, FileName, Name, Name, isShipped ? "true" : "false", .. Sounds.Select(sound => sound.Cue)]);

    /// <summary>Plays, levels, packs and checks all sounds. Nothing comes of an archive in which one is not right.</summary>
    public override byte[] Make(ContentProblems problems) => Files(problems) is { Count: > 0 } files ? Zip(files) : [];

    /// <summary>The two files of the cue sheet.</summary>
    public List<(string Name, byte[] Content)> Files(ContentProblems problems)
    {
        var sheet = new CueSheetWriter();
        var isRight = true;
        foreach (var (sound, recorded, packed) in SideBySide.Work(Sounds, Pack))
        {
            var length = recorded.Samples.Length / recorded.Channels;
            sheet.Add(sound.Cue, packed, recorded.Channels, length, recorded.Loop);
            foreach (var problem in SoundCheck.Check(sound.Kind, recorded, packed))
            {
                lock (problems) problems.Add(new ContentProblem(Name, 1, sound.Cue, problem));
                isRight = false;
            }
        }
        return isRight ? [(Name + ".cue", sheet.CueFile), (Name + ".wave", sheet.WaveFile)] : [];
    }

    private static (PlannedSound, Recorded, byte[]) Pack(PlannedSound sound)
    {
        var recorded = sound.Play();
        Loudness.Bring(recorded.Samples, recorded.Channels, sound.Kind.Loudness, sound.Kind.IsMusic);
        var packed = SoundCodec.Encode(recorded.Samples, recorded.Channels, sound.Kind.BitsPerSecond);
        return (sound, recorded.Loop.End > 0 ? recorded with { Loop = LoopOf(recorded, packed) } : recorded, packed);
    }

    /// <summary>
    /// Packing adds a noise of its own, also where a loop ends and begins. So the loop moves on to a moment at which its start lies close
    /// to both the last sample before its end and the next one.
    /// </summary>
    private static (int Start, int End) LoopOf(Recorded recorded, byte[] packed)
    {
        const int furthest = Instrument.Rate / 20;
        var heard = new short[recorded.Samples.Length];
        SoundCodec.Decode(packed, recorded.Channels, heard);
        var ((start, end), channels) = (recorded.Loop, recorded.Channels);
        var by = Enumerable.Range(0, Math.Min(furthest, heard.Length / channels - end)).MinBy(StepAfter);
        return (start + by, end + by);

        int StepAfter(int by) => Enumerable.Range(0, channels).Max(channel =>
            Math.Abs(At(start + by, channel) - At(end + by - 1, channel)) + Math.Abs(At(start + by, channel) - At(end + by, channel)));
        int At(int index, int channel) => heard[index * channels + channel];
    }
}
