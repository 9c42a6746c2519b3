namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The lasting, the daily or the weekly challenges.</summary>
public sealed class NormalChallengeView : ChallengeViewBase
{
    private ClientAchievementDataList achievementData = null!;

    [Authored] private ChallengeConst.OperationType OperationType { get; set; } = ChallengeConst.OperationType.NORMAL;

    public override Task SetupTask()
    {
        achievementData = new(OperationType, 0);
        return new Task(achievementData.UpdateData()).OnEnd(ShowBadge);
    }

    public override Task ReleaseTask() => new Task(achievementData.UpdateNewFlag()).OnEnd(() =>
    {
        achievementData.Release();
        ScrollView.Release();
    });

    [Callable] public override void OnClickAllReceiveButton() => Receive(achievementData.CreateAllReceiveList());

    protected override void OnChallengeViewActive() => ResetScrollView();

    private void Receive(int[] ids) => StartRoutine(ChallngeApiTask.ReceiveReward(ids, achievementData, ResetScrollView));

    private void ResetScrollView()
    {
        ShowBadge();
        ShowChallenges(achievementData, id => Receive([id]));
    }

    private void ShowBadge()
    {
        if (ChallengeTab.Exists()) ChallengeTab.SetBadge(OperationType, achievementData.NoticeCount);
    }
}
