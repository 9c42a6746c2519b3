using Core.Extensions;

namespace ONYR.Libraries.CommonError;

/// <summary>What the error managers share: a failure is classified, told once, and its retries are counted.</summary>
public abstract class ErrorManagerBase
{
    /// <summary>After so many retries in a row only the title is left.</summary>
    public const int RETRY_LIMIT = OnyrSetting.RETRY_LIMIT_COUNT;

    /// <summary>How often the player has tried again since something last succeeded.</summary>
    public int RetryCount { get; internal set; }

    /// <summary>Players can quit, or open the official site, from the dialog.</summary>
    protected virtual bool CanLeaveGame => true;

    protected abstract string Tag { get; }

    public void OutputLog(string text) => Debug.Log($"{Tag}: {text}".Cyan());

    public static void PrintErrorLog(Exception? exception)
    {
        if (exception is null) return;
        Debug.LogError(exception.Message.Length == 0 ? "タスクエラー発生：" + exception : exception.Message);
    }

    /// <summary>
    /// Asks the player. Nothing is decided about failures that need no dialog, or that the player knows of.
    /// </summary>
    protected IEnumerator Ask(Exception exception, bool isLimited, Action<ErrorDecision> decided)
    {
        var dialog = ErrorDialog.Current;
        if (dialog.IsSettled(exception)) yield break;
        var failure = ErrorClassification.Of(exception);
        if (failure.IsPrintError) PrintErrorLog(exception);
        if (!failure.IsOpenErrorWindow) yield break;

        dialog.Settle(exception);
        var request = failure.errorWindowParameter;
        if (isLimited && RetryCount >= RETRY_LIMIT) (request.handleType, RetryCount) = (ErrorHandleType.COMMON, 0);
        // Where the game can't be quit, the way to the title ends with the same dialog.
        if (!CanLeaveGame && request.handleType == ErrorHandleType.INHERITANCE_USER_LOGIN_QUIT)
            request.handleType = ErrorHandleType.COMMON;
        var tries = RetryCount;
        yield return dialog.Ask(request, decision =>
        {
            // Failures that share a dialog count once.
            if (decision.IsRetry) RetryCount = tries + 1;
            OutputLog($"{exception.GetType().Name} {decision}");
            decided(decision);
        }, CanLeaveGame);
    }
}
