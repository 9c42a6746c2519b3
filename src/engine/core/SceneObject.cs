namespace ONYR.Engine;

/// <summary>A thing in a scene: a name, a place, children in order, and the components that make it what it is.</summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    /// <summary>Makes an active object in the current scene, or below a parent.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name)
    {
        if (parent is not null) SetParent(parent, keepWorld: false);
        else EnterScene();
    }

    private SceneObject(string name)
    {
        Name = name;
        Transform = new Transform(this);
    }

    /// <summary>Makes an object outside of every scene. It and what is below it run no hooks until it is attached.</summary>
    public static SceneObject Detached(string name) => new(name);

    public int Layer { get; set; }
    public string Tag { get; set; } = "";
    public Transform Transform { get; }
    public SceneObject? Parent { get; private set; }
    public Scene? Scene { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own active flag, regardless of its ancestors.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True when the object is in a scene, and it and all its ancestors are active.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.Current.Scenes.Rearranged();
        }
    }

    private List<SceneObject>? Siblings => Parent is { } parent ? parent.children : Scene?.RootList;

    /// <summary>Shows or hides the object. The hooks of everything this switches run inside the call.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsGone) return;
        ActiveSelf = active;
        Settle();
    }

    /// <summary>Moves the object below another one, or to the root of the scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (IsGone || parent == Parent && (parent is not null || Scene is not null)) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{this} can't be put below itself.");
        var (position, rotation, scale) = keepWorld ? (Transform.Position, Transform.Rotation, Transform.WorldScale) : default;
        Leave();
        Parent = parent;
        if (parent is null) SetScene(World.Current.Scenes.Active);
        else SetScene(parent.Scene);
        Siblings?.Add(this);
        Transform.Invalidate();
        if (keepWorld)
        {
            Transform.Rotation = rotation;
            Transform.WorldScale = scale;
            Transform.Position = position;
        }
        Settle();
    }

    internal void EnterScene()
    {
        if (Scene is not null || Parent is not null) return;
        SetScene(World.Current.Scenes.Active);
        Scene!.RootList.Add(this);
        Settle();
    }

    internal void MoveTo(Scene scene)
    {
        if (Scene == scene) return;
        Leave();
        Parent = null;
        SetScene(scene);
        scene.RootList.Add(this);
        Transform.Invalidate();
        Settle();
    }

    private void Leave()
    {
        if (ActiveInHierarchy) World.Current.Scenes.Rearranged();
        Siblings?.Remove(this);
    }

    private void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in children) child.SetScene(scene);
    }

    /// <summary>Brings what runs in line with what is switched on.</summary>
    private void Settle()
    {
        var active = ActiveSelf && Scene is not null && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy) return;
        if (active) Activate();
        else Deactivate();
    }

    private void Activate()
    {
        ActiveInHierarchy = true;
        for (var i = 0; i < components.Count; i++) Announce(components[i]);
        // Hooks may add, remove and switch anything: when the list moved under us, look again from the start.
        for (var i = 0; i < components.Count && ActiveInHierarchy; i++)
        {
            var component = components[i];
            if (Refresh(component) && !Holds(components, i, component)) i = -1;
        }
        for (var i = 0; i < children.Count && ActiveInHierarchy; i++)
        {
            if (children[i] is not { ActiveSelf: true, ActiveInHierarchy: false, IsGone: false } child) continue;
            child.Activate();
            if (!Holds(children, i, child)) i = -1;
        }
    }

    private void Deactivate()
    {
        ActiveInHierarchy = false;
        for (var i = 0; i < components.Count && !ActiveInHierarchy; i++)
        {
            var component = components[i];
            Refresh(component);
            component.StopAllRoutines();
            if (!Holds(components, i, component)) i = -1;
        }
        for (var i = 0; i < children.Count && !ActiveInHierarchy; i++)
        {
            if (children[i] is not { ActiveInHierarchy: true } child) continue;
            child.Deactivate();
            if (!Holds(children, i, child)) i = -1;
        }
    }

    private static bool Holds<T>(List<T> list, int index, T item) where T : class => index < list.Count && list[index] == item;

    /// <summary>Lets those look again who have found no such singleton.</summary>
    private static void Announce(Component component)
    {
        if (component.Has(Hook.Single)) World.Current.Scenes.SinglesVersion++;
    }

    /// <summary>Runs the created, enabled or disabled hook that a component's switches ask for. True when one ran.</summary>
    internal bool Refresh(Component component)
    {
        if (component.IsGone) return false;
        var wanted = ActiveInHierarchy && component.Enabled;
        if (ActiveInHierarchy && !component.IsCreated)
        {
            component.IsCreated = true;
            World.Guard(component, static c => c.Created());
            Refresh(component);
            return true;
        }
        if (component.IsLive == wanted) return false;
        component.IsLive = wanted;
        var hooks = World.Current.Hooks;
        if (wanted)
        {
            hooks.Add(component);
            World.Guard(component, static c => c.OnEnabled());
        }
        else
        {
            hooks.Remove(component);
            World.Guard(component, static c => c.OnDisabled());
        }
        return true;
    }

    /// <summary>Keeps the object, with all below it, when another scene is loaded.</summary>
    public void Keep() => MoveTo(World.Current.Scenes.Kept);

    internal void End(Component component)
    {
        if (component.IsLive)
        {
            component.IsLive = false;
            World.Current.Hooks.Remove(component);
            World.Guard(component, static c => c.OnDisabled());
        }
        component.StopAllRoutines();
        component.Gone();
        components.Remove(component);
    }

    internal override void End()
    {
        ActiveSelf = false;
        if (ActiveInHierarchy) Deactivate();
        Leave();
        Gone();
        Parent = null;
        Scene = null;
    }

    private void Gone()
    {
        if (IsGone) return;
        IsGone = true;
        foreach (var component in components.ToArray())
        {
            component.StopAllRoutines();
            component.Gone();
        }
        foreach (var child in children.ToArray())
        {
            child.Gone();
            // Whoever still knows a part of what is gone doesn't hold all of it.
            child.Parent = null;
        }
    }
}
