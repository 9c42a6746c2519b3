namespace ONYR.Engine;

/// <summary>The running world's time. Scaled time stands still while <see cref="Scale"/> is 0.</summary>
public static class Clock
{
    /// <summary>Seconds of one physics step.</summary>
    public const float Step = 1f / 60f;

    private static WorldClock Now => World.Current.Clock;

    /// <summary>Scaled seconds of this frame; inside a physics step the length of the step.</summary>
    public static float Delta => Now.Delta;
    public static float UnscaledDelta => Now.UnscaledDelta;
    public static double Time => Now.Time;
    public static double UnscaledTime => Now.UnscaledTime;

    /// <summary>Real seconds since the world was made, also within a frame.</summary>
    public static double SinceStart => Now.SinceStart;
    public static long Frame => Now.Frame;

    public static float Scale
    {
        get => Now.Scale;
        set => Now.Scale = Math.Max(0, value);
    }

    public static int TargetFrameRate
    {
        get => Now.TargetFrameRate;
        set => Now.TargetFrameRate = value;
    }
}

/// <summary>Turns real frame times into whole steps, so that figures move evenly and a hitch makes nothing jump.</summary>
public sealed class WorldClock
{
    private const int MostSteps = 6;
    private const double StepLength = 1.0 / 60;

    private readonly long started = System.Diagnostics.Stopwatch.GetTimestamp();
    private double carried;
    private double physicsDue;

    public float Scale { get; set; } = 1;
    public int TargetFrameRate { get; set; } = 60;
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    public long Frame { get; private set; }
    public double SinceStart => System.Diagnostics.Stopwatch.GetElapsedTime(started).TotalSeconds;

    internal void BeginFrame(double realSeconds)
    {
        var wanted = realSeconds / StepLength + carried;
        var steps = Math.Clamp((int)Math.Round(wanted, MidpointRounding.AwayFromZero), 1, MostSteps);
        carried = Math.Clamp(wanted - steps, -1, 1);
        Frame++;
        UnscaledDelta = (float)(steps * StepLength);
        Delta = UnscaledDelta * Scale;
        UnscaledTime += steps * StepLength;
        Time += steps * StepLength * Scale;
        physicsDue += steps * (double)Scale;
    }

    /// <summary>Runs the physics steps that this frame's scaled time has room for.</summary>
    internal void RunSteps(Action step)
    {
        var frameDelta = Delta;
        Delta = Clock.Step;
        for (; physicsDue > 0.999; physicsDue -= 1) step();
        Delta = frameDelta;
    }
}
