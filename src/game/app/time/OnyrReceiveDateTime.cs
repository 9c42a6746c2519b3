/*
 * Wraps one time and formats it as month, day, hour and minute; the year and the seconds are left
 * out, and no time zone is converted here.
 */
namespace ONYR.Libraries.Misc;

/// <summary>When something was received, as players read it: "03/05 09:07".</summary>
public sealed partial record OnyrReceiveDateTime(DateTime ReceiveDateTime)
{
    /// <summary>
    /// D2 pads to two digits, so 9 becomes 09, and accepts only integers.
    /// </summary>
    public const string RECEIVE_DATE_TIME_TEXT = "{0:D2}/{1:D2} {2:D2}:{3:D2}";

    public int Month => ReceiveDateTime.Month;
    public int Day => ReceiveDateTime.Day;
    public int Hour => ReceiveDateTime.Hour;
    public int Minute => ReceiveDateTime.Minute;

    public static OnyrReceiveDateTime GetReceiveDateTime(DateTime date) => new(date);

    public static string RestTimeText(DateTime date) => GetReceiveDateTime(date).GetRestTimeText();

    public string GetRestTimeText() => string.Format(RECEIVE_DATE_TIME_TEXT, Month, Day, Hour, Minute);
}
