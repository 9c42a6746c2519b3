/*
 * Looks in each frame at which child CentreOnChild has centred, and calls onRightActive or
 * onLeftActive once when the side changes. The side starts as Left, so a row that opens on "Left"
 * or "Center" reports nothing.
 */
namespace ONYR.UI.Common.Interaction;

/// <summary>Tells when a row of "Left", "Center" and "Right" was swiped to its other side. At present only a gallery shows it.</summary>
public sealed class SwipeButton : Component
{
    public enum ActiveType { Left = 0, Right = 1 }

    private ActiveType currActiveType;

    [Authored] public CentreOnChild? CenterOnChild { get; set; }

    public Action? onLeftActive { get; set; }
    public Action? onRightActive { get; set; }

    [Callable] public void OnLeftActive() => onLeftActive?.Invoke();
    [Callable] public void OnRightActive() => onRightActive?.Invoke();

    protected override void Created()
    {
        if (!CenterOnChild.Exists()) CenterOnChild = GetComponentInChildren<CentreOnChild>(includeInactive: true);
    }

    protected override void Frame()
    {
        if (!CenterOnChild.Exists() || !CenterOnChild.CentredObject.Exists()) return;
        // The side is known by the object's name alone, so renaming a child breaks it. Another
        // name keeps the present side and calls nothing.
        var wanted = CenterOnChild.CentredObject.Name switch
        {
            "Right" => ActiveType.Right,
            "Left" or "Center" => ActiveType.Left,
            _ => currActiveType,
        };
        if (wanted == currActiveType) return;
        currActiveType = wanted;
        if (wanted == ActiveType.Right) OnRightActive();
        else OnLeftActive();
    }
}
