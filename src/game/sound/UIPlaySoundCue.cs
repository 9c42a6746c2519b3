namespace ONYR.Libraries.CustomSound;

/// <summary>Gives a widget one of the system's sounds.</summary>
public sealed partial class UIPlaySoundCue : ComponentBase
{
    public enum Trigger { ON_CLICK, ON_MOUSE_OVER, ON_MOUSE_OUT, ON_PRESS, ON_RELEASE }

    private bool lastIsOver, canClick;

    [Authored] public SystemSEKind SeKind { get; set; }
    [Authored] public Trigger PlaysOn { get; set; }

    /// <summary>A disabled button is silent.</summary>
    public bool CanPlay
    {
        get
        {
            var button = GetComponent<Button>();
            return Enabled && (!button.Exists() || button.Enabled);
        }
    }

    /// <summary>Content calls it where a key stands for the button.</summary>
    [Callable] public void Play() => OnyrSystemSEPlayer.Play(SeKind);

    public override void OnHover(bool isOver) => Notice(isOver, Trigger.ON_MOUSE_OVER, Trigger.ON_MOUSE_OUT);
    public override void OnPress(bool isDown)
    {
        canClick = CanPlay;
        Notice(isDown, Trigger.ON_PRESS, Trigger.ON_RELEASE);
    }

    /// <summary>The button may have heard of the click before, and have disabled itself: the last arrow of a list does.</summary>
    public override void OnClick()
    {
        if ((canClick || CanPlay) && PlaysOn == Trigger.ON_CLICK) Play();
        canClick = false;
    }

    /// <summary>The first of the two triggers ignores a state that was told before.</summary>
    private void Notice(bool isOn, Trigger begin, Trigger end)
    {
        if (PlaysOn == begin)
        {
            if (isOn == lastIsOver) return;
            lastIsOver = isOn;
        }
        if (CanPlay && PlaysOn == (isOn ? begin : end)) Play();
    }
}
