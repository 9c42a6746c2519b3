using System.Reflection;
using System.Text.Json;

namespace ONYR.Server.Protocol;

/// <summary>One action of the web API: a method of a controller.</summary>
internal sealed record ApiAction(Type Controller, MethodInfo Method)
{
    public Type? RequestType { get; } = Method.GetParameters().SingleOrDefault()?.ParameterType;
    public bool IsOpen { get; } = Method.IsDefined(typeof(OpenAttribute));

    /// <summary>One for each action, however a caller spells its path.</summary>
    public string Name { get; } = $"{Controller.Name}.{Method.Name}";

    public LimitedAttribute? Limit { get; } = Method.GetCustomAttribute<LimitedAttribute>();

    /// <summary>Belongs to a controller for developers: it takes plain bodies, and only a server with debug pages answers it.</summary>
    public bool IsDebug { get; } = Controller.Name.StartsWith("Debug");

    public object? Invoke(Controller controller, object? request) =>
        Method.Invoke(controller, BindingFlags.DoNotWrapExceptions, null, RequestType is null ? [] : [request], null);

    /// <summary>All actions by the path under which clients call them, slashes read as underscores.</summary>
    public static Dictionary<string, ApiAction> FindAll() =>
        typeof(ApiAction).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Controller)))
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Where(method => !method.IsSpecialName), (type, method) => new ApiAction(type, method))
            .ToDictionary(action => PathOf(action.Controller.Name[..^"Controller".Length]) + "/" + PathOf(action.Method.Name));

    public static string Normalise(string path)
    {
        var trimmed = path.Trim('/');
        var action = trimmed.LastIndexOf('/');
        return action < 0 ? trimmed : trimmed[..action].Replace('/', '_') + trimmed[action..];
    }

    private static string PathOf(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);
}
