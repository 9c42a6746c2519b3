/*
 * Shortcuts into the pool that take the template's own name as the key, so templates of the same
 * name share their copies. A missing template gives null.
 */
namespace ONYR.Common.Utility;

public partial class ObjectPool
{
    /// <summary>
    /// Without permission to instantiate, null also when no copy is free.
    /// </summary>
    public SceneObject? GetSceneObjectFromPool(SceneObject? original, Vector3 position, Quaternion rotation,
        bool permitInstantiation = true) =>
        original.Exists() ? GetFromPool(original.Name, original, position, rotation, permitInstantiation) : null;

    public SceneObject? RegisterSceneObject(SceneObject? original, Vector3 position, Quaternion rotation) =>
        original.Exists() ? Register(original.Name, original, position, rotation) : null;

    public T? RegisterComponent<T>(T? original, Vector3 position, Quaternion rotation) where T : Component =>
        original.Exists() && Register(original.Name, original.SceneObject, position, rotation) is SceneObject made
            ? made.GetComponent<T>() : null;
}
