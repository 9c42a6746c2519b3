using System.IO;
using System.IO.Compression;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>One sound to be made: its cue name, its kind, and the work that plays it.</summary>
internal sealed record PlannedSound(string Cue, SoundKind Kind, Func<Recorded> Play);

/// <summary>Some sounds that players get together.</summary>
internal sealed record SoundArchive(string List, string Name, Fingerprint Recipe, IReadOnlyList<PlannedSound> Sounds)
{
    private static readonly DateTimeOffset SameTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public string FileName => Name + ".cpk";

    /// <summary>A row of a property list.</summary>
    public string Property(bool isShipped) => string.Join(',', [Name, FileName, Name, Name, isShipped ? "true" : "false", .. Sounds.Select(sound => sound.Cue)]);

    /// <summary>Plays, levels, packs and checks all sounds. Nothing comes of an archive in which one is not right.</summary>
    public byte[] Make(ContentProblems problems)
    {
        var sheet = new CueSheetWriter();
        var isRight = true;
        foreach (var (sound, recorded, packed) in Sounds.AsParallel().AsOrdered().Select(Pack))
        {
            var length = recorded.Samples.Length / recorded.Channels;
            sheet.Add(sound.Cue, packed, recorded.Channels, length, recorded.Loop);
            foreach (var problem in SoundCheck.Check(sound.Kind, recorded, packed))
            {
                lock (problems) problems.Add(new ContentProblem(Name, 1, sound.Cue, problem));
                isRight = false;
            }
        }
        return isRight ? Zip((Name + ".cue", sheet.CueFile), (Name + ".wave", sheet.WaveFile)) : [];
    }

    private static (PlannedSound, Recorded, byte[]) Pack(PlannedSound sound)
    {
        var recorded = sound.Play();
        Loudness.Bring(recorded.Samples, recorded.Channels, sound.Kind.Loudness, sound.Kind.IsMusic);
        return (sound, recorded, SoundCodec.Encode(recorded.Samples, recorded.Channels, sound.Kind.BitsPerSecond));
    }

    /// <summary>The files are packed already, so they are only stored.</summary>
    public static byte[] Zip(params IEnumerable<(string Name, byte[] Content)> files)
    {
        using var result = new MemoryStream();
        using (var archive = new ZipArchive(result, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in files)
            {
                var entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = SameTime;
                using var stream = entry.Open();
                stream.Write(content);
            }
        }
        return result.ToArray();
    }
}
