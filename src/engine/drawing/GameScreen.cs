namespace ONYR.Engine;

/// <summary>
/// The game's screen: always 1080 x 1920 pixels, counted from the bottom left, however large the window is.
/// Layout units have their origin in its middle.
/// </summary>
public static class GameScreen
{
    public const int Width = 1080;
    public const int Height = 1920;

    /// <summary>The screen is always upright.</summary>
    public const ScreenOrientation Orientation = ScreenOrientation.Portrait;

    /// <summary>Layout units across the screen.</summary>
    public const float LayoutWidth = 640;

    /// <summary>Layout units up the screen; content keeps to 960 of them but for what is pinned to an edge.</summary>
    public const float LayoutHeight = LayoutWidth * Height / Width;

    /// <summary>World units of one layout unit at the root: half the screen's height is 1.</summary>
    public const float WorldPerUnit = 2 / LayoutHeight;

    /// <summary>Pictures are drawn with this many pixels for each layout unit.</summary>
    public const int PicturePixelsPerUnit = 2;

    public static Vector2 Size => new(Width, Height);
}
