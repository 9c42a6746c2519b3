/*
 * Turns a call into an HTTP request and its answer back into claims, a record or an error. Send
 * packs the body, encrypts it if the client does so, and puts the claims into a signed token in
 * the headers. ApiCall then reads the answer's headers with DecodeResponseHeader and its body with
 * Unseal, or has GetException describe the failure. Subclasses supply the controller name, the key
 * and further claims. The request object, the vector and the retry count belong to the client, so
 * its calls share them.
 */
using System.Text;
using Plovak.Brova.Client.Security;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>How the calls of one controller are addressed, packed, encrypted and signed.</summary>
public abstract partial class ApiClient
{
    public const string CallIdClaim = "CallId";

    private string? _serverApiPath;
    private WebRequest? _request;
    private string? _randomIv;

    /// <summary>Automatic retries since the last success, or since they were last used up. All calls of the client share it.</summary>
    internal int currentRetryCount;

    public virtual string ServerApiUrl => WebApiSettings.WebServerUrl;
    public abstract string ControllerName { get; }
    protected abstract byte[] CryptoKey { get; }

    protected virtual byte[] CustomPostBody(IApiRequestData record) => WebApiSettings.IsApiJsonMode
        ? Encoding.UTF8.GetBytes(MsgPacker.ObjectPack.ToJson(record))
        : MsgPacker.ObjectPack.Pack(record);

    /// <summary>
    /// Must read the format that CustomPostBody writes. A null result makes ApiCall keep the record
    /// it filled from the headers.
    /// </summary>
    protected virtual IApiResponseData? CustomResponseCallBack(Type type, byte[]? body)
    {
        if (!WebApiSettings.IsApiJsonMode) return (IApiResponseData?)MsgPacker.ObjectPack.Unpack(type, body);
        return WebApiSettings.IsCheckByteNull(body)
            ? null : (IApiResponseData?)MsgPacker.ObjectPack.FromJson(type, Encoding.UTF8.GetString(body!));
    }

    protected virtual string HttpHeaderAcceptType =>
        WebApiSettings.IsApiJsonMode ? WebApiSettings.HTTP_HEADER_JSON : WebApiSettings.HTTP_HEADER_MSGPACK;
    protected virtual string HttpHeaderContentType => HttpHeaderAcceptType;

    /// <summary>Claims that all calls of the client carry.</summary>
    protected virtual Dictionary<string, object?> HttpApplicationHeader => [];
    protected virtual bool IsDebugApi => false;

    /// <summary>
    /// Decides for Send and Unseal alike, so a client that posts plain bodies also reads answers as
    /// plain.
    /// </summary>
    private bool IsEncrypted => WebApiSettings.IsApiCryptMode && !IsDebugApi;

    /// <summary>
    /// Joined on first use and then kept, so a later change of ServerApiUrl doesn't reach this
    /// client.
    /// </summary>
    public string ServerApiPath => _serverApiPath ??= Join(ServerApiUrl, ControllerName);

    /// <summary>The client's initialisation vector, the same for all its requests of a run.</summary>
    public string RandomIv => _randomIv ??= GenerateRandomInitializeVector();

    public static string GenerateRandomInitializeVector() => IdHelper.GenerateGUID()[..16];

    /// <summary>
    /// Each attempt of a call comes through here again, so a retry carries the newest one-time
    /// token but the same call id.
    /// </summary>
    internal IEnumerator Send(ApiCall call, Action<WebRequest.Response> onCompleted, Action<WebRequest.Response> onFailed)
    {
        _request ??= new WebRequest("", WebApiSettings.Timeout);
        var url = Join(ServerApiPath, call.ActionName);
        if (call.Method == WebRequest.Method.GET)
        {
            _request.SetRequestHeader(CreateHttpHeader(call.HeaderItems, call.ActionName, call.Id));
            return _request.GetAsync(url, null, onCompleted, onFailed);
        }
        // A call without a request still posts a packed record, which is encrypted like any other.
        var body = CustomPostBody(call.Request ?? new ApiRequestDataDummy());
        if (IsEncrypted) body = AesCrypto.Encrypt(RandomIv, CryptoKey, body);
        _request.SetRequestHeader(CreateHttpHeader(call.HeaderItems, call.ActionName, call.Id));
        return _request.PostAsync(url, body, onCompleted, onFailed);
    }

    /// <summary>
    /// Decrypts with the vector from the answer's claims, not with RandomIv. A null body skips
    /// decryption.
    /// </summary>
    internal IApiResponseData? Unseal(Type type, string vector, byte[]? body) =>
        CustomResponseCallBack(type, IsEncrypted && body is not null ? AesCrypto.Decrypt(vector, CryptoKey, body) : body);

