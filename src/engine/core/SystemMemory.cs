using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>Gives memory back to the system that was needed for a moment only.</summary>
internal static unsafe class SystemMemory
{
    private const int MmapThreshold = -3;

    private static readonly nint trim = Find("malloc_trim");

    /// <summary>
    /// Linux's allocator soon puts large blocks among the small ones, where their room stays taken when they are gone. From here on
    /// each gets a place of its own. Call it before the first large block is freed.
    /// </summary>
    public static void KeepLargeBlocksApart()
    {
        if (Find("mallopt") is not 0 and var set) ((delegate* unmanaged<int, int, int>)set)(MmapThreshold, 1 << 18);
    }

    /// <summary>
    /// The process runs many games that draw nothing. Pictures then stay packed until their pixels are asked for,
    /// and no game makes all the others wait for a garbage collection.
    /// </summary>
    internal static bool IsForTests { get; } = AppContext.TryGetSwitch("Onyr.ManyWindowlessGames", out var isOn) && isOn;

    /// <summary>Runs a garbage collection in the background and returns freed memory to the system.</summary>
    public static void Collect()
    {
        if (IsForTests) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        if (trim != 0) ((delegate* unmanaged<nint, int>)trim)(0);
    }

    /// <summary>Nothing on systems that have another allocator.</summary>
    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, function, out var found) ? found : 0;
}
