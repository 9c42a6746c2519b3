/*
 * Shows goods by type and id: picture, rarity frame, name and explanation are looked up in Setup
 * and written in one go. SetupMaterialItem only turns the material kind into its type id and joins
 * the same path. Release gives the picture back, and the close click goes through the general
 * navigation.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>The picture, name and explanation of goods.</summary>
public sealed class ItemDetailDisplay : ComponentBase
{
    private const int PictureSize = 144, ICON_DEPTH = 10;

    [Authored] private TextureLoader IconTexture { get; set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private Label? NameLabel { get; set; }
    [Authored] private Label? ExplanationLabel { get; set; }

    public void SetupMaterialItem(int materialItemId) => Setup(GoodsDetail.TypeIdOf(GoodsTypeKind.MATERIAL_ITEM), materialItemId);

    /// <summary>
    /// Picture and frame share one size and one depth, so a change to either number moves both.
    /// </summary>
    public void Setup(int goodsTypeId, int goodsId)
    {
        (IconTexture.DrawSize, IconTexture.Depth) = (new(PictureSize), ICON_DEPTH);
        IconTexture.Show(ImageResourceSetting.Goods.GetGoodsThumbName(goodsTypeId, goodsId));
        RarityFrame.Show(GoodsDetail.RarityOf(goodsTypeId, goodsId), PictureSize, ICON_DEPTH);
        NameLabel.Write(ResourceSetting.Text.GetGoodsName(goodsTypeId, goodsId));
        ExplanationLabel.Write(ResourceSetting.Text.GetGoodsExplanation(goodsTypeId, goodsId));
    }

    public void Release() => WantedPicture.Release(IconTexture);
    [Callable] public void OnClickClose() => NavigationHelper.GoBackWindow();
}
