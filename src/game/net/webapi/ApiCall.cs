using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>
/// One call to the game server. It is sent when a routine waits for it, retries included, and then has one outcome:
/// <c>yield return call; if (!call.Succeeded) yield break;</c>
/// </summary>
public class ApiCall : IEnumerator, IDisposable
{
    private readonly ApiClient client;
    private IEnumerator? steps;
    private bool hasNewToken;

    internal ApiCall(ApiClient client, string actionName) => (this.client, ActionName) = (client, actionName);

    public string ActionName { get; }

    /// <summary>The server has answered and, if there is one, the caller's callback has run.</summary>
    public bool Succeeded { get; private set; }

    /// <summary>What went wrong last: a <see cref="WebApiException"/>, or a <see cref="WebApiHeaderException"/>.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Names the call in all its attempts, so that the server carries it out once.</summary>
    internal string Id { get; } = Plovak.Brova.Client.Security.IdHelper.GenerateGUID();

    /// <summary>All calls post at present.</summary>
    internal WebRequest.Method Method { get; init; } = WebRequest.Method.POST;
    internal IApiRequestData? Request { get; init; }
    internal IReadOnlyDictionary<string, object?>? HeaderItems { get; init; }
    internal ApiError? OnError { get; init; }
    internal bool IsMock { get; init; }

    public object? Current => steps?.Current;
    public bool MoveNext() => (steps ??= Attempt()).MoveNext();
    void IEnumerator.Reset() => throw new NotSupportedException();

