namespace ONYR.Engine;

/// <summary>The edges of a sprite that keep their size when it is stretched, in pixels of the atlas.</summary>
public readonly record struct Border(int Left, int Bottom, int Right, int Top)
{
    public bool IsEmpty => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}

/// <summary>A named piece of an atlas, in pixels from the top left of its sheet.</summary>
public sealed record AtlasSprite(string Name, int X, int Y, int Width, int Height, Border Border = default)
{
    /// <summary>Which of the atlas's textures it lies on.</summary>
    public int Sheet { get; init; }

    /// <summary>Its size on the screen when it is not stretched.</summary>
    public Vector2 LayoutSize => new Vector2(Width, Height) / GameScreen.PicturePixelsPerUnit;

    /// <summary>The part of its sheet's texture that it covers.</summary>
    public Rect Within(Texture texture)
    {
        var texel = new Vector2(1f / texture.Width, 1f / texture.Height);
        return new(X * texel.X, 1 - (Y + Height) * texel.Y, Width * texel.X, Height * texel.Y);
    }
}
