namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A number between two bounds, with buttons for one more, one less, the most and the least. Held buttons repeat.</summary>
public sealed class WeaponCounterController : ComponentBase
{
    private int counterMin, counterMax, maxButtonValue;

    [Authored] private Button PlusButton { get; set; } = null!;
    [Authored] private Button MinusButton { get; set; } = null!;
    [Authored] private UIButtonHoldPress PlusHoldPress { get; set; } = null!;
    [Authored] private UIButtonHoldPress MinusHoldPress { get; set; } = null!;
    [Authored] private Label? ValueLabel { get; set; }
    [Authored] private string ValueFormat { get; set; } = "{0}";
    [Authored] private InfomationSwitchAnimationController? AnimationCtrl { get; set; }

    public int Value { get; private set; }

    /// <summary>Hears of every value that is set, and answers whether that changed anything.</summary>
    public Func<int, bool>? OnUpdateCounter { get; set; }

    /// <summary>Begins at the minimum. The button for the most goes to its own value, such as the most that can be paid.</summary>
    public void SetCounterRange(int min, int max, int maxButtonValue)
    {
        (counterMin, counterMax, this.maxButtonValue) = (min, Math.Max(min, max), maxButtonValue);
        SetCounterValue(min);
    }

    public void SetCounterValue(int value)
    {
        Value = Math.Clamp(value, counterMin, counterMax);
        ValueLabel.Write(string.Format(ValueFormat, Value));
        var isChanged = OnUpdateCounter?.Invoke(Value) ?? true;
        PlusButton.SetEnableEx(PlusHoldPress.Enabled = Value < counterMax);
        MinusButton.SetEnableEx(MinusHoldPress.Enabled = Value > counterMin);
        if (isChanged && AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }

    public void OnPressPlus() => Move(OutGameSEKind.COUNTER_VALUE_CHANGE, Value + 1);

    public void OnPressMinus() => Move(OutGameSEKind.COUNTER_VALUE_CHANGE, Value - 1);

    [Callable] public void OnClickMax() => Move(OutGameSEKind.COUNTER_VALUE_END, maxButtonValue);

    [Callable] public void OnClickClear() => Move(OutGameSEKind.COUNTER_VALUE_END, counterMin);

    /// <summary>A hold acts as soon as the button goes down, so these two buttons have no click of their own.</summary>
    protected override void Created()
    {
        PlusHoldPress.SetHoldPressAction(OnPressPlus);
        MinusHoldPress.SetHoldPressAction(OnPressMinus);
    }

    private void Move(OutGameSEKind sound, int value)
    {
        OnyrSound.Instance.PlaySE(sound);
        if (value != Value) SetCounterValue(value);
    }
}
