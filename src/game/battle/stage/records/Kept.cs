namespace ONYR.Battle.Stage;

public static partial class StageDataUtility
{
    public static Type[] GetAllSubTypes(Type baseType) => [.. baseType.Assembly.GetTypes().Where(type => type.IsSubclassOf(baseType))];
    public static void AddGimmickDataToGroup(GimmickDataBase data, GimmickDataGroup group) => Add(data, data.GetType(), group);

    /// <summary>The name without its last part: "obj_tree" of "obj_tree_01".</summary>
    public static string GetMaterialResourceName(string name) =>
        name[..(name.Length - name.Split('_', StringSplitOptions.RemoveEmptyEntries)[^1].Length - 1)];
}
