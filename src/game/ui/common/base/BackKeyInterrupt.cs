namespace ONYR.UI.Common.Base;

/// <summary>
/// The say of an open view in what the back key does: true lets it, false forbids it. A view that is hidden,
/// that has a dialog in front of it, or whose target lies behind something else,
/// leaves the answer to the others.
/// </summary>
public sealed class BackKeyInterrupt(Component owner, Func<bool> answer, Func<SceneObject?>? target = null)
{
    /// <summary>Open windows that the navigator doesn't know of, such as a guide.</summary>
    private sealed class Unmanaged : HashSet<UnmanagedWindowBase>;

    /// <summary>Asks the view from now on, once however often it is added.</summary>
    public void Add()
    {
        Remove();
        NavigationHelper.OnBackKeyInterrupt += Answer;
        if (owner is UnmanagedWindowBase window) World.State<Unmanaged>().Add(window);
    }

    public void Remove()
    {
        NavigationHelper.OnBackKeyInterrupt -= Answer;
        World.State<Unmanaged>().RemoveWhere(window => window == owner || !window.Exists());
    }

    /// <summary>A scene or screen lies behind every open window; a window behind those above it that dim the screen.</summary>
    private static bool IsBehindWindow(Component view) => view is NavigationWindow
        ? NavigationHelper.OpenWindows.SkipWhile(window => window != view).Skip(1).Any(above => above is WindowBase { IsEnableBackgroundWindow: true })
        : view is NavigationObject && (NavigationHelper.OpenWindows.Any(window => window is not WindowBase { IsPartOfScreen: true })
            || World.State<Unmanaged>().Any(window => window.Exists() && window.IsWanted));

    private bool? Answer()
    {
        if (!owner.Exists() || !owner.SceneObject.ActiveInHierarchy || IsBehindWindow(owner)) return null;
        return target?.Invoke() is SceneObject touched && !CommonUI.CanCollidedObject(touched) ? null : answer();
    }
}
