/*
 * Runs one HTTP exchange for each routine of Send, to which GetAsync and PostAsync pass on. Send
 * is an iterator, so nothing is built or sent until the routine is run, and HeaderList is read
 * only then. All requests of one object share that list. The outcome goes as a Response to one of
 * two callbacks, and either may be null.
 */
using System.Text.Json;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Plain HTTP as routines: headers, a time-out, and one of two callbacks at the end.</summary>
public sealed partial class WebRequest
{
    public enum Method { GET, POST }

    /// <summary>How an exchange ended. Without headers no answer came.</summary>
    public readonly partial record struct Response(string url, byte[]? data, IReadOnlyDictionary<string, string>? headers, int statusCode,
        string? errorMessage);

    public WebRequest(int timeout) : this(null, timeout) { }

    /// <summary>
    /// A null base becomes empty, which makes Send take its uri as the whole address.
    /// </summary>
    public WebRequest(string? baseUrl, int timeout = 0) => (BaseUrl, Timeout) = (baseUrl ?? "", timeout);

    public string BaseUrl { get; }

    /// <summary>In seconds; 0 leaves it to the platform.</summary>
    public int Timeout { get; }

    /// <summary>Goes out with every request, in this order.</summary>
    public List<KeyValuePair<string, string>> HeaderList { get; private set; } = [];

    /// <summary>
    /// Copies the headers into a new list, so the caller's collection stays apart.
    /// </summary>
    public void SetRequestHeader(params IEnumerable<KeyValuePair<string, string>> headers) => HeaderList = [.. headers];
    public void AddRequestHeader(string name, string value) => AddRequestHeader(new(name, value));
    public void AddRequestHeader(KeyValuePair<string, string> header) => HeaderList.Add(header);

    public IEnumerator GetAsync(string uri, IEnumerable<KeyValuePair<string, object?>>? parameters, Action<Response>? onCompleted,
        Action<Response>? onFailed) =>
        Send(uri, Method.GET, parameters, null, onCompleted, onFailed);

    public IEnumerator PostAsync(string uri, byte[]? bodyRaw, Action<Response>? onCompleted, Action<Response>? onFailed) =>
        Send(uri, Method.POST, null, bodyRaw, onCompleted, onFailed);

    public IEnumerator Send(
        string uri, Method method, IEnumerable<KeyValuePair<string, object?>>? parameters, byte[]? bodyRaw, Action<Response>? onCompleted,
        Action<Response>? onFailed)
    {
        // Path.Combine may join with a backslash, hence the Replace: "base/v1" and "auth/signup"
        // give "base/v1/auth/signup". A uri that starts with a slash counts as rooted and drops
        // BaseUrl.
        var url = BaseUrl == "" ? uri : System.IO.Path.Combine(BaseUrl, uri).Replace('\\', '/');
        // GET carries its parameters in the query. With POST they take the place of bodyRaw as a
        // JSON object, and a duplicate name makes ToDictionary throw.
        if (method == Method.GET) url = CreateGETUrl(url, parameters);
        else if (parameters is not null) bodyRaw = JsonSerializer.SerializeToUtf8Bytes(parameters.ToDictionary());
        // Lives across the yield and until the callback has returned, then it is disposed.
        using var request = new HttpRequest(method.ToString(), url) { Body = bodyRaw, TimeoutSeconds = Timeout };
        request.Headers.AddRange(HeaderList);
        yield return request.Send();
        // Success needs status 200 exactly and no transport error; a 204 goes to onFailed, with
        // its headers and data.
        var response = new Response(url, request.Data, request.ResponseHeaders, request.StatusCode, request.TransportError);
        (request.TransportError is null && request.StatusCode == 200 ? onCompleted : onFailed)?.Invoke(response);
    }

    /// <summary>Adds the parameters that have a name and a value as a query.</summary>
    public static string CreateGETUrl(string url, IEnumerable<KeyValuePair<string, object?>>? parameters) =>
        global::Engine.Extensions.Util.CreateUrl(url, parameters?.ToArray());
}
