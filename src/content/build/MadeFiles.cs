using System.Collections.Concurrent;
using System.IO;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// Results of earlier builds by their fingerprint, so that only what changed is made again.
/// Several builds may use one folder at once: files appear whole, and only those that nobody has used for long are deleted.
/// </summary>
public sealed class MadeFiles(string folder)
{
    private static readonly TimeSpan keptUnused = TimeSpan.FromDays(14);
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    // Two packages may hold the same part: it is made once.
    private readonly ConcurrentDictionary<string, Lazy<byte[]>> results = new();
    private int made;

    /// <summary>The one cache of this machine's user, which all checkouts share. <c>ONYR_CONTENT_CACHE</c> moves it.</summary>
    public static string SharedFolder => Variable("ONYR_CONTENT_CACHE") ?? Path.Combine(UserCache, "content");

    /// <summary>How many results had to be made in this build.</summary>
    public int MadeCount => made;

    /// <summary>The machine's time, which files have, too.</summary>
    private static DateTime Now => TimeProvider.System.GetUtcNow().UtcDateTime;

    /// <summary>Windows has one place for caches and for what players must keep, and "onyr" would be the game's own folder there.</summary>
    private static string UserCache =>
        OperatingSystem.IsWindows() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "OnyrBuild")
        : OperatingSystem.IsMacOS() ? Path.Combine(Home, "Library", "Caches", "onyr")
        : Path.Combine(Variable("XDG_CACHE_HOME") ?? Path.Combine(Home, ".cache"), "onyr");

    private static string Home =>
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) is { Length: > 0 } home ? home : Path.GetTempPath();

    public byte[] Get(string fingerprint, Func<byte[]> make) =>
        results.GetOrAdd(fingerprint, _ => new(() => ReadOrMake(fingerprint, make))).Value;

    /// <summary>Marks a result as in use without reading it.</summary>
    public void Keep(string fingerprint)
    {
        var file = new FileInfo(Path.Combine(folder, fingerprint));
        if (file.Exists && Now - file.LastWriteTimeUtc > day) IfPossible(() => file.LastWriteTimeUtc = Now);
    }

    /// <summary>Deletes what no build has used for two weeks.</summary>
    public void DropOld()
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.Exists && Now - file.LastWriteTimeUtc > keptUnused) IfPossible(file.Delete);
    }

    /// <summary>A folder that can only be read, as some build machines have it, still serves.</summary>
    private static void IfPossible(Action work)
    {
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Leaves a file alone that already has the content; a broken build leaves none half written.</summary>
    public static void Write(string file, byte[] content)
    {
        if (File.Exists(file) && new FileInfo(file).Length == content.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(content))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var half = $"{file}.{Guid.NewGuid():N}.half";
        try
        {
            File.WriteAllBytes(half, content);
            SafeFile.Replace(half, file);
        }
        finally { File.Delete(half); }
    }

    private byte[] ReadOrMake(string fingerprint, Func<byte[]> make)
    {
        var file = Path.Combine(folder, fingerprint);
        byte[] content = [];
        Keep(fingerprint);
        // Another build may drop it just now.
        if (File.Exists(file)) IfPossible(() => content = File.ReadAllBytes(file));
        // A power cut may leave an empty one.
        if (content.Length > 0) return content;
        content = make();
        // Nothing came of it: the problems say why, and the next build tries again.
        if (content.Length == 0) return content;
        System.Threading.Interlocked.Increment(ref made);
        IfPossible(() => Write(file, content));
        return content;
    }

    private static string? Variable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
