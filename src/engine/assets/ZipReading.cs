using System.IO;
using System.IO.Compression;

namespace ONYR.Engine;

internal static class ZipReading
{
    /// <summary>Unpacks a file of a zip as a whole.</summary>
    public static byte[] Read(this ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(content);
        return content;
    }
}
