/*
 * Checks how the text lists about sound archives are parsed, remembered and merged: rows of
 * properties, rows of downloads, the file of stored versions, and the tables that lead from data
 * names and cues to archives. The tests share no fields. They build their own HeadlessWorld, and
 * those that need real archives also take a SoundFiles folder. Where versions must outlast a run,
 * a local helper disposes one world and opens the next over the same data folder.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Testing;
using Xunit;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Tests;

public sealed class ArchiveListTests
{
    [Fact]
    public void PropertyRowsAreReadAsTheyStand()
    {
        using var world = new HeadlessWorld();
        world.Expect("is no file name");
        // Within one text the first row of a name wins, so a keeps a.cpk and not other.cpk. The
        // row of b is left out because its archive name holds a path, which gives the message
        // expected above.
        var rows = CPKProperty.GetDictionaryFromText(
            "# comment\n\na,a.cpk,sheet, file ,TRUE,c1\r\na,other.cpk,s,f,false\nb,../b.cpk,s,f,false\nc,c.cpk,s,f, False \r\n");
        Assert.Equal(["a", "c"], rows.Keys);
        // Spaces around the file name are kept, while the flag is read without regard to case or
        // spaces: TRUE here, and " False " in the row of c.
        Assert.Equal(new CPKProperty
        {
            DataName = "a",
            CpkName = "a.cpk",
            CueSheetName = "sheet",
            SheetFileName = " file ",
            IsSystem = true,
        }, rows["a"]);
        // A flag must be a word, so 1 is refused, and so is a row that ends before its flag.
        Assert.ThrowsAny<FormatException>(() => CPKProperty.GetDictionaryFromText("a,a.cpk,s,f,1"));
        Assert.ThrowsAny<FormatException>(() => CPKProperty.GetDictionaryFromText("a,a.cpk,s,f"));
    }

    /// <summary>
    /// A row of three fields is complete without a digest. A comma with nothing after it also gives
    /// null, but leaves one message, and fields after the digest are ignored.
    /// </summary>
    [Theory]
    [InlineData("a.cpk,3,10", null, 0)]
    [InlineData("a.cpk,3,10,", null, 1)]
    [InlineData("a.cpk,3, +10 ,ff,more", "ff", 0)]
    public void ADownloadRowMayLackItsDigest(string row, string? digest, int messages)
    {
        using var world = new HeadlessWorld();
        var archive = CPKVersionData.GetDictionaryFromText(row)["a.cpk"];
        Assert.Equal(("3", 10, digest), (archive.Version, archive.FileSize, archive.MD5HashHexString));
        Assert.Equal(messages, world.Messages.Count);
        // This size is one more than an int can hold.
        Assert.ThrowsAny<Exception>(() => CPKVersionData.GetDictionaryFromText("a.cpk,3,2147483648"));
    }

    [Fact]
    public void VersionsAreRememberedInOneLine()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-").FullName;
        var file = Path.Combine(folder, "CpkFileVersion.txt");
        InNewRun(() =>
        {
            CPKVersionManager.SetVersion("a.cpk", "3");
            CPKVersionManager.SetVersion("b.cpk", "12");
            CPKVersionManager.Save();
            Assert.Equal("a.cpk,3;b.cpk,12;\n", File.ReadAllText(file));
            CPKVersionManager.DeleteKey("a.cpk");
            CPKVersionManager.Save();
        });
        // A name without a stored version gives "0", as x.cpk does. For a.cpk the new run reads
        // "3", although its key was deleted before the second save.
        InNewRun(() => Assert.Equal(("3", "0"), (CPKVersionManager.GetVersion("a.cpk"), CPKVersionManager.GetVersion("x.cpk"))));
        // Entries without a comma and empty ones are skipped, and a name that comes twice is
        // listed once.
        File.WriteAllText(file, "damaged;;b.cpk,7;b.cpk,8");
        InNewRun(() => Assert.Equal(["b.cpk"], CPKVersionManager.GetKeyList()));
        Directory.Delete(folder, recursive: true);

        // The folder is set before the action touches the versions, so that they are read from and
        // written to the shared file.
        void InNewRun(Action act)
        {
            using var world = new HeadlessWorld();
            Folders.Current.Data = folder;
            act();
        }
    }

    [Fact]
    public void AnArchiveOfTheStartUpStaysUntilItIsBoundAnew()
    {
        using var files = new SoundFiles();
        using var world = new HeadlessWorld();
        var bindings = new ArchiveBindings();
        bindings.Bind("startup.cpk", files.Archive("1", ("old", [1])));
        // Unbinding leaves this archive loadable. Only the second Bind under the same name takes
        // "old" away.
        bindings.Unbind("startup.cpk");
        Assert.NotNull(bindings.Binder.Load("old"));
        bindings.Bind("startup.cpk", files.Archive("2", ("new", [1])));
        Assert.NotNull(bindings.Binder.Load("new"));
        Assert.Null(bindings.Binder.Load("old"));
    }

    [Fact]
    public void LaterListsReplaceDataNamesAndNeverCues_ButANewVersionReplacesItsList()
    {
        using var files = new SoundFiles();
        using var world = new HeadlessWorld();
        Folders.Current.Shipped = files.Folder;
        var tables = OnyrSound.SoundArchive;
        const string startup = "d,2.cpk,s,s,false,c,e\nm.film,m.cpk,s,s,false,f\n";
        Read(SoundCpkType.SYSTEM, "Sytem", "d,1.cpk,s,s,false,c\n");
        Read(SoundCpkType.START_UP, "Startup", startup);
        // The later list moves d from 1.cpk to 2.cpk, but cue c stays with the archive that named
        // it first. The m.film row gets no property entry, yet its cue f is known.
        Assert.Equal(("2.cpk", "1.cpk", "m.cpk"),
            (tables.CpkPropertyDict["d"].CpkName, tables.CpkSoundDataDict["c"].CpkName, tables.CpkSoundDataDict["f"].CpkName));
        Assert.False(tables.CpkPropertyDict.ContainsKey("m.film"));

        Read(SoundCpkType.SYSTEM, "Sytem", "d,3.cpk,s,s,false,g\n");
        Assert.Equal(("3.cpk", "3.cpk"), (tables.CpkPropertyDict["d"].CpkName, tables.CpkSoundDataDict["g"].CpkName));
        // The second system list no longer names c, so its claim on 1.cpk is gone, and reading the
        // start-up list again gives c to 2.cpk.
        Read(SoundCpkType.START_UP, "Startup", startup);
        Assert.Equal("2.cpk", tables.CpkSoundDataDict["c"].CpkName);

        void Read(SoundCpkType type, string name, string list)
        {
            // The archive is written anew under the same path, so it has to be bound again before
            // the tables are updated from it.
            files.Archive("Cpk/list.cpk", ($"CPKPropertyList{name}.txt", System.Text.Encoding.UTF8.GetBytes(list)));
            world.Run(tables.BindCPK("list.cpk", isSystem: true));
            world.Run(tables.UpdateCpkPropertyDicts(type));
        }
    }
}
