using System.IO;
using System.Security.Cryptography;
using Plovak.Brova.Client.Util.Helper;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Writes, tests, deletes and checks the files of one cache folder. It reports failures and never throws them.</summary>
public sealed class CacheFileHelper(string cacheDirPath)
{
    private const string HashMismatch = "The file's MD5 digest is not the one in the list.";

    public void Write(string fileName, byte[] data, Action? onSuccess = null, Action<string>? onError = null) =>
        Try(() => SafeFile.Write(PathOf(fileName), data), onSuccess, onError);

    /// <summary>Writes a piece into the file; what is around it stays.</summary>
    public void Write(string fileName, byte[] data, long offset, int dataLength, Action<string>? onError = null) => Try(() =>
    {
        using var file = new FileStream(PathOf(fileName), FileMode.OpenOrCreate, FileAccess.ReadWrite);
        file.Position = offset;
        file.Write(data, 0, dataLength);
    }, null, onError);

    public IEnumerator WriteAsync(string fileName, byte[] data, Action? onSuccess = null, Action<string>? onError = null)
    {
        using var thread = new ThreadHelper();
        var path = "";
        Try(() => path = PathOf(fileName), null, onError);
        if (path.Length == 0) yield break;
        yield return thread.StartAsync(() => SafeFile.Write(path, data));
        if (thread.ProcessException is { } failure) onError?.Invoke(failure.Message);
        else onSuccess?.Invoke();
    }

    public void WriteText(string fileName, string text, Action? onSuccess = null, Action<string>? onError = null) =>
        Try(() => SafeFile.Write(PathOf(fileName), text), onSuccess, onError);

    /// <summary>Moves a finished file into place, over an older one. Gives the failure, or none.</summary>
    internal string? Rename(string from, string to)
    {
        string? failure = null;
        Try(() => File.Move(PathOf(from), PathOf(to), overwrite: true), null, message => failure = message);
        return failure;
    }

    public bool HasCachedFile(string fileName) => HasCachedFile(cacheDirPath, fileName);
    public bool DeleteCache(string fileName) => DeleteCache(cacheDirPath, fileName);
    public bool DeleteAllCache() => DeleteAllCache(cacheDirPath);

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
    public IEnumerator CheckMD5HashAsync(string fileName, string listMD5Hash, Action<bool>? onComplete = null, Action<string, string>? onError = null)
    {
        using var thread = new ThreadHelper();
        var path = Path.Combine(cacheDirPath, fileName);
        var resultHex = "";
        yield return thread.StartAsync(() =>
        {
            using var file = File.OpenRead(path);
            resultHex = Convert.ToHexStringLower(MD5.HashData(file));
        });
        var failure = thread.ProcessException?.Message;
        if (failure is null)
        {
            Debug.Log($"■■■■ listMD5Hash= {listMD5Hash} ■■■■");
            Debug.Log($"●●●● resultHex= {resultHex} ●●●●");
            if (resultHex != listMD5Hash) failure = HashMismatch;
        }
        if (failure is not null) onError?.Invoke(failure, listMD5Hash);
        onComplete?.Invoke(failure is null);
    }

    private string PathOf(string fileName)
    {
        Directory.CreateDirectory(cacheDirPath);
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
