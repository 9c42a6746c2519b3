namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>A list of challenges or of events. It fetches when it is set up, and draws what it has whenever it is shown.</summary>
public abstract class ChallengeViewBase : ComponentBase
{
    [Authored] protected ChallengeScrollView ScrollView { get; private set; } = null!;
    [Authored] protected ChallengeTabController? ChallengeTab { get; private set; }
    [Authored] private Button? AllReceiveButton { get; set; }
    [Authored] private bool IsAllReceiveButtonEnable { get; set; } = true;

    /// <summary>The beats that the marks of all rows keep time with.</summary>
    [Authored] private Animator? NewIconBaseAnimator { get; set; }
    [Authored] private Animator? AchievementIconBaseAnimator { get; set; }

    /// <summary>Whether its tab may be chosen.</summary>
    public bool IsTabActive { get; protected set; } = true;

    public InfomationSwitchAnimationController? AnimationCtrl => ScrollView.AnimationCtrl;

    public abstract Task SetupTask();

    public abstract Task ReleaseTask();

    [Callable] public virtual void OnClickAllReceiveButton() { }

    public virtual Animator OnActiveNewIcon(Animator animator) => KeepTime(animator, NewIconBaseAnimator);

    public virtual Animator OnActiveAchievementIcon(Animator animator) => KeepTime(animator, AchievementIconBaseAnimator);

    public void Active()
    {
        AllReceiveButton.SetShown(IsAllReceiveButtonEnable);
        IsActive = true;
        OnChallengeViewActive();
    }

    public void Inactive()
    {
        OnChallengeViewInactive();
        AllReceiveButton.SetShown(false);
        IsActive = false;
    }

    protected virtual void OnChallengeViewActive() { }

    protected virtual void OnChallengeViewInactive() { }

    protected Task MakeChallengeRows(Action<int> onClickReceive) =>
        ScrollView.Setup(row => row.GetComponent<ChallengeListItemAchievement>()!.OnClickReceive = onClickReceive);

    /// <summary>Draws challenges from the top. A new one counts as seen once its row has been drawn.</summary>
    protected void ShowChallenges(ClientAchievementDataList list)
    {
        var entries = list.ToArray();
        if (AllReceiveButton.Exists()) AllReceiveButton.SetEnableEx(list.NoticeCount > 0);
        ScrollView.OnInitializeItem = (row, index) =>
        {
            var (item, entry) = (row.GetComponent<ChallengeListItemAchievement>()!, entries[index]);
            item.Setup(entry, OnActiveNewIcon, OnActiveAchievementIcon);
            if (entry.IsNew) list.AddExecuteNewFlag(entry.AchievementId);
            entry.IsNew = false;
        };
        ScrollView.SetItemCount(entries.Length);
    }

    private static Animator KeepTime(Animator animator, Animator? beat)
    {
        if (beat.Exists()) animator.Skip(beat.Current().NormalisedTime);
        return animator;
    }
}
