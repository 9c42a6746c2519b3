using System.IO;
using System.Text;

namespace ONYR.Engine;

/// <summary>Writes whole files. After a crash or on a full disk there is the old file or the new one, never half of one.</summary>
public static class SafeFile
{
    public static void Write(string path, string text, bool isReplaceable = false) =>
        Write(path, Encoding.UTF8.GetBytes(text), isReplaceable);

    /// <param name="isReplaceable">
    /// The game can do without it. It doesn't wait for the disk then, which may take a second, and a power cut can empty the file.
    /// </param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isReplaceable = false)
    {
        // To read it costs far less than to wait for the disk.
        var old = new FileInfo(path);
        if (old.Exists && old.Length == bytes.Length && bytes.SequenceEqual(File.ReadAllBytes(path))) return;
        var half = path + ".new";
        using (var file = File.Create(half))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: !isReplaceable);
        }
        Replace(half, path);
    }

    /// <summary>Moves a finished file into place. Windows refuses it while another program reads one of the two.</summary>
    public static void Replace(string half, string path) => FolderLock.Await(() => File.Move(half, path, overwrite: true));
}
