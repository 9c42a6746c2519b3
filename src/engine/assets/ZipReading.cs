using System.IO;
using System.IO.Compression;

namespace ONYR.Engine;

/// <summary>Reads zips that may come from any server: a small one can unpack to more than there is memory.</summary>
internal static class ZipReading
{
    /// <summary>Throws <see cref="InvalidDataException"/> for what is no zip, or too large a one.</summary>
    /// <param name="beside">Bytes of others that are kept together with this one's.</param>
    public static ZipArchive Open(Stream file, long beside = 0)
    {
        var zip = new ZipArchive(file);
        var left = Limits.ArchiveBytes - beside;
        foreach (var entry in zip.Entries)
            if ((left -= entry.Length) < 0) throw new InvalidDataException("The archive is too large.");
        return zip;
    }

    public static byte[] Read(this ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(content);
        return content;
    }
}
