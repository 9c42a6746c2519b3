using System.Globalization;

namespace ONYR.Data.Master;

/// <summary>The times in the master tables. What is left empty sets no limit, and a time without a year comes each year.</summary>
public static class TableTime
{
    public static DateTime? Read(string text) =>
        text.Length == 0 ? null : DateTime.ParseExact(WithYear(text, Clock.Now.Year), DateTimeHelper.Full, null);

    /// <summary>What comes each year must also be a day of those without a 29 February.</summary>
    public static bool CanRead(string text) =>
        text.Length == 0 || DateTime.TryParseExact(WithYear(text, 2001), DateTimeHelper.Full, null, DateTimeStyles.None, out _);

    private static string WithYear(string text, int year) => text.Length < DateTimeHelper.Full.Length ? $"{year}-{text}" : text;
}
