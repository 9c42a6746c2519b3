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
            if (error.Exceptions.Count() == 1) ExceptionDispatchInfo.Throw(error.Exceptions.First());
            throw error;
        }
        if (!task.IsCompleted) throw new TaskCanceledException("The work was given up.");
    }
}
