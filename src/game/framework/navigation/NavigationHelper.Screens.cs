/*
 * Changes screens and keeps the history in the shared Navigator. The ways forward lead through
 * LockAndGo, which sets the back key's lock, to GoToScreenAsync, which may push the current screen
 * and then starts a ScreenChange. The way back pops the last entry and starts its change without a
 * push. Methods without Async run the task themselves; the others return it to the caller.
 * ScreenLoaderAsync finds a screen or loads it.
 */
namespace Engine.Extensions;

// Screens, with the history by which the player finds back.
public sealed partial class NavigationHelper
{
    /// <summary>The lock that the last change to a screen asked for.</summary>
    public static bool DisableScreenBackKey => State.DisableScreenBackKey;

    public static NavigationScreen? GetCurrentScreen() => FindObject<NavigationScreen>();

    /// <summary>
    /// The class must be the same; a screen derived from it doesn't count.
    /// </summary>
    public static bool CompareScreen(Type type) => GetCurrentScreen() is NavigationScreen current && current.GetType() == type;

    public static bool CompareScreen<T>() where T : NavigationScreen => CompareScreen(typeof(T));

    /// <summary>
    /// A screen that is still loading or opening is not ACTIVE, so there is no going back until it
    /// is done.
    /// </summary>
    public static bool CanGoBackScreen() =>
        State.ScreenHistory.Count > 0 && GetCurrentScreen() is NavigationScreen { State: NavigationState.ACTIVE };

    public static void ClearScreenHistory() => State.ScreenHistory.Clear();

    public static void GoToScreen(Type type, ScreenParameter? parameter = null) => Run(LockAndGo(type, parameter));

    public static void GoToScreen<T>(ScreenParameter? parameter = null) where T : NavigationScreen => GoToScreen(typeof(T), parameter);

    /// <summary>
    /// The lock and the history change at the call, before the returned task is run.
    /// </summary>
    public static Task GoToScreenAsync<T>(ScreenParameter? parameter = null) where T : NavigationScreen => LockAndGo(typeof(T), parameter);

    private static Task LockAndGo(Type type, ScreenParameter? parameter)
    {
        // Has to come before GoToScreenAsync, which pushes no history for a null parameter.
        parameter ??= new ScreenParameter();
        State.DisableScreenBackKey = parameter.disableBackKey;
        return GoToScreenAsync(type, parameter);
    }

    /// <summary>Leaves the back key's lock as it is.</summary>
    public static Task GoToScreenAsync(Type type, ScreenParameter? parameter)
    {
        // Read before the change, while the screen to return to is still the current one. A null
        // parameter leaves no entry.
        if (parameter is { isPushHistory: true } && GetCurrentScreen() is NavigationScreen current)
            State.ScreenHistory.Push((current.GetType(), current.GoBackParameter));
        return new ScreenChange(type, parameter).Go();
    }

    /// <summary>Starts over: no way back, no open windows.</summary>
    public static void GoToScreenWithCleanCache<T>(ScreenParameter? parameter = null) where T : NavigationScreen =>
        Run(GoToScreenWithClearCacheAsync<T>(parameter));

    public static Task GoToScreenWithClearCacheAsync<T>(ScreenParameter? parameter = null) where T : NavigationScreen
    {
        parameter ??= new ScreenParameter();
        // Without this the screen being left would be pushed onto the history that is about to be
        // emptied. It also changes the caller's own parameter.
        parameter.isPushHistory = false;
        ClearScreenHistory();
        // The windows close in routines of their own; the change of screen doesn't wait for them.
        AllWindowClose();
        return GoToScreenAsync<T>(parameter);
    }

    public static void GoBackScreen(ScreenParameter? parameter = null) => Run(GoBackScreenAsync(parameter));

    /// <summary>Opens the screen that was left last, with the parameter that it asked for.</summary>
    public static Task GoBackScreenAsync(ScreenParameter? parameter = null)
    {
        // The entry is gone from the call on. After A, B and C the history holds A and B: this
        // takes B and leaves A. With an empty history nothing happens.
        if (!State.ScreenHistory.TryPop(out var last)) return Task.Empty();
        parameter ??= last.GoBackParameter;
        // A push here would make the next step back return to the screen just left.
        parameter.isPushHistory = false;
        return new ScreenChange(last.Type, parameter).Go();
    }

    /// <summary>Finds the screen and shows it, or a copy from the load settings' lists.</summary>
    public static NavigationScreen? ActivateScreen(Type? type) => type is null ? null : State.Screens.Activate(type);

    /// <summary>
    /// Loads the screen if there is none yet, and doesn't show it or report it.
    /// </summary>
    public static IEnumerator PreloadScreen(Type type) => ScreenLoaderAsync(type, parameter: null, found: null);

    internal static IEnumerator ScreenLoaderAsync(Type type, ScreenParameter? parameter, Action<NavigationScreen?>? found)
    {
        // Hidden screens count too, so one that exists already is reused and not loaded again.
        var screen = State.Screens.Find(type, includeInactive: true);
        if (!screen.Exists()) yield return State.Screens.Load(type, parameter?.loadSettingName, loaded => screen = loaded);
        // Called even when loading brought nothing, so the receiver must expect null.
        found?.Invoke(screen);
    }
}
