/*
 * Reads a time from text in one exact layout; text in another layout throws a FormatException.
 */
namespace Plovak.Brova.Client.Extensions.Core;

public static partial class DateTimeExtensions
{
    public const string DefaultFormat = "yyyy-MM-dd HH:mm:ss";

    public static DateTime ParseExact(this string timeText, string? format = null, IFormatProvider? provider = null) =>
        DateTime.ParseExact(timeText, format ?? DefaultFormat, provider);
}
