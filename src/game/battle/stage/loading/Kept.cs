namespace ONYR.Battle.Stage;

public partial class StageGenerator
{
    /// <summary>The weights of a terrain's textures by row, column and texture. The maps are square and of one size.</summary>
    public static float[,,] CalcAlphaMap(Terrain? terrain, TerrainResourceSetting resourceSetting)
    {
        const int Channels = 4;
        var maps = resourceSetting.alphaMapTextureArray;
        var (width, height) = (maps[0].Width, maps[0].Height);
        var weights = new float[width, height, Channels * maps.Length];
        // Pixels are stored from the top, and counted from the bottom.
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                for (var k = 0; k < Channels * maps.Length; k++)
                    weights[y, x, k] = maps[k / Channels].Data.Pixels[((height - 1 - y) * width + x) * Channels + k % Channels] / 255f;
        return weights;
    }

    /// <summary>Gives a model's renderers the materials that it has noted by name.</summary>
    public IEnumerator SetFbxResource(SceneObject resource)
    {
        if (resource.GetComponent<FbxResourceSetting>() is not FbxResourceSetting setting) yield break;
        foreach (var matching in setting.materialMatchingList)
        {
            var materials = new List<Material>();
            foreach (var name in matching.materialNameArray)
                yield return LoadResourceFromAB<Material>(name, material => materials.Add(material!));
            matching.meshRenderer.Materials = [.. materials];
        }
    }
}

public partial class StageGenerator
{
    public bool HistoryContains(string resourceName) => History.ContainsKey(resourceName);
    public bool IsResourceReady(string resourceName) => History.GetValueOrDefault(resourceName) is { loadProgress: LoadProgress.READY };
}
