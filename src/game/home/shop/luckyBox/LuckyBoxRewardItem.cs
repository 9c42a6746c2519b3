/*
 * Shows one gift with its icon, its name and amount, its day and a mark if it was received. Make
 * creates the row under a parent, and Setup fills it. Setup may run many times on the same row,
 * because the history page recycles its rows while scrolling, so it sets every visible part anew.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>A row for one gift of a lucky box.</summary>
public sealed partial class LuckyBoxRewardItem : ComponentBase
{
    /// <summary>
    /// Made at the first Setup and kept for the following ones.
    /// </summary>
    private GoodsIcon? goodsIcon;

    [Authored] private SceneObject GoodsIconRoot { get; set; } = null!;
    [Authored] private SceneObject TimesRewardRoot { get; set; } = null!;
    [Authored] private SceneObject NormalRewardRoot { get; set; } = null!;
    [Authored] private SceneObject AcquiredPanel { get; set; } = null!;
    [Authored] private Label TimesRewardInfoLabel { get; set; } = null!;
    [Authored] private Label NormalRewardInfoLabel { get; set; } = null!;
    [Authored] private Label TimesLabel { get; set; } = null!;

    public static LuckyBoxRewardItem Make(SceneObject parent) =>
        ObjectLoader.Instantiate<LuckyBoxRewardItem>(LOADER_NAME, LUCKYBOX_REWARD_ITEM_NAME, parent)!;

    public void Setup(RewardItemType itemType, int times, int goodsTypeId, int goodsId, int amount, bool isAcquired)
    {
        TimesRewardRoot.SetActive(itemType == RewardItemType.TIMES);
        NormalRewardRoot.SetActive(itemType == RewardItemType.NORMAL);
        AcquiredPanel.SetActive(isAcquired);
        // Day 0 gives 購入時, day 3 gives 3日目.
        TimesLabel.Text = times == TIMES_REWARD_PURCHASE_NUMBER ? REWARD_PURCHASE_LABEL : string.Format(REWARD_TIMES_LABEL_FORMAT, times);
        // Both layouts get the text, though only the one switched on above is seen.
        TimesRewardInfoLabel.Text = NormalRewardInfoLabel.Text = ResourceSetting.Text.GetGoodsNameAndAmount(goodsTypeId, goodsId, amount);
        // A recycled row keeps its icon and only changes the content. The check also catches an
        // icon destroyed by Release, for which a new one is made.
        if (!goodsIcon.Exists()) goodsIcon = ObjectFactory.Icon.Create<GoodsIcon>(GoodsIconRoot)!;
        goodsIcon.Setup(
            goodsTypeId, goodsId, GOODS_ICON_SIZE, GOODS_ICON_DEPTH, OnyrPanelDepth.OverlayScreen, isEnableInteract: false, null);
    }
}
