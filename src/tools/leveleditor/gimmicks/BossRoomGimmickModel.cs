/*
 * Dresses a boss's room in the editor by swapping the materials of its renderers. New names are
 * worked out from the old ones and looked up in the editor's lists, and the crest is then set as a
 * texture on the controller's crest renderers. OnEnabled must have gathered the renderers and the
 * controller before SetData or Edited can show anything.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a boss's room. It shows the record's attribute and crest as the game will.</summary>
public sealed class BossRoomGimmickModel : GimmickModel<BossRoomGimmickData>
{
    private const string CrestSlot = "_LerpMask";

    private BossRoomGimmickController? controller;
    private List<MeshRenderer> allRendererArray = [];

    protected override void OnEnabled()
    {
        controller = GetComponent<BossRoomGimmickController>();
        // Hidden renderers are included, so they have the right materials when they are shown
        // later.
        allRendererArray = GetComponentsInChildren<MeshRenderer>(includeInactive: true);
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        // The attribute goes first, because it may put in materials from the lists, which would
        // replace those that already carry the crest.
        ReflectAtribute();
        ReflectKamon();
    }

    public override void Edited(string member)
    {
        // Both looks are renewed whichever member changed. The base is not called: it acts only
        // for gimmicks that use patterns, and this one does not.
        ReflectAtribute();
        ReflectKamon();
    }

    public void ReflectAtribute() =>
        SetRenamedMaterials(name => ResourceSetting.Material.BossRoom.GetMaterialNameWithAttribute(name, data.attribute));

    public void ReflectKamon()
    {
        if (controller.Exists()) Array.ForEach(controller.KamonRendererArray, ChangeKamon);
    }

    public void ReflectState(int state)
    {
        SetRenamedMaterials(name => ResourceSetting.Material.BossRoom.GetMaterialNameWithState(name, state));
        if (controller.Exists()) controller.ChangeState(state);
    }

    /// <summary>Changes between the looks before and after the transformation. It is not saved.</summary>
    [Inspected]
    public void ShowOtherLook()
    {
        // The states 0 and 1 change places, as 1 - 0 is 1 and 1 - 1 is 0. The crest follows
        // because the swap may have replaced its materials.
        if (controller.Exists()) ReflectState(1 - (int)controller.State);
        ReflectKamon();
    }

    /// <summary>Replaces each material by the editor's one of the other name, where there is such a one.</summary>
    public void SetRenamedMaterials(Func<string, string> rename)
    {
        foreach (var renderer in allRendererArray)
            renderer.Materials = Array.ConvertAll(renderer.Materials, old => GetMaterial(rename(old.Name)) is Material found ? found : old);
    }

    /// <summary>
    /// The gimmick list is searched first, so its material wins if both lists have the name. With
    /// no match the result is null, and SetRenamedMaterials keeps the old material.
    /// </summary>
    public Material? GetMaterial(string materialName) => LevelEditor.Instance.gimmickMaterialList
        .Concat(LevelEditor.Instance.battleFieldObjectMaterialList).FirstOrDefault(material => material.Name == materialName);

    public void ChangeKamon(MeshRenderer renderer) => renderer.Materials = Array.ConvertAll(renderer.Materials, material =>
    {
        // The crest is set on a copy, since the material may be the one in the editor's list,
        // which other renderers can share.
        var copy = material.Copy();
        if (GetKamonTexture(data.kamon) is Texture crest) copy.SetTexture(CrestSlot, crest);
        return copy;
    });

    public Texture? GetKamonTexture(int who) =>
        LevelEditor.Instance.kamonTextureList
            .Find(texture => texture.Name == ImageResourceSetting.Battle.BossRoom.GetKamonTextureName(who));
}
