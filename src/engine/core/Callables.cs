using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>The methods that content may call by name, looked up once for each type.</summary>
public static class Callables
{
    private static readonly ConcurrentDictionary<(Type, string), Callable?> found = new();

    public static Callable? Find(Type type, string method) => found.GetOrAdd((type, method), static key =>
    {
        for (var at = key.Item1; at is not null; at = at.BaseType)
        {
            var info = at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .FirstOrDefault(m => m.Name == key.Item2 && m.IsDefined(typeof(CallableAttribute), inherit: true)
                    && m.GetParameters().Length <= 1);
            if (info is not null) return new Callable(info);
        }
        return null;
    });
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
        IConvertible => Convert.ChangeType(argument, type, System.Globalization.CultureInfo.InvariantCulture),
        _ => argument,
    };
}
