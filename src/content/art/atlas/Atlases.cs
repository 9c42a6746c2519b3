using System.IO;

namespace ONYR.Content.Art.Atlas;

/// <summary>The atlases and what each holds. A folder of SVG files named like an atlas belongs to it.</summary>
public static class Atlases
{
    private static readonly Dictionary<string, Func<IEnumerable<Picture>>> Drawn = new()
    {
        ["common_ui"] = () => [.. CommonUi.Sprites(), .. Badges.Sprites(), .. Captions.Sprites(), Sparks.Petal],
        ["battle_ui"] = () => [.. Badges.Battle(), .. Captions.Shouts()],
        ["battle_hud"] = () => [],
        ["effects"] = () => Sparks.Sprites().Select(sprite => sprite with { IsForCloseUps = true }),
        ["RankPlate_Atlas"] = RankPlates.Sprites,
    };

    public static IEnumerable<string> Names => Drawn.Keys;

    /// <param name="pictures">The folder <c>content/pictures</c>.</param>
    public static IEnumerable<Picture> Sprites(string atlas, string pictures)
    {
        var folder = Path.Combine(pictures, atlas);
        return [.. Drawn[atlas](), .. Directory.Exists(folder) ? SvgArt.Folder(folder) : []];
    }
}
