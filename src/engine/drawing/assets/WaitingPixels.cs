using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// The pixels of a picture's file on their way to the card. They can be unpacked again at any time. They lie outside the collector's
/// memory, which would keep the room of large pictures long after they are gone. While the window opens, the game may read them on one
/// thread when another has just handed them to the card.
/// </summary>
internal sealed unsafe class WaitingPixels(int length, Func<nint, bool> unpack)
{
    private void* place;

    private readonly Lock access = new();

    /// <summary>Valid until they are freed.</summary>
    public ReadOnlySpan<byte> Span
    {
        get
        {
            lock (access)
            {
                if (place is null) Unpack();
                return new(place, length);
            }
        }
    }

    public byte[] Copy()
    {
        lock (access) return Span.ToArray();
    }

    /// <summary>False when the file is damaged.</summary>
    public bool Unpack()
    {
        place = SystemMemory.Take(length);
        return unpack((nint)place);
    }

    public void Free()
    {
        lock (access)
        {
            SystemMemory.Return(place, length);
            place = null;
        }
    }

    ~WaitingPixels() => Free();
}
