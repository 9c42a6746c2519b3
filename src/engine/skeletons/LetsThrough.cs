namespace ONYR.Engine;

/// <summary>
/// Lets what shows through figures be seen where its object's figure covers it. What stands before the figure hides both.
/// </summary>
public sealed class LetsThrough : Renderer
{
    private SkeletonFigure figure = null!;

    /// <summary>How many of the vertices, at first, only say what must be seen.</summary>
    private int beneath;

    [Authored] public Colour Colour { get; set; } = new(1, 0.9f, 0.8f, 0.8f);

    protected internal override void Created() => figure = GetComponent<SkeletonFigure>()!;

    protected internal override void Prepare(Camera camera)
    {
        Geometry.Clear();
        if (!Add(Shader.Beneath)) return;
        beneath = Geometry.VertexCount;
        figure.DrawAs(Shader.Covering, Geometry, Colour.White);
        Add(Shader.Through);
    }

    /// <summary>Where the figure covers nothing of it, nothing needs to be found out.</summary>
    internal override Rect? ClipOnScreen(Camera camera) => Around(Geometry.Vertices[..beneath], camera);

    private bool Add(string shader)
    {
        var renderers = World.State<DrawOrder>().Renderers;
        if (!Matrix4x4.Invert(Transform.ToWorld, out var toHere)) return false;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not MeshRenderer { ShowsThrough: true, Material.Texture: { } picture } shape) continue;
            Geometry.Use(picture.With(shader));
            Geometry.AddShape(shape.Geometry, shape.Transform.ToWorld * toHere, Colour.Packed);
        }
        return Geometry.IndexCount > 0;
    }
}
