using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ONYR.Engine;

/// <summary>
/// The ever halved copies of a picture, from which the card draws it smaller. All processors make them together: a system that
/// draws without a card takes many times as long.
/// </summary>
internal sealed unsafe class SmallerLevels
{
    private const int BandRows = 32;

    /// <summary>So many pixels are worth more than one thread: fewer are done before another has woken up.</summary>
    private const int WorthSharing = 1 << 16;

    /// <summary>New memory is slow on its first use. Pictures that follow one another share this.</summary>
    private byte* room;
    private int length;
    private bool isUsed;

    public delegate void Use(int level, int width, int height, void* pixels);

    /// <summary>Takes rows from the top, 4 bytes a pixel, and gives them from the bottom, as the card wants them.</summary>
    public void Make(ReadOnlySpan<byte> picture, int width, int height, Use use)
    {
        var needed = 0;
        for (var size = (Width: width, Height: height); size != (1, 1);) needed += Length(size = Halved(size.Width, size.Height));
        if (needed > length)
        {
            NativeMemory.Free(room);
            room = (byte*)NativeMemory.Alloc((nuint)(length = needed));
        }
        isUsed = true;
        fixed (byte* pixels = picture)
        {
            byte* source = pixels, target = room;
            var isFromTop = true;
            for (var level = 1; width > 1 || height > 1; level++)
            {
                var smaller = Halved(width, height);
                Halve(source, width, height, target, smaller.Width, smaller.Height, isFromTop);
                (width, height) = smaller;
                use(level, width, height, target);
                source = target;
                target += Length(smaller);
                isFromTop = false;
            }
        }
    }

    private static (int Width, int Height) Halved(int width, int height) => (Math.Max(1, width / 2), Math.Max(1, height / 2));
    private static int Length((int Width, int Height) size) => size.Width * size.Height * 4;

    /// <summary>Call it now and then: what no picture has needed since the last time is given back.</summary>
    public void Tidy()
    {
        if (!isUsed) Free();
        isUsed = false;
    }

    ~SmallerLevels() => Free();

    private void Free()
    {
        NativeMemory.Free(room);
        room = null;
        length = 0;
    }

    /// <param name="turns">The target's rows begin at the other end.</param>
    public static void Halve(byte* source, int width, int height, byte* target, int targetWidth, int targetHeight, bool turns = false)
    {
        if (targetWidth * targetHeight < WorthSharing) Rows(0, targetHeight);
        else SharedWork.Do((targetHeight + BandRows - 1) / BandRows, band =>
            Rows(band * BandRows, Math.Min(targetHeight, (band + 1) * BandRows)));

        void Rows(int first, int end)
        {
            for (var row = first; row < end; row++)
                HalveRow(Row(row * 2), Row(Math.Min(row * 2 + 1, height - 1)), width, target + row * targetWidth * 4, targetWidth);
        }

        byte* Row(int row) => source + (turns ? height - 1 - row : row) * width * 4;
    }

    /// <summary>Each pixel is the mean of four. Fast from the start: most pictures come before code is usually compiled well.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void HalveRow(byte* one, byte* other, int width, byte* target, int targetWidth)
    {
        var x = 0;
        // Two at a time.
        for (; x + 2 <= targetWidth && x * 2 + 4 <= width; x += 2)
        {
            var (oneLeft, oneRight) = Vector128.Widen(Vector128.Load(one + x * 8));
            var (otherLeft, otherRight) = Vector128.Widen(Vector128.Load(other + x * 8));
            var (left, right) = (oneLeft + otherLeft, oneRight + otherRight);
            var sum = Vector128.Create(left.GetLower(), right.GetLower()) + Vector128.Create(left.GetUpper(), right.GetUpper());
            var mean = (sum + Vector128.Create((ushort)2)) >> 2;
            Vector128.Narrow(mean, mean).GetLower().Store(target + x * 4);
        }
        for (; x < targetWidth; x++)
        {
            var next = Math.Min(x * 2 + 1, width - 1) * 4;
            for (var part = 0; part < 4; part++)
                target[x * 4 + part] = (byte)((one[x * 8 + part] + one[next + part] + other[x * 8 + part] + other[next + part] + 2) >> 2);
        }
    }
}
