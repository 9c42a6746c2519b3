namespace ONYR.UI.Scenes.Novel;

/// <summary>Holds a picture of the story's window.</summary>
public sealed class NovelOnyrSpriteAsset : Asset
{
    [Authored] public Texture? SaveSprite { get; set; }
}
