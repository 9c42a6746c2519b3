using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>A run of triangles with one material, up to the next part. Without one of its own it takes its renderer's.</summary>
public readonly record struct GeometryPart(Material? Material, int FirstIndex);

/// <summary>Triangles that are built and changed in code. Front faces wind clockwise.</summary>
public sealed class Geometry
{
    private readonly List<GeometryPart> parts = [];
    private Vertex[] vertices = [];
    private int[] indices = [];
    private (Vector3, float) bounds;
    private int boundsVersion = -1;

    /// <summary>Grows with every change, so that what was made from it knows when to follow.</summary>
    public int Version { get; private set; }

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    /// <summary>Holds nothing but rectangles. Their indices are always the same and aren't kept.</summary>
    internal bool IsQuads { get; private set; } = true;

    /// <summary>The bounding sphere.</summary>
    public (Vector3 Centre, float Radius) Bounds
    {
        get
        {
            if (boundsVersion == Version) return bounds;
            boundsVersion = Version;
            var (least, most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var vertex in Vertices)
                (least, most) = (Vector3.Min(least, vertex.Position), Vector3.Max(most, vertex.Position));
            return bounds = VertexCount == 0 ? default : ((least + most) / 2, Vector3.Distance(least, most) / 2);
        }
    }

    /// <summary>Whether all of it lies beyond one edge of the picture onto which a matrix projects it.</summary>
    internal bool IsOutside(in Matrix4x4 toClip)
    {
        // Text may still be moved by a part of a pixel.
        const float edge = 1.01f;
        var (left, right, below, above) = (true, true, true, true);
        foreach (ref readonly var vertex in Vertices)
        {
            var at = Vector4.Transform(vertex.Position, toClip);
            (left, right) = (left && at.X < -edge * at.W, right && at.X > edge * at.W);
            (below, above) = (below && at.Y < -edge * at.W, above && at.Y > edge * at.W);
            if (!(left || right || below || above)) return false;
        }
        return true;
    }

