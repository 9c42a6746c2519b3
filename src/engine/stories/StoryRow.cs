namespace ONYR.Engine;

/// <summary>A row of a sheet with typed access to its cells. What is missing or doesn't fit gives the fallback.</summary>
public sealed class StoryRow(StorySheet sheet, int index)
{
    public int Index => index;
    public string[] Cells => sheet.Rows[index];
    public string Command => this[0];
    public string this[int column] => column >= 0 && column < Cells.Length ? Cells[column] ?? "" : "";
    public string this[string column] => this[Array.IndexOf(sheet.Columns, column)];

    public float Number(string column, float fallback) => Number(column) ?? fallback;

    public bool IsComment => Command.StartsWith("//");

    public float? Number(string column) => float.TryParse(this[column], out var value) ? value : null;

    public T Choice<T>(string column, T fallback) where T : struct, Enum =>
        Enum.TryParse(this[column], out T value) && Enum.IsDefined(value) ? value : fallback;

    /// <summary>A cell that must be true or false. Anything else is reported and counts as false.</summary>
    public bool Flag(string column)
    {
        if (!bool.TryParse(this[column], out var value)) Log.Error(ErrorText($"{column} must be true or false."));
        return value;
    }

    /// <summary>A problem with the place at which it stands.</summary>
    public string ErrorText(string problem) => $"{sheet.Name}, row {index + 1}: {problem}";

    public Colour Colour(string column, Colour fallback) => Palette.TryRead(this[column], out var colour) ? colour : fallback;
}
