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

    private sealed class Covers : HashSet<Component>;

    /// <summary>The view is no window but hides the screen like one, so the screen has no say meanwhile.</summary>
    public bool CoversScreens { get; init; }

    /// <summary>Windows that are part of a screen don't count.</summary>
    public static bool IsAnyWindowOpen => NavigationHelper.OpenWindows.Any(window => window is not WindowBase { IsPartOfScreen: true });

    /// <summary>Asks the view from now on, once however often it is added.</summary>
    public void Add()
    {
        Remove();
        NavigationHelper.OnBackKeyInterrupt += Answer;
        if (CoversScreens) World.State<Covers>().Add(owner);
        if (owner is UnmanagedWindowBase window) World.State<Unmanaged>().Add(window);
    }

    public void Remove()
    {
        NavigationHelper.OnBackKeyInterrupt -= Answer;
        World.State<Covers>().Remove(owner);
        World.State<Unmanaged>().RemoveWhere(window => window == owner || !window.Exists());
    }

    /// <summary>A scene or screen lies behind every open window; a window behind those above it.</summary>
    private static bool IsBehindWindow(Component view) => view is NavigationWindow
        ? NavigationHelper.OpenWindows.SkipWhile(window => window != view).Skip(1)
            .Any(above => above is not WindowBase { IsPartOfScreen: true })
        : view is NavigationObject && (IsAnyWindowOpen
            || World.State<Unmanaged>().Any(window => window.Exists() && window.IsWanted));

    private static bool IsCovered(Component view) =>
        World.State<Covers>().Count > 0 && view is NavigationObject and (not NavigationWindow or WindowBase { IsPartOfScreen: true });

    private bool? Answer()
    {
        if (!owner.Exists() || !owner.SceneObject.ActiveInHierarchy || IsBehindWindow(owner) || IsCovered(owner)) return null;
        return target?.Invoke() is SceneObject touched && !CommonUI.CanCollidedObject(touched) ? null : answer();
    }
}
