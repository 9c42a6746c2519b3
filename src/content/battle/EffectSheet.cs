using ONYR.Engine;

namespace ONYR.Content.Battle;

/// <summary>Makes the template of one effect of a sheet: layers of particles, each a shared one with changes.</summary>
internal sealed class EffectSheet(Node effect, Node shared, Names names, ContentProblems problems)
{
    /// <summary>More in a second make some people ill.</summary>
    private const int MostFlashes = 3;

    /// <summary>From this size on a picture covers what the blow reaches.</summary>
    private const float Wide = 4;

    /// <summary>Where a layer sends its particles.</summary>
    private static readonly Dictionary<string, int[]> ways =
        new() { ["ahead"] = [0, 0, 0], ["up"] = [-90, 0, 0], ["down"] = [90, 0, 0], ["back"] = [0, 180, 0] };

    private bool IsOnBody => effect["on"]?.Text == "body";

    public Node Make(string objectName)
    {
        problems.Refuse(effect, "An effect", ["on", "turns", "stays", "lasts", "sound", "layers"]);
        var layers = effect["layers"].Pairs().Select(layer => (layer.Name, Values: Layer(layer.Name, layer.Value))).ToList();
        RefuseFlicker([.. layers.Select(layer => layer.Values).Where(layer => Most(layer["size"]) >= Wide)]);
        var view = effect.Map(("object", "Layers"), ("children", layers.Select(layer => Particles(layer.Name, layer.Values))));
        // The clip ends a moment after the last particle.
        var clip = effect.Map(
            ("length", layers.Select(layer => Most(layer.Values["delay"]) + Most(layer.Values["duration"]) + Most(layer.Values["life"]))
                .DefaultIfEmpty().Max() + 0.1f),
            ("calls", effect.Map(("0", new[] { "PlayEffectAll", "PlaySound(0)" }), ("end", "StopEffect"))));
        var once = effect.Map(("states", effect.Map(("play", effect.Map(("clip", clip))))));
        return effect.Map(
            ("object", objectName),
            ("components", effect.Map(
                ("Animator", effect.Map(("controller", effect["lasts"].IsTrue() ? "Battle/EffectLoopStates" : once))),
                ("BattleEffectController", effect.Map(
                    ("centerPositionType", IsOnBody ? "CharaBody" : "CharaFoot"),
                    ("directionType", effect["turns"].IsTrue() ? "Direction360World" : null),
                    ("isTrack", !effect["stays"].IsTrue()),
                    ("soundNameList", effect["sound"].Each().Select(cue => names.Cue(cue, cue.Text ?? ""))),
                    ("viewObjs", new[] { effect.Map(("effectPrefab", view)) }))))));
    }

    /// <summary>The first word of a layer's name says which shared one it begins with.</summary>
    private Node Layer(string name, Node changes)
    {
        var basis = shared[name.Split(' ')[0]];
        if (basis is null)
            problems.Add(changes, name,
                $"There is no such layer. There are {string.Join(", ", shared.Pairs().Select(layer => layer.Name))}.");
        problems.Refuse(changes, "A layer", ["at", "way", "count"], SheetNodes.IsFieldOf<ParticleSystem>);
        // What happens to a body is hidden by whoever stands before it.
        var among = changes.Map(("sortingOrder", IsOnBody ? 0 : null));
        return changes.Map(("atlas", "effects"), ("duration", 0.05f), ("rate", 0), ("speed", 0)).With(basis).With(among).With(changes);
    }

    private Node Particles(string name, Node layer)
    {
        if (!ways.TryGetValue(layer["way"]?.Text ?? "ahead", out var turn))
            problems.Add(layer["way"]!, "way", $"Write one of {string.Join(", ", ways.Keys)}.");
        var burst = layer["count"] is { } count ? new[] { layer.Map(("count", count)) } : null;
        var system = layer.Map(("bursts", burst)).With(layer.FieldsOf<ParticleSystem>());
        return layer.Map(("object", name), ("at", layer["at"]), ("turn", turn), ("components", layer.Map(("ParticleSystem", system))));
    }

    private void RefuseFlicker(List<Node> wide)
    {
        if (wide.Sum(layer => MathF.Floor(Most(layer["rate"]) * Math.Min(Most(layer["duration"]), 1))) > MostFlashes)
            problems.Add(effect, "layers", $"More than {MostFlashes} large pictures in a second flicker.");
        // A whirl has three arms, and where one passes it flashes.
        foreach (var layer in wide.Where(layer => Most(layer["spin"]) * Math.Min(Most(layer["life"]), 1) > 360))
            problems.Add(layer["spin"]!, "spin", "A large picture that turns more than once in a second flickers.");
    }

    /// <summary>The largest value of a range, whatever its sign.</summary>
    private static float Most(Node? range) =>
        range.Each().Select(value => Math.Abs(SheetNodes.Number(value.Text) ?? 0)).DefaultIfEmpty().Max();
}
