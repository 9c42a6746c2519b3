namespace Engine.Extensions;

/// <summary>A task that ends with a result.</summary>
public class Task<T> : Task
{
    private T? result;

    public Task() { }
    public Task(T result) : base(TaskStatus.RanToCompletion) => this.result = result;
    public Task(Func<Action<T>, IEnumerator?> starter) => Routine = starter(value => result = value);

    /// <summary>Throws the task's errors when it has any.</summary>
    public virtual T Result => Error is { } error ? throw error : result!;

    public Task ContinueWithTask(Func<T, Task?> factory) => base.ContinueWithTask(() => factory(Take()));
    public Task ContinueWith(Func<T, IEnumerator?> factory) => base.ContinueWithTask(() => new Task(factory(Take())));
    public Task<U> ContinueWithTask<U>(Func<T, Task<U>?> factory) => base.ContinueWithTask(() => factory(Result));
    public Task<U> ContinueWith<U>(Func<T, Action<U>, IEnumerator?> starter) =>
        base.ContinueWithTask(() => new Task<U>(set => starter(Result, set)));

    public Task<T> OnComplete(Action<Task<T>> callback) => Chain(base.OnComplete(task => callback((Task<T>)task)));
    public new Task<T> OnError<E>(Action<E> handler) where E : Exception => Chain(base.OnError(handler));
    public new Task<T> OnErrorAsOne(Action<IEnumerable<Exception>> handler) => Chain(base.OnErrorAsOne(handler));

    private Task<T> Chain(Task _) => this;

    private T Take()
    {
        var taken = Result;
        result = default;
        return taken;
    }
}
