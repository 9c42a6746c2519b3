/*
 * Builds the reward window from two sections, today's gifts and those of the following day, and
 * loads the pictures of the two characters. The sections are made anew at each Setup and fill
 * themselves from a parameter. Release gives back the pictures and destroys the sections, so it
 * belongs between two openings.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>Fills the window with the gifts of two days, and with the two who bring them.</summary>
public sealed class LuckyBoxRewardWindowController : ComponentBase
{
    [Authored] private Label BoxTitleLabel { get; set; } = null!;
    [Authored] private SceneObject LimitOverLabelObject { get; set; } = null!;
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private UnitTextureMask NaviTextureLoader { get; set; } = null!;
    [Authored] private TextureLoader PetTextureLoader { get; set; } = null!;
    [Authored] private Table ItemTable { get; set; } = null!;

    public Task Setup(LuckyBoxRewardWindowParameter parameter)
    {
        // An unknown box id leaves the window unfilled, with a finished task so that opening can
        // go on.
        if (MasterData.LuckyBox.GetSpecifiedMaster(parameter.luckyBoxId) is not { } box) return Task.Empty();
        BoxTitleLabel.Text = box.title;
        LimitOverLabelObject.SetActive(parameter.isPossessionMax);
        // The purchase is not counted here, so the maximum compares directly with the day. With a
        // maximum of 7, day 6 still announces day 7, while day 7 gets the closing notice instead.
        var isLast = parameter.times >= MasterData.GetLuckyBoxMaxTimes(box.luckybox_id, isCountPurchase: false);
        AddSection(box, parameter.times, TimesRewardType.THIS_TIME);
        AddSection(box, parameter.times + 1, isLast ? TimesRewardType.LAST_TIME : TimesRewardType.NEXT_TIME);
        // The table can only be laid out once both sections are in it, and the scroll reset relies
        // on the final layout.
        ItemTable.LayOut();
        ScrollView.ResetPosition();
        // The pet's picture starts loading only after the guide's is done; the returned task
        // covers both.
        return NaviTextureLoader.SetupTask(ScreenType.UNIT_DETAIL, NAVI_CHARACTER_ID)
            .ContinueWith(() => PetTextureLoader.LoadAsync(PET_CHARACTER_TEXTURE_NAME));
    }

    /// <summary>
    /// Gifts are never marked as received here, not even today's. On the last day the list is
    /// looked up for a day past the end, but the section does not use it.
    /// </summary>
    private void AddSection(MasterLuckyBoxData box, int times, TimesRewardType type) =>
        ObjectLoader.Instantiate<LuckyBoxTimesRewardItem>(LOADER_NAME, LUCKYBOX_TIMES_REWARD_ITEM_NAME, ItemTable.SceneObject)!.Setup(new()
        {
            rewardItemType = RewardItemType.TIMES,
            timesRewardType = type,
            times = times,
            rewardList = MasterData.GetLuckyBoxRewardDataListFromTimes(box.luckybox_id, times)
                .ConvertAll(row => RewardInfo.Of(row, isAcquired: false)),
        });

    [Callable] public void OnClickOkButton() => NavigationHelper.CloseWindow<LuckyBoxRewardWindow>();

    public void Release()
    {
        NaviTextureLoader.Release();
        PetTextureLoader.Release();
        // The sections empty their own grids before they are destroyed.
        ItemTable.GetComponentsInChildren<LuckyBoxTimesRewardItem>().ForEach(section => section.Release());
        ItemTable.SceneObject.DestroyChildren();
    }
}
