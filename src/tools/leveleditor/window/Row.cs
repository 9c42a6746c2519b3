/*
 * Holds one line's cells with its indent and height, which RowPanel reads to place and draw them.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>A line of a panel.</summary>
public sealed record Row(int Indent, params Cell[] Cells)
{
    public const float UsualHeight = 32;

    public float Height { get; init; } = UsualHeight;

    public static Row Heading(string text) => new(0, new Cell(text, Look: CellLook.Heading));
}
