namespace ONYR.Engine;

/// <summary>Something a routine can wait for: a load, a request, another routine, a time.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>What another thread brings: whoever waits for it goes on as soon as it has come, also between two frames.</summary>
public interface IAnswer : IWait;

/// <summary>What a routine may yield beside null (the next frame), another routine and a <see cref="IWait"/>.</summary>
public static class Wait
{
    /// <summary>Yield it to resume after this frame has been drawn.</summary>
    public static object EndOfFrame { get; } = new();

    /// <summary>Waits for a routine that may be null; null costs no frame.</summary>
    public static IEnumerator For(IEnumerator? steps) => steps ?? Array.Empty<object>().GetEnumerator();

    /// <summary>Waits for scaled seconds, and at least until the next frame.</summary>
    public static IWait Seconds(float seconds) => new Time(World.Current.Clock, seconds, isScaled: true);

    public static IWait UnscaledSeconds(float seconds) => new Time(World.Current.Clock, seconds, isScaled: false);

    /// <summary>Waits as long as the condition holds; it is tested once a frame, beginning with the next.</summary>
    public static IWait While(Func<bool> condition) => new Condition(World.Current.Clock, condition);

    private sealed class Time(WorldClock clock, float seconds, bool isScaled) : IWait
    {
        private readonly long begun = clock.Frame;
        private readonly double due = (isScaled ? clock.Time : clock.UnscaledTime) + seconds - Clock.Grace;

        public bool IsOver => clock.Frame > begun && (isScaled ? clock.Time : clock.UnscaledTime) >= due;
    }

    private sealed class Condition(WorldClock clock, Func<bool> holds) : IWait
    {
        private readonly long begun = clock.Frame;

        public bool IsOver => clock.Frame > begun && !holds();
    }
}
