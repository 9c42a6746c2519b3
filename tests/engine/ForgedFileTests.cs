using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Numerics;
using System.Text;
using System.Threading.Tasks;
using ONYR.Engine;
using ONYR.Testing;
using SkiaSharp;
using Xunit;

namespace ONYR.Tests;

/// <summary>Anybody can run a server. Whatever it sends, the game goes on: what can't be read is missing.</summary>
public sealed class ForgedFileTests : IDisposable
{
    /// <summary>Bytes that one forged file may make the game take.</summary>
    private const long Modest = 200_000_000;

    private readonly HeadlessWorld world = new HeadlessWorld().Allow("");

    public void Dispose() => world.Dispose();

    private static string Save(byte[] file)
    {
        var path = Path.Combine(Folders.Current.Data, "forged");
        File.WriteAllBytes(path, file);
        return path;
    }

    private static byte[] Tree(string text) => NodeBinary.Write(YamlFile.Read(text, "forged.yaml", [])!);

    private static byte[] Bytes(Action<BinaryWriter> write)
    {
        var file = new MemoryStream();
        using (var writer = new BinaryWriter(file)) write(writer);
        return file.ToArray();
    }

    /// <summary>Lists in lists, each of which claims so many items.</summary>
    private static byte[] Nested(int depth, int claimed = 1) => Bytes(writer =>
    {
        writer.Write7BitEncodedInt(1);
        writer.Write("");
        for (var i = 0; i < depth; i++)
        {
            writer.Write((byte)2);
            writer.Write7BitEncodedInt(0);
            writer.Write7BitEncodedInt(claimed);
        }
        writer.Write(new byte[2]);
    });

    private static byte[] PictureOf(int width, int height) => Bytes(writer =>
    {
        writer.Write("PIX1"u8);
        writer.Write(width);
        writer.Write(height);
        // Bands of whole rows, all empty.
        var row = Math.Max(1, width * 4L);
        var (band, packed, packedSize, length) = (Math.Max(1, (1 << 21) / row) * row, new byte[100], 0L, 0);
        for (var left = height * row; left > 0; left -= band)
        {
            var size = Math.Min(band, left);
            if (size != packedSize) BrotliEncoder.TryCompress(new byte[packedSize = size], packed, out length, 3, 22);
            writer.Write(length);
            writer.Write(packed, 0, length);
        }
    });

    private static readonly Dictionary<string, (string Kind, Func<byte[]> File)> forged = new()
    {
        ["a picture of one row"] = ("texture", () => PictureOf(1_200_000, 1)),
        ["a picture of no size"] = ("texture", () => PictureOf(0, 0)),
        ["a picture of less than nothing"] = ("texture", () => PictureOf(-1000, -1)),
        ["a huge picture"] = ("texture", () => PictureOf(23_000, 23_000)),
        ["a picture beyond all numbers"] = ("texture", () => PictureOf(65_536, 65_536)),
        ["a tree without end"] = ("template", () => Nested(300_000)),
        ["a tree that claims too many items"] = ("record", () => Nested(50, 1_000_000_000)),
        ["a tree of claims that fit one by one"] = ("record", () => [.. Nested(90, 900_000), .. new byte[1_000_000]]),
        ["a large tree"] = ("scene", () => [.. Nested(1, 40_000_000), .. new byte[80_000_000]]),
        ["an atlas that claims too many sprites"] = ("atlas", () => Bytes(writer => writer.Write(int.MaxValue))),
        ["a skeleton that claims too many atlases"] = ("skeleton", () => Bytes(writer => writer.Write(int.MaxValue))),
        ["a skeleton of empty lists"] = ("skeleton", () => [.. new byte[4], .. "SEK1"u8, .. new byte[60_000_000]]),
        ["a skeleton whose bones all follow each other"] = ("skeleton", () => SkeletonAssets.Write(new()
        {
            Bones = [new("root", -1, default, 0, Vector2.One)],
            Follows = [.. Enumerable.Repeat(new FollowData("", 0, 0, 1, 1), 10_000)],
        })),
        ["a font that stands in for itself"] = ("record", () => Tree("record: Font\nreplacement: forged")),
        ["a long list of packages"] = ("manifest", () => Bytes(writer =>
        {
            Span<byte> line = [.. "abcde 0\n"u8];
            for (var i = 0; i < 2_000_000; i++)
            {
                for (var (at, rest) = (0, i); at < 5; at++, rest /= 26) line[at] = (byte)('a' + rest % 26);
                writer.Write(line);
            }
        })),
        ["a file larger than memory"] = ("text", () => new byte[70_000_000]),
        ["a shader that never ends"] = ("shader", () => "while (true) {} return texel;"u8.ToArray()),
        ["a shader of comments without end"] =
            ("shader", () => Encoding.UTF8.GetBytes("#" + string.Concat(Enumerable.Repeat("/* ", 1_000_000)))),
    };

