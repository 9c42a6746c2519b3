/*
 * Wraps the platform's folder, file and path calls so that the common cases of a missing file or
 * folder need no check by the caller. Texts that replace a file go through WriteByte, while
 * appended texts and those written line by line go straight to the disk and make their folder
 * themselves.
 */
using System.IO;
using System.Text;
using DiskFile = System.IO.File;
using DiskFolder = System.IO.Directory;

namespace Plovak.Brova.Client.Util.IO;

public static partial class Directory
{
    /// <summary>Removes a folder with everything in it.</summary>
    public static void Remove(string path)
    {
        // Deleting a missing folder would throw, so it is passed over.
        if (Exists(path)) DiskFolder.Delete(path, recursive: true);
    }

    /// <summary>The pattern counts for searches at any depth only.</summary>
    public static string[] GetDirectories(string path, bool isRecursively = false, string searchPattern = "*") =>
        isRecursively ? DiskFolder.GetDirectories(path, searchPattern, SearchOption.AllDirectories) : DiskFolder.GetDirectories(path);

    /// <summary>The pattern counts for searches at any depth only.</summary>
    public static string[] GetFiles(string path, bool isRecursively = false, string searchPattern = "*") =>
        isRecursively ? DiskFolder.GetFiles(path, searchPattern, SearchOption.AllDirectories) : DiskFolder.GetFiles(path);

    public static bool Exists(string path) => DiskFolder.Exists(path);
}

public static partial class File
{
    public static string[] ReadText(string filePath, Encoding? encode = null) => [.. ReadTextAsync(filePath, encode)];

    public static void WriteText(string filePath, string text, bool isAppend = false, Encoding? encode = null)
    {
        if (!isAppend)
        {
            // GetBytes adds no byte order mark, whatever encoding is given.
            WriteByte(filePath, (encode ?? DefaultEncoding).GetBytes(text));
            return;
        }
        MakeFolder(filePath);
        DiskFile.AppendAllText(filePath, text, encode ?? DefaultEncoding);
    }

    /// <summary>
    /// The last line gets its line break too, so ["a", "b"] becomes "a\nb\n" and a later append
    /// starts on a fresh line.
    /// </summary>
    public static void WriteText(string filePath, IEnumerable<string> lines, bool isAppend = false, Encoding? encode = null) =>
        WriteText(filePath, string.Concat(lines.Select(line => line + "\n")), isAppend, encode);

    public static byte[]? ReadByte(string filePath) => IsExists(filePath) ? DiskFile.ReadAllBytes(filePath) : null;

    /// <summary>Nothing happens without a source.</summary>
    public static void Copy(string sourcePath, string destPath, bool isOverwrite)
    {
        if (!IsExists(sourcePath)) return;
        MakeFolder(destPath);
        // Throws when the target exists and isOverwrite is false.
        DiskFile.Copy(sourcePath, destPath, isOverwrite);
    }

    /// <summary>
    /// The 0 for a missing file lets TemporaryCache add up its list even when some of the files are
    /// gone.
    /// </summary>
    public static long Size(string filePath) => IsExists(filePath) ? new FileInfo(filePath).Length : 0;
    public static DateTime GetLastWriteTime(string path) => DiskFile.GetLastWriteTime(path);

    /// <summary>Writes a line a frame.</summary>
    public static IEnumerator WriteTextAsync(string filePath, IEnumerable<string> lines, bool isAppend = false, Encoding? encode = null)
    {
        MakeFolder(filePath);
        // Stays open across frames and buffers its text, so the file is complete only when the
        // routine has ended or was disposed.
        using var writer = new StreamWriter(filePath, isAppend, encode ?? DefaultEncoding) { NewLine = "\n" };
        foreach (var line in lines)
        {
            writer.WriteLine(line);
            // One line for each frame: 300 lines take 300 frames.
            yield return null;
        }
    }
}

public static partial class Path
{
    /// <summary>Joins with slashes, as addresses have them.</summary>
    public static string Url(string path, params string[] addPaths) => Combine(path, addPaths).Replace('\\', '/');

    /// <summary>
    /// An added part that is itself rooted discards all before it: "a" and "/b" give "/b".
    /// </summary>
    public static string Combine(string path, params string[] addPaths) => System.IO.Path.Combine([path, .. addPaths]);
}
