using System.IO;
using ONYR.Content.Art;
using ONYR.Content.Art.Creatures;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Battle;

/// <summary>
/// All that sheets may name: effects, shots, cues and movements. A name that is none of them is told with its file and line.
/// </summary>
internal sealed class Names
{
    /// <summary>Effects are drawn to reach this far; "name*5" asks for one that reaches 5.</summary>
    private const float DrawnReach = 3;

    private readonly ContentProblems problems;
    private readonly HashSet<string> cues;

    public Names(ContentPlan plan)
    {
        problems = plan.Problems;
        cues = [.. Files(plan.Folder("archives"), "*.effects", SearchOption.AllDirectories).SelectMany(SourceText.ReadLines)
            .Select(line => line.Split(' ')[0])];
        UnitMotions = Motions(Files(plan.Folder("motions")));
        EnemyMotions = MasterRow.Table(plan.Folder("master"), "enemy").ToDictionary(
            row => row.Number("enemy_id"), row => Motions(FiguresStep.MotionFiles(plan, Bestiary.Of(row))));
    }

    /// <summary>The finished template of each effect.</summary>
    public Dictionary<string, Node> Effects { get; } = [];
    public HashSet<string> Shots { get; } = [];
    public HashSet<string> UnitMotions { get; }

    /// <summary>What the figure of each enemy can do, by the enemy's id.</summary>
    public Dictionary<int, HashSet<string>> EnemyMotions { get; }

    public static IEnumerable<string> Files(string folder, string pattern = "*.yaml", SearchOption depth = SearchOption.TopDirectoryOnly) =>
        Directory.Exists(folder) ? SourceText.Files(folder, pattern, depth) : [];

    public string Cue(Node at, string name) => Known(at, name, cues.Contains(name), "sound");
    public void Shot(Node at, string name) => Known(at, name, Shots.Contains(name), "shot");

    /// <summary>The name under which the game finds it; one of another size is made here.</summary>
    public string Effect(Node at, string written)
    {
        if (written.Split('*') is not [var name, var size]) return Known(at, written, Effects.ContainsKey(written), "effect");
        if (!Effects.TryGetValue(name, out var drawn) || SheetNodes.Number(size) is not (> 0 and var reach))
            return Known(at, written, false, "effect");
        var sized = $"{name}_x{MathF.Round(reach * 10)}";
        Effects.TryAdd(sized, drawn.With(drawn.Map(("object", sized), ("scale", reach / DrawnReach))));
        return sized;
    }

    public List<string> EffectList(Node? written) => written.Each().ConvertAll(item => Effect(item, item.Text ?? ""));

    private string Known(Node at, string name, bool isKnown, string kind)
    {
        if (!isKnown) problems.Add(at, "", $"There is no {kind} \"{name}\".");
        return name;
    }

    /// <summary>What does not fit in these files is told where they are made into figures.</summary>
    private static HashSet<string> Motions(IEnumerable<string> files) =>
        [.. files.SelectMany(file => (YamlFile.Read(SourceText.Read(file), file, [])?["motions"]).Pairs())
            .Select(motion => motion.Name)];
}
