/*
 * Keeps the curve and duration of that animation in an asset, by default linear over 0.5.
 */
namespace ONYR.UI.Common.Parameters;

/// <summary>How drop-down lists open and close.</summary>
public sealed class DropdownAnimationParameter : Asset
{
    public static readonly Curve DEFAULT_LINEAR = Curve.Linear;

    [Authored] public Curve Curve { get; set; } = DEFAULT_LINEAR;
    [Authored] public float Duration { get; set; } = 0.5f;
}
