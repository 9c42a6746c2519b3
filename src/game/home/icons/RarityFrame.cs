namespace ONYR.UI.Scenes.Myroom;

/// <summary>What lies around an icon's picture. Its colour and its stars tell how rare the thing is.</summary>
public sealed class RarityFrame : ComponentBase
{
    /// <summary>The size of the picture that its sprites are drawn for.</summary>
    private const float PictureSize = 96;

    [Authored] private Sprite FrameSprite { get; set; } = null!;
    [Authored] private Sprite? StarSprite { get; set; }

    /// <param name="rarityId">From 1 to 5; 0 for things that all are alike.</param>
    /// <param name="size">Of the picture.</param>
    /// <param name="depth">Of the picture.</param>
    public void Show(int rarityId, int size, int depth)
    {
        Transform.LocalScale = new(size / PictureSize);
        (FrameSprite.SpriteName, FrameSprite.Depth) = ($"frame_rarity_{Math.Clamp(rarityId, 1, 5)}", depth + 1);
        if (!StarSprite.Exists()) return;
        StarSprite.SceneObject.SetActive(rarityId > 0);
        (StarSprite.SpriteName, StarSprite.Depth) = ($"rarity_{Math.Clamp(rarityId, 1, 5)}", depth + 2);
    }
}
