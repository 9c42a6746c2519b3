namespace ONYR.Server.Players;

/// <summary>An amount of one thing, as the reward tables name it. Money, souls and coins have no id.</summary>
public sealed record Goods(int TypeId, int Id, int Amount)
{
    public GoodsTypeKind? Kind => MasterData.GetGoodsTypeDefine(TypeId)?.Kind;

    public static Goods Of(GoodsTypeKind kind, int amount, int id = 0) =>
        new(MasterData.GetGoodsTypeDefine(kind)!.MasterGoodsType.goods_type_id, id, amount);
}

/// <summary>What came of giving goods.</summary>
/// <param name="Arrived">What the player has now. For a unit whose line was owned already it is a limit-break item.</param>
/// <param name="IsNew">The player never had this unit or weapon before.</param>
/// <param name="Overflow">What didn't fit, and waits in the present box.</param>
public sealed record Given(IReadOnlyList<Goods> Arrived, bool IsNew, IReadOnlyList<Goods> Overflow);
