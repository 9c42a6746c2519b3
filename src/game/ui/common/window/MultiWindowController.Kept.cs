/*
 * Keeps one entry per window class, with the window and the parameter it is opened with, and runs
 * the steps of a window's life on several windows at once. The public chains choose the entries
 * and pass a step to Chain, which waits for the given task, drops windows that are gone and starts
 * the step on the rest together. Opening is load and then frame-in, closing is frame-out and then
 * unload. A null task counts as one that has ended, and the returned task can be given to the next
 * chain.
 */
namespace ONYR.UI.Common.Window;

/// <summary>
/// Drives several windows as one group, beside the navigator: <c>group.ChainWindowOpen&lt;A, B&gt;(null)</c>.
/// </summary>
public sealed partial class MultiWindowController : ComponentBase
{
    public sealed class WindowInformation
    {
        public NavigationWindow? window;
        public WindowParameter? parameter;
    }

    /// <summary>By the classes' short names.</summary>
    private readonly Dictionary<string, WindowInformation> windowList = [];

    /// <summary>
    /// An unknown class gets an empty entry that is stored and returned, so later callers receive
    /// the same object. Classes of the same name in different namespaces would share one.
    /// </summary>
    public WindowInformation GetInformation<T>() where T : NavigationWindow =>
        windowList.TryGetValue(typeof(T).Name, out var found) ? found : windowList[typeof(T).Name] = new();

    /// <summary>Looks for the window in the loaded scenes when none is known.</summary>
    public WindowInformation GetWindow<T>() where T : NavigationWindow
    {
        var information = GetInformation<T>();
        // Inactive windows count too, since unloading switches windows off. When nothing is found,
        // the entry stays without a window and the chains skip it.
        if (!information.window.Exists()) information.window = NavigationHelper.FindWindow<T>(includeInactive: true);
        return information;
    }

    public WindowInformation[] GetWindow<A, B>() where A : NavigationWindow where B : NavigationWindow => [GetWindow<A>(), GetWindow<B>()];

    public WindowInformation[] GetWindow<A, B, C>() where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        [.. GetWindow<A, B>(), GetWindow<C>()];

    public WindowInformation[] GetWindow<A, B, C, D>()
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        [.. GetWindow<A, B>(), .. GetWindow<C, D>()];

    public WindowParameter? GetParameter<T>() where T : NavigationWindow => GetInformation<T>().parameter;

    /// <summary>The parameter with which the window opens next, to be filled.</summary>
    public P? GetParameter<T, P>() where T : NavigationWindow where P : WindowParameter, new() =>
        (GetInformation<T>().parameter ??= new P()) as P;

    /// <summary>
    /// No window is left out for being inactive, because this step is what switches it on.
    /// </summary>
    public Task ChainWindowLoad(Task? task, params WindowInformation[] infos) => Chain(task, infos, isOpen: false, (window, with) =>
    {
        window.IsActive = true;
        return window.LoadWindowAsync(with);
    });

    public Task ChainWindowFrameIn(Task? task, params WindowInformation[] infos) =>
        Chain(task, infos, isOpen: false, (window, with) => window.FrameInWindowAsync(with));

    /// <summary>Without entries all that are known.</summary>
    public Task ChainWindowFrameOut(Task? task, params WindowInformation[] infos) =>
        Chain(task, AllOr(infos), isOpen: true, (window, with) => window.FrameOutWindowAsync(with));

    /// <summary>Without entries all that are known.</summary>
    public Task ChainWindowUnload(Task? task, params WindowInformation[] infos) =>
        Chain(task, AllOr(infos), isOpen: true, (window, with) => window.UnloadWindowAsync(with)).OnComplete(_ =>
        {
            // Comes after the unloading, and keeps the window out of later frame-outs and unloads
            // until it is switched on again.
            foreach (var information in Present(AllOr(infos))) information.window!.IsActive = false;
        });

    /// <summary>
    /// The same entries go to both steps, and the frame-in waits until all of them have loaded.
    /// </summary>
    public Task ChainWindowOpen(Task? task, params WindowInformation[] infos) => ChainWindowFrameIn(ChainWindowLoad(task, infos), infos);
    public Task ChainWindowClose(Task? task, params WindowInformation[] infos) =>
        ChainWindowUnload(ChainWindowFrameOut(task, infos), infos);

    /// <summary>
    /// Copies the entries known at this moment; classes added later are not in the array.
    /// </summary>
    private WindowInformation[] AllOr(WindowInformation[] infos) => infos.Length > 0 ? infos : [.. windowList.Values];

    private static IEnumerable<WindowInformation> Present(WindowInformation[] infos) =>
        infos.Where(information => information.window.Exists());

    /// <summary>Does the step with all windows side by side, when it is reached.</summary>
    private Task Chain(Task? task, WindowInformation[] infos, bool isOpen, Func<NavigationWindow, WindowParameter?, Task> step) =>
        (task ?? Task.Empty()).ContinueWithTask(() => WhenAllTask([.. Present(infos)
            .Where(information => !isOpen || information.window!.IsActive)
            .Select(information => step(information.window!, information.parameter))]));
}
