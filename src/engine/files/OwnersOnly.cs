using System.IO;

namespace ONYR.Engine;

/// <summary>
/// Folders and files that no other user of the machine can open. On Windows they have the rights of the user's folder around them.
/// </summary>
public static class OwnersOnly
{
    private const UnixFileMode forFile = UnixFileMode.UserRead | UnixFileMode.UserWrite, forFolder = forFile | UnixFileMode.UserExecute;

    /// <summary>Closes a folder that is there already, too, unless it is a common one such as /tmp.</summary>
    public static void MakeFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
            return;
        }
        var found = Directory.CreateDirectory(folder, forFolder).UnixFileMode;
        if ((found & ~forFolder) == 0 || found.HasFlag(UnixFileMode.StickyBit)) return;
        // Whoever it belongs to decides, and not every disk knows rights.
        try { File.SetUnixFileMode(folder, found & forFolder); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>The file has its rights from the first byte on, and is never there in part.</summary>
    public static void WriteFile(string file, ReadOnlySpan<byte> bytes)
    {
        MakeFolder(Path.GetDirectoryName(file)!);
        var half = file + ".new";
        // One that a crash has left would keep the rights that it has.
        File.Delete(half);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = forFile;
        using (var stream = new FileStream(half, options))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        SafeFile.Replace(half, file);
    }
}
