/*
 * Cancels tasks and chains them. A source holds the flag and the reason, and its token only looks
 * them up. A task passes a cancellation on to its source and then runs one step. The continuation
 * methods wrap this task and a factory in a ContinuationTask, which calls the factory once this
 * task has ended without an error.
 */
namespace Engine.Extensions;

/// <summary>Requests the cancellation of work that polls its token.</summary>
public sealed class CancellationTokenSource
{
    public CancellationTokenSource() => Token = new CancellationToken(this);

    public CancellationToken Token { get; }
    public bool IsCancellationRequested { get; private set; }
    public Exception? CancelReason { get; private set; }

    /// <summary>Raised on cancellation, before the token reports it.</summary>
    public event Action? Canceled;

    public void Cancel()
    {
        // Listeners run before the flag is set, so one that polls the token here still reads
        // false.
        Canceled?.Invoke();
        IsCancellationRequested = true;
    }

    public void Cancel(Exception reason)
    {
        // Set before the flag, so that whoever sees the cancellation finds its reason too.
        CancelReason = reason;
        Cancel();
    }
}

public readonly struct CancellationToken
{
    private readonly CancellationTokenSource? source;

    internal CancellationToken(CancellationTokenSource source) => this.source = source;

    /// <summary>
    /// Has no source, so it never reports a cancellation and Register ignores the action.
    /// </summary>
    public static CancellationToken None => default;
    public bool IsCancellationRequested => source is { IsCancellationRequested: true };

    public void Register(Action action)
    {
        if (source is not null) source.Canceled += action;
    }

    public void ThrowIfCancellationRequested()
    {
        // The source can't be null here, since the check is true only with one.
        if (IsCancellationRequested) throw source!.CancelReason ?? new TaskCanceledException();
    }
}

public partial class Task
{
    public CancellationTokenSource? Cancellation { get; set; }

    public Task<U> ContinueWithTask<U>(Func<Task<U>?> factory) => new ContinuationTask<U>(this, factory);

    public Task<U> ContinueWith<U>(Func<Action<U>, IEnumerator?> starter) => ContinueWithTask(() => new Task<U>(starter));

    public void ForceCancel() => ForceCancel(new TaskCanceledException("Task force canceled."));

    public bool IsCanceled => Status == TaskStatus.Canceled;
    public static Task<T> Return<T>(T value) => new(value);
    public void Cancel() => Cancel(source => source.Cancel());
    public void Cancel(Exception reason) => Cancel(source => source.Cancel(reason));

    private void Cancel(Action<CancellationTokenSource> cancel)
    {
        // A task without a source throws here, before it is stepped.
        cancel(Cancellation ?? throw new InvalidOperationException("Can't cancel Task."));
        // Steps the task at once, so that work which polls its token can notice the cancellation
        // now.
        MoveNext();
    }
}

public partial class Task<T>
{
    /// <summary>
    /// The lambda puts off Take until this task has ended. Unlike the overloads that return a
    /// Task&lt;U&gt;, this one empties the result as it hands it over.
    /// </summary>
    public Task ContinueWithTask(Func<T, Task?> factory) => base.ContinueWithTask(() => factory(Take()));
    public Task ContinueWith(Func<T, IEnumerator?> factory) => base.ContinueWithTask(() => new Task(factory(Take())));
    public Task<U> ContinueWithTask<U>(Func<T, Task<U>?> factory) => base.ContinueWithTask(() => factory(Result));

    public Task<U> ContinueWith<U>(Func<T, Action<U>, IEnumerator?> starter) =>
        base.ContinueWithTask(() => new Task<U>(set => starter(Result, set)));

    public new Task<T> OnError<E>(Action<E> handler) where E : Exception => Chain(base.OnError(handler));
    public new Task<T> OnErrorAsOne(Action<IEnumerable<Exception>> handler) => Chain(base.OnErrorAsOne(handler));

    /// <summary>
    /// Moves the result out, so that this task no longer keeps the value alive.
    /// </summary>
    private T Take()
    {
        var taken = Result;
        result = default;
        return taken;
    }
}
