namespace ONYR.UI.Common.Window;

/// <summary>Makes the windows that come with the program. A template is called like its component.</summary>
internal static class WindowTemplates
{
    /// <summary>A copy below the parent, or none when there is no such template.</summary>
    public static T? Create<T>(SceneObject parent) where T : Component =>
        BuiltIn.Load<SceneObject>("Window/" + typeof(T).Name) is SceneObject template ? Util.Instantiate<T>(template, parent) : null;

    private sealed class Kept<T> { public T? Window; }

    /// <summary>The one of its kind, made at the first call and kept for the run; none while there is no common UI to make it in.</summary>
    public static T? Single<T>() where T : Component
    {
        var kept = World.State<Kept<T>>();
        if (!kept.Window.Exists() && CommonUI.WindowRootTransform is SceneObject root && (kept.Window = Create<T>(root)) is T made) made.SceneObject.SetActive(false);
        return kept.Window;
    }
}
