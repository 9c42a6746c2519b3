namespace Widget.Extensions;

public static class UITweenerExtensions
{
    /// <summary>Shows the end of the tween at once, whichever way it ran; its finish handlers hear nothing.</summary>
    public static void Skip(this Tween self)
    {
        self.Delay = 0;
        if (self.Enabled && self.Factor == 1) return;
        self.Sample(1, isFinished: true);
        self.Enabled = false;
    }

    /// <summary>Leaves it where its run began.</summary>
    public static void Stop(this Tween self)
    {
        self.Rewind();
        self.Enabled = false;
    }
}
