using Disk = System.IO.Directory;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Folders and what is in them.</summary>
public static partial class Directory
{
    public static void Create(string path) => Disk.CreateDirectory(path);
}
