using System.IO;
using System.IO.Compression;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>An archive to be made, with the list that tells players of it and what decides its content.</summary>
internal abstract record PlannedArchive(string List, string Name, Fingerprint Recipe)
{
    private static readonly DateTimeOffset SameTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public string FileName => Name + ".cpk";

    /// <summary>
    /// Its row in the property list: the name of its data, its file, its cue sheet and that one's files, whether it ships with the
    /// program, and then the cues. A film has no cue sheet.
    /// </summary>
    public virtual string Property(bool isShipped) => $"{Name}.film,{FileName},,,{(isShipped ? "true" : "false")}";

    public abstract byte[] Make();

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
