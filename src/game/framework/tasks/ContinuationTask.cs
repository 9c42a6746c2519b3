namespace Engine.Extensions;

/// <summary>One task, then the one that a factory makes. An error of the first skips the second.</summary>
public sealed class ContinuationTask : Task
{
    private readonly ContinuationTaskInternal chain;

    public ContinuationTask(Task first, Func<Task?> factory) => chain = new(first, factory, AddError, Complete);

    /// <summary>The second task begins in the step in which the first ends, not in the next.</summary>
    internal bool IsPrompt { init => chain.IsPrompt = value; }

    public override object? Current => chain.Current;
    public override bool MoveNext() => chain.MoveNext();
    public override void Fault(Exception exception) => chain.Fault(exception);

    public override void Dispose()
    {
        chain.Dispose();
        base.Dispose();
    }
}

/// <summary>A continuation whose last task has a result.</summary>
public sealed class ContinuationTask<T> : Task<T>
{
    private readonly ContinuationTaskInternal chain;

    public ContinuationTask(Task first, Func<Task?> factory) => chain = new(first, factory, AddError, Complete);

    public override T Result => chain.LastTask is Task<T> last ? last.Result : default!;
    public override object? Current => chain.Current;
    public override bool MoveNext() => chain.MoveNext();
    public override void Fault(Exception exception) => chain.Fault(exception);

    public override void Dispose()
    {
        chain.Dispose();
        base.Dispose();
    }
}

internal sealed class ContinuationTaskInternal(Task first, Func<Task?> factory, Action<Exception> addError, Action complete) : IDisposable
{
    private Task? current = first;
    private Func<Task?>? pending = factory;

    public bool IsPrompt { get; set; }
    public Task? LastTask { get; private set; }
    public object? Current => current?.Current;

    public bool MoveNext()
    {
        if (current is null) return false;
        if (current.MoveNext()) return true;
        if (current.Error is { } error)
        {
            addError(error);
            End();
            return false;
        }
        if (pending is not { } make)
        {
            End();
            return false;
        }
        pending = null;
        current = make() ?? Task.Empty();
        return !IsPrompt || MoveNext();
    }

    /// <summary>Hands the exception down first, so that every link of the chain ends and tells its listeners.</summary>
    public void Fault(Exception exception)
    {
        if (current is null) return;
        if (!current.IsDone) current.Fault(exception);
        addError(exception);
        End();
    }

    private void End()
    {
        pending = null;
        LastTask = current;
        current = null;
        complete();
    }

    public void Dispose()
    {
        pending = null;
        current?.Dispose();
        current = null;
    }
}
