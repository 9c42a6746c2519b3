namespace Widget.Extensions;

/// <summary>Moves a number that code reads each frame.</summary>
public sealed class TweenValue : TweenNumber
{
    public TweenValue() => To = 1;

    public float Now => Value;

    public void FromTo(float f, float t) => (From, To) = (f, t);
    public void SetStartToCurrentValue() => StartFromHere();
    public void SetEndToCurrentValue() => EndHere();

    /// <summary>Runs from the number as it is now; without a duration it is there at once.</summary>
    public static TweenValue Begin(SceneObject go, float duration, float toValue)
    {
        var tween = Begin<TweenValue>(go, duration, toValue);
        if (duration <= 0) tween.Finish();
        return tween;
    }
}
