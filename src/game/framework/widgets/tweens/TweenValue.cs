namespace Widget.Extensions;

/// <summary>Moves a number that code reads each frame.</summary>
public sealed partial class TweenValue : TweenNumber
{
    public TweenValue() => To = 1;

    public float Now => Value;

    public void FromTo(float f, float t) => (From, To) = (f, t);
}
