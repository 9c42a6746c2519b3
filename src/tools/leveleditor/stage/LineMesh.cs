namespace ONYR.Tool.LevelEditor;

/// <summary>Coloured lines, each from one point to another.</summary>
public sealed class LineMesh : List<LineMesh.Line>
{
    /// <param name="Width">In thousandths of the height that the camera sees.</param>
    public readonly record struct Line(Vector3 Start, Vector3 End, Colour Colour, float Width);

    public void Add(Vector3 start, Vector3 end, Colour colour, float width = 1.4f) => Add(new(start, end, colour, width));
}
