/*
 * Turns a written tree of nodes into running tasks, from ReadRoot down. Read picks by the form of
 * a node: a list becomes a sequence, text goes to ReadText, and entries go to ReadEntries, which
 * call Read again for what lies below. Classes named in the tree are created and filled by
 * ReadTask. What doesn't fit becomes a problem and a failing leaf, so TreeAsset can use the same
 * reader just to check a tree, while BehaviourTree uses it to get tasks with shared variables.
 */
using System.Text.RegularExpressions;

namespace ONYR.Engine;

/// <summary>Makes the tasks of a written tree. CONTRIBUTING.md describes the form.</summary>
/// <param name="share">Gives the tree's one variable of a name for each place where the name is written.</param>
/// <param name="made">Receives every task.</param>
internal sealed partial class TreeReader(ValueReader values, Func<SharedInt, SharedInt> share, List<TreeTask> made)
{
    /// <summary>
    /// Both ends of the range are the same, so a "do" without "for" gets an end that is 1e9 seconds
    /// away.
    /// </summary>
    private static readonly Vector2 forEver = new(1e9f);

    private readonly HashSet<string> openParts = [];
    private Node? parts;

    public TreeTask ReadRoot(Node tree)
    {
        parts = tree["parts"];
        // ReadEntries takes the first entry as the word of the task and refuses unknown others, so
        // "parts" must be gone before.
        return Read(parts is null
            ? tree
            : new Node(tree.File, tree.Line) { Entries = tree.Entries!.FindAll(entry => entry.Key != "parts") });
    }

    private TreeTask Read(Node node) => Keep(node switch
    {
        { Items: { } items } => new InTurn([.. items.Select(Read)], TreeStatus.Success),
        { Text: { } text } => ReadText(text, node),
        { Entries: [_, ..] } => ReadEntries(node),
        _ => Wrong(node, "A task is missing here."),
    });

    /// <summary>
    /// Order matters: the first entry is the word, the others are its options. "do" followed by
    /// "for" is a time limit, but with "for" first, "do" is refused as an option of "for".
    /// </summary>
    private TreeTask ReadEntries(Node node)
    {
        var (word, value) = node.Entries![0];
        string[] options = word switch { "repeat" => ["times"], "do" => ["until", "for"], "every" => ["do"], _ => [] };
        foreach (var (name, other) in node.Entries.Skip(1))
            if (!options.Contains(name)) return Wrong(other, $"\"{name}\" doesn't go with \"{word}\".");
        // A "repeat" without "times" gets 0, which runs for ever. Other words are taken as task
        // classes if their value has entries, which then name the members.
        return word switch
        {
            "repeat" => new Repeating(Read(value), node["times"] is { } times ? (int)Number(times) : 0),
            "first" => value.Items is { } items
                ? new InTurn([.. items.Select(Read)], TreeStatus.Failure)
                : Wrong(value, "\"first\" takes a list."),
            "random" => value.Entries is { } lots
                ? new ByLot([.. lots.Select(lot => Keep(ReadText(lot.Key, lot.Value)))], [.. lots.Select(lot => Number(lot.Value))])
                : Wrong(value, "\"random\" takes tasks with their weights."),
            "do" => new Limited(
                Read(value), node["until"] is { } until ? Read(until) : null, node["for"] is { } time ? Seconds(time) : forEver),
            "wait" => new Limited(Keep(new Leaf(static () => TreeStatus.Running)), null, Seconds(value)),
            "every" => new Resting(Read(node["do"] ?? new(node.File, node.Line)), Seconds(value)),
            "not" => new Answering(Read(value), TreeStatus.Failure),
            "try" => new Answering(Read(value), TreeStatus.Success),
            _ => value.Entries is null ? Wrong(node, $"\"{word}\" is no word of trees.") : ReadTask(word, value, _ => value.Entries),
        };
    }

