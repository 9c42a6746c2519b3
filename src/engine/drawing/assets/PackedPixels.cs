using System.Buffers.Binary;
using System.IO;
using System.IO.Compression;

namespace ONYR.Engine;

/// <summary>
/// The form of pictures in packages: the pixels as they are drawn, compressed in bands of rows that are read side by side.
/// It is smaller than a PNG and read in a fraction of its time.
/// </summary>
public static class PackedPixels
{
    private const int BandBytes = 1 << 21, Quality = 3, Window = 22;

    private static ReadOnlySpan<byte> closeUp => "NEAR"u8;

    /// <summary>Takes rows from the top, 4 bytes a pixel in the order R, G, B, A with premultiplied alpha.</summary>
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("PIX1"u8);
        writer.Write(width);
        writer.Write(height);
        var band = new byte[BrotliEncoder.GetMaxCompressedLength(BandLength(width))];
        for (; pixels.Length > 0; pixels = pixels[Math.Min(BandLength(width), pixels.Length)..])
        {
            BrotliEncoder.TryCompress(pixels[..Math.Min(BandLength(width), pixels.Length)], band, out var length, Quality, Window);
            writer.Write(length);
            writer.Write(band, 0, length);
        }
        writer.Flush();
        return file.ToArray();
    }

    /// <summary>Marks the file of a picture that is also shown larger than it is, for which small windows need all of its pixels.</summary>
    public static byte[] ForCloseUps(byte[] file) => [.. closeUp, .. file];

    /// <summary>Reads this form, and the usual picture files too, but unpacks nothing yet. Null when it is no such file.</summary>
    public static TextureData? Read(ReadOnlyMemory<byte> file)
    {
        if (file.Span.StartsWith(closeUp)) return ReadWhole(file[closeUp.Length..]);
        var picture = ReadWhole(file);
        picture?.FitsScreen = true;
        return picture;
    }

    private static TextureData? ReadWhole(ReadOnlyMemory<byte> file)
    {
        if (!file.Span.StartsWith("PIX1"u8)) return TextureData.Decode(file, waits: true);
        var (width, height) = (Number(4), Number(8));
        var bands = new List<(int At, int Length)>();
        for (var at = 12; at < file.Length; at += 4 + bands[^1].Length)
        {
            bands.Add((at + 4, Number(at)));
            if (bands[^1].Length <= 0 || at + 4 + bands[^1].Length > file.Length) return null;
        }
        var (band, size) = (BandLength(width), checked(width * height * 4));
        return bands.Count != (size + band - 1) / band ? null : TextureData.Read(width, height, target =>
        {
            var isWhole = true;
            SharedWork.Do(bands.Count, i =>
            {
                Span<byte> rows;
                unsafe { rows = new((byte*)target + i * band, Math.Min(band, size - i * band)); }
                if (!BrotliDecoder.TryDecompress(file.Span.Slice(bands[i].At, bands[i].Length), rows, out var length)
                    || length != rows.Length) isWhole = false;
            });
            return isWhole;
        }, waits: true);

        int Number(int at) => BinaryPrimitives.ReadInt32LittleEndian(file.Span[at..]);
    }

    /// <summary>Whole rows of about two megabytes.</summary>
    private static int BandLength(int width) => Math.Max(1, BandBytes / (width * 4)) * width * 4;
}
