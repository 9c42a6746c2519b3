namespace ONYR.UI.Common.Window;

/// <summary>A bar that slides in when it is shown, and out before it is hidden.</summary>
public abstract class SlidingBar : ComponentBase
{
    [Authored("tweenPosition")] protected TweenPosition Slide { get; set; } = null!;

    public override bool IsActive
    {
        get => base.IsActive;
        set
        {
            if (!value)
            {
                if (base.IsActive && SceneObject.ActiveInHierarchy) StartRoutine(InactiveAnimationAsync);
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
        while (Slide.Enabled) yield return Wait.EndOfFrame;
        base.IsActive = false;
    }
}
