namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Builds one flat layer of a warning for the mesh renderer beside it; +z is forwards. The texture's v is 1 at the outer edge and
/// 0 at the inner one. Each kind has some of the shape's numbers and ignores the others.
/// </summary>
public partial class AttackAreaRendererBase : ComponentBase
{
    protected const float Outer = 1, Inner = 0;

    private Geometry? mesh;

    public Geometry Mesh => mesh ??= GetComponent<MeshRenderer>() is MeshRenderer filter ? filter.Geometry : new();

    public virtual int Division { get => -1; set { } }
    public virtual int Cut { get => -1; set { } }
    public virtual float Radius { get => -1; set { } }
    public virtual float Hole { get => -1; set { } }

    /// <summary>An outline begins at the origin, as the fill does. Otherwise its middle lies there.</summary>
    public virtual bool IsLine { get => false; set { } }
    public virtual float Length { get => -1; set { } }
    public virtual float Width { get => -1; set { } }

    /// <summary>How wide an outline is. The name hides the frame hook of components, which no warning needs.</summary>
    public new virtual float Frame { get => -1; set { } }
    public virtual float AnimationSpeed { get => -1; set { } }

    /// <summary>Where the line through a and b meets the one through c and d.</summary>
    public static Vector2 CrossPoint(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        // Proportional to the distances of a and b from the other line.
        var s1 = (a.Y - c.Y) * (d.X - c.X) - (a.X - c.X) * (d.Y - c.Y);
        var s2 = (c.Y - b.Y) * (d.X - c.X) - (c.X - b.X) * (d.Y - c.Y);
        return a + (b - a) * s1 / (s1 + s2);
    }

    public void CreateMesh()
    {
        Mesh.Clear();
        Build();
    }

    protected override void Created() => CreateMesh();

    /// <summary>A component of this class itself draws nothing, and says so in the log.</summary>
    protected virtual void Build() => Debug.Log("未継承で実行されました.");

    /// <summary>A corner at (x, z) on the ground.</summary>
    protected void Corner(Vector2 place, float v) => Mesh.AddVertex(new(place.X, 0, place.Y), new(0, v), Colour.White.Packed);

    protected void Triangles(params ReadOnlySpan<int> corners)
    {
        for (var i = 0; i < corners.Length; i += 3) Mesh.AddTriangle(corners[i], corners[i + 1], corners[i + 2]);
    }

    /// <summary>Moves on through the texture from left to right, which shows a warning filling up.</summary>
    protected void Scroll()
    {
        var way = Clock.Delta * AnimationSpeed;
        if (way == 0 || Mesh.VertexCount == 0) return;
        var u = Mesh.Vertices[0].Uv.X + way;
        ScrollTo(u > 1 ? u - 1 : u < 0 ? u + 1 : u);
    }

    protected void ScrollTo(float u)
    {
        foreach (ref var vertex in Mesh.Vertices) vertex.Uv = vertex.Uv with { X = u };
        Mesh.Changed();
    }
}
