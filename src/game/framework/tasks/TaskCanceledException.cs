namespace Engine.Extensions;

public class TaskCanceledException : OperationCanceledException
{
    public TaskCanceledException() { }
    public TaskCanceledException(string message) : base(message) { }
    public TaskCanceledException(string message, Exception inner) : base(message, inner) { }
}
