namespace Engine.Extensions;

/// <summary>A <see cref="Task"/> was given up, which is no error. The one of .NET belongs to its own tasks.</summary>
public class TaskCanceledException : OperationCanceledException
{
    public TaskCanceledException() { }
    public TaskCanceledException(string message) : base(message) { }
    public TaskCanceledException(string message, Exception inner) : base(message, inner) { }
}
