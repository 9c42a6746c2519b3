using System.Threading;
using SkiaSharp;

namespace ONYR.Engine;

/// <summary>
/// The pixels behind texture handles: 4 bytes each in the order R, G, B, A with premultiplied alpha, or 1 byte for a mask; rows from the
/// top. Counted: it ends with its last handle. It may be decoded on any thread.
/// </summary>
public sealed class TextureData : IShared
{
    /// <summary>Pictures of fewer bytes would save little, and many of them are shown larger than they are.</summary>
    private const int WorthHalving = 5_000_000;

    private readonly WaitingPixels? waiting;
    private byte[]? pixels;
    private int users;
    private bool wasUsed;

    public TextureData(int width, int height, byte[]? pixels = null, bool isMask = false)
    {
        (Width, Height, IsMask) = (width, height, isMask);
        this.pixels = pixels ??= new byte[width * height * BytesPerPixel];
        if (pixels.Length != width * height * BytesPerPixel)
            throw new ArgumentException($"{pixels.Length} bytes don't make {width} x {height} pixels.");
    }

    private TextureData(int width, int height, WaitingPixels waiting) => (Width, Height, this.waiting) = (width, height, waiting);

    public int Width { get; }
    public int Height { get; }

    /// <summary>One byte a pixel, read as white of that opacity.</summary>
    public bool IsMask { get; }
    public int BytesPerPixel => IsMask ? 1 : 4;

    /// <summary>The pixels, for code that reads or changes them. Pictures that are only drawn don't keep them in memory.</summary>
    public byte[] Pixels => pixels ??= waiting!.Copy();

    /// <summary>
    /// Null where it isn't known, as for pictures that code draws. Who asks is about to draw the picture, which then unpacks.
    /// </summary>
    internal FilledCells? Filled
    {
        get
        {
            if (Version > 0 || waiting is null) return null;
            if (waiting.Filled is null && !SystemMemory.IsForTests)
                lock (Access)
                    if (!waiting.IsUnpacked && !IsOnCard) waiting.Unpack();
            return waiting.Filled;
        }
    }

    /// <summary>It is shown no larger than it is, so that a small window doesn't need all of its pixels.</summary>
    internal bool FitsScreen { get; set; }

    /// <summary>How often it can be halved and still has a pixel for each that a screen of this height shows of it.</summary>
    internal int HalvingsFor(int screenHeight) => FitsScreen && Version == 0 && Width * Height * 4 > WorthHalving
        ? BitOperations.Log2((uint)Math.Max(1, GameScreen.Height / screenHeight)) : 0;

    /// <summary>Valid while the caller holds <see cref="Access"/>.</summary>
    internal ReadOnlySpan<byte> PixelsForCard(int halvings)
    {
        IsResting = false;
        return pixels is not null && halvings == 0 ? pixels : waiting!.Halved(halvings);
    }

    /// <summary>Nobody sees the picture for a while, so the card gives it up, too.</summary>
    internal bool IsResting { get; private set; }

    /// <summary>The card has taken all of it at least once, and nobody has put it to rest since.</summary>
    internal bool IsOnCard { get; private set; }

    /// <param name="evenIfSeen">The card gives it up, too.</param>
    internal void Rest(bool evenIfSeen)
    {
        if (waiting is null || pixels is not null || IsOnCard && !evenIfSeen) return;
        lock (Access)
        {
            waiting.Free();
            (IsResting, IsOnCard) = (true, false);
        }
    }

    /// <summary>One thread prepares the pixels, another hands them to the card.</summary>
    internal Lock Access { get; } = new();

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>True when the last handle is gone. A load that was under way then may still bring a new one.</summary>
    public bool IsFreed => wasUsed && Volatile.Read(ref users) == 0;

    IEnumerable<TextureData> IShared.Pictures => [this];

    /// <summary>The rows, from the top, that changed since the card last took them.</summary>
    internal (int First, int End) ChangedRows { get; set; }

    public void Changed() => Changed(0, Height);

    public void Changed(int firstRow, int endRow)
    {
        var (first, end) = ChangedRows;
        ChangedRows = first == end ? (firstRow, endRow) : (Math.Min(first, firstRow), Math.Max(end, endRow));
        Version++;
    }

    /// <summary>The card has everything.</summary>
    internal void Uploaded()
    {
        (ChangedRows, IsOnCard) = (default, true);
        waiting?.Free();
    }

    /// <summary>Spares the thread that draws this work.</summary>
    /// <param name="again">Also when the card has taken the pixels already.</param>
    internal void Halve(int screenHeight, bool again)
    {
        lock (Access)
        {
            if (!IsFreed && (again || IsResting || waiting is { IsUnpacked: true })) PixelsForCard(HalvingsFor(screenHeight));
            if (IsFreed) waiting?.Free();
        }
    }

    internal void AddUser()
    {
        Interlocked.Increment(ref users);
        wasUsed = true;
    }

    internal void RemoveUser()
    {
        if (Interlocked.Decrement(ref users) > 0 || waiting is null) return;
        // Another thread may be unpacking it and then frees it itself: no frame waits for what nobody wants any more. Nor does this go to
        // a further thread: the last handle may be gone by a collection, which frees the pixels, too.
        if (!Access.TryEnter()) return;
        try { waiting.Free(); }
        finally { Access.Exit(); }
    }

    /// <summary>Reads a PNG, JPEG or WebP picture; null when it is not one.</summary>
    /// <param name="waits">Unpacks it not before the pixels are needed.</param>
    public static TextureData? Decode(ReadOnlyMemory<byte> file, bool waits = false)
    {
        using var codec = Open();
        if (codec is null) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return Read(info.Width, info.Height, target =>
        {
            using var again = Open();
            return again!.GetPixels(info, target) is SKCodecResult.Success or SKCodecResult.IncompleteInput;
        }, waits);

        SKCodec? Open() => SKCodec.Create(SKData.CreateCopy(file.Span));
    }

    /// <summary>A picture that is unpacked into the given place, now and whenever it is needed again; null when that fails.</summary>
    internal static TextureData? Read(int width, int height, Func<nint, bool> unpack, bool waits)
    {
        var waiting = new WaitingPixels(width, height, unpack);
        return waits || SystemMemory.IsForTests || waiting.Unpack() ? new TextureData(width, height, waiting) { IsResting = waits } : null;
    }

    /// <summary>The picture as a PNG file. It is packed quickly rather than well.</summary>
    public byte[] Encode()
    {
        var info = new SKImageInfo(Width, Height, IsMask ? SKColorType.Alpha8 : SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* pixels = Pixels)
            {
                using var pixmap = new SKPixmap(info, (nint)pixels);
                using var file = pixmap.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1));
                return file!.ToArray();
            }
        }
    }
}
