using System.Threading;

namespace ONYR.Engine;

/// <summary>The fixed points of a frame at which parts of the engine do their work, in this order.</summary>
public enum FramePhase
{
    /// <summary>Touches, keys and window events become readable.</summary>
    Input,
    /// <summary>Inside each physics step, after the step hooks: bodies move.</summary>
    Movement,
    /// <summary>Inside each physics step, after movement: contacts are told.</summary>
    Contacts,
    /// <summary>After the routines, before the animators and tweens.</summary>
    Animation,
    Draw,
}

/// <summary>
/// One running game: its clock, scenes, routines and everything that changes at run time.
/// Several live side by side in one process, each entered by the thread that steps it.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic] private static World? running;
    private static readonly AsyncLocal<WeakReference<World>?> origin = new();
    private static int lastSlot = -1;

    private static class Slot<T> { public static readonly int Index = Interlocked.Increment(ref lastSlot); }

    private readonly List<Action>[] phases = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private readonly WeakReference<World> self;
    private object?[] states = new object?[64];

    /// <summary>Runs on the real time unless it is given a stepped one.</summary>
    public World(SteppedTime? time = null)
    {
        self = new(this);
        Clock = new(time ?? TimeProvider.System);
        Scenes = new Scenes(this);
        Hooks = new HookLists(Scenes);
        Routines = new RoutineRunner();
        Answers = new Answers(this);
    }

    /// <summary>The world that this thread is stepping.</summary>
    public static World Current => running ?? throw new InvalidOperationException("No world is running on this thread.");

    internal static World? Running => running;

    /// <summary>
    /// The world whose work started the calling worker thread. Held weakly: libraries' timers and connections, which stay for good,
    /// remember it too.
    /// </summary>
    internal static World? Origin => origin.Value?.TryGetTarget(out var world) == true ? world : null;

    public WorldClock Clock { get; }

    /// <summary>True when time passes only with frames: see <see cref="SteppedTime"/>.</summary>
    public bool IsStepped => Clock.Source is SteppedTime;

    /// <summary>How much to read side by side. In a stepped world the same on every machine, or no run would repeat there.</summary>
    public int Lanes => IsStepped ? 8 : Environment.ProcessorCount;

    public Scenes Scenes { get; }
    internal HookLists Hooks { get; }
    internal RoutineRunner Routines { get; }
    internal Answers Answers { get; }

    /// <summary>Every message of the log, on the game's thread.</summary>
    public event Action<LogMessage>? Logged;

    /// <summary>Asks the game to keep its own log on, which is off for players. Tests set it before the game starts.</summary>
    public bool WantsFullLog { get; init; }

    /// <summary>True once quitting was asked for; the window's loop then ends.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>The current world's one instance of T, created on first use. It takes the place of mutable static fields.</summary>
    public static T State<T>() where T : class, new() => Current.Get<T>();

    public T Get<T>() where T : class, new()
    {
        var slot = Slot<T>.Index;
        if (slot < states.Length && states[slot] is { } state) return (T)state;
        using var _ = Enter();
        var made = new T();
        Put(made);
        return made;
    }

    /// <summary>Sets the world's one object of type T, for those that need more than an empty constructor.</summary>
    public void Put<T>(T state) where T : class
    {
        var slot = Slot<T>.Index;
        if (slot >= states.Length) Array.Resize(ref states, Math.Max(slot + 1, states.Length * 2));
        states[slot] = state;
    }

    /// <summary>Makes this the calling thread's world until the result is disposed.</summary>
    public Entered Enter()
    {
        var before = new Entered(running, origin.Value);
        running = this;
        if (origin.Value != self) origin.Value = self;
        return before;
    }

    public readonly struct Entered(World? world, WeakReference<World>? origin) : IDisposable
    {
        public void Dispose()
        {
            running = world;
            if (World.origin.Value != origin) World.origin.Value = origin;
        }
    }

    /// <summary>Adds work at a fixed point of every frame.</summary>
    public void On(FramePhase phase, Action work) => phases[(int)phase].Add(work);

    /// <summary>
    /// Hands finished work of another thread to the game's thread, which runs it at the start of its next frame. While a routine waits for
    /// an answer, that may also be at the end of this one.
    /// </summary>
    public void Post(Action work) => Answers.Post(work);

    /// <summary>Steps one frame that lasts as long as the clock makes of <paramref name="realSeconds"/>.</summary>
    public void Frame(double realSeconds)
    {
        using var _ = Enter();
        Answers.BeginFrame();
        Clock.BeginFrame(realSeconds);
        Run(FramePhase.Input);
        Answers.Deliver();
        Scenes.RunLoads();
        Hooks.Start();
        Clock.RunSteps(stepPhysics ??= StepPhysics);
        Hooks.Start();
        Hooks.Frame();
        Routines.StepAll();
        Run(FramePhase.Animation);
        Hooks.Animate();
        Hooks.AfterFrame();
        Run(FramePhase.Draw);
        Routines.StepEndOfFrame();
        Scenes.DestroyMarked();
        Answers.EndFrame();
    }

    private Action? stepPhysics;

    private void StepPhysics()
    {
        Hooks.Step();
        Run(FramePhase.Movement);
        Run(FramePhase.Contacts);
    }

    private void Run(FramePhase phase)
    {
        var works = phases[(int)phase];
        for (var i = 0; i < works.Count; i++) Guard(works[i]);
    }

    /// <summary>Runs a hook or handler; what it throws goes to the log and stops there.</summary>
    internal static void Guard(Action work)
    {
        try { work(); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Guards hooks that run too often to make a delegate each time.</summary>
    internal static void Guard(Component component, Action<Component> hook)
    {
        try { hook(component); }
        catch (Exception e) { Log.Exception(e); }
    }

    internal void Report(LogMessage message) => Logged?.Invoke(message);

    public void Pause(bool paused) => Tell(component => component.Paused(paused), Hook.Paused);
    public void Focus(bool focused) => Tell(component => component.Focused(focused), Hook.Focused);

    /// <summary>Asked when the window's close button is pressed. Who answers false asks the user, and quits the world itself.</summary>
    public Func<bool>? MayQuit { get; set; }

    public void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        Tell(component => component.Quitting(), Hook.Quitting);
    }

    private void Tell(Action<Component> call, Hook hook)
    {
        using var _ = Enter();
        foreach (var component in Scenes.Find<Component>(includeInactive: false))
            if (component.Exists() && component.Has(hook)) Guard(() => call(component));
    }

    /// <summary>Ends the world: every object is destroyed, and states that need it are disposed.</summary>
    public void Dispose()
    {
        using var _ = Enter();
        Scenes.DestroyAll();
        foreach (var state in states) if (state is IDisposable disposable) Guard(disposable.Dispose);
        states = new object?[64];
    }
}
