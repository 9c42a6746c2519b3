namespace ONYR.UI.Common.Window;

/// <summary>A bar that slides in when it is shown, and out before it is hidden.</summary>
public abstract class SlidingBar : ComponentBase
{
    private bool isLeaving;

    [Authored("tweenPosition")] protected TweenPosition Slide { get; set; } = null!;

    /// <summary>Whether it is wanted: false as soon as it begins to slide out.</summary>
    public override bool IsActive
    {
        get => base.IsActive && !isLeaving;
        set
        {
            isLeaving = !value && SceneObject.ActiveInHierarchy;
            if (!value)
            {
                if (isLeaving) StartRoutine(InactiveAnimationAsync);
                else base.IsActive = false;
                return;
            }
            StopRoutine(InactiveAnimationAsync);
            base.IsActive = true;
            Slide.Factor = 0;
            Slide.Sample(0);
            Slide.PlayForward();
        }
    }

    /// <summary>Slides out from where it stands.</summary>
    public IEnumerator InactiveAnimationAsync()
    {
        Slide.PlayReverse();
        while (Slide.IsActiveAndEnabled) yield return Wait.EndOfFrame;
        base.IsActive = isLeaving = false;
    }
}
