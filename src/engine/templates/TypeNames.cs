using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>
/// Finds the classes that content names: by the class alone, or by the full name where two share one. The engine's own never need the full
/// name.
/// </summary>
public static class TypeNames
{
    /// <summary>Each is looked at once: a running game has two hundred, most of them the runtime's own.</summary>
    private static readonly ConcurrentQueue<Assembly> newAssemblies = new();
    private static readonly HashSet<Assembly> assemblies = [];
    private static readonly List<TypeTable> tables = [];
    private static readonly ConcurrentDictionary<(string, Type), Type> found = new();

    static TypeNames()
    {
        AppDomain.CurrentDomain.AssemblyLoad += static (_, load) => newAssemblies.Enqueue(load.LoadedAssembly);
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies()) newAssemblies.Enqueue(assembly);
    }

    /// <summary>The class of that name that is a <paramref name="kind"/>. When there is not exactly one, the problem says why.</summary>
    public static Type? Find(string name, Type kind, out string? problem)
    {
        problem = null;
        if (found.TryGetValue((name, kind), out var known)) return known;
        var simple = name[(name.LastIndexOf('.') + 1)..];
        var fits = Tables().SelectMany(table => table.Named(simple))
            .Where(type => CanBeMade(type, kind) && (simple == name || FullName(type) == name)).ToList();
        if (fits.Count > 1 && simple == name && fits.FindAll(type => type.Assembly == typeof(TypeNames).Assembly) is [var own])
            fits = [own];
        if (fits is [var one]) return found[(name, kind)] = one;
        problem = fits.Count == 0
            ? $"There is no {kind.Name} class \"{name}\"."
            : $"Several classes are called \"{name}\": {string.Join(", ", fits.Select(FullName))}. Write the full name.";
        return null;
    }

    /// <summary>All classes that derive straight from a class and can be made.</summary>
    public static IEnumerable<Type> DerivedFrom(Type kind) =>
        Tables().SelectMany(table => table.DerivedFrom(kind.Name)).Where(type => CanBeMade(type, kind));

    /// <summary>All types that carry a mark.</summary>
    public static IEnumerable<Type> Marked<T>() where T : Attribute =>
        Tables().SelectMany(table => table.Marked(typeof(T).Name)).Where(type => type.IsDefined(typeof(T), inherit: false));

    /// <summary>The full name of a type, with dots also before nested classes.</summary>
    public static string FullName(Type type) => type.FullName!.Replace('+', '.');

    private static bool CanBeMade(Type type, Type kind) => type is { IsClass: true, IsAbstract: false } && kind.IsAssignableFrom(type);

    /// <summary>One table for each loaded assembly that knows the engine; more may be loaded later.</summary>
    private static TypeTable[] Tables()
    {
        lock (tables)
        {
            while (newAssemblies.TryDequeue(out var assembly))
                if (assemblies.Add(assembly) && TypeTable.Of(assembly) is { } table) tables.Add(table);
            return [.. tables];
        }
    }
}
