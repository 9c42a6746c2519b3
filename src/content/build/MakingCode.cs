using System.IO;
using System.Reflection;
using System.Reflection.Metadata;
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// Fingerprints of the source code that makes content. A part is made again only when the code that makes it has changed, not whenever an
/// assembly has. The compiler notes for debuggers which files it has read, with their hashes: a file may be another one by now.
/// </summary>
internal static class MakingCode
{
    /// <summary>Folders of the game that can't decide what is made.</summary>
    private static readonly string[] uninvolved = ["app", "home", "net", "raid", "scenario", "tools", "ui"];

    /// <summary>One entry for each file: its path below <c>src/</c>, then its hash.</summary>
    private static readonly string[] files = [.. new[] { typeof(MakingCode), typeof(Font), typeof(MasterSchema) }
        .SelectMany(type => FilesOf(type.Assembly)).Order(StringComparer.Ordinal)];

    /// <summary>Those libraries that the builder itself calls: an update of the tests' or the window's makes no picture anew.</summary>
    private static readonly string libraries = string.Concat(typeof(MakingCode).Assembly.GetReferencedAssemblies()
        .Where(library => !library.Name!.StartsWith("System.") && !library.Name.StartsWith("Onyr."))
        .OrderBy(library => library.Name, StringComparer.Ordinal).Select(library => Assembly.Load(library).ManifestModule.ModuleVersionId));

    /// <summary>All code that the builder can run. The machine's fonts don't count.</summary>
    public static string All { get; } = Sum(files, fonts: "");

    /// <summary>
    /// The files whose paths below <c>src/</c> begin with one of these, the versions of the libraries, and for code that writes the fonts.
    /// </summary>
    public static string Of(params string[] beginnings) => Of(file => beginnings.Any(beginning => file.StartsWith(beginning)));

    public static string Of(Func<string, bool> takesPath) =>
        Sum(files.Where(takesPath), takesPath("content/art/Lettering.cs") ? Art.Lettering.Fonts : "");

    private static string Sum(IEnumerable<string> taken, string fonts) =>
        taken.Aggregate(new Fingerprint().Add(libraries).Add(fonts), (sum, file) => sum.Add(file)).ToString();

    private static IEnumerable<string> FilesOf(Assembly assembly)
    {
        using var notes = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb")));
        var reader = notes.GetMetadataReader();
        foreach (var document in reader.Documents.Select(reader.GetDocument))
        {
            var path = reader.GetString(document.Name).Replace('\\', '/');
            path = path[(path.LastIndexOf("/src/") + "/src/".Length)..];
            // What is generated follows from the other files, but for the tables' types, which have a schema.
            if (path.Contains("/obj/"))
            {
                if (!path.Contains("TableGenerator")) continue;
                path = "game/data/master/" + Path.GetFileName(path);
            }
            if (!Array.Exists(uninvolved, folder => path.StartsWith($"game/{folder}/")))
                yield return $"{path} {Convert.ToHexString(reader.GetBlobBytes(document.Hash))}";
        }
    }
}
