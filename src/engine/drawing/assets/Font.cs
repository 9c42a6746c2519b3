namespace ONYR.Engine;

public enum FontStyle
{
    /// <summary>For what is read.</summary>
    Sans,
    /// <summary>For titles and names of honour.</summary>
    Serif,
}

/// <summary>A look of text, drawn with the system's Japanese fonts.</summary>
public sealed class Font : Asset
{
    [Authored] public FontStyle Style { get; set; }
    [Authored] public bool IsBold { get; set; }

    /// <summary>Another font that is drawn in place of this one.</summary>
    [Authored]
    public Font? Replacement
    {
        get;
        set
        {
            for (var at = value; at.Exists(); at = at.Replacement)
                if (at == this) throw new InvalidOperationException($"{this} can't replace itself.");
            field = value;
            World.State<Looks>().Changed();
        }
    }

    internal FontFace Face => Replacement.Exists() ? Replacement.Face : FontFace.Of(Style, IsBold);

    /// <summary>A message for the player when the system has no Japanese font; otherwise null.</summary>
    public static string? Problem => FontFace.Of(FontStyle.Sans, isBold: false).IsJapanese ? null
        : "There is no Japanese font on this system. Install one, for example Noto Sans CJK (on Debian the package fonts-noto-cjk).";
}
