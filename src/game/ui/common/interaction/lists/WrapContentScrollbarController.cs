namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Stretches an invisible widget over the whole length of a list that is made of few objects, so that scroll bars and limits know it.
/// </summary>
public sealed class WrapContentScrollbarController : ComponentBase
{
    public enum ScrollDirection { HORIZONTAL = 0, VERTICAL = 1 }

    [Authored] public RecyclingList WrapContent { get; set; } = null!;
    [Authored] public UIWidget? Widget { get; set; }
    [Authored("scrollDirection")] public ScrollDirection Direction { get; set; }

    public void Setup(int totalObjectNum)
    {
        if (!Widget.Exists()) Widget = AddComponent<UIWidget>();
        var (size, length) = (WrapContent.ItemSize, totalObjectNum * WrapContent.ItemSize);
        if (Direction == ScrollDirection.VERTICAL)
            (Widget.Height, Widget.Pivot, Transform.LocalPosition) = (length, Pivot.Top, new(0, size / 2f, 0));
        else (Widget.Width, Widget.Pivot, Transform.LocalPosition) = (length, Pivot.Left, new(-size / 2f, 0, 0));
    }
}
