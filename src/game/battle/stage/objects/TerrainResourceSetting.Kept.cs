namespace ONYR.Battle.Stage;

/// <summary>Says how the textures of a terrain are mixed.</summary>
public sealed class TerrainResourceSetting : Component
{
    /// <summary>Each holds the weights of four textures in its channels.</summary>
    [Authored] public Texture[] alphaMapTextureArray { get; set; } = [];
    [Authored] public List<SplatPrototypeSetting> splatPrototypeSettingList { get; set; } = [];
}

/// <summary>One texture of a terrain, and how large it lies there.</summary>
public sealed class SplatPrototypeSetting(string name, Vector2 tileSize)
{
    public SplatPrototypeSetting() : this("", Vector2.One) { }

    [Authored] public string textureName { get; set; } = name;
    [Authored] public Vector2 textureTileSize { get; set; } = tileSize;
}
