using SkiaSharp;

namespace ONYR.Engine;

/// <summary>A character as drawn into a texture. Offset and size are in pixels; the offset leads from the pen to the bottom left.</summary>
internal readonly record struct GlyphPicture(Texture? Page, Rect Uv, Vector2 Offset, Vector2 Size);

/// <summary>Draws characters into textures when they are first needed, and takes a further texture when one is full.</summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int PageSize = 2048;

    private readonly record struct Key(SKTypeface Typeface, ushort Id, int Size, int Outline);

    private readonly Dictionary<Key, GlyphPicture> pictures = [];
    private readonly List<Texture> pages = [];
    private int x, y, rowHeight;
    private int seenLooks;
    private int mostPages = 4;

    /// <summary>
    /// Starts anew when the window has another size, or when many sizes of text have come and gone. Call it between frames.
    /// </summary>
    public void Trim()
    {
        var looks = World.State<Looks>();
        if (pages.Count > mostPages)
        {
            // Should the present screens alone need so much room, they get it the next time.
            mostPages = pages.Count;
            looks.Changed();
        }
        if (seenLooks == looks.Version) return;
        seenLooks = looks.Version;
        StartAnew();
    }

    /// <summary>The first page stays, empty.</summary>
    private void StartAnew()
    {
        var used = pages.Count > 1 ? PageSize : Math.Min(PageSize, y + rowHeight);
        pictures.Clear();
        (x, y, rowHeight) = (0, 0, 0);
        if (pages.Count == 0) return;
        foreach (var page in pages.Skip(1)) page.DestroyNow();
        pages.RemoveRange(1, pages.Count - 1);
        // What has never been written takes no memory.
        Array.Clear(pages[0].Data.Pixels, 0, used * PageSize);
        pages[0].Data.Changed(0, used);
    }

    public void Dispose()
    {
        foreach (var page in pages) page.DestroyNow();
        pages.Clear();
        pictures.Clear();
    }

    /// <summary>The character at a size in pixels, drawn bolder by an outline of the given thickness.</summary>
    public GlyphPicture Find(in Glyph glyph, float pixelSize, float outline)
    {
        if (glyph.Typeface is null || glyph.IsBlank) return default;
        var key = new Key(glyph.Typeface, glyph.Id, (int)MathF.Round(pixelSize * 16), (int)MathF.Round(outline * 16));
        if (!pictures.TryGetValue(key, out var picture)) pictures.Add(key, picture = Draw(glyph, pixelSize, outline));
        return picture;
    }

    private GlyphPicture Draw(in Glyph glyph, float pixelSize, float outline)
    {
        using var font = new SKFont(glyph.Typeface, pixelSize) { Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(glyph.Id);
        if (path is null || path.IsEmpty) return default;
        var bounds = path.Bounds;
        bounds.Inflate(outline + 1, outline + 1);
        var (left, top) = ((int)MathF.Floor(bounds.Left), (int)MathF.Floor(bounds.Top));
        var (width, height) = ((int)MathF.Ceiling(bounds.Right) - left, (int)MathF.Ceiling(bounds.Bottom) - top);
        if (width > PageSize || height > PageSize) return default;
        var page = MakeRoom(width, height);
        Draw(path, page.Data, x - left, y - top, outline);
        var place = new Rect((float)x / PageSize, 1 - (float)(y + height) / PageSize, (float)width / PageSize, (float)height / PageSize);
        x += width;
        return new GlyphPicture(page, place, new(left, -(top + height)), new(width, height));
    }

    private Texture MakeRoom(int width, int height)
    {
        if (x + width > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (pages.Count == 0 || y + height > PageSize)
        {
            pages.Add(new Texture(new TextureData(PageSize, PageSize, isMask: true), "Text"));
            (x, y, rowHeight) = (0, 0, 0);
        }
        rowHeight = Math.Max(rowHeight, height);
        return pages[^1];
    }

    private void Draw(SKPath path, TextureData page, int penX, int penY, float outline)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = outline * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        unsafe
        {
            fixed (byte* pixels = page.Pixels)
            {
                using var surface = SKSurface.Create(new SKImageInfo(PageSize, PageSize, SKColorType.Alpha8, SKAlphaType.Premul),
                    (nint)pixels, PageSize);
                surface.Canvas.Translate(penX, penY);
                surface.Canvas.DrawPath(path, paint);
                surface.Flush();
            }
        }
        // The card looks at a row beyond where letters end, and has nothing certain there until it is told.
        page.Changed(y, Math.Min(PageSize, y + rowHeight + 1));
    }
}
