namespace Engine.Extensions;

/// <summary>Takes tasks that have not begun.</summary>
public abstract class TaskScheduler
{
    protected abstract void QueueTask(Task task);

    public void Queue(Task task)
    {
        if (task.Status != TaskStatus.Created) throw new InvalidOperationException($"A task that is {task.Status} can't be scheduled.");
        QueueTask(task);
    }
}
