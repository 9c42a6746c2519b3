namespace ONYR.UI.Scenes.Myroom;

/// <summary>One of two panels that take each other's place with an animation. At present only a gallery shows it.</summary>
public class SwitchingAnimationBase : ComponentBase
{
    [Authored] private Animator? SwitchingAnimator { get; set; }
    [Authored("switchingObject")] private SwitchingAnimationBase? Partner { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? OnUiSwitching { get; set; }

    public Task ActiveAnimation() => new(Play("Active"));
    public Task InactiveAnimation() => new(Play("Inactive"));

    public Task SwitchingObject()
    {
        if (!Partner.Exists()) return Task.Empty();
        OnUiSwitching?.Invoke();
        return WhenAllTask(InactiveAnimation(), Partner.ActiveAnimation());
    }

    private IEnumerator Play(string state)
    {
        IsActive = true;
        yield return PlayAnimatorStateAsync(state, SwitchingAnimator);
    }
}
