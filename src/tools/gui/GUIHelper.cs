namespace Engine.Extensions;

/// <summary>
/// The widgets of the debug pages, with sizes and fonts scaled from a screen of 640 x 1136. Those that take a size line up in the open
/// group; those that take a rectangle stand there. A font size of 0 is the usual one. No page uses all of these settings at present.
/// </summary>
public static class GUIHelper
{
    public enum GUIType { BOX = 0, BUTTON = 1, LABEL = 2, TEXT_FIELD = 3, WINDOW = 4, HORIZONTAL_SLIDER = 5, SELECTION_GRID = 6 }

    private const float BASE_SCREEN_WIDTH = 640, BASE_SCREEN_HEIGHT = 1136, LeastHeight = 15, TextMargin = 12;
    private const int BASE_FONT_SIZE = 15, MIN_FONT_SIZE = 8;

    public static Vector2 LayoutScale => ScaleOf(GUI.ScreenSize);
    public static float BaseScreenWidth => BASE_SCREEN_WIDTH;

    /// <param name="isNewLine">Changes nothing here: only a label that breaks its text gets higher.</param>
    public static Vector2 CalcSize(Vector2 size, bool isNewLine = false) => size * LayoutScale;

    public static Rect CalcRect(Rect rect) =>
        new(rect.X * LayoutScale.X, rect.Y * LayoutScale.Y, rect.Width * LayoutScale.X, rect.Height * LayoutScale.Y);

    public static int CalcFontSize(int baseSize) => CalcFontSize(baseSize, GUI.ScreenSize);

    /// <summary>The screen's shape stands for its orientation; a square one has none.</summary>
    public static int CalcFontSize(int baseSize, Vector2 screen)
    {
        if (screen.X == screen.Y) return BASE_FONT_SIZE;
        var scale = screen.X > screen.Y ? ScaleOf(screen).X : ScaleOf(screen).Y;
        return Math.Max(MIN_FONT_SIZE, (int)((baseSize == 0 ? BASE_FONT_SIZE : baseSize) * scale));
    }

    public static GUIStyle GetGuiStyle(GUIType type) => type switch
    {
        GUIType.BOX => GUI.Skin.Box,
        GUIType.BUTTON or GUIType.SELECTION_GRID => GUI.Skin.Button,
        GUIType.LABEL => GUI.Skin.Label,
        GUIType.TEXT_FIELD => GUI.Skin.TextField,
        GUIType.WINDOW => GUI.Skin.Window,
        GUIType.HORIZONTAL_SLIDER => GUI.Skin.HorizontalSlider,
        _ => default,
    };

    public static void Box(string name, Vector2 size, int fontSize = 0) => GUI.Box(Next(size), name, Style(GUIType.BOX, fontSize));

    public static void Box(string name, Rect rect, int fontSize = 0, bool isCalc = true) =>
        GUI.Box(At(rect, isCalc), name, Style(GUIType.BOX, fontSize));

    /// <summary>Draws a box as large as its text, which wraps at the style's fixed width. Nobody calls it at present.</summary>
    public static void Box(string name, GUIStyle style, int fontSize = 0)
    {
        style = style with { FontSize = CalcFontSize(fontSize) };
        var size = GUI.Measure(name, style, Math.Max(0, style.FixedWidth - TextMargin)) + new Vector2(TextMargin);
        GUI.Box(GUI.Next(Math.Max(size.X, style.FixedWidth), size.Y), name, style);
    }

    public static void Label(string name, Vector2 size, int fontSize = 0, bool isNewLine = false)
    {
        var style = Style(GUIType.LABEL, fontSize);
        size = CalcSize(size);
        if (isNewLine && GUI.Measure(name, style).X is var width && width > size.X) size.Y *= (int)(width / size.X) + 1;
        GUI.Label(GUI.Next(size.X, Math.Max(LeastHeight, size.Y)), name, style);
    }

    public static void Label(string name, Rect rect, int fontSize = 0, bool isCalc = true) =>
        GUI.Label(At(rect, isCalc), name, Style(GUIType.LABEL, fontSize));

    public static bool Button(string name, Vector2 size, int fontSize = 0) => GUI.Button(Next(size), name, Style(GUIType.BUTTON, fontSize));

    public static bool Button(string name, Rect rect, int fontSize = 0, bool isCalc = true) =>
        GUI.Button(At(rect, isCalc), name, Style(GUIType.BUTTON, fontSize));

    public static string TextField(string text, int maxLength, Vector2 size, int fontSize = 0) =>
        GUI.TextField(GUI.Next(Vector2.Max(CalcSize(size), new(0, LeastHeight))), text, maxLength, Style(GUIType.TEXT_FIELD, fontSize));

    public static string TextField(string text, int maxLength, Rect rect, int fontSize = 0, bool isCalc = true) =>
        GUI.TextField(At(rect, isCalc), text, maxLength, Style(GUIType.TEXT_FIELD, fontSize));

    /// <param name="windowId">Only passed on to the content.</param>
    public static Rect Window(string name, int windowId, Rect screenRect, Action<int> func, int fontSize = 0,
        bool isCalcWindowSize = true) =>
        GUI.Window(At(screenRect, isCalcWindowSize), name, () => func(windowId), Style(GUIType.WINDOW, fontSize));

    /// <summary>Styles that are missing are made from the skin, for the caller to keep.</summary>
    public static float HorizontalSlider(float value, float leftValue, float rightValue, Vector2 sliderSize, Vector2 thumbSize,
        ref GUIStyle? sliderStyle, ref GUIStyle? thumbStyle)
    {
        sliderStyle = Fixed(sliderStyle ?? GUI.Skin.HorizontalSlider, CalcSize(sliderSize));
        thumbStyle = Fixed(thumbStyle ?? GUI.Skin.Thumb, CalcSize(thumbSize));
        return GUI.HorizontalSlider(Next(sliderSize), value, leftValue, rightValue, sliderStyle, thumbStyle);

        static GUIStyle Fixed(GUIStyle style, Vector2 size) => style with { FixedWidth = size.X, FixedHeight = size.Y };
    }

    /// <summary>What is inside wraps or shrinks to the view's width, so that a horizontal bar never shows.</summary>
    public static Vector2 ScrollView(Vector2 position, Vector2 size, Vector2 verticalBarSize, GUIStyle? horizontalBarStyle,
        GUIStyle? verticalBarStyle, Action insideView)
    {
        using (GUI.ScrollView(Next(size), ref position, barWidth: verticalBarStyle?.FixedWidth ?? CalcSize(verticalBarSize).X,
            railColour: verticalBarStyle?.Background)) insideView();
        return position;
    }

    public static void Space(float basePixsels) => GUI.Space(basePixsels * LayoutScale.Y);

    /// <summary>Counts as Shift_JIS does: one for ASCII and half-width kana, two for all others. Nobody calls it at present.</summary>
    public static bool IsWidthOverString(string text, float width, int fontSize = 0) =>
        (fontSize == 0 ? BASE_FONT_SIZE : fontSize) * text.Sum(sign => sign is < '\u0080' or >= '｡' and <= 'ﾟ' ? 1 : 2) > width;

    private static Vector2 ScaleOf(Vector2 screen) => screen / new Vector2(BASE_SCREEN_WIDTH, BASE_SCREEN_HEIGHT);
    private static Rect Next(Vector2 size) => GUI.Next(CalcSize(size));
    private static Rect At(Rect rect, bool isCalc) => isCalc ? CalcRect(rect) : rect;
    private static GUIStyle Style(GUIType type, int fontSize) => GetGuiStyle(type) with { FontSize = CalcFontSize(fontSize) };
}
