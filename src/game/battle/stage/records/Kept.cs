/*
 * Extends the stage helpers with lookups by runtime type and by resource name, and the format's
 * constants with name and path prefixes.
 */
namespace ONYR.Battle.Stage;

public static partial class StageDataUtility
{
    /// <summary>
    /// Searches only the base type's own assembly; indirect and abstract subclasses count, the base
    /// itself does not.
    /// </summary>
    public static Type[] GetAllSubTypes(Type baseType) => [.. baseType.Assembly.GetTypes().Where(type => type.IsSubclassOf(baseType))];
    /// <summary>
    /// The list must hold exactly the record's runtime class; without such a list nothing is added
    /// and no error is raised.
    /// </summary>
    public static void AddGimmickDataToGroup(GimmickDataBase data, GimmickDataGroup group) => Add(data, data.GetType(), group);

    /// <summary>The name without its last part: "obj_tree" of "obj_tree_01".</summary>
    public static string GetMaterialResourceName(string name) =>
        name[..(name.Length - name.Split('_', StringSplitOptions.RemoveEmptyEntries)[^1].Length - 1)];
}

public static partial class StageDataDefine
{
    public const string DATA_NAME_PREFIX = "ONYR.UI.Utility.Battle.StaticStageData.";
    /// <summary>
    /// Starts with a slash, so append it to a root as text: Path.Combine would drop the root.
    /// </summary>
    public const string BATTLE_FIELD_OBJECT_DATA_PATH = "/AssetBundles/96_StageData/BattleFieldObject";
    public const string GIMMICK_DATA_PATH = "/AssetBundles/96_StageData/Gimmick";
    public const string TERRAIN_DATA_PATH = "/AssetBundles/96_StageData/Terrain";
    public const string KAMON_DATA_PATH = "/AssetBundles/96_StageData/Kamon";
}
