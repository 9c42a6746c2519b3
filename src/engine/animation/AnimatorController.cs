namespace ONYR.Engine;

public enum ParameterKind { Bool, Int, Trigger }

/// <summary>A value that code sets and transitions look at. A trigger is off again once a transition has used it.</summary>
public sealed record AnimatorParameter(string Name, ParameterKind Kind, int Start = 0);

public enum Comparison { Equal, NotEqual, Less, Greater }

/// <summary>What a parameter must be for a transition.</summary>
public sealed record AnimatorCondition(string Parameter, Comparison Comparison, int Value)
{
    public bool Holds(int value) => Comparison switch
    {
        Comparison.Equal => value == Value,
        Comparison.NotEqual => value != Value,
        Comparison.Less => value < Value,
        _ => value > Value,
    };
}

/// <summary>The way to another state: when all conditions hold, and not before the current one has come that far.</summary>
public sealed record AnimatorTransition(string To, AnimatorCondition[] Conditions, float After = 0);

/// <summary>A clip under a name. A state without one keeps the pose that it finds.</summary>
public sealed record AnimatorState(string Name, Clip? Clip = null, float Speed = 1)
{
    /// <summary>Looked at in their order, after those from any state.</summary>
    public AnimatorTransition[] Transitions { get; init; } = [];

    /// <summary>Calls on entering the state, once however often its clip repeats.</summary>
    public ClipEvent[] Entering { get; init; } = [];
}

/// <summary>States of which one is current at a time. The first is the one to start with.</summary>
public sealed record AnimatorLayer(string Name, AnimatorState[] States)
{
    /// <summary>Open in every state. Into the current one again leads only a trigger.</summary>
    public AnimatorTransition[] FromAny { get; init; } = [];

    /// <summary>By name, with or without the layer's in front: "Base Layer.PLAY".</summary>
    public AnimatorState? Find(string name)
    {
        foreach (var state in States) if (Is(state.Name, name)) return state;
        return null;
    }

    internal bool Is(string state, string name) =>
        name == state || name.Length == Name.Length + 1 + state.Length && name[Name.Length] == '.' && name.StartsWith(Name, StringComparison.Ordinal) && name.EndsWith(state, StringComparison.Ordinal);
}

/// <summary>What an animator can do: its parameters, and its states in layers that run side by side.</summary>
public sealed class AnimatorController : Asset, IWritten<AnimatorController>
{
    public const string BaseLayer = "Base Layer";

    public AnimatorParameter[] Parameters { get; init; } = [];
    public AnimatorLayer[] Layers { get; init; } = [];

    /// <summary>The clip that is called so, with or without the folders before its name.</summary>
    public Clip? FindClip(string name) => Clips.FirstOrDefault(clip => clip.Name == name || clip.Name.EndsWith("/" + name, StringComparison.Ordinal));

    public IEnumerable<Clip> Clips => Layers.SelectMany(layer => layer.States).Select(state => state.Clip).OfType<Clip>().Distinct();

    static AnimatorController IWritten<AnimatorController>.Read(Node node, ValueReader reader, string field) => new ControllerReader(reader, field).Read(node);
}
