/*
 * Makes one icon for each different item won and plays them all at once. Setup filters and merges
 * the rewards and gives all items the same callback, OnItemFinished, which reports the finish when
 * its count meets the number of items. Release destroys the items and empties the list, so it must
 * come before another Setup.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The units, weapons and materials that were won. The first ones come out of treasure boxes.</summary>
public sealed class BattleResultRewardItemListProduction : ProductionDataBase
{
    public const int MAX_ACTIVE_TREASURE_BOX_NUM = 15;

    /// <summary>So many stand larger.</summary>
    private const int FEW = 3;

    private readonly List<RewardItemProduction> itemProductionList = [];
    private int itemProductCount;

    [Authored] private Grid IconGrid { get; set; } = null!;
    [Authored] private SceneObject ItemBase { get; set; } = null!;

    /// <summary>Shown when nothing dropped.</summary>
    [Authored] private SceneObject EmptyObject { get; set; } = null!;

    public void Setup(BigBattleResultRewardData[]? rewards, Action? onFinishProduct)
    {
        (OnFinishProduct, itemProductCount) = (onFinishProduct, 0);
        // Drops of 1, 2 and 1 of the same material become one icon with 4. Groups keep the order
        // of first appearance, which decides who gets a box.
        var heaps = (rewards ?? [])
            .Where(reward => MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind
                is GoodsTypeKind.UNIT or GoodsTypeKind.WEAPON or GoodsTypeKind.MATERIAL_ITEM)
            .GroupBy(reward => (Type: reward.goods_type_id, Id: reward.goods_id));
        foreach (var heap in heaps)
        {
            var item = Util.Instantiate<RewardItemProduction>(ItemBase, IconGrid.SceneObject);
            // The count is read before the item is added, so it equals the item's index: 0 to 14
            // get a box, and the sixteenth item gets none.
            item.Setup(heap.Key.Id, heap.Sum(reward => reward.amount), heap.Key.Type,
                itemProductionList.Count < MAX_ACTIVE_TREASURE_BOX_NUM, OnItemFinished);
            itemProductionList.Add(item);
        }
        EmptyObject.SetActive(itemProductionList.Count == 0);
        // A single row stands in the middle of its sheet.
        if (itemProductionList.Count <= IconGrid.PerLine) IconGrid.Transform.LocalPosition = Vector3.Zero;
        if (itemProductionList.Count <= FEW) IconGrid.Transform.LocalScale = new(1.5f);
        IconGrid.LayOut();
    }

    public override void Release()
    {
        foreach (var item in itemProductionList) if (item.Exists()) item.SceneObject.Destroy();
        itemProductionList.Clear();
    }

    protected override void ExecutePlay()
    {
        // Without items no callback would ever come, so the finish is reported here.
        if (itemProductionList.Count == 0) OnFinish();
        else PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.DROP_ITEM));
        // Items without a box call back inside this loop. The count can't meet the total early,
        // because Setup has already listed all items.
        foreach (var item in itemProductionList) item.Play();
    }

    protected override void ExecuteSkip()
    {
        foreach (var item in itemProductionList) item.Skip();
    }

    private void OnItemFinished()
    {
        if (++itemProductCount == itemProductionList.Count) OnFinish();
    }
}
