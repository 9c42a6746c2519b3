/*
 * Holds an authored asset name and instantiates a given template with its own scene object.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>A place for a decoration.</summary>
public sealed class NovelOnyrUIObjectLoadData : ComponentBase
{
    [Authored] public string AssetName { get; set; } = "";

    public void SetAnime(SceneObject template) => template.Instantiate(SceneObject);
}
