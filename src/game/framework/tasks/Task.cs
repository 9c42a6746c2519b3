namespace Engine.Extensions;

/// <summary>
/// A routine with a status, the errors of its steps and completion callbacks.
/// It runs when a component starts it or when another routine waits for it, never by itself.
/// </summary>
public partial class Task : ITakesFault, IDisposable
{
    private sealed class RetryEvents { public Action? Success; }

    /// <summary>The task that chains start from: always completed, never faulted.</summary>
    private sealed class EmptyTask() : Task(TaskStatus.RanToCompletion)
    {
        protected override void AddError(Exception exception) => Log.Exception(exception);
        public override void ForceCancel(Exception reason) { }
    }

    private static readonly Task empty = new EmptyTask();

    private readonly List<Action<Task>> callbacks = [];
    private IEnumerator? routine;
    private RoutineStack? steps;
    private AggregateException? error;
    private Action? givenUp;

    protected Task() { }
    protected Task(TaskStatus status) => Status = status;
    public Task(IEnumerator? routine) => Routine = routine;
    public Task(Func<IEnumerator?> starter) => Routine = starter();

    public TaskStatus Status { get; private protected set; }
    public bool IsDone => Status is TaskStatus.RanToCompletion or TaskStatus.Canceled or TaskStatus.Faulted;
    public bool IsCompleted => Status == TaskStatus.RanToCompletion;
    public bool IsFaulted => Status == TaskStatus.Faulted;

    protected IEnumerator? Routine
    {
        get => routine;
        set
        {
            routine = value;
            steps = value is null ? null : new RoutineStack(value);
        }
    }

    /// <summary>What went wrong so far, also in a task that serves as this one's routine.</summary>
    public AggregateException? Error
    {
        get
        {
            if (routine is Task { Error: { } inner } task)
            {
                AddError(inner);
                task.ClearError();
            }
            return error;
        }
    }

    public virtual object? Current => Status == TaskStatus.Canceled ? null : steps?.Current;

    /// <summary>Raised when an outermost retry task succeeded after at least one retry.</summary>
    public static event Action OnRetryTaskSuccess
    {
        add => World.State<RetryEvents>().Success += value;
        remove => World.State<RetryEvents>().Success -= value;
    }

    internal static void RaiseRetryTaskSuccess() => World.State<RetryEvents>().Success?.Invoke();

    public static Task Empty() => empty;

    public virtual bool MoveNext()
    {
        if (Status is not (TaskStatus.Created or TaskStatus.Running)) return false;
        Status = TaskStatus.Running;
        if (steps is null) return false;
        try
        {
            if (steps.MoveNext()) return true;
        }
        catch (Exception e) { AddError(e); }
        if (!IsDone) Complete();
        return false;
    }

    void IEnumerator.Reset() => throw new NotImplementedException();

    /// <summary>Ends the task with what escaped from its step or its wait. Tasks that it waits for are told first.</summary>
    public virtual void Fault(Exception exception)
    {
        if (IsDone) return;
        steps?.Take(exception);
        if (Error is null) AddError(exception);
        steps?.Dispose();
        Complete();
    }

    /// <summary>A step for those who drive a task themselves: what escapes from it ends the task, not them.</summary>
    internal bool Advance()
    {
        try { return MoveNext(); }
        catch (Exception e)
        {
            Fault(e);
            return false;
        }
    }

    protected virtual void AddError(Exception exception)
    {
        error ??= new AggregateException();
        error.AddExceptions(exception.GetType() == typeof(AggregateException) ? ((AggregateException)exception).Exceptions : [exception]);
    }

    protected void ClearError() => error = null;

    protected void Complete()
    {
        Status = Error is null ? TaskStatus.RanToCompletion : TaskStatus.Faulted;
        // A callback may register another one: it runs at once, since the task is done.
        foreach (var callback in callbacks.ToArray()) Run(callback);
        callbacks.Clear();
        givenUp = null;
    }

    private void Run(Action<Task> callback)
    {
        try { callback(this); }
        catch (Exception e) { AddError(e); }
    }

