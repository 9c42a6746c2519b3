/*
 * Bundles errors into one exception, whose message is that of a sole error or else a count.
 */
namespace Engine.Extensions;

/// <summary>All errors that a task collected while it ran.</summary>
public class AggregateException(params IEnumerable<Exception> exceptions) : Exception
{
    /// <summary>
    /// A copy, so AddExceptions leaves the caller's collection as it was.
    /// </summary>
    private readonly List<Exception> list = [.. exceptions];

    public IEnumerable<Exception> Exceptions => list;

    public void AddExceptions(IEnumerable<Exception> more) => list.AddRange(more);

    public override string Message => list.Count switch
    {
        0 => base.Message,
        1 => list[0].Message,
        _ => $"AggregateException: {list.Count} errors",
    };
}
