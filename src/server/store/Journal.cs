using System.Buffers.Binary;
using System.IO;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace ONYR.Server.Storage;

/// <summary>
/// The latest changes to a store's file, which a crash leaves beside it. SQLite takes them over at the next start, but only up to the first
/// damaged page: all that came later it drops without a word. And it takes them over into any file of that name, also into a backup that a
/// player has put there, or one that a synchronised folder has brought from another computer, whose pages are of another time. So the file
/// has a number, with which its journal begins, and gets a new one as the last change of each journal: those that belong together have a
/// number in common.
/// </summary>
internal static class Journal
{
    // The head has the run's mark at 16 and its own sum at 24. A page's head has the file's new size at 4, if a change ends with the page,
    // the mark at 8 and the sum at 16. Each sum goes on from the one before it.
    private const int Head = 32, PageHead = 24, Page = PageHead + 4096;

    /// <summary>Where the store's first page has the number: SQLite leaves that place to its users.</summary>
    private const int Number = 68;

    /// <summary>It lasts for an evening. Who copies the files while the game runs gets both from between the same two ends.</summary>
    private const int Most = 4096 * Page;

    public static bool IsFull(string store) => Of(store) is { Exists: true, Length: > Most };
    public static bool IsEmpty(string store) => Of(store) is not { Exists: true, Length: > 0 };

    /// <summary>Notes the file's number in the journal.</summary>
    public static void Begin(SqliteConnection store)
    {
        using var number = new SqliteCommand("PRAGMA application_id", store);
        Renumber(store, (long)number.ExecuteScalar()!);
    }

    /// <summary>Gives the file a number that no journal has yet.</summary>
    public static void Renumber(SqliteConnection store) => Renumber(store, RandomNumberGenerator.GetInt32(int.MaxValue));

    /// <summary>Has the file take all of it over. While another program reads the file, it goes on.</summary>
    public static void End(SqliteConnection store)
    {
        // Another program may have ended it before, and what SQLite has begun anew then lacks the number.
        Begin(store);
        Renumber(store);
        using var takeover = new SqliteCommand("PRAGMA wal_checkpoint(TRUNCATE)", store);
        takeover.ExecuteNonQuery();
    }

    /// <summary>Takes nothing but the damaged pages out, and the rest over. Nobody may have the store's file open.</summary>
    public static void Mend(string store)
    {
        if (Of(store) is not { Exists: true, Length: > Head, FullName: var file }) return;
        FolderLock.Await(file);
        var journal = File.ReadAllBytes(file);
        var number = NumberIn(store);
        var (mark, sum) = (NumberAt(16), NumberAt(24));
        // Zeros would add up, too.
        var hasHead = sum != 0 && Add(0, journal.AsSpan(0, 24)) == sum;
        var (before, end, changesBehind, ownNumbers) = (sum, Head, 0, new HashSet<int>());
        for (var at = Head; at <= journal.Length - Page; at += Page)
        {
            var page = journal.AsSpan(at, Page);
            // Pages of an earlier run may still lie behind those of the last one.
            var isCurrent = NumberAt(at + 8) == mark;
            var isWhole = isCurrent && AddPage(before, page) == NumberAt(at + 16);
            before = NumberAt(at + 16);
            if (isWhole)
            {
                sum = AddPage(sum, page);
                BinaryPrimitives.WriteUInt64BigEndian(page[16..], sum);
                page.CopyTo(journal.AsSpan(end));
                end += Page;
                if (BinaryPrimitives.ReadInt32BigEndian(page) == 1)
                    ownNumbers.Add(BinaryPrimitives.ReadInt32BigEndian(page[(PageHead + Number)..]));
            }
            if (end <= at && isCurrent && page[4..8].ContainsAnyExcept((byte)0)) changesBehind++;
        }
        // An earlier build, which may have crashed before the update, began its journals with the next number.
        if (number is { } wanted && ownNumbers.Count > 0 && !ownNumbers.Contains(wanted) && !ownNumbers.Contains(wanted + 1))
        {
            Log.Warning($"{store} is another one than before the last crash. What that had left beside it is kept as {file}.damaged.");
            File.Move(file, file + ".damaged", overwrite: true);
            return;
        }
        // The crash itself may have cut off the last change.
        if (!hasHead || changesBehind >= 2)
        {
            Log.Warning($"{file} is damaged. It is kept as {file}.damaged, and taken over where it can be read. "
                + "Some of the changes before the crash may be lost.");
            StoreFile.CloseToOthers(file + ".new");
            File.WriteAllBytes(file + ".new", journal[..end]);
            File.Replace(file + ".new", file, file + ".damaged");
        }
        if (number is null) return;
        try
        {
            using var connection = StoreFile.Open(store);
            End(connection);
        }
        // It goes on, as on a full disk. Whether the file itself is damaged is asked next.
        catch (SqliteException) { }

        ulong NumberAt(int at) => BinaryPrimitives.ReadUInt64BigEndian(journal.AsSpan(at));
    }

    /// <summary>Also the same number is written anew.</summary>
    private static void Renumber(SqliteConnection store, long number)
    {
        using var change = new SqliteCommand($"PRAGMA application_id = {number}", store);
        change.ExecuteNonQuery();
    }

    private static FileInfo Of(string store) => new(store + "-wal");

    /// <summary>None where the file itself is gone or damaged.</summary>
    private static int? NumberIn(string store)
    {
        if (!File.Exists(store)) return null;
        using var file = File.OpenRead(store);
        var head = new byte[Number + sizeof(int)];
        file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false);
        return head.AsSpan().StartsWith("SQLite format 3\0"u8) ? BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(Number)) : null;
    }

    private static ulong AddPage(ulong sum, ReadOnlySpan<byte> page) => Add(Add(sum, page[..8]), page[PageHead..]);

    private static ulong Add(ulong sum, ReadOnlySpan<byte> bytes)
    {
        var (first, second) = ((uint)(sum >> 32), (uint)sum);
        var words = MemoryMarshal.Cast<byte, uint>(bytes);
        for (var i = 0; i < words.Length; i += 2)
        {
            first += words[i] + second;
            second += words[i + 1] + first;
        }
        return (ulong)first << 32 | second;
    }
}
