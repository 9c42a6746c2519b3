namespace ONYR.Battle.Stage;

/// <summary>What an object of a stage is, by its tag.</summary>
public enum Tag { Player, Background, Enemy, Boss, Static, Movable, Gadget, Item, Gate, Untagged }

/// <summary>Small operations on the objects of a stage.</summary>
public static class StageUtil
{
    public static T AttachScript<T>(SceneObject target) where T : Component, new() => target.AddComponent<T>();
    public static Component? SetComponent(Type? type, SceneObject target) => type is null ? null : target.AddComponent(type);

    /// <summary>Attaches the child with the local place that it has.</summary>
    public static void BindTransform(Transform parent, Transform child) =>
        child.SceneObject.SetParent(parent.SceneObject, keepWorld: false);

    /// <summary>Attaches the child, and takes its local position and rotation as places in the world.</summary>
    public static void BindTransformAsGlobal(Transform parent, Transform child)
    {
        var (position, rotation) = (child.LocalPosition, child.LocalRotation);
        BindTransform(parent, child);
        (child.Position, child.Rotation) = (position, rotation);
    }

    public static SceneObject BindNewObject(SceneObject parent, string name) => new(name, parent);

    /// <summary>Takes packages from the files that came with the program.</summary>
    public static void SetAssetServerToStreamingAssets() => AssetBundleSetting.AssetServerURL = $"{Folders.Current.Shipped}/";

    public static Tag ConvertTag(string? tag)
    {
        if (Enum.GetNames<Tag>().Contains(tag)) return Enum.Parse<Tag>(tag!);
        Debug.LogError("該当するタグが見当たりません。Untaggedとします。");
        return Tag.Untagged;
    }
}
