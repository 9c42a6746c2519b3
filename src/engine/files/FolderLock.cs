using System.IO;
using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// Keeps a folder for one process, and waits for files that another one keeps. The system lifts a lock when its process ends, also when that
/// is killed.
/// </summary>
public static class FolderLock
{
    /// <summary>How Windows, Linux and macOS number it that another process holds a file.</summary>
    private static readonly int[] held = [unchecked((int)0x80070020), 11, 35];

    /// <summary>Windows calls a window dead that stands for longer.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Locks a folder until the result is disposed; null when another process holds the lock. A folder that can't be written fails.
    /// </summary>
    public static IDisposable? Take(string folder)
    {
        OwnersOnly.MakeFolder(folder);
        try { return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (IsHeld(e)) { return null; }
    }

    /// <summary>
    /// Does something with a file, and tries again for some seconds while another process holds it, as synchronised folders and virus
    /// scanners do for a moment. The thread stands meanwhile: that is better than a file that is lost.
    /// </summary>
    public static void Await(Action work)
    {
        if (!SpinWait.SpinUntil(IsDone, patience)) work();

        bool IsDone()
        {
            try { work(); }
            catch (Exception e) when (IsHeld(e)) { return false; }
            return true;
        }
    }

    /// <summary>Windows denies the access when it should replace a file that somebody reads.</summary>
    internal static bool IsHeld(Exception e) =>
        held.Contains(e.HResult) || OperatingSystem.IsWindows() && e is UnauthorizedAccessException;
}
