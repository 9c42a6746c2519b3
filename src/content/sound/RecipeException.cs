namespace ONYR.Content.Sound;

/// <summary>A recipe that can't be read, with its file and line.</summary>
internal sealed class RecipeException(string file, int line, string problem) : Exception($"{file}({line}): {problem}")
{
    public string File => file;
    public int Line => line;
    public string Problem => problem;
}
