namespace ONYR.Battle.Stage;

/// <summary>Notes the materials of a model by name, so that it can be stored without them.</summary>
public sealed class FbxResourceSetting : Component
{
    [Authored] public List<MaterialMatching> materialMatchingList { get; set; } = [];

    /// <param name="removeResource">Takes the materials off the renderers afterwards. Nobody asks for it at present.</param>
    public static FbxResourceSetting UpdateFbxResourceData(SceneObject model, bool removeResource)
    {
        var setting = model.GetComponent<FbxResourceSetting>();
        if (!setting.Exists()) setting = model.AddComponent<FbxResourceSetting>();
        var renderers = model.GetComponentsInChildren<MeshRenderer>(includeInactive: true);
        setting.materialMatchingList = renderers.ConvertAll(renderer => new MaterialMatching(renderer));
        if (removeResource) renderers.ForEach(renderer => renderer.Materials = []);
        return setting;
    }
}

/// <summary>The names of one renderer's materials, in their order.</summary>
public sealed class MaterialMatching
{
    public MaterialMatching() { }

    public MaterialMatching(MeshRenderer renderer)
    {
        meshRenderer = renderer;
        materialNameArray = Array.ConvertAll(renderer.Materials, material =>
        {
            if (material.Exists()) return material.Name;
            Debug.Log("マテリアルがありません： " + renderer.Name);
            return "";
        });
    }

    [Authored] public MeshRenderer meshRenderer { get; set; } = null!;
    [Authored] public string[] materialNameArray { get; set; } = [];
}
