namespace ONYR.UI.Utility.Battle;

/// <summary>Slides a panel in and out, and blocks input while it moves.</summary>
internal sealed class SlidingPanel(Component owner, Tween slide)
{
    private Routine? moving;

    /// <summary>Whether the last slide that ended has brought the panel in.</summary>
    public bool IsIn { get; private set; }

    /// <summary>Takes over from a slide that is under way, whose action is dropped.</summary>
    public void Move(bool isIn, Action? then = null)
    {
        owner.StopRoutine(moving);
        moving = owner.StartRoutine(Slide(isIn, then));
    }

    private IEnumerator Slide(bool isIn, Action? then)
    {
        using (CommonUI.BlockInput())
        {
            // In a pause it would hold the input for good.
            slide.IgnoresTimeScale = true;
            slide.Play(isIn);

            // A panel that is hidden on its way would never arrive.
            while (slide.IsActiveAndEnabled) yield return null;
            slide.Finish();
        }
        IsIn = isIn;
        then?.Invoke();
    }
}
