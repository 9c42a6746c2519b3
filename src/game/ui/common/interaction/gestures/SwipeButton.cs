namespace ONYR.UI.Common.Interaction;

/// <summary>Tells when a row of "Left", "Center" and "Right" was swiped to its other side.</summary>
public sealed class SwipeButton : Component
{
    private bool isRight;

    [Authored] public CentreOnChild? CenterOnChild { get; set; }

    public Action? onLeftActive { get; set; }
    public Action? onRightActive { get; set; }

    [Callable] public void OnLeftActive() => onLeftActive?.Invoke();
    [Callable] public void OnRightActive() => onRightActive?.Invoke();

    protected override void Created()
    {
        if (!CenterOnChild.Exists()) CenterOnChild = GetComponentInChildren<CentreOnChild>();
    }

    protected override void Frame()
    {
        if (!CenterOnChild.Exists() || !CenterOnChild.CentredObject.Exists()) return;
        var wantsRight = CenterOnChild.CentredObject.Name switch { "Right" => true, "Left" or "Center" => false, _ => isRight };
        if (wantsRight == isRight) return;
        isRight = wantsRight;
        if (isRight) OnRightActive();
        else OnLeftActive();
    }
}
