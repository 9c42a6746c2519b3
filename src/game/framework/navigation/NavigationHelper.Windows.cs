namespace Engine.Extensions;

// Windows. Open ones stack up; several may open and close at once.
public sealed partial class NavigationHelper
{
    private static List<NavigationWindow> Stack => State.WindowStack;

    /// <summary>The lock that the window in front asked for.</summary>
    public static bool DisableWindowBackKey => Stack is [.., var front] && front.IsBackKeyDisabled;

    /// <summary>From the lowest to the one in front.</summary>
    public static IEnumerable<NavigationWindow> OpenWindows => Stack.Where(window => window.Exists() && window.IsActive);

    public static bool CanGoBackWindow()
    {
        // A window may be destroyed while it is open.
        Stack.RemoveAll(window => !window.Exists());
        return Stack is [.., { State: NavigationState.ACTIVE }];
    }

    public static T? FindWindow<T>(bool includeInactive = false) where T : NavigationWindow =>
        (T?)State.Windows.Find(typeof(T), includeInactive);

    public static T[] FindWindowAll<T>(bool includeInactive = false) where T : NavigationWindow =>
        [.. State.Windows.FindAll(typeof(T), includeInactive).Cast<T>()];

    public static NavigationWindow? ActivateWindow<T>() where T : NavigationWindow => State.Windows.Activate(typeof(T));

    public static bool CompareWindow<T>() where T : NavigationWindow =>
        FindWindow<T>(includeInactive: true) is T window && window.IsActive && window.GetType() == typeof(T);

    public static Routine GoToWindow(NavigationWindow? window, WindowParameter? parameter = null) =>
        Run(GoToWindowAsync(window, parameter));

    public static Routine GoToWindow<T>(WindowParameter? parameter = null) where T : NavigationWindow =>
        Run(GoToWindowAsync<T>(parameter));

    public static Task GoToWindowAsync(NavigationWindow? window, WindowParameter? parameter = null)
    {
        if (!window.Exists()) return Task.Empty();
        parameter ??= new WindowParameter();
        if (window.IsClosing()) return new Task(window.WaitClosing()).ContinueWithTask(() => GoToWindowAsync(window, parameter));
        // A second click: it is open already, or about to be.
        if (window.IsActive && window.State != NavigationState.INACTIVE) return Task.Empty();
        window.IsBackKeyDisabled = parameter.disableBackKey;
        return new WindowChange(window, parameter).Open(parameter.isPushHistory);
    }

    /// <summary>
    /// The task ends when the window is found or made; it opens on its own. When the player leaves the screen before it is open,
    /// it goes too.
    /// </summary>
    public static Task GoToWindowAsync<T>(WindowParameter? parameter = null) where T : NavigationWindow
    {
        parameter ??= new WindowParameter();
        var departures = State.Departures;
        return Look<T>(parameter, window =>
        {
            if (window.Exists()) window.Departures = departures;
            if (departures == State.Departures) GoToWindow(window, parameter);
            else if (window.Exists() && !Stack.Contains(window)) window.IsActive = false;
        });
    }

    /// <summary>What a screen was about to show when the player left it would lie over the next one.</summary>
    internal static void Depart()
    {
        foreach (var window in Stack.FindAll(window => window.Exists() && window.IsMoving && window.Departures == State.Departures))
            CloseWindow(window);
        State.Departures++;
    }

    /// <summary>Opens the window once nothing else opens, closes or changes.</summary>
    public static void GoToWindowWithWaitTransition<T>(WindowParameter? parameter = null) where T : NavigationWindow
    {
        State.IsWaitingToOpenWindow = true;
        NavigationWindow? found = null;
        Run(Look<T>(parameter, window => found = window)
            .ContinueWith(() => WaitWhile(() => IsExistTransitionObject() || State.IsChangeWindow))
            .OnEnd(() => State.IsWaitingToOpenWindow = false)
            .OnComplete(_ => GoToWindow(found, parameter)));
    }

    public static void CloseWindow(NavigationWindow? window, WindowParameter? parameter = null) => Run(CloseWindowAsync(window, parameter));

    public static void CloseWindow<T>(WindowParameter? parameter = null) where T : NavigationWindow => Run(CloseWindowAsync<T>(parameter));

    /// <summary>Closes the window when it is on the stack.</summary>
    public static Task CloseWindowAsync(NavigationWindow? window, WindowParameter? parameter = null) =>
        RemoveStackWindow(window) ? CloseWindowTask(window, parameter) : Task.Empty();

