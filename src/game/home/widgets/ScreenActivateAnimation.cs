namespace ONYR.UI.Scenes.Myroom;

/// <summary>Keeps animators at rest until the screen that they belong to has come in.</summary>
public sealed class ScreenActivateAnimation : ComponentBase
{
    [Authored] public Animator[] TargetArray { get; set; } = [];
    [Authored] private float DelayTime { get; set; }
    [Authored] private bool IsAutoStart { get; set; } = true;

    public void StartAnimation()
    {
        foreach (var animator in TargetArray) animator.Enabled = false;
        StartRoutine(PlayWhenActive);
    }

    /// <summary>Jumps to the end of what each animator plays.</summary>
    public void ForceEndAnimation()
    {
        foreach (var animator in TargetArray) animator.PlayCurrent(1);
    }

    protected override void OnEnabled()
    {
        if (IsAutoStart) StartAnimation();
    }

    private IEnumerator PlayWhenActive()
    {
        while (NavigationHelper.GetCurrentScreen() is not NavigationScreen { State: NavigationState.ACTIVE }) yield return null;
        if (DelayTime > 0) yield return Wait.Seconds(DelayTime);
        foreach (var animator in TargetArray) animator.Enabled = true;
    }
}
