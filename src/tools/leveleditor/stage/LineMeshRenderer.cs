namespace ONYR.Tool.LevelEditor;

/// <summary>Draws lines as strips that face the camera, and that are about as thin from any distance.</summary>
public sealed class LineMeshRenderer : Renderer
{
    private const int OnTheGround = 2350, OverEverything = 9000;

    /// <summary>From its distance, half a thousandth of the height that the editor's camera sees at its 45°.</summary>
    private const float HalfWidth = 1 / 2400f;

    public LineMesh Mesh { get; set; } = [];

    [Authored] public bool IsOnTop { get; set; }

    public override int Queue => IsOnTop ? OverEverything : OnTheGround;

    protected override void Prepare(Camera camera)
    {
        Geometry.Clear();
        var eye = Transform.ToLocal(camera.Transform.Position);
        foreach (var (start, end, colour, width) in Mesh)
        {
            var side = Maths.Normalized(Vector3.Cross(end - start, start - eye)) * width * HalfWidth;
            var (near, far) = (side * Vector3.Distance(start, eye), side * Vector3.Distance(end, eye));
            var corners = Geometry.AddQuad();
            ReadOnlySpan<Vector3> places = [start - near, start + near, end + far, end - far];
            for (var i = 0; i < places.Length; i++) corners[i] = new(places[i], default, colour.Packed);
        }
    }
}
