namespace ONYR.UI.Utility.Transition;

/// <summary>Covers the screen behind the debug menu, and knows the gesture that opens and closes it.</summary>
public sealed class DebugMenuTransition : UIBehaviourBase
{
    private const float FADE_TIME = 0.2f;

    [Authored] public ScreenFader ScreenFader { get; set; } = null!;

    /// <summary>Where there is no mouse, so many fingers must move together.</summary>
    [Authored] public int SwipeFingerCount { get; set; } = 3;

    public Task ActiveAsync()
    {
        IsActive = true;
        return new Task(ScreenFader.PlayFadeOutAsync(FADE_TIME));
    }

    public Task InactiveAsync() => new Task(ScreenFader.PlayFadeInAsync(FADE_TIME)).OnComplete(_ => IsActive = false);

    public bool ObserveOpenTrigger() => CheckTrigger();
    public bool ObserveCloseTrigger() => CheckTrigger();

    /// <summary>The right mouse button, or the fingers.</summary>
    public bool CheckTrigger() =>
        Input.RightButton.WasPressed || InputHelper.TouchCount == SwipeFingerCount && InputHelper.SwipeCount == SwipeFingerCount;
}
