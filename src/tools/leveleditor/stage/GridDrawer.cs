namespace ONYR.Tool.LevelEditor;

/// <summary>Shows a range as a flat grid of lines around its object. It draws anew when a setting has changed.</summary>
public sealed class GridDrawer : ComponentBase
{
    public enum Face { XY, ZX, YZ }

    private const float LeastGridSize = 0.000001f;

    /// <summary>More lines than this would be a slip of the designer's finger, and are not drawn.</summary>
    private const int MostCells = 2000;

    private (float, int, int, Colour, Face, bool) drawn;

    [Authored, Inspected] public float gridSize { get; set; } = 1;
    [Authored, Inspected] public int horizontalSize { get; set; } = 8;
    [Authored, Inspected] public int verticalSize { get; set; } = 8;
    [Authored] public Colour color { get; set; } = Colour.White;
    [Authored] public Face face { get; set; }

    /// <summary>The lines lie behind what stands on the ground; else over everything.</summary>
    [Authored] public bool back { get; set; } = true;

    public LineMesh mesh { get; } = new();

    private (float, int, int, Colour, Face, bool) Settings => (gridSize, horizontalSize, verticalSize, color, face, back);

    protected override void Started()
    {
        GetComponent<LineMeshRenderer>()!.Mesh = mesh;
        Frame();
    }

    protected override void Frame()
    {
        if (Settings == drawn) return;
        if (gridSize < 0) gridSize = LeastGridSize;
        if (horizontalSize < 0) horizontalSize = 1;
        if (verticalSize < 0) verticalSize = 1;
        ReGrid(mesh);
    }

    public LineMesh ReGrid(LineMesh target)
    {
        GetComponent<LineMeshRenderer>()!.IsOnTop = !back;
        var (across, up) = (Math.Min(horizontalSize, MostCells), Math.Min(verticalSize, MostCells));
        var max = new Vector2(across, up) * gridSize / 2;
        var ends = new List<Vector3>();
        for (var i = 0; i <= across; i++) ends.AddRange(new(gridSize * i - max.X, -max.Y, 0), new(gridSize * i - max.X, max.Y, 0));
        for (var j = 0; j <= up; j++) ends.AddRange(new(-max.X, gridSize * j - max.Y, 0), new(max.X, gridSize * j - max.Y, 0));
        var turned = RotationVertices([.. ends], face switch { Face.ZX => Vector3.UnitY, Face.YZ => Vector3.UnitX, _ => Vector3.UnitZ });
        target.Clear();
        for (var i = 0; i < turned.Length; i += 2) target.Add(turned[i], turned[i + 1], color);
        drawn = Settings;
        return target;
    }

    public static Vector3[] RotationVertices(Vector3[] vertices, Vector3 direction) =>
        Array.ConvertAll(vertices, vertex => Vector3.Transform(vertex, Maths.LookRotation(direction)));
}
