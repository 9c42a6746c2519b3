namespace Engine.Extensions;

/// <summary>A task that ends with a result.</summary>
public partial class Task<T> : Task
{
    private T? result;

    public Task() { }
    public Task(T result) : base(TaskStatus.RanToCompletion) => this.result = result;

    /// <summary>The routine is given the way to set the result.</summary>
    public Task(Func<Action<T>, IEnumerator?> starter) => Routine = starter(value => result = value);

    /// <summary>Throws the task's errors when it has any.</summary>
    public virtual T Result => Error is { } error ? throw error : result!;

    public Task<T> OnComplete(Action<Task<T>> callback) => Chain(base.OnComplete(task => callback((Task<T>)task)));

    /// <summary>The base's calls give back this same task, but not as one with a result.</summary>
    private Task<T> Chain(Task _) => this;
}
