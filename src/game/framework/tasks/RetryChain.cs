namespace Engine.Extensions;

/// <summary>One attempt and, when it failed and someone wants it, a nested chain for the next.</summary>
internal sealed class RetryChain(
    Func<Task?> taskCreator, Func<Exception, bool, Task<bool>?>? retryTaskCreator, int autoRetryNum, int trials, bool isFirstTrial)
{
    private bool wantsRetry;
    private Exception? error;

    public Task Build()
    {
        var task = Task.Empty().ContinueWith(Attempt).ContinueWithTask(Decide).ContinueWithTask(Retry);
        return task.OnComplete(End);
    }

    /// <summary>The same without the frames between the links, as long as the first attempt succeeds.</summary>
    public Task BuildPrompt()
    {
        return new Task(Steps()).OnComplete(End);

        IEnumerator Steps()
        {
            yield return Wait.For(taskCreator()?.OnError<Exception>(e => error = e));
            if (error is not null) yield return Task.Empty().ContinueWithTask(Decide).ContinueWithTask(Retry).OrFail();
        }
    }

    private IEnumerator Attempt()
    {
        var attempt = taskCreator();
        attempt?.OnError<Exception>(e => error = e);
        return WaitForTask(attempt);
    }

    /// <summary>Steps the attempt itself, so that its failure ends the attempt and not the chain.</summary>
    private IEnumerator WaitForTask(Task? attempt)
    {
        if (attempt is null) yield break;
        try
        {
            for (var goesOn = true; goesOn;)
            {
                goesOn = attempt.Advance();
                yield return attempt.Current;
            }
        }
        finally
        {
            if (!attempt.IsDone) attempt.Dispose();
        }
    }

    private Task? Decide()
    {
        if (error is null) return null;
        if (trials < autoRetryNum)
        {
            wantsRetry = true;
            trials++;
            return null;
        }
        // True lets it limit the number of retries.
        return retryTaskCreator?.Invoke(error, true)?.OnComplete(answer =>
        {
            wantsRetry = answer.Error is null && answer.Result;
            if (wantsRetry) trials = 0;
        });
    }

    private Task? Retry()
    {
        if (error is null || !wantsRetry) return null;
        return new RetryChain(taskCreator, retryTaskCreator, autoRetryNum, trials, isFirstTrial: false).Build()
            .OnComplete(nested =>
            {
                if (nested.IsCompleted) error = null;
            });
    }

    private void End(Task task)
    {
        if (error is not null) task.GiveUp();
        else if (isFirstTrial && wantsRetry) Task.RaiseRetryTaskSuccess();
    }
}