    private TreeTask ReadText(string text, Node at)
    {
        if (Comparison().Match(text) is { Success: true, Groups: var sides })
            return Compare(sides[1].Value, sides[2].Value, sides[3].Value, at);
        // A part comes before a class of the same name, and is read anew for each use, so that no
        // two places share a task's state.
        if (parts?[text] is { } part)
        {
            // Names stay in the set only while their part is being read. Using a part twice in a
            // row is fine, but A within B within A ends here instead of recursing without end.
            if (!openParts.Add(text)) return Wrong(at, $"The part \"{text}\" uses itself.");
            var task = new InTurn([Read(part)], TreeStatus.Success);
            openParts.Remove(text);
            return task;
        }
        if (Call().Match(text) is not { Success: true, Groups: var call }) return Wrong(at, $"\"{text}\" is no task, part or comparison.");
        var arguments = call[2].Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        // Arguments get their names by place: with two members, a third one is called "argument
        // 3".
        return ReadTask(call[1].Value, at, members => [.. arguments.Select((argument, place) => KeyValuePair.Create(
            place < members.Length ? members[place].Name : $"argument {place + 1}", new Node(at.File, at.Line) { Text = argument }))]);
    }

    private TreeTask ReadTask(string name, Node at, Func<AuthoredMember[], List<KeyValuePair<string, Node>>> given)
    {
        if (TypeNames.Find(name, typeof(TreeTask), out var problem) is not { } type) return Wrong(at, problem!);
        if (type.GetConstructor(Type.EmptyTypes) is null) return Wrong(at, $"\"{name}\" can't be written in a tree.");
        var task = (TreeTask)Activator.CreateInstance(type)!;
        var members = Authored.Members(type);
        values.Fill(task, new Node(at.File, at.Line) { Entries = given(members) }, name);
        // This must follow Fill, which sets the members. Tasks that write the same name then hold
        // one object, and see each other's changes.
        foreach (var member in members)
            if (member.Get(task) is SharedInt written) member.Set(task, share(written));
        return task;
    }

    private Leaf Compare(string left, string sign, string right, Node at)
    {
        if (!SharedInt.TryParse(left, null, out var a) || !SharedInt.TryParse(right, null, out var b))
            return Wrong(at, "Only whole numbers and variables can be compared.");
        (a, b) = (share(a), share(b));
        var (less, equal, greater) = (sign is "<" or "<=" or "!=", sign is "<=" or ">=" or "==", sign is ">" or ">=" or "!=");
        // Values are read at each tick, not here. For "<=", less and equal are true and greater is
        // false, so 2 <= 3 succeeds and 4 <= 3 fails.
        return new(() => (a.Value < b.Value ? less : a.Value > b.Value ? greater : equal) ? TreeStatus.Success : TreeStatus.Failure);
    }

    private float Number(Node node) => values.TryRead(node, typeof(float), "", out var number) ? (float)number! : 0;

    /// <summary>One time, or the shortest and the longest.</summary>
    private Vector2 Seconds(Node node) => node.Items is [var least, var most] ? new(Number(least), Number(most)) : new(Number(node));

    /// <summary>
    /// Tasks made without going through Read must be passed here by hand, or the receiver of the
    /// list never learns of them.
    /// </summary>
    private TreeTask Keep(TreeTask task)
    {
        made.Add(task);
        return task;
    }

    /// <summary>
    /// Returning a task instead of throwing lets the reading go on, so one pass finds the problems
    /// of the other branches too.
    /// </summary>
    private Leaf Wrong(Node at, string problem)
    {
        values.Problems.Add(at, "", problem);
        return new(static () => TreeStatus.Failure);
    }

    [GeneratedRegex(@"^(\S+) (<=|>=|==|!=|<|>) (\S+)$")]
    private static partial Regex Comparison();

    [GeneratedRegex(@"^(\w+)(?:\((.*)\))?$")]
    private static partial Regex Call();
}
