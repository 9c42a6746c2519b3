using System.IO;

namespace ONYR.Engine;

/// <summary>Keeps a folder for one process. The system lifts the lock when the process ends, also when it is killed.</summary>
public static class FolderLock
{
    /// <summary>How Windows, Linux and macOS number it that another process holds a file.</summary>
    private static readonly int[] held = [unchecked((int)0x80070020), 11, 35];

    /// <summary>
    /// Locks a folder until the result is disposed; null when another process holds the lock. A folder that can't be written fails.
    /// </summary>
    public static IDisposable? Take(string folder)
    {
        OwnersOnly.MakeFolder(folder);
        try { return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (held.Contains(e.HResult)) { return null; }
    }
}
