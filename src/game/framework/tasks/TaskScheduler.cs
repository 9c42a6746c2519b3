namespace Engine.Extensions;

/// <summary>Receives tasks that have not started yet.</summary>
public abstract partial class TaskScheduler
{
    protected abstract void QueueTask(Task task);
}
