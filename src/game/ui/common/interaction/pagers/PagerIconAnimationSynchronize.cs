namespace ONYR.UI.Common.Interaction;

/// <summary>Keeps the blinking of a pager's arrow in step with the other arrow's. At present only a gallery shows it.</summary>
public sealed class PagerIconAnimationSynchronize : ComponentBase
{
    [Authored] public Animator PagerIconAnimator { get; set; } = null!;
    [Authored] public Animator PairPagerIconAnimator { get; set; } = null!;

    protected override void OnEnabled()
    {
        if (PairPagerIconAnimator.SceneObject.ActiveSelf) PagerIconAnimator.Skip(PairPagerIconAnimator.Current().NormalisedTime);
    }
}
