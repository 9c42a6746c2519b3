using System.IO;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>Everything that one build makes. Its steps add packages, and files that are served as they are.</summary>
public sealed class ContentPlan(string source, MadeFiles made)
{
    private readonly Dictionary<string, PackagePlan> packages = new(StringComparer.Ordinal);
    private readonly List<PlannedFile> files = [];

    /// <summary>The folder of authored content.</summary>
    public string Source => source;

    /// <summary>Names the lists of what there is. Clients who have those of another version fetch the new ones.</summary>
    public string Version { get; init; } = "";

    /// <summary>Results of earlier builds, for a step that finds out slowly what it has to make.</summary>
    public MadeFiles Made => made;

    /// <summary>What does not fit in the sources. With any the build fails.</summary>
    public ContentProblems Problems { get; } = [];

    /// <summary>Shipped beside the program.</summary>
    public PackagePlan BuiltIn { get; } = new("builtin");

    /// <summary>Served to players who ask for it.</summary>
    public IReadOnlyCollection<PackagePlan> Packages => packages.Values;

    /// <summary>The package of that name, a new one if need be. Names are small letters.</summary>
    public PackagePlan Package(string name)
    {
        name = name.ToLowerInvariant();
        // Names become parts of file names, addresses and the list of packages.
        if (name.Length == 0 || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.'))
            throw new ArgumentException($"\"{name}\" can't be a package's name.");
        if (!packages.TryGetValue(name, out var package)) packages[name] = package = new(name);
        return package;
    }

    /// <summary>A file that the content server hands out as it is, by its path there.</summary>
    public PlannedFile AddFile(string path, Fingerprint fingerprint, Func<MadeFiles, byte[]> make) =>
        Add(path, fingerprint, isShipped: false, make);

    /// <summary>A file that comes with the program, by its path among the shipped ones.</summary>
    public PlannedFile AddShipped(string path, Fingerprint fingerprint, Func<MadeFiles, byte[]> make) =>
        Add(path, fingerprint, isShipped: true, make);

    private PlannedFile Add(string path, Fingerprint fingerprint, bool isShipped, Func<MadeFiles, byte[]> make)
    {
        var file = new PlannedFile(path, fingerprint.Add(path).ToString(), isShipped, make);
        files.Add(file);
        return file;
    }

    internal IReadOnlyList<PlannedFile> Files => files;

    public string Folder(params ReadOnlySpan<string> below) => Path.Combine([source, .. below]);
}

/// <summary>One part of the build, such as the sounds or the master tables.</summary>
public interface IBuildStep
{
    /// <summary>Whether it looks for the packages of the others.</summary>
    bool ComesLast => false;

    void AddTo(ContentPlan plan);
}
