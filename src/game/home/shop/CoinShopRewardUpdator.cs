namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>Fetches those of the player's lists that goods of the given types have changed.</summary>
public sealed class CoinShopRewardUpdator : ComponentBase
{
    public Task Setup(List<int>? goodsTypeIds) => WhenAllTask((goodsTypeIds ?? [])
        .Select(id => MasterData.GetGoodsTypeDefine(id)?.Kind).OfType<GoodsTypeKind>().Distinct()
            .Select(kind => new Task(Roster.Refresh(kind))));
}
