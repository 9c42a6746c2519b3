using System.IO;
using System.Security.Cryptography;
using System.Threading.Tasks;
using Plovak.Brova.Client.Util.Helper;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Writes, tests, deletes and checks the files of one cache folder. It reports failures and never throws them.</summary>
public sealed partial class CacheFileHelper(string cacheDirPath)
{
    private const string HashMismatch = "The file's MD5 digest is not the one in the list.";

    public void Write(string fileName, byte[] data, Action? onSuccess = null, Action<string>? onError = null) =>
        Try(() => SafeFile.Write(PathOf(fileName), data), onSuccess, onError);

    /// <summary>Writes a piece of a download into the file; what is around it stays.</summary>
    public void Write(string fileName, byte[] data, long offset, int dataLength, Action<string>? onError = null) => Try(() =>
    {
        using var file = new FileStream(PathOf(fileName), FileMode.OpenOrCreate, FileAccess.ReadWrite);
        file.Position = offset;
        file.Write(data, 0, dataLength);
    }, null, onError);

    public void WriteText(string fileName, string text, Action? onSuccess = null, Action<string>? onError = null) =>
        Try(() => SafeFile.Write(PathOf(fileName), text), onSuccess, onError);

    /// <summary>Moves a finished file into place, over an older one. Gives the failure, or none.</summary>
    internal string? Rename(string from, string to)
    {
        string? failure = null;
        Try(() => SafeFile.Replace(PathOf(from), PathOf(to)), null, message => failure = message);
        return failure;
    }

    /// <summary>The names of all files in the folder; none when it is missing.</summary>
    public HashSet<string> FileNames()
    {
        try { return [.. Directory.EnumerateFiles(cacheDirPath).Select(path => Path.GetFileName(path))]; }
        catch (DirectoryNotFoundException) { }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Debug.LogError(e.Message); }
        return [];
    }

    public bool HasCachedFile(string fileName) => HasCachedFile(cacheDirPath, fileName);
    public bool DeleteCache(string fileName) => DeleteCache(cacheDirPath, fileName);

    public static bool HasCachedFile(string dirPath, string fileName) => File.Exists(Path.Combine(dirPath, fileName));

    public static bool DeleteCache(string dirPath, string fileName)
    {
        var isDeleted = TryDelete(() => File.Delete(Path.Combine(dirPath, fileName)), out var failure);
        Debug.Log($"DeleteCache={isDeleted}");
        if (!isDeleted) Debug.LogError(failure);
        return isDeleted;
    }

    public static bool DeleteAllCache(string dirPath)
    {
        var isDeleted = TryDelete(() => Directory.Delete(dirPath, recursive: true), out var failure);
        if (!isDeleted) Debug.LogError(failure);
        return isDeleted;
    }

    /// <summary>Compares the file's digest with 32 lower-case hexadecimal digits, without holding up the game.</summary>
    public IEnumerator CheckMD5HashAsync(string fileName, string listMD5Hash, Action<bool>? onComplete = null,
        Action<string, string>? onError = null) =>
        CheckMD5HashesAsync([(fileName, listMD5Hash)], (_, isSame) => onComplete?.Invoke(isSame), onError);

    /// <summary>The same for many files at once, on all processors. The answers come in the order of the files.</summary>
    /// <param name="onError">Gets what went wrong, and the digest that the file should have had.</param>
    public IEnumerator CheckMD5HashesAsync(IReadOnlyList<(string Name, string Digest)> files, Action<string, bool> onEach,
        Action<string, string>? onError = null)
    {
        if (files.Count == 0) yield break;
        using var thread = new ThreadHelper();
        var (digests, failures) = (new string[files.Count], new string?[files.Count]);
        yield return thread.StartAsync(() => Parallel.For(0, files.Count, i =>
        {
            try
            {
                using var file = File.OpenRead(Path.Combine(cacheDirPath, files[i].Name));
                digests[i] = Convert.ToHexStringLower(MD5.HashData(file));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { failures[i] = e.Message; }
        }));
        for (var i = 0; i < files.Count; i++)
        {
            var (name, listed) = files[i];
            if (failures[i] is null)
            {
                Debug.Log($"■■■■ listMD5Hash= {listed} ■■■■");
                Debug.Log($"●●●● resultHex= {digests[i]} ●●●●");
                if (digests[i] != listed) failures[i] = HashMismatch;
            }
            if (failures[i] is { } failure) onError?.Invoke(failure, listed);
            onEach(name, failures[i] is null);
        }
    }

    private string PathOf(string fileName)
    {
        Folders.Make(cacheDirPath);
        return Path.Combine(cacheDirPath, fileName);
    }

    private static void Try(Action write, Action? onSuccess, Action<string>? onError)
    {
        try { write(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            onError?.Invoke(e.Message);
            return;
        }
        onSuccess?.Invoke();
    }

    private static bool TryDelete(Action delete, out string failure)
    {
        failure = "";
        try { delete(); }
        catch (DirectoryNotFoundException) { }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            failure = e.Message;
            return false;
        }
        return true;
    }
}
