namespace Engine.Extensions;

/// <summary>
/// The immediate-mode GUI: inside <see cref="IGUIRenderer.OnGUI"/> each call shows a widget, and answers what was done to it since the
/// last pass. Rectangles count in layout units from the top left of the screen, or of the area or scroll view around them.
/// </summary>
public static class GUI
{
    public const float BarWidth = 12;

    private const float Gap = 2, WindowPadding = 8, WindowTitleHeight = 26;

    public static readonly Vector2 ScreenSize = new(640, 1136);

    /// <summary>Setting none brings the usual one back, as the end of a pass does.</summary>
    [AllowNull]
    public static GUISkin Skin { get => Layout.Skin.Exists() ? Layout.Skin : Layout.UsualSkin; set => Layout.Skin = value; }

    /// <summary>Off greys the buttons that follow, and nothing that follows answers.</summary>
    public static bool Enabled { get => Layout.IsEnabled; set => Layout.IsEnabled = value; }

    /// <summary>A widget of this pass has answered with a press or a new value.</summary>
    public static bool Changed => Layout.HasChanged;

    private static GUILayout Layout => World.State<GUILayout>();

    internal static bool Pass(GUISurface surface, Action draw)
    {
        Layout.Begin(surface);
        try { draw(); }
        catch (Exception e) { Log.Exception(e); }
        surface.End();
        return Changed;
    }

    public static GUIGroup Horizontal()
    {
        Layout.OpenRow();
        return default;
    }

    /// <summary>A vertical group at a place of its own.</summary>
    public static GUIGroup Area(Rect rect)
    {
        Layout.OpenArea(rect);
        return default;
    }

    /// <summary>A vertical group that scrolls. It is as long as what lines up in it, or as <paramref name="contentHeight"/> says.</summary>
    public static GUIGroup ScrollView(Rect rect, ref Vector2 position, float contentHeight = 0, float barWidth = BarWidth,
        Colour? railColour = null)
    {
        var scroll = Layout.Surface.Take<GUIScroll>();
        position = new(0, scroll.Show(Layout.OnSurface(rect), position.Y, barWidth, railColour ?? Palette.SoftInk, Skin.Accent));
        Layout.OpenScroll(scroll);
        Layout.Space(contentHeight);
        return default;
    }

    /// <summary>The next place in the open group.</summary>
    public static Rect Next(Vector2 size) => Layout.Reserve(size);
    public static Rect Next(float width, float height) => Layout.Reserve(new(width, height));
    public static void Space(float units) => Layout.Space(units);

    /// <summary>What a text covers, wrapped at a width if one is given.</summary>
    public static Vector2 Measure(string text, in GUIStyle style, float mostWidth = 0) =>
        GUICanvas.Instance.Measure(text, style, mostWidth);

    public static void Label(Rect rect, string text, in GUIStyle style) =>
        Layout.Surface.Take<GUIText>().Show(Layout.OnSurface(rect), text, style);

    public static void Box(Rect rect, string text = "", GUIStyle? style = null, bool takesTouches = false) =>
        Layout.Surface.Take<GUIText>().Show(Layout.OnSurface(rect), text, style ?? Skin.Box, takesTouches);

    public static bool Button(Rect rect, string text, in GUIStyle style)
    {
        var button = Layout.Surface.Take<GUIButton>();
        button.Offer(Layout.OnSurface(rect, Gap), text, style, Enabled);
        return WasUsed(button);
    }

    /// <summary>A button that is lit while it is on.</summary>
    public static bool Toggle(Rect rect, bool isOn, string text, int fontSize) =>
        isOn ^ Button(rect, text, (isOn ? Skin.Chosen : Skin.Button) with { FontSize = fontSize });

    public static int SelectionGrid(Rect rect, int selected, IReadOnlyList<string> texts, int columns, int fontSize)
    {
        var cell = rect.Size / new Vector2(columns, (texts.Count + columns - 1) / columns);
        var chosen = selected;
        for (var i = 0; i < texts.Count; i++)
        {
            var place = new Rect(rect.X + i % columns * cell.X, rect.Y + i / columns * cell.Y, cell.X, cell.Y);
            if (Toggle(place, i == selected, texts[i], fontSize) && i != selected) chosen = i;
        }
        return chosen;
    }

    /// <summary>Returns what was typed, or else the text that it was given. A length of 0 sets no limit.</summary>
    public static string TextField(Rect rect, string text, int maxLength, in GUIStyle style)
    {
        var field = Layout.Surface.Take<GUIField>();
        var isTyped = WasUsed(field);
        field.Show(Layout.OnSurface(rect, 1), text, maxLength, style, isTyped);
        return isTyped ? field.Text : text;
    }

    /// <summary>A value outside of the range stays as it is until the slider is dragged.</summary>
    public static float HorizontalSlider(Rect rect, float value, float left, float right, GUIStyle? rail = null, GUIStyle? thumb = null)
    {
        var slider = Layout.Surface.Take<GUISlider>();
        if (WasUsed(slider)) value = left + slider.Part * (right - left);
        var part = left == right ? 0 : (value - left) / (right - left);
        slider.Show(Layout.OnSurface(rect), part, rail ?? Skin.HorizontalSlider, thumb ?? Skin.Thumb);
        return value;
    }

    /// <summary>A box that grows with what lines up in it. Returns what it covers.</summary>
    public static Rect Window(Rect rect, string title, Action content, in GUIStyle style)
    {
        var frame = Layout.Surface.Take<GUIText>();
        var top = WindowPadding + (title.Length > 0 ? WindowTitleHeight : 0);
        Vector2 size;
        using (Area(new(rect.X + WindowPadding, rect.Y + top, 0, 0)))
        {
            content();
            size = Vector2.Max(rect.Size, Layout.Used + new Vector2(2 * WindowPadding, top + WindowPadding));
        }
        rect = new(rect.X, rect.Y, size.X, size.Y);
        frame.Show(Layout.OnSurface(rect), title, style, takesTouches: true);
        return rect;
    }

    private static bool WasUsed(GUIControl control)
    {
        var wasUsed = control.TakeUse() && Enabled;
        Layout.HasChanged |= wasUsed;
        return wasUsed;
    }
}
