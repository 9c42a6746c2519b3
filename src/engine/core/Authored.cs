using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>One authored property of a component or of a record inside it.</summary>
public sealed class AuthoredMember(PropertyInfo property)
{
    /// <summary>The name used in content files, matched without regard to case.</summary>
    public string Name { get; } = property.GetCustomAttribute<AuthoredAttribute>()?.Name ?? property.Name;
    public Type Type => property.PropertyType;
    internal PropertyInfo Property => property;

    /// <summary>Found out when somebody asks: it takes as long as all the rest.</summary>
    private readonly Lazy<bool> isRequired = new(() =>
        !property.PropertyType.IsValueType && new NullabilityInfoContext().Create(property).WriteState == NullabilityState.NotNull);

    /// <summary>A reference that the template must set.</summary>
    public bool IsRequired => isRequired.Value;

    /// <summary>Copies may share the value, since nothing in it can differ between them.</summary>
    internal bool IsShared { get; } = Copying.IsShared(property.PropertyType);

    public object? Get(object owner) => property.GetValue(owner);
    public void Set(object owner, object? value) => property.SetValue(owner, value);
}

/// <summary>The authored properties of each type, found once.</summary>
public static class Authored
{
    private static readonly ConcurrentDictionary<Type, AuthoredMember[]> members = new();

    /// <summary>The authored properties of a type: base classes first, then in order of declaration.</summary>
    public static AuthoredMember[] Members(Type type) => members.GetOrAdd(type, static type =>
    {
        var found = new List<AuthoredMember>();
        var chain = new Stack<Type>();
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType) chain.Push(at);
        foreach (var at in chain)
            foreach (var property in at.GetProperties(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!property.IsDefined(typeof(AuthoredAttribute), inherit: false)) continue;
                found.RemoveAll(earlier => earlier.Property.Name == property.Name);
                found.Add(new AuthoredMember(property));
            }
        return [.. found];
    });
}
