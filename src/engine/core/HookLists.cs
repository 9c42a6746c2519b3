namespace ONYR.Engine;

/// <summary>
/// Calls the per-frame hooks in order of activation. What is switched off meanwhile is skipped, what is new waits for the next pass.
/// But what an animation brings on is animated still in the same frame, or players would see it as it lies in its template.
/// </summary>
internal sealed class HookLists(Scenes scenes)
{
    private readonly HookList frame = new(static c => c.Frame(), static c => ref c.FrameSlot);
    private readonly HookList animate = new(static c => c.Animate(), static c => ref c.AnimateSlot, isForScreen: true);
    private readonly HookList afterFrame = new(static c => c.AfterFrame(), static c => ref c.AfterFrameSlot);
    private readonly HookList step = new(static c => c.Step(), static c => ref c.StepSlot);
    private readonly Queue<Component> toStart = new();

    public void Add(Component component)
    {
        if (!component.IsStarted) toStart.Enqueue(component);
        if (component.Has(Hook.Frame)) frame.Add(component);
        if (component.Has(Hook.Animate)) animate.Add(component);
        if (component.Has(Hook.AfterFrame)) afterFrame.Add(component);
        if (component.Has(Hook.Step)) step.Add(component);
        if (component.Has(Hook.Drawn)) scenes.Rearranged();
        if (!component.Has(Hook.Visibility)) return;
        // From the first that wants to be told on, the world watches what its cameras show.
        World.State<Visibility>();
        scenes.Rearranged();
    }

    public void Remove(Component component)
    {
        frame.Remove(component);
        animate.Remove(component);
        afterFrame.Remove(component);
        step.Remove(component);
        if (component.Has(Hook.Drawn)) scenes.Rearranged();
    }

    /// <summary>Runs the first-frame hooks that are due, also those of what they create.</summary>
    public void Start()
    {
        while (toStart.TryDequeue(out var component))
        {
            if (component.IsStarted || !component.IsLive) continue;
            component.IsStarted = true;
            if (component.Has(Hook.Started)) World.Guard(component, static c => c.Started());
        }
    }

    public void Frame() => frame.Run();
    public void Animate() => animate.Run();
    public void AfterFrame() => afterFrame.Run();
    public void Step() => step.Run();

    private delegate ref int SlotOf(Component component);

    private sealed class HookList(Action<Component> call, SlotOf slotOf, bool isForScreen = false)
    {
        private readonly List<Component?> components = [];
        private bool hasHoles;

        public void Add(Component component)
        {
            ref var slot = ref slotOf(component);
            if (slot >= 0) return;
            slot = components.Count;
            components.Add(component);
        }

        public void Remove(Component component)
        {
            ref var slot = ref slotOf(component);
            if (slot < 0) return;
            components[slot] = null;
            slot = -1;
            hasHoles = true;
        }

        public void Run()
        {
            var old = components.Count;
            Run(0, old);
            if (isForScreen) Run(old, components.Count);
            if (hasHoles) Compact();
        }

        private void Run(int from, int to)
        {
            for (var i = from; i < to; i++)
            {
                if (components[i] is not { } component || !isForScreen && !component.IsStarted) continue;
                try { call(component); }
                catch (Exception e) { Log.Exception(e, component.ToString()); }
            }
        }

        private void Compact()
        {
            var kept = 0;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is not { } component) continue;
                components[kept] = component;
                slotOf(component) = kept++;
            }
            components.RemoveRange(kept, components.Count - kept);
            hasHoles = false;
        }
    }
}
