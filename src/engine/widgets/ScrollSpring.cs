namespace ONYR.Engine;

/// <summary>Draws a scroll view to a place and ends exactly there.</summary>
internal sealed class ScrollSpring
{
    private const float Near = 0.5f;

    private float strength;
    private Action? finished;

    public bool IsOn { get; private set; }
    public Vector2 Target { get; private set; }

    public void Start(Vector2 target, float strength, Action? finished)
    {
        (Target, this.strength, this.finished) = (target, strength, finished);
        IsOn = true;
    }

    public void Stop() => (IsOn, finished) = (false, null);

    /// <summary>The next place on the way, and what to call when it is the last one.</summary>
    public (Vector2 Place, Action? Finished) Advance(Vector2 from, float seconds)
    {
        var way = (Target - from) * MathF.Exp(-strength * seconds);
        return way.Length() < Near ? End() : (Target - way, null);
    }

    public (Vector2 Place, Action? Finished) End()
    {
        var call = finished;
        Stop();
        return (Target, call);
    }
}
