using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// Memory for pictures. On Linux it is taken in large pieces and given back at once: page by page, as a program usually gets it,
/// taking it costs many times as much as filling it.
/// </summary>
internal static unsafe class SystemMemory
{
    // The system's own numbers for mallopt, madvise and mmap.
    private const int TrimThreshold = -1, MmapThreshold = -3, NotNeeded = 4, LargePages = 14;
    private const int ReadWrite = 3, PrivateAnonymousFilled = 0x8022;

    /// <summary>The largest block that Linux's allocator keeps among the others, and how many of them the game starts with.</summary>
    private const int LargestKept = 1 << 25, Kept = 6;

    /// <summary>
    /// What it may keep for each thread that has freed it. By itself it learns to keep as much as the unpacking of a picture takes, and
    /// dozens of threads do that.
    /// </summary>
    private const int KeptForThread = 1 << 17;

    private const nuint Page = 4096;

    /// <summary>Bytes that the collector's memory only grows beyond in a fight, a download or the like.</summary>
    private const long MuchWork = 1 << 26;

    private static readonly nint trim = Find("malloc_trim"), map = Find("mmap"), unmap = Find("munmap");

    static SystemMemory()
    {
        if (!IsForTests && Find("mallopt") is not 0 and var option)
            ((delegate* unmanaged<int, int, int>)option)(TrimThreshold, KeptForThread);
    }

    /// <summary>
    /// Without a graphics card all textures lie in the program's memory. This makes room for them in pages of two megabytes, which take
    /// nothing until they are used. Call it on the thread that draws, before there is a window.
    /// </summary>
    public static void MakeRoomForTextures()
    {
        if (IsForTests || Find("mallopt") is not (not 0 and var option) || Find("madvise") is not (not 0 and var advise)) return;
        ((delegate* unmanaged<int, int, int>)option)(MmapThreshold, LargestKept);
        var blocks = stackalloc void*[Kept];
        // Just less than what is mapped by itself.
        var length = (nuint)LargestKept - (1 << 16);
        for (var i = 0; i < Kept; i++) blocks[i] = NativeMemory.Alloc(length);
        for (var i = 0; i < Kept; i++)
            ((delegate* unmanaged<nuint, nuint, int, int>)advise)((nuint)blocks[i] + Page & ~(Page - 1), length - Page, LargePages);
        // Free room at the allocator's end would be returned. This stays behind it, too large for a gap elsewhere.
        NativeMemory.Alloc(1 << 20);
        for (var i = 0; i < Kept; i++) NativeMemory.Free(blocks[i]);
    }

    /// <summary>A block that is filled at once and soon returned.</summary>
    public static void* Take(int length)
    {
        if (map == 0 || IsForTests) return NativeMemory.Alloc((nuint)length);
        var place = ((delegate* unmanaged<void*, nuint, int, int, int, nint, void*>)map)(null, (nuint)length, ReadWrite,
            PrivateAnonymousFilled, -1, 0);
        return (nint)place != -1 ? place : throw new OutOfMemoryException();
    }

    public static void Return(void* place, int length)
    {
        if (map == 0 || IsForTests) NativeMemory.Free(place);
        else if (place is not null) ((delegate* unmanaged<void*, nuint, int>)unmap)(place, (nuint)length);
    }

    /// <summary>
    /// The process runs many games that draw nothing. Pictures then stay packed until their pixels are asked for,
    /// and no game makes all the others wait for a garbage collection.
    /// </summary>
    internal static bool IsForTests { get; } = AppContext.TryGetSwitch("Onyr.ManyWindowlessGames", out var isOn) && isOn;

    /// <summary>Runs a garbage collection and returns freed memory to the system.</summary>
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
        Trim();
    }

    /// <summary>Returns memory that the program has freed, but its allocator has kept.</summary>
    public static void Trim()
    {
        if (trim != 0) ((delegate* unmanaged<nint, int>)trim)(0);
    }

    /// <summary>
    /// Gives up a library's code. The system would keep it longer than all else that can be read from the disk again. What is called later
    /// comes back by itself.
    /// </summary>
    public static void Rest(string library)
    {
        if (Find("madvise") is not (not 0 and var advise)) return;
        foreach (var line in File.ReadLines("/proc/self/maps"))
        {
            // As in "7f5c0000-7f5d0000 r-xp 00000000 fe:01 1234 /usr/lib/name.so". Other parts may have been written to.
            if (!line.Contains(library) || line.Split('-', ' ') is not [var from, var to, "r", "xp", ..]) continue;
            var (start, end) = (nuint.Parse(from, NumberStyles.HexNumber), nuint.Parse(to, NumberStyles.HexNumber));
            ((delegate* unmanaged<nuint, nuint, int, int>)advise)(start, end - start, NotNeeded);
        }
    }

    /// <summary>Nothing on systems that have another allocator.</summary>
    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, function, out var found) ? found : 0;
}
