/*
 * Lays out a material's picture and its two counts, leaving the picture, numbers and colour to
 * MaterialCell.Show. SetItem returns the picture to full size, so another scale has to be set
 * after it, as the grid does.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>One cell of a <see cref="MaterialItemGrid"/>.</summary>
public sealed partial class MaterialItem : MaterialCell
{
    public const int ICON_SIZE = 128, ICON_DEPTH = 2, POSITION_OFFS = 100;
    public const float ICON_DEFAULT_SCALE = 1, NEED_POSITION = -76.5f, POSSESSION_POSITION = -115;

    [Authored] private SceneObject NeedObj { get; set; } = null!;
    [Authored] private SceneObject PossessionObj { get; set; } = null!;

    public static int GetItemPossessionCount(int itemId) => Enhancement.Held(itemId);

    /// <summary>
    /// An equal count is enough, and a need of 0 is met even by an item the player does not hold.
    /// </summary>
    public static bool IsItemBeEnough(int itemId, int needCount) => GetItemPossessionCount(itemId) >= needCount;

    public void SetItem(int itemId, int needCount)
    {
        Show(itemId, needCount, ICON_SIZE, ICON_DEPTH);
        SetIconScale(ICON_DEFAULT_SCALE);
    }

    /// <summary>The counts move up below a smaller picture.</summary>
    public void SetIconScale(float scale)
    {
        // Scale 1 gives 0 and leaves the counts at their base heights. Scale 0.8 gives 20, which
        // puts them at -56.5 and -95.
        var offset = POSITION_OFFS - scale * POSITION_OFFS;
        Icon.Transform.LocalScale = new(scale);
        NeedObj.Transform.LocalPosition = new(0, offset + NEED_POSITION, 0);
        PossessionObj.Transform.LocalPosition = new(0, offset + POSSESSION_POSITION, 0);
    }

    public void SetPossessionEnable(bool isEnable) => PossessionObj.SetActive(isEnable);

    public void SetNeedEnable(bool isEnable) => NeedObj.SetActive(isEnable);
}
