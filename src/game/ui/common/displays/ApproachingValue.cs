namespace ONYR.UI.Common;

/// <summary>A number that is shown on its way to another one.</summary>
internal sealed class ApproachingValue
{
    private const double Seconds = 0.6;

    private double speed;

    public double Shown { get; private set; }
    public double Target { get; private set; }

    /// <summary>Goes there within a moment, or is there at once.</summary>
    public void Set(double value, bool isInterpolate)
    {
        Target = value;
        if (isInterpolate) speed = Math.Abs(Target - Shown) / Seconds;
        else Shown = value;
    }

    /// <summary>False when it already is where it should be.</summary>
    public bool Advance(float seconds)
    {
        if (Shown == Target) return false;
        var (way, step) = (Target - Shown, speed * seconds);
        Shown = Math.Abs(way) <= step ? Target : Shown + Math.Sign(way) * step;
        return true;
    }
}
