using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>A run of triangles with one material. Without one of its own it takes its renderer's.</summary>
public readonly record struct GeometryPart(Material? Material, int FirstIndex, int IndexCount);

/// <summary>Triangles that are built and changed in code. Front faces wind clockwise.</summary>
public sealed class Geometry
{
    private readonly List<GeometryPart> parts = [];
    private Vertex[] vertices = [];
    private int[] indices = [];

    /// <summary>Grows with every change, so that what was made from it knows when to follow.</summary>
    public int Version { get; private set; }

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    /// <summary>Call <see cref="Changed"/> after writing to it.</summary>
    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, IndexCount);
    public ReadOnlySpan<GeometryPart> Parts => CollectionsMarshal.AsSpan(parts);

    public void Changed() => Version++;

    public void Clear()
    {
        VertexCount = IndexCount = 0;
        parts.Clear();
        Version++;
    }

    /// <summary>The triangles added from here on have this material.</summary>
    public void Use(Material? material)
    {
        if (parts.Count > 0 && ReferenceEquals(parts[^1].Material, material)) return;
        if (parts.Count > 0 && parts[^1].IndexCount == 0) parts.RemoveAt(parts.Count - 1);
        parts.Add(new GeometryPart(material, IndexCount, 0));
    }

    public int AddVertex(Vector3 position, Vector2 uv, uint colour)
    {
        var first = VertexCount;
        NewVertices(1)[0] = new Vertex(position, uv, colour);
        return first;
    }

    public void AddTriangle(int a, int b, int c)
    {
        var triangle = NewIndices(3);
        (triangle[0], triangle[1], triangle[2]) = (a, b, c);
    }

    /// <summary>Four corners in the order bottom left, top left, top right, bottom right, to be filled by the caller.</summary>
    public Span<Vertex> AddQuad()
    {
        var first = VertexCount;
        var quad = NewIndices(6);
        (quad[0], quad[1], quad[2]) = (first, first + 1, first + 2);
        (quad[3], quad[4], quad[5]) = (first, first + 2, first + 3);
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

    /// <summary>Adds all of another geometry, moved by the matrix and made more transparent.</summary>
    public void Append(Geometry other, in Matrix4x4 place, float alpha = 1)
    {
        foreach (var part in other.parts)
        {
            Use(part.Material);
            Shift(other.indices.AsSpan(part.FirstIndex, part.IndexCount), NewIndices(part.IndexCount), VertexCount);
        }
        var source = other.Vertices;
        var target = NewVertices(source.Length);
        Place(source, target, place);
        if (alpha < 1) Fade(target, alpha);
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

    /// <summary>Copies indices of vertices that moved to another place in their list.</summary>
    internal static void Shift(ReadOnlySpan<int> source, Span<int> target, int by)
    {
        for (var i = 0; i < source.Length; i++) target[i] = source[i] + by;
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
        if (parts.Count == 0) parts.Add(default);
        var first = IndexCount;
        IndexCount += count;
        if (IndexCount > indices.Length) Array.Resize(ref indices, Math.Max(IndexCount, indices.Length * 2));
        var part = parts[^1];
        parts[^1] = part with { IndexCount = part.IndexCount + count };
        return indices.AsSpan(first, count);
    }
}
