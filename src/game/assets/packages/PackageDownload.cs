using System.IO.Hashing;
using System.Threading;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>
/// One package on its way into the cache. It is written beside its final name and moved there when it is complete and its
/// checksum fits, so a cut download never counts as a package.
/// </summary>
internal sealed class PackageDownload : IDisposable
{
    private const string Unfinished = ".part";

    private readonly CacheFileHelper cache;
    private readonly HttpRequest request;
    private readonly Crc32 crc = new();
    private string? writeFailure;

    public PackageDownload(AssetBundleDownloadFileInfo info, CacheFileHelper cache, byte[] buffer, int timeoutSeconds, SemaphoreSlim lanes)
    {
        (Info, this.cache) = (info, cache);
        if (cache.HasCachedFile(PartName)) cache.DeleteCache(PartName);
        var handler = new AssetBundleCustomDownloadHandler(buffer);
        handler.OnReceiveData += Write;
        request = new HttpRequest("GET", info.DownloadUrl) { Receiver = handler, TimeoutSeconds = timeoutSeconds, Lanes = lanes }.Send();
    }

    public AssetBundleDownloadFileInfo Info { get; }
    public bool IsOver => request.IsOver;

    /// <summary>It was given up on this side, which is no failure.</summary>
    public bool IsStopped { get; private set; }

    /// <summary>Of a file that may still be on its way.</summary>
    public static string FinalNameOf(string file) => file.EndsWith(Unfinished) ? file[..^Unfinished.Length] : file;

    private string PartName => Info.FileName + Unfinished;

    /// <summary>Called once when it is over. None when the package is in the cache now.</summary>
    public (AssetBundleErrorCode Code, string Message)? Finish()
    {
        var failure = writeFailure is not null ? (AssetBundleErrorCode.FILE_IO_FAILED, writeFailure)
            : !request.HasSucceeded() ? AssetBundleErrorCodeUtility.Of(request)
            : crc.GetCurrentHashAsUInt32() != Info.Crc
            ? (AssetBundleErrorCode.DOWNLOAD_OTHER_ERROR, $"The checksum of \"{Info.AssetBundleName}\" is wrong.")
            : cache.Rename(PartName, Info.FileName) is { } message ? (AssetBundleErrorCode.FILE_IO_FAILED, message)
            : ((AssetBundleErrorCode, string)?)null;
        if (failure is not null) cache.DeleteCache(PartName);
        return failure;
    }

    public void Dispose()
    {
        IsStopped = true;
        request.Dispose();
        if (cache.HasCachedFile(PartName)) cache.DeleteCache(PartName);
    }

    private bool Write(byte[] data, int dataLength, int lastOffset)
    {
        crc.Append(data.AsSpan(0, dataLength));
        cache.Write(PartName, data, lastOffset, dataLength, message => writeFailure = message);
        return writeFailure is null;
    }
}
