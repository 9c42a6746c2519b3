namespace ONYR.Battle.Field;

/// <summary>A decoration that wears the crest that its record names.</summary>
public sealed class ChangeMaterialGimmickController : GimmickControllerBase<ChangeMaterialGimmickData>
{
    private const string searchName = "kamon_";

    /// <summary>The end of the names of this decoration's crest materials.</summary>
    [Authored] public string ChangeMaterialIdName { get; set; } = "";
    [Authored] public MeshRenderer MeshRenderer { get; set; } = null!;

    public Material? ChangedMaterial { get; set; }

    public string GetMaterialName(string crestId) => searchName + crestId + ChangeMaterialIdName;

    public override void Init()
    {
        base.Init();
        StageGenerator.Instance.StartRoutine(LoadFromPackage<Material>(GetMaterialName(gimmickData.crestID), material =>
        {
            ChangedMaterial = material;
            if (this.Exists()) SetMaterial();
        }));
    }

    /// <summary>Puts the crest in the place of the first material that is one.</summary>
    public void SetMaterial()
    {
        var worn = MeshRenderer.Materials;
        var slot = Array.FindIndex(worn, material => material.Exists() && material.Name.Contains(searchName));
        if (slot < 0 || !ChangedMaterial.Exists() || worn[slot].Name == ChangedMaterial.Name) return;
        MeshRenderer.Materials = [.. worn[..slot], ChangedMaterial, .. worn[(slot + 1)..]];
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetMaterial();
    }

    protected override void ExitSetup() => SetMaterial();
}
