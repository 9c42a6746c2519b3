namespace Engine.Extensions;

/// <summary>A task that ends with a result.</summary>
public partial class Task<T> : Task
{
    private T? result;

    public Task() { }
    public Task(T result) : base(TaskStatus.RanToCompletion) => this.result = result;
    public Task(Func<Action<T>, IEnumerator?> starter) => Routine = starter(value => result = value);

    /// <summary>Throws the task's errors when it has any.</summary>
    public virtual T Result => Error is { } error ? throw error : result!;

    public Task<T> OnComplete(Action<Task<T>> callback) => Chain(base.OnComplete(task => callback((Task<T>)task)));

    private Task<T> Chain(Task _) => this;
}
