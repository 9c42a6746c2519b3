namespace ONYR.Libraries.Exceptions;

/// <summary>What the error window offers the player.</summary>
public enum ErrorHandleType
{
    /// <summary>No window opens.</summary>
    NONE = -1,
    COMMON = 0,
    CONNECTION = 1,
    CONNECTION_WITH_QUIT = 2,
    CONNECTION_RETRY_ONLY = 3,
    FATAL = 4,
    INHERITANCE_USER_LOGIN_QUIT = 5,
    OFFICIAL_SITE = 6,
    MANUAL = 99,
}

/// <summary>A failure that the player is to see.</summary>
public abstract class ExceptionBase(StatusCode statusCode, ErrorHandleType errorHandleType, string message, Exception? inner = null) : Exception(message, inner)
{
    public StatusCode StatusCode { get; set; } = statusCode;
    public ErrorHandleType ErrorHandleType { get; set; } = errorHandleType;
}

public sealed class GeneralException(StatusCode statusCode, ErrorHandleType errorHandleType, string message) : ExceptionBase(statusCode, errorHandleType, message);
