/*
 * Turns a written node into an AnimatorController. Read collects the parameters first, because
 * conditions may only name parameters that are already known, and then reads "states" and each
 * entry of "layers" as a layer. ReadLayer makes the states and sorts their ways out: "next"
 * belongs to the state itself, "when" to the layer's FromAny. Both go through ReadWays and
 * ReadCondition, which turn text into transitions. Mistakes go to the reader's Problems, and
 * reading goes on.
 */
namespace ONYR.Engine;

/// <summary>
/// Reads animator controllers as people write them: states with clips, and the ways between them.
/// <code>
/// parameters: { Move: bool, Kind: 0, Damage: trigger }
/// states:
///   wait: { clip: unit_wait, next: { move: Move and Kind = 2 } }
///   move: { clip: unit_move, speed: 1.5, calls: [OnMove], next: { wait: not Move } }
///   damage: { clip: unit_damage, when: Damage, next: wait }
/// layers: { Face: { smile: unit_smile } }
/// </code>
/// "when" leads there from any state; "next" without a condition goes on at the clip's end.
/// </summary>
internal sealed class ControllerReader(ValueReader reader, string field)
{
    /// <summary>
    /// "!=" must come before "=": split at "=", "Kind != 2" would leave the unknown name "Kind !".
    /// </summary>
    private static readonly (string Sign, Comparison Comparison)[] signs =
        [("!=", Comparison.NotEqual), ("=", Comparison.Equal), ("<", Comparison.Less), (">", Comparison.Greater)];

    private readonly List<AnimatorParameter> parameters = [];

    public AnimatorController Read(Node node)
    {
        foreach (var (name, value) in node.Entries ?? [])
            if (name is not ("parameters" or "states" or "layers")) Wrong(value, name, "A controller has parameters, states and layers.");
        // In a list there is only room for names, so its items are all triggers. The form with
        // entries gives each name a kind or a start value.
        foreach (var trigger in node["parameters"]?.Items ?? []) parameters.Add(new(trigger.Text ?? "", ParameterKind.Trigger));
        foreach (var (name, value) in node["parameters"]?.Entries ?? []) parameters.Add(ReadParameter(name, value));
        var layers = new List<AnimatorLayer>();
        // "states" must become the first layer: Animator.PlayCurrent acts on layer 0, and Current
        // and CurrentClip look there by default.
        if (node["states"] is { } states) layers.Add(ReadLayer(AnimatorController.BaseLayer, states));
        foreach (var (name, own) in node["layers"]?.Entries ?? []) layers.Add(ReadLayer(name, own));
        return new() { Parameters = [.. parameters], Layers = [.. layers] };
    }

    private AnimatorParameter ReadParameter(string name, Node value)
    {
        switch (value.Text)
        {
            case "trigger": return new(name, ParameterKind.Trigger);
            case "bool" or "false": return new(name, ParameterKind.Bool);
            case "true": return new(name, ParameterKind.Bool, 1);
            case "int": return new(name, ParameterKind.Int);
        }
        // A whole number makes an Int that starts with it: "Kind: 3" starts at 3. Text that can't
        // be read is reported, and the parameter starts at 0.
        if (!int.TryParse(value.Text, out var start))
            Wrong(value, name, $"\"{value}\" is neither trigger, bool, int nor a value.");
        return new(name, ParameterKind.Int, start);
    }

