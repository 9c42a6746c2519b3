namespace ONYR.Engine;

/// <summary>Ready-made shapes around an object's position.</summary>
public enum MeshShape
{
    /// <summary>Whatever code puts into the geometry.</summary>
    None,
    /// <summary>1 x 1, upright, facing who looks along z.</summary>
    Quad,
    /// <summary>10 x 10, lying on the ground.</summary>
    Plane,
    /// <summary>The same in strips from front to back, for what reaches so far that each needs the picture in another size.</summary>
    Ground,
    Box,
    Sphere,
}

/// <summary>Draws triangles: a ready-made shape, or what code builds in its geometry.</summary>
public class MeshRenderer : Renderer
{
    private MeshShape drawn;

    [Authored] public MeshShape Shape { get; set; }

    /// <summary>It can be seen through each figure that has a <see cref="LetsThrough"/>.</summary>
    [Authored] public bool ShowsThrough { get; set; }

    protected internal override void Prepare(Camera camera)
    {
        if (drawn == Shape) return;
        drawn = Shape;
        MeshShapes.Build(Geometry, Shape);
    }
}
