/*
 * Ties a cancellation source to its token and defines the exception for cancelled work. The source
 * makes its token in the constructor and the token points back to it, so copies of the token share
 * one state.
 */
namespace Engine.Extensions;

public class TaskCanceledException : OperationCanceledException
{
    public TaskCanceledException() { }
    public TaskCanceledException(string message) : base(message) { }
    public TaskCanceledException(string message, Exception inner) : base(message, inner) { }
}

/// <summary>Requests the cancellation of work that polls its token.</summary>
public sealed partial class CancellationTokenSource
{
    public CancellationTokenSource() => Token = new CancellationToken(this);

    public CancellationToken Token { get; }
    public bool IsCancellationRequested { get; private set; }
    public Exception? CancelReason { get; private set; }

    /// <summary>Raised on cancellation, before the token reports it.</summary>
    public event Action? Canceled;
}

public readonly partial struct CancellationToken
{
    /// <summary>
    /// Null in a default token, which no constructor has run for.
    /// </summary>
    private readonly CancellationTokenSource? source;

    internal CancellationToken(CancellationTokenSource source) => this.source = source;
}
