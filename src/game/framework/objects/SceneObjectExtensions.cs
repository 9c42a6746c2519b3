namespace Engine.Extensions;

/// <summary>Layers, names and descendants of scene objects.</summary>
public static partial class SceneObjectExtensions
{
    public static void SetLayer(this SceneObject self, int layer, bool isRecursion)
    {
        self.Layer = layer;
        if (!isRecursion) return;
        for (var i = 0; i < self.Children.Count; i++) self.Children[i].SetLayer(layer, isRecursion: true);
    }

    /// <summary>All below the object, parents before their children.</summary>
    public static List<SceneObject> GetChildren(this SceneObject self, bool includeInactive = false)
    {
        var found = new List<SceneObject>();
        Add(self);
        return found;

        void Add(SceneObject parent)
        {
            foreach (var child in parent.Children)
            {
                if (!includeInactive && !child.ActiveInHierarchy) continue;
                found.Add(child);
                Add(child);
            }
        }
    }

    public static List<SceneObject> GetChildrenOnly(this SceneObject self) => [.. self.Children];

    public static SceneObject? FindWithLayers(this SceneObject self, params int[] layers) =>
        self.GetChildren().Find(child => layers.Contains(child.Layer));

    /// <summary>The object itself or the first of that name below it.</summary>
    public static SceneObject? FindDeep(this SceneObject self, string name, bool includeInactive = false) =>
        self.FindDeepAll(name, includeInactive).FirstOrDefault();

    public static List<SceneObject> FindDeepAll(this SceneObject self, string name, bool includeInactive = false) =>
        self.GetChildren(includeInactive).Prepend(self)
            .Where(found => found.Name == name && (includeInactive || found.ActiveInHierarchy)).ToList();

    /// <summary>The names from the root down, joined by "/".</summary>
    public static string FullName(this SceneObject self) =>
        self.Parent is SceneObject parent ? $"{parent.FullName()}/{self.Name}" : self.Name;

    /// <summary>For what came from a package: materials whose shader did not come with it draw plainly.</summary>
    public static void ResetMeshRendererShaders(this SceneObject self) => FindShaders<MeshRenderer>(self);
    public static void ResetParticleShaders(this SceneObject self) => FindShaders<ParticleSystem>(self);

    internal static void FindShaders<T>(SceneObject root) where T : Renderer
    {
        foreach (var renderer in root.GetComponentsInChildren<T>(includeInactive: true))
            foreach (var material in renderer.Materials)
                if (material.Exists()) material.FindShader();
    }

    /// <summary>Frees the copies of materials that the meshes have made for themselves. They draw with the shared ones again.</summary>
    public static void ReleaseMeshRenderer(this SceneObject self) => ReleaseMaterials<MeshRenderer>(self);
    public static void ReleaseParticle(this SceneObject self) => ReleaseMaterials<ParticleSystem>(self);

    private static void ReleaseMaterials<T>(SceneObject root) where T : Renderer
    {
        if (AssetBundleSetting.IsAssetBundleDirectAccess) return;
        foreach (var renderer in root.GetComponentsInChildren<T>(includeInactive: true)) renderer.ReleaseMaterial();
    }
}
