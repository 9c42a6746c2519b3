using System;
using System.Collections.Concurrent;
using System.IO;
using System.Linq;

namespace ONYR.Content.Build;

/// <summary>Results of earlier builds by their fingerprint, so that only what changed is made again.</summary>
public sealed class MadeFiles(string folder)
{
    // Two packages may hold the same part: it is made once.
    private readonly ConcurrentDictionary<string, Lazy<byte[]>?> used = new();
    private int made;

    /// <summary>How many results had to be made in this build.</summary>
    public int MadeCount => made;

    public byte[] Get(string fingerprint, Func<byte[]> make) =>
        used.AddOrUpdate(fingerprint, _ => new(() => ReadOrMake(fingerprint, make)), (_, known) => known ?? new(() => ReadOrMake(fingerprint, make)))!.Value;

    private byte[] ReadOrMake(string fingerprint, Func<byte[]> make)
    {
        var file = Path.Combine(folder, fingerprint);
        if (File.Exists(file)) return File.ReadAllBytes(file);
        var content = make();
        // Nothing came of it: the problems say why, and the next build tries again.
        if (content.Length == 0) return content;
        System.Threading.Interlocked.Increment(ref made);
        Write(file, content);
        return content;
    }

    /// <summary>Keeps a result for later builds without reading it.</summary>
    public void Keep(string fingerprint) => used.TryAdd(fingerprint, null);

    /// <summary>Deletes what this build did not use.</summary>
    public void DropOthers()
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder).Where(file => !used.ContainsKey(Path.GetFileName(file)))) File.Delete(file);
    }

    /// <summary>Leaves a file alone that already has the content; a broken build leaves none half written.</summary>
    public static void Write(string file, byte[] content)
    {
        if (File.Exists(file) && new FileInfo(file).Length == content.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(content)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var half = $"{file}.{Environment.ProcessId}.half";
        File.WriteAllBytes(half, content);
        File.Move(half, file, overwrite: true);
    }
}
