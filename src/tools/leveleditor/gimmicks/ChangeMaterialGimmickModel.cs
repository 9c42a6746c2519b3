/*
 * Shows a decoration's crest in the editor while the designer edits its id. The id is copied from
 * the record by SetData and back by UpdateData, and ReflectCrest looks up the matching material
 * after a load or an edit.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a decoration that wears a crest.</summary>
public sealed class ChangeMaterialGimmickModel : GimmickModel<ChangeMaterialGimmickData>
{
    private ChangeMaterialGimmickController? controller;

    [Inspected] public string crestID = "";

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        crestID = data.crestID;
        ReflectCrest();
    }

    public override void UpdateData()
    {
        base.UpdateData();
        Guard(() => data.crestID = crestID, "マテリアル名が正しくされませんでした．");
    }

    public override void Edited(string member) => ReflectCrest();

    public void ReflectCrest()
    {
        // The controller is looked up on first use and then kept.
        if (!controller.Exists()) controller = GetComponent<ChangeMaterialGimmickController>();
        if (!controller.Exists()) return;
        var name = controller.GetMaterialName(crestID);
        // An unknown name leaves ChangedMaterial empty, and SetMaterial is then not called.
        controller.ChangedMaterial = LevelEditor.Instance.gimmickMaterialList.Find(material => material.Name == name);
        if (controller.ChangedMaterial.Exists()) controller.SetMaterial();
    }
}
