using System.Threading;
using SkiaSharp;

namespace ONYR.Engine;

/// <summary>
/// The pixels behind texture handles: 4 bytes each in the order R, G, B, A with premultiplied alpha, or 1 byte for a mask; rows from the top.
/// Counted: it ends with its last handle. It may be decoded on any thread.
/// </summary>
public sealed class TextureData : IShared
{
    private int users;

    public TextureData(int width, int height, byte[]? pixels = null, bool isMask = false)
    {
        (Width, Height, IsMask) = (width, height, isMask);
        Pixels = pixels ?? new byte[width * height * (isMask ? 1 : 4)];
        if (Pixels.Length != width * height * BytesPerPixel) throw new ArgumentException($"{Pixels.Length} bytes don't make {width} x {height} pixels.");
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>One byte a pixel, read as white of that opacity.</summary>
    public bool IsMask { get; }
    public int BytesPerPixel => IsMask ? 1 : 4;
    public byte[] Pixels { get; }

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>True when the last handle is gone.</summary>
    public bool IsFreed { get; private set; }

    /// <summary>The rows, from the top, that changed since the card last took them.</summary>
    internal (int First, int End) ChangedRows { get; set; }

    public void Changed() => Changed(0, Height);

    public void Changed(int firstRow, int endRow)
    {
        var (first, end) = ChangedRows;
        ChangedRows = first == end ? (firstRow, endRow) : (Math.Min(first, firstRow), Math.Max(end, endRow));
        Version++;
    }

    internal void AddUser() => Interlocked.Increment(ref users);

    internal void RemoveUser()
    {
        if (Interlocked.Decrement(ref users) == 0) IsFreed = true;
    }

    /// <summary>Reads a PNG, JPEG or WebP picture; none when it is not one.</summary>
    public static TextureData? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* target = pixels)
                if (codec.GetPixels(info, (nint)target) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) return null;
        }
        return new TextureData(info.Width, info.Height, pixels);
    }

    /// <summary>The picture as a PNG file.</summary>
    public byte[] Encode()
    {
        var info = new SKImageInfo(Width, Height, IsMask ? SKColorType.Alpha8 : SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* pixels = Pixels)
            {
                using var pixmap = new SKPixmap(info, (nint)pixels);
                using var file = pixmap.Encode(SKEncodedImageFormat.Png, 100);
                return file!.ToArray();
            }
        }
    }
}
