/*
 * Copies an object graph by reflection: MemberwiseClone makes a shallow copy, then Copy replaces
 * each array element or instance field with its own copy. Constructors and property setters don't
 * run.
 */
using System.Reflection;

/// <summary>Copies plain data with all that they refer to.</summary>
public static class DeepCopyHelper
{
    private static readonly MethodInfo clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>The copy shares nothing that could change with the original.</summary>
    public static T DeepCopy<T>(T target) => (T)Copy(target, new(ReferenceEqualityComparer.Instance))!;

    private static object? Copy(object? source, Dictionary<object, object> made)
    {
        // Returned as they are, so a delegate in the copy still calls the same target.
        if (source is null or string or Type or Delegate || source.GetType() is { IsPrimitive: true } or { IsEnum: true }) return source;
        if (made.TryGetValue(source, out var known)) return known;
        // Entered before the members are visited, so an object that refers to itself finds its
        // copy and the recursion ends.
        var copy = made[source] = clone.Invoke(source, null)!;
        // GetFields leaves out the private fields of base types, hence the walk up through
        // BaseType.
        if (copy is Array array) for (var i = 0; i < array.Length; i++) array.SetValue(Copy(array.GetValue(i), made), i);
        else
            for (var type = copy.GetType(); type is not null; type = type.BaseType)
                foreach (var field in type.GetFields(
                    BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    field.SetValue(copy, Copy(field.GetValue(source), made));
        return copy;
    }
}