    private AnimatorLayer ReadLayer(string name, Node states)
    {
        var fromAny = new List<AnimatorTransition>();
        // The written order is kept because it has a meaning: AnimatorRun enters the first state
        // by default.
        var read = new List<AnimatorState>();
        foreach (var (state, node) in states.Entries ?? [])
        {
            foreach (var (key, value) in node.Entries ?? [])
                if (key is not ("clip" or "speed" or "calls" or "when" or "next"))
                    Wrong(value, $"{state}.{key}", "A state has clip, speed, calls, when and next.");
            // A state without entries is its clip alone, as in "smile: unit_smile". It then has
            // speed 1, no calls and no ways out.
            read.Add(new(state, ReadClip(node.Entries is null ? node : node["clip"], state),
                float.TryParse(node["speed"]?.Text, out var speed) ? speed : 1)
            {
                Entering = node["calls"] is { } calls ? [.. (calls.Items ?? [calls]).Select(call => ClipReader.ReadCall(call, 0))] : [],
                Transitions = [.. ReadNext(node["next"], state)],
            });
            // The state is its own target here. AnimatorRun tests these ways before the current
            // state's own, in the order in which the states are written.
            if (node["when"] is { } when) fromAny.AddRange(ReadWays(when, state, state));
        }
        var layer = new AnimatorLayer(name, [.. read]) { FromAny = [.. fromAny] };
        // This waits until all states are read, since "next" may name one that is written further
        // down. Targets of "when" need no check, as they are the states themselves.
        foreach (var state in read)
            foreach (var transition in state.Transitions)
                if (layer.Find(transition.To) is null)
                    Wrong(states[state.Name]!, $"{state.Name}.next", $"There is no state \"{transition.To}\".");
        return layer;
    }

    /// <summary>A clip that is written in its place is called like its state.</summary>
    private Clip? ReadClip(Node? node, string state)
    {
        // Null gives a state without a clip, which keeps the pose.
        if (node is null or { IsEmpty: true } || !reader.TryRead(node, typeof(Clip), $"{field}.{state}", out var read)
            || read is not Clip clip) return null;
        if (clip.Name.Length == 0) clip.Name = state;
        return clip;
    }

    /// <summary>
    /// "next: wait" has no conditions and is due after one pass of the clip. With entries, each key
    /// is a target and its value the conditions, and their order is the order of testing.
    /// </summary>
    private IEnumerable<AnimatorTransition> ReadNext(Node? next, string state) =>
        next?.Text is { } text ? [new(text, [], After: 1)] : (next?.Entries ?? []).SelectMany(way => ReadWays(way.Value, way.Key, state));

    /// <summary>Conditions for one way; a list holds alternatives.</summary>
    private IEnumerable<AnimatorTransition> ReadWays(Node node, string to, string state) => (node.Items ?? [node]).Select(way =>
    {
        // Each alternative becomes a transition of its own, so one of them is enough, while the
        // parts joined by " and " must all hold. "end and Move" gives After 1 and one condition on
        // Move.
        var conditions = new List<AnimatorCondition>();
        var after = 0f;
        foreach (var part in (way.Text ?? "").Split(" and ", StringSplitOptions.TrimEntries))
        {
            if (part == "end") after = 1;
            else if (ReadCondition(part) is { } condition) conditions.Add(condition);
            else Wrong(way, state,
                $"\"{part}\" is no condition. Write \"end\", a parameter, \"not\" before it, "
                + "or \"=\", \"!=\", \"<\", \">\" and a number behind it.");
        }
        return new AnimatorTransition(to, [.. conditions], after);
    });

    private AnimatorCondition? ReadCondition(string text)
    {
        // "not Move" holds while Move is 0, and "Move" alone while it is anything else, which
        // suits bools and set triggers, both stored as 1.
        if (text.StartsWith("not ")) return Known(text[4..]) is { } off ? new(off, Comparison.Equal, 0) : null;
        // A sign counts only with a whole number behind it. "Kind = 2" compares Kind with 2; "Kind
        // <= 2" is split at "=", leaves the unknown name "Kind <" and is refused.
        foreach (var (sign, comparison) in signs)
            if (text.Split(sign, 2, StringSplitOptions.TrimEntries) is [var name, var number]
                && int.TryParse(number, out var value))
                return Known(name) is { } compared ? new(compared, comparison, value) : null;
        return Known(text) is { } on ? new(on, Comparison.NotEqual, 0) : null;
    }

    /// <summary>
    /// Null for an unlisted name makes ReadCondition return null, and ReadWays then reports the
    /// part.
    /// </summary>
    private string? Known(string name) => parameters.Exists(parameter => parameter.Name == name) ? name : null;

    private void Wrong(Node node, string name, string text) => reader.Problems.Add(node, $"{field}.{name}", text);
}
