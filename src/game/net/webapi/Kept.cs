/*
 * Adds shortcuts to the API client, its settings and the HTTP class. The GET helpers only fill in
 * an ApiCall for the client's shared Instance, and Get passes on to GetAsync without header items.
 * The WebRequest members work on HeaderList, which Send reads when its routine runs, so headers
 * must be set before that.
 */
using Plovak.Brova.Client.Security;

namespace Plovak.Brova.Client.Network.WebAPI;

public partial class ApiClient
{
    /// <summary>The record as a header's text, for pages that are not called through the client.</summary>
    internal string Seal(IApiRequestData record) =>
        Convert.ToBase64String(AesCrypto.Encrypt(RandomIv, CryptoKey, MsgPacker.ObjectPack.Pack(record)));
}

public partial class ApiClientBase<T>
{
    public static ApiCall GetAsync(string actionName, ApiError? onError = null, IReadOnlyDictionary<string, object?>? headerItems = null) =>
        new(Instance, actionName) { Method = WebRequest.Method.GET, OnError = onError, HeaderItems = headerItems };

    public static ApiCall<R> GetAsync<R>(string actionName, Action<R>? onSuccess, ApiError? onError = null,
        IReadOnlyDictionary<string, object?>? headerItems = null)
        where R : class, IApiResponseData, new() =>
        new(Instance, actionName) { Method = WebRequest.Method.GET, OnSuccess = onSuccess, OnError = onError, HeaderItems = headerItems };

    protected static ApiCall Get(string actionName, ApiError? onError = null) => GetAsync(actionName, onError);

    protected static ApiCall<R> Get<R>(string actionName, Action<R>? onSuccess, ApiError? onError = null)
        where R : class, IApiResponseData, new() => GetAsync(actionName, onSuccess, onError);

    /// <summary>
    /// A static way to Seal, which packs the record, encrypts the bytes and then makes Base64 of
    /// them, as a header carries text.
    /// </summary>
    public static string CreateXApplicationRestoreInfo(IApiRequestData data) => Instance.Seal(data);
}

public partial class WebRequest
{
    /// <summary>
    /// Send makes one JSON object of the pairs, so a name may occur only once; null sends no body.
    /// </summary>
    public IEnumerator PostAsync(string uri, IEnumerable<KeyValuePair<string, object?>>? parameters, Action<Response>? onCompleted,
        Action<Response>? onFailed) =>
        Send(uri, Method.POST, parameters, null, onCompleted, onFailed);

    /// <summary>
    /// Keeps the given list itself, so adding, removing or clearing here later changes the caller's
    /// list too.
    /// </summary>
    public void SetRequestHeader(List<KeyValuePair<string, string>> headers) => HeaderList = headers;

    public partial record struct Response
    {
        /// <summary>
        /// Decoded anew at each read; without data the text is empty, not null.
        /// </summary>
        public string text => System.Text.Encoding.UTF8.GetString(data ?? []);
    }

    public void ClearRequestHeader() => HeaderList.Clear();
    public void RemoveRequestHeader(KeyValuePair<string, string> header) => RemoveRequestHeader(header.Key);

    /// <summary>Only the first one of the name.</summary>
    public void RemoveRequestHeader(string name)
    {
        // Names are compared exactly, case included; a missing one gives -1 and leaves the list as
        // it is.
        var index = HeaderList.FindIndex(header => header.Key == name);
        if (index >= 0) HeaderList.RemoveAt(index);
    }
}

public static partial class WebApiSettings
{
    public const bool DISCRETE_API_MOCK_MODE = true;
    /// <summary>
    /// The byte count of the text that IsCheckByteNull looks for: n, u, l, l.
    /// </summary>
    public const int NULL_LENGTH = 4;
}
