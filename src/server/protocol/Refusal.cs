namespace ONYR.Server.Protocol;

/// <summary>Ends a request with a return code. Nothing that it did before is kept.</summary>
public sealed class Refusal(long code, string message) : Exception(message)
{
    public const long Fault = 1;
    public const long BadRequest = 400;
    public const long Unauthorised = 401;
    public const long Forbidden = 403;
    public const long Unknown = 404;
    public const long TokenExpired = CommonErrorManager.TOKEN_EXPIRED;
    public const long TooOften = CommonErrorManager.TOO_OFTEN;
    public const long Maintenance = 503;

    public const long DiskFull = CommonErrorManager.SERVER_DISK_FULL;
    public const long SignedOut = CommonErrorManager.SIGNED_OUT;
    public const long NoAccount = CommonErrorManager.NO_ACCOUNT;

    /// <summary>The installation's account lives on another device now.</summary>
    public const long HandedOver = CommonErrorManager.INHERITANCE_USER_LOGIN_ERROR;

    public long Code { get; } = code;

    /// <summary>Refuses a request that breaks a rule.</summary>
    public static void Unless(bool holds, string message)
    {
        if (!holds) throw new Refusal(BadRequest, message);
    }
}
