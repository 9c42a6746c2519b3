namespace ONYR.UI.Scenes.Matching;

/// <summary>Lets the ready button pulse until it is pressed; it comes to rest at the end of a beat.</summary>
public sealed class ReadyButtonAnimation : ComponentBase
{
    [Authored] private ClipPlayer ButtonAnimation { get; set; } = null!;

    public bool isAnimation { get; set; } = true;

    public void SetAnimationFlag(bool isEnableAnimation)
    {
        isAnimation = isEnableAnimation;
        if (isAnimation) ButtonAnimation.Play();
    }

    [Callable]
    public void OnAnimationEnd()
    {
        if (!isAnimation) ButtonAnimation.Stop();
    }
}
