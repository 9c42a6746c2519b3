namespace ONYR.Libraries.Exceptions;

// States of the service or the device that have shown a window of their own. They end the work that met them, and nobody tells of them
// again.

public sealed class MaintenanceException(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class RestrictionExeption(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class DateChangeExeption(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class ForceUpdateException(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class ResourceUpdateException(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class ServiceEndException(StatusCode statusCode, string? message) : ExceptionBase(statusCode, message), IHandledFailure;

public sealed class ShortageDiskSpaceException(StatusCode statusCode, ErrorHandleType errorHandleType, string? message)
    : ExceptionBase(statusCode, errorHandleType, message), IHandledFailure;
