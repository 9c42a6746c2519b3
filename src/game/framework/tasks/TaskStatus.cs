/*
 * Tells how far a task has come: Task.MoveNext steps only Created and Running.
 */
namespace Engine.Extensions;

public enum TaskStatus
{
    Created = 0,
    Running = 1,
    RanToCompletion = 2,
    Canceled = 3,
    Faulted = 4,
}
