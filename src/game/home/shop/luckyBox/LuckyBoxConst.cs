/*
 * Holds the values that the lucky box screens and windows share.
 */
namespace ONYR.UI.Scenes.Myroom.LuckyBox.Const;

/// <summary>The codes, names and texts of the lucky boxes, which bring a gift at the purchase and one a day after it.</summary>
public static class LuckyBoxConst
{
    /// <summary>
    /// LAST_TIME stands for the section after the final gift, which shows a notice in place of
    /// rewards.
    /// </summary>
    public enum TimesRewardType { THIS_TIME, NEXT_TIME, LAST_TIME }

    public enum BannerType { LARGE, SMALL }

    public enum RewardItemType { NORMAL, TIMES }

    /// <summary>
    /// Day 0 is the purchase, so its row reads 購入時 and not 0日目.
    /// </summary>
    public const int NAVI_CHARACTER_ID = TutorialConst.MAIN_NAVI_CHARACTER_ID, TIMES_REWARD_PURCHASE_NUMBER = 0;
    public const int GOODS_ICON_SIZE = 90, GOODS_ICON_DEPTH = 3, HISTORY_PAGE_NUM_MIN = 1;

    /// <summary>
    /// The two tags are replaced literally in the explanation from the master data, so they must
    /// match its spelling exactly.
    /// </summary>
    public const string
        LOADER_NAME = "LuckyBox",
        LUCKYBOX_REWARD_ITEM_NAME = "LuckyBoxRewardItem",
        LUCKYBOX_TIMES_REWARD_ITEM_NAME = "LuckyBoxTimesRewardItem",
        LUCKYBOX_HISTORY_PAGE_NAME = "LuckyBoxHistoryPage",
        PET_CHARACTER_TEXTURE_NAME = "a809999011_2",
        REWARD_TITLE_THIS_TIMES_SPRITE_NAME = "txt_thisgift",
        REWARD_TITLE_NEXT_TIMES_SPRITE_NAME = "txt_nextgift",
        REWARD_TIMES_LABEL_FORMAT = "{0}日目",
        REWARD_PURCHASE_LABEL = "購入時",
        HISTORY_EXPIRE_LABEL_FORMAT = "yyyy/MM/dd HH:mm までの特別ギフト",
        EXPLANATION_TAG_DAY = "[DAYS]",
        EXPLANATION_TAG_TIMES = "[TIMES]";
}
