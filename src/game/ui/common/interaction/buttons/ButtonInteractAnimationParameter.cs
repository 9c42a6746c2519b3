namespace ONYR.UI.Common.Parameters;

/// <summary>How buttons shrink under a finger and grow back.</summary>
public sealed class ButtonInteractAnimationParameter : Asset
{
    public static readonly Vector3 HALF_VECTOR = new(0.5f);
    public static readonly Curve DEFAULT_LINEAR = Curve.Linear;

    public sealed class TweenParameter
    {
        [Authored] public Curve Curve { get; set; } = DEFAULT_LINEAR;
        [Authored] public float Duration { get; set; } = 0.5f;
    }

    /// <summary>Scales of the released and the pressed button, as factors of its own.</summary>
    [Authored] public Vector3 From { get; set; } = Vector3.One;
    [Authored] public Vector3 To { get; set; } = HALF_VECTOR;
    [Authored] public TweenParameter ForwardParam { get; set; } = new();
    [Authored] public TweenParameter ReverseParam { get; set; } = new();
}
