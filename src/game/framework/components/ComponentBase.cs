namespace Engine.Extensions;

/// <summary>
/// The base of the game's components: switches, routines by method, side-by-side runs, and short ways to find, copy and destroy.
/// </summary>
public abstract partial class ComponentBase : Component
{
    /// <summary>The object's own active flag; an inactive ancestor may still hide it.</summary>
    public virtual bool IsActive
    {
        get => SceneObject.ActiveSelf;
        set => SceneObject.SetActive(value);
    }

    public virtual bool IsEnabled
    {
        get => Enabled;
        set => Enabled = value;
    }

    /// <summary>Called when somebody has changed the component's values in the level editor.</summary>
    public virtual void ValuesChanged() { }

    protected static void DoEvent(Action? handler) => handler?.Invoke();

    /// <summary>Starts a routine method under its own name, by which it can be stopped.</summary>
    public Routine StartRoutine(Func<IEnumerator> method) => StartRoutine(method(), method.Method.Name);

    public void StopRoutine(Func<IEnumerator> method) => StopRoutine(method.Method.Name);

    /// <summary>Calls the method after a delay in scaled seconds. The call is dropped when the object is switched off meanwhile.</summary>
    public void Invoke(Action method, float delay) => StartRoutine(CallLater(method, delay, null), CallName(method));

    public void CancelInvoke(Action method) => StopRoutine(CallName(method));

    private static string CallName(Action method) => "call " + method.Method.Name;

    /// <summary>Calls once, or with an interval again and again.</summary>
    private static IEnumerator CallLater(Action method, float delay, float? interval)
    {
        yield return Wait.Seconds(delay);
        method();
        while (interval is { } seconds)
        {
            yield return Wait.Seconds(seconds);
            method();
        }
    }

    /// <summary>Runs the tasks side by side, each as a routine of this component, and ends when all have ended.</summary>
    public Task WhenAllTask(params IEnumerable<Task> tasks) => new(WhenAll(tasks));

    public IEnumerator WhenAll(params IEnumerable<Task> tasks) => RunAll([.. tasks]);

    private IEnumerator RunAll(Task[] tasks)
    {
        var errors = new List<Exception>();
        foreach (var task in tasks)
            task.OnComplete(ended =>
            {
                if (ended.Error is { } found) errors.AddRange(found.Exceptions);
            });
        var runs = Array.ConvertAll(tasks, task => StartRoutine(task));
        foreach (var run in runs) yield return run;
        foreach (var run in runs)
            if (run.State is RoutineState.Stopped or RoutineState.Refused) errors.Add(new TaskCanceledException($"{this} gave up a task."));
        if (errors.Count > 0) throw new AggregateException(errors);
    }

    protected static IEnumerator WaitForSeconds(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    /// <summary>
    /// Plays a state from its start and waits for its length, also while the game's time stands still: windows open over a paused fight.
    /// Without an animator it ends after a frame.
    /// </summary>
    public IEnumerator PlayAnimatorStateAsync(string stateName, Animator? animator = null)
    {
        if (!animator.Exists()) animator = GetComponent<Animator>();
        if (!animator.Exists())
        {
            yield return null;
            yield break;
        }
        animator.Clock = AnimatorClock.Unscaled;
        yield return Wait.EndOfFrame;
        animator.Play(stateName);
        // Until then the animator tells of the state before.
        yield return Wait.EndOfFrame;
        yield return Wait.UnscaledSeconds(animator.Current().Length);
    }

    public T AddComponent<T>() where T : Component, new() => SceneObject.AddComponent<T>();

    /// <summary>Destroys the component, or this object's own of the type when none is given.</summary>
    public void RemoveComponent<T>(T? component = null) where T : Component =>
        (component.Exists() ? component : GetComponent<T>()).Destroy();

    /// <summary>Instantiates a template at the origin of a parent.</summary>
    public static T Instantiate<T>(SceneObject template, SceneObject parent) where T : class => Util.Instantiate<T>(template, parent);

    public static SceneObject Instantiate(SceneObject source, Vector3 position, Quaternion? rotation = null) =>
        source.Instantiate(position, rotation ?? Quaternion.Identity);

    public static T Instantiate<T>(T source, Vector3 position, Quaternion? rotation = null) where T : Component =>
        (T)Instantiate(source.SceneObject, position, rotation).GetComponent(source.GetType())!;

    public static void Destroy(IEnumerable<EngineObject?> things, float delay = 0)
    {
        foreach (var thing in things.ToList()) thing.Destroy(delay);
    }

    public static void DestroyImmediate(IEnumerable<EngineObject?> things)
    {
        foreach (var thing in things.ToList()) thing.DestroyNow();
    }

    /// <summary>Destroys what came from a package. Assets that are read directly belong to the project and stay.</summary>
    public static void DestroyImmediateObject(EngineObject? thing)
    {
        if (!AssetBundleSetting.IsAssetBundleDirectAccess) thing.DestroyNow();
    }

    public static void DestroySceneObject(IEnumerable<Component> components, float delay = 0) =>
        Destroy(components.Select(component => component.SceneObject), delay);

    public static void DestroyImmediateSceneObject(IEnumerable<Component> components) =>
        DestroyImmediate(components.Select(component => component.SceneObject));

    /// <summary>Finds the first component of a class or interface on an active object.</summary>
    public static T? FindObject<T>() where T : class => World.Current.Scenes.FindFirst<T>();

    public static List<T> FindObjects<T>() where T : class => World.Current.Scenes.Find<T>();
}
