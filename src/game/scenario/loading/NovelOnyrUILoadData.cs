namespace ONYR.UI.Scenes.Novel;

/// <summary>An image that waits for its picture.</summary>
public sealed class NovelOnyrUILoadData : ComponentBase
{
    [Authored] public TextureWidget Image { get; set; } = null!;
    [Authored] public string AssetName { get; set; } = "";

    /// <summary>How the picture is drawn; without one, as the image says.</summary>
    [Authored] public PictureKind? Type { get; set; }

    public Texture? ImageSprite { get => Image.Texture; set => Image.Texture = value; }
    public PictureKind ImageType { get => Image.Kind; set => Image.Kind = value; }

    public void SetImage(Texture? sprite) => (ImageSprite, ImageType) = (sprite, Type ?? ImageType);
}
