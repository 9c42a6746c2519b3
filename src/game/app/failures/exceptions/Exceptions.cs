namespace ONYR.Libraries.Exceptions;

public sealed class GeneralException(StatusCode statusCode, ErrorHandleType errorHandleType, string? message)
    : ExceptionBase(statusCode, errorHandleType, message);

public sealed class ApiException(StatusCode statusCode, ErrorHandleType errorHandleType, string? message)
    : ExceptionBase(statusCode, errorHandleType, message);

/// <summary>A purchase can't be completed. This only ends its steps: the shop tells the player by the phase that it came to.</summary>
public sealed class PurchaseException : ExceptionBase;

/// <summary>Sounds or films could not be fetched or read.</summary>
public sealed class SoundArchiveException(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message);
