namespace ONYR.Engine;

/// <summary>
/// Makes steps of what the wheel turns, for things that go on one by one. Touchpads send small parts of a step, and more of them for a
/// while when the fingers have left: one swipe is one step.
/// </summary>
internal sealed class WheelSteps
{
    /// <summary>Seconds without a turn that end a swipe.</summary>
    private const double Pause = 0.15;

    /// <summary>Parts may add up to a little less than one.</summary>
    private const float Whole = 0.99f;

    private float gathered;
    private double last = double.NegativeInfinity;

    /// <summary>1 or -1 for a step, or 0.</summary>
    public int Take(float turn)
    {
        if (Clock.UnscaledTime - last > Pause || gathered * turn < 0) gathered = 0;
        last = Clock.UnscaledTime;
        // Each notch of a mouse is a step.
        if (turn == MathF.Round(turn)) return Math.Sign(turn);
        var before = MathF.Abs(gathered);
        gathered += turn;
        return before < Whole && MathF.Abs(gathered) >= Whole ? Math.Sign(turn) : 0;
    }
}
