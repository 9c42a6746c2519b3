namespace Widget.Extensions;

/// <summary>Puts its object at an edge or a corner of the screen, or in its middle. No template has one at present.</summary>
public sealed class UIEdgeAdjuster : ComponentBase
{
    public enum HorizontalPivot { Left = 0, Center = 1, Right = 2 }
    public enum VerticalPivot { Top = 0, Center = 1, Bottom = 2 }

    [Authored] public HorizontalPivot BasePivotH { get; set; } = HorizontalPivot.Center;
    [Authored] public VerticalPivot BasePivotV { get; set; } = VerticalPivot.Center;

    protected override void Started()
    {
        if (GetComponentInParent<UIRootAdjuster>() is not UIRootAdjuster root) return;
        Transform.SetLocalXY(root.ScreenWidth * 0.5f * ((int)BasePivotH - 1), root.ScreenHeight * 0.5f * (1 - (int)BasePivotV));
    }
}
