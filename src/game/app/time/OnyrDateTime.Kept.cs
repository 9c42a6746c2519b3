namespace ONYR.Libraries.Misc;

public static class OnyrDateTime
{
    public static DateTime Now => Clock.Now;

    /// <summary>From 1 on Sunday to 7 on Saturday.</summary>
    public static int DayOfWeek() => DayOfWeek(Now);
    public static int DayOfWeek(DateTime date) => (int)date.DayOfWeek + 1;
}
