using System.Runtime.CompilerServices;
using static ONYR.UI.Common.Window.ErrorWindow;

namespace ONYR.Libraries.CommonError;

/// <summary>
/// The one queue for questions about failures, whoever asks them. It runs beside all scenes: the player's choice takes effect also when the
/// screen on which the failure happened is gone by then.
/// </summary>
internal sealed class ErrorDialog
{
    /// <summary>A question from its dialog until what the player chose is done.</summary>
    private sealed class Question
    {
        public Routine? Turn;
        public InputResult Input = InputResult.NONE;
        public ErrorDecision Decision;

        public bool IsOpen => Turn is null or { IsRunning: true };

        /// <summary>
        /// Whether the answer also holds for who would have asked meanwhile: when the game starts over or ends, and when both ask
        /// whether to try again.
        /// </summary>
        public bool Answers(ErrorHandleType other) => Input == InputResult.NONE
            || Decision.IsTransitionToTitle || Decision.IsApplicationQuit
            || Decision.IsRetry && ErrorDecision.Of(other, InputResult.RETRY).IsRetry;
    }

    private readonly ConditionalWeakTable<Exception, object> told = [];
    private Question? current;

    public static ErrorDialog Current => World.State<ErrorDialog>();

    public bool IsOpen => current is { IsOpen: true };

    /// <summary>Failures that the player knows of, some from a window of their own, and work that was given up on purpose.</summary>
    public bool IsSettled(Exception exception) =>
        exception is IHandledFailure or OperationCanceledException || told.TryGetValue(exception, out _);

    public void Settle(Exception exception) => told.AddOrUpdate(exception, exception);

    /// <summary>
    /// Asks when no other question is open, leads to the title or out of the game if the player wants that, and then tells the choice.
    /// Raids can't leave the game from here.
    /// </summary>
    public IEnumerator Ask(ErrorWindowParameter request, Action<ErrorDecision>? decided = null, bool canLeaveGame = true)
    {
        while (current is { IsOpen: true } other)
        {
            while (other.IsOpen) yield return null;
            if (!other.Answers(request.handleType)) continue;
            decided?.Invoke(other.Decision);
            yield break;
        }
        var own = current = new();
        own.Turn = CommonUI.Instance.StartRoutine(AskAsync(own, request, canLeaveGame));
        while (own.IsOpen) yield return null;
        decided?.Invoke(own.Decision);
    }

    /// <summary>Only tells, when no question is open; nothing follows.</summary>
    public IEnumerator Tell(ErrorWindowParameter request)
    {
        while (IsOpen) yield return null;
        var own = current = new();
        own.Turn = CommonUI.Instance.StartRoutine(ShowAsync(own, request));
        while (own.IsOpen) yield return null;
    }

    private static IEnumerator AskAsync(Question own, ErrorWindowParameter request, bool canLeaveGame)
    {
        yield return ShowAsync(own, request, canLeaveGame);
        own.Decision = CommonErrorManager.ProcessReceivedInputResult(request, own.Input);
        if (own.Decision.IsTransitionToTitle) yield return CommonManager.Instance.RepeatAppInitializeAsync();
        else if (own.Decision.IsApplicationQuit && canLeaveGame) CommonManager.Instance.ApplicationQuit();
    }

    private static IEnumerator ShowAsync(Question own, ErrorWindowParameter request, bool canOpenSite = false)
    {
        if (Instance is not ErrorWindow window) yield break;
        var showing = window.OpenAsync(request, chosen =>
        {
            own.Input = chosen;
            if (chosen == InputResult.GO_OFFICIAL_SITE && canOpenSite) CommonManager.Instance.OpenOfficialSite();
        });
        yield return showing;
        if (showing.Error is { } error) Log.Exception(error, nameof(ErrorWindow));
    }
}
