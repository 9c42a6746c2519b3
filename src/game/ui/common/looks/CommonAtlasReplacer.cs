namespace ONYR.UI.Common;

/// <summary>Gives all common sprites of the screens another atlas: the one in the program, later the one from the content server.</summary>
public sealed class CommonAtlasReplacer : ComponentBase
{
    private const string UI_COMMON_ATLAS_NAME = "common_ui_atlas";

    [Authored] public AtlasLoader AtlasLoader { get; set; } = null!;

    /// <summary>The one that sprites name.</summary>
    [Authored] public Atlas CommonAtlasRefs { get; set; } = null!;
    [Authored] public Atlas? SystemAtlas { get; set; }

    public void ReplaceSystemAtlas()
    {
        if (SystemAtlas.Exists()) CommonAtlasRefs.Replacement = SystemAtlas;
    }

    public Task ReplaceCommonAtlasAsync() => new(ReplaceCommonAtlas());

    private IEnumerator ReplaceCommonAtlas()
    {
        yield return AtlasLoader.LoadAsync();
        CommonAtlasRefs.Replacement = AtlasLoader.GetAtlas(UI_COMMON_ATLAS_NAME);
    }
}
