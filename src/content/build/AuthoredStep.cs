using System.IO;
using ONYR.Content.Art;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// What people write file by file: <c>builtin/</c>, and one folder a package in <c>packages/</c>. A file is an asset named like its
/// path there: YAML trees are templates, scenes and records, SVG pictures are textures, a folder "name.atlas" of them is one atlas.
/// A package may say in <c>package.yaml</c> which others it needs and at which download point players get it.
/// </summary>
public sealed class AuthoredStep : IBuildStep
{
    private const string About = "package";

    private static readonly string brushCode = MakingCode.Of(file => Path.GetDirectoryName(file) == Path.Combine("content", "art"));

    public void AddTo(ContentPlan plan)
    {
        var builtIn = new SourceFolder(plan.Folder("builtin"));
        AddFolder(plan, plan.BuiltIn, builtIn);
        if (!Directory.Exists(plan.Folder("packages"))) return;
        foreach (var folder in Directory.GetDirectories(plan.Folder("packages")).Order(StringComparer.Ordinal))
        {
            var package = plan.Package(Path.GetFileName(folder));
            var files = new SourceFolder(folder, builtIn);
            if (File.Exists(Path.Combine(folder, About + ".yaml"))) ReadAbout(files.Read(About, plan.Problems), package, plan.Problems);
            AddFolder(plan, package, files);
        }
    }

    private static void ReadAbout(Node? about, PackagePlan package, ContentProblems problems)
    {
        foreach (var (name, value) in about?.Entries ?? [])
        {
            if (name == "needs" && value.Items is { } needs) package.Needs.AddRange(needs.Select(need => need.Text ?? ""));
            else if (name == "point" && int.TryParse(value.Text, out var point) && point is >= 0 and <= 3) package.DownloadPoint = point;
            else problems.Add(value, name, "A package has needs, a list of packages, and point, 0 to 3.");
        }
    }

    private static void AddFolder(ContentPlan plan, PackagePlan package, SourceFolder files)
    {
        if (!Directory.Exists(files.Root)) return;
        foreach (var name in files.Names.Where(name => name != About || package == plan.BuiltIn))
        {
            if (files.Expanded(name, plan.Problems) is not { } tree || SourceFolder.KindOf(tree) is not { } kind) continue;
            SilentButtons.Refuse(tree, plan.Problems);
            package.Add(kind, name, NodeBinary.Write(tree));
        }
        foreach (var folder in Directory.GetDirectories(files.Root, "*.atlas", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string[] sprites = [.. SourceText.Files(folder, "*.svg")];
            var (sum, draw) = Svgs(plan, sprites);
            package.Add("atlas", NameOf(files, folder), sum, () => PictureFiles.Atlas([.. draw()]));
        }
        foreach (var file in SourceText.Files(files.Root))
        {
            if (Path.GetDirectoryName(file)!.EndsWith(".atlas")) continue;
            switch (Path.GetExtension(file))
            {
                case ".yaml": break;
                case ".svg":
                    var (sum, draw) = Svgs(plan, file);
                    package.Add("texture", NameOf(files, file), sum, () => PictureFiles.Texture(draw().Single()));
                    break;
                case ".glsl": package.Add("shader", NameOf(files, file), SourceText.ReadBytes(file)); break;
                // Texts are asked for by their bare name, files of other formats with their ending.
                case ".txt": package.Add("text", NameOf(files, file), SourceText.ReadBytes(file)); break;
                default: package.Add("text", NameOf(files, file) + Path.GetExtension(file), File.ReadAllBytes(file)); break;
            }
        }
    }

    /// <summary>
    /// To draw an SVG is slow, so its text stands for what it draws. It is read once: by the time of drawing the file may be another one.
    /// </summary>
    private static (Fingerprint Sum, Func<IEnumerable<Picture>> Draw) Svgs(ContentPlan plan, params string[] files)
    {
        var style = SourceText.Read(plan.Folder("pictures", "style.svg"));
        var svgs = files.Select(file => (File: file, Text: SourceText.Read(file))).ToList();
        var sum = new Fingerprint().Add(brushCode).Add(style);
        foreach (var (file, text) in svgs) sum.Add(Path.GetFileName(file)).Add(text);
        return (sum, () => svgs.Select(svg => SvgArt.Load(svg.File, svg.Text, style)));
    }

    private static string NameOf(SourceFolder files, string path)
    {
        var name = Path.GetRelativePath(files.Root, path).Replace('\\', '/');
        return name[..^Path.GetExtension(name).Length];
    }
}
