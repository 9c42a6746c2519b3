namespace ONYR.Engine;

/// <summary>Something in an authored file that does not fit, and where.</summary>
public sealed record ContentProblem(string File, int Line, string Field, string Text)
{
    /// <summary>Formats the problem as "file(line): error : …", which editors turn into a link.</summary>
    public override string ToString() => $"{File}({Line}): error : {(Field.Length > 0 ? Field + ": " : "")}{Text}";
}

/// <summary>Collects everything that does not fit, so that an author sees all of it at once.</summary>
public sealed class ContentProblems : List<ContentProblem>
{
    public void Add(Node at, string field, string text) => Add(new(at.File, at.Line, field, text));

    public override string ToString() => string.Join('\n', this);

    /// <summary>Logs all problems as one error; does nothing when there are none.</summary>
    public void Tell()
    {
        if (Count > 0) Log.Error(ToString());
    }
}
