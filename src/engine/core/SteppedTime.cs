using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// The clock of tests and of games played by commands: it advances only when frames are stepped.
/// Worlds and servers that share one agree on the time, and it stands still while a world waits for another thread.
/// </summary>
public sealed class SteppedTime(DateTimeOffset start) : TimeProvider
{
    private readonly List<Held> holds = [];
    private long ticks;

    /// <summary>
    /// Begins on an ordinary morning, always the same: seasons come and go, and the game's new day begins at five. What is played
    /// must depend on neither.
    /// </summary>
    public SteppedTime() : this(new DateTime(2026, 12, 7, 10, 0, 0)) { }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Says of each load how many further frames it takes, as on a slow disk. Without it every load takes one.</summary>
    public Func<int>? SlowDisk { get; set; }

    /// <summary>
    /// Worlds get answers still within the frame in which they ask, as players do whose server is near. Otherwise each takes one frame,
    /// in which tests can look at what is shown meanwhile.
    /// </summary>
    public bool AnswersSoon { get; set; }

    internal bool HoldsAny
    {
        get { lock (holds) return holds.Exists(held => held.IsDue); }
    }

    public override long GetTimestamp() => Volatile.Read(ref ticks);
    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp());

    /// <summary>Lets time pass without frames, for instance a night.</summary>
    public void Advance(TimeSpan time) => Interlocked.Add(ref ticks, time.Ticks);

    /// <summary>
    /// Says that a request for this path is kept waiting on purpose, until the result is disposed.
    /// Worlds then go on without its answer, so that its time-out can pass. The condition ends that at once, also when the holder
    /// is late to notice: otherwise many frames would pass until the answer comes.
    /// </summary>
    public IDisposable Hold(string path, Func<bool>? condition = null)
    {
        var held = new Held(holds, path, condition);
        lock (holds) holds.Add(held);
        return held;
    }

    internal bool Holds(string path)
    {
        lock (holds) return holds.Exists(held => held.Path == path && held.IsDue);
    }

    /// <summary>The request has been given up. The next one for its path is not held, even before the holder has noticed.</summary>
    internal void Release(string path)
    {
        lock (holds) holds.RemoveAll(held => held.Path == path);
    }

    /// <summary>
    /// Ends a world's frame that began at <paramref name="since"/>. Worlds that take turns advance the time once a round.
    /// </summary>
    internal long PassFrame(long since, double seconds)
    {
        var end = Math.Max(GetTimestamp(), since + (long)Math.Ceiling(seconds * TimeSpan.TicksPerSecond));
        Volatile.Write(ref ticks, end);
        return end;
    }

    private sealed class Held(List<Held> holds, string path, Func<bool>? condition) : IDisposable
    {
        public string Path => path;
        public bool IsDue => condition is null || condition();

        public void Dispose()
        {
            lock (holds) holds.Remove(this);
        }
    }
}
