using System.Buffers;
using System.Collections.Concurrent;
using System.IO;
using System.IO.Compression;
using System.IO.Hashing;
using Microsoft.Win32.SafeHandles;

namespace ONYR.Engine;

/// <summary>One file of a package: its kind, its name, and what is in it.</summary>
public sealed record PackageEntry(string Kind, string Name, byte[] Content);

/// <summary>
/// The file form of packages: a zip whose first entry is an index with the package's name, the packages that it needs,
/// and the kind and name of each asset. The CRC-32 of the whole file stands in the list that announces it.
/// </summary>
public sealed class PackageFile : IDisposable
{
    private const string IndexEntry = "index";
    private static readonly DateTimeOffset noTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly SafeFileHandle file;
    private readonly Dictionary<string, (long Length, uint Crc)> fingerprints;

    /// <summary>One for each thread that has read at the same time as others: opening a large one takes as long as many reads.</summary>
    private readonly ConcurrentBag<ZipArchive> idle = [];

    private PackageFile(SafeFileHandle file, ZipArchive zip, Node index)
    {
        this.file = file;
        idle.Add(zip);
        fingerprints = zip.Entries.ToDictionary(entry => entry.FullName, entry => (entry.Length, entry.Crc32));
        Name = index["package"]!.Text!;
        Needs = [.. index["needs"]!.Items!.Select(item => item.Text!)];
        Assets = [.. index["assets"]!.Items!.Select(item => (item.Items![0].Text!, item.Items[1].Text!, item.Items[2].Text!))];
    }

    public string Name { get; }
    public IReadOnlyList<string> Needs { get; }
    public IReadOnlyList<(string Kind, string Name, string Entry)> Assets { get; }

    /// <summary>Opens a package file; null when it is damaged, incomplete, has another checksum or is no package.</summary>
    public static PackageFile? Open(string path, uint? expectedCrc = null)
    {
        SafeFileHandle? file = null;
        PackageFile? opened = null;
        try
        {
            // Entries are read from the disk when they are needed. All use one handle, so that they see the same file when another one
            // takes its place.
            file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
            if (expectedCrc is { } expected && expected != CrcOf(file)) return null;
            var zip = Zip(file);
            return opened = Read(zip, IndexEntry) is { } index ? new PackageFile(file, zip, NodeBinary.Read(index)) : null;
        }
        // A damaged file may make its reader stumble over anything.
        catch (Exception) { return null; }
        finally { if (opened is null) file?.Dispose(); }
    }

    /// <summary>The length and checksum of an entry, which identify its content.</summary>
    public (long Length, uint Crc)? Fingerprint(string entry) => fingerprints.TryGetValue(entry, out var print) ? print : null;

    /// <summary>The content of an entry; null when it is damaged or the file was closed meanwhile.</summary>
    public byte[]? Read(string entry)
    {
        ZipArchive? zip = null;
        try { return Read(zip = idle.TryTake(out var free) ? free : Zip(file), entry); }
        catch (Exception e) when (e is InvalidDataException or IOException || file.IsClosed) { return null; }
        finally { if (zip is not null) idle.Add(zip); }
    }

    public void Dispose() => file.Dispose();

    /// <summary>The library itself doesn't compare the checksum.</summary>
    private static byte[]? Read(ZipArchive zip, string entry) =>
        zip.GetEntry(entry) is { } found && found.Read() is var content && Crc32.HashToUInt32(content) == found.Crc32 ? content : null;

    private static ZipArchive Zip(SafeFileHandle file) => new(new FileStream(file, FileAccess.Read));

    private static uint CrcOf(SafeFileHandle file)
    {
        var (crc, part) = (new Crc32(), ArrayPool<byte>.Shared.Rent(1 << 17));
        for (long at = 0; RandomAccess.Read(file, part, at) is > 0 and var length; at += length) crc.Append(part.AsSpan(0, length));
        ArrayPool<byte>.Shared.Return(part);
        return crc.GetCurrentHashAsUInt32();
    }

    /// <summary>Writes a package. The same content always gives the same bytes.</summary>
    public static byte[] Write(string name, IEnumerable<string> needs, IReadOnlyList<PackageEntry> assets)
    {
        var result = new MemoryStream();
        using (var zip = new ZipArchive(result, ZipArchiveMode.Create, leaveOpen: true))
        {
            Add(zip, IndexEntry, NodeBinary.Write(Index(name, needs, assets)), isPacked: false);
            for (var i = 0; i < assets.Count; i++)
                Add(zip, Entry(assets[i], i), assets[i].Content, isPacked: assets[i].Kind is "texture" or "atlas");
        }
        return result.ToArray();
    }

    private static string Entry(PackageEntry asset, int index) => $"{index}.{asset.Kind}";

    private static void Add(ZipArchive zip, string name, byte[] content, bool isPacked)
    {
        var entry = zip.CreateEntry(name, isPacked ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
        entry.LastWriteTime = noTime;
        using var stream = entry.Open();
        stream.Write(content);
    }

    private static Node Index(string name, IEnumerable<string> needs, IReadOnlyList<PackageEntry> assets) => new("", 0)
    {
        Entries =
        [
            new("package", Word(name)),
            new("needs", new("", 0) { Items = [.. needs.Select(Word)] }),
            new("assets", new("", 0) { Items = [.. assets.Select((asset, i) =>
                new Node("", 0) { Items = [Word(asset.Kind), Word(asset.Name), Word(Entry(asset, i))] })] }),
        ],
    };

    private static Node Word(string text) => new("", 0) { Text = text };
}
