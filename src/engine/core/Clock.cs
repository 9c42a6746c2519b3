namespace ONYR.Engine;

/// <summary>The running world's time. Scaled time stands still while <see cref="Scale"/> is 0.</summary>
public static class Clock
{
    /// <summary>Seconds of one physics step.</summary>
    public const float Step = 1f / 60f;

    /// <summary>Seconds by which a moment counts as reached too early: sums of frame times fall a hair short of round numbers.</summary>
    internal const float Grace = 0.0005f;

    private static WorldClock Running => World.Current.Clock;

    /// <summary>Scaled seconds of this frame; inside a physics step the length of the step.</summary>
    public static float Delta => Running.Delta;
    public static float UnscaledDelta => Running.UnscaledDelta;
    public static double Time => Running.Time;
    public static double UnscaledTime => Running.UnscaledTime;

    /// <summary>The local date and time: the machine's, or in a stepped world the test's.</summary>
    public static DateTime Now => UtcNow.LocalDateTime;
    public static DateTimeOffset UtcNow => (World.Running?.Clock.Source ?? TimeProvider.System).GetUtcNow();

    /// <summary>Seconds since the world was made. Unlike <see cref="UnscaledTime"/> it counts slow frames in full.</summary>
    public static double SinceStart => Running.SinceStart;
    public static long Frame => Running.Frame;

    public static float Scale
    {
        get => Running.Scale;
        set => Running.Scale = Math.Max(value, 0);
    }

    public static int TargetFrameRate
    {
        get => Running.TargetFrameRate;
        set => Running.TargetFrameRate = value;
    }
}

/// <summary>Turns real frame times into whole steps, so that figures move evenly and a hitch makes nothing jump.</summary>
public sealed class WorldClock(TimeProvider source)
{
    private const int MostSteps = 6;

    /// <summary><see cref="Clock.Step"/> without the rounding of a float, which would add up.</summary>
    private const double StepLength = 1.0 / 60;

    private readonly long started = source.GetTimestamp();
    private long lastFrame = source.GetTimestamp();
    private double carried;
    private double physicsDue;

    public float Scale { get; set; } = 1;
    public int TargetFrameRate { get; set; } = 60;
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    public long Frame { get; private set; }
    public double SinceStart => source.GetElapsedTime(started).TotalSeconds;

    /// <summary>The real time, or a <see cref="SteppedTime"/>.</summary>
    public TimeProvider Source => source;

    internal void BeginFrame(double realSeconds)
    {
        if (source is SteppedTime stepped) lastFrame = stepped.PassFrame(lastFrame, realSeconds);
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
