namespace Engine.Extensions;

/// <summary>
/// The widgets of one renderer or scroll view. A pass takes them in the order of its calls, and hides those that are left.
/// </summary>
internal sealed class GUISurface(SceneObject root)
{
    private sealed class Pool
    {
        public readonly List<GUIControl> Controls = [];
        public int Taken;
    }

    private const int DepthsPerControl = 4;

    private readonly Dictionary<Type, Pool> pools = [];
    private int taken;

    public SceneObject Root => root;

    public void Begin()
    {
        taken = 0;
        foreach (var pool in pools.Values) pool.Taken = 0;
    }

    public T Take<T>() where T : GUIControl, new()
    {
        if (!pools.TryGetValue(typeof(T), out var pool)) pools[typeof(T)] = pool = new();
        if (pool.Taken == pool.Controls.Count)
        {
            var made = new T();
            made.Make(root, pool.Controls.Count + 1);
            pool.Controls.Add(made);
        }
        var control = pool.Controls[pool.Taken++];
        control.Object.SetActive(true);
        control.SetDepth(DepthsPerControl * taken++);
        return (T)control;
    }

    public void End()
    {
        foreach (var pool in pools.Values)
            for (var i = pool.Taken; i < pool.Controls.Count; i++) pool.Controls[i].Hide();
    }
}
