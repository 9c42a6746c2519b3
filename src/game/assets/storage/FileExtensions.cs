using System.IO;

namespace Core.Extensions;

/// <summary>Folders without the files that only editors need, and the places of the application's own files.</summary>
public static class FileExtensions
{
    public static readonly IReadOnlyList<string> EXCLUDE_EXTENSIONS = [".meta", ".gitkeep", ".DS_Store"];

    public static long GetFileSize(string filePath) => new FileInfo(filePath).Length;

    public static List<string> GetFiles(string directoryPath, bool isRecursively) =>
        [.. Directory.EnumerateFiles(directoryPath, "*", Depth(isRecursively))
            .Where(file => !EXCLUDE_EXTENSIONS.Any(ending => file.EndsWith(ending, StringComparison.Ordinal)))];

    public static List<string> GetDirectories(string directoryPath, bool isRecursively) =>
        [.. Directory.EnumerateDirectories(directoryPath, "*", Depth(isRecursively))];

    private static SearchOption Depth(bool isRecursively) => isRecursively ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;

    public static void CreateDirectory(string directoryPath) => Directory.CreateDirectory(directoryPath);

    /// <summary>A path beside the program's own files.</summary>
    public static string GetClientPath(string addPath = "") => Add(Path.GetDirectoryName(Folders.Current.Shipped)!, addPath);

    /// <summary>A path among the files that came with the program.</summary>
    public static string GetStreamingAssetsPath(string addPath = "") => Add(Folders.Current.Shipped, addPath);

    public static string GetWWWClientPath(string addPath = "") => GetClientPath(addPath);
    public static string GetWWWStreamingAssetsPath(string addPath = "") => GetStreamingAssetsPath(addPath);

    private static string Add(string folder, string addPath) => addPath.Length == 0 ? folder : CombinePath(folder, addPath);

    /// <summary>Joined by slashes as they are.</summary>
    public static string CombinePath(params string[] paths) => string.Join('/', paths);

    /// <summary>The lines of a text that came with the program; none when it is missing.</summary>
    public static IEnumerator ReadStreamingAssetsAsync(string streamingAssetsFilePath, Action<List<string>> callback)
    {
        callback([.. Plovak.Brova.Client.Util.IO.File.ReadTextAsync(streamingAssetsFilePath)]);
        yield break;
    }

    public static string ConvertPath(string path, bool toEngine) => toEngine ? path.Replace('\\', '/') : path.Replace('/', '\\');

    /// <summary>Takes away ending after ending, "b.tar.gz" becomes "b". Equal texts in the folders' names go too.</summary>
    public static string GetPathWithoutExtensions(string path)
    {
        while (Path.GetExtension(path) is { Length: > 0 } ending) path = path.Replace(ending, "");
        return path;
    }
}
