using System.Reflection;

namespace Plovak.Brova.Client.Extensions.Core;

/// <summary>Gives a member of an enumeration a value for others to read, several by category.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class EnumValue(string? category, object value) : Attribute
{
    public EnumValue(object value) : this(null, value) { }

    public string? Category => category;
    public object Value => value;
}

public static class EnumExtensions
{
    public static T? GetValue<T>(this Enum o, string? category = null) =>
        o.GetType().GetField(o.ToString()) is { } member && Find(member, category) is { } found ? (T)found.Value : default;

    /// <summary>The first member that carries the value.</summary>
    public static T GetEnum<T>(object value, string? category = null) where T : struct, Enum =>
        typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(member => member.GetCustomAttributes<EnumValue>().Any(mark => mark.Category == category && mark.Value.Equals(value)))
            .Select(member => (T)member.GetValue(null)!).FirstOrDefault();

    /// <summary>All values, from the lowest number to the highest.</summary>
    public static IEnumerable<T> ToEnumerable<T>() => typeof(T).IsEnum
        ? Enum.GetValues(typeof(T)).Cast<T>().Order()
        : throw new InvalidCastException($"{typeof(T)} is no enumeration.");

    private static EnumValue? Find(FieldInfo member, string? category) =>
        member.GetCustomAttributes<EnumValue>().FirstOrDefault(mark => mark.Category == category);
}
