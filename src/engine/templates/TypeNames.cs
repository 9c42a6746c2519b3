using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ONYR.Engine;

/// <summary>
/// Finds the classes that content names: by the class alone, or by the full name where two share one. The engine's own never need the full
/// name.
/// </summary>
public static class TypeNames
{
    private static readonly ConcurrentDictionary<Assembly, ILookup<string, Type>?> assemblies = new();
    private static readonly ConcurrentDictionary<(string, Type), Type> found = new();

    /// <summary>The class of that name that is a <paramref name="kind"/>. When there is not exactly one, the problem says why.</summary>
    public static Type? Find(string name, Type kind, out string? problem)
    {
        problem = null;
        if (found.TryGetValue((name, kind), out var known)) return known;
        var simple = name[(name.LastIndexOf('.') + 1)..];
        var fits = Tables().SelectMany(table => table[simple])
            .Where(type => type is { IsClass: true, IsAbstract: false } && kind.IsAssignableFrom(type)
                && (simple == name || FullName(type) == name)).ToList();
        if (fits.Count > 1 && simple == name && fits.FindAll(type => type.Assembly == typeof(TypeNames).Assembly) is [var own])
            fits = [own];
        if (fits is [var one]) return found[(name, kind)] = one;
        problem = fits.Count == 0
            ? $"There is no {kind.Name} class \"{name}\"."
            : $"Several classes are called \"{name}\": {string.Join(", ", fits.Select(FullName))}. Write the full name.";
        return null;
    }

    /// <summary>All classes that are a <paramref name="kind"/> and can be made.</summary>
    public static IEnumerable<Type> AllOf(Type kind) =>
        All().Where(type => type is { IsClass: true, IsAbstract: false } && kind.IsAssignableFrom(type));

    /// <summary>All types that carry a mark.</summary>
    public static IEnumerable<Type> Marked<T>() where T : Attribute => All().Where(type => type.IsDefined(typeof(T), inherit: false));

    /// <summary>The full name of a type, with dots also before nested classes.</summary>
    public static string FullName(Type type) => type.FullName!.Replace('+', '.');

    private static IEnumerable<Type> All() => Tables().SelectMany(table => table).SelectMany(types => types);

    /// <summary>One table for each loaded assembly that knows the engine; more may be loaded later.</summary>
    private static IEnumerable<ILookup<string, Type>> Tables()
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (assemblies.GetOrAdd(assembly, TableOf) is { } table) yield return table;
    }

    private static ILookup<string, Type>? TableOf(Assembly assembly)
    {
        var engine = typeof(TypeNames).Assembly;
        if (assembly != engine && (assembly.IsDynamic
            || assembly.GetReferencedAssemblies().All(name => name.Name != engine.GetName().Name))) return null;
        return assembly.GetTypes().Where(type => !type.IsGenericTypeDefinition && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .ToLookup(type => type.Name);
    }
}
