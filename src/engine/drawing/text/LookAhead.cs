namespace ONYR.Engine;

/// <summary>
/// Counts the letters that are looked at in a frame to end lines well. In a narrow place each line looks at hundreds, and a text that
/// changes all the time does so in each frame.
/// </summary>
internal sealed class LookAhead
{
    private long frame = -1;
    private int left;

    /// <summary>False when it was enough for this frame.</summary>
    public bool Take(int letters)
    {
        if (frame != Clock.Frame) (frame, left) = (Clock.Frame, Limits.LookAhead);
        left = Math.Max(0, left - letters);
        return left > 0;
    }
}
