/*
 * Lets callers name one to four window classes where the chains otherwise take entries. Each
 * method resolves its classes with GetWindow, which finds or makes the entry of each class, and
 * hands the result to the chain of the same name that takes entries. The lookup happens at the
 * call, before the given task has ended, while the chain checks only when its step is reached
 * whether the windows exist. The state lives in the entries that GetWindow keeps, so calls that
 * name the same class share a window and a parameter.
 */
namespace ONYR.UI.Common.Window;

// The same chains for one to four windows, named by their classes.
public sealed partial class MultiWindowController
{
    /// <summary>
    /// The type argument cannot be inferred in the call inside, so that call binds to the overload
    /// with entries and not to this one again. The single entry becomes an array of one.
    /// </summary>
    public Task ChainWindowLoad<A>(Task? task) where A : NavigationWindow => ChainWindowLoad(task, GetWindow<A>());
    public Task ChainWindowLoad<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowLoad(task, GetWindow<A, B>());
    /// <summary>
    /// A window that is not found at the call is left out of the step, unless its entry gets a
    /// window before the task ends.
    /// </summary>
    public Task ChainWindowLoad<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowLoad(task, GetWindow<A, B, C>());
    public Task ChainWindowLoad<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowLoad(task, GetWindow<A, B, C, D>());

    /// <summary>
    /// Frame-in does not switch a window on; loading does that, so it has to come first.
    /// </summary>
    public Task ChainWindowFrameIn<A>(Task? task) where A : NavigationWindow => ChainWindowFrameIn(task, GetWindow<A>());
    public Task ChainWindowFrameIn<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowFrameIn(task, GetWindow<A, B>());
    public Task ChainWindowFrameIn<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowFrameIn(task, GetWindow<A, B, C>());
    public Task ChainWindowFrameIn<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowFrameIn(task, GetWindow<A, B, C, D>());

    /// <summary>
    /// Naming a class limits the step: even when its window is missing the array has one entry, so
    /// the chain does not fall back to all known windows.
    /// </summary>
    public Task ChainWindowFrameOut<A>(Task? task) where A : NavigationWindow => ChainWindowFrameOut(task, GetWindow<A>());
    public Task ChainWindowFrameOut<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowFrameOut(task, GetWindow<A, B>());
    public Task ChainWindowFrameOut<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowFrameOut(task, GetWindow<A, B, C>());
    public Task ChainWindowFrameOut<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowFrameOut(task, GetWindow<A, B, C, D>());

    /// <summary>
    /// Windows that are inactive when the step is reached are passed over, and the named ones are
    /// switched off after the unloading.
    /// </summary>
    public Task ChainWindowUnload<A>(Task? task) where A : NavigationWindow => ChainWindowUnload(task, GetWindow<A>());
    public Task ChainWindowUnload<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowUnload(task, GetWindow<A, B>());
    public Task ChainWindowUnload<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowUnload(task, GetWindow<A, B, C>());
    public Task ChainWindowUnload<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowUnload(task, GetWindow<A, B, C, D>());

    public Task ChainWindowOpen<A>(Task? task) where A : NavigationWindow => ChainWindowOpen(task, GetWindow<A>());
    public Task ChainWindowOpen<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowOpen(task, GetWindow<A, B>());
    /// <summary>
    /// With A, B and C, all three load side by side first, and then all three frame in.
    /// </summary>
    public Task ChainWindowOpen<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowOpen(task, GetWindow<A, B, C>());
    public Task ChainWindowOpen<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowOpen(task, GetWindow<A, B, C, D>());

    public Task ChainWindowClose<A>(Task? task) where A : NavigationWindow => ChainWindowClose(task, GetWindow<A>());
    public Task ChainWindowClose<A, B>(Task? task)
        where A : NavigationWindow where B : NavigationWindow =>
        ChainWindowClose(task, GetWindow<A, B>());
    /// <summary>
    /// The frame-outs of all three come before the first unload.
    /// </summary>
    public Task ChainWindowClose<A, B, C>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow =>
        ChainWindowClose(task, GetWindow<A, B, C>());
    public Task ChainWindowClose<A, B, C, D>(Task? task)
        where A : NavigationWindow where B : NavigationWindow where C : NavigationWindow where D : NavigationWindow =>
        ChainWindowClose(task, GetWindow<A, B, C, D>());
}
