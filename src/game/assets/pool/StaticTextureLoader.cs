namespace ONYR.Common.Utility;

/// <summary>
/// Loads the pictures of lists: 40 at once, in the order in which they were asked for, each once for all who want it.
/// A texture loader waits for one picture at a time, the one asked for last.
/// </summary>
public sealed class StaticTextureLoader : SingletonComponentBase<StaticTextureLoader>
{
    public const int LOADER_PIPELINE_AMOUNT = 40;

    private sealed record Request(string TextureName, TextureLoader Destination, Action<string, Texture?>? OnComplete);

    /// <summary>All that nobody has answered yet.</summary>
    private readonly List<Request> requests = [];
    private readonly HashSet<string> loading = [];

    /// <summary>The callback gets none when the picture can't be had.</summary>
    public void LoadTexture(string textureName, TextureLoader textureLoader, Action<string, Texture?>? onComplete = null)
    {
        if (requests.Exists(request => request.Destination == textureLoader && request.TextureName == textureName)) return;
        LoadCancel(textureLoader);
        requests.Add(new(textureName, textureLoader, onComplete));
        if (textureLoader.LoadingDisplayObj is SceneObject indicator) indicator.SetActive(true);
        LoadNext();
    }

    public void LoadCancel(TextureLoader? textureLoader) => requests.RemoveAll(request => !request.Destination.Exists() || request.Destination == textureLoader);

    private void LoadNext()
    {
        while (loading.Count < LOADER_PIPELINE_AMOUNT && requests.Find(request => request.Destination.Exists() && !loading.Contains(request.TextureName)) is { } next)
            StartRoutine(Load(next.TextureName));
    }

    private IEnumerator Load(string textureName)
    {
        loading.Add(textureName);
        Texture? texture = null;
        try { yield return AssetLoader.Instance.LoadAsync<Texture>(textureName, loaded => texture = loaded); }
        finally
        {
            // However it ended: the lane is free again, and nobody waits in vain.
            loading.Remove(textureName);
            Deliver(textureName, texture);
            if (IsActiveAndEnabled) LoadNext();
        }
    }

    private void Deliver(string textureName, Texture? texture)
    {
        var waiting = requests.FindAll(request => request.TextureName == textureName && request.Destination.Exists());
        requests.RemoveAll(request => request.TextureName == textureName);
        if (waiting.Count == 0 && !AssetBundleSetting.IsAssetBundleDirectAccess) texture.DestroyNow();
        foreach (var request in waiting)
        {
            if (texture.Exists()) request.Destination.SetTexture(texture);
            else if (request.Destination.LoadingDisplayObj is SceneObject indicator) indicator.SetActive(false);
            request.OnComplete?.Invoke(textureName, texture);
        }
    }
}
