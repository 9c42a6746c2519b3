namespace Widget.Extensions;

/// <summary>Puts its object at the height of the screen's top, middle or bottom.</summary>
public sealed class UIHeightAdjuster : ComponentBase
{
    public enum Pivot { Top = 0, Center = 1, Bottom = 2 }

    [Authored] public Pivot BasePivot { get; set; } = Pivot.Center;

    protected override void Started()
    {
        if (GetComponentInParent<UIRootAdjuster>() is UIRootAdjuster root)
            Transform.SetLocalY(root.ScreenHeight * 0.5f * (1 - (int)BasePivot));
    }
}
