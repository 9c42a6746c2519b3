using System.IO;

namespace ONYR.Engine;

/// <summary>
/// Where a running game keeps its files. Each client on a machine has folders of its own;
/// a world that was given none uses a temporary one, which goes with it.
/// </summary>
public sealed class Folders : IDisposable
{
    private string? temporary;
    private string? data, cache;

    public static Folders Current => World.State<Folders>();

    /// <summary>Files that last: preferences, databases, downloads.</summary>
    public string Data { get => Make(data ??= Path.Combine(Temporary, "data")); set => data = value; }

    /// <summary>
    /// Where the copy of the preferences lies, when that isn't beside them: who deletes the large data, or has only the rest, keeps the
    /// account.
    /// </summary>
    public string? Copies { get; set; }

    /// <summary>Files that may disappear between two runs.</summary>
    public string Cache { get => Make(cache ??= Path.Combine(Temporary, "cache")); set => cache = value; }

    /// <summary>Read-only files that came with the program.</summary>
    public string Shipped { get; set; } = FindShipped();

    private string Temporary => temporary ??= Directory.CreateTempSubdirectory("onyr-").FullName;

    /// <summary>Beside the program; when it runs from its sources, what the content builder made there.</summary>
    private static string FindShipped()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "Assets");
        if (Directory.Exists(beside)) return beside;
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
            if (Path.Combine(above.FullName, "artifacts", "content", "Assets") is var built && Directory.Exists(built)) return built;
        return beside;
    }

    /// <summary>On a network's drive the system knows by itself that a folder is there, but asks the drive whenever one is made.</summary>
    public static string Make(string folder)
    {
        if (!Directory.Exists(folder)) Directory.CreateDirectory(folder);
        return folder;
    }

    public void Dispose()
    {
        if (temporary is not null) Directory.Delete(temporary, recursive: true);
    }
}