    public Dictionary<string, string> CreateHttpHeader(IReadOnlyDictionary<string, object?>? addItems, string? actionName,
        string? callId = null)
    {
        // A session begins with the newest content, whatever the device held before.
        var isFirstContact = actionName is "signup" or "signin";
        var claims = new Dictionary<string, object?>
        {
            ["Vector"] = RandomIv,
            ["Version"] = DeviceInfo.BundleVersion,
            ["OneTimeToken"] = UserContext.OneTimeToken,
            ["PlatformType"] = DeviceInfo.PlatformType,
            ["AssetVer"] = isFirstContact ? null : WebApiSettings.AssetBundleVersion,
            ["CpkVer"] = isFirstContact ? null : WebApiSettings.CpkVersion,
        };
        if (callId is not null) claims[CallIdClaim] = callId;
        // Add throws on a name that is already there, so neither a subclass nor a caller can
        // replace a claim set above, or repeat each other's.
        foreach (var (name, value) in HttpApplicationHeader.Concat(addItems ?? new Dictionary<string, object?>())) claims.Add(name, value);
        Debug.Log($"{actionName} AssetVer:{claims["AssetVer"]} CpkVer:{claims["CpkVer"]}");

        var headers = new Dictionary<string, string>
        {
            ["ACCEPT"] = HttpHeaderAcceptType,
            ["CONTENT-TYPE"] = HttpHeaderContentType,
            ["X-APPLICATION-HEADER"] = JsonWebToken.Encode(claims, WebApiSettings.JsonWebTokenEncodeKey),
        };
        // Sent only with plain bodies: "False" when encryption is off for all, "True" when it is
        // on but this client is a debug one.
        if (!IsEncrypted) headers["CRYPT-FLAG"] = WebApiSettings.IsApiCryptMode.ToString();
        return headers;
    }

    /// <summary>The claims of an answer, or none when it carries no token. Throws when the token is not the server's.</summary>
    public static Dictionary<string, object?>? DecodeResponseHeader(IReadOnlyDictionary<string, string> headers) =>
        headers.TryGetValue("X-APPLICATION-HEADER", out var token)
            ? JsonWebToken.Decode(token, WebApiSettings.JsonWebTokenEncodeKey) : null;

    /// <summary>The server's error record, which is never encrypted, if the body is one.</summary>
    public static ErrorResponseData? ErrorResponseCallBack(byte[]? body)
    {
        if (body is null or []) return null;
        try
        {
            return WebApiSettings.IsApiJsonMode
                ? MsgPacker.ObjectPack.FromJson<ErrorResponseData>(Encoding.UTF8.GetString(body))
                : MsgPacker.ObjectPack.Unpack<ErrorResponseData>(body);
        }
        catch (Exception) { return null; }
    }

    /// <summary>
    /// Takes the best source there is: the token's claims, then the plain E-Message and E-Code
    /// headers, then the transport's own message. An E-Code that is no number counts as 0.
    /// </summary>
    public WebApiException GetException(WebRequest.Response response, string actionName)
    {
        if (response.headers is not { } headers) return new(response.url, actionName, response.errorMessage);
        if (ReadClaims(headers) is { } claims)
        {
            // Kept before the error is handled, so that a retry already sends the new token.
            ApiAnswer.TakeToken(claims);
            return new(response.url, actionName, claims.GetValueOrDefault("Message") as string,
                ErrorResponseCallBack(response.data), ApiAnswer.Number(claims, "Code"), claims.GetValueOrDefault("Version") as string);
        }
        if (headers.TryGetValue("E-Message", out var message) && headers.TryGetValue("E-Code", out var code))
            return new(response.url, actionName, message, long.TryParse(code, out var number) ? number : 0);
        return new(response.url, actionName, response.errorMessage);
    }

    /// <summary>
    /// Unlike DecodeResponseHeader, answers null for a bad token, so that a failure can still be
    /// described from the other sources.
    /// </summary>
    private static Dictionary<string, object?>? ReadClaims(IReadOnlyDictionary<string, string> headers)
    {
        try { return DecodeResponseHeader(headers); }
        catch (JsonWebTokenException) { return null; }
    }

    /// <summary>
    /// Combine may insert a backslash, depending on the platform: "a/b" and "c" always end as
    /// "a/b/c". A right part that begins with a slash would replace the left one.
    /// </summary>
    private static string Join(string left, string right) => System.IO.Path.Combine(left, right).Replace('\\', '/');
}
