namespace ONYR.UI.Common.Interaction;

/// <summary>Tells a tap from a hold, and the end of the hold too. A drag makes it neither.</summary>
public class OnyrTapAndHoldTapButton : ComponentBase
{
    private double holdPressTime;
    private bool isPressing, isDrag, isHoldPressing;

    /// <summary>Seconds to the hold, when it is not the usual time.</summary>
    [Authored] public float ActionInterval { get; set; } = 0.5f;
    [Authored] public bool IsUseOnyrSetting { get; set; } = true;

    public Action? OnTapAction { get; set; }
    public Action? OnHoldPressAction { get; set; }
    public Action? OnHoldReleaseAction { get; set; }

    public override void OnPress(bool isDown)
    {
        if (isDown) OnPressStart();
        else OnRelease();
    }

    public void OnPressStart()
    {
        if (isPressing) return;
        (isPressing, holdPressTime) = (true, Clock.UnscaledTime + ActionInterval);
    }

    public void OnRelease()
    {
        if (!isPressing) return;
        var (wasHeld, wasDragged) = (isHoldPressing, isDrag);
        isPressing = isDrag = isHoldPressing = false;
        if (wasHeld) OnHoldReleaseAction?.Invoke();
        else if (!wasDragged) OnTapAction?.Invoke();
    }

    public override void OnDragStart() => isDrag = true;

    protected override void OnEnabled()
    {
        if (IsUseOnyrSetting) ActionInterval = CommonUIConst.DEFAULT_HOLD_PRESS_TIME;
    }

    /// <summary>A button that goes while it is touched was not tapped; a hold ends.</summary>
    protected override void OnDisabled()
    {
        isDrag = true;
        OnRelease();
        isDrag = false;
    }

    protected override void Frame()
    {
        if (!isPressing || isDrag || isHoldPressing || Clock.UnscaledTime <= holdPressTime) return;
        isHoldPressing = true;
        OnHoldPressAction?.Invoke();
    }
}
