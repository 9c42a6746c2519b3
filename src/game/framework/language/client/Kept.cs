using System.Globalization;
using System.Xml.Linq;

namespace Plovak.Brova.Client.Extensions.Core;

public static class CompareExtensions
{
    public static bool In<T>(this T value, params T[] compare) => compare.Contains(value);

    /// <summary>Both ends count, whichever is the larger.</summary>
    public static bool InBetWeen<T>(this T value, T from, T to) where T : IComparable<T> =>
        Math.Sign(value.CompareTo(from)) * Math.Sign(value.CompareTo(to)) <= 0;
}

public static partial class DateTimeExtensions
{
    public static string Format(this DateTime dateTime, string? format = null, IFormatProvider? provider = null) =>
        dateTime.ToString(format ?? DefaultFormat, provider ?? CultureInfo.InvariantCulture);
}

public static class XAttributeExtensions
{
    public static int IntValue(this XAttribute? attribute) =>
        int.TryParse(attribute?.Value, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static bool BoolValue(this XAttribute? attribute) => bool.TryParse(attribute?.Value, out var value) && value;
    public static string StringValue(this XAttribute? attribute) => attribute?.Value ?? "";
}
