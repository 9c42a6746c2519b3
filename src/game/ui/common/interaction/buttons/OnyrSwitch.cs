namespace ONYR.UI.Common.Interaction;

/// <summary>
/// A switch whose knob slides from one side to the other. Its screen sets <see cref="Status"/> and <see cref="OnChangeSwitch"/>.
/// At present only a gallery shows it.
/// </summary>
public sealed class OnyrSwitch : ComponentBase
{
    private bool isChanging;

    /// <summary>How far the knob lies from the middle.</summary>
    [Authored] public float ScrollSpace { get; set; } = 30;

    /// <summary>Seconds of the slide.</summary>
    [Authored] public float Delay { get; set; } = 0.1f;

    /// <summary>The knob.</summary>
    [Authored] public SceneObject? Sum { get; set; }
    [Authored] public Sprite? Background { get; set; }
    [Authored] public Sprite? ToggleONSprite { get; set; }
    [Authored] public Sprite? ToggleOFFSprite { get; set; }
    [Authored] public Colour ColorOn { get; set; } = Colour.White;
    [Authored] public Colour ColorOff { get; set; } = new(0.5f, 0.5f, 0.5f);

    public Action<bool>? OnChangeSwitch { get; set; }

    /// <summary>Setting it shows the state at once and tells nobody.</summary>
    public bool Status
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    [Callable]
    public void OnClickSwitch()
    {
        if (isChanging || !CalculateLerpInfo()) return;
        isChanging = true;
        // A switch that is hidden while it slides goes back.
        StartRoutine(new Task(Slide()).OnEnd(() =>
        {
            isChanging = false;
            Show();
        }));
    }

    /// <summary>Shows the mark of the state. False without a knob.</summary>
    public bool CalculateLerpInfo()
    {
        if (!Sum.Exists())
        {
            Debug.LogError("つまみのオブジェクトが設定されていません。");
            return false;
        }
        ShowMark(Status);
        return true;
    }

    protected override void Started() => Show();

    private void Show()
    {
        if (CalculateLerpInfo()) Place(Status ? 1 : 0);
    }

    private IEnumerator Slide()
    {
        // Also on the way to off.
        ShowMark(true);
        for (var way = 0f; way < 1;)
        {
            way += Clock.Delta / Delay;
            Place(Maths.Clamp01(Status ? 1 - way : way));
            yield return null;
        }
        Status = !Status;
        OnChangeSwitch?.Invoke(Status);
    }

    private void Place(float on)
    {
        Sum!.Transform.SetLocalX(Maths.Lerp(-ScrollSpace, ScrollSpace, on));
        if (Background.Exists()) Background.Colour = Colour.Lerp(ColorOff, ColorOn, on);
    }

    private void ShowMark(bool isOn)
    {
        ToggleONSprite.SetShown(isOn);
        ToggleOFFSprite.SetShown(!isOn);
    }
}
