namespace ONYR.Libraries.Exceptions;

/// <summary>A failure that the player is to see, with the number by which support knows it and what can be done about it.</summary>
public class ExceptionBase : Exception
{
    /// <summary>For a failure that no error window tells of.</summary>
    public ExceptionBase() { }

    public ExceptionBase(string? message, Exception? inner = null) : this(StatusCode.FAILED, ErrorHandleType.NONE, message, inner) { }

    public ExceptionBase(StatusCode statusCode, string? message) : this(statusCode, ErrorHandleType.NONE, message) { }

    public ExceptionBase(StatusCode statusCode, ErrorHandleType errorHandleType, string? message, Exception? inner = null)
        : base(message, inner)
    {
        StatusCode = statusCode;
        ErrorHandleType = errorHandleType == ErrorHandleType.NONE ? ByMoment : errorHandleType;
    }

    public StatusCode StatusCode { get; set; }
    public ErrorHandleType ErrorHandleType { get; set; }

    /// <summary>There is no title to go back to before the start is over.</summary>
    internal static ErrorHandleType ByMoment => CommonManager.Instance.AppSequence == ApplicationSequence.START_UP
        ? ErrorHandleType.CONNECTION_RETRY_ONLY
        : ErrorHandleType.CONNECTION;
}
