namespace ONYR.UI.Common.Parameters;

/// <summary>How drop-down lists open and close.</summary>
public sealed class DropdownAnimationParameter : Asset
{
    [Authored] public Curve Curve { get; set; } = Curve.Linear;
    [Authored] public float Duration { get; set; } = 0.5f;
}
