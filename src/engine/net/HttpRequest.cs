using System.Buffers;
using System.IO;
using System.Net;
using System.Net.Http;
using System.Net.Security;
using System.Threading;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// One HTTP request that a routine waits for. Its end is either an answer, whatever its status, or a transport error.
/// Disposing it aborts what is under way: hold it with <c>using</c>, then a stopped routine leaves nothing behind.
/// </summary>
public sealed class HttpRequest(string method, string url) : IAnswer, IDisposable
{
    /// <summary>The <see cref="TransportError"/> of a request that took too long.</summary>
    public const string TimedOut = "The request timed out.";

    private const int MostWaitingChunks = 16;

    /// <summary>Of an answer that is kept whole, ten times the longest of ours: anybody can run a server, and send without end.</summary>
    private const int MostBytes = 1 << 22;

    /// <summary>
    /// Chunks take turns in them for as long as a download lasts. Only its requests hold them, so that they go with the last.
    /// </summary>
    private sealed class Buffers
    {
        private readonly WeakReference<ArrayPool<byte>> shared = new(null!);

        public ArrayPool<byte> Pool
        {
            get
            {
                if (!shared.TryGetTarget(out var pool))
                    shared.SetTarget(pool = ArrayPool<byte>.Create(maxArrayLength: 1 << 17, maxArraysPerBucket: 64));
                return pool;
            }
        }
    }

    private static readonly HttpClient client = MakeClient(followsRedirects: true), straight = MakeClient(followsRedirects: false);

    /// <summary>A handler with the same proxy and certificate trust, for protocols such as WebSocket.</summary>
    public static HttpMessageInvoker InvokerFor(Uri address) =>
        World.State<PinnedServer>().ClientFor(address) ?? straight;

    internal static HttpClient MakeClient(bool followsRedirects, RemoteCertificateValidationCallback? trust = null) =>
        new(new SocketsHttpHandler
        {
            SslOptions = { RemoteCertificateValidationCallback = trust },
            AllowAutoRedirect = followsRedirects,
            UseCookies = false,
            Proxy = new ProxyForOthers(),
            ConnectCallback = Dialling.Connect,
            PooledConnectionLifetime = TimeSpan.FromMinutes(2),
            // A player who changes to another network leaves connections behind on which nothing comes any more.
            // Calls learn that about as soon as the room does.
            KeepAlivePingDelay = TimeSpan.FromSeconds(5),
            KeepAlivePingTimeout = TimeSpan.FromSeconds(8),
        })
        { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = MostBytes };

    /// <summary>
    /// Fetches something small, on another thread and without a result, while nobody waits for it: the first exchange of a run takes many
    /// times as long as those that follow.
    /// </summary>
    public static void Rehearse(string url) => Job.Run(() => client.GetAsync(url));

    private readonly CancellationTokenSource stop = new();
    private readonly TimeProvider time = World.Current.Clock.Source;
    private readonly SteppedTime? steppedTime = World.Current.Clock.Source as SteppedTime;
    private ArrayPool<byte>? buffers;
    private Errand errand = null!;
    private string path = "";
    private bool isSent;

    /// <summary>-1 before its turn.</summary>
    private long began = -1;

    public string Url => url;

    /// <summary>Sent as they are, in this order. "Content-Type" belongs to the body.</summary>
    public List<KeyValuePair<string, string>> Headers { get; } = [];
    public byte[]? Body { get; set; }

    /// <summary>Follows redirects, with all headers. Otherwise the redirect itself is the response.</summary>
    public bool FollowsRedirects { get; set; } = true;

    /// <summary>Limits the time until the answer is there, and of one that comes in chunks the wait for each; 0 waits for ever.</summary>
    public float TimeoutSeconds { get; set; }

    /// <summary>
    /// Only so many requests exchange data at once. The next one begins by itself, without waiting for a frame, and its time counts
    /// from there.
    /// </summary>
    public SemaphoreSlim? Lanes { get; set; }

    /// <summary>Takes the body chunk by chunk. Without one it is kept whole in <see cref="Data"/>.</summary>
    public HttpReceiver? Receiver { get; set; }

    public bool IsOver { get; private set; }

    /// <summary>0 when no answer came.</summary>
    public int StatusCode { get; private set; }

    /// <summary>Why there is no complete answer; null when there is one.</summary>
    public string? TransportError { get; private set; }

