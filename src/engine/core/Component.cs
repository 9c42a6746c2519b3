using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

[Flags]
internal enum Hook
{
    None = 0,
    Started = 1, Frame = 2, AfterFrame = 4, Step = 8,
    Paused = 16, Focused = 32, Quitting = 64,
    Contact = 128, Visibility = 256, Animate = 512, Hold = 1024, Bump = 2048, Touch = 16384,

    /// <summary>Not a hook: the component takes part in drawing.</summary>
    Drawn = 4096,

    /// <summary>Not a hook: others look for the one component of its kind.</summary>
    Single = 8192,
}

/// <summary>Marks a singleton component, so that failed searches for it can be cached.</summary>
public interface ISingle
{
    /// <summary>Called when it is destroyed. A reference kept after that would keep its whole scene in memory.</summary>
    void Forget();
}

/// <summary>A part of a scene object. Override the hooks you need; the others cost nothing.</summary>
public abstract class Component : EngineObject
{
    private static readonly ConcurrentDictionary<Type, Hook> hooksOfTypes = new();

    private readonly Hook hooks;
    private bool enabled = true;

    protected Component() => hooks = HooksOf(GetType());

    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public override string Name { get => SceneObject.Name; set => SceneObject.Name = value; }

    internal bool IsCreated { get; set; }

    /// <summary>Between the enabled and the disabled hook.</summary>
    internal bool IsLive { get; set; }
    internal bool IsStarted { get; set; }
    internal Routine? FirstRoutine { get; set; }

    /// <summary>Its places in the <see cref="HookLists"/>; -1 where it is in none.</summary>
    internal int FrameSlot = -1, AnimateSlot = -1, AfterFrameSlot = -1, StepSlot = -1;

    /// <summary>The component's own switch, apart from its object's.</summary>
    [Authored]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (SceneObject is { ActiveInHierarchy: true }) SceneObject.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && SceneObject.ActiveInHierarchy;

    /// <summary>Called once, when its object first becomes active.</summary>
    protected internal virtual void Created() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Called once, before its first frame or physics step.</summary>
    protected internal virtual void Started() { }
    protected internal virtual void Frame() { }
    /// <summary>Called each frame after the routines, also in the frame in which it was enabled. For animators and tweens.</summary>
    protected internal virtual void Animate() { }
    protected internal virtual void AfterFrame() { }
    protected internal virtual void Step() { }
    protected internal virtual void ContactBegin(Contact contact) { }
    protected internal virtual void ContactStay(Contact contact) { }
    protected internal virtual void ContactEnd(Contact contact) { }
    /// <summary>Called in each physics step in which something solid is in the way of this object's moving body.</summary>
    protected internal virtual void Bumped(Contact contact) { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void Destroyed() { }
    /// <summary>A phone has put the game away, or fetched it back. No desktop does.</summary>
    protected internal virtual void Paused(bool paused) { }
    protected internal virtual void Focused(bool focused) { }
    protected internal virtual void Quitting() { }
    protected internal virtual void BecameVisible() { }
    protected internal virtual void BecameInvisible() { }

    // What fingers and keys do to the object, told to each of its components. Public, so that one component can pass it on to another.
    public virtual void OnHover(bool isOver) { }
    public virtual void OnPress(bool isDown) { }
    /// <summary>Called when the object was pressed and released without a drag.</summary>
    public virtual void OnClick() { }
    public virtual void OnDoubleClick() { }
    /// <summary>Called when a press has stayed in place for a while; no click follows.</summary>
    public virtual void OnHold() { }
    /// <summary>Called when the object gains or loses the keyboard focus.</summary>
    public virtual void OnSelect(bool isSelected) { }
    public virtual void OnDragStart() { }
    /// <summary>Movement of the finger in screen pixels since the last call.</summary>
    public virtual void OnDrag(Vector2 delta) { }
    public virtual void OnDragEnd() { }
    public virtual void OnDrop(SceneObject dragged) { }
    public virtual void OnScroll(float delta) { }
    /// <summary>Nobody overrides it at present.</summary>
    public virtual void OnTooltip(bool isShown) { }
    public virtual void OnKey(Key key) { }
    public virtual void OnInput(string text) { }

    internal bool Has(Hook hook) => (hooks & hook) != 0;

    internal override void End() => SceneObject.End(this);

    internal void Gone()
    {
        if (IsGone) return;
        IsGone = true;
        if (IsCreated) World.Guard(Destroyed);
        if (Has(Hook.Single)) ((ISingle)this).Forget();
    }

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);
    public T? GetComponentInParent<T>() where T : class => SceneObject.GetComponentInParent<T>();
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Starts a routine that lives as long as this component's object is active. Its first step runs inside this call.</summary>
    public Routine StartRoutine(IEnumerator steps, string? name = null) => World.Current.Routines.Start(this, steps, name);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops the routines of this component that were started under the name.</summary>
    public void StopRoutine(string name)
    {
        for (var routine = FirstRoutine; routine is not null;)
        {
            var next = routine.NextOfOwner;
            if (routine.Name == name) routine.Stop();
            routine = next;
        }
    }

    /// <summary>Whether a routine of this component that was started under the name still runs.</summary>
    public bool IsRunning(string name)
    {
        for (var routine = FirstRoutine; routine is not null; routine = routine.NextOfOwner)
            if (routine.Name == name) return true;
        return false;
    }

    public void StopAllRoutines()
    {
        while (FirstRoutine is { } routine) routine.Stop();
    }

    /// <summary>Runs a method on every component of this object that has it among its callable ones.</summary>
    public void Send(string method, object? argument = null) => SceneObject.Send(method, argument);

    private static Hook HooksOf(Type type) => hooksOfTypes.GetOrAdd(type, static type =>
    {
        if (type == typeof(Component)) return Hook.None;
        var found = HooksOf(type.BaseType!);
        if (type.IsAssignableTo(typeof(IDrawn))) found |= Hook.Drawn;
        if (type.IsAssignableTo(typeof(ISingle))) found |= Hook.Single;
        foreach (var method in type.GetMethods(
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (method.IsVirtual && method.GetBaseDefinition().DeclaringType == typeof(Component)) found |= HookOf(method.Name);
        return found;
    });

    private static Hook HookOf(string method) => method switch
    {
        nameof(Started) => Hook.Started,
        nameof(Frame) => Hook.Frame,
        nameof(Animate) => Hook.Animate,
        nameof(AfterFrame) => Hook.AfterFrame,
        nameof(Step) => Hook.Step,
        nameof(Paused) => Hook.Paused,
        nameof(Focused) => Hook.Focused,
        nameof(Quitting) => Hook.Quitting,
        nameof(ContactBegin) or nameof(ContactStay) or nameof(ContactEnd) => Hook.Contact,
        nameof(Bumped) => Hook.Bump,
        nameof(OnHold) => Hook.Hold,
        nameof(OnPress) or nameof(OnClick) or nameof(OnDoubleClick) => Hook.Touch,
        nameof(BecameVisible) or nameof(BecameInvisible) => Hook.Visibility,
        _ => Hook.None,
    };
}
