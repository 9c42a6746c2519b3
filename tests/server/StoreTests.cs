/*
 * Checks how the Store keeps records in its SQLite file, server.db, and how it recovers when that
 * file is harmed. Each test works in a temporary folder and closes and reopens the Store, so that
 * what it reads comes from the file and not from memory. Run reaches into the same file with plain
 * SQL to set up states that the Store itself would not write, and SaveAll fills it with enough
 * records to make damage felt.
 */
using System;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using ONYR.Server.Protocol;
using ONYR.Server.Storage;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class StoreTests
{
    /// <summary>
    /// With names of fifty letters this gives at least 100,000 letters of data, so a wiped stretch
    /// or a cut in the middle falls among the records.
    /// </summary>
    private const int Records = 2000;

    /// <summary>
    /// Shares its stored name with Thing, so a record saved as the one must be found as the other.
    /// The name in the attribute ties a record to its class, not the name of the class.
    /// </summary>
    [Stored("Thing")]
    private sealed class Renamed
    {
        public int amount = 0;
    }

    [Stored("Thing")]
    private sealed class Thing
    {
        public int amount;
        public string? Name { get; set; }
    }

    /// <summary>
    /// Pooling is off so that disposing really closes the file. A pooled connection would keep it
    /// open while the tests go on to copy, replace or delete it.
    /// </summary>
    private static void Run(string file, string sql)
    {
        using var store = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={file};Pooling=False");
        store.Open();
        new Microsoft.Data.Sqlite.SqliteCommand(sql, store).ExecuteNonQuery();
    }

    [Fact]
    public void ARenamedClassFindsItsRecords_ANewerFileIsLeftAlone_AndNobodyElseReadsIt()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        using (var store = new Store(folder)) store.Save(new Thing { amount = 7 }, owner: 1);
        // 0 is the version SQLite reports for a file in which none was ever set. Such a file must
        // still open with its records.
        SetVersion(0);
        // These bits are rwxr-xr-x, so others could read the folder. Opening the store must narrow
        // them to the owner's three.
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        using (var store = new Store(folder))
        {
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
            Assert.Equal(7, store.Find<Renamed>(1)!.amount);
            // A plain object has no stored name, so there is nothing to file it under.
            Assert.Throws<InvalidOperationException>(() => store.Save(new object(), 1));
        }
        SetVersion(99);
        // With its table renamed the file no longer fits this Store. The error must still speak of
        // the newer version, so the version has to be looked at before the tables are.
        Run(Path.Combine(folder, "server.db"), "ALTER TABLE record RENAME TO things");
        Assert.Contains("newer version", Assert.Throws<InvalidDataException>(() => new Store(folder)).Message);
        Directory.Delete(folder, recursive: true);

        void SetVersion(int version) => Run(Path.Combine(folder, "server.db"), $"PRAGMA user_version = {version}");
    }

    [Fact]
    public void RecordsAreKeptByOwnerAndId_AndWorkThatFailsLeavesNone()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        using (var store = new Store(folder))
        {
            // The ids are saved out of order, and as text 9 would come after 100. The list read
            // back further down must be in order of number.
            foreach (var id in new[] { 10, 9, 100 }) store.Save(new Thing { amount = id, Name = "刀" }, owner: 1, id);
            store.Save(new Thing { amount = 5 }, owner: 2, "a text");
            // The same owner and id again: the second save replaces the first, so 6 is found later
            // and not 5.
            store.Save(new Thing { amount = 6 }, owner: 2, "a text");
            // The exception is one the store has no cause to throw, so catching it shows that
            // Together passes on the failure of the work itself.
            Assert.Throws<TimeZoneNotFoundException>(() => store.Together<int>(() =>
            {
                store.Delete<Thing>(1, 9);
                throw new TimeZoneNotFoundException();
            }));
            // The bound itself is kept: the record with 9 goes, the one with 10 stays.
            store.DeleteBelow<Thing>(1, nameof(Thing.amount), 10);
            store.Save(new Thing(), owner: 3);
            Assert.NotNull(store.Shared<Thing>(3));
            store.Delete<Thing>(3);
            Assert.Null(store.Shared<Thing>(3));
        }
        using (var store = new Store(folder))
        {
            Assert.Equal([10, 100], store.All<Thing>(1).Select(thing => thing.amount));
            Assert.Equal((6, "刀"), (store.Find<Thing>(2, "a text")!.amount, store.Find<Thing>(1, 100)!.Name));
            // The owner is looked up by id alone, and an unknown id gives null rather than an
            // error.
            Assert.Equal((2L, null), (store.OwnerOf<Thing>("a text"), store.OwnerOf<Thing>("another")));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A wrong letter in a key leaves each page right, but the table and its index differ.</summary>
    [Theory]
    [InlineData("wiped")]
    [InlineData("cut off")]
    [InlineData("a wrong letter")]
    [InlineData("without its table")]
    [InlineData("emptied")]
    [InlineData("gone")]
    public void ADamagedFileIsReplacedByItsCopy_AndNothingElseBesideItIsTouched(string damage)
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var file = Path.Combine(folder, "server.db");
        using (var store = new Store(folder)) SaveAll(store, amount: 1);
        var bytes = File.ReadAllBytes(file);
        // Zeros over 4096 bytes, starting a third of the way into the file.
        if (damage == "wiped") Array.Clear(bytes, bytes.Length / 3, 4096);
        // Raises one byte, the T of the last "Thing" in the file, to a U.
        if (damage == "a wrong letter") bytes[bytes.AsSpan().LastIndexOf("Thing"u8)]++;
        // Half of the bytes for a cut, none for an emptied file. Otherwise they are written as
        // they are, and the two cases below do their harm afterwards.
        File.WriteAllBytes(file, damage switch { "cut off" => bytes[..(bytes.Length / 2)], "emptied" => [], _ => bytes });
        if (damage == "without its table") Run(file, "DROP TABLE record");
        if (damage == "gone") File.Delete(file);
        // Files that somebody else might have put beside the store, with names much like its own.
        // They must outlast the repair.
        string[] own = [file + "-old", file + "-backup"];
        foreach (var backup in own) File.WriteAllBytes(backup, bytes);
        // The first opening puts the copy in place. The second must find a sound file, which is
        // why the message may appear only once.
        foreach (var _ in (int[])[1, 2])
            using (var store = new Store(folder)) Assert.Equal(Records, store.All<Thing>(1).Count);
        Assert.Single(world.Messages, message => message.Text.Contains("damaged or gone"));
        Assert.All(own, backup => Assert.True(File.Exists(backup)));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ADamagedFileDoesNotBecomeTheCopy()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            store.KeepCopy();
            SaveAll(store, amount: 2);
            // The file stays a valid database, but one record no longer holds readable JSON. The
            // copy kept before has 1 in each record, so finding 1 and not 2 shows that the copy
            // was used and had not been overwritten by the harmed file.
            Run(Path.Combine(folder, "server.db"), "UPDATE record SET data = '{' WHERE id = 7");
        }
        using (var store = new Store(folder)) Assert.Equal(Records, store.All<Thing>(1).Count(thing => thing.amount == 1));
        Assert.Empty(Directory.GetFiles(folder, "*.new"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheFileAloneHoldsAllThatHasHappened()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var copied = Directory.CreateDirectory(Path.Combine(folder, "copied")).FullName;
        // As earlier versions did.
        using (new Store(folder)) { }
        // The journal mode is remembered in the file. If the store left it so, fresh records could
        // lie in server.db-wal, and a copy of server.db alone would miss them.
        Run(Path.Combine(folder, "server.db"), "PRAGMA journal_mode = WAL");
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            // Copied while the store is still open, so nothing may wait for its closing to be
            // written.
            File.Copy(Path.Combine(folder, "server.db"), Path.Combine(copied, "server.db"));
            Assert.Empty(Directory.GetFiles(folder, "server.db-*"));
        }
        using (var store = new Store(copied)) Assert.Equal(Records, store.All<Thing>(1).Count);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Saves ids 0 to 1999 for owner 1 as one piece of work. A second call with another amount
    /// replaces the same records. Together wants a result, hence the true.
    /// </summary>
    private static void SaveAll(Store store, int amount) => store.Together(() =>
    {
        for (var id = 0; id < Records; id++) store.Save(new Thing { amount = amount, Name = new('x', 50) }, owner: 1, id);
        return true;
    });
}
