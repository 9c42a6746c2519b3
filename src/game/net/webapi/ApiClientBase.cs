namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>The client of one controller. Its static operations make calls, which are sent once a routine waits for them.</summary>
public abstract partial class ApiClientBase<T> : ApiClient where T : ApiClientBase<T>, new()
{
    /// <summary>Made with the first call and kept for the run.</summary>
    public static T Instance => World.State<T>();

    public static ApiCall PostAsync(
        string actionName, IApiRequestData? request = null, ApiError? onError = null, bool isMock = false,
        IReadOnlyDictionary<string, object?>? headerItems = null) =>
        new(Instance, actionName) { Request = request, OnError = onError, IsMock = isMock, HeaderItems = headerItems };

    public static ApiCall<R> PostAsync<R>(
        string actionName, IApiRequestData? request, Action<R>? onSuccess, ApiError? onError = null, bool isMock = false,
        IReadOnlyDictionary<string, object?>? headerItems = null)
        where R : class, IApiResponseData, new() =>
        new(Instance, actionName)
        {
            Request = request,
            OnSuccess = onSuccess,
            OnError = onError,
            IsMock = isMock,
            HeaderItems = headerItems,
        };

    /// <summary>An action in one line. Without an error callback, or when it answers true, a failure is retried and then shown.</summary>
    protected static ApiCall Post(string actionName, IApiRequestData? request = null, ApiError? onError = null, bool isMock = false) =>
        PostAsync(actionName, request, onError, isMock);

    protected static ApiCall<R> Post<R>(string actionName, IApiRequestData? request, Action<R>? onSuccess, ApiError? onError = null,
        bool isMock = false)
        where R : class, IApiResponseData, new() => PostAsync(actionName, request, onSuccess, onError, isMock);

    protected static ApiCall<R> Post<R>(string actionName, Action<R>? onSuccess, ApiError? onError = null)
        where R : class, IApiResponseData, new() =>
        PostAsync(actionName, null, onSuccess, onError);

    /// <summary>The caller only hears of an error; the general handling always follows.</summary>
    protected static ApiError Tell(Action<WebApiException>? errorCallback) => error =>
    {
        errorCallback?.Invoke(error);
        return true;
    };

    /// <summary>The headers that the client would send now, for pages that the player opens.</summary>
    public static Dictionary<string, string> GetHttpRequestHeader() => Instance.CreateHttpHeader(addItems: null, actionName: null);
}
