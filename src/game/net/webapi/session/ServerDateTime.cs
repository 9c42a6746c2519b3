namespace Plovak.Brova.Client.Network.Date;

/// <summary>The time as the server sees it, in the device's time zone.</summary>
public static class ServerDateTime
{
    private sealed class Offset { public TimeSpan TimeSpan; }

    public static readonly DateTime BaseDateTime = DateTime.UnixEpoch;

    public static DateTime Now => DateTime.Now.AddSeconds(World.State<Offset>().TimeSpan.TotalSeconds);

    internal static void SetServerSeconds(long unixTimestamp) =>
        World.State<Offset>().TimeSpan = unixTimestamp <= 0 ? TimeSpan.Zero : TimeSpan.FromSeconds(unixTimestamp) - (DateTime.UtcNow - BaseDateTime);
}
