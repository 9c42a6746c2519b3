/*
 * Swaps pictures on an effect's linked objects by index, shows or hides the menu's touch effects,
 * and finds effect roots by a pair of indexes, with null for a root that isn't there.
 */
namespace ONYR.Presentation;

public partial class EffectLinkController
{
    [Authored] public Texture?[] TemporaryTexture { get; set; } = [];
    [Authored] public SpriteRenderer?[] ReplacementSpriteRendererArray { get; set; } = [];

    public void SetSceneObjectTexture(int index, Texture texture) =>
        With(SceneObjectArray, index, linked => linked.GetComponent<TextureWidget>()!.Texture = texture);

    public void ReplaceSprite(int index, Texture sprite) =>
        With(ReplacementSpriteRendererArray, index, renderer => renderer.Texture = sprite);
}

public partial class OutgameTapEffectManager
{
    private static readonly Vector3 SCREEN_OUT_POSITION = new(10000);

    public void SetDisplay(bool isActive)
    {
        // Both particle systems are moved away before the component goes inactive, so neither
        // stays at the last touched point.
        if (!isActive) TapParticle.Transform.Position = SwipeParticle.Transform.Position = SCREEN_OUT_POSITION;
        IsActive = isActive;
    }
}

public partial class EffectLinkBinder
{
    public const string ROOT_COMMON_LAST_NAME = "_Root";

    [Authored] public string RootCommonLastName { get; set; } = ROOT_COMMON_LAST_NAME;

    /// <summary>
    /// An index outside the data list gives null through ElementAtOrDefault; rootIndex is tested
    /// against the array's length by hand.
    /// </summary>
    public SceneObject? GetEffectRoot(int index, int rootIndex) =>
        HasRoot && EffectLinkDataList.ElementAtOrDefault(index)?.roots is { } roots && rootIndex >= 0 && rootIndex < roots.Length
            ? roots[rootIndex] : null;

    /// <summary>
    /// Looks only at the first child of root 0; a root without children gives null.
    /// </summary>
    public EffectLinkController? GetEffectLinkController(int index) =>
        GetEffectRoot(index, 0) is SceneObject { Children: [var first, ..] } ? first.GetComponent<EffectLinkController>() : null;
}
