namespace ONYR.UI.Utility.Battle;

/// <summary>Gives its object a white, upright square of size 1 to draw. At present only a gallery shows it.</summary>
public sealed class CreateColoredMesh : ComponentBase
{
    private MeshRenderer? filter;

    /// <summary>Can't be seen until it is coloured.</summary>
    public static Geometry CreateSimplePlane()
    {
        var mesh = new Geometry();
        foreach (var uv in (ReadOnlySpan<Vector2>)[Vector2.One, Vector2.Zero, Vector2.UnitY, Vector2.UnitX])
            mesh.AddVertex(new(uv.X - 0.5f, uv.Y - 0.5f, 0), uv, Colour.Clear.Packed);
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(3, 1, 0);
        return mesh;
    }

    public void ChangeSimplePlaneMeshColor()
    {
        if (filter.Exists()) AttackAreaController.SetMeshColor(filter.Geometry, Colour.White);
    }

    protected override void Started()
    {
        filter = GetComponent<MeshRenderer>() is MeshRenderer own ? own : AddComponent<MeshRenderer>();
        filter.Geometry.Append(CreateSimplePlane(), Matrix4x4.Identity);
        ChangeSimplePlaneMeshColor();
    }
}
