namespace ONYR.Libraries.CommonError;

public static class FailureExtensions
{
    /// <summary>For work that nobody waits for: its failure is told to the player, unless that has happened already.</summary>
    public static Task TellFailure(this Task task) =>
        task.OnError<Exception>(error => CommonErrorManager.Instance.OnNavigationError(task, error));
}
