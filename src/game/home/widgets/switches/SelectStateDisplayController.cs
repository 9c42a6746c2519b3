namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Shows one look while something is chosen, and another while nothing is.</summary>
public sealed class SelectStateDisplayController : ComponentBase
{
    /// <summary>Nothing is chosen whenever it comes into view.</summary>
    [Authored] private bool IsAutoSetting { get; set; } = true;
    [Authored] private SceneObject? UnselectedStateObject { get; set; }
    [Authored] private SceneObject? SelectStateObject { get; set; }

    public void SetDisplayObjectState(bool isDisplayState)
    {
        SelectStateObject.SetShown(isDisplayState);
        UnselectedStateObject.SetShown(!isDisplayState);
    }

    protected override void OnEnabled()
    {
        if (IsAutoSetting) SetDisplayObjectState(false);
    }
}
