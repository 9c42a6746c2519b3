using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>One sound to be made: its cue name, and the work that plays it.</summary>
internal sealed record PlannedSound(string Cue, Func<Recorded> Play)
{
    public SoundKind Kind { get; } = SoundKind.Of(Cue);
}

/// <summary>Some sounds that players get together.</summary>
internal sealed record SoundArchive(string List, string Name, Fingerprint Recipe, IReadOnlyList<PlannedSound> Sounds)
    : PlannedArchive(List, Name, Recipe)
{
    public override string Property(bool isShipped) =>
        string.Join(',', [Name, FileName, Name, Name, isShipped ? "true" : "false", .. Sounds.Select(sound => sound.Cue)]);

    public override byte[] Make() => Zip(Files());

    /// <summary>The two files of the cue sheet, with all sounds played, levelled and packed.</summary>
    public (string Name, byte[] Content)[] Files()
    {
        var sheet = new CueSheetWriter();
        foreach (var (cue, recorded, packed) in SideBySide.Work(Sounds, Pack))
            sheet.Add(cue, packed, recorded.Channels, recorded.Samples.Length / recorded.Channels, recorded.Loop, recorded.Half);
        return [(Name + ".cue", sheet.CueFile), (Name + ".wave", sheet.WaveFile)];
    }

    public static (string Cue, Recorded Recorded, byte[] Packed) Pack(PlannedSound sound)
    {
        var recorded = sound.Play();
        Loudness.Bring(recorded.Samples, recorded.Channels, sound.Kind.Loudness, sound.Kind.IsMusic);
        var packed = SoundCodec.Encode(recorded.Samples, recorded.Channels, sound.Kind.BitsPerSecond);
        return (sound.Cue, recorded.Loop.End > 0 ? recorded with { Loop = LoopOf(recorded, packed) } : recorded, packed);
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
