/*
 * Refuses with an exception any task whose status has left Created, so Queue hands only unstarted
 * tasks to QueueTask.
 */
namespace Engine.Extensions;

/// <summary>Receives tasks that have not started yet.</summary>
public abstract class TaskScheduler
{
    protected abstract void QueueTask(Task task);

    public void Queue(Task task)
    {
        if (task.Status != TaskStatus.Created) throw new InvalidOperationException($"A task that is {task.Status} can't be scheduled.");
        QueueTask(task);
    }
}
