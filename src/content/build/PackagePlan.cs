using ONYR.Content.Art;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>A package that the build makes: its assets, each with a fingerprint of what decides it and the work that makes it.</summary>
public sealed class PackagePlan(string name)
{
    /// <summary>When players get a package, as the game numbers it.</summary>
    public const int AtStart = 1, BeforeTutorial = 2, AfterTutorial = 3;

    private sealed record Part(string Kind, string Name, string Fingerprint, Func<byte[]>? Make, byte[]? Content);

    /// <summary>The code that gives the files of pictures and packages their form.</summary>
    private static readonly string form =
        MakingCode.Of("content/build/PictureFiles", "content/build/AtlasPacker", "engine/assets/PackageFile",
        "engine/drawing/assets/PackedPixels", "engine/drawing/assets/AtlasAssets");

    private readonly List<Part> parts = [];

    public string Name => name;

    /// <summary>The packages whose assets its templates refer to.</summary>
    public List<string> Needs { get; } = [];

    /// <summary>When players get it; 0 when it is asked for.</summary>
    public int DownloadPoint { get; set; } = AfterTutorial;

    public IEnumerable<string> AssetNames => parts.Select(part => part.Name);

    /// <summary>An asset whose file takes time to make.</summary>
    public void Add(string kind, string asset, Fingerprint fingerprint, Func<byte[]> make) =>
        parts.Add(new(kind, asset, fingerprint.Add(kind).Add(form).ToString(), make, null));

    public void Add(string kind, string asset, byte[] content) =>
        parts.Add(new(kind, asset, new Fingerprint().Add(content).ToString(), null, content));

    public void AddAtlas(string asset, IEnumerable<Picture> sprites)
    {
        var all = sprites.ToList();
        Add("atlas", asset, all.Aggregate(new Fingerprint().Add(AtlasPacker.Gap), (sum, picture) => sum.Add(picture.Name).Add(picture)),
            () => PictureFiles.Atlas(all));
    }

    /// <summary>The package's file.</summary>
    internal byte[] Make(MadeFiles made)
    {
        var whole = parts.Aggregate(new Fingerprint().Add(form).Add(name).Add(string.Join(' ', Needs)), (sum, part) =>
            sum.Add(part.Kind).Add(part.Name).Add(part.Fingerprint));
        foreach (var part in parts) if (part.Make is not null) made.Keep(part.Fingerprint);
        return made.Get(whole.ToString(), () =>
        {
            var contents = SideBySide.Work(parts, part => part.Content ?? made.Get(part.Fingerprint, part.Make!));
            // A part that came to nothing has reported why. Its package must not be remembered as made.
            if (parts.Where((part, i) => part.Make is not null && contents[i].Length == 0).Any()) return [];
            return PackageFile.Write(name, Needs, [.. parts.Select((part, i) => new PackageEntry(part.Kind, part.Name, contents[i]))]);
        });
    }
}
