/*
 * Shows a material item's thumbnail and keeps its id; Setup is SetupAsync with the task dropped.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed class MaterialItemIcon : PictureIcon
{
    public int MaterialItemId { get; private set; }

    public void Setup(MasterMaterialItemData? masterMaterialItem, int iconSize, int depth) =>
        SetupAsync(masterMaterialItem, iconSize, depth);

    public Task SetupAsync(MasterMaterialItemData? masterMaterialItem, int iconSize, int depth)
    {
        MaterialItemId = masterMaterialItem?.material_item_id ?? 0;
        var name = ImageResourceSetting.Goods.GetGoodsThumbName(GoodsDetail.TypeIdOf(GoodsTypeKind.MATERIAL_ITEM), MaterialItemId);
        // With no item the name was still built, from id 0, but it is not used.
        return Show(masterMaterialItem is null ? null : name, iconSize, depth);
    }
}
