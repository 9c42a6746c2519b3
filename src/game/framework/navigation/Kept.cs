/*
 * Adds to the navigation classes the cleaning of load settings, waits for routines, the listing of
 * additive scenes and changes by type or from a window itself.
 */
namespace Engine.Extensions;

public partial class NavigationLoadSetting
{
    /// <summary>Drops entries without a template.</summary>
    public void Optimize()
    {
        // The filtered array is a new one in the old order and takes the place of the setting's
        // own.
        ScreenResources = Present(ScreenResources);
        WindowResources = Present(WindowResources);
    }

    private static R[] Present<R>(R[] resources) where R : Resource => Array.FindAll(resources, resource => resource.Template.Exists());
}

public partial class NavigationObject
{
    public NavigationState GetState() => State;

    /// <summary>
    /// Ends as well when the object is destroyed while waiting; that is checked first, before its
    /// state is read.
    /// </summary>
    public IEnumerator WaitLoading()
    {
        while (this.Exists() && State is (NavigationState.PREVIOUS_LOAD or NavigationState.LOADING)) yield return null;
    }

    public IEnumerator WaitOpening()
    {
        while (this.Exists() && IsOpening()) yield return null;
    }
}

public partial class NavigationScene
{
    /// <summary>
    /// A name is listed once, however often it is registered.
    /// </summary>
    protected void RegistAdditiveScene(string name)
    {
        if (!AdditiveSceneNames.Contains(name)) AdditiveSceneNames.Add(name);
    }

    protected void RegistAdditiveScene<T>() where T : NavigationScene => RegistAdditiveScene(typeof(T).Name);
}

internal partial class NavigationViews<TView>
{
    /// <summary>
    /// The list itself and not a copy, so later changes show in it.
    /// </summary>
    public IReadOnlyList<TView> Cache => cache;
}

public partial class NavigationWindow
{
    /// <summary>
    /// Does nothing for an active window; the parameter is then ignored.
    /// </summary>
    public void GoTo(WindowParameter? parameter = null)
    {
        if (!IsActive) NavigationHelper.GoToWindow(this, parameter);
    }
}

public partial class NavigationHelper
{
    public static void GoToScene(Type type, SceneParameter? parameter = null)
    {
        // Go receives just a name, so a wrong type has to be caught here. The generic form has its
        // constraint for that.
        if (!typeof(NavigationScene).IsAssignableFrom(type)) throw new InvalidOperationException($"{type} is no scene.");
        Go(type.Name, parameter);
    }
}
