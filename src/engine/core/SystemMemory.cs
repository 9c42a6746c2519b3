using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>Sees to it that memory which the game no longer needs goes back to the system.</summary>
internal static unsafe class SystemMemory
{
    /// <summary>The system's own number for mallopt.</summary>
    private const int TrimThreshold = -1;

    /// <summary>
    /// Bytes that Linux's allocator may keep for each thread that has freed them. By itself it learns to keep as much as the unpacking of
    /// a picture takes, and dozens of threads do that. At the home, without a graphics card, the game then holds 300 MB instead of 160.
    /// </summary>
    private const int KeptForThread = 1 << 17;

    /// <summary>Bytes that the collector's memory only grows beyond in a fight, a download or the like.</summary>
    private const long MuchWork = 1 << 26;

    static SystemMemory()
    {
        if (!IsForTests && OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out var option))
            ((delegate* unmanaged<int, int, int>)option)(TrimThreshold, KeptForThread);
    }

    /// <summary>
    /// The process runs many games that draw nothing. Pictures then stay packed until their pixels are asked for,
    /// and no game makes all the others wait for a garbage collection.
    /// </summary>
    internal static bool IsForTests { get; } = AppContext.TryGetSwitch("Onyr.ManyWindowlessGames", out var isOn) && isOn;

    /// <summary>Runs a garbage collection.</summary>
    /// <param name="mayWait">
    /// Nothing that the player sees moves. After much work, as a fight or a download, the game then stands for a moment: what lies
    /// scattered is pushed together, and the system gets all the room between.
    /// </param>
    public static void Collect(bool mayWait)
    {
        if (IsForTests) return;
        if (mayWait && GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes > MuchWork)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        else GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
