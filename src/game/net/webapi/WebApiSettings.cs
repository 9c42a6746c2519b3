using System.Reflection;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>A caller's answer to a failed call: true when the general handling is to follow.</summary>
public delegate bool ApiError(WebApiException error);

/// <summary>Where the game server is, how it is spoken to, and the hooks through which the application takes part in every call.</summary>
public static partial class WebApiSettings
{
    public const string HTTP_HEADER_MSGPACK = "application/x-msgpack";
    public const string HTTP_HEADER_JSON = "application/json";
    public const byte ASCII_N = 110;
    public const byte ASCII_U = 117;
    public const byte ASCII_L = 108;

    public enum ServiceEndValue { NOT_SERVICE_END, SERVICE_END }

    [PerWorld] private static partial string? ServerUrl { get; set; }
    [PerWorld] private static partial byte[]? CommonKey { get; set; }
    [PerWorld] private static partial string? TokenKey { get; set; }
    [PerWorld] private static partial List<Type>? DataClasses { get; set; }

    public static string WebServerUrl { get => ServerUrl ?? throw Missing("ServerUrl"); set => ServerUrl = value; }

    /// <summary>The key of the calls that are made before the player has one: 32 bytes.</summary>
    public static byte[] CommonCryptoKey { get => CommonKey ?? throw Missing("CommonCryptoKey"); set => CommonKey = value; }

    /// <summary>Signs the claims of requests and answers.</summary>
    public static string JsonWebTokenEncodeKey { get => TokenKey ?? throw Missing("JsonWebTokenEncodeKey"); set => TokenKey = value; }

    [PerWorld] public static partial bool IsApiJsonMode { get; set; }
    [PerWorld] public static partial bool IsApiCryptMode { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    [PerWorld] public static partial long DummyUserId { get; set; }

    /// <summary>How often a client tries again by itself before the general error hook has its say.</summary>
    [PerWorld] public static partial int AutoRetryCount { get; set; }

    /// <summary>In seconds. A client reads it with its first call.</summary>
    [PerWorld] public static partial int Timeout { get; set; }

    /// <summary>The last answer that spoke of it said that the service has ended.</summary>
    [PerWorld] public static partial bool IsServiceEnd { get; set; }

    [PerWorld] public static partial string? AssetBundleVersion { get; set; }
    [PerWorld] public static partial string? CpkVersion { get; set; }

    /// <summary>Calls without a response type then send nothing.</summary>
    [PerWorld] public static partial bool IsDebugMode { get; set; }

    /// <summary>The classes with canned answers: the application's own and those that are set here.</summary>
    public static List<Type> DebugDataClasses
    {
        get => DataClasses ??= ExtractionDataClasses([]);
        set => DataClasses = ExtractionDataClasses(value);
    }

    /// <summary>After a successful answer. It decides when the caller hears of it.</summary>
    [PerWorld] public static partial Func<IApiResponseData, Action?, IEnumerator?>? OnGeneralCompletedAction { get; set; }

    /// <summary>Maintenance, restrictions and date changes, before the return code is looked at.</summary>
    [PerWorld] public static partial Func<IApiResponseData, IEnumerator?>? OnGeneralInterruptAction { get; set; }

    /// <summary>The last word on a failure, outside raids.</summary>
    [PerWorld] public static partial Func<WebApiException, Func<IEnumerator>, IEnumerator?>? OnGeneralErrorAction { get; set; }

    /// <summary>The last word on a failure while a raid is shown.</summary>
    [PerWorld] public static partial Func<WebApiException, Func<IEnumerator>, IEnumerator?>? OnGeneralErrorCallbackForIngame { get; set; }

    [PerWorld] public static partial Func<Func<IEnumerator>, IEnumerator?>? OnAutoRetryFunc { get; set; }
    [PerWorld] public static partial Func<WebApiHeaderException, Func<IEnumerator>, IEnumerator?>? OnGeneralHeaderError { get; set; }
    [PerWorld] public static partial Func<IReadOnlyDictionary<string, string>, IEnumerator?>? OnGeneralForceUpdate { get; set; }
    [PerWorld]
    public static partial Func<IApiResponseData, IReadOnlyDictionary<string, object?>, IEnumerator?>?
        OnGeneralResourceVersionCheckAndUpdate
    { get; set; }
    [PerWorld] public static partial Func<string, IEnumerator?>? OnReceivedServiceEnd { get; set; }

    /// <summary>Stores all values but the raid's own error hook.</summary>
    public static void Setup(
        string webServerUrl, byte[] commonCryptoKey, string jsonWebTokenEncodeKey, bool isApiJsonMode, bool isApiCryptMode,
        long dummyUserId, int autoRetryCount, int timeout,
        Func<IApiResponseData, Action?, IEnumerator?>? onGeneralCompletedAction = null,
        Func<IApiResponseData, IEnumerator?>? onGeneralInterruptAction = null,
        Func<WebApiException, Func<IEnumerator>, IEnumerator?>? onGeneralErrorAction = null,
        Func<Func<IEnumerator>, IEnumerator?>? onAutoRetryFunc = null,
        Func<WebApiHeaderException, Func<IEnumerator>, IEnumerator?>? onGeneralHeaderError = null,
        Func<IReadOnlyDictionary<string, string>, IEnumerator?>? onGeneralForceUpdate = null,
        Func<IApiResponseData, IReadOnlyDictionary<string, object?>, IEnumerator?>? onGeneralResourceVersionCheckAndUpdate = null,
        Func<string, IEnumerator?>? onReceivedServiceEnd = null)
    {
        WebServerUrl = webServerUrl;
        CommonCryptoKey = commonCryptoKey;
        JsonWebTokenEncodeKey = jsonWebTokenEncodeKey;
        IsApiJsonMode = isApiJsonMode;
        IsApiCryptMode = isApiCryptMode;
        DummyUserId = dummyUserId;
        AutoRetryCount = autoRetryCount;
        Timeout = timeout;
        OnGeneralCompletedAction = onGeneralCompletedAction;
        OnGeneralInterruptAction = onGeneralInterruptAction;
        OnGeneralErrorAction = onGeneralErrorAction;
        OnAutoRetryFunc = onAutoRetryFunc;
        OnGeneralHeaderError = onGeneralHeaderError;
        OnGeneralForceUpdate = onGeneralForceUpdate;
        OnGeneralResourceVersionCheckAndUpdate = onGeneralResourceVersionCheckAndUpdate;
        OnReceivedServiceEnd = onReceivedServiceEnd;
    }

    /// <summary>No bytes, or those of the text "null".</summary>
    public static bool IsCheckByteNull(byte[]? bytes) => bytes is null or [ASCII_N, ASCII_U, ASCII_L, ASCII_L];

    public static List<Type> ExtractionDataClasses(IEnumerable<Type> types) =>
        [.. typeof(WebApiSettings).Assembly.GetTypes().Concat(types).Where(type =>
            type is { IsClass: true, IsAbstract: false } && type.GetCustomAttribute<WebApiDebugAttribute>(inherit: true) is not null)];

    private static WebApiException Missing(string setting) => new($"{setting}が初期設定されていません");
}
