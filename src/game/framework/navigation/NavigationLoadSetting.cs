namespace Engine.Extensions;

/// <summary>Loads the templates of screens and windows by their class name.</summary>
public interface IObjectLoader
{
    /// <summary>Hands over the template, or nothing when there is none of that name.</summary>
    IEnumerator LoadAsync(string resourceName, Action<EngineObject?> completed);
}

/// <summary>Where a scene's screens and windows come from, and below which objects their copies live.</summary>
public sealed class NavigationLoadSetting : ComponentBase
{
    /// <summary>A screen or window that is copied when asked for.</summary>
    public sealed class Resource
    {
        [Authored] public SceneObject? Template { get; set; }
        [Authored] public int CachePriority { get; set; }
    }

    [Authored] public IObjectLoader? ScreenLoader { get; set; }
    [Authored] public IObjectLoader? WindowLoader { get; set; }
    [Authored] public Resource[] ScreenResources { get; set; } = [];
    [Authored] public Resource[] WindowResources { get; set; } = [];
    [Authored] public SceneObject? ScreenRoot { get; set; }
    [Authored] public SceneObject? WindowRoot { get; set; }

    public Resource? GetScreenResource(Type type) => Find<NavigationScreen>(ScreenResources, type);
    public Resource? GetWindowResource(Type type) => Find<NavigationWindow>(WindowResources, type);

    /// <summary>Drops entries without a template.</summary>
    public void Optimize()
    {
        ScreenResources = Present(ScreenResources);
        WindowResources = Present(WindowResources);
    }

    private static Resource? Find<T>(Resource[] resources, Type type) where T : NavigationObject =>
        Array.Find(resources, resource =>
            resource.Template.Exists() && resource.Template.GetComponent<T>() is { } view && view.GetType() == type);

    private static Resource[] Present(Resource[] resources) => Array.FindAll(resources, resource => resource.Template.Exists());
}
