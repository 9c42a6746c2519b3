/*
 * Prepares the goods window: it finds the raids that drop the item, fills a fixed row of drop
 * icons, then shows the goods and sets the depth of the panel. The icons are made on the first
 * SetupAsync and used again on later ones. Release empties them but keeps them in the list.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>Fills the window about goods. For a material item it adds the raids in which it is found.</summary>
public sealed class ItemDetailWindowController : ComponentBase
{
    public const int CREATE_ICON_MAX = 4;

    private readonly List<DropInfoIcon> dropInfoIconList = [];

    [Authored] private OnyrPanelDepthSetting WindowPanelDepthSetting { get; set; } = null!;
    [Authored] private ItemDetailDisplay ItemDetailDisplay { get; set; } = null!;
    [Authored] private SceneObject DropDisplayObj { get; set; } = null!;
    [Authored] private SceneObject EmptyDropDisplayObj { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;

    public Task SetupAsync(ItemDetailWindowParameter param)
    {
        // Type 0 counts as material without a lookup; a type that has no definition doesn't.
        var isMaterial = param.goodsTypeId == 0 || MasterData.GetGoodsTypeDefine(param.goodsTypeId)?.Kind == GoodsTypeKind.MATERIAL_ITEM;
        var drops = MasterData.MaterialItemDropBigBattleArea.Values
            .Where(drop => isMaterial && drop.material_item_id == param.goodsId).ToList();
        DropDisplayObj.SetActive(drops.Count > 0);
        EmptyDropDisplayObj.SetActive(drops.Count == 0);
        CreateDropInfoIcon();
        // Icons past the end of the drops get null: with 2 drops the third and fourth do. With 6
        // drops only the first 4 are shown.
        foreach (var (index, icon) in dropInfoIconList.Index()) icon.Setup(drops.ElementAtOrDefault(index));

        if (isMaterial) ItemDetailDisplay.SetupMaterialItem(param.goodsId);
        else ItemDetailDisplay.Setup(param.goodsTypeId, param.goodsId);
        WindowPanelDepthSetting.Setup((OnyrPanelDepth)param.windowPanelDepth, param.windowPanelDepthOffset, isImmediate: true);
        return Task.Empty();
    }

    public void CreateDropInfoIcon()
    {
        // Without this check a second opening would add 4 more icons to the grid.
        if (dropInfoIconList.Count > 0) return;
        while (dropInfoIconList.Count < CREATE_ICON_MAX) dropInfoIconList.Add(ObjectFactory.Icon.CreateDropInfoIcon(Grid.SceneObject)!);
        Grid.LayOut();
    }

    public void Release()
    {
        foreach (var icon in dropInfoIconList) icon.Release();
        ItemDetailDisplay.Release();
    }
}
