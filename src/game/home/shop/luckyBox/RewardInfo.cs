namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>One gift of a lucky box. Day 0 is the purchase.</summary>
public sealed record RewardInfo(int goodsTypeId, int goodsId, int amount, int times, bool isAcquired)
{
    public static RewardInfo Of(MasterLuckyBoxRewardData row, bool isAcquired) =>
        new(row.goods_type_id, (int)row.goods_id, row.amount, row.times, isAcquired);
}
