namespace ONYR.UI.Utility.Battle;

/// <summary>
/// What a generator of effects or shots keeps track of: the names that are being cached, and the copies that it has taken from the
/// pool.
/// </summary>
public sealed class PooledCopies
{
    private readonly List<string> requests = [];
    private readonly HashSet<SceneObject> copies = [];

    public bool IsCaching => requests.Count > 0;
    public int Count => copies.Count;

    public bool NeedsCaching(string? name) =>
        !string.IsNullOrEmpty(name) && !ObjectPool.Instance.HasPooledAsset(name) && !requests.Contains(name);

    /// <summary>Runs a load, and counts its name as being cached until it ends in whatever way.</summary>
    public IEnumerator Caching(string name, IEnumerator load)
    {
        requests.Add(name);
        try { yield return load; }
        finally { requests.Remove(name); }
    }

    public IEnumerator WaitFor(List<string> names)
    {
        while (names.Exists(requests.Contains)) yield return null;
    }

    /// <summary>A free copy or a new one; a parked one is hidden again at once.</summary>
    public T Take<T>(T template, Vector3 position, Quaternion rotation, SceneObject parent, bool isParked) where T : Component
    {
        var copy = ObjectPool.Instance.GetComponentFromPool(template, position, rotation)!;
        if (copies.Add(copy.SceneObject)) copy.SceneObject.SetParent(parent);
        if (isParked) copy.SceneObject.SetActive(false);
        return copy;
    }

    public void HideAll()
    {
        foreach (var copy in copies.ToArray())
            copy.SetShown(false);
    }

    /// <summary>Starts anew, and gives the copies that still exist.</summary>
    public List<SceneObject> Forget()
    {
        var left = copies.Where(copy => copy.Exists()).ToList();
        copies.Clear();
        requests.Clear();
        return left;
    }

    /// <summary>
    /// Destroys the materials below an object, on each level up to the first child that has none. Shots share theirs with nobody.
    /// </summary>
    public static void DestroyMaterials<T>(SceneObject? parent) where T : Renderer
    {
        if (!parent.Exists()) return;
        foreach (var child in parent.Children)
        {
            if (child.GetComponent<T>() is not Renderer { Material: Material material }) return;
            if (!AssetBundleSetting.IsAssetBundleDirectAccess) material.DestroyNow();
            DestroyMaterials<T>(child);
        }
    }
}
