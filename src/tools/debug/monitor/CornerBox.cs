namespace ONYR.AppDebug.Menu;

/// <summary>A box of text lines that stands on the bottom of the screen, or on the boxes there.</summary>
internal static class CornerBox
{
    /// <summary>Each line of the text ends with a line feed. Returns the box's height.</summary>
    public static int Draw(string text, float x, float width, int heightBelow, float lineHeight, float inset, int fontSize = 0)
    {
        var scale = GUIHelper.LayoutScale;
        var height = text.AsSpan().Count('\n') * (int)(scale.Y * lineHeight);
        var rect = new Rect(x, GUI.ScreenSize.Y - height - heightBelow, (int)(width * scale.X), height);
        GUIHelper.Box("", rect, isCalc: false);
        GUIHelper.Label(text.TrimEnd('\n'), rect with { X = x + inset }, fontSize, isCalc: false);
        return height;
    }
}
