/*
 * Writes small package files into the data folder and checks how Package, BuiltIn and the scene
 * loader read them back. Tree turns YAML into the binary form of a record, template or scene,
 * Picture makes a PNG, and Write stores the entries under a name. Common and Shelves build two
 * packages, of which the second refers to assets in the first. The tests cover lookup by name and
 * type, shared pixel data, damaged files and references that lead back to themselves.
 */
using System;
using System.IO;
using System.IO.Hashing;
using System.Linq;
using System.Text;
using ONYR.Engine;
using ONYR.Testing;
using SkiaSharp;
using Xunit;

namespace ONYR.Tests;

public sealed class PackageTests
{
    /// <summary>
    /// Read from a record whose first line names this class. The key size in the YAML fills Size.
    /// </summary>
    public sealed class Settings : Asset
    {
        [Authored] public int Size { get; set; }
    }

    /// <summary>
    /// Both values are references by asset name, and the test package keeps them in a different
    /// package from the template that uses them.
    /// </summary>
    public sealed class Shelf : Component
    {
        [Authored] public Texture? Picture { get; set; }
        [Authored] public Settings? Settings { get; set; }
    }

    private static byte[] Tree(string text) => NodeBinary.Write(YamlFile.Read(text, "test.yaml", [])!);

    /// <summary>
    /// Left unpainted, since the tests look at its width of 4 and at who shares its data, not at
    /// its colours.
    /// </summary>
    private static byte[] Picture()
    {
        using var bitmap = new SKBitmap(4, 2);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>
    /// The folder comes from Folders.Current, and the tests create their HeadlessWorld before they
    /// call this.
    /// </summary>
    private static string Write(string name, string[] needs, params PackageEntry[] assets)
    {
        var path = Path.Combine(Folders.Current.Data, name);
        File.WriteAllBytes(path, PackageFile.Write(name, needs, assets));
        return path;
    }

    private static string Common() => Write("common", [],
        new("texture", "Crest", Picture()),
        new("record", "sizes", Tree("record: Settings\nsize: 7")));

    /// <summary>
    /// The template asks for crest although the texture is stored as Crest, so a reference must be
    /// found whatever its case. The notes lie below Shelf by name and serve the test of sub-assets.
    /// </summary>
    private static string Shelves() => Write("shelves", ["common"],
        new("template", "Shelf", Tree("object: Shelf\ncomponents: { Shelf: { picture: crest, settings: sizes } }")),
        new("text", "Shelf/notes", Encoding.UTF8.GetBytes("棚")));

    [Fact]
    public void AssetsAreFoundByNameAndType_AndAMissingOneIsNone()
    {
        using var world = new HeadlessWorld();
        var common = Package.Open(Common())!;
        var shelves = Package.Open(Shelves())!;
        Assert.Equal(("common", "shelves"), (common.Name, shelves.Name));

        var shelf = shelves.LoadAsync<Shelf>("SHELF");
        // Even a load from a file at hand must not be over within the call that starts it.
        Assert.False(shelf.IsOver);
        world.Until(() => shelf.IsOver);
        Assert.Equal((4, 7), (shelf.Asset!.Picture!.Width, shelf.Asset.Settings!.Size));
        Assert.Equal("棚", shelves.Load<TextAsset>("shelf/notes")!.Text);
        // The name exists here but belongs to a template, and in the next line to a record. A
        // wrong type gives null, just like a missing name.
        Assert.Null(shelves.Load<Texture>("shelf"));
        Assert.Null(common.Load<Shelf>("sizes"));

        // Names are not paths, so a step up to the other package finds nothing. The load still has
        // to end, with a null asset.
        var missing = shelves.LoadAsync<SceneObject>("../common");
        var all = shelves.LoadAllAsync<EngineObject>();
        var withBelow = shelves.LoadWithSubAssetsAsync<EngineObject>("shelf");
        world.Until(() => missing.IsOver && all.IsOver && withBelow.IsOver);
        Assert.Null(missing.Asset);
        Assert.Equal(["Shelf", "Shelf/notes"], all.All.Select(asset => asset.Name));
        Assert.Equal(["Shelf", "Shelf/notes"], withBelow.All.Select(asset => asset.Name));
    }

    [Fact]
    public void TwoOwnersOfOnePictureNeverFreeEachOthers()
    {
        using var world = new HeadlessWorld();
        var path = Common();
        var first = Package.Open(path)!;
        var second = Package.Open(path)!;
        Assert.Equal([first, second], Package.AllOpen);
        var one = first.Load<Texture>("crest")!;
        var other = second.Load<Texture>("crest")!;
        Assert.NotSame(one, other);
        // The two textures are separate objects over one set of pixels, so the pixels may go only
        // when the last texture does.
        Assert.Same(one.Data, other.Data);

        first.Close(destroyLoaded: true);
        Assert.False(one.Exists());
        Assert.True(other.Exists() && !other.Data.IsFreed);
        // Closed without destroyLoaded, a package leaves its loaded assets alive.
        second.Close();
        Assert.True(other.Exists());
        Assert.Empty(Package.AllOpen);

        // A package opened anew still finds the pixels that other keeps alive.
        var again = Package.Open(path)!.Load<Texture>("crest")!;
        Assert.Same(other.Data, again.Data);
        other.DestroyNow();
        again.DestroyNow();
        Assert.True(again.Data.IsFreed);
        // Freed pixels must not be handed out again, so this load has to make new ones.
        Assert.False(Package.Open(path)!.Load<Texture>("crest")!.Data.IsFreed);
    }

    /// <summary>Only the first sheet is unpacked by the load. The other still has its pixels when they are asked for.</summary>
    [Fact]
    public void AnAtlasOfTwoSheetsGivesEachSpriteItsOwn()
    {
        using var world = new HeadlessWorld();
        // The first sheet has two equal pixels and the second has one, so a sprite that got the
        // wrong sheet would differ in both length and content.
        byte[] often = [1, 2, 3, 255, 1, 2, 3, 255], seldom = [7, 8, 9, 255];
        var package = Package.Open(Write("sheets", [], new PackageEntry("atlas", "icons", AtlasAssets.Write(
            [new("often", 1, 0, 1, 1), new("seldom", 0, 0, 1, 1) { Sheet = 1 }],
            PackedPixels.Write(2, 1, often), PackedPixels.Write(1, 1, seldom)))))!;
        var load = package.LoadAsync<Atlas>("icons");
        world.Until(() => load.IsOver);
        var atlas = load.Asset!;
        Assert.Equal(often, atlas.TextureOf(atlas.Find("often")!).Data.Pixels);
        Assert.Equal(seldom, atlas.TextureOf(atlas.Find("seldom")!).Data.Pixels);
    }

    [Fact]
    public void WhoWritesAnAssetThatRefersToItselfReadsSo()
    {
        using var world = new HeadlessWorld();
        // Loading the font needs its replacement, which is the same font. The load must stop with
        // a message and not recurse without end.
        var package = Package.Open(Write("circle", [], new PackageEntry("record", "circle", Tree("record: Font\nreplacement: circle"))))!;
        Assert.Contains("refers to itself", Assert.Throws<InvalidDataException>(() => package.Load<Font>("circle")).Message);
    }

    [Fact]
    public void ADamagedFileIsNoPackage()
    {
        using var world = new HeadlessWorld();
        var path = Common();
        var whole = File.ReadAllBytes(path);
        var crc = Crc32.HashToUInt32(whole);
        Assert.NotNull(Package.Open(path, crc));
        // The cases are half a file, one byte too few, nothing at all, a web page and one byte too
        // many. Select is lazy, so the files are written and opened only while Assert.All walks
        // through the results.
        var isRead = new[] { whole[..(whole.Length / 2)], whole[..^1], [], Encoding.ASCII.GetBytes("<html>404</html>"),
            [.. whole, 0] }.Select(damaged =>
        {
            File.WriteAllBytes(path, damaged);
            var open = Package.OpenAsync(path, crc);
            world.Until(() => open.IsOver);
            return open.Asset is not null;
        });
        Assert.All(isRead, Assert.False);
        File.WriteAllBytes(path, whole[..(whole.Length / 2)]);
        // No checksum is given here, so the file's own structure has to reveal that half is
        // missing.
        Assert.Null(Package.Open(path));
        File.Delete(path);
        Assert.Null(Package.Open(path));
    }

    /// <summary>A file that came with the game is opened without a look at the checksum of the whole.</summary>
    [Fact]
    public void WhateverByteOfAFileIsWrong_AnAssetIsRightOrMissing()
    {
        using var world = new HeadlessWorld();
        var path = Common();
        var bytes = File.ReadAllBytes(path);
        for (var i = 0; i < bytes.Length; i++)
        {
            // Flips one bit for the file and then flips it back in memory, so each round has
            // exactly one wrong byte.
            bytes[i] ^= 4;
            File.WriteAllBytes(path, bytes);
            bytes[i] ^= 4;
            var package = Package.Open(path);
            // Passes when the package does not open, when the asset is missing or when Size is 7.
            // Only an asset that loads with another size fails.
            Assert.True(package?.Load<Settings>("sizes") is not { Size: not 7 });
            package?.Close();
        }
    }

    /// <summary>
    /// Refers to a component on another object of the same scene, which the YAML names by the
    /// relative path ../Shelf.
    /// </summary>
    public sealed class Door : Component
    {
        [Authored] public Shelf Behind { get; set; } = null!;
    }

    [Fact]
    public void ScenesAndBuiltInAssetsComeFromTheShippedPackage()
    {
        using var world = new HeadlessWorld();
        // Shipped and data folder become one, so the file that Write puts down is found as the
        // package shipped with the game.
        Folders.Current.Shipped = Folders.Current.Data;
        Write(BuiltIn.FileName, [],
            new("texture", "crest", Picture()),
            new("scene", "Scenes/Hall",
                Tree("objects:\n  - { object: Door, components: { Door: { behind: ../Shelf } } }\n"
                    + "  - { object: Shelf, components: { Shelf: { picture: crest } } }")));
        // The scene is stored as Scenes/Hall but asked for by its last part.
        var load = world.World.Scenes.Load("Hall");
        world.Until(() => load.IsOver);
        Assert.Equal(["Door", "Shelf"], load.Scene!.Roots.Select(root => root.Name));
        // The scene and a direct load must share one texture object, not two equal ones.
        Assert.Same(BuiltIn.Load<Texture>("crest"), world.World.Scenes.FindFirst<Door>()!.Behind.Picture);
        Assert.Null(BuiltIn.Load<SceneObject>("Nowhere"));
    }
}
