using System.Runtime.ExceptionServices;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CommonError;

/// <summary>
/// Outside raids every failure comes here. The player is asked what to do about it, and the work is done again, given up, or left for the
/// title.
/// </summary>
public sealed partial class CommonErrorManager : ErrorManagerBase
{
    public const long INHERITANCE_USER_LOGIN_ERROR = 9013;

    /// <summary>The account has signed in anew since, mostly on another computer to which its files were copied.</summary>
    public const long SIGNED_OUT = 9014;

    /// <summary>The server knows neither the account nor the installation: its host may have put an older copy of its data back.</summary>
    public const long NO_ACCOUNT = 9015;

    /// <summary>The same was asked for too often, by this player or by new ones of the same address.</summary>
    public const long TOO_OFTEN = 429;

    /// <summary>The call's token is from the day before. The refusal brings a new one.</summary>
    public const long TOKEN_EXPIRED = 419;

    /// <summary>The server has no room to note a change.</summary>
    public const long SERVER_DISK_FULL = 507;
    public const string SIGNIN_ACTION_NAME = "signin";

    public static CommonErrorManager Instance => World.State<CommonErrorManager>();

    protected override string Tag => "CEM";

    public static void ResetRetryCount() => Instance.RetryCount = 0;

    /// <summary>At present the count is all that there is to forget.</summary>
    public static void ResetErrorStatus() => ResetRetryCount();

    // What reports failures

    public IEnumerator OnGeneralWebApiError(WebApiException exception, Func<IEnumerator?>? retryTarget)
    {
        var text = $"URL: {exception.ErrorURL} アクション名: {exception.ErrorActionName}";
        if (!string.IsNullOrEmpty(exception.ErrorMessage)) text += $" Message: {exception.ErrorMessage}";
        if (exception.ResponseData is { } server)
            text += $"\nServerClass: {server.Class} ServerMessage: {server.Message} ServerCode: {server.Code}";
        Debug.LogError<LogFormat.System.ApiError>(text);
        return ExecuteGeneralErrorProcessAsync(exception, retryTarget);
    }

    public IEnumerator OnGeneralHeaderError(WebApiHeaderException exception, Func<IEnumerator?>? retryTarget) =>
        ExecuteGeneralErrorProcessAsync(exception, retryTarget);

    public IEnumerator OnGeneralCPKError(StatusCode statusCode, string? message, Func<IEnumerator?>? retryTarget) =>
        ExecuteGeneralErrorProcessAsync(new SoundArchiveException(statusCode, message), retryTarget);

    public IEnumerator OnGeneralAssetBundleError(AssetBundleErrorCode errorCode, string? message, Func<IEnumerator?>? retryTarget) =>
        ExecuteGeneralErrorProcessAsync(new AssetBundleException(errorCode, message), retryTarget);

    public static IEnumerator? OnAutoRetry(Func<IEnumerator?>? retryTarget) => retryTarget?.Invoke();

    /// <summary>Whether the failed work is to be done again.</summary>
    public Task<bool> OnTaskError(Exception exception, bool isCheckRetryLimit) =>
        new(set => OnTaskErrorWithRetry(exception, (isRetry, _) => set(isRetry), isCheckRetryLimit));

    /// <summary>In the same place, for work that may be tried without end, whatever the caller says.</summary>
    public Task<bool> OnTaskErrorNoLimitRetry(Exception exception, bool isCheckRetryLimit) =>
        OnTaskError(exception, isCheckRetryLimit: false);

    /// <summary>
    /// A scene, screen or window did not come, and the one before it may be gone already. A change can't be done again from here,
    /// so that the title is the only way on.
    /// </summary>
    public void OnNavigationError(Task task, Exception exception)
    {
        // Work that was called off, as by a return to the title, has not failed. Of a maintenance and the like the player knows.
        if (exception is OperationCanceledException or IHandledFailure) return;
        Debug.LogError("遷移エラーハンドラ:" + exception);
        var dialog = ErrorDialog.Current;
        if (dialog.IsSettled(exception)) return;
        // A mistake in the game's own code has a line of its own, by which the log tells it from failed loads.
        if (exception is NullReferenceException) Debug.LogError("遷移時Null Referenceエラーポップアップの表示");
        var failure = GetErrorParameter(exception);
        var request = failure.errorWindowParameter;
        request.handleType = failure.IsOpenErrorWindow ? ErrorHandleType.COMMON : ErrorHandleType.FATAL;
        dialog.Settle(exception);
        CommonUI.Instance.StartRoutine(dialog.Ask(request));
    }

    /// <summary>Tells that the game's own data lack something.</summary>
    public static IEnumerator DisplayMasterErrorWindow() =>
        ErrorDialog.Current.Tell(new() { expectedInput = ErrorWindow.InputResult.OK, handleType = ErrorHandleType.FATAL });

    // How a failure is dealt with

    /// <summary>
    /// Asks the player and does the work again if wanted. Otherwise the failure goes on to whoever waits for the work; on the way to the
    /// title it ends silently.
    /// </summary>
    public IEnumerator ExecuteGeneralErrorProcessAsync(Exception exception, Func<IEnumerator?>? retryTarget)
    {
        var decision = default(ErrorDecision);
        yield return Ask(exception, CommonManager.Instance.AppSequence == ApplicationSequence.AFTER_START_UP, made => decision = made);
        if (decision.IsRetry && retryTarget?.Invoke() is { } again)
        {
            yield return again;
            ResetRetryCount();
        }
        else if (decision.IsTransitionToTitle) throw new TaskCanceledException("The player went back to the title.", exception);
        else ExceptionDispatchInfo.Throw(exception);
    }

    /// <summary>
    /// Tells the caller whether to try again. On the way to the title the caller hears nothing, so the second value, which would tell
    /// of it, is always false.
    /// </summary>
    public IEnumerator OnTaskErrorWithRetry(Exception exception, Action<bool, bool>? completed, bool isCheckRetryLimit) =>
        Ask(exception, isCheckRetryLimit, decision =>
    {
        if (!decision.IsTransitionToTitle) completed?.Invoke(decision.IsRetry, false);
    });

    /// <summary>What follows from a button of the dialog.</summary>
    public static ErrorDecision ProcessReceivedInputResult(ErrorWindowParameter request, ErrorWindow.InputResult input) =>
        ErrorDecision.Of(request.handleType, input);

    /// <summary>What the dialog about a failure would be, if there is to be one.</summary>
    public CommonErrorParameter GetErrorParameter(Exception? exception) => ErrorClassification.Of(exception);
}
