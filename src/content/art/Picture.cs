using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>One picture that the builder can draw: its name, its size in layout units, and the drawing.</summary>
public sealed record Picture(string Name, int Width, int Height, Action<Ink> Draw)
{
    /// <summary>What stays unstretched at the left, top, right and bottom when the picture is drawn larger.</summary>
    public SKRectI Border { get; init; }

    /// <summary>An atlas keeps it apart, where it takes memory only once a player has come across one of its like, or fights.</summary>
    public bool IsSeldomSeen { get; init; }

    /// <summary>It is also shown larger than it is, so that players with a small window need all of its pixels, too.</summary>
    public bool IsForCloseUps { get; init; }

    /// <summary>Draws the picture at <paramref name="scale"/> times its size. The caller owns the bitmap.</summary>
    public SKBitmap Render(float scale = 2)
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale), SKColorType.Rgba8888,
            SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        Draw(new Ink(canvas));
        return bitmap;
    }
}
