/*
 * Lets the two records start from texts and minute counts: texts go through DateTimeHelper.Parse,
 * which turns server time into the device's, and minutes are counted from now.
 */
namespace ONYR.Libraries.Misc;

public partial record OnyrLimitDateTime
{
    public static string RestTimeText(string limit) => RestTimeText(DateTimeHelper.Parse(limit));
}

public partial record OnyrReceiveDateTime
{
    public static OnyrReceiveDateTime GetReceiveDateTime(int remainingReceiveTime) =>
        new(Clock.Now.AddMinutes(remainingReceiveTime));

    public static string RestTimeText(int remainingMinuteTime) => GetReceiveDateTime(remainingMinuteTime).GetRestTimeText();

    public static string RestTimeText(string date) => RestTimeText(DateTimeHelper.Parse(date));
}
