using Disk = System.IO.Path;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Parts of paths, and paths of parts.</summary>
public static partial class Path
{
    public static string? GetDirectoryName(string path) => Disk.GetDirectoryName(path);
    public static string GetFileName(string path) => Disk.GetFileName(path);
}
