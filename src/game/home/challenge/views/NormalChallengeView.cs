/*
 * Runs one tab of challenges, chosen by OperationType. SetupTask makes the rows, fetches the list,
 * loads the reward pictures and sets the badge, but draws no challenges; that happens when the
 * view is activated or after rewards were taken. The pictures stay in the pool until ReleaseTask.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The lasting, the daily or the weekly challenges.</summary>
public sealed class NormalChallengeView : ChallengeViewBase
{
    private readonly PooledPictures rewardPictures = new();
    private ClientAchievementDataList achievementData = null!;

    [Authored] private ChallengeConst.OperationType OperationType { get; set; } = ChallengeConst.OperationType.NORMAL;

    public override Task SetupTask()
    {
        achievementData = new(OperationType, 0);
        // The pictures come after the fetch, which tells what rewards there are. The badge is set
        // here because the tab needs it even while this view is hidden.
        return MakeChallengeRows(id => Receive([id])).ContinueWith(achievementData.UpdateData).ContinueWithTask(PreloadRewards)
            .OnEnd(ShowBadge);
    }

    /// <summary>
    /// Seen challenges are reported before Release, which would empty the list of them.
    /// </summary>
    public override Task ReleaseTask() => new Task(achievementData.UpdateNewFlag()).OnEnd(() =>
    {
        achievementData.Release();
        ScrollView.Release();
        rewardPictures.Release();
    });

    [Callable] public override void OnClickAllReceiveButton() => Receive(achievementData.CreateAllReceiveList());

    protected override void OnChallengeViewActive() => ResetScrollView();

    /// <summary>So that no row waits for its picture while the list scrolls. The view itself may be hidden meanwhile.</summary>
    private Task PreloadRewards() => CommonUI.Instance.WhenAllTask(achievementData.ToArray().Select(entry => entry.RewardData)
        .Where(reward => reward.goods_type_id != 0)
        .Select(reward => ImageResourceSetting.Goods.GetGoodsThumbName(reward.goods_type_id, reward.goods_id)).Distinct()
        .Select(name => new Task(rewardPictures.Preload(name))));

    private void Receive(int[] ids) => StartRoutine(ChallngeApiTask.ReceiveReward(ids, achievementData, ResetScrollView));

    private void ResetScrollView()
    {
        // Taking rewards changes how many wait, so the badge is set again with the rows.
        ShowBadge();
        ShowChallenges(achievementData);
    }

    private void ShowBadge()
    {
        if (ChallengeTab.Exists()) ChallengeTab.SetBadge(OperationType, achievementData.NoticeCount);
    }
}
