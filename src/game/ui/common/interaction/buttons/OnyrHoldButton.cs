namespace ONYR.UI.Common.Interaction;

/// <summary>Tells a press, a click and a long hold apart. Of all such buttons only one is held at a time.</summary>
public partial class OnyrHoldButton : ComponentBase
{
    private const float DEFAULT_ACTION_INTERVAL = 0.5f;

    /// <summary>Pixels of the game's screen by which a finger or a mouse that holds still may tremble.</summary>
    private const float DRAG_DELTA_AMOUNT = 6;

    private double nextTime;
    private Vector2 restsAt;
    private bool isDrag;

    /// <summary>The one whose hold action has run and which is not released yet.</summary>
    [PerWorld] private static partial OnyrHoldButton? Held { get; set; }

    /// <summary>Seconds to the hold, when it is not the usual time.</summary>
    [Authored] public float ActionInterval { get; set; } = DEFAULT_ACTION_INTERVAL;
    [Authored] public bool IsUseOnyrSetting { get; set; } = true;

    /// <summary>The hold action also runs as soon as the finger comes down.</summary>
    [Authored] public bool IsCallBackFirstPress { get; set; }

    /// <summary>It counts as pressed until the finger leaves; otherwise only until it is held.</summary>
    [Authored] public bool IsPressedKeepIfHoldDetect { get; set; } = true;

    /// <summary>A drag prevents the hold.</summary>
    [Authored] public bool IsDragEnable { get; set; }
    public bool IsPressed { get; private set; }

    private static Vector2 Finger => Press.Current?.Position ?? default;

    public Action? OnPressAction { get; set; }
    public Action? OnHoldPress { get; set; }
    public Action? OnNormalPress { get; set; }

    public override void OnPress(bool isDown)
    {
        if (isDown) OnPressObject();
        else OnReleaseObject();
    }

    public void OnPressObject()
    {
        if (!Enabled) return;
        (IsPressed, isDrag) = (true, false);
        WaitForHold();
        OnPressAction?.Invoke();
        if (IsCallBackFirstPress) OnHoldPress?.Invoke();
    }

    public void OnReleaseObject()
    {
        if (!Enabled) return;
        (IsPressed, isDrag, Held) = (false, false, null);
    }

    public override void OnDragStart() => isDrag = IsDragEnable;

    public override void OnClick() => OnNormalPress?.Invoke();

    protected override void OnEnabled()
    {
        if (IsUseOnyrSetting) ActionInterval = CommonUIConst.DEFAULT_HOLD_PRESS_TIME;
    }

    /// <summary>Nobody holds a button that is gone.</summary>
    protected override void OnDisabled()
    {
        (IsPressed, isDrag) = (false, false);
        if (Held == this) Held = null;
    }

    protected override void Frame()
    {
        if (!IsPressed) return;
        // A slow hand drags a list before that counts as a drag. It holds once it rests.
        if (IsDragEnable && Vector2.Distance(restsAt, Finger) >= DRAG_DELTA_AMOUNT) WaitForHold();
        if (Clock.UnscaledTime < nextTime) return;
        WaitForHold();
        if (OnHoldPress is not null && !Held.Exists() && !(IsDragEnable && isDrag))
        {
            Held = this;
            OnHoldPress();
        }
        IsPressed &= IsPressedKeepIfHoldDetect;
    }

    private void WaitForHold() => (nextTime, restsAt) = (Clock.UnscaledTime + ActionInterval, Finger);
}
