/*
 * Shows one place in a row of the item list: the picture, the amount and the way to the detail
 * window. ItemListIconItem calls Setup again on the same icon for another page, so Setup must
 * cover both a filled and an empty place.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>An item and how many the player has. A tap tells about it.</summary>
public sealed partial class ItemListIcon : ComponentBase
{
    private const int IconSize = 88, IconDepth = 3;

    [Authored] private GoodsIcon Icon { get; set; } = null!;
    [Authored] private Label HaveNumLabel { get; set; } = null!;

    public int ItemId => Icon.GoodsId;

    /// <summary>Without an item the place stays empty.</summary>
    public void Setup(UserMaterialItemListData.ItemData? itemData, Action? onOpenDetailWindow, Action? onCloseDetailWindow)
    {
        Icon.IsActive = itemData is not null;
        HaveNumLabel.Text = itemData is null ? "" : $"{ItemListConst.MULTIPLICATION}{itemData.amount}";
        if (itemData is null) return;
        var type = GoodsDetail.TypeIdOf(GoodsTypeKind.MATERIAL_ITEM);
        Icon.Setup(type, itemData.material_item_id, IconSize, IconDepth, OnyrPanelDepth.FrontWindow, isEnableInteract: true, null);
        // The first callback runs before the window is opened, and the other goes along as its
        // closing action; the pages use the pair to stop flicking meanwhile.
        Icon.DetailOpener = () =>
        {
            onOpenDetailWindow?.Invoke();
            return NavigationHelper.GoToWindowAsync<ItemDetailWindow>(
                new ItemDetailWindowParameter { goodsId = ItemId, onCloseWindowAction = onCloseDetailWindow, disableBackKey = false });
        };
    }
}
