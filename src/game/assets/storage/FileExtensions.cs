namespace Core.Extensions;

/// <summary>Folders without the files that only editors need, and the places of the application's own files.</summary>
public static partial class FileExtensions
{
    public static readonly IReadOnlyList<string> EXCLUDE_EXTENSIONS = [".meta", ".gitkeep", ".DS_Store"];

    /// <summary>A path among the files that came with the program.</summary>
    public static string GetStreamingAssetsPath(string addPath = "") => Add(Folders.Current.Shipped, addPath);
    private static string Add(string folder, string addPath) => addPath.Length == 0 ? folder : CombinePath(folder, addPath);

    /// <summary>Joined by slashes as they are.</summary>
    public static string CombinePath(params string[] paths) => string.Join('/', paths);

    /// <summary>The lines of a text that came with the program; none when it is missing.</summary>
    public static IEnumerator ReadStreamingAssetsAsync(string streamingAssetsFilePath, Action<List<string>> callback)
    {
        callback([.. Plovak.Brova.Client.Util.IO.File.ReadTextAsync(streamingAssetsFilePath)]);
        yield break;
    }
}
