namespace ONYR.UI.Utility.Battle;

/// <summary>A texture that was asked for. One that could not be loaded is ready too, without a texture.</summary>
public sealed class IconTextureLoadData
{
    public Texture? texture;
    public bool isReady;
}

/// <summary>
/// Loads each picture once by its name and keeps it in the object pool. Every load ends, also one that fails or is given up.
/// </summary>
public sealed class TextureCache
{
    public Dictionary<string, IconTextureLoadData> Entries { get; } = [];

    public Texture? this[string name] => Entries.TryGetValue(name, out var entry) && entry.texture.Exists() ? entry.texture : null;

    /// <summary>Ends at once for a picture that is there or on its way.</summary>
    public IEnumerator Load(string name)
    {
        var entry = new IconTextureLoadData();
        if (!Entries.TryAdd(name, entry)) yield break;
        try
        {
            if (ObjectPool.Validation()) entry.texture = ObjectPool.Instance.GetPoolingAsset(name) as Texture;
            if (entry.texture.Exists()) yield break;
            yield return AssetLoader.Instance.LoadAsync<Texture>(name, texture => entry.texture = texture);
            if (entry.texture.Exists() && ObjectPool.Validation()) ObjectPool.Instance.RegisterAsset(name, entry.texture);
        }
        finally
        {
            entry.isReady = true;
        }
    }
}
