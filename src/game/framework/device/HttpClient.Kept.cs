/*
 * Sends web requests as routines and cleans up those that were left behind. Each verb of
 * HttpClient runs Send, which builds the request from the client's properties, waits for it and
 * hands the answer to a callback. WWWDisposer is separate from that path: it takes over requests
 * given to Add and disposes each once it is over.
 */
namespace Engine.Extensions;

public sealed record HttpResponseMessage(int StatusCode, IReadOnlyDictionary<string, string> Headers, byte[] Content);

/// <summary>Plain requests as routines. One without an answer fails its routine.</summary>
public sealed class HttpClient
{
    public string? Accept { get; set; }
    public string? AcceptCharset { get; set; }
    public string? Authorization { get; set; }
    public string? ContentType { get; set; }
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(100);
    public System.Net.CookieContainer? CookieContainer { get; set; }

    public IEnumerator GetAsync(string uri, byte[]? content, Action<HttpResponseMessage> completed) => Send("GET", uri, content, completed);

    public IEnumerator PostAsync(string uri, byte[]? content, Action<HttpResponseMessage> completed) =>
        Send("POST", uri, content, completed);

    public IEnumerator PutAsync(string uri, byte[]? content, Action<HttpResponseMessage> completed) => Send("PUT", uri, content, completed);

    public IEnumerator DeleteAsync(string uri, byte[]? content, Action<HttpResponseMessage> completed) =>
        Send("DELETE", uri, content, completed);

    /// <summary>
    /// The body starts only when the routine first runs, so the properties count as they are then,
    /// not as they were at the call of GetAsync or its siblings.
    /// </summary>
    private IEnumerator Send(string method, string uri, byte[]? content, Action<HttpResponseMessage> completed)
    {
        // Disposes the request however the routine's body ends, after the callback too. The
        // default Timeout gives 100 seconds here.
        using var request = new HttpRequest(method, uri) { Body = content, TimeoutSeconds = (float)Timeout.TotalSeconds };
        foreach (var (name, value) in new[] { ("Accept", Accept), ("Accept-Charset", AcceptCharset), ("Authorization", Authorization),
            ("Content-Type", ContentType), ("User-Agent", $"{DeviceInfo.OsInfo} {DeviceInfo.DeviceModel}"),
            ("Cookie", CookieContainer?.GetCookieHeader(new(uri))) })
            if (!string.IsNullOrEmpty(value)) request.Headers.Add(new(name, value));
        yield return request.Send();
        // Only transport errors throw, and then the callback isn't called. An answer with status
        // 404, say, still reaches it, so the caller must check StatusCode.
        if (request.TransportError is { } error)
            throw error == HttpRequest.TimedOut ? new TimeoutException(error) : new System.Net.Http.HttpRequestException(error);
        // Stores the cookies before the callback, so that a request started there already sends
        // them.
        if (request.ResponseHeaders!.TryGetValue("Set-Cookie", out var cookies)) CookieContainer?.SetCookies(new(uri), cookies);
        completed(new(request.StatusCode, request.ResponseHeaders!, request.Data));
    }
}

/// <summary>Ends requests that nobody waits for any more, and tells of their errors.</summary>
public sealed class WWWDisposer : SingletonComponentBase<WWWDisposer>
{
    private readonly List<HttpRequest> requests = [];

    protected override void Frame() => requests.RemoveAll(request =>
    {
        // A running request stays in the list and is looked at again in the next call.
        if (!request.IsOver) return false;
        if (request.TransportError is { } error) Log.Error($"WWWDisposer - エラー通知: \n{error}");
        request.Dispose();
        return true;
    });

    /// <summary>
    /// Needs a WWWDisposer in the scene. The request belongs to the list from here on, and the
    /// caller must not dispose it.
    /// </summary>
    public static void Add(HttpRequest request) => Instance.requests.Add(request);
}
