/// <summary>
/// The device's clock, and the times that the server writes as texts. A server may stand in another time zone: what is read here is in
/// the device's own.
/// </summary>
public static partial class DateTimeHelper
{
    internal const string Full = "yyyy-MM-dd HH:mm:ss";
    private const string Short = "MM/dd HH:mm";

    public static DateTime Now => Clock.Now;

    public static string ToStringFull(DateTime dateTime) => dateTime.ToString(Full);
    public static string ToStringDateTime(DateTime dateTime) => dateTime.ToString(Short);
    public static string NowToStringFull() => ToStringFull(Now);

    /// <summary>Without a format the server's own is meant: "yyyy-MM-dd HH:mm:ss".</summary>
    public static DateTime ParseExact(string timeText, string? format = null, IFormatProvider? provider = null) =>
        ServerDateTime.ToDevice(DateTime.ParseExact(timeText, string.IsNullOrEmpty(format) ? Full : format, provider));

    /// <summary>The time since then, also in parts of at least 0. An empty text stands for now.</summary>
    public static TimeSpan ElapsedTime(string? lastDate, out int day, out int hour, out int min)
    {
        var span = string.IsNullOrEmpty(lastDate) ? TimeSpan.Zero : ServerDateTime.Now - Parse(lastDate);
        (day, hour, min) = (Math.Max(0, span.Days), Math.Max(0, span.Hours), Math.Max(0, span.Minutes));
        return span;
    }

#pragma warning disable RS0030 // the one place that may call them: the time zone is minded here
    internal static DateTime Parse(string text) => ServerDateTime.ToDevice(DateTime.Parse(text));

    /// <summary>None for a text that is no time.</summary>
    internal static DateTime? TryParse(string? text) => DateTime.TryParse(text, out var time) ? ServerDateTime.ToDevice(time) : null;
#pragma warning restore RS0030
}
