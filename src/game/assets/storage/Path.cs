using Disk = System.IO.Path;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Parts of paths, and paths of parts.</summary>
public static class Path
{
    public static string? GetDirectoryName(string path) => Disk.GetDirectoryName(path);
    public static string GetFileName(string path) => Disk.GetFileName(path);
    public static string Combine(string path, params string[] addPaths) => Disk.Combine([path, .. addPaths]);

    /// <summary>Joins with slashes, as addresses have them.</summary>
    public static string Url(string path, params string[] addPaths) => Combine(path, addPaths).Replace('\\', '/');
}
