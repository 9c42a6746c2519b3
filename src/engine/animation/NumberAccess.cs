/*
 * Lets code that knows a property only by component type and name read and write it as a Vector4.
 * Find picks a converter by the property's type, and Make binds the accessors to typed delegates,
 * so reflection is spent on the lookup and not on each read or write. Unused components are 0 on
 * reading and ignored on writing.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>Reads and writes a property of an engine object as up to four numbers, without boxing.</summary>
internal sealed record NumberAccess(int Size, Func<EngineObject, Vector4> Get, Action<EngineObject, Vector4> Set, bool IsSwitch = false)
{
    /// <summary>
    /// The key keeps the spelling, so "Alpha" and "alpha" take two entries; a miss is stored as
    /// null.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), NumberAccess?> found = new();

    /// <summary>
    /// On writing, an int rounds with halves going to the even number (2.5 gives 2), and a bool is
    /// true only above 0.5.
    /// </summary>
    private static readonly Dictionary<Type, Func<PropertyInfo, NumberAccess>> kinds = new()
    {
        [typeof(float)] = Kind<float>(1, v => new(v, 0, 0, 0), v => v.X),
        [typeof(int)] = Kind<int>(1, v => new(v, 0, 0, 0), v => (int)MathF.Round(v.X)),
        [typeof(bool)] = Kind<bool>(1, v => new(v ? 1 : 0, 0, 0, 0), v => v.X > 0.5f),
        [typeof(Vector2)] = Kind<Vector2>(2, v => new(v, 0, 0), v => new(v.X, v.Y)),
        [typeof(Vector3)] = Kind<Vector3>(3, v => new(v, 0), v => new(v.X, v.Y, v.Z)),
        [typeof(Colour)] = Kind<Colour>(4, v => new(v.R, v.G, v.B, v.A), v => new(v.X, v.Y, v.Z, v.W)),
    };

    /// <summary>The authored property of a component type, by its name in any case; null when it has none or holds no numbers.</summary>
    public static NumberAccess? Find(Type component, string property) => found.GetOrAdd((component, property), static key =>
        Array.Find(Authored.Members(key.Item1), m => m.Name.Equals(key.Item2, StringComparison.OrdinalIgnoreCase)) is { } member
        && kinds.TryGetValue(member.Type, out var make) ? make(member.Property) : null);

    private static Func<PropertyInfo, NumberAccess> Kind<T>(int size, Func<T, Vector4> toNumbers, Func<Vector4, T> fromNumbers)
    {
        // Looked up by name alone, so an overload of Make would be ambiguous.
        var make = typeof(NumberAccess).GetMethod(nameof(Make), BindingFlags.Static | BindingFlags.NonPublic)!;
        return property => (NumberAccess)make.MakeGenericMethod(property.DeclaringType!, typeof(T))
            .Invoke(null, [property, size, toNumbers, fromNumbers])!;
    }

    private static NumberAccess Make<TOwner, T>(PropertyInfo property, int size, Func<T, Vector4> toNumbers, Func<Vector4, T> fromNumbers)
        where TOwner : EngineObject
    {
        // The property needs a getter and a setter; the casts below throw for an object that is
        // not a TOwner.
        var get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
        var set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();
        return new(size, owner => toNumbers(get((TOwner)owner)), (owner, value) =>
            set((TOwner)owner, fromNumbers(value)), typeof(T) == typeof(bool));
    }
}
