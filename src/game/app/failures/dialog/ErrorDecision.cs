using static ONYR.UI.Common.Window.ErrorWindow;

namespace ONYR.Libraries.CommonError;

/// <summary>What follows from the player's choice. Nothing follows when the failure is to be passed on.</summary>
public readonly record struct ErrorDecision(bool IsRetry = false, bool IsTransitionToTitle = false, bool IsApplicationQuit = false)
{
    private static readonly ErrorDecision retry = new(IsRetry: true), title = new(IsTransitionToTitle: true),
        quit = new(IsApplicationQuit: true);

    /// <summary>Who asks with a CONNECTION_WITH_QUIT ends the game itself, so that its QUIT passes the failure on.</summary>
    private static readonly Dictionary<(ErrorHandleType, InputResult), ErrorDecision> table = new()
    {
        [(ErrorHandleType.COMMON, InputResult.OK)] = title,
        [(ErrorHandleType.FATAL, InputResult.OK)] = title,
        [(ErrorHandleType.CONNECTION, InputResult.GO_TITLE)] = title,
        [(ErrorHandleType.CONNECTION, InputResult.RETRY)] = retry,
        [(ErrorHandleType.CONNECTION_WITH_QUIT, InputResult.RETRY)] = retry,
        [(ErrorHandleType.CONNECTION_RETRY_ONLY, InputResult.RETRY)] = retry,
        [(ErrorHandleType.INHERITANCE_USER_LOGIN_QUIT, InputResult.QUIT)] = quit,
        [(ErrorHandleType.OFFICIAL_SITE, InputResult.GO_OFFICIAL_SITE)] = retry,
        [(ErrorHandleType.OFFICIAL_SITE, InputResult.QUIT)] = quit,
    };

    public static ErrorDecision Of(ErrorHandleType handleType, InputResult input) => table.GetValueOrDefault((handleType, input));
}
