using System.IO;

namespace ONYR.Engine;

/// <summary>Keeps a folder for one process. The system lifts the lock when the process ends, also when it is killed.</summary>
public static class FolderLock
{
    /// <summary>Locks a folder until the result is disposed; null when another process holds the lock.</summary>
    public static IDisposable? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try { return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) when (File.Exists(Path.Combine(folder, "lock"))) { return null; }
    }
}
