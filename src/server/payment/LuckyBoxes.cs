namespace ONYR.Server.Players;

/// <summary>
/// The lucky boxes that a player has bought. Each brings a gift at once, and one on each later day of a visit until it ends.
/// </summary>
internal sealed class LuckyBoxes(Store store, long player)
{
    /// <summary>The gifts that have come after the purchase, the day of the latest, and the last day on which one can come.</summary>
    [Stored("LuckyBoxRun")]
    private sealed record Run(int Times, DateTime Last, DateTime End);

    private static DateTime Today => ServiceState.Today;

    public static MasterLuckyBoxData? Of(ProductData product) =>
        MasterData.LuckyBox?.Values.FirstOrDefault(box => box.google_item_id == product.item_id);

    /// <summary>It isn't sold again before it has nothing more to give.</summary>
    public bool IsRunning(MasterLuckyBoxData box) => store.Find<Run>(player, box.luckybox_id) is { } run && HasMore(box, run);

    public PurchaseReceiveBonusData Open(MasterLuckyBoxData box) => new()
    {
        bonus_type_id = (int)CoinShopConst.BonusType.LUCKY_BOX,
        bonus_id = box.luckybox_id,
        possession_max_count_flag = Give(box, new(0, Today, Today.AddDays(box.expire))),
    };

    /// <summary>The boxes that still run, or that gave their last gift today.</summary>
    /// <param name="delivers">Gives what is due; else the boxes are only listed.</param>
    public IEnumerable<GetHomeDataResponseData.UserLuckyboxBonusData> Visit(bool delivers)
    {
        foreach (var product in Products.All)
        {
            if (Of(product) is not { } box || store.Find<Run>(player, box.luckybox_id) is not { } run) continue;
            if (!HasMore(box, run) && run.Last != Today) continue;
            var isDue = delivers && run.Last != Today;
            if (isDue) run = run with { Times = run.Times + 1, Last = Today };
            yield return new()
            {
                product_id = product.product_id,
                luckybox_id = box.luckybox_id,
                times = run.Times,
                receive_flag = isDue,
                possession_max_count_flag = isDue && Give(box, run),
                receive_limit_time = DateTimeHelper.ToStringFull(ServiceState.LastSecondOf(run.End)),
                image = product.image,
                layout_type_id = product.layout_type_id,
            };
        }
    }

    /// <summary>Makes the latest gifts a day older, so that the next ones are due.</summary>
    public void PassADay()
    {
        foreach (var id in MasterData.LuckyBox.Keys)
            if (store.Find<Run>(player, id) is { } run)
                store.Save(run with { Last = run.Last.AddDays(-1), End = run.End.AddDays(-1) }, player, id);
    }

    private static bool HasMore(MasterLuckyBoxData box, Run run) =>
        Today <= run.End && run.Times < MasterData.GetLuckyBoxMaxTimes(box.luckybox_id, isCountPurchase: false);

    /// <summary>True when some of it went to the present box.</summary>
    private bool Give(MasterLuckyBoxData box, Run run)
    {
        store.Save(run, player, box.luckybox_id);
        var owned = new Possessions(store, player);
        return MasterData.GetLuckyBoxRewardDataListFromTimes(box.luckybox_id, run.Times)
            .Sum(row => owned.Give(new(row.goods_type_id, (int)row.goods_id, row.amount)).Overflow.Count) > 0;
    }
}
