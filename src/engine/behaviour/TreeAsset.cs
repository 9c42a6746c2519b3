namespace ONYR.Engine;

/// <summary>
/// A behaviour tree as it is written, under the entry "tree". Each <see cref="BehaviourTree"/> makes its own tasks from it.
/// </summary>
public sealed class TreeAsset : Asset, IWritten<TreeAsset>
{
    internal Node Source { get; private init; } = new("", 0);

    /// <summary>Reads a tree, and tells the problems what doesn't fit. Such a task fails when its turn comes.</summary>
    public static TreeAsset From(Node tree, ContentProblems problems)
    {
        new TreeReader(new ValueReader(problems), static written => written, []).ReadRoot(tree);
        return new() { Source = tree };
    }

    static TreeAsset IWritten<TreeAsset>.Read(Node node, ValueReader reader, string field) => From(node["tree"] ?? node, reader.Problems);
}
