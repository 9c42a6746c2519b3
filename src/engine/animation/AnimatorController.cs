namespace ONYR.Engine;

public enum ParameterKind { Bool, Int, Trigger }

/// <summary>A parameter that code sets and transitions test. A trigger resets once a transition has used it.</summary>
public sealed record AnimatorParameter(string Name, ParameterKind Kind, int Start = 0);

public enum Comparison { Equal, NotEqual, Less, Greater }

/// <summary>A test of one parameter that a transition requires.</summary>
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

/// <summary>A transition, taken when all its conditions hold and the state has played for long enough.</summary>
/// <param name="After">Passes of the state's clip that must be over: 1 is its first end.</param>
public sealed record AnimatorTransition(string To, AnimatorCondition[] Conditions, float After = 0);

/// <summary>A named state with its clip. A state without a clip keeps the current pose.</summary>
public sealed record AnimatorState(string Name, Clip? Clip = null, float Speed = 1)
{
    /// <summary>The transitions out of this state, tested in order after the layer's <see cref="AnimatorLayer.FromAny"/>.</summary>
    public AnimatorTransition[] Transitions { get; init; } = [];

    /// <summary>Events raised once on entering the state, however often its clip loops.</summary>
    public ClipEvent[] Entering { get; init; } = [];
}

/// <summary>A state machine: one of its states is current at a time, and the first is the default.</summary>
public sealed record AnimatorLayer(string Name, AnimatorState[] States)
{
    /// <summary>Transitions that can be taken from any state. Only a trigger can re-enter the current state.</summary>
    public AnimatorTransition[] FromAny { get; init; } = [];

    /// <summary>Finds a state by its name, with or without the layer's prefix: "Base Layer.PLAY".</summary>
    public AnimatorState? Find(string name)
    {
        foreach (var state in States) if (Is(state.Name, name)) return state;
        return null;
    }

    internal bool Is(string state, string name) =>
        name == state || name.Length == Name.Length + 1 + state.Length && name[Name.Length] == '.'
            && name.StartsWith(Name) && name.EndsWith(state);
}

/// <summary>The definition of an animator: its parameters, and layers of states that run in parallel.</summary>
public sealed class AnimatorController : Asset, IWritten<AnimatorController>
{
    public const string BaseLayer = "Base Layer";

    public AnimatorParameter[] Parameters { get; init; } = [];
    public AnimatorLayer[] Layers { get; init; } = [];

    /// <summary>Finds a clip by its name, with or without its folders.</summary>
    public Clip? FindClip(string name) => Clips.FirstOrDefault(clip => clip.Name == name || clip.Name.EndsWith("/" + name));

    public IEnumerable<Clip> Clips => Layers.SelectMany(layer => layer.States).Select(state => state.Clip).OfType<Clip>().Distinct();

    static AnimatorController IWritten<AnimatorController>.Read(Node node, ValueReader reader, string field) =>
        new ControllerReader(reader, field).Read(node);
}
