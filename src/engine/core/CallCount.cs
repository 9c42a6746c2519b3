using System.Runtime.CompilerServices;

namespace ONYR.Engine;

/// <summary>Counts the calls that content makes in a frame. One may lead to others, and those back to it.</summary>
internal sealed class CallCount
{
    private long frame = -1;
    private int left;

    /// <summary>False when it is one too many. None of this frame is made from then on, or each on the way back would try others.</summary>
    public bool Take()
    {
        if (frame != Clock.Frame) (frame, left) = (Clock.Frame, Limits.Calls);
        if (left == 0) return false;
        if (--left > 0 && RuntimeHelpers.TryEnsureSufficientExecutionStack()) return true;
        left = 0;
        Log.Error("The content makes calls without end.");
        return false;
    }
}
