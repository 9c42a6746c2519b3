using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>The methods that content may call by name, looked up once for each type.</summary>
public static class Callables
{
    private static readonly ConcurrentDictionary<(Type, string), Callable?> found = new();

    public static Callable? Find(Type type, string method) => found.GetOrAdd((type, method), static key =>
        MethodsOf(key.Item1, key.Item2).FirstOrDefault() is { } info ? new Callable(info) : null);

    /// <summary>What a type offers, for somebody who has asked for something else.</summary>
    public static string NamesOf(Type type) => string.Join(", ", MethodsOf(type).Select(method => method.Name).Distinct().Order());

    private static IEnumerable<MethodInfo> MethodsOf(Type type, string? name = null)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at is not null; at = at.BaseType)
            foreach (var info in at.GetMethods(Own))
                if ((name is null || info.Name == name) && info.IsDefined(typeof(CallableAttribute), inherit: true)
                    && info.GetParameters().Length <= 1) yield return info;
    }
}

/// <summary>A method marked [Callable]; it takes no argument or one.</summary>
public sealed class Callable(MethodInfo method)
{
    private readonly MethodInvoker invoker = MethodInvoker.Create(method);

    /// <summary>Clips pass the same few texts again and again; each is turned into a number once.</summary>
    private readonly ConcurrentDictionary<string, object?> numbers = new();

    public Type? ArgumentType { get; } = method.GetParameters() is [var parameter] ? parameter.ParameterType : null;
    public string Name => method.Name;

    /// <summary>Runs the method; what it throws goes to the log. A routine that it returns is started on the component.</summary>
    public void Call(Component target, object? argument = null)
    {
        try
        {
            var result = ArgumentType is null ? invoker.Invoke(target) : invoker.Invoke(target, Fitted(argument, ArgumentType));
            if (result is IEnumerator routine) target.StartRoutine(routine);
        }
        catch (Exception e) { Log.Exception(e, $"{target}.{method.Name}"); }
    }

    /// <summary>Why an authored argument does not fit the method; null when it does.</summary>
    public string? Complaint(object? argument)
    {
        if (ArgumentType is null) return argument is null ? null : $"{Name} takes no argument.";
        if (argument is null) return ArgumentType.IsValueType ? $"{Name} needs an argument." : null;
        try
        {
            Fit(argument, ArgumentType);
            return null;
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            return $"{Name} needs a {ArgumentType.Name}, not \"{argument}\".";
        }
    }

    private object? Fitted(object? argument, Type type) =>
        argument is string text && type.IsPrimitive
            ? numbers.GetOrAdd(text, static (text, type) => Fit(text, type), type) : Fit(argument, type);

    private static object? Fit(object? argument, Type type) => argument switch
    {
        null => type.IsValueType ? Activator.CreateInstance(type) : null,
        _ when type.IsInstanceOfType(argument) => argument,
        string text when type == typeof(Colour) && Palette.TryRead(text, out var colour) => colour,
        IConvertible when type.IsEnum => Enum.Parse(type, argument.ToString()!),
        IConvertible => Convert.ChangeType(argument, type),
        _ => argument,
    };
}
