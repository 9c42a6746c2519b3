/*
 * Joins log files into one stream of bytes, gzipped on request. PackToFile and PackToMemory differ
 * in the target and in how they report failure, false or null; both leave the copying to Pack. I/O
 * and access errors are caught and logged, while other exceptions reach the caller.
 */
using System.IO;
using System.IO.Compression;

namespace ONYR.Libraries.Logging;

/// <summary>Puts log files into one file or array, one after the other, for a report to support.</summary>
internal static class LogPack
{
    /// <summary>A failure goes to the log and leaves no half a file.</summary>
    public static bool PackToFile(string packFilePath, IReadOnlyList<string> logFiles, bool isCompress)
    {
        if (packFilePath.Length == 0 || logFiles.Count == 0)
        {
            Debug.LogError(packFilePath.Length == 0 ? "Pack.packeFilePath is empty" : "Pack.logFiles is empty");
            return false;
        }
        try
        {
            // A bare file name has an empty folder part, and then there is no folder to create.
            if (Path.GetDirectoryName(packFilePath) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            using var file = File.Create(packFilePath);
            Pack(file, logFiles, isCompress);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.LogErrorFormat("pack.exception : {0}", e.Message);
        }
        // Reached after a caught failure. The using in the first try has closed the file by now,
        // so it can be deleted; File.Delete accepts a file that was never created.
        try { File.Delete(packFilePath); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.LogErrorFormat("pack.FileDeleteException : {0}", e.Message);
        }
        return false;
    }

    /// <summary>
    /// An empty list is not refused here; without compression it gives an empty array.
    /// </summary>
    public static byte[]? PackToMemory(IReadOnlyList<string> logFiles, bool isCompress)
    {
        try
        {
            using var memory = new MemoryStream();
            Pack(memory, logFiles, isCompress);
            return memory.ToArray();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.LogErrorFormat("pack.exception : {0}", e.Message);
            return null;
        }
    }

    private static void Pack(Stream target, IReadOnlyList<string> logFiles, bool isCompress)
    {
        // Disposing the gzip stream on return writes out its remaining data, so PackToMemory must
        // read the array after Pack has ended. leaveOpen keeps the target in the caller's hands.
        using var packed = isCompress ? new GZipStream(target, CompressionLevel.Optimal, leaveOpen: true) : null;
        foreach (var path in logFiles)
        {
            using var file = File.OpenRead(path);
            // Contents follow one another with no names or separators, so the order of logFiles is
            // the order in the pack.
            file.CopyTo(packed ?? target);
        }
    }
}
