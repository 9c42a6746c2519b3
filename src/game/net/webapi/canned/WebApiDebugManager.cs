using System.Reflection;

namespace Plovak.Brova.Client.Network.WebAPI.Diagnostics;

/// <summary>Marks a class with canned answers for the calls of one controller.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WebApiDebugAttribute(string controllerName) : Attribute
{
    public string ControllerName { get; } = controllerName;
}

/// <summary>Marks a static method that makes the canned answer of one action.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WebApiDebugDataAttribute(string apiName, bool isDebugMode = true) : Attribute
{
    public string ApiName { get; } = apiName;
    public bool IsDebugMode { get; } = isDebugMode;
}

/// <summary>The canned answers of calls that are made with the mock flag.</summary>
public static partial class WebApiDebugManager
{
    [PerWorld] private static partial Dictionary<string, Func<IApiResponseData>>? Gathered { get; set; }

    /// <summary>By controller and action, joined by a dot.</summary>
    public static Dictionary<string, Func<IApiResponseData>> AllDebugFuncs => Gathered ??= Gather();

    internal static bool GetData(string controllerName, string actionName, [NotNullWhen(true)] out IApiResponseData? data)
    {
        data = AllDebugFuncs.GetValueOrDefault(controllerName + "." + actionName)?.Invoke();
        return data is not null;
    }

    private static Dictionary<string, Func<IApiResponseData>> Gather()
    {
        var funcs = new Dictionary<string, Func<IApiResponseData>>();
        foreach (var type in WebApiSettings.DebugDataClasses)
            try
            {
                if (type.GetCustomAttribute<WebApiDebugAttribute>() is not { } controller) continue;
                foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.Static))
                    if (method.GetCustomAttribute<WebApiDebugDataAttribute>() is { IsDebugMode: true } action)
                        funcs.Add(controller.ControllerName + "." + action.ApiName, method.CreateDelegate<Func<IApiResponseData>>());
            }
            catch (Exception e) { Terminal.Output.WriteLine($"{type.Name} is Loading Error!!! ex:{e.Message}"); }
        return funcs;
    }
}
