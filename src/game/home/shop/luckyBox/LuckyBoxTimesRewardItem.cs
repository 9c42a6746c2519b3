/*
 * Puts a heading over one day's gifts and makes a row for each, or shows a closing notice if the
 * box has nothing more to give. The reward window creates one for today and one for what follows.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

public sealed class LuckyBoxTimesRewardItemParameter
{
    /// <summary>All boxes give by days at present.</summary>
    public RewardItemType rewardItemType;
    public TimesRewardType timesRewardType;
    /// <summary>
    /// Null counts as empty and leaves the heading without rows.
    /// </summary>
    public List<RewardInfo>? rewardList;
    public int times;
}

/// <summary>The gifts of one day under a heading, or the news that there are no more.</summary>
public sealed class LuckyBoxTimesRewardItem : ComponentBase
{
    [Authored] private Sprite TitleSprite { get; set; } = null!;
    [Authored] private Grid ItemGrid { get; set; } = null!;
    [Authored] private SceneObject LastItemObject { get; set; } = null!;

    public void Setup(LuckyBoxTimesRewardItemParameter parameter)
    {
        var type = parameter.timesRewardType;
        // The last section shares the heading of the next gift, because it takes the same place
        // below today's.
        TitleSprite.SetSpriteName(type == TimesRewardType.THIS_TIME ? REWARD_TITLE_THIS_TIMES_SPRITE_NAME
            : REWARD_TITLE_NEXT_TIMES_SPRITE_NAME);
        LastItemObject.SetActive(type == TimesRewardType.LAST_TIME);
        // Leaves before any rows are made, so only the heading and the notice remain.
        if (type == TimesRewardType.LAST_TIME) return;
        foreach (var gift in parameter.rewardList ?? [])
            LuckyBoxRewardItem.Make(ItemGrid.SceneObject)
                .Setup(parameter.rewardItemType, parameter.times, gift.goodsTypeId, gift.goodsId, gift.amount, gift.isAcquired);
        // Places the rows, so it has to follow the loop.
        ItemGrid.LayOut();
    }

    public void Release() => ItemGrid.SceneObject.DestroyChildren();
}
