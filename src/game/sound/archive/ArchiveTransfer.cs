using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// Takes one file after the other into the archives' folder, also those that were sent ahead, and remembers what went wrong last.
/// </summary>
internal sealed class ArchiveTransfer
{
    private const int DEFAULT_DOWNLOAD_BUFFER_SIZE = 131072;
    private const string DOWNLOAD_FILE_SAVE_ERROR = "ファイルの保存に失敗しました。";
    private const string DOWNLOAD_FILE_ERROR = "ファイルに整合性エラーが存在します。";

    /// <summary>An unfinished file has this ending, so that it never passes for an archive.</summary>
    private const string Unfinished = ".part";

    public const float TimeoutSeconds = 90;

    private readonly byte[] buffer = new byte[DEFAULT_DOWNLOAD_BUFFER_SIZE];
    private readonly System.Threading.SemaphoreSlim lanes = new(4);
    private readonly Dictionary<string, HttpRequest> ahead = [];
    private SoundArchiveException? failure;

    /// <summary>Set from the start of a transfer until it succeeds.</summary>
    public bool HasFailed { get; set; }
    public StatusCode Code { get; private set; }
    public string Message { get; private set; } = "";

    /// <summary>The transfer's failure: one for all who check, so that the player hears of it once.</summary>
    public SoundArchiveException Failure => failure ??= new(Code, Message);

    /// <summary>An address below the server's folder of archives.</summary>
    public static string UrlOf(params ReadOnlySpan<string> below) =>
        string.Join('/', [OnyrSoundArchive.DownloadResourcePath, .. below]).Replace('\\', '/');

    /// <summary>Begins to fetch a file whose turn comes soon: small ones come faster than frames.</summary>
    public void SendAhead(string url, string folder, string fileName) => ahead.Add(url, Send(url, new(folder), fileName + Unfinished));

    /// <summary>Gives up what was sent ahead to the folder and hasn't had its turn.</summary>
    public void DropAhead(string folder)
    {
        foreach (var (url, request) in ahead)
        {
            request.Dispose();
            CacheFileHelper.DeleteCache(folder, url[(url.LastIndexOf('/') + 1)..] + Unfinished);
        }
        ahead.Clear();
    }

    /// <param name="url">Where the file is.</param>
    /// <param name="folder">Where it goes.</param>
    /// <param name="fileName">Its name there.</param>
    /// <param name="digest">What the list says about its content; without one it is taken as it comes.</param>
    public IEnumerator Download(string url, string folder, string fileName, string? digest)
    {
        HasFailed = true;
        var files = new CacheFileHelper(folder);
        var unfinished = fileName + Unfinished;
        try
        {
            using (var request = ahead.Remove(url, out var sent) ? sent : Send(url, files, unfinished))
            {
                yield return request;
                HasFailed = request.TransportError is not null || request.StatusCode != 200;
            }
            if (HasFailed) Fail(DOWNLOAD_FILE_ERROR);
            else yield return Check(files, unfinished, digest);
            if (HasFailed) yield break;
            if (files.Rename(unfinished, fileName) is { } problem)
            {
                TellOfWriting(problem, url);
                Fail(DOWNLOAD_FILE_SAVE_ERROR);
            }
            else if (digest is null) Debug.Log<LogFormat.System.Sound>("リストの場合はMD5ハッシュ値がNULL fileName=" + fileName);
        }
        finally { if (files.HasCachedFile(unfinished)) files.DeleteCache(unfinished); }
    }

    private HttpRequest Send(string url, CacheFileHelper files, string fileName)
    {
        files.DeleteCache(fileName);
        var handler = new CpkCustomDownloadHandler(buffer);
        handler.OnReceiveData += (data, length, offset) =>
        {
            var isWritten = true;
            files.Write(fileName, data, offset, length, problem =>
            {
                isWritten = false;
                TellOfWriting(problem, url);
            });
            return isWritten;
        };
        return new HttpRequest("GET", url) { TimeoutSeconds = TimeoutSeconds, Receiver = handler, Lanes = lanes }.Send();
    }

    private IEnumerator Check(CacheFileHelper files, string fileName, string? digest)
    {
        if (digest is null) yield break;
        yield return files.CheckMD5HashAsync(fileName, digest, onError: (problem, other) =>
        {
            Debug.LogError<LogFormat.System.Sound>($" message: error: {problem} listHash: {digest} localFileHash:{other}");
            Fail(DOWNLOAD_FILE_ERROR);
            Debug.Log<LogFormat.System.Sound>("CPKファイル削除完了　ハッシュ値不一致 fileName=" + fileName[..^Unfinished.Length]);
        });
    }

    private static void TellOfWriting(string problem, string url) =>
        Debug.LogError<LogFormat.System.Sound>($" message: error: {problem} url: {url}");

    private void Fail(string message) =>
        (HasFailed, Code, Message, failure) = (true, StatusCode.SOUND_ARCHIVE_DOWNLOAD_FAILED, message, null);

    /// <summary>Fails with what went wrong last.</summary>
    public void ThrowIfFailed()
    {
        if (!HasFailed) return;
        if (Code == 0) Fail(DOWNLOAD_FILE_SAVE_ERROR);
        Debug.Log<LogFormat.System.Sound>("IsDownloadError");
        throw Failure;
    }
}
