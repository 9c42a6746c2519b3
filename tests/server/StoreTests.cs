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
    private const int Records = 2000;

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
        SetVersion(0);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(Path.Combine(folder, "server.db"), (UnixFileMode)0b110_100_100);
        using (var store = new Store(folder))
        {
            store.KeepCopy();
            if (!OperatingSystem.IsWindows())
                Assert.All(Directory.GetFiles(folder), file =>
                    Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file)));
            Assert.Equal(7, store.Find<Renamed>(1)!.amount);
            Assert.Throws<InvalidOperationException>(() => store.Save(new object(), 1));
        }
        SetVersion(99);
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
            foreach (var id in new[] { 10, 9, 100 }) store.Save(new Thing { amount = id, Name = "刀" }, owner: 1, id);
            store.Save(new Thing { amount = 5 }, owner: 2, "a text");
            store.Save(new Thing { amount = 6 }, owner: 2, "a text");
            Assert.Throws<TimeZoneNotFoundException>(() => store.Together<int>(() =>
            {
                store.Delete<Thing>(1, 9);
                throw new TimeZoneNotFoundException();
            }));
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
            Assert.Equal((2L, null), (store.OwnerOf<Thing>("a text"), store.OwnerOf<Thing>("another")));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The file is overwritten in two places, or half of it is missing, which makes all of it unreadable.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void ADamagedFileCostsOnlyWhatLayInTheDamage_AndOfThatOnlyTheChangesSinceTheLastCopy(bool hasCopy, bool isCutOff)
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var file = Path.Combine(folder, "server.db");
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            store.KeepCopy();
            File.Copy(file + ".copy", file + ".yesterday");
            // What has a broken record is no copy.
            Run(file, "UPDATE record SET data = '{' WHERE id = 7");
            store.KeepCopy();
            Assert.Equal(File.ReadAllBytes(file + ".yesterday"), File.ReadAllBytes(file + ".copy"));
            Assert.False(File.Exists(file + ".copy.new"));
            SaveAll(store, amount: 2);
            store.Delete<Thing>(1, 5);
        }
        File.Delete(file + ".copy");
        if (hasCopy) File.Move(file + ".yesterday", file + ".copy");
        using (var damage = File.OpenWrite(file))
        {
            if (isCutOff) damage.SetLength(damage.Length / 2);
            foreach (var third in (int[])[1, 2])
            {
                damage.Position = damage.Length * third / 3;
                damage.Write(new byte[4096]);
            }
        }
        using (var store = new Store(folder))
        {
            var amounts = store.All<Thing>(1).Select(thing => thing.amount).ToList();
            Assert.Equal(isCutOff, store.Find<Thing>(1, 5) is not null);
            Assert.Equal(hasCopy, amounts.Count >= Records - 1);
            var least = isCutOff ? 0 : hasCopy ? Records * 3 / 4 : Records / 4;
            Assert.InRange(amounts.Count(amount => amount == 2), least, isCutOff ? 0 : Records - 2);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Each page looks right, but the table and its index differ.</summary>
    [Fact]
    public void AWrongLetterInAKeyCostsNothing()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        using (var store = new Store(folder)) SaveAll(store, amount: 1);
        var file = Path.Combine(folder, "server.db");
        var bytes = File.ReadAllBytes(file);
        bytes[bytes.AsSpan().LastIndexOf("Thing"u8)]++;
        File.WriteAllBytes(file, bytes);
        using (var store = new Store(folder))
        {
            Assert.Equal(Records, store.All<Thing>(1).Count);
            foreach (var id in Enumerable.Range(0, Records)) store.Delete<Thing>(1, id);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The files are taken as a crash leaves them, all but one.</summary>
    [Theory]
    [InlineData("server.db")]
    [InlineData("server.db-wal")]
    public void AFileThatIsGoneAfterACrashCostsOnlyTheChangesSinceTheLastCopy(string gone)
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var crashed = Directory.CreateDirectory(Path.Combine(folder, "crashed")).FullName;
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            store.KeepCopy();
            foreach (var id in Enumerable.Range(0, 20)) store.Save(new Thing { amount = 2 }, owner: 1, id);
            foreach (var name in (string[])["server.db", "server.db-wal", "server.db.copy"])
                if (name != gone) File.Copy(Path.Combine(folder, name), Path.Combine(crashed, name));
        }
        foreach (var _ in (int[])[1, 2])
            using (var store = new Store(crashed)) Assert.Equal(Records, store.All<Thing>(1).Count(thing => thing.amount == 1));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// After a crash a player puts a backup back, or has copied the file and its journal at two times. The journal goes on from that file,
    /// or it has begun after a later one, and would leave only parts of both.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void ABackupIsNotMixedWithWhatACrashHasLeft(bool hasNewJournal, int amount)
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var restored = Directory.CreateDirectory(Path.Combine(folder, "restored")).FullName;
        using (var store = new Store(folder)) SaveAll(store, amount: 1);
        File.Copy(Path.Combine(folder, "server.db"), Path.Combine(restored, "server.db"));
        using (var store = new Store(folder))
        {
            // Nothing of a refused request stays, and the next one begins the journal.
            Assert.Throws<Refusal>(() => store.Together<bool>(() =>
            {
                store.Save(new Thing(), owner: 2);
                throw new Refusal(Refusal.BadRequest, "");
            }));
            SaveAll(store, amount: 2);
            if (hasNewJournal) store.KeepCopy();
            SaveAll(store, amount: 3, first: hasNewJournal ? Records / 2 : 0);
            File.Copy(Path.Combine(folder, "server.db-wal"), Path.Combine(restored, "server.db-wal"));
        }
        using (var store = new Store(restored))
            Assert.Equal([(amount, Records)], store.All<Thing>(1).CountBy(thing => thing.amount).Select(all => (all.Key, all.Value)));
        Assert.Equal(hasNewJournal, world.Messages.Any(message => message.Text.Contains("server.db-wal.damaged")));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A synchronised folder has brought the journal from the middle of an evening, and the file from the end, or another computer's.
    /// </summary>
    [Fact]
    public void AJournalOfAnotherTimeOrComputerIsLeftOut()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var (first, second, journal) = (Path.Combine(folder, "first"), Path.Combine(folder, "second"), Path.Combine(folder, "journal"));
        using (var store = new Store(first)) SaveAll(store, amount: 1);
        Directory.CreateDirectory(second);
        File.Copy(Path.Combine(first, "server.db"), Path.Combine(second, "server.db"));
        using (var store = new Store(first))
        {
            SaveAll(store, amount: 2);
            File.Copy(Path.Combine(first, "server.db-wal"), journal);
            SaveAll(store, amount: 3);
        }
        using (var store = new Store(second)) SaveAll(store, amount: 4);
        foreach (var (computer, amount) in new[] { (first, 3), (second, 4) })
        {
            File.Copy(journal, Path.Combine(computer, "server.db-wal"));
            using var store = new Store(computer);
            Assert.Equal([(amount, Records)], store.All<Thing>(1).CountBy(thing => thing.amount).Select(all => (all.Key, all.Value)));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AJournalWithTheNextNumber_AsEarlierVersionsLeaveIt_IsTakenOver()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var crashed = Directory.CreateDirectory(Path.Combine(folder, "crashed")).FullName;
        using (var store = new Store(folder)) SaveAll(store, amount: 1);
        using (var earlier = StoreFile.Open(Path.Combine(folder, "server.db")))
        {
            using var number = new Microsoft.Data.Sqlite.SqliteCommand("PRAGMA application_id", earlier);
            using var change = new Microsoft.Data.Sqlite.SqliteCommand(
                $"PRAGMA application_id = {(long)number.ExecuteScalar()! + 1}; DELETE FROM record", earlier);
            change.ExecuteNonQuery();
            foreach (var name in (string[])["server.db", "server.db-wal"]) File.Copy(Path.Combine(folder, name), Path.Combine(crashed, name));
        }
        using (var store = new Store(crashed)) Assert.Empty(store.All<Thing>(1));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Each of 20 changes has written the same page anew. The damage hits the journal's head, a change in the middle, and the last one,
    /// which the crash itself may have cut off.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(42_000, 20, true)]
    [InlineData(84_000, 19, false)]
    public void ADamagedJournalCostsOnlyWhatLayInTheDamage_AndIsTold(int damagedByte, int changesLeft, bool isTold)
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var crashed = Directory.CreateDirectory(Path.Combine(folder, "crashed")).FullName;
        var journal = Path.Combine(crashed, "server.db-wal");
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            store.KeepCopy();
            foreach (var id in Enumerable.Range(0, 20)) store.Save(new Thing { amount = 2 }, owner: 1, id);
            File.Copy(Path.Combine(folder, "server.db"), Path.Combine(crashed, "server.db"));
            File.Copy(Path.Combine(folder, "server.db-wal"), journal);
        }
        using (var damage = File.OpenWrite(journal))
        {
            damage.Position = damagedByte;
            damage.Write(new byte[64]);
        }
        using (var store = new Store(crashed)) Assert.Equal(changesLeft, store.All<Thing>(1).Count(thing => thing.amount == 2));
        Assert.Equal((isTold, isTold), (world.Messages.Any(message => message.Text.Contains(journal)), File.Exists(journal + ".damaged")));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>SQLite ends no journal while another program reads the file.</summary>
    [Fact]
    public void WhatACrashHasLeftGoesOnWhileAnotherProgramReadsTheFile()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var (first, second) = (Path.Combine(folder, "first"), Path.Combine(folder, "second"));
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            store.KeepCopy();
            SaveAll(store, amount: 2);
            Crash(folder, first);
        }
        using (var reader = StoreFile.Open(Path.Combine(first, "server.db")))
        {
            using var look = new Microsoft.Data.Sqlite.SqliteCommand("SELECT data FROM record", reader);
            using var rows = look.ExecuteReader();
            using var store = new Store(first);
            // The file alone would be an old copy.
            Assert.False(File.Exists(Path.Combine(first, "server.db.copy")));
            SaveAll(store, amount: 3, first: Records / 2);
            Crash(first, second);
        }
        // A virus scanner looks at it for a moment.
        var held = File.Open(Path.Combine(second, "server.db-wal"), FileMode.Open, FileAccess.Read, FileShare.None);
        Task.Delay(300).ContinueWith(_ => held.Dispose());
        using (var store = new Store(second))
            Assert.Equal([2, 3], store.All<Thing>(1).Select(thing => thing.amount).Distinct());
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>SQLite then begins it anew, without the store's knowing. A reader keeps the file from having the rest, too.</summary>
    [Fact]
    public void WhatACrashHasLeftCounts_AlsoWhenAnotherProgramHasEndedTheJournalBefore()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var (file, crashed) = (Path.Combine(folder, "server.db"), Path.Combine(folder, "crashed"));
        using (var store = new Store(folder))
        {
            SaveAll(store, amount: 1);
            Run(file, "PRAGMA wal_checkpoint");
            using var reader = StoreFile.Open(file);
            using var look = new Microsoft.Data.Sqlite.SqliteCommand("SELECT data FROM record", reader);
            using var rows = look.ExecuteReader();
            SaveAll(store, amount: 2);
            store.KeepCopy();
            Crash(folder, crashed);
        }
        using (var store = new Store(crashed)) Assert.Equal(2, store.All<Thing>(1).Select(thing => thing.amount).Distinct().Single());
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Another program has read the file when the copy was made, and the journal went on.</summary>
    [Fact]
    public void ACopyThatIsPutBackIsNotMixedWithAJournalFromBeforeIt()
    {
        using var world = new HeadlessWorld();
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        var (file, crashed) = (Path.Combine(folder, "server.db"), Path.Combine(folder, "crashed"));
        using (var store = new Store(folder)) SaveAll(store, amount: 1);
        using (var store = new Store(folder))
        {
            foreach (var id in Enumerable.Range(0, Records / 2)) store.Delete<Thing>(1, id);
            using var reader = StoreFile.Open(file);
            using var look = new Microsoft.Data.Sqlite.SqliteCommand("SELECT data FROM record", reader);
            using var rows = look.ExecuteReader();
            store.KeepCopy();
            SaveAll(store, amount: 2, first: Records - 100);
            Crash(folder, crashed);
            File.Copy(file + ".copy", Path.Combine(crashed, "server.db"), overwrite: true);
        }
        using (var store = new Store(crashed))
            Assert.Equal([(1, Records / 2)], store.All<Thing>(1).CountBy(thing => thing.amount).Select(all => (all.Key, all.Value)));
        Directory.Delete(folder, recursive: true);
    }

    private static void Crash(string running, string left)
    {
        Directory.CreateDirectory(left);
        foreach (var name in (string[])["server.db", "server.db-wal"]) File.Copy(Path.Combine(running, name), Path.Combine(left, name));
    }

    private static void SaveAll(Store store, int amount, int first = 0) => store.Together(() =>
    {
        for (var id = first; id < Records; id++) store.Save(new Thing { amount = amount, Name = new('x', 50) }, owner: 1, id);
        return true;
    });
}
