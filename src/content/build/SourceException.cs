using System.IO;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>A source file that can't be read, for places that can't go on without it.</summary>
public sealed class SourceException(ContentProblem problem) : Exception(problem.ToString())
{
    public SourceException(string file, int line, string problem) : this(new(file, line, "", problem)) { }

    /// <summary>What an exception tells the author. None when it is a fault of the builder's own.</summary>
    public static IReadOnlyList<ContentProblem>? ProblemsOf(Exception exception, string source) => exception switch
    {
        AggregateException all => all.InnerExceptions.Select(inner => ProblemsOf(inner, source)).ToList() is var known
            && known.Contains(null) ? null : [.. known.SelectMany(problems => problems!)],
        SourceException broken => [broken.Problem],
        ArgumentException or FormatException or InvalidDataException or InvalidOperationException or IOException
            or UnauthorizedAccessException or KeyNotFoundException =>
            [new(source, 1, "", exception.Message)],
        _ => null,
    };

    private ContentProblem Problem => problem;
}
