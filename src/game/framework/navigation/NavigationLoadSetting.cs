namespace Engine.Extensions;

/// <summary>Loads the templates of screens and windows by their class name.</summary>
public interface IObjectLoader
{
    /// <summary>Hands over the template, or nothing when there is none of that name.</summary>
    IEnumerator LoadAsync(string resourceName, Action<EngineObject?> completed);
}

/// <summary>Where a scene's screens and windows come from, and below which objects their copies live.</summary>
public sealed partial class NavigationLoadSetting : ComponentBase
{
    /// <summary>A screen or window that is copied when asked for. None is listed at present: the loaders find all.</summary>
    public abstract class Resource
    {
        [Authored] public SceneObject? Template { get; set; }
        [Authored] public int CachePriority { get; set; }
    }

    public sealed class ScreenResource : Resource;

    public sealed class WindowResource : Resource
    {
        /// <summary>For whoever lists the windows. They are found by the class of their template.</summary>
        public Type? Type { get; set; }
    }

    [Authored] public IObjectLoader? ScreenLoader { get; set; }
    [Authored] public IObjectLoader? WindowLoader { get; set; }
    [Authored] public ScreenResource[] ScreenResources { get; set; } = [];
    [Authored] public WindowResource[] WindowResources { get; set; } = [];
    [Authored] public SceneObject? ScreenRoot { get; set; }
    [Authored] public SceneObject? WindowRoot { get; set; }

    public ScreenResource? GetScreenResource(Type type) => Find<ScreenResource, NavigationScreen>(ScreenResources, type);
    public WindowResource? GetWindowResource(Type type) => Find<WindowResource, NavigationWindow>(WindowResources, type);

    private static R? Find<R, T>(R[] resources, Type type) where R : Resource where T : NavigationObject =>
        Array.Find(resources, resource =>
            resource.Template.Exists() && resource.Template.GetComponent<T>() is { } view && view.GetType() == type);
}
