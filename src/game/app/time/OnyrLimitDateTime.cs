/*
 * Splits the time left into days, hours and minutes once, when the record is made, and turns the
 * largest part that isn't 0 into text; the record doesn't count down by itself.
 */
namespace ONYR.Libraries.Misc;

/// <summary>How long something still lasts. Players read only the largest unit: "あと3日".</summary>
/// <param name="LimitDateTime">When it ends. Nobody reads it at present.</param>
public sealed partial record OnyrLimitDateTime(DateTime LimitDateTime, int Day, int Hour, int Minute)
{
    public const string REMAINING_TIME_TEXT = "あと{0}{1}";
    public const string TIME_LIMIT_TEXT_DAY = "日";
    public const string TIME_LIMIT_TEXT_TIME = "時間";
    public const string TIME_LIMIT_TEXT_MINUTE = "分";
    public const string END_SOON_TEXT = "まもなく終了";

    public static OnyrLimitDateTime GetLimitDateTime(DateTime limit) => Of(limit, limit - ServerDateTime.Now);
    public static OnyrLimitDateTime GetLimitDateTime(int remainingMinuteTime) =>
        Of(Clock.Now.AddMinutes(remainingMinuteTime), TimeSpan.FromMinutes(remainingMinuteTime));

    public static string RestTimeText(DateTime limit) => GetLimitDateTime(limit).GetRestTimeText();
    public static string RestTimeText(int remainingMinuteTime) => GetLimitDateTime(remainingMinuteTime).GetRestTimeText();

    /// <summary>
    /// 26 hours left are Day 1 and Hour 2 and read "あと1日"; 40 seconds leave all three parts at 0
    /// and read "まもなく終了".
    /// </summary>
    public string GetRestTimeText() =>
        Day >= 1 ? string.Format(REMAINING_TIME_TEXT, Day, TIME_LIMIT_TEXT_DAY)
        : Hour >= 1 ? string.Format(REMAINING_TIME_TEXT, Hour, TIME_LIMIT_TEXT_TIME)
        : Minute >= 1 ? string.Format(REMAINING_TIME_TEXT, Minute, TIME_LIMIT_TEXT_MINUTE)
        : END_SOON_TEXT;

    /// <summary>
    /// The parts are a split, not totals: 90 minutes give Hour 1 and Minute 30. An end reached or
    /// past gives zeros, so no part is negative.
    /// </summary>
    private static OnyrLimitDateTime Of(DateTime limit, TimeSpan left) =>
        left > TimeSpan.Zero ? new(limit, left.Days, left.Hours, left.Minutes) : new(limit, 0, 0, 0);
}
