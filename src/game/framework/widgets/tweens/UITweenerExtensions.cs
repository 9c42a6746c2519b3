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

    /// <summary>Plays it from the start of that direction. One that a template leaves out is skipped.</summary>
    public static void PlayAnew(this Tween? self, bool isForward = true)
    {
        if (!self.Exists()) return;
        self.Play(isForward);
        self.Rewind();
    }

    /// <summary>Leaves it where its run began.</summary>
    public static void Stop(this Tween self)
    {
        self.Rewind();
        self.Enabled = false;
    }
}
