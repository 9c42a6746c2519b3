namespace Engine.Extensions;

/// <summary>Keeps its object across scene changes. Of several with the same key the first stays.</summary>
public sealed class PersistentUniqueObject : ComponentBase
{
    [Authored] public string UniqueKey { get; set; } = "";

    protected override void Created()
    {
        if (UniqueKey.Length == 0) UniqueKey = Name;
        if (FindObjects<PersistentUniqueObject>().Exists(other => other != this && other.UniqueKey == UniqueKey))
        {
            IsActive = false;
            SceneObject.Destroy();
        }
        else SceneObject.Keep();
    }
}
