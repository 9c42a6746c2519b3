namespace Widget.Extensions;

public static class UIButtonExtensions
{
    /// <summary>The button greys what lies on it by itself.</summary>
    public static void SetEnable(this Button self, bool enable) => self.Enabled = enable;

    /// <summary>Also gives the sprites that stand for its caption, "… Sprite Label", their greyed picture or the normal one.</summary>
    public static void SetEnableEx(this Button self, bool enable)
    {
        self.Enabled = enable;
        foreach (var sprite in self.GetComponentsInChildren<Sprite>())
            if (sprite.Name.EndsWith("Sprite Label")) sprite.SetEnable(enable);
    }
}

public static class UISpriteExtensions
{
    /// <summary>Greyed pictures are called like the normal ones, with this at the end.</summary>
    public const string DISABLE_POSTFIX = "_g";

    public static void SetEnable(this Sprite self, bool enable)
    {
        if (enable != self.SpriteName.EndsWith(DISABLE_POSTFIX)) return;
        self.SpriteName = enable ? self.SpriteName[..^DISABLE_POSTFIX.Length] : self.SpriteName + DISABLE_POSTFIX;
        if (self.GetComponentInChildren<Label>() is Label label) label.Colour = enable ? OnyrColor.LabelEnable : OnyrColor.LabelDisable;
    }

    /// <summary>Shows another picture, in that picture's size.</summary>
    public static void SetSpriteName(this Sprite self, string spriteName)
    {
        self.SpriteName = spriteName;
        self.TakeNaturalSize();
    }
}

public static class UILabelExtensions
{
    /// <summary>Makes the label as large as its text.</summary>
    public static void SetText(this Label self, string text)
    {
        self.Text = text;
        var size = self.PrintedSize;
        self.SetSize(new(MathF.Ceiling(size.X), MathF.Ceiling(size.Y)));
    }

    /// <summary>
    /// Breaks lines at "\n" in the text and colours it by a mark such as "[ffffff]"; the label "Shadow Label" below it gets the same text
    /// without colour.
    /// </summary>
    public static void SetText(this Label self, string text, string defaultColor)
    {
        var lines = text.Replace("\\n", "\n");
        self.Text = $"{defaultColor}{lines}[-]";
        if (self.GetComponentsInChildren<Label>()
            .Find(label => label.Name.EndsWith("Shadow Label")) is Label shadow) shadow.Text = lines;
    }
}

public static partial class UIInputExtensions
{
    public static void RemoveReturnCode(this TextInput input, string text) => input.Value = text.Replace("\r", "").Replace("\n", "");
}

public static class UIWrapContentExtensions
{
    /// <summary>Places 0, -1, -2 … from the top. Equal limits would make a list without end.</summary>
    public static void SetVerticalIndex(this RecyclingList self, int itemDataCount) =>
        (self.MinIndex, self.MaxIndex, self.HasEnds) = (1 - itemDataCount, 0, true);

    /// <param name="itemDataCount">The last place, so one less than there are entries.</param>
    public static void SetHorizontalIndex(this RecyclingList self, int itemDataCount) =>
        (self.MinIndex, self.MaxIndex) = (itemDataCount == 0 ? -1 : 0, itemDataCount);
}