    /// <summary>Call <see cref="Changed"/> after writing to it.</summary>
    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);
    public ReadOnlySpan<GeometryPart> Parts => CollectionsMarshal.AsSpan(parts);

    public void Changed() => Version++;

    public void Clear()
    {
        VertexCount = IndexCount = 0;
        IsQuads = true;
        parts.Clear();
        Version++;
    }

    /// <summary>The triangles added from here on have this material.</summary>
    public void Use(Material? material)
    {
        if (parts.Count > 0 && ReferenceEquals(parts[^1].Material, material)) return;
        if (parts.Count > 0 && parts[^1].FirstIndex == IndexCount) parts.RemoveAt(parts.Count - 1);
        parts.Add(new GeometryPart(material, IndexCount));
    }

    public int AddVertex(Vector3 position, Vector2 uv, uint colour)
    {
        KeepIndices();
        NewVertices(1)[0] = new Vertex(position, uv, colour);
        return VertexCount - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        KeepIndices();
        var triangle = NewIndices(3);
        (triangle[0], triangle[1], triangle[2]) = (a, b, c);
    }

    /// <summary>Adds a mesh whose indices count from its first vertex, and returns the vertices for the caller to fill.</summary>
    public Span<Vertex> AddMesh(int corners, ReadOnlySpan<int> triangles)
    {
        KeepIndices();
        var target = NewIndices(triangles.Length);
        for (var i = 0; i < target.Length; i++) target[i] = triangles[i] + VertexCount;
        return NewVertices(corners);
    }

    /// <summary>Four corners in the order bottom left, top left, top right, bottom right, to be filled by the caller.</summary>
    public Span<Vertex> AddQuad()
    {
        if (IsQuads) CountIndices(6);
        else WriteQuads(NewIndices(6), VertexCount);
        return NewVertices(4);
    }

    public void AddQuad(Rect place, Rect uv, uint colour)
    {
        var corners = AddQuad();
        corners[0] = new(new(place.X, place.Y, 0), new(uv.X, uv.Y), colour);
        corners[1] = new(new(place.X, place.Top, 0), new(uv.X, uv.Top), colour);
        corners[2] = new(new(place.Right, place.Top, 0), new(uv.Right, uv.Top), colour);
        corners[3] = new(new(place.Right, place.Y, 0), new(uv.Right, uv.Y), colour);
    }

    /// <summary>A part of a material's texture, without most of what is empty in it.</summary>
    public void AddPicture(Rect place, Material material, Rect uv, uint colour)
    {
        var lines = material.OutlineOf(uv);
        for (var i = 1; i < lines.Length; i++)
        {
            var (low, high) = (lines[i - 1], lines[i]);
            var corners = AddQuad();
            (corners[0], corners[1]) = (Corner(low.Left, low.At), Corner(high.Left, high.At));
            (corners[2], corners[3]) = (Corner(high.Right, high.At), Corner(low.Right, low.At));
        }

        Vertex Corner(float x, float y) =>
            new(new(place.X + x * place.Width, place.Y + y * place.Height, 0), new(uv.X + x * uv.Width, uv.Y + y * uv.Height), colour);
    }

    /// <summary>For a round picture: without most of what it leaves empty at its corners.</summary>
    public void AddRound(Rect place, Rect uv, uint colour)
    {
        // Leaves the regular octagon around the circle.
        const float cut = 0.2929f;
        AddQuad(new(0, cut), new(0, 1 - cut), new(cut, 1), new(cut, 0));
        AddQuad(new(cut, 0), new(cut, 1), new(1 - cut, 1), new(1 - cut, 0));
        AddQuad(new(1 - cut, 0), new(1 - cut, 1), new(1, 1 - cut), new(1, cut));

        void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            var corners = this.AddQuad();
            (corners[0], corners[1], corners[2], corners[3]) = (Corner(a), Corner(b), Corner(c), Corner(d));
        }

        Vertex Corner(Vector2 at) =>
            new(new(new Vector2(place.X, place.Y) + at * place.Size, 0), new Vector2(uv.X, uv.Y) + at * uv.Size, colour);
    }

    /// <summary>Adds the triangles of another geometry, moved by the matrix, in the material that is used here.</summary>
    public void AddShape(Geometry other, in Matrix4x4 place, uint colour)
    {
        KeepIndices();
        other.CopyIndices(NewIndices(other.IndexCount), VertexCount);
        var target = NewVertices(other.VertexCount);
        Place(other.Vertices, target, place);
        foreach (ref var vertex in target) vertex.Colour = colour;
    }

    /// <summary>Adds all of another geometry, moved by the matrix and made more transparent.</summary>
    public void Append(Geometry other, in Matrix4x4 place, float alpha = 1)
    {
        if (other.IndexCount == 0) return;
        var firstIndex = IndexCount;
        if (!other.IsQuads) KeepIndices();
        if (IsQuads) CountIndices(other.IndexCount);
        else other.CopyIndices(NewIndices(other.IndexCount), VertexCount);
        if (other.parts.Count > 1 || !ReferenceEquals(other.parts[0].Material, parts[^1].Material)) AppendParts(other.parts, firstIndex);
        var target = NewVertices(other.VertexCount);
        Place(other.Vertices, target, place);
        if (alpha < 1) Fade(target, alpha);
    }

    private void AppendParts(List<GeometryPart> others, int firstIndex)
    {
        foreach (var part in others)
            if (!ReferenceEquals(part.Material, parts[^1].Material))
                parts.Add(new GeometryPart(part.Material, firstIndex + part.FirstIndex));
        if (parts[0].FirstIndex == parts[1].FirstIndex) parts.RemoveAt(0);
    }

    /// <summary>Writes the indices for vertices that start at another place in their list.</summary>
    internal void CopyIndices(Span<int> target, int firstVertex)
    {
        if (IsQuads) WriteQuads(target, firstVertex);
        else for (var i = 0; i < target.Length; i++) target[i] = indices[i] + firstVertex;
    }

    internal static void WriteQuads(Span<int> target, int firstVertex)
    {
        for (var i = 0; i + 5 < target.Length; i += 6, firstVertex += 4)
        {
            (target[i], target[i + 1], target[i + 2]) = (firstVertex, firstVertex + 1, firstVertex + 2);
            (target[i + 3], target[i + 4], target[i + 5]) = (firstVertex, firstVertex + 2, firstVertex + 3);
        }
    }

    /// <summary>Copies vertices to where the matrix puts them.</summary>
    internal static void Place(ReadOnlySpan<Vertex> source, Span<Vertex> target, in Matrix4x4 place)
    {
        var (x, y, z, origin) = (Row(place.M11, place.M12, place.M13), Row(place.M21, place.M22, place.M23),
            Row(place.M31, place.M32, place.M33), Row(place.M41, place.M42, place.M43));
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var vertex = ref source[i];
            var position = vertex.Position;
            target[i] = vertex with { Position = x * position.X + y * position.Y + z * position.Z + origin };
        }

        static Vector3 Row(float a, float b, float c) => new(a, b, c);
    }

    private static void Fade(Span<Vertex> vertices, float alpha)
    {
        var factor = (uint)(Maths.Clamp01(alpha) * 256);
        for (var i = 0; i < vertices.Length; i++)
        {
            var colour = vertices[i].Colour;
            vertices[i].Colour = colour & 0xFFFFFF | (colour >> 24) * factor >> 8 << 24;
        }
    }

    private Span<Vertex> NewVertices(int count)
    {
        var first = VertexCount;
        VertexCount += count;
        if (VertexCount > vertices.Length) Array.Resize(ref vertices, Math.Max(VertexCount, vertices.Length * 2));
        Version++;
        return vertices.AsSpan(first, count);
    }

    private Span<int> NewIndices(int count)
    {
        var first = IndexCount;
        CountIndices(count);
        if (IndexCount > indices.Length) Array.Resize(ref indices, Math.Max(IndexCount, indices.Length * 2));
        return indices.AsSpan(first, count);
    }

    private void CountIndices(int count)
    {
        if (parts.Count == 0) parts.Add(default);
        IndexCount += count;
    }

    /// <summary>From here on the indices are kept, since other triangles than those of rectangles come.</summary>
    private void KeepIndices()
    {
        if (!IsQuads) return;
        IsQuads = false;
        if (IndexCount > indices.Length) indices = new int[IndexCount * 2];
        WriteQuads(indices.AsSpan(0, IndexCount), 0);
    }
}
