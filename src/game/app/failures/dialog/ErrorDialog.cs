using System.Runtime.CompilerServices;

namespace ONYR.Libraries.CommonError;

/// <summary>
/// The one dialog about failures that may be open at a time, whoever reports them. It runs beside all scenes: the player's choice takes
/// effect also when the screen on which the failure happened is gone by then.
/// </summary>
internal sealed class ErrorDialog
{
    private readonly ConditionalWeakTable<Exception, object> told = [];
    private Routine? turn;

    public static ErrorDialog Current => World.State<ErrorDialog>();

    public bool IsOpen => turn is { IsRunning: true };

    /// <summary>Of the last dialog. Failures that came while it was open share it.</summary>
    public ErrorDecision Decision { get; private set; }

    /// <summary>Failures that the player knows of, some from a window of their own, and work that was given up on purpose.</summary>
    public bool IsSettled(Exception exception) =>
        exception is IHandledFailure or OperationCanceledException || told.TryGetValue(exception, out _);

    public void Settle(Exception exception) => told.AddOrUpdate(exception, exception);

    /// <summary>Shows a failure and does what the player chooses. Raids can't leave the game from here.</summary>
    public void Ask(ErrorWindowParameter request, bool canLeaveGame = true) =>
        turn = CommonUI.Instance.StartRoutine(AskAsync(request, canLeaveGame));

    /// <summary>Lets an open dialog end first.</summary>
    public IEnumerator WaitAndAsk(ErrorWindowParameter request)
    {
        while (IsOpen) yield return null;
        Ask(request);
        while (IsOpen) yield return null;
    }

    /// <summary>Only tells; nothing follows.</summary>
    public IEnumerator WaitAndShow(ErrorWindowParameter request)
    {
        while (IsOpen) yield return null;
        turn = CommonUI.Instance.StartRoutine(ShowAsync(request, _ => { }));
        while (IsOpen) yield return null;
    }

    private IEnumerator AskAsync(ErrorWindowParameter request, bool canLeaveGame)
    {
        var input = ErrorWindow.InputResult.NONE;
        Decision = default;
        yield return ShowAsync(request, chosen =>
        {
            input = chosen;
            if (chosen == ErrorWindow.InputResult.GO_OFFICIAL_SITE && canLeaveGame) CommonManager.Instance.OpenOfficialSite();
        });
        Decision = CommonErrorManager.ProcessReceivedInputResult(request, input);
        if (Decision.IsTransitionToTitle) yield return CommonManager.Instance.RepeatAppInitializeAsync();
        else if (Decision.IsApplicationQuit && canLeaveGame) CommonManager.Instance.ApplicationQuit();
    }

    private static IEnumerator ShowAsync(ErrorWindowParameter request, Action<ErrorWindow.InputResult> heard)
    {
        if (ErrorWindow.Instance is not ErrorWindow window) yield break;
        var showing = window.OpenAsync(request, heard);
        yield return showing;
        if (showing.Error is { } error) Log.Exception(error, nameof(ErrorWindow));
    }
}
