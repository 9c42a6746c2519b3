using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Battle.Stage;

/// <summary>One value of a stage record.</summary>
public sealed record RecordField(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set);

/// <summary>Reaches the values of stage records by name, for copying, reading and writing them.</summary>
public static class RecordFields
{
    private static readonly ConcurrentDictionary<Type, RecordField[]> known = new();

    /// <summary>Public fields and authored properties; base classes first, each in the order of its declaration.</summary>
    public static RecordField[] Of(Type type) => known.GetOrAdd(type, static type =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .OrderBy(field => Depth(field.DeclaringType)).ThenBy(field => field.MetadataToken)
            .Select(field => new RecordField(field.Name, field.FieldType, field.GetValue, field.SetValue)),
        .. Authored.Members(type).Select(member => new RecordField(member.Name, member.Type, member.Get, member.Set)),
    ]);

    private static int Depth(Type? type) => type is null ? 0 : 1 + Depth(type.BaseType);

    /// <summary>A copy that shares no list and no record with the original.</summary>
    public static T Copy<T>(T record) where T : class => (T)CopyValue(record)!;

    private static object? CopyValue(object? value)
    {
        if (value is null or string or ValueType) return value;
        var type = value.GetType();
        if (value is IList items) return MakeList(type, [.. items.Cast<object?>().Select(CopyValue)]);
        var copy = Activator.CreateInstance(type)!;
        foreach (var field in Of(type)) field.Set(copy, CopyValue(field.Get(value)));
        return copy;
    }

    /// <summary>Whether two values, lists or records hold exactly the same.</summary>
    public static bool Same(object? a, object? b) => (a, b) switch
    {
        (null or string or ValueType, _) or (_, null) => Equals(a, b),
        (IList first, IList second) =>
            first.Count == second.Count && first.Cast<object?>().Zip(second.Cast<object?>(), Same).All(same => same),
        _ => a.GetType() == b.GetType() && Array.TrueForAll(Of(a.GetType()), field => Same(field.Get(a), field.Get(b))),
    };

    /// <summary>What an array or a list holds; none for other types.</summary>
    public static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsAssignableTo(typeof(IList)) ? type.GetGenericArguments()[0] : null;

    /// <summary>An array or a list of the type.</summary>
    public static IList MakeList(Type type, List<object?> items)
    {
        var array = Array.CreateInstance(ItemType(type)!, items.Count);
        for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }
}
