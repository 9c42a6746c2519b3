namespace Engine.Extensions;

/// <summary>The four moments of a change at which the rest of the game takes part, for fades and loading windows.</summary>
internal sealed class NavigationHooks<TParameter> where TParameter : class
{
    public Func<TParameter?, Task?>? Activating, Loading, Loaded, Activated;
}

internal static class NavigationSteps
{
    /// <summary>Runs every handler; the last one's task is the step's work.</summary>
    public static Task Call<TParameter>(this Func<TParameter?, Task?>? hook, TParameter? parameter) where TParameter : class =>
        hook?.Invoke(parameter) ?? Task.Empty();

    /// <summary>One frame, in which the components of what was just made or shown start, before its hooks use them.</summary>
    public static IEnumerator LetStart()
    {
        yield return null;
    }

    /// <summary>A change that fails can't reach the steps that uncover the screen: they run afterwards.</summary>
    public static Task UncoverAfterFailure<TParameter>(this Task change, NavigationHooks<TParameter> hooks, TParameter? parameter)
        where TParameter : class =>
        change.OnComplete(ended =>
        {
            if (ended.IsFaulted) NavigationHelper.Instance.StartRoutine(
                hooks.Loaded.Call(parameter).ContinueWithTask(() => hooks.Activated.Call(parameter)));
        });

    /// <summary>Sets the view's state, then lets it do what belongs to it. Nothing happens without a view.</summary>
    public static Task To<T>(this T? view, NavigationState state, Func<T, Task>? work = null) where T : NavigationObject
    {
        if (!view.Exists()) return Task.Empty();
        view.State = state;
        return view.Do(work);
    }

    public static Task Do<T>(this T? view, Func<T, Task>? work) where T : NavigationObject =>
        work is null || !view.Exists() ? Task.Empty() : work(view);

    /// <summary>
    /// The same for a view on its way in. All is called off when the view is taken away meanwhile, as by a new day, or by a change of
    /// scenes that new content forces: the work would go on with what is gone.
    /// </summary>
    public static Task Bring<T>(this T? view, NavigationState state, Func<T, Task> work) where T : NavigationObject
    {
        if (!view.Exists()) return Task.Empty();
        if (!view.IsActive) throw TakenAway(view);
        var task = view.To(state, work);
        return task.IsDone ? task : new Task(WhileThere(view, task));
    }

    private static IEnumerator WhileThere(NavigationObject view, Task work)
    {
        try
        {
            while (work.Advance())
            {
                yield return work.Current;
                if (!view.Exists() || view.State == NavigationState.INACTIVE) throw TakenAway(view);
            }
        }
        finally { work.Dispose(); }
        if (work.Error is { } error) throw error;
    }

    private static OperationCanceledException TakenAway(NavigationObject view) => new($"{view} was taken away while it opened.");
}
