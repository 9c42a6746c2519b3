namespace ONYR.Libraries.CommonError;

public static class FailureExtensions
{
    /// <summary>For work that nobody waits for: its failure is told to the player, unless that has happened already.</summary>
    public static Task TellFailure(this Task task) =>
        task.OnError<Exception>(error => CommonErrorManager.Instance.OnNavigationError(task, error));

    /// <summary>
    /// Starts a routine that calls the server. A maintenance or a restriction, of which the player is told, ends it quietly.
    /// </summary>
    public static Routine StartGuarded(this Component owner, IEnumerator work) =>
        owner.StartRoutine(new Task(work).OnComplete(ended =>
        {
            foreach (var untold in ended.Error?.Exceptions.Where(error => error is not IHandledFailure) ?? []) Log.Exception(untold);
        }));
}
