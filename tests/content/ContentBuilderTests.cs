/*
 * Runs the content builder on a small source tree in a temporary folder and checks the packages,
 * the download list, the version and the problems it reports. The constructor writes two packages,
 * Shop and street, and one built-in template; a test changes some of these sources, builds again
 * and compares the lists. Builds within a test share the output and cache folders, which is how
 * reuse is tested. The last test looks at the game's own built content instead.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Hashing;
using System.Linq;
using System.Text;
using ONYR.Content.Build;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ContentBuilderTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the sources, output or cache
    /// of another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("onyr-content-").FullName;

    public ContentBuilderTests()
    {
        Write("pictures/style.svg", "<svg xmlns='http://www.w3.org/2000/svg'/>");
        Write("builtin/Common/Box.yaml", "object: Box");
        Write("packages/Shop/Counter.yaml", "use: Common/Box\nobject: Counter");
        Write("packages/Shop/sign.svg",
            "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='6'><rect width='10' height='6' fill='#ff0000'/></svg>");
        Write("packages/Shop/signs.atlas/one.svg",
            "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8' data-border='1 2 3 0'>"
            + "<rect width='8' height='8' fill='#00ff00'/></svg>");
        // Shop states its need and its download point. The street package has no such file, and a
        // test below expects point 3 for it.
        Write("packages/Shop/package.yaml", "needs: [street]\npoint: 2");
        Write("packages/street/words.txt", "やあ");
    }

    private string Output => Path.Combine(folder, "out");
    private string Served => Path.Combine(Output, "served", "AssetBundle", "StandAlone");
    /// <summary>
    /// Read from disk at each use, so a value must be stored before the next build if the two are
    /// to be compared.
    /// </summary>
    private string Version => File.ReadAllText(Path.Combine(Served, "version"));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Makes the folders on the way and replaces a file that is already there, so tests use it both
    /// to add sources and to change them.
    /// </summary>
    private void Write(string name, string text)
    {
        var file = Path.Combine(folder, "source", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Makes a new builder each time, so whatever is reused comes from the output and cache folders
    /// and not from memory. Build runs before Report is read, as the tuple is evaluated from left
    /// to right. Further steps come after the authored one.
    /// </summary>
    private (ContentProblems Problems, string? Report) Build(params IBuildStep[] more)
    {
        var builder = new ContentBuilder(Path.Combine(folder, "source"), Output, [new AuthoredStep(), .. more])
        { Cache = Path.Combine(folder, "cache") };
        return (builder.Build(), builder.Report);
    }

    /// <summary>
    /// Maps a package name to its fields. The tests use field 1 as the end of the file name, 3 as
    /// the number for opening it, 4 as the download point and 6 as the length in bytes.
    /// </summary>
    private Dictionary<string, string[]> List() =>
        File.ReadAllLines(Path.Combine(Served, "downloadlist_standalone_" + Version))
        .Select(line => line.Split(',')).ToDictionary(fields => fields[0]);

    [Fact]
    public void WhatTheListAnnouncesIsThereAndOpens()
    {
        Assert.Empty(Build().Problems);
        using var world = new HeadlessWorld();
        // Points the engine at the assets of this build before the packages are opened and their
        // templates loaded.
        Folders.Current.Shipped = Path.Combine(Output, "Assets");
        foreach (var (name, fields) in List())
        {
            var path = Path.Combine(Served, "default", $"{name}_{fields[1]}");
            Assert.Equal(long.Parse(fields[6]), new FileInfo(path).Length);
            Assert.NotNull(Package.Open(path, uint.Parse(fields[3])));
        }
        var shop = Package.AllOpen.First(package => package.Name == "shop");
        Assert.Equal(("2", "3"), (List()["shop"][4], List()["street"][4]));
        Assert.Equal("Counter", shop.Load<SceneObject>("counter")!.Name);
        Assert.Equal("やあ", Package.AllOpen.First(package => package.Name == "street").Load<TextAsset>("words")!.Text);

        // Twice the layout size; the border goes left, bottom, right, top.
        var sign = shop.Load<Texture>("sign")!;
        Assert.Equal((20, 12), (sign.Width, sign.Height));
        // The source has the border as left 1, top 2, right 3, bottom 0. Doubled and put in the
        // order of Border, that gives 2, 0, 6, 4.
        var sprite = shop.Load<Atlas>("signs")!.Find("one")!;
        Assert.Equal((16, 16, new Border(2, 0, 6, 4)), (sprite.Width, sprite.Height, sprite.Border));

        var manifest = Package.Open(Directory.GetFiles(Served, "manifest_*").Single())!.Load<PackageManifest>("AssetBundleManifest")!;
        Assert.Equal(["street"], manifest.AllNeedsOf("shop"));
        // The manifest has to hold the XxHash128 of the package file's bytes.
        Assert.Equal(XxHash128.HashToUInt128(File.ReadAllBytes(Path.Combine(Served, "default", $"shop_{List()["shop"][1]}"))),
            manifest.HashOf("shop"));
    }

    [Fact]
    public void OnlyWhatChangedIsMadeAnew_AndGetsANewVersion()
    {
        Build();
        var (version, before) = (Version, List());
        // None of these is content: a file outside the packages, a readme, an editor's backup and
        // a lock file. The build after them has nothing to report.
        foreach (var other in (string[])
            ["tools/sheet.csv", "packages/README.md", "packages/street/words.txt~", "packages/street/.#Door.yaml"]) Write(other, "1");
        Assert.Null(Build().Report);
        Write("packages/street/words.txt", "おう");
        Assert.Contains("1 parts made anew", Build().Report);
        Assert.NotEqual(version, Version);
        Assert.NotEqual(before["street"][1], List()["street"][1]);
        Assert.Equal(before["shop"], List()["shop"]);
        // One file for shop and one for street: the street file of the earlier build must be gone.
        Assert.Equal(2, Directory.GetFiles(Path.Combine(Served, "default")).Length);
    }

    [Fact]
    public void APictureThatChangesDuringABuildIsNotKeptForTheOldOne()
    {
        var sign = File.ReadAllText(Path.Combine(folder, "source/packages/Shop/sign.svg"));
        // The step runs after the authored step has planned the red picture and before it is
        // drawn, so blue could end up in the cache under the key of red.
        Build(new Change(() => Write("packages/Shop/sign.svg", sign.Replace("ff0000", "0000ff"))));
        Write("packages/Shop/sign.svg", sign);
        Build();
        var kept = List()["shop"];
        // Without output and cache the next build makes everything from the red source. Its entry
        // is the measure for the one that could use the cache.
        Directory.Delete(Output, recursive: true);
        Directory.Delete(Path.Combine(folder, "cache"), recursive: true);
        Build();
        Assert.Equal(List()["shop"], kept);
    }

    /// <summary>Comes between the planning and the making.</summary>
    private sealed class Change(Action change) : IBuildStep
    {
        public void AddTo(ContentPlan plan) => change();
    }

    [Fact]
    public void LineEndsAndAByteOrderMarkChangeNothing()
    {
        Write("packages/street/glow.glsl", "void main()\n{\n}\n");
        Write("packages/street/words.txt", "やあ\nおう\n");
        Build();
        var (version, before) = (Version, List());
        // ReadAllText drops a byte order mark, and WriteAllText with Encoding.UTF8 writes one, so
        // each source gets a mark and CRLF line ends while its text stays the same.
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "source"), "*", SearchOption.AllDirectories))
            File.WriteAllText(file, File.ReadAllText(file).Replace("\n", "\r\n"), Encoding.UTF8);
        Assert.Null(Build().Report);
        Directory.Delete(Output, recursive: true);
        // The output is gone but the cache is not, so there is a report again, with nothing made
        // anew. The space before the 0 keeps "10 parts" from matching.
        Assert.Contains(" 0 parts made anew", Build().Report);
        Assert.Equal(before, List());
        Assert.Equal(version, Version);
    }

    [Fact]
    public void ABrokenSourceFailsTheBuild_AndKeepsTheLastOne()
    {
        Build();
        var before = List();
        // No template is called Common/Bax. The street text is changed as well, and correctly, to
        // show that one broken source also holds back the good changes of the same build.
        Write("packages/Shop/Counter.yaml", "use: Common/Bax\nobject: Counter");
        Write("packages/street/words.txt", "おう");
        var problem = Assert.Single(Build().Problems);
        Assert.EndsWith("packages/Shop/Counter.yaml", problem.File);
        Assert.Equal((1, "use"), (problem.Line, problem.Field));
        Assert.Equal(before["shop"], List()["shop"]);
        Assert.Equal(before["street"], List()["street"]);
    }

    [Theory]
    [InlineData(new byte[] { (byte)'a', (byte)'\n', 0x82, 0xA0 }, new[] { 2 })]
    [InlineData(new byte[] { 0x82, 0xA0, 0 }, new int[0])]
    public void ATextInAnotherEncodingIsTold(byte[] written, int[] lines)
    {
        File.WriteAllBytes(Path.Combine(folder, "source/packages/street/list.csv"), written);
        Assert.Equal(lines, Build().Problems.Select(problem => problem.Line));
    }

    [Fact]
    public void TablesThatDoNotFitAreToldBeforeOtherStepsReadThem()
    {
        Write("master/enemy.csv", "enemy_id\nmany");
        Assert.Contains(Build(new MasterStep(), new Change(() => Assert.Fail("It read them."))).Problems,
            problem => problem is { Line: 2, Field: "enemy_id" });
    }

    /// <summary>
    /// A button, check box or popup list needs a UIPlaySoundCue beside it. A disabled one will do,
    /// as it states that silence is meant.
    /// </summary>
    [Theory]
    [InlineData("Button: {}", false)]
    [InlineData("CheckBox: {}", false)]
    [InlineData("PopupList: {}", false)]
    [InlineData("Button: {}, UIPlaySoundCue: {}", true)]
    [InlineData("Button: {}, UIPlaySoundCue: { enabled: false }", true)]
    public void WhatCanBeClickedSaysHowItSounds(string components, bool isFine)
    {
        Write("builtin/Common/Plate.yaml", "object: Plate\ncomponents: { TouchArea: {} }");
        Write("packages/Shop/Counter.yaml", $"use: Common/Plate\ncomponents: {{ {components} }}");
        Assert.Equal(isFine ? [] : [2], Build().Problems.Select(problem => problem.Line));
    }

    [Theory]
    [InlineData("<svg\nwidth='1'", 2)]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='10'/>", 1)]
    public void ABrokenPictureIsTold(string svg, int line)
    {
        Write("packages/Shop/sign.svg", svg);
        var problem = Assert.Single(Build().Problems);
        Assert.EndsWith("sign.svg", problem.File);
        Assert.Equal(line, problem.Line);
    }

    [Fact]
    public void AllDownloadPointsOfTheGameHaveContent()
    {
        using var world = new HeadlessWorld();
        var served = Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone");
        var points = File.ReadAllLines(Directory.GetFiles(served, "downloadlist_*").Single()).Select(line => line.Split(',')[4]);
        // Superset takes the expected part first: points 1, 2 and 3 must occur, and others may.
        Assert.Superset(new HashSet<string> { "1", "2", "3" }, points.ToHashSet());
    }
}
