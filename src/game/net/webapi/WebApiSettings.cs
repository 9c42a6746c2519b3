using System.Reflection;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Makes the routine that sends a failed call once more.</summary>
public delegate IEnumerator ApiRetry();

/// <summary>A caller's answer to a failed call: true when the general handling is to follow.</summary>
public delegate bool ApiError(WebApiException error);

/// <summary>Where the game server is, how it is spoken to, and the hooks through which the application takes part in every call.</summary>
public static class WebApiSettings
{
    public const string HTTP_HEADER_MSGPACK = "application/x-msgpack";
    public const string HTTP_HEADER_JSON = "application/json";
    public const bool DISCRETE_API_MOCK_MODE = true;
    public const int NULL_LENGTH = 4;
    public const byte ASCII_N = 110;
    public const byte ASCII_U = 117;
    public const byte ASCII_L = 108;

    public enum ServiceEndValue { NOT_SERVICE_END, SERVICE_END }

    private sealed class Values
    {
        public string? WebServerUrl, JsonWebTokenEncodeKey;
        public byte[]? CommonCryptoKey;
        public bool IsApiJsonMode, IsApiCryptMode, IsServiceEnd, IsDebugMode;
        public long DummyUserId;
        public int AutoRetryCount, Timeout;
        public string? AssetBundleVersion, CpkVersion;
        public List<Type>? DebugDataClasses;
        public Func<IApiResponseData, Action?, IEnumerator?>? Completed;
        public Func<IApiResponseData, IEnumerator?>? Interrupt;
        public Func<WebApiException, ApiRetry, IEnumerator?>? Error, ErrorForIngame;
        public Func<ApiRetry, IEnumerator?>? AutoRetry;
        public Func<WebApiHeaderException, ApiRetry, IEnumerator?>? HeaderError;
        public Func<IReadOnlyDictionary<string, string>, IEnumerator?>? ForceUpdate;
        public Func<IApiResponseData, IReadOnlyDictionary<string, object?>, IEnumerator?>? ResourceVersion;
        public Func<string, IEnumerator?>? ServiceEnd;
    }

    private static Values Now => World.State<Values>();

    /// <summary>Stores all values but the raid's own error hook.</summary>
    public static void Setup(
        string webServerUrl, byte[] commonCryptoKey, string jsonWebTokenEncodeKey, bool isApiJsonMode, bool isApiCryptMode,
        long dummyUserId, int autoRetryCount, int timeout,
        Func<IApiResponseData, Action?, IEnumerator?>? onGeneralCompletedAction = null,
        Func<IApiResponseData, IEnumerator?>? onGeneralInterruptAction = null,
        Func<WebApiException, ApiRetry, IEnumerator?>? onGeneralErrorAction = null,
        Func<ApiRetry, IEnumerator?>? onAutoRetryFunc = null,
        Func<WebApiHeaderException, ApiRetry, IEnumerator?>? onGeneralHeaderError = null,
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

    public static string WebServerUrl { get => Now.WebServerUrl ?? throw Missing("ServerUrl"); set => Now.WebServerUrl = value; }

    /// <summary>The key of the calls that are made before the player has one: 32 bytes.</summary>
    public static byte[] CommonCryptoKey { get => Now.CommonCryptoKey ?? throw Missing("CommonCryptoKey"); set => Now.CommonCryptoKey = value; }

    /// <summary>Signs the claims of requests and answers.</summary>
    public static string JsonWebTokenEncodeKey { get => Now.JsonWebTokenEncodeKey ?? throw Missing("JsonWebTokenEncodeKey"); set => Now.JsonWebTokenEncodeKey = value; }

    public static bool IsApiJsonMode { get => Now.IsApiJsonMode; set => Now.IsApiJsonMode = value; }
    public static bool IsApiCryptMode { get => Now.IsApiCryptMode; set => Now.IsApiCryptMode = value; }
    public static long DummyUserId { get => Now.DummyUserId; set => Now.DummyUserId = value; }

    /// <summary>How often a client tries again by itself before the general error hook has its say.</summary>
    public static int AutoRetryCount { get => Now.AutoRetryCount; set => Now.AutoRetryCount = value; }

    /// <summary>In seconds. A client reads it with its first call.</summary>
    public static int Timeout { get => Now.Timeout; set => Now.Timeout = value; }

    /// <summary>The last answer that spoke of it said that the service has ended.</summary>
    public static bool IsServiceEnd { get => Now.IsServiceEnd; set => Now.IsServiceEnd = value; }

    public static string? AssetBundleVersion { get => Now.AssetBundleVersion; set => Now.AssetBundleVersion = value; }
    public static string? CpkVersion { get => Now.CpkVersion; set => Now.CpkVersion = value; }

    /// <summary>Calls without a response type then send nothing.</summary>
    public static bool IsDebugMode { get => Now.IsDebugMode; set => Now.IsDebugMode = value; }

    /// <summary>The classes with canned answers: the application's own and those that are set here.</summary>
    public static List<Type> DebugDataClasses
    {
        get => Now.DebugDataClasses ??= ExtractionDataClasses([]);
        set => Now.DebugDataClasses = ExtractionDataClasses(value);
    }

    /// <summary>After a successful answer. It decides when the caller hears of it.</summary>
    public static Func<IApiResponseData, Action?, IEnumerator?>? OnGeneralCompletedAction { get => Now.Completed; set => Now.Completed = value; }

    /// <summary>Maintenance, restrictions and date changes, before the return code is looked at.</summary>
    public static Func<IApiResponseData, IEnumerator?>? OnGeneralInterruptAction { get => Now.Interrupt; set => Now.Interrupt = value; }

    /// <summary>The last word on a failure, outside raids.</summary>
    public static Func<WebApiException, ApiRetry, IEnumerator?>? OnGeneralErrorAction { get => Now.Error; set => Now.Error = value; }

    public static Func<ApiRetry, IEnumerator?>? OnAutoRetryFunc { get => Now.AutoRetry; set => Now.AutoRetry = value; }

    /// <summary>The last word on a failure while a raid is shown.</summary>
    public static Func<WebApiException, ApiRetry, IEnumerator?>? OnGeneralErrorCallbackForIngame { get => Now.ErrorForIngame; set => Now.ErrorForIngame = value; }

    public static Func<WebApiHeaderException, ApiRetry, IEnumerator?>? OnGeneralHeaderError { get => Now.HeaderError; set => Now.HeaderError = value; }
    public static Func<IReadOnlyDictionary<string, string>, IEnumerator?>? OnGeneralForceUpdate { get => Now.ForceUpdate; set => Now.ForceUpdate = value; }
    public static Func<IApiResponseData, IReadOnlyDictionary<string, object?>, IEnumerator?>? OnGeneralResourceVersionCheckAndUpdate { get => Now.ResourceVersion; set => Now.ResourceVersion = value; }
    public static Func<string, IEnumerator?>? OnReceivedServiceEnd { get => Now.ServiceEnd; set => Now.ServiceEnd = value; }

    /// <summary>No bytes, or those of the text "null".</summary>
    public static bool IsCheckByteNull(byte[]? bytes) => bytes is null or [ASCII_N, ASCII_U, ASCII_L, ASCII_L];

    public static List<Type> ExtractionDataClasses(IEnumerable<Type> types) =>
        [.. typeof(WebApiSettings).Assembly.GetTypes().Concat(types).Where(type => type is { IsClass: true, IsAbstract: false } && type.GetCustomAttribute<WebApiDebugAttribute>(inherit: true) is not null)];

    private static WebApiException Missing(string setting) => new($"{setting}が初期設定されていません");
}
