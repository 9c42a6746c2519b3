namespace Plovak.Brova.Client.Network.Date;

/// <summary>The time as the server sees it, in the device's time zone.</summary>
public static partial class ServerDateTime
{
    /// <summary>The year 2200. Dates would not bear every number that a server can say.</summary>
    private const long LatestSeconds = 7_258_118_400;

    public static readonly DateTime BaseDateTime = DateTime.UnixEpoch;

    /// <summary>How far the server's clock is ahead of the device's.</summary>
    [PerWorld] internal static partial System.TimeSpan TimeSpan { get; private set; }

    /// <summary>The server's time zone. Until it is told, it is taken to be the device's.</summary>
    [PerWorld] internal static partial long? UtcOffsetMinutes { get; set; }

    public static DateTime Now => Clock.Now.AddSeconds(TimeSpan.TotalSeconds);

    /// <summary>The same moment in the server's time zone, for texts that are read like the server's own.</summary>
    public static DateTime NowAtServer =>
        UtcOffsetMinutes is { } zone ? Clock.UtcNow.UtcDateTime.AddMinutes(zone).Add(TimeSpan) : Now;

    /// <summary>What the server has written in its time zone, in the device's. The smallest date stands for none, and stays.</summary>
    internal static DateTime ToDevice(DateTime time)
    {
        if (time == default || UtcOffsetMinutes is not { } zone) return time;
        var ahead = Clock.UtcNow.ToLocalTime().Offset - System.TimeSpan.FromMinutes(zone);
        return new(Math.Clamp(time.Ticks + ahead.Ticks, 0, DateTime.MaxValue.Ticks));
    }

    /// <summary>No zone is a day away, whatever a server says: dates would no longer bear it.</summary>
    internal static void SetServerZone(long minutes) => UtcOffsetMinutes = Math.Clamp(minutes, -24 * 60, 24 * 60);

    internal static void SetServerSeconds(long unixTimestamp) =>
        TimeSpan = unixTimestamp <= 0 ? System.TimeSpan.Zero
            : System.TimeSpan.FromSeconds(Math.Min(unixTimestamp, LatestSeconds)) - (Clock.UtcNow.UtcDateTime - BaseDateTime);
}
