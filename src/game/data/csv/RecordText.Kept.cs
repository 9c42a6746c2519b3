using System.Reflection;

namespace ONYR.Data.Csv;

/// <summary>What the two record formats of the developer tools share: values as text, fields by reflection, whole files.</summary>
internal static partial class RecordText
{
    public static FieldInfo[] Fields(Type type, bool withHidden)
    {
        var flags = BindingFlags.Instance | BindingFlags.Public | (withHidden ? BindingFlags.NonPublic : 0);
        return [.. type.GetFields(flags).OrderBy(field => field.MetadataToken)];
    }

    public static bool IsSimpleType(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal) || type == typeof(DateTime);

    /// <summary>Vectors, colours and the like: structures of floats, written as their components.</summary>
    public static bool IsExtraType(Type type) =>
        type.IsValueType && !IsSimpleType(type) && Fields(type, withHidden: true) is { Length: > 1 } fields
            && Array.TrueForAll(fields, field => field.FieldType == typeof(float));

    public static bool IsLoopType(Type type) => type != typeof(string) && type.IsAssignableTo(typeof(IEnumerable));

    public static object? StringToSimple(string text, Type type) =>
        type.IsEnum ? Enum.Parse(type, text) : IsSimpleType(type) ? Convert.ChangeType(text, type) : null;

    public static object StringToExtra(ReadOnlySpan<string> cells, Type type)
    {
        var value = Activator.CreateInstance(type)!;
        var fields = Fields(type, withHidden: true);
        for (var i = 0; i < fields.Length; i++) fields[i].SetValue(value, StringToSimple(cells[i], typeof(float)));
        return value;
    }
}
