public static partial class DateTimeHelper
{
    public static string NowToStringDateTime() => ToStringDateTime(Now);

    /// <summary>The end is no longer part of the term.</summary>
    public static bool CheckTerm(DateTime start, DateTime end) => Now is var now && start <= now && now < end;

    /// <summary>
    /// Whole hours of the entire span, rounded down: 2 days and 3.9 hours left give 51, and a limit
    /// already past gives 0.
    /// </summary>
    public static int RestHour(DateTime limit) => Math.Max(0, (int)(limit - Now).TotalHours);
    public static int RestHour(string limit) => RestHour(Parse(limit));
    /// <summary>
    /// Started days are dropped, so 47 hours give 1.
    /// </summary>
    public static int RestDays(DateTime limit) => Math.Max(0, (limit - Now).Days);
    public static int RestDays(string limit) => RestDays(Parse(limit));
}
