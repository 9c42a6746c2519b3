using System.IO;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using ONYR.Engine;

namespace ONYR.Content.Licences;

/// <summary>
/// What the libraries in the finished game ask to be passed on with it, from their packages: the licence with the names of its owners, and
/// the notices of what they hold in turn.
/// </summary>
public static class Licences
{
    public const string FileName = "licences.txt";

    /// <summary>The little program that starts the game comes with the compiler, in no package.</summary>
    private static readonly (string Name, string Text) starter =
        (".NET's starter", Standard("MIT", "Copyright (c) .NET Foundation and Contributors")!);

    /// <summary>
    /// Writes them into the game's folder, or returns the packages that come without a licence. <paramref name="assets"/> is the compiler's
    /// list of all packages, which also says where they lie.
    /// </summary>
    public static ContentProblems Write(string assets, string game)
    {
        var problems = new ContentProblems();
        var folders = Json(assets)["packageFolders"]!.AsObject().Select(folder => folder.Key).ToList();
        var texts = new List<(string Name, string Text)> { starter };
        foreach (var (name, library) in Directory.GetFiles(game, "*.deps.json").SelectMany(file => Json(file)["libraries"]!.AsObject()))
        {
            if ((string?)library!["type"] != "package") continue;
            var package = folders.Select(folder => Path.Combine(folder, (string)library["path"]!)).First(Directory.Exists);
            texts.AddRange(Of(package, problems).Select(text => (name, text)));
        }
        if (problems.Count > 0) return problems;
        var line = new string('-', 80);
        var parts = texts.GroupBy(one => one.Text, one => one.Name)
            .Select(same => $"\n{line}\n{string.Join(", ", same)}\n{line}\n\n{same.Key.Trim()}\n");
        var text = "The game holds the work of others, under these licences.\n" + string.Concat(parts);
        File.WriteAllText(Path.Combine(game, FileName), text);
        return problems;
    }

    private static IEnumerable<string> Of(string package, ContentProblems problems)
    {
        var about = Directory.GetFiles(package, "*.nuspec").Single();
        var values = XDocument.Parse(SourceText.Read(about)).Descendants().ToLookup(value => value.Name.LocalName);
        string? Value(string name) => values[name].FirstOrDefault()?.Value;
        var files = Directory.GetFiles(package, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal).ToList();
        // Its own file names more owners than the short form.
        var own = files.Find(file => Path.GetRelativePath(package, file) == Value("license")
            || Path.GetFileNameWithoutExtension(file).Equals("license", StringComparison.OrdinalIgnoreCase));
        var owners = Value("copyright") ?? $"Copyright (c) {Value("authors")}";
        if ((own is null ? Standard(Value("license"), owners) : SourceText.Read(own)) is { } text) yield return text;
        else problems.Add(new(about, 1, "license", "The game can't be given to others with a package that has no known licence"));
        foreach (var file in files)
            if (Path.GetFileName(file).Contains("notices", StringComparison.OrdinalIgnoreCase)) yield return SourceText.Read(file);
    }

    /// <summary>One of the licences that packages only name.</summary>
    private static string? Standard(string? name, string owners)
    {
        using var text = typeof(Licences).Assembly.GetManifestResourceStream($"licences/{name}.txt");
        return text is null ? null : $"{owners}\n\n{new StreamReader(text).ReadToEnd().ReplaceLineEndings("\n")}";
    }

    private static JsonNode Json(string file) => JsonNode.Parse(SourceText.Read(file))!;
}
