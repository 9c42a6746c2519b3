namespace ONYR.Common;

/// <summary>Owns a chain of work that others start and wait for, and knows how its last run ended.</summary>
public abstract partial class OnyrProcessorBase : ComponentBase
{
    private bool isCompleted;
    private bool isSuccess;

    /// <summary>The work begins with the component.</summary>
    [Authored] public bool IsAutoStart { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public Func<IEnumerator>? RetryProcessTask { get; private set; }

    /// <summary>What the last run failed with.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>Builds the work; it runs later.</summary>
    protected abstract Task CreateProcessTask();

    protected override void Started()
    {
        if (IsAutoStart) StartProcess();
    }

    public void StartProcess()
    {
        RetryProcessTask = RetryProcess;
        (isCompleted, isSuccess) = (false, false);
        StartRoutine(RetryProcess());
    }

    /// <summary>Builds a new run for the caller to run. Until it ends, the last run counts.</summary>
    public Task RetryProcess()
    {
        var run = CreateProcessTask();
        return run.OnEnd(() => End(run));
    }

    /// <summary>Also when the run was given up, since its processor was hidden or destroyed: nobody waits for it for ever.</summary>
    private void End(Task run)
    {
        (isCompleted, isSuccess) = (true, run.IsCompleted);
        Failure = run.Error?.Exceptions.FirstOrDefault()
            ?? (run.IsDone ? null : new OperationCanceledException($"{this} gave up its work."));
        // Of a maintenance, new content and the like the player knows.
        if (Failure is not (null or IHandledFailure or OperationCanceledException)) Debug.LogException(Failure);
    }

    /// <summary>Takes at least a frame.</summary>
    public IEnumerator WaitCompleted()
    {
        do yield return null;
        while (!isCompleted);
    }

    public bool IsSuccess() => isSuccess;
}
