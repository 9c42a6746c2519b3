namespace ONYR.Assets;

/// <summary>Loads the fonts that a screen needs.</summary>
public sealed class FontLoader : StandInLoader<Font>
{
    /// <summary>A font to load, and the scene's stand-in for it.</summary>
    public sealed class FontReferenseInfomation
    {
        [Authored] public string BindFontName { get; set; } = "";
        [Authored] public Font? FontRefs { get; set; }
    }

    [Authored] public FontReferenseInfomation[] ReferenseFontInfos { get; set; } = [];

    protected override IEnumerable<(string Name, Font? StandIn)> Wanted =>
        ReferenseFontInfos.Select(info => (info.BindFontName, info.FontRefs));

    /// <summary>One that this loader has loaded.</summary>
    public Font? GetFont(string fontName) => Uses(fontName) ? Find(fontName) : null;

    protected override void Replace(Font standIn, Font? loaded) => standIn.Replacement = loaded;
}
