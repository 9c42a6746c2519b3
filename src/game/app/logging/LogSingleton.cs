namespace ONYR.Libraries.Logging;

/// <summary>A component of which there is one. Another that is made later destroys its own object.</summary>
public abstract class LogSingleton<T> : ComponentBase where T : LogSingleton<T>
{
    private sealed class Living { public T? One; }

    public static T? Instance { get => World.State<Living>().One; set => World.State<Living>().One = value; }

    // Nobody overrides these hooks at present.

    /// <summary>Whether it outlives its scene.</summary>
    protected virtual bool IsDontDestroyOnLoad => false;

    protected virtual void AfterAwake() { }
    protected virtual void AfterDestroy() { }

    protected sealed override void Created()
    {
        if (Instance.Exists())
        {
            Debug.LogWarning($"Singleton {typeof(T).Name} is already exists. new gameObject was destroyed.");
            SceneObject.Destroy();
        }
        else
        {
            Instance = (T)this;
            if (IsDontDestroyOnLoad) SceneObject.Keep();
        }
        AfterAwake();
    }

    protected sealed override void Destroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
        AfterDestroy();
    }
}
