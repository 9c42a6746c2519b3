namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a piece of ground.</summary>
public sealed class TerrainModel : ElementModel<TerrainObjectData>
{
    public override string[] GetResouceNameArray() =>
        [.. MeshMaterials().Where(material => material.Texture.Exists()).Select(material => material.Texture!.Name), data.resourceName];
}
