namespace ONYR.Tool.LevelEditor;

/// <summary>The model of something that is placed on a battle field, or of an event of the stage.</summary>
public abstract class BattleFieldElementModelBase : ObjectModelBase
{
    public BattleFieldElementDataBase ElementData => (BattleFieldElementDataBase)ObjectDataBase;

    /// <summary>The name of the sheet's set that it is a member of; empty for what a field's short words have made.</summary>
    public string SetName { get; set; } = "";

    /// <summary>Its mesh is only a marker, which the inspector doesn't list.</summary>
    public bool HidesMesh { get; private set; }

    public override void UpdateData()
    {
        base.UpdateData();
        var field = GetComponentInParent<BattleFieldModel>();
        ElementData.battleFieldIndex = field.Exists() ? field.data.index : StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX;
        // The events that bring it on set it again, in the dependent pass.
        ElementData.isAppearanceObject = false;
    }

    /// <summary>The names of the materials or textures that it shows, and of its template. Only tests ask at present.</summary>
    public virtual string[] GetResouceNameArray() => [];

    public void HideComponentsInInspector() => HidesMesh = true;

    protected IEnumerable<Material> MeshMaterials() => GetComponentsInChildren<MeshRenderer>(includeInactive: true)
        .SelectMany(renderer => renderer.Materials).Where(material => material.Exists());

    /// <summary>Gives the first of the record's drops a model of its own, which puts it back at each save.</summary>
    protected void AddDropModel(List<DropItemProbabilityData> drops)
    {
        GetComponent<DropItemProbabilityModel>().DestroyNow();
        if (drops is [var first, ..]) AddComponent<DropItemProbabilityModel>().baseData = first;
    }

    /// <summary>Whether a drop model lies beside this one.</summary>
    protected bool HasDropModel
    {
        get => GetComponent<DropItemProbabilityModel>().Exists();
        set => AddDropModel(value ? [new() { dropItemProbabilityId = 1, probability = 100 }] : []);
    }
}
