/*
 * Covers the game's own file layer in a scratch world: records and texts, folder rights on Unix, a
 * wrapping stream, key=value settings, the temporary cache and the lists of assets by folder. The
 * constructor makes the shipped folder the same as the data folder, so that Ship can write a
 * built-in package there and the code under test finds it. Ship therefore has to run before the
 * first read of a setting that is meant to come from it. At gives paths two folders deep that
 * nothing here creates beforehand, so the writers must make the folders themselves.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Core.Extensions;
using ONYR.Engine;
using ONYR.Libraries.AssetPathListAutoCreator;
using ONYR.Testing;
using Plovak.Brova.Client.Config;
using Plovak.Brova.Client.IO;
using Plovak.Brova.Client.Util.IO;
using Xunit;
using Directory = System.IO.Directory;
using File = Plovak.Brova.Client.Util.IO.File;
using Path = System.IO.Path;

namespace ONYR.Tests;

public sealed class FileTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public FileTests()
    {
        Folders.Current.Shipped = Folders.Current.Data;
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// One value is a field and the other a property, so the round trip shows that both kinds are
    /// stored and read back.
    /// </summary>
    public sealed class Note : ISerializableData
    {
        public string Text = "";
        public List<int> Numbers { get; set; } = [];
    }

    private static string At(string name) => Path.Combine(Folders.Current.Data, "some", "folder", name);

    /// <summary>
    /// The package is written whole, so a second call in the same test would replace the entries of
    /// the first instead of adding to them.
    /// </summary>
    private static void Ship(params PackageEntry[] entries) =>
        System.IO.File.WriteAllBytes(Path.Combine(Folders.Current.Shipped, BuiltIn.FileName), PackageFile.Write("builtin", [], entries));

    [Fact]
    public void RecordsComeBack_AndDamagedOnesAreNone()
    {
        Assert.Null(File.ReadSerialize<Note>(At("note")));
        File.WriteSerialize(At("note"), new Note { Text = "やあ", Numbers = [1, 2] });
        var read = File.ReadSerialize<Note>(At("note"))!;
        Assert.Equal(("やあ", 2), (read.Text, read.Numbers.Count));
        File.WriteText(At("note"), "{");
        // The expected message has to be announced before the read that logs it. A lone brace is
        // broken JSON, which must give null like a missing file and not throw.
        world.Expect("JSON");
        Assert.Null(File.ReadSerialize<Note>(At("note")));
    }

    /// <summary>The player's account lies in it. One that a former version has made is closed with the next start.</summary>
    [Fact]
    public void NobodyElseCanOpenTheGamesFolder()
    {
        if (OperatingSystem.IsWindows()) return;
        var (folder, common) = (At("game"), At("common"));
        Assert.Equal("rwx------", RightsAfterStart(folder));
        // These bits are rwxr-xr-x, a folder that others may look into. Taking the lock again has
        // to bring it back to rwx------.
        System.IO.File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        Assert.Equal("rwx------", RightsAfterStart(folder));
        Directory.CreateDirectory(common, UnixFileMode.StickyBit | (UnixFileMode)0b111_111_111);
        // The mode given at creation is narrowed by the umask of the process, so it is set once
        // more to be sure of the full rights. A folder with the sticky bit is shared by several
        // users, and its rights must stay as they are.
        System.IO.File.SetUnixFileMode(common, UnixFileMode.StickyBit | (UnixFileMode)0b111_111_111);
        Assert.Equal("rwxrwxrwx", RightsAfterStart(common));

        static string RightsAfterStart(string at)
        {
            // The lock is let go at once, or the second start on the same folder would find it
            // taken.
            FolderLock.Take(at)!.Dispose();
            var rights = (int)System.IO.File.GetUnixFileMode(at);
            // Place 0 tests bit 8, the owner's right to read, and place 8 tests bit 0. So
            // 0b111_000_000 is written as rwx------, and the sticky bit, which is bit 9, doesn't
            // show.
            return string.Concat("rwxrwxrwx".Select((right, place) => (rights >> (8 - place) & 1) == 1 ? right : '-'));
        }
    }

    [Fact]
    public void TextsAreReplacedOrGoOn()
    {
        Assert.Empty(File.ReadText(At("text")));
        File.WriteText(At("text"), "old");
        File.WriteText(At("text"), ["a", "b"]);
        File.WriteText(At("text"), "c", isAppend: true);
        // The text "c" was appended without a line end, while a list ends its lines. The appended
        // "d" therefore goes on in the same line, which gives "cd".
        world.Run(File.WriteTextAsync(At("text"), ["d", "e"], isAppend: true));
        Assert.Equal(["a", "b", "cd", "e"], File.ReadText(At("text")));
        // A copy whose source is missing must do nothing, not even make the folder of its target.
        File.Copy(At("none"), Path.Combine(Folders.Current.Data, "new", "copy"), isOverwrite: true);
        Assert.False(System.IO.Directory.Exists(Path.Combine(Folders.Current.Data, "new")));
        File.WriteText(At("x.meta"), "");
        Assert.Equal(["text"], FileExtensions.GetFiles(Path.GetDirectoryName(At("text"))!, true).Select(Path.GetFileName));
        // The parts are joined with a slash whatever the first one ends with, so a caller who
        // passes "a/" gets two of them.
        Assert.Equal("a//b", FileExtensions.CombinePath("a/", "b"));
    }

    [Fact]
    public void AWrappingStreamEndsTheOtherOne()
    {
        var inner = new MemoryStream([1, 2]);
        var outer = new WrappingStream(inner);
        Assert.Equal((1, true), (outer.ReadByte(), outer.CanRead));
        outer.Dispose();
        Assert.Equal((false, false), (outer.CanRead, inner.CanRead));
        // After the end the wrapper itself must refuse to read, with the exception that streams
        // use for this.
        Assert.Throws<ObjectDisposedException>(() => outer.Read(new byte[1], 0, 1));
    }

    /// <summary>
    /// Its path has to be that of the entry that the test ships. Size falls back to 5 without a
    /// usable number, so the 12 in the test can come from the text alone.
    /// </summary>
    private sealed class Numbers : ConfigTextBase<Numbers>
    {
        protected override string ResourcePath => "Config/Numbers";
        public int Size => SettingsAsInt("size", 5);
        public bool IsOn => SettingsAsBool("on");
        public string? Twice => Settings("twice");
        public string? Comment => Settings("# no");
    }

    [Fact]
    public void SettingsAreReadFromTexts()
    {
        // A doubled sign still gives 12, and TRUE counts in capitals. A line with two values gives
        // null, as does a key that begins with #, even when the line is indented. The key without
        // a value is there to show that it doesn't spoil the reading of the others.
        Ship(new PackageEntry("text", "Config/Numbers", "  # no = comment\nsize == 12\non = TRUE\ntwice = 1 = 2\nempty =\n"u8.ToArray()));
        Assert.Equal((12, true, null, null),
            (Numbers.Instance.Size, Numbers.Instance.IsOn, Numbers.Instance.Twice, Numbers.Instance.Comment));
    }

    [Fact]
    public void TemporaryFilesGoWhenTheyAreOldOrTakeTooMuchRoom()
    {
        Ship(new PackageEntry("record", "Config/TemporaryCacheConfig", NodeBinary.Write(
            YamlFile.Read("record: TemporaryCacheConfig\nmaxAvailableSize: 0.1\nexpirationDelay: 100", "test.yaml", [])!)));
        foreach (var name in new[] { "a", "b" })
        {
            TemporaryCache.CreateCacheFile(At(name), [1]);
            using var file = System.IO.File.OpenWrite(At(name));
            // The cache writes one byte, and the file is then stretched to 60 MiB without filling
            // it. It is closed at the end of each round, before the cache measures or deletes it.
            file.SetLength(60 << 20);
        }
        // With a delay of 0 days it has expired at once, so the clean-up removes it for its age
        // and not for its size.
        TemporaryCache.CreateCacheFile(At("old"), [1], expirationDelayDay: 0);
        // Two files of 62,914,560 bytes and one of a single byte make 125,829,121. Without one of
        // the big ones the rest is below the limit, so the clean-up has to stop after it.
        Assert.Equal((120L << 20) + 1, TemporaryCache.GetSpaceOccupied());
        TemporaryCache.DeleteCacheAllFile(forceDelete: false);
        // Both are more than 0.1 GB, and the one used last goes first.
        Assert.Equal(["a"], FileExtensions.GetFiles(Path.GetDirectoryName(At("a"))!, false).Select(Path.GetFileName));
        TemporaryCache.DeleteCacheAllFile(forceDelete: true);
        Assert.Equal(0, TemporaryCache.GetSpaceOccupied());
    }

    [Fact]
    public void DevelopersListAssetsByFolder()
    {
        var holder = new SceneObject("List");
        // The holder is off while the component gets its configuration, so that it doesn't start
        // without one.
        holder.SetActive(false);
        var list = holder.AddComponent<AssetPathListAutoCreatorManager>();
        list.Config = new() { ObservationTargets = [new() { Key = "story", DirPath = "stories" }] };
        list.WriteAssetPathListFile(["stories/one", "pictures/two"]);
        // The second list names "stories/one" again, yet it must come up once. The picture belongs
        // to no observed folder and is left out, and the names are given without the folder.
        list.WriteAssetPathListFile(["stories/one", "stories/three"]);
        holder.SetActive(true);
        Assert.Equal(["one", "three"], list.GetAssetNameList("story"));
        world.Expect("監視対象のパスが存在しないため");
        Assert.Null(list.GetAssetPathList("other"));
    }
}
