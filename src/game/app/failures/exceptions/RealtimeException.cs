/*
 * Carries a notice of the room service as a failure with a status code. The message is empty, so
 * PrintErrorLog prints the whole exception instead.
 */
namespace ONYR.Libraries.Exceptions;

/// <summary>The room service has refused something or is out of reach.</summary>
public sealed class RealtimeException(RealtimeNotice message) : ExceptionBase(MessageToStatusCode(message), "")
{
    public RealtimeNotice RealtimeMessage { get; } = message;

    /// <summary>
    /// A notice that isn't listed gives UNKNOWN rather than an exception of its own.
    /// </summary>
    public static StatusCode MessageToStatusCode(RealtimeNotice message) => message switch
    {
        RealtimeNotice.CreateRoomFailed => StatusCode.REALTIME_CREATE_ROOM_FAILED,
        RealtimeNotice.JoinRoomFailed => StatusCode.REALTIME_JOIN_ROOM_FAILED,
        RealtimeNotice.ConnectionLost => StatusCode.REALTIME_CONNECTION_FAILED,
        RealtimeNotice.ConnectFailed => StatusCode.REALTIME_CONNECT_TO_SERVER_FAILED,
        _ => StatusCode.UNKNOWN,
    };
}
