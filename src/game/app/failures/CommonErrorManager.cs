namespace ONYR.Libraries.CommonError;

/// <summary>Outside raids every failure comes here, and the player is asked what to do about it.</summary>
public sealed class CommonErrorManager
{
    public static CommonErrorManager Instance => World.State<CommonErrorManager>();

    /// <summary>Whether the failed work is to be done again.</summary>
    public Task<bool> OnTaskError(Exception exception, bool isCheckRetryLimit)
    {
        Log.Exception(exception);
        return Task.Return(false);
    }

    public static void ResetErrorStatus() { }
}