    /// <summary>The response's headers; names ignore case.</summary>
    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; private set; }
    public byte[] Data { get; private set; } = [];
    public string Text => System.Text.Encoding.UTF8.GetString(Data);

    /// <summary>Starts the request; read the results when it is over.</summary>
    public HttpRequest Send()
    {
        if (isSent) throw new InvalidOperationException($"The request to {url} was sent before.");
        isSent = true;
        if (Receiver is not null) buffers = World.State<Buffers>().Pool;
        var address = new Uri(url, UriKind.RelativeOrAbsolute);
        path = address.IsAbsoluteUri ? address.AbsolutePath : url;
        errand = new() { IsHeld = IsHeld };
        var via = World.State<PinnedServer>().ClientFor(address) ?? (FollowsRedirects ? client : straight);
        _ = Job.Run(() => Exchange(via));
        return this;
    }

    private HttpRequestMessage Message()
    {
        var message = new HttpRequestMessage(new HttpMethod(method), url) { Version = HttpVersion.Version20 };
        if (Body is not null) message.Content = new ByteArrayContent(Body);
        foreach (var (name, value) in Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    /// <summary>Ends the request here and now; its receiver gets nothing more.</summary>
    public void Abort() => End("The request was aborted.");

    public void Dispose() => Abort();

    /// <summary>
    /// Asked between the frames of a stepped world. Only a request that is held on purpose lasts long enough to time out.
    /// </summary>
    private bool IsHeld()
    {
        if (stop.IsCancellationRequested) return false;
        if (Volatile.Read(ref began) < 0) return Lanes is { CurrentCount: 0 } && steppedTime!.HoldsAny;
        if (TimeoutSeconds <= 0 || time.GetElapsedTime(Volatile.Read(ref began)).TotalSeconds < TimeoutSeconds)
            return steppedTime!.Holds(path);
        stop.Cancel();
        return false;
    }

    private async Job Exchange(HttpClient via)
    {
        string? error = null;
        var (token, hasLane) = (stop.Token, false);
        try
        {
            if (Lanes is not null)
            {
                await Lanes.WaitAsync(token).ConfigureAwait(false);
                hasLane = true;
            }
            BeginTime();
            await Fetch(via, token).ConfigureAwait(false);
        }
        catch (OperationCanceledException) { error = TimedOut; }
        catch (Exception e) { error = (e.InnerException ?? e).Message; }
        if (hasLane) Lanes!.Release();
        errand.End(() => End(error));
    }

    private void BeginTime()
    {
        Volatile.Write(ref began, time.GetTimestamp());
        if (steppedTime is null && TimeoutSeconds > 0) stop.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
    }

    private async Job Fetch(HttpClient via, CancellationToken token)
    {
        using var message = Message();
        using var response = await via.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, token).ConfigureAwait(false);
        var status = (int)response.StatusCode;
        var headers = response.Headers.Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        errand.Hand(() => (StatusCode, ResponseHeaders) = (status, headers));
        if (Receiver is null)
        {
            await response.Content.LoadIntoBufferAsync(MostBytes, token).ConfigureAwait(false);
            var whole = await response.Content.ReadAsByteArrayAsync(token).ConfigureAwait(false);
            errand.Post(() => Data = whole);
        }
        else
        {
            await using var body = await response.Content.ReadAsStreamAsync(token).ConfigureAwait(false);
            await ReadChunks(body, response.Content.Headers.ContentLength ?? long.MaxValue, Receiver, token).ConfigureAwait(false);
        }
    }

    private async Job ReadChunks(Stream body, long left, HttpReceiver receiver, CancellationToken token)
    {
        // The game takes chunks once a frame: reading runs ahead of it, but not without end. A stepped world waits for the whole body,
        // and requests for each other's lanes.
        var room = new SemaphoreSlim(steppedTime is null ? MostWaitingChunks : int.MaxValue / 2);
        while (left > 0)
        {
            await room.WaitAsync(token).ConfigureAwait(false);
            var size = (int)Math.Min(left, receiver.Buffer.Length);
            var chunk = buffers!.Rent(size);
            var length = await body.ReadAtLeastAsync(chunk.AsMemory(0, size), size, throwOnEndOfStream: false, token).ConfigureAwait(false);
            BeginTime();
            errand.Hand(() =>
            {
                Deliver(receiver, chunk, length);
                buffers.Return(chunk);
                room.Release();
            });
            left = length < size ? 0 : left - length;
        }
    }

    private void Deliver(HttpReceiver receiver, byte[] chunk, int length)
    {
        if (IsOver || length == 0) return;
        chunk.AsSpan(0, length).CopyTo(receiver.Buffer);
        var isTaken = false;
        World.Guard(() => isTaken = receiver.ReceiveData(receiver.Buffer, length));
        if (!isTaken) End("The receiver refused the data.");
    }

    private void End(string? error)
    {
        if (IsOver) return;
        if (error is null && Receiver is { } receiver) World.Guard(receiver.CompleteContent);
        TransportError = error;
        IsOver = true;
        if (error is not null) steppedTime?.Release(path);
        stop.Cancel();
    }
}
