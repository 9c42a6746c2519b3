namespace ONYR.UI.Scenes.Myroom;

/// <summary>Lets the values blink that would change.</summary>
public sealed class UnitStatusTweenManager : ComponentBase
{
    /// <summary>In the order of the values' kinds.</summary>
    [Authored] private Tween[] Tweeners { get; set; } = [];

    public void SetTweenEnableState(bool isEnable, StatusComparisonDisplayBase.StatusType type)
    {
        if (Tweeners.ElementAtOrDefault((int)type) is not Tween tween) return;
        tween.Rewind();
        tween.Enabled = isEnable;
    }
}