    public void Dispose()
    {
        (steps as IDisposable)?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected virtual IApiResponseData NewRecord() => new ApiResponseDataDummy();

    /// <summary>Calls without a response type don't look into the body.</summary>
    protected virtual bool ReadsAnswer => false;
    protected virtual IApiResponseData? Read(Func<Type, IApiResponseData?> unpack) => null;
    protected virtual void Deliver(IApiResponseData record) { }

    private IEnumerator Attempt()
    {
        Succeeded = false;
        Error = null;
        if (IsAnsweredHere())
        {
            Succeeded = true;
            yield break;
        }
        IEnumerator? handling = null;
        yield return client.Send(this, response => handling = Complete(response), response =>
            handling = Fail(client.GetException(response, ActionName)));
        yield return handling;
    }

    private bool IsAnsweredHere()
    {
        if (!ReadsAnswer) return IsMock || WebApiSettings.IsDebugMode;
        if (!IsMock) return false;
        if (!WebApiDebugManager.GetData(client.ControllerName, ActionName, out var canned))
            throw new WebApiException("", ActionName, $"Not Exist Mock Data. Controller:{client.ControllerName} Action:{ActionName}");
        Debug.Log($"DebugResponseData Called. Controller:{client.ControllerName} Action:{ActionName}");
        canned.SetupDefault();
        Deliver(canned);
        return true;
    }

    /// <summary>Handles an HTTP 200: runs the hooks in a fixed order, then acts on the return code.</summary>
    private IEnumerator Complete(WebRequest.Response response)
    {
        // Without hooks nobody wants to know more of such an answer than whether it is one of success.
        if (!ReadsAnswer && WebApiSettings.OnGeneralCompletedAction is null)
        {
            Succeeded = response.headers is { } unheard && ApiClient.DecodeResponseHeader(unheard) is { } told
                && ApiAnswer.Number(told, "Code") == 0;
            yield break;
        }
        if (response.headers is not { } headers)
        {
            yield return Misunderstand(response);
            yield break;
        }
        if (headers.TryGetValue("Service-End-Flag", out var flag))
        {
            if (int.TryParse(flag, out var value))
                WebApiSettings.IsServiceEnd = (short)value == (short)WebApiSettings.ServiceEndValue.SERVICE_END;
            if (WebApiSettings.IsServiceEnd) yield return Wait.For(WebApiSettings.OnReceivedServiceEnd?.Invoke(ActionName));
        }
        if (ApiClient.DecodeResponseHeader(headers) is not { } claims)
        {
            yield return Misunderstand(response);
            yield break;
        }
        ApiAnswer.TakeToken(claims);
        yield return Wait.For(WebApiSettings.OnGeneralForceUpdate?.Invoke(headers));
        if (claims.GetValueOrDefault("Vector") is not string vector)
        {
            yield return Misunderstand(response);
            yield break;
        }
        var record = ApiAnswer.Fill(NewRecord(), headers, claims);
        if (claims.ContainsKey("VersionStatus"))
            yield return Wait.For(WebApiSettings.OnGeneralResourceVersionCheckAndUpdate?.Invoke(record, claims));
        if (ApiAnswer.Number(claims, "ServerDateTime") is > 0 and var seconds) ServerDateTime.SetServerSeconds(seconds);
        if (claims.ContainsKey("ServerUtcOffset")) ServerDateTime.SetServerZone(ApiAnswer.Number(claims, "ServerUtcOffset"));
        yield return Wait.For(WebApiSettings.OnGeneralInterruptAction?.Invoke(record));
        if (record.ReturnCode != 0)
        {
            yield return Fail(client.GetException(response, ActionName));
            yield break;
        }
        client.currentRetryCount = 0;
        if (Read(type => client.Unseal(type, vector, response.data)) is { } body) record = ApiAnswer.Join(record, body);
        Action? deliver = ReadsAnswer ? () => Deliver(record) : null;
        if (WebApiSettings.OnGeneralCompletedAction is { } completed) yield return Wait.For(completed(record, deliver));
        else deliver?.Invoke();
        Succeeded = true;
    }

    private IEnumerator Misunderstand(WebRequest.Response response)
    {
        var error = new WebApiHeaderException(response.url, ActionName);
        Error = error;
        return Wait.For(WebApiSettings.OnGeneralHeaderError?.Invoke(error, Attempt));
    }

    /// <summary>Handles a failure: first the caller's error callback, then automatic retries, then the general error hook.</summary>
    private IEnumerator Fail(WebApiException error)
    {
        Error = error;
        // The first call after a day's rest. Nobody else needs to know, also not those who take failures into their own hands.
        if (error.ErrorCode == CommonErrorManager.TOKEN_EXPIRED && !hasNewToken)
        {
            hasNewToken = true;
            yield return Attempt();
            yield break;
        }
        var server = error.ResponseData is { } data
            ? $"\nServerClass:{data.Class} ServerMessage:{data.Message} ServerCode:{data.Code}" : "";
        Debug.LogError($"URL: {error.ErrorURL}\nアクション名: {ActionName} Message:{error.ErrorMessage}{server}");
        if (OnError?.Invoke(error) == false) yield break;
        if (WebApiSettings.OnAutoRetryFunc is { } retry && client.currentRetryCount < WebApiSettings.AutoRetryCount)
        {
            client.currentRetryCount++;
            yield return Wait.For(retry(Attempt));
            yield break;
        }
        client.currentRetryCount = 0;
        var isRaid = NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE);
        var last = isRaid ? WebApiSettings.OnGeneralErrorCallbackForIngame : WebApiSettings.OnGeneralErrorAction;
        yield return Wait.For(last?.Invoke(error, Attempt));
    }
}

/// <summary>A call whose answer is read into a record.</summary>
public sealed class ApiCall<T> : ApiCall where T : class, IApiResponseData, new()
{
    private T? response;

    internal ApiCall(ApiClient client, string actionName) : base(client, actionName) { }

    /// <summary>The response; valid once the call has succeeded.</summary>
    public T Response => response ?? throw new InvalidOperationException($"{ActionName} has no answer.");

    internal Action<T>? OnSuccess { get; init; }

    protected override bool ReadsAnswer => true;
    protected override IApiResponseData NewRecord() => new T();
    protected override IApiResponseData? Read(Func<Type, IApiResponseData?> unpack) => unpack(typeof(T));

    protected override void Deliver(IApiResponseData record)
    {
        response = (T)record;
        OnSuccess?.Invoke(response);
    }
}
