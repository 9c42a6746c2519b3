namespace ONYR.Tool.LevelEditor;

/// <summary>Makes room for the GUI left and right of the game's screen.</summary>
public static class WideWindow
{
    private const int Width = 1620, Height = 960;

    /// <summary>The layout units on each side that the window shows, as it is sized now.</summary>
    public static float Side => DeveloperRun.Current.Window is { } window
        ? MathF.Floor(Math.Clamp((window.Aspect * GameScreen.LayoutHeight - GameScreen.LayoutWidth) / 2, 400, 640))
        : 640;

    public static void Open() => Set(isWide: true);
    public static void Close() => Set(isWide: false);

    private static void Set(bool isWide)
    {
        GUICanvas.Instance.Camera.Viewport = isWide ? new(-1, 0, 3, 1) : Rect.Unit;
        if (DeveloperRun.Current.Window is not { } window || window.UsesBorders == isWide) return;
        window.UsesBorders = isWide;
        var (width, height) = WindowFit.ToDesktop(isWide ? Width : Width / 3, Height, isChosenSize: false);
        window.Resize(width, height);
    }
}
