/*
 * Picks the lucky boxes out of a purchase's bonuses, notes the goods types they can contain, and
 * starts a routine that shows the boxes, refreshes home and closes the window. Going inactive then
 * refetches the player's lists for the noted types, which goodsTypeIdList carries from opening to
 * closing.
 */
using ONYR.Libraries.Purchase;
using ONYR.UI.Scenes.Myroom.LuckyBox.Const;
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class CoinShopRewardWindowParameter : WindowParameterBase
{
    public List<PurchaseReceiveBonusData> bonusList { get; set; } = [];
}

/// <summary>Shows the lucky boxes that came with a purchase, one after the other, and then fetches what they have changed.</summary>
public sealed class CoinShopRewardWindow : WindowBase
{
    private List<int>? goodsTypeIdList;

    [Authored] private CoinShopRewardUpdator RewardUpdater { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Other bonuses have nothing to show.
        var boxes = ((CoinShopRewardWindowParameter)parameter!).bonusList
            .FindAll(bonus => bonus.bonus_type_id == (int)CoinShopConst.BonusType.LUCKY_BOX);
        // Repeated ids do no harm, as the updater reduces them to distinct kinds.
        goodsTypeIdList =
        [
            .. boxes.SelectMany(box =>
                MasterData.GetLuckyBoxRewardDataListFromTimes(box.bonus_id, LuckyBoxConst.TIMES_REWARD_PURCHASE_NUMBER))
                .Select(row => row.goods_type_id),
        ];
        StartRoutine(Accept(boxes));
        return null;
    }

    private IEnumerator Accept(List<PurchaseReceiveBonusData> boxes)
    {
        // Held until the routine ends, so it covers the boxes as well as the refresh.
        using var day = DateChangeManager.Instance.Postpone();
        foreach (var box in boxes)
            yield return LuckyBoxRewardWindow.ShowAsync(
                box.bonus_id, LuckyBoxConst.TIMES_REWARD_PURCHASE_NUMBER, box.possession_max_count_flag);
        // CoinShopController.Leave opens this window whenever bonuses are present, so those left
        // here would be shown again.
        PurchaseManager.Instance.ResetBonusData();
        using var block = CommonUI.BlockInput();
        yield return PurchaseController.RefreshHome();
        yield return NavigationHelper.WaitAllTransition();
        NavigationHelper.CloseWindow(this);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) =>
        RewardUpdater.Setup(goodsTypeIdList).OnComplete(_ => goodsTypeIdList = null);
}
