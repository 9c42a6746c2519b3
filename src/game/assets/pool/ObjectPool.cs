namespace ONYR.Common.Utility;

/// <summary>
/// Keeps scene objects that are used again and again, by their template's name, and a bounded number of loaded assets by key.
/// </summary>
public sealed partial class ObjectPool : SingletonComponentBase<ObjectPool>
{
    public const int DEFAULT_MAX_POOL_SIZE = 1000;

    /// <summary>Outlives the scenes.</summary>
    private sealed class Pools
    {
        public readonly Dictionary<string, List<SceneObject>> Objects = [];
        public readonly OrderedDictionary<string, EngineObject> Assets = [];

        /// <summary>Copies go with their scene. If they stayed, all that they knew of a fight would stay in memory, too.</summary>
        public Pools() => World.Current.Scenes.SceneLoaded += _ =>
        {
            foreach (var copies in Objects.Values) copies.RemoveAll(copy => !copy.Exists());
        };
    }

    private static Pools Now => World.State<Pools>();

    /// <summary>How many assets the pool keeps. The oldest key makes room for a new one.</summary>
    public int MaxPoolSize { get; set; } = DEFAULT_MAX_POOL_SIZE;

    public T? GetComponentFromPool<T>(T? original, Vector3 position, Quaternion rotation, bool permitInstantiation = true)
        where T : Component =>
        original.Exists() && GetFromPool(original.Name, original.SceneObject, position, rotation, permitInstantiation) is SceneObject found
            ? found.GetComponent<T>() : null;

    /// <summary>A free copy, or a new one. Its user gives it back by switching it off.</summary>
    public SceneObject? GetFromPool(string key, SceneObject original, Vector3 position, Quaternion rotation,
        bool permitInstantiation = true)
    {
        if (GetUsableSceneObject(key) is SceneObject free)
        {
            free.Transform.Position = position;
            free.Transform.Rotation = rotation;
            free.SetActive(true);
            return free;
        }
        if (permitInstantiation) return Register(key, original, position, rotation);
        Debug.LogWarning("プールが枯渇しています．名前：" + original.Name);
        return null;
    }

    /// <summary>The first copy that nobody uses.</summary>
    public SceneObject? GetUsableSceneObject(string key)
    {
        if (!Now.Objects.TryGetValue(key, out var copies)) return null;
        return copies.Find(copy => copy.Exists() && !copy.ActiveSelf);
    }

    public SceneObject? Register(string key, SceneObject? original, Vector3 position, Quaternion rotation)
    {
        if (!original.Exists()) return null;
        if (!Now.Objects.TryGetValue(key, out var copies)) Now.Objects[key] = copies = [];
        Debug.Log("Set:" + original.Name);
        var copy = Instantiate(original, position, rotation);
        copies.Add(copy);
        return copy;
    }

    /// <summary>A known key keeps its age.</summary>
    public void RegisterAsset(string? key, EngineObject? asset)
    {
        if (key is null || !asset.Exists())
        {
            Debug.Log("key or asset is null.");
            return;
        }
        if (!Now.Assets.ContainsKey(key) && Now.Assets.Count >= MaxPoolSize && Now.Assets.Count > 0) Now.Assets.RemoveAt(0);
        Now.Assets[key] = asset;
    }

    /// <summary>None also when somebody has destroyed it.</summary>
    public EngineObject? GetPoolingAsset(string key) =>
        Now.Assets.GetValueOrDefault(key) is EngineObject asset && asset.Exists() ? asset : null;

    public bool HasPooledAsset(string key) => GetPoolingAsset(key).Exists();

    public bool UnregisterAsset(string? key, bool isDestroy = false)
    {
        if (key is null || !Now.Assets.Remove(key, out var asset)) return false;
        if (!isDestroy || AssetBundleSetting.IsAssetBundleDirectAccess) return true;
        SearchAndDestroyForMaterial(asset);
        asset.DestroyNow();
        return true;
    }

    public void ClearAssetPool(bool isDestroy = false)
    {
        foreach (var key in Now.Assets.Keys.ToArray()) UnregisterAsset(key, isDestroy);
    }

    /// <summary>Destroys the materials of a template's meshes, from its children down to the first one without.</summary>
    public void SearchAndDestroyForMaterial(EngineObject? target)
    {
        if (target is not SceneObject parent || AssetBundleSetting.IsAssetBundleDirectAccess) return;
        foreach (var child in parent.Children)
        {
            if (child.GetComponent<MeshRenderer>() is not MeshRenderer { Material: Material material }) continue;
            material.DestroyNow();
            SearchAndDestroyForMaterial(child);
        }
    }
}