    public Task OnComplete(Action<Task> callback)
    {
        if (IsDone) Run(callback);
        else callbacks.Add(callback);
        return this;
    }

    /// <summary>Runs once the task has ended, or when it is given up half-way: the place to lower flags and leave lists.</summary>
    public Task OnEnd(Action release)
    {
        if (!IsDone) givenUp += release;
        return OnComplete(_ => release());
    }

    public Task OnError<E>(Action<E> handler) where E : Exception => OnComplete(task =>
    {
        if (task.Error is not { } found) return;
        foreach (var exception in found.Exceptions.OfType<E>().ToArray()) handler(exception);
    });

    public Task OnErrorAsOne(Action<IEnumerable<Exception>> handler) => OnComplete(task =>
    {
        if (task.Error is { } found) handler(found.Exceptions);
    });

    public Task ContinueWithTask(Func<Task?> factory) => new ContinuationTask(this, factory);
    public Task ContinueWith(Func<IEnumerator?> factory) => ContinueWithTask(() => new Task(factory()));

    /// <summary>Like <see cref="ContinueWith"/>, without the frame between the two: for work that a player waits for.</summary>
    public Task Then(Func<IEnumerator?> factory) => new ContinuationTask(this, () => factory() switch
    {
        null => null,
        Task task => task,
        var steps => new Task(steps),
    })
    { IsPrompt = true };

    /// <summary>Ends the task where it stands. Its completion callbacks don't run.</summary>
    public virtual void ForceCancel(Exception reason)
    {
        Status = TaskStatus.Canceled;
        AddError(reason);
        Release();
    }

    /// <summary>Gives up the work that is under way; finally blocks run, completion callbacks don't.</summary>
    public virtual void Dispose()
    {
        Release();
        if (!IsDone) givenUp?.Invoke();
        givenUp = null;
        GC.SuppressFinalize(this);
    }

    private void Release()
    {
        steps?.Dispose();
        Routine = null;
    }

    /// <summary>
    /// Steps the tasks side by side inside one routine, which waits for each in turn before it steps them again. It clears the entries
    /// of the array as they end.
    /// </summary>
    public static IEnumerator WhenAll(Task?[] tasks)
    {
        var errors = new List<Exception>();
        foreach (var task in tasks)
            task!.OnComplete(ended =>
            {
                if (ended.Error is { } found) errors.AddRange(found.Exceptions);
            });
        try
        {
            while (true)
            {
                for (var i = 0; i < tasks.Length; i++)
                    if (tasks[i] is { } task && !task.Advance()) tasks[i] = null;
                if (Array.TrueForAll(tasks, task => task is null)) break;
                for (var i = 0; i < tasks.Length; i++)
                    if (tasks[i] is { } task) yield return task.Current;
            }
        }
        finally
        {
            foreach (var unfinished in tasks) unfinished?.Dispose();
        }
        if (errors.Count > 0) throw new AggregateException(errors);
    }

    public static Task WhenAllTask(Task?[] tasks) => new(WhenAll(tasks));

    /// <summary>
    /// Tries until an attempt succeeds. After the automatic retries, <paramref name="retryTaskCreator"/> is asked whether to go on;
    /// when it says no the task ends cancelled, without the errors of the attempts. Its flag lets it limit the number of retries.
    /// </summary>
    public static Task CreateRetryTask(Func<Task?> taskCreator, Func<Exception, bool, Task<bool>?>? retryTaskCreator,
        int autoRetryNum = 0) =>
        new RetryChain(taskCreator, retryTaskCreator, autoRetryNum, trials: 0, isFirstTrial: true).Build();

    /// <summary>A retry task that takes no longer than its first attempt when that succeeds: for work that a player waits for.</summary>
    public static Task CreatePromptRetryTask(Func<Task?> taskCreator, Func<Exception, bool, Task<bool>?>? retryTaskCreator) =>
        new RetryChain(taskCreator, retryTaskCreator, autoRetryNum: 0, trials: 0, isFirstTrial: true).BuildPrompt();

    internal void GiveUp() => Status = TaskStatus.Canceled;
}
