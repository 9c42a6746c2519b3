/*
 * Carries the address, action, code and message of a failed call, and joins them into one line for
 * Message. The constructors for refusals pass through the one that takes an inner exception, which
 * stores address, action and message. Their own bodies run after it and set what they know better,
 * such as the code.
 */
namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>A call that failed or that the server refused.</summary>
public class WebApiException : Exception
{
    public const long UnknownErrorCode = 9999;

    public WebApiException() { }

    public WebApiException(string? message) : base(ConvMessage("", message, UnknownErrorCode)) => ErrorMessage = message;

    /// <summary>No answer, or one that explains nothing.</summary>
    public WebApiException(string? url, string actionName, string? message, Exception? inner = null)
        : base(ConvMessage(actionName, message, UnknownErrorCode), inner)
    {
        ErrorURL = url;
        ErrorActionName = actionName;
        ErrorMessage = message;
    }

    /// <summary>
    /// ErrorCode stays at 9999 here; what the server told is in ResponseData.
    /// </summary>
    public WebApiException(string? url, string actionName, string? message, ErrorResponseData data)
        : this(url, actionName, message) => ResponseData = data;

    /// <summary>A refusal told by headers alone.</summary>
    public WebApiException(string? url, string actionName, string? message, long code)
        : this(url, actionName, ConvMessage(actionName, message, code))
    {
        // The chained constructor has stored the text with its prefix, so the plain message is put
        // back.
        ErrorMessage = message;
        ErrorCode = code;
    }

    /// <summary>The server's refusal.</summary>
    public WebApiException(string? url, string actionName, string? message, ErrorResponseData? data, long code, string? version)
        : this(url, actionName, WithVersion(actionName, message, code, version))
    {
        // Again the plain message, in place of the one with version and code.
        ErrorMessage = message;
        ErrorCode = code;
        ResponseData = data;
    }

    public WebApiException(string? url, string actionName, IApiResponseData response)
        : this(url, actionName, WithVersion(actionName, response.ErrorMassage, response.ReturnCode, response.AppVersion)) =>
        ErrorCode = response.ReturnCode;

    /// <summary>
    /// Null when the exception was made from a message alone or from nothing.
    /// </summary>
    public string? ErrorURL { get; }
    public string? ErrorActionName { get; }

    /// <summary>The server's code, or 9999 when none is known.</summary>
    public long ErrorCode { get; } = UnknownErrorCode;
    public string? ErrorMessage { get; }
    public ErrorResponseData? ResponseData { get; }

    public static string ConvMessage(string? actionName, string? message, long code) =>
        $"[ActionName:{actionName}, ReturnCode:{code}, ErrorMessage:{message}";

    /// <summary>
    /// For version 1.2 and action signin the text begins with "[AppVer.1.2] [ActionName:signin"; a
    /// null version leaves "[AppVer.]".
    /// </summary>
    private static string WithVersion(string actionName, string? message, long code, string? version) =>
        $"[AppVer.{version}] {ConvMessage(actionName, message, code)}";
}
