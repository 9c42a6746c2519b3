using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// The pixels of a picture's file on their way to the card. They can be unpacked again at any time. They lie outside the collector's
/// memory, which would keep the room of large pictures long after they are gone.
/// </summary>
internal sealed unsafe class WaitingPixels(int length, Func<nint, bool> unpack)
{
    private void* place;

    static WaitingPixels() => SystemMemory.KeepLargeBlocksApart();

    /// <summary>Valid until they are freed.</summary>
    public ReadOnlySpan<byte> Span
    {
        get
        {
            if (place is null) Unpack();
            return new(place, length);
        }
    }

    /// <summary>False when the file is damaged.</summary>
    public bool Unpack()
    {
        place = NativeMemory.Alloc((nuint)length);
        return unpack((nint)place);
    }

    public void Free()
    {
        NativeMemory.Free(place);
        place = null;
    }

    ~WaitingPixels() => Free();
}
