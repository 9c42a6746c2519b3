using System.IO;
using Disk = System.IO.Directory;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Folders and what is in them.</summary>
public static class Directory
{
    public static void Create(string path) => Disk.CreateDirectory(path);

    /// <summary>Removes a folder with everything in it.</summary>
    public static void Remove(string path)
    {
        if (Exists(path)) Disk.Delete(path, recursive: true);
    }

    /// <summary>The pattern counts for searches at any depth only.</summary>
    public static string[] GetDirectories(string path, bool isRecursively = false, string searchPattern = "*") =>
        isRecursively ? Disk.GetDirectories(path, searchPattern, SearchOption.AllDirectories) : Disk.GetDirectories(path);

    /// <summary>The pattern counts for searches at any depth only.</summary>
    public static string[] GetFiles(string path, bool isRecursively = false, string searchPattern = "*") =>
        isRecursively ? Disk.GetFiles(path, searchPattern, SearchOption.AllDirectories) : Disk.GetFiles(path);

    public static bool Exists(string path) => Disk.Exists(path);
}
