namespace ONYR.Libraries.Exceptions;

/// <summary>Sounds or films could not be fetched or read.</summary>
public sealed class SoundArchiveException(StatusCode statusCode, string message) : ExceptionBase(statusCode, ErrorHandleType.NONE, message);
