using System.Runtime.ExceptionServices;

namespace Engine.Extensions;

public static class TaskExtensions
{
    /// <summary>
    /// Waits for a task inside a longer sequence, which then ends with the task's failure: <c>yield return work.OrFail();</c>
    /// Work that was given up counts as failed.
    /// </summary>
    public static IEnumerator OrFail(this Task task)
    {
        yield return task;
        if (task.Error is { } error)
        {
            // Several calls may meet the same notice. The player has been told of it, so that it counts as one.
            if (error.Exceptions.Count() == 1 || error.Exceptions.All(each => each is IHandledFailure))
                ExceptionDispatchInfo.Throw(error.Exceptions.First());
            throw error;
        }
        if (!task.IsCompleted) throw new TaskCanceledException("The work was given up.");
    }
}
