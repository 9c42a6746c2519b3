namespace ONYR.UI.Scenes.Novel;

/// <summary>Holds a moving decoration of the story's window.</summary>
public sealed class NovelOnyrObjectAsset : Asset
{
    [Authored] public SceneObject? SaveSceneObject { get; set; }
}
