namespace ONYR.UI.Utility.Battle;

/// <summary>Builds a flat disc or sector of one colour around the forward direction. At present only a gallery shows it.</summary>
public sealed class CircleMeshRenderer : ComponentBase
{
    public const int CENTER_POSITION_INDEX = 0;

    /// <summary>The corners of its rim.</summary>
    [Authored] public int division { get; set; } = 32;
    [Authored] public float angle { get; set; } = 360;
    [Authored] public float radius { get; set; } = 1;

    /// <summary>Counts from the next build on.</summary>
    [Authored] public Colour Color { get; set; } = Colour.White;

    /// <summary>What draws it; none for the renderer beside it.</summary>
    [Authored] public MeshRenderer? filter { get; set; }

    public void CreateMesh(float angle, float radius)
    {
        (this.angle, this.radius) = (angle, radius);
        CreateMesh();
    }

    public void CreateMesh()
    {
        if (!filter.Exists()) filter = GetComponent<MeshRenderer>();
        if (!filter.Exists()) return;
        var (mesh, segments) = (filter.Geometry, angle < 360 ? division - 1 : division);
        mesh.Clear();
        mesh.AddVertex(Vector3.Zero, Vector2.Zero, Color.Packed);
        for (var i = 0; i < division; i++)
        {
            var (sin, cos) = MathF.SinCos(Maths.Radians(angle * i / segments - angle / 2));
            mesh.AddVertex(new Vector3(sin, 0, cos) * radius, Vector2.UnitY, Color.Packed);
        }
        for (var i = 0; i < segments; i++) mesh.AddTriangle(CENTER_POSITION_INDEX, i + 1, (i + 1) % division + 1);
    }
}
