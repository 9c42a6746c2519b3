namespace ONYR.Engine;

/// <summary>Which clock an animator goes by. One that switches hits goes by the physics steps, so that no slow frame skips a hit.</summary>
public enum AnimatorClock { Normal, Physics, Unscaled }

/// <summary>
/// Plays the states of a controller on its object and what is below. A state that code or a parameter asks for
/// is current after the next update; a hidden animator forgets its state and starts anew when it is shown.
/// </summary>
public sealed class Animator : Component, IAuthoredCheck
{
    private readonly Dictionary<string, int> values = [];
    private AnimatorController? controller;
    private AnimatorRun[]? runs;
    private ClipBindings? bindings;

    [Authored]
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            controller = value;
            runs = null;
            values.Clear();
        }
    }

    /// <summary>1 is as authored, 0 holds the pose.</summary>
    [Authored] public float Speed { get; set; } = 1;
    [Authored] public AnimatorClock Clock { get; set; }

    /// <summary>The parameters in the order in which the controller lists them.</summary>
    public IReadOnlyList<AnimatorParameter> Parameters => controller?.Parameters ?? [];
    public int LayerCount => Runs.Length;

    /// <summary>One for each layer. They are made when they are first needed, and the parameters get their values with them.</summary>
    private AnimatorRun[] Runs
    {
        get
        {
            if (runs is not null) return runs;
            bindings ??= new(SceneObject);
            ResetParameters();
            return runs = [.. (controller?.Layers ?? []).Select(layer => new AnimatorRun(this, layer, bindings))];
        }
    }

    /// <summary>Requests a state by name. An unknown state counts as finished at once.</summary>
    public void Play(string state) =>
        Play(Math.Max(0, Array.FindIndex(controller?.Layers ?? [], layer => layer.Find(state) is not null)), state, 0);

    private void Play(int layer, string state, float normalisedTime)
    {
        if (layer < Runs.Length) Runs[layer].Want(state, normalisedTime);
    }

    /// <summary>Restarts the current state at a normalised time, from 0 to 1.</summary>
    public void PlayCurrent(float normalisedTime = 0) => Play(0, Current().Name, normalisedTime);

    public AnimatorStateInfo Current(int layer = 0) => layer < Runs.Length ? Runs[layer].Info : new(new("", []), "", 0, 1, false);
    public Clip? CurrentClip(int layer = 0) => layer < Runs.Length ? Runs[layer].Clip : null;

    /// <summary>True between the request for a state and the update that enters it.</summary>
    public bool IsChanging => Runs is [{ IsChanging: true }, ..];

    public void SetTrigger(string name) => Set(name, 1);
    public void ResetTrigger(string name) => Set(name, 0);
    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);
    public void SetInt(string name, int value) => Set(name, value);
    public bool GetBool(string name) => GetInt(name) != 0;

    public int GetInt(string name)
    {
        _ = Runs;
        return values.GetValueOrDefault(name);
    }

    /// <summary>Restores all animated properties to their original values, and restarts the animator.</summary>
    public void Rebind()
    {
        bindings?.RestoreAll();
        Restart();
    }

    void IAuthoredCheck.Check(Action<string, string> tell)
    {
        foreach (var state in (controller?.Layers ?? []).SelectMany(layer => layer.States))
            foreach (var missing in state.Entering.Select(call => call.MissingOn(SceneObject)).OfType<string>()
                .Concat(state.Clip?.MissingOn(SceneObject) ?? []))
                tell(nameof(Controller), $"{state.Name}: {missing}");
    }

    protected internal override void OnDisabled()
    {
        if (!SceneObject.ActiveInHierarchy) Restart();
    }

    protected internal override void Step()
    {
        if (Clock == AnimatorClock.Physics) Advance();
    }

    protected internal override void Animate()
    {
        if (Clock != AnimatorClock.Physics) Advance();
    }

    private void Advance()
    {
        var seconds = Speed * (Clock == AnimatorClock.Unscaled ? Engine.Clock.UnscaledDelta : Engine.Clock.Delta);
        var playing = Runs;
        foreach (var run in playing)
        {
            run.Advance(seconds);
            if (runs != playing || !IsActiveAndEnabled) return;
        }
    }

    internal bool Allows(AnimatorTransition transition)
    {
        foreach (var condition in transition.Conditions)
            if (!condition.Holds(values.GetValueOrDefault(condition.Parameter))) return false;
        return true;
    }

    internal void UseTriggers(AnimatorTransition transition)
    {
        foreach (var condition in transition.Conditions) if (IsTrigger(condition.Parameter)) values[condition.Parameter] = 0;
    }

    internal bool HasTrigger(AnimatorTransition transition)
    {
        foreach (var condition in transition.Conditions) if (IsTrigger(condition.Parameter)) return true;
        return false;
    }

    private bool IsTrigger(string name)
    {
        foreach (var parameter in controller!.Parameters) if (parameter.Name == name) return parameter.Kind == ParameterKind.Trigger;
        return false;
    }

    /// <summary>What the controller does not have is left alone: one script may drive several of them.</summary>
    private void Set(string name, int value)
    {
        _ = Runs;
        if (values.ContainsKey(name)) values[name] = value;
    }

    private void Restart()
    {
        foreach (var run in runs ?? []) run.Forget();
        ResetParameters();
    }

    private void ResetParameters()
    {
        foreach (var parameter in controller?.Parameters ?? []) values[parameter.Name] = parameter.Start;
    }
}
