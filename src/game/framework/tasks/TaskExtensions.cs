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
            // What runs side by side mostly fails for one reason, such as a notice that several calls meet. Others are given up for it. Of
            // several notices players have read one, and that is enough.
            var reasons = error.Exceptions.Where(each => each is not OperationCanceledException).DefaultIfEmpty(error.Exceptions.First());
            if (reasons.DistinctBy(each => each is IHandledFailure ? typeof(IHandledFailure) : each.GetType()).Count() == 1)
                ExceptionDispatchInfo.Throw(reasons.First());
            throw error;
        }
        if (!task.IsCompleted) throw new TaskCanceledException("The work was given up.");
    }
}