    /// <summary>Closes the shown window of the class, or all of them one after another, when they are on the stack.</summary>
    public static Task CloseWindowAsync<T>(WindowParameter? parameter = null, bool isAll = false) where T : NavigationWindow
    {
        if (!isAll) return CloseWindowAsync(FindWindow<T>(), parameter);
        var closing = Task.Empty();
        foreach (var window in FindWindowAll<T>())
            if (RemoveStackWindow(window)) closing = closing.ContinueWithTask(() => CloseWindowTask(window, parameter));
        return closing;
    }

    public static void GoBackWindow(WindowParameter? parameter = null) => Run(GoBackWindowAsync(parameter));

    /// <summary>Closes the top window.</summary>
    public static Task GoBackWindowAsync(WindowParameter? parameter = null)
    {
        if (Stack is not [.., var window]) return Task.Empty();
        Stack.RemoveAt(Stack.Count - 1);
        parameter ??= window.GoBackParameter;
        // The hooks are those of opening, and see by this that it is a way back.
        parameter.isPushHistory = false;
        return CloseWindowTask(window, parameter);
    }

    public static Routine GoBackMultiWindow(NavigationWindow window, WindowParameter? parameter = null) =>
        Run(GoBackMultiWindowAsync(window, parameter));

    /// <summary>Closes the window and all above it, side by side.</summary>
    public static Task GoBackMultiWindowAsync(NavigationWindow window, WindowParameter? parameter = null)
    {
        var place = Stack.LastIndexOf(window);
        if (place < 0) return Task.Empty();
        var closing = new List<Task>();
        while (Stack.Count > place) closing.Add(GoBackWindowAsync(parameter));
        return Instance.WhenAllTask(closing);
    }

    public static void AllWindowClose(WindowParameter? parameter = null)
    {
        while (Stack.Count > 0) GoBackWindow(parameter);
    }

    public static void ChangeWindow<T>(WindowParameter? backParameter = null, WindowParameter? toParameter = null)
        where T : NavigationWindow =>
        Run(ChangeWindowAsync<T>(backParameter, toParameter));

    /// <summary>
    /// Closes the top window, then opens another in its place, which is looked up first. Until then a second click counts no more: it
    /// would close the window below.
    /// </summary>
    public static Task ChangeWindowAsync<T>(WindowParameter? backParameter = null, WindowParameter? toParameter = null)
        where T : NavigationWindow
    {
        if (State.IsNextWindowLoading) return Task.Empty();
        State.IsChangeWindow = State.IsNextWindowLoading = true;
        NavigationWindow? found = null;
        return Look<T>(toParameter, window => found = window)
            .OnEnd(() => State.IsNextWindowLoading = false)
            .ContinueWithTask(() => GoBackWindowAsync(backParameter))
            .ContinueWithTask(() => GoToWindowAsync(found, toParameter))
            .OnEnd(() => State.IsChangeWindow = false);
    }

    /// <summary>Ends when no window of the class is shown and nothing is in transit.</summary>
    public static IEnumerator WaitCloseWindow<T>() where T : NavigationWindow
    {
        yield return WaitAllTransition();
        while (FindWindow<T>().Exists()) yield return null;
        yield return WaitAllTransition();
    }

    private static Task Look<T>(WindowParameter? parameter, Action<NavigationWindow?> found) where T : NavigationWindow =>
        State.Report(new Task(WindowLoaderAsync<T>(parameter, found)));

    internal static IEnumerator WindowLoaderAsync<T>(WindowParameter? parameter, Action<NavigationWindow?>? found)
        where T : NavigationWindow
    {
        // A second click while the window loads counts no more.
        if (found is null || !State.WindowSearches.Add(typeof(T))) yield break;
        NavigationWindow? window;
        try
        {
            window = FindWindow<T>(includeInactive: true);
            if (!window.Exists()) yield return State.Windows.Load(typeof(T), parameter?.loadSettingName, loaded => window = loaded);
            if (!window.Exists()) window = ActivateWindow<T>();
        }
        finally { State.WindowSearches.Remove(typeof(T)); }
        found(window);
    }

    private static IEnumerator WaitWhile(Func<bool> condition)
    {
        while (condition()) yield return null;
    }

    private static Task CloseWindowTask(NavigationWindow window, WindowParameter? parameter) => new WindowChange(window, parameter).Close();

    private static bool RemoveStackWindow([NotNullWhen(true)] NavigationWindow? window)
    {
        if (!window.Exists() || !Stack.Contains(window)) return false;
        if (Stack.IndexOf(window) != Stack.LastIndexOf(window)) throw new InvalidOperationException($"{window} is open twice.");
        return Stack.Remove(window);
    }
}
