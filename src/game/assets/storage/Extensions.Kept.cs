/*
 * Lists files and folders, measures files and builds or rewrites paths, with plain functions that
 * keep no state.
 */
using System.IO;

namespace Core.Extensions;

public static partial class FileExtensions
{
    /// <summary>
    /// Throws when the file is missing, unlike File.Size, which gives 0.
    /// </summary>
    public static long GetFileSize(string filePath) => new FileInfo(filePath).Length;

    /// <summary>
    /// Leaves out names by their ending: "a.png.meta" goes, "a.png" stays. The list is complete
    /// before it is returned, so the caller may delete files while walking through it.
    /// </summary>
    public static List<string> GetFiles(string directoryPath, bool isRecursively) =>
        [.. Directory.EnumerateFiles(directoryPath, "*", Depth(isRecursively))
            .Where(file => !EXCLUDE_EXTENSIONS.Any(ending => file.EndsWith(ending)))];

    public static List<string> GetDirectories(string directoryPath, bool isRecursively) =>
        [.. Directory.EnumerateDirectories(directoryPath, "*", Depth(isRecursively))];

    private static SearchOption Depth(bool isRecursively) => isRecursively ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;
    public static void CreateDirectory(string directoryPath) => Directory.CreateDirectory(directoryPath);

    /// <summary>A path beside the program's own files.</summary>
    public static string GetClientPath(string addPath = "") => Add(Path.GetDirectoryName(Folders.Current.Shipped)!, addPath);

    public static string GetWWWClientPath(string addPath = "") => GetClientPath(addPath);
    /// <summary>
    /// Replaces every slash of the other kind, in one direction or the other.
    /// </summary>
    public static string ConvertPath(string path, bool toEngine) => toEngine ? path.Replace('\\', '/') : path.Replace('/', '\\');

    /// <summary>Takes away ending after ending, "b.tar.gz" becomes "b". Equal texts in the folders' names go too.</summary>
    public static string GetPathWithoutExtensions(string path)
    {
        while (Path.GetExtension(path) is { Length: > 0 } ending) path = path.Replace(ending, "");
        // A name that ends in a dot has no extension for GetExtension, so "b." comes back as it
        // is.
        return path;
    }

    public static string GetWWWStreamingAssetsPath(string addPath = "") => GetStreamingAssetsPath(addPath);
}
