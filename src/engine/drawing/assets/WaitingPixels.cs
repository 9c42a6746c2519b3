using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// The pixels of a picture's file on their way to the card, halved as often as the window allows. They can be unpacked again at any time.
/// They lie outside the collector's memory, which would keep the room of large pictures long after they are gone.
/// </summary>
internal sealed unsafe class WaitingPixels(int width, int height, Func<nint, bool> unpack)
{
    private void* place;
    private int halvings;

    public bool IsUnpacked => place is not null;

    /// <summary>Null while it was never unpacked, and for tiny pictures.</summary>
    public FilledCells? Filled { get; private set; }

    private int Length => LengthAfter(halvings);

    /// <summary>Valid until they are freed or halved otherwise.</summary>
    public ReadOnlySpan<byte> Halved(int times)
    {
        // Packages were checked when they arrived. A file that fails only now is shown as far as it could be read.
        if (place is null || halvings > times) Unpack();
        for (; halvings < times; halvings++)
        {
            var smaller = NativeMemory.Alloc((nuint)LengthAfter(halvings + 1));
            SmallerLevels.Halve((byte*)place, width >> halvings, height >> halvings, (byte*)smaller, width >> halvings + 1,
                height >> halvings + 1);
            NativeMemory.Free(place);
            place = smaller;
        }
        return new(place, Length);
    }

    public byte[] Copy()
    {
        var copy = new byte[LengthAfter(0)];
        fixed (byte* target = copy) unpack((nint)target);
        return copy;
    }

    /// <summary>False when the file is damaged.</summary>
    public bool Unpack()
    {
        Free();
        place = NativeMemory.Alloc((nuint)Length);
        var isWhole = unpack((nint)place);
        if (width >= FilledCells.Side) Filled ??= new(new(place, width * height), width, height);
        return isWhole;
    }

    public void Free()
    {
        NativeMemory.Free(place);
        place = null;
        halvings = 0;
    }

    ~WaitingPixels() => Free();

    private int LengthAfter(int times) => checked((width >> times) * (height >> times) * 4);
}
