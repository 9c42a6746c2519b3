namespace ONYR.Assets;

/// <summary>Loads the fonts that a screen needs.</summary>
public sealed partial class FontLoader : StandInLoader<Font>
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

    protected override void Replace(Font standIn, Font? loaded) => standIn.Replacement = loaded;
}
