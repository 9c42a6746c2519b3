namespace ONYR.Engine;

/// <summary>Where the game's screen lies in the window, in pixels from the bottom left: as large as it fits, in the middle.</summary>
internal readonly record struct ScreenPlace(int X, int Y, int Width, int Height)
{
    public static ScreenPlace In(int windowWidth, int windowHeight)
    {
        var scale = Math.Min((float)windowWidth / GameScreen.Width, (float)windowHeight / GameScreen.Height);
        var (width, height) = (Math.Max(1, (int)MathF.Round(GameScreen.Width * scale)),
            Math.Max(1, (int)MathF.Round(GameScreen.Height * scale)));
        return new((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    /// <summary>The whole pixels of the window that show a region of the game's screen.</summary>
    public ScreenPlace Part(Rect region)
    {
        var scale = (float)Height / GameScreen.Height;
        var (left, bottom) = ((int)MathF.Round(region.X * scale), (int)MathF.Round(region.Y * scale));
        var (right, top) = ((int)MathF.Round(region.Right * scale), (int)MathF.Round(region.Top * scale));
        return new(X + left, Y + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }

    /// <summary>What lies in both.</summary>
    public ScreenPlace Shared(ScreenPlace other)
    {
        var (left, bottom) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new(left, bottom, Math.Max(0, Math.Min(X + Width, other.X + other.Width) - left),
            Math.Max(0, Math.Min(Y + Height, other.Y + other.Height) - bottom));
    }

    /// <summary>From pixels of the window to those of the game's screen.</summary>
    public Vector2 ToGame(Vector2 window) => (window - new Vector2(X, Y)) * GameScreen.Size / new Vector2(Width, Height);

    public Vector2 ToWindow(Vector2 game) => game * new Vector2(Width, Height) / GameScreen.Size + new Vector2(X, Y);
}
