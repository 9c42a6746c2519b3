namespace ONYR.UI.Common;

/// <summary>Repeats an action while its button is held, faster and faster: plus and minus of counters.</summary>
public sealed class UIButtonHoldPress : ComponentBase
{
    private float interval;
    private double nextTime;
    private bool isPress;
    private Action? holdPressAction;

    /// <summary>Seconds from one time to the next: at first, at last, and how much less with each. A step of the clock is the least.</summary>
    [Authored] public float MaxInterval { get; set; } = 0.2f;
    [Authored] public float MinInterval { get; set; }
    [Authored] public float AccelInterval { get; set; } = 0.01f;

    public void SetHoldPressAction(Action? action) => holdPressAction = action;

    public override void OnPress(bool isDown)
    {
        if (isPress == isDown) return;
        isPress = isDown;
        if (!isDown) return;
        nextTime = Clock.UnscaledTime;
        Act(MaxInterval);
    }

    protected override void OnDisabled() => isPress = false;

    protected override void Frame()
    {
        while (isPress && Clock.UnscaledTime >= nextTime) Act(interval - AccelInterval);
    }

    private void Act(float seconds)
    {
        interval = Math.Max(Math.Max(MinInterval, Clock.Step), seconds);
        nextTime += interval;
        holdPressAction?.Invoke();
    }
}
