namespace Widget.Extensions;

public partial class TweenValue
{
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
