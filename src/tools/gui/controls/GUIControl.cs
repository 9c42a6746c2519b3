namespace Engine.Extensions;

/// <summary>The engine's widgets behind one call of a GUI pass: a plain ground, and what the kind adds to it.</summary>
internal abstract class GUIControl
{
    protected const int Padding = 6;

    private bool wasUsed;

    public SceneObject Object { get; private set; } = null!;
    protected Box Ground { get; private set; } = null!;

    /// <summary>Objects are called like their kind and their number in it, so that a script can name them.</summary>
    public void Make(SceneObject parent, int number)
    {
        Object = Child(parent, GetType().Name["GUI".Length..] + number);
        Object.SetActive(false);
        Ground = Object.AddComponent<Box>();
        Build();
    }

    public virtual void SetDepth(int depth) => Ground.Depth = depth;

    public void Hide()
    {
        wasUsed = false;
        Object.SetActive(false);
    }

    /// <summary>Whether somebody has pressed, typed or dragged since the last pass.</summary>
    public bool TakeUse()
    {
        (var was, wasUsed) = (wasUsed, false);
        return was;
    }

    protected abstract void Build();
    protected void Use() => wasUsed = true;

    /// <summary>The rectangle counts from the top left, downwards.</summary>
    protected void Place(Rect rect)
    {
        Move(Object, new(rect.Centre.X, -rect.Centre.Y));
        Ground.SetSize(rect.Size);
    }

    protected static void Move(SceneObject thing, Vector2 to)
    {
        if (!Maths.Same(thing.Transform.LocalPosition, new Vector3(to, 0))) thing.Transform.LocalPosition = new(to, 0);
    }

    protected static SceneObject Child(SceneObject parent, string name) => new(name, parent) { Layer = parent.Layer };
}
