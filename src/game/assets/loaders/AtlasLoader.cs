namespace ONYR.Assets;

/// <summary>Loads the atlases that a screen needs.</summary>
public sealed partial class AtlasLoader : StandInLoader<Atlas>
{
    /// <summary>An atlas to load, and the scene's stand-in for it.</summary>
    public sealed class AtlasReferenseInformation
    {
        [Authored] public string BindAtlasName { get; set; } = "";
        [Authored] public Atlas? AtlasRefs { get; set; }
    }

    [Authored] public string[] UseTemplateAtlases { get; set; } = [];
    [Authored] public AtlasReferenseInformation[] ReferenseAtlasInfos { get; set; } = [];

    protected override IEnumerable<(string Name, Atlas? StandIn)> Wanted =>
        [.. UseTemplateAtlases.Select(name => (name, (Atlas?)null)),
            .. ReferenseAtlasInfos.Select(info => (info.BindAtlasName, info.AtlasRefs))];

    public static Atlas? GetAtlas(string atlasName) => Find(atlasName);

    protected override void Replace(Atlas standIn, Atlas? loaded) => standIn.Replacement = loaded;
}
