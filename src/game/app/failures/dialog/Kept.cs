/*
 * Starts the dialog without waiting; the choice arrives through the callback.
 */
namespace ONYR.UI.Common.Window;

public partial class ErrorWindow
{
    public void Open(ErrorWindowParameter? parameter, Action<InputResult>? callback) =>
        CommonUI.Instance.StartRoutine(OpenAsync(parameter, callback, isWaitClose: false));
}
