namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Pictures of icons. One that has been loaded is there at once for all that want it later, until the last icon lets go.
/// </summary>
internal class PooledPictures
{
    private readonly HashSet<string> names = [];
    private readonly HashSet<TextureLoader> places = [];

    /// <param name="textureName">What to show.</param>
    /// <param name="place">Where to show it. What it still waited for no longer comes.</param>
    /// <param name="shown">Called once it shows or is found missing: with true inside this call, when the picture was there.</param>
    public void Show(string textureName, TextureLoader place, Action<bool> shown)
    {
        places.Add(place);
        if (ObjectPool.Instance.GetPoolingAsset(textureName) is Texture pooled)
        {
            StaticTextureLoader.Instance.LoadCancel(place);
            place.SetTexture(pooled);
            shown(true);
        }
        else StaticTextureLoader.Instance.LoadTexture(textureName, place, (_, texture) =>
        {
            Keep(textureName, texture);
            shown(false);
        });
    }

    /// <summary>Loads a picture before any icon asks for it.</summary>
    public IEnumerator Preload(string textureName)
    {
        if (textureName.Length > 0 && !ObjectPool.Instance.HasPooledAsset(textureName))
            yield return AssetLoader.Instance.LoadAsync<Texture>(textureName, texture => Keep(textureName, texture));
    }

    public void Release(TextureLoader place)
    {
        if (StaticTextureLoader.Validation()) StaticTextureLoader.Instance.LoadCancel(place);
        places.Remove(place);
        if (!places.Any(other => other.Exists())) Release();
        place.Release();
    }

    public void Release()
    {
        if (ObjectPool.Validation()) foreach (var name in names) ObjectPool.Instance.UnregisterAsset(name);
        names.Clear();
        places.Clear();
    }

    private void Keep(string textureName, Texture? texture)
    {
        if (!texture.Exists()) return;
        names.Add(textureName);
        ObjectPool.Instance.RegisterAsset(textureName, texture);
    }
}
