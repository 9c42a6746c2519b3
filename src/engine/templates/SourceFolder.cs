using System.IO;

namespace ONYR.Engine;

/// <summary>
/// Authored files as people write them, read anew whenever they change. Templates may use others of the same folder or of those behind it.
/// </summary>
public sealed class SourceFolder(string root, SourceFolder? behind = null)
{
    private const string Ending = ".yaml";

    private readonly Dictionary<string, (DateTime Written, Node? Node, ContentProblems Problems)> files =
        new(StringComparer.OrdinalIgnoreCase);

    public string Root => root;

    /// <summary>The names of all authored trees below the folder.</summary>
    public IEnumerable<string> Names =>
        !Directory.Exists(root) ? [] : SourceText.Files(root, "*" + Ending)
        .Select(file => Path.GetRelativePath(root, file)[..^Ending.Length].Replace('\\', '/')).Order(StringComparer.Ordinal);

    /// <summary>A template, scene or record with everything that it uses in its place; null when there is no such file.</summary>
    public Node? Expanded(string name, ContentProblems problems) =>
        Read(name, problems) is { } node ? node["record"] is null
            ? new TemplateExpander(used => Read(used, problems), problems).Expand(node) : node : null;

    /// <summary>
    /// A tree with its kind, while someone authors: what does not fit goes to the log. Null for parts that only stand inside others.
    /// </summary>
    public (string Kind, Node Tree)? Find(string name)
    {
        var problems = new ContentProblems();
        var tree = Expanded(name, problems);
        problems.Tell();
        return tree is not null && KindOf(tree) is { } kind ? (kind, tree) : null;
    }

    public static string? KindOf(Node tree) =>
        tree["part"]?.Text == "true" ? null : tree["record"] is not null ? "record" : tree["objects"] is not null ? "scene" : "template";

    /// <summary>A file's tree as it is written.</summary>
    public Node? Read(string name, ContentProblems problems)
    {
        // Only names inside the folder: what lies elsewhere is no content.
        var path = Path.Combine(root, name + Ending);
        var file = new FileInfo(path);
        if (name.Contains("..") || Path.IsPathRooted(name) || !file.Exists) return behind?.Read(name, problems);
        if (!files.TryGetValue(name, out var known) || known.Written != file.LastWriteTimeUtc)
        {
            var found = new ContentProblems();
            files[name] = known = (file.LastWriteTimeUtc, YamlFile.Read(File.ReadAllText(path), path.Replace('\\', '/'), found), found);
        }
        problems.AddRange(known.Problems);
        return known.Node;
    }
}
