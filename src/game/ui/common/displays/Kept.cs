/*
 * Small entry points for film, label and comment callers, resting on the state and limits kept by
 * the rest of each class.
 */
namespace ONYR.UI.Common;

public partial class MoviePlayerObject
{
    /// <summary>
    /// Error also after a film has played to its end, since PlayMovieAsync lets go of the player
    /// then.
    /// </summary>
    public FilmStatus PlayMovieStatus => movieController.Exists() ? movieController.Status : FilmStatus.Error;
    public void Setup(string movieFileName, Action? playEndCallback) => StartRoutine(SetupAsync(movieFileName, playEndCallback));
}

public static partial class ParameterLabelExtensions
{
    /// <summary>
    /// Clamped before formatting, so {0} receives the limited number.
    /// </summary>
    public static void SetSoulAmountFormat(this Label self, string format, int amount) =>
        self.Text = string.Format(format, ClampSoulAmount(amount));

    public static void SetMoneyAmountFormat(this Label self, string format, int amount) =>
        self.Text = string.Format(format, ClampMoneyAmount(amount));
}

public partial class PlayerStatusDisplay
{
    /// <summary>Tells the server what the player says to the others.</summary>
    public static Task CallSetUserCommentApiTask(string inputComment) =>
        Task.Empty().ContinueWith(() => MenuApiClient.SetUserComment(new SetUserCommentRequestData { comment = inputComment }));
}
