using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CommonError;

/// <summary>
/// In a raid the failures of calls and packages come here. Retries are always limited, and what the player gives up
/// doesn't fail the raid's own work.
/// </summary>
public sealed partial class BigBattleErrorManager : ErrorManagerBase
{
    /// <summary>Seconds after which the player is asked although the stage has not come.</summary>
    public const float WAIT_TIME = 30;

    public static BigBattleErrorManager Instance => World.State<BigBattleErrorManager>();

    /// <summary>Set by the raid: whether its stage can take a dialog. Without it nothing is waited for.</summary>
    [PerWorld] public static partial Func<bool>? IsStageReady { get; set; }

    protected override bool CanLeaveGame => false;
    protected override string Tag => "BEM";

    public static void ResetRetryCount() => Instance.RetryCount = 0;

    /// <summary>At present the count is all that there is to forget.</summary>
    public static void ResetErrorStatus() => ResetRetryCount();

    public IEnumerator OnAPIGeneralErrorCallback(WebApiException exception, Func<IEnumerator?>? retryTarget) =>
        ExecuteGeneralErrorProcessAsync(exception, retryTarget);

    public IEnumerator OnABGeneralErrorCallback(AssetBundleErrorCode errorCode, string? message, Func<IEnumerator?>? retryTarget) =>
        ExecuteGeneralErrorProcessAsync(new AssetBundleException(errorCode, message), retryTarget);

    public IEnumerator ExecuteGeneralErrorProcessAsync(Exception exception, Func<IEnumerator?>? retryTarget)
    {
        for (var waited = 0f; IsStageReady?.Invoke() == false && waited <= WAIT_TIME; waited += Clock.UnscaledDelta)
            yield return Wait.EndOfFrame;
        var isRetry = false;
        yield return OnTaskErrorWithRetry(exception, (wanted, _) => isRetry = wanted);
        if (!isRetry || retryTarget?.Invoke() is not { } again) yield break;
        yield return again;
        ResetRetryCount();
    }

    /// <summary>As <see cref="CommonErrorManager.OnTaskErrorWithRetry"/>.</summary>
    public IEnumerator OnTaskErrorWithRetry(Exception exception, Action<bool, bool>? completed) =>
        Ask(exception, isLimited: true, decision =>
    {
        if (!decision.IsTransitionToTitle) completed?.Invoke(decision.IsRetry, false);
    });
}
