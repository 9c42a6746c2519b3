namespace ONYR.UI.Common.Window;

/// <summary>Makes the windows that come with the program. A template is called like its component.</summary>
internal static class WindowTemplates
{
    /// <summary>A copy below the parent, or none when there is no such template.</summary>
    public static T? Create<T>(SceneObject parent) where T : Component =>
        BuiltIn.Load<SceneObject>("Window/" + typeof(T).Name) is SceneObject template ? Util.Instantiate<T>(template, parent) : null;
}
