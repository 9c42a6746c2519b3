/*
 * Carries a box's layer, centre, size and trigger flag between its record and its collider.
 * SetData writes them to the scene, and UpdateData reads them back, except for the trigger flag,
 * which it clears on both sides. CalledEventModel.UpdateDependentData sets that flag again for a
 * caller, so it has to run after UpdateData.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an invisible box. It is saved as a wall, unless an event has it for its caller.</summary>
public sealed class ColliderModel : ElementModel<ColliderData>
{
    [Inspected] public Vector3 center { get => Box.Center; set => Box.Center = value; }
    [Inspected] public Vector3 size { get => Box.Size; set => Box.Size = value; }
    /// <summary>
    /// An entered 40 becomes 31, and -1 becomes 0.
    /// </summary>
    [Inspected] public int layer { get => SceneObject.Layer; set => SceneObject.Layer = Math.Clamp(value, 0, 31); }

    protected override string ObjectName => LevelEditorDefine.GetColliderModelObjectName(data.groupId);

    private BoxCollider Box => GetComponent<BoxCollider>()!;

    public override void UpdateData()
    {
        base.UpdateData();
        data.layer = SceneObject.Layer;
        if (GetComponent<Collider>() is BoxCollider box)
            (data.center, data.size, data.isTrigger, box.IsTrigger) = (box.Center, box.Size, false, false);
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        SceneObject.Layer = data.layer;
        if (GetComponent<Collider>() is BoxCollider box)
            (box.Center, box.Size, box.IsTrigger) = (data.center, data.size, data.isTrigger);
    }
}
