/*
 * Fills a Geometry with the corners and triangles of one chosen shape. Build empties it first,
 * then passes it to a helper that appends to it. Flat faces, the six of a box included, go through
 * AddFace; the sphere writes its own vertices and indices. Corners run clockwise seen from the
 * front, which GlRenderer takes for the front face, so another order would get solid shapes
 * culled.
 */
namespace ONYR.Engine;

/// <summary>Builds the ready-made shapes.</summary>
internal static class MeshShapes
{
    /// <summary>
    /// Slices must be even: with 25 the sphere's last row would stop at v = 24/25 and leave a hole
    /// at the top.
    /// </summary>
    private const int Slices = 24, Strips = 24;

    public static void Build(Geometry geometry, MeshShape shape)
    {
        geometry.Clear();
        switch (shape)
        {
            case MeshShape.Quad: AddFace(geometry, Vector3.Zero, Vector3.UnitX, Vector3.UnitY); break;
            case MeshShape.Plane: AddFace(geometry, Vector3.Zero, Vector3.UnitX * 10, Vector3.UnitZ * 10); break;
            case MeshShape.Ground: AddStrips(geometry); break;
            case MeshShape.Box: AddBox(geometry); break;
            case MeshShape.Sphere: AddSphere(geometry); break;
        }
    }

    private static void AddFace(Geometry geometry, Vector3 centre, Vector3 right, Vector3 up)
    {
        var corners = geometry.AddQuad();
        var white = Colour.White.Packed;
        corners[0] = new(centre - right / 2 - up / 2, new(0, 0), white);
        corners[1] = new(centre - right / 2 + up / 2, new(0, 1), white);
        corners[2] = new(centre + right / 2 + up / 2, new(1, 1), white);
        corners[3] = new(centre + right / 2 - up / 2, new(1, 0), white);
    }

    private static void AddStrips(Geometry geometry)
    {
        var white = Colour.White.Packed;
        for (var i = 0; i < Strips; i++)
        {
            // One strip's far edge is exactly the next one's near edge, so no gap shows. A strip
            // spans little depth, which lets CommonLevel find a single level for it more often.
            var (near, far) = ((float)i / Strips, (i + 1f) / Strips);
            var corners = geometry.AddQuad();
            corners[0] = new(new(-5, 0, near * 10 - 5), new(0, near), white);
            corners[1] = new(new(-5, 0, far * 10 - 5), new(0, far), white);
            corners[2] = new(new(5, 0, far * 10 - 5), new(1, far), white);
            corners[3] = new(new(5, 0, near * 10 - 5), new(1, near), white);
        }
    }

    private static void AddBox(Geometry geometry)
    {
        foreach (var outward in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // Up must not be parallel to outward, or the cross product would be zero and the face
            // would collapse.
            var up = MathF.Abs(outward.Y) > 0.5f ? Vector3.UnitZ * outward.Y : Vector3.UnitY;
            AddFace(geometry, outward / 2, Vector3.Cross(outward, up), up);
        }
    }

    private static void AddSphere(Geometry geometry)
    {
        var first = geometry.VertexCount;
        // The last column repeats the first one's places with u = 1 instead of 0, so that the
        // texture doesn't run backwards across the seam.
        for (var row = 0; row <= Slices / 2; row++)
            for (var column = 0; column <= Slices; column++)
            {
                var (u, v) = ((float)column / Slices, 2f * row / Slices);
                var (sin, cos) = MathF.SinCos(v * MathF.PI);
                var (x, z) = MathF.SinCos(u * MathF.Tau);
                geometry.AddVertex(new Vector3(x * sin, -cos, z * sin) / 2, new(u, v), Colour.White.Packed);
            }
        for (var row = 0; row < Slices / 2; row++)
            for (var column = 0; column < Slices; column++)
            {
                // A row holds 25 vertices: row 1, column 2 gives 27, with 28 beside it and 52 and
                // 53 above.
                var at = first + row * (Slices + 1) + column;
                geometry.AddTriangle(at, at + 1, at + Slices + 2);
                geometry.AddTriangle(at, at + Slices + 2, at + Slices + 1);
            }
    }
}
