namespace ONYR.Engine;

/// <summary>Keeps its object's figure in sight: where other figures or scenery hide it, its outline shows through them.</summary>
public sealed class SeenThrough : Renderer
{
    private SkeletonFigure figure = null!;

    [Authored] public Colour Colour { get; set; } = new(1, 0.97f, 0.85f, 0.8f);

    protected internal override void Created()
    {
        figure = GetComponent<SkeletonFigure>()!;
        // After all that could stand before it.
        SortingOrder = int.MaxValue;
    }

    protected internal override void OnEnabled() => figure.IsSought = true;

    protected internal override void OnDisabled() => figure.IsSought = false;

    protected internal override void Prepare(Camera camera)
    {
        Geometry.Clear();
        figure.DrawAs(Shader.Through, Geometry, Colour);
    }

    /// <summary>Where the figure is: only there is it found out what covers it.</summary>
    internal override Rect? ClipOnScreen(Camera camera) => Around(Geometry.Vertices, camera);
}
