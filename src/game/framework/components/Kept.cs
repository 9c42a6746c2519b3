namespace Engine.Extensions;

public partial class ComponentBase
{
    /// <summary>Adds a component of the class that content calls so.</summary>
    public Component AddComponent(string typeName) =>
        SceneObject.AddComponent(
            TypeNames.Find(typeName, typeof(Component), out var problem) ?? throw new InvalidOperationException(problem));

    protected static R? DoEvent<A, B, R>(Func<A, B, R>? handler, A a, B b) => handler is null ? default : handler(a, b);

    protected static R? DoEvent<A, R>(Func<A, R>? handler, A a) => handler is null ? default : handler(a);

    protected static R? DoEvent<R>(Func<R>? handler) => handler is null ? default : handler();

    protected static void DoEvent<A, B>(Action<A, B>? handler, A a, B b) => handler?.Invoke(a, b);

    protected static void DoEvent<A>(Action<A>? handler, A a) => handler?.Invoke(a);

    public Camera? Camera => GetComponent<Camera>();
    public Renderer? Renderer => GetComponent<Renderer>();

    public void InvokeRepeating(Action method, float delay, float interval) =>
        StartRoutine(CallLater(method, delay, interval), CallName(method));

    public bool IsInvoking(Action method) => IsRunning(CallName(method));
    public T? GetComponentOfInterface<T>() where T : class => GetComponent<T>();

    /// <summary>Runs a callable method on every component of this object and of all below it.</summary>
    public void SendMessageToChildren(string methodName, bool includeInactive = false)
    {
        foreach (var component in GetComponentsInChildren<Component>(includeInactive))
            if (component.Exists() && Callables.Find(component.GetType(), methodName) is { ArgumentType: null } callable)
                callable.Call(component);
    }

    /// <summary>Looks the shaders of all that is drawn here and below up again by their names.</summary>
    public void ShaderFind() => ShaderFind(SceneObject);

    public static void ShaderFind(SceneObject root) => SceneObjectExtensions.FindShaders<Renderer>(root);
    public static T? FindObjectOfInterface<T>() where T : class => FindObject<T>();
    public static List<T> FindObjectsOfInterface<T>() where T : class => FindObjects<T>();

    /// <summary>Plays a single clip and waits until it has stopped.</summary>
    public IEnumerator PlayAnimationAsync(string animationName, ClipPlayer? animation = null)
    {
        if (!animation.Exists()) animation = GetComponent<ClipPlayer>();
        if (!animation.Exists())
        {
            yield return null;
            yield break;
        }
        yield return Wait.EndOfFrame;
        animation.Play(animationName);
        yield return Wait.EndOfFrame;
        while (animation.IsPlaying) yield return null;
    }
}

public partial class SingletonComponentBase<T>
{
    public static void DestroyInstance()
    {
        if (!Validation()) return;
        Instance.SceneObject.Destroy();
        World.State<Cache>().Found = null;
    }
}

public partial class SuspendHelder
{
    public void Suspend(int count)
    {
        for (; count > 0; count--) Suspend();
    }

    public bool IsSuspend() => count > 0 && !isSpecial;
    public int GetSuspendCount() => count;

    /// <summary>Until the special mode is disabled, suspend and resume only change the counter.</summary>
    public void EnableSpecial()
    {
        if (IsSuspend()) LetGo();
        isSpecial = true;
    }

    public void DisableSpecial()
    {
        isSpecial = false;
        if (count > 0) Hold();
    }
}
