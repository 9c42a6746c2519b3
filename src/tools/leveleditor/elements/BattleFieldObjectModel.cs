/*
 * Names a piece of scenery by its record's resource and group, and lists its mesh materials' names
 * before the record's own resource.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a piece of scenery.</summary>
public sealed class BattleFieldObjectModel : ElementModel<BattleFieldObjectData>
{
    protected override string ObjectName => LevelEditorDefine.GetBattleFieldObjectModelObjectName(data.resourceName, data.groupId);

    public override string[] GetResouceNameArray() => [.. MeshMaterials().Select(material => material.Name), data.resourceName];
}