    public static TheoryData<string> Forged => [.. forged.Keys];

    [Theory]
    [MemberData(nameof(Forged))]
    public void WhatClaimsTooMuchIsMissing_AndTakesLittle(string name)
    {
        var (kind, file) = forged[name];
        var path = Save(PackageFile.Write("forged", [], [new(kind, "forged", file())]));
        var before = GC.GetAllocatedBytesForCurrentThread();
        EngineObject? made = null;
        try { made = Package.Open(path)?.Load<EngineObject>("forged"); }
        catch (InvalidDataException) { }
        Assert.Null(made);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Modest);
    }

    /// <summary>Copies what it lies in, itself included.</summary>
    public sealed class Copier : Component
    {
        protected override void OnEnabled() => SceneObject.Instantiate(SceneObject);
    }

    /// <summary>Has content call it again, twice.</summary>
    public sealed class Caller : Component
    {
        [Authored] public Signal Called { get; set; } = new();

        protected override void Frame() => Call();

        [Callable]
        public void Call()
        {
            Called.Raise();
            Called.Raise();
        }
    }

    private static string Many(int count, Func<int, string> part) => string.Join(", ", Enumerable.Range(0, count).Select(part));

    /// <summary>Components that ask for endless work or memory with a few words.</summary>
    private static readonly Dictionary<string, string> greedy = new()
    {
        ["a clip of nearly no length"] =
            "ParticleSystem: {}, ClipPlayer: { clips: [{ loop: true, length: 1e-30, calls: { 0: Play } }, { loop: true, length: 1 }] }",
        ["a clip that races"] = "ParticleSystem: {}, Animator: { speed: 1e30, controller: { states: { "
            + "a: { clip: { loop: true, length: 1, calls: { 0: Play } } } } } }",
        ["particles without end"] = "ParticleSystem: { rate: 1e30, most: 2000000000, life: [1e9, 1e9] }",
        ["a burst without end"] = "ParticleSystem: { rate: 0, most: 2000000000, bursts: [{ count: 2000000000 }] }",
        ["a tree that unfolds"] = "BehaviourTree: { asset: { repeat: p0, parts: { "
            + Many(40, i => $"p{i}: [p{i + 1}, p{i + 1}]") + ", p40: { wait: 1 } } } }",
        ["an object that copies itself"] = "Copier: {}",
        ["a call that leads to itself"] = "Caller: { called: Caller.Call }",
        ["a picture laid side by side"] = "TextureWidget: { texture: dot, kind: tiled, size: [2000000000, 2000000000] }",
        ["a strip of countless pictures"] = "TextureWidget: { texture: tall, kind: tiled, size: [30000000, 1] }",
        ["many pictures laid side by side"] = Many(90, i => $"TextureWidget#{i}: {{ texture: dot, kind: tiled, size: [100, 100] }}"),
        ["a table of countless columns"] = "Table: { columns: 2000000000 }",
        ["a long text in a narrow place"] = $"Label: {{ fit: shrink, width: 30, height: 30, text: {new string('国', 200_000)} }}",
        ["a long list that copies take along"] = $"Copier: {{}}, PopupList: {{ items: [{Many(60_000, _ => "''")}] }}",
        ["countless components"] = Many(3000, i => $"ParticleSystem#{i}: {{}}"),
    };

    public static TheoryData<string> Greedy => [.. greedy.Keys];

    [Theory]
    [MemberData(nameof(Greedy))]
    public Task WhatAsksForTooMuchLeavesTheGameRunning(string name) => Task.Run(() => world.With(() =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        new SceneObject("Camera").AddComponent<Camera>();
        var dot = PackedPixels.Write(1, 1, new byte[4]);
        var template = Tree($"object: greedy\ncomponents: {{ Panel: {{}}, {greedy[name]} }}");
        Package.Open(Save(PackageFile.Write("greedy", [],
            [new("texture", "dot", dot), new("texture", "tall", PictureOf(1, 8192)), new("template", "greedy", template)])))!
            .Load<SceneObject>("greedy")!.Instantiate();
        for (var i = 0; i < 5; i++)
        {
            world.Frames();
            World.State<DrawList>().Build();
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Modest);
    })).WaitAsync(TimeSpan.FromMinutes(5));

    private static PackageEntry[] WholeFiles()
    {
        var pixels = new byte[40 * 30 * 4];
        new Random(1).NextBytes(pixels);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(40, 30, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
        var sheet = PackedPixels.Write(40, 30, pixels);
        var atlas = AtlasAssets.Write([new("a", 0, 0, 20, 20), new("b", 20, 0, 20, 20) { Sheet = 1 }], sheet, sheet);
        var figure = new SkeletonReader([]).Read(YamlFile.Read("""
            bones: { root: { at: [1, 0] }, arm: { in: root, at: [1, 0] }, hand: { in: arm }, goal: { in: root } }
            slots: { arm: { bone: arm, shows: a }, hand: { bone: hand, shows: b } }
            attachments:
              arm: { a: { sprite: a, size: [2, 2] } }
              hand: { b: { sprite: a, mesh: { points: [0, 0, 1, 0, 1, 1], uvs: [0, 0, 1, 0, 1, 1], triangles: [0, 1, 2] } } }
            reaches: { arm: { bones: [arm, hand], target: goal, tip: [1, 0] } }
            motions:
              go: { length: 1, arm: { turn: { 0: 0, 1: 90 } }, slot hand: { shows: { 0.5: b } }, order: { 0: [hand, arm] } }
            """, "figure.yaml", [])!);
        return
        [
            new("texture", "packed", sheet),
            .. new[] { SKEncodedImageFormat.Png, SKEncodedImageFormat.Jpeg, SKEncodedImageFormat.Webp }
                .Select(format => new PackageEntry("texture", $"{format}", image.Encode(format, 80).ToArray())),
            new("atlas", "atlas", atlas),
            new("skeleton", "figure", SkeletonAssets.Write(figure, atlas)),
            new("template", "template",
                Tree("object: template\nat: [1, 2, 3]\nchildren: [{ object: B, components: { Label: { text: b } } }]")),
            new("scene", "scene", Tree("objects: [{ object: A }, { object: B, active: false }]")),
            new("record", "record", Tree("record: Material\nshader: plain\ntexture: packed")),
            new("manifest", "manifest", "a 12 b c\nb 13\n"u8.ToArray()),
            new("shader", "shader", "// Plain, for what isn't lit.\nreturn texel;"u8.ToArray()),
        ];
    }

    private static byte[] Damage(byte[] whole, Random chance)
    {
        var file = whole.ToArray();
        for (var i = chance.Next(1, 8); i > 0; i--)
        {
            var at = chance.Next(chance.Next(2) == 0 ? Math.Min(64, file.Length) : file.Length);
            file[at] = chance.Next(3) switch { 0 => (byte)chance.Next(256), 1 => 255, _ => (byte)(file[at] ^ 1 << chance.Next(8)) };
        }
        return chance.Next(8) == 0 ? file[..chance.Next(file.Length)] : file;
    }

    [Fact]
    public void AWholeFileIsRead()
    {
        var load = Package.Open(Save(PackageFile.Write("whole", [], WholeFiles())))!.LoadAllAsync<EngineObject>();
        world.Until(() => load.IsOver);
        Assert.Equal(WholeFiles().Select(file => file.Name), load.All.Select(made => made.Name));
        Assert.All(load.All, Use);
    }

    /// <summary>Also with the right checksum, which a server can give to any file.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ADamagedFileNeverEndsTheGame(int seed)
    {
        var (chance, whole, read) = (new Random(seed), WholeFiles(), 0);
        for (var i = 0; i < 600; i++)
        {
            var entry = whole[i % whole.Length];
            var isWithin = chance.Next(4) > 0;
            var file = PackageFile.Write("damaged", [], [isWithin ? entry with { Content = Damage(entry.Content, chance) } : entry]);
            var path = Save(isWithin ? file : Damage(file, chance));
            var before = GC.GetAllocatedBytesForCurrentThread();
            if (Package.Open(path) is not { } package) continue;
            var load = package.LoadAllAsync<EngineObject>();
            world.Until(() => load.IsOver);
            foreach (var made in load.All) Use(made);
            package.Close(destroyLoaded: true);
            read += load.All.Count;
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Modest);
        }
        Assert.InRange(read, 100, 500);
    }

    private void Use(EngineObject made)
    {
        if (made is Texture texture) _ = texture.Data.Pixels;
        if (made is Atlas atlas) foreach (var sheet in atlas.Sheets) _ = sheet.Data.Pixels;
        if (made is not SkeletonData skeleton) return;
        var figure = world.Make<SkeletonFigure>();
        figure.Data = skeleton;
        if (figure.Has("go")) figure.Play("go");
        world.Frames(3);
        figure.SceneObject.DestroyNow();
    }

    [Theory]
    [InlineData("{ \"Seconds\": 1e30, \"Layers\": [] }")]
    [InlineData("{ \"Seconds\": 1, \"Layers\": [null] }")]
    [InlineData("{ \"Seconds\": 1, \"Layers\": [{}] }")]
    public void AFilmThatCanNotBeShownIsNone(string film) => Assert.Null(Film.Read(Encoding.UTF8.GetBytes(film)));

    [Fact]
    public void AnArchiveLargerThanMemoryIsNotBound()
    {
        using var files = new SoundFiles();
        Assert.Equal(0u, new ArchiveBinder().Bind(files.Archive("large.cpk", ("a", new byte[70_000_000])), out _));
    }

    [Theory]
    [InlineData("[{ \"Name\": \"a\", \"From\": 0, \"Size\": 4, \"Channels\": 2, \"Length\": 2000000000 }]")]
    [InlineData("[null]")]
    [InlineData("[{}]")]
    public void ASoundThatCanNotBePlayedIsSilent(string cues)
    {
        using var files = new SoundFiles();
        var binder = new ArchiveBinder();
        binder.Bind(files.Archive("a.cpk", ("a.cue", Encoding.UTF8.GetBytes(cues)), ("a.wave", new byte[4])), out _);
        World.State<Sounds>().AddSheet("a", binder, "a.cue", "a.wave");
        var source = world.Make<SoundSource>();
        (source.CueSheet, source.CueName) = ("a", "a");
        source.Play();
        world.Frames();
        Assert.Equal(SoundStatus.Error, source.Status);
    }

    /// <summary>Packed it is tiny, and each of its entries takes a hundred bytes.</summary>
    [Fact]
    public void AnEndlessListOfSoundsIsNotRead()
    {
        using var files = new SoundFiles();
        var binder = new ArchiveBinder();
        var list = Encoding.UTF8.GetBytes("[" + string.Concat(Enumerable.Repeat("{\"Name\":\"a\"},", 1_000_000)) + "{}]");
        binder.Bind(files.Archive("a.cpk", ("a.cue", list)), out _);
        World.State<Sounds>().AddSheet("a", binder, "a.cue", "a.wave");
        var source = world.Make<SoundSource>();
        (source.CueSheet, source.CueName) = ("a", "a");
        var before = GC.GetAllocatedBytesForCurrentThread();
        source.Play();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, list.Length);
    }

    [Fact]
    public void LongSoundsBeyondTheMemoryAreSilent()
    {
        using var files = new SoundFiles();
        var binder = new ArchiveBinder();
        var cues = "[{ \"Name\": \"a\", \"From\": 0, \"Size\": 4, \"Channels\": 2, \"Length\": 28000000 }]";
        binder.Bind(files.Archive("a.cpk", ("a.cue", Encoding.UTF8.GetBytes(cues)), ("a.wave", new byte[4])), out _);
        World.State<Sounds>().AddSheet("a", binder, "a.cue", "a.wave");
        var sources = Enumerable.Range(0, 10).Select(_ => world.Make<SoundSource>()).ToList();
        foreach (var source in sources)
        {
            (source.CueSheet, source.CueName) = ("a", "a");
            source.Play();
        }
        Assert.Equal(SoundStatus.Preparing, sources[0].Status);
        Assert.Equal(SoundStatus.Error, sources[^1].Status);
    }

    /// <summary>Each of these once took time with the square of its length: hours for a page like this.</summary>
    [Theory]
    [InlineData("<a a")]
    [InlineData("<!--")]
    [InlineData("<!doctype")]
    [InlineData("<form ")]
    [InlineData("<script>")]
    [InlineData("background")]
    [InlineData("[url")]
    [InlineData("<a href='")]
    [InlineData("a")]
    public Task ALongPageIsReadAtOnce(string part)
    {
        var page = "<p>" + string.Concat(Enumerable.Repeat(part, 300_000));
        return Task.Run(() => WebPage.Read(page)).WaitAsync(TimeSpan.FromMinutes(5));
    }
}
