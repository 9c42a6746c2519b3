namespace ONYR.Common.Utility;

/// <summary>The part of the screen that no camera hole or rounded corner takes: on a computer all of it.</summary>
public static class SafeAreaBounds
{
    /// <summary>The first version of the phones' system that has such an area.</summary>
    public const int SAFE_AREA_SUPPORT_VERSION = 11;

    /// <summary>In pixels of the game's screen.</summary>
    public static Rect GetSafeArea() => new(0, 0, GameScreen.Width, GameScreen.Height);
}
