namespace ONYR.UI.Common.Window;

/// <summary>Keeps the windows of which there is one.</summary>
internal static class KeptWindows
{
    private sealed class Kept<T> { public T? Window; }

    /// <summary>The one of its kind, made at the first call and kept for the run; none while there is no common UI to make it in.</summary>
    public static T? Single<T>() where T : Component
    {
        var kept = World.State<Kept<T>>();
        if (!kept.Window.Exists() && CommonUI.WindowRootTransform is SceneObject root && (kept.Window = ObjectFactory.Window.Create<T>(root)) is T made) made.SceneObject.SetActive(false);
        return kept.Window;
    }
}
