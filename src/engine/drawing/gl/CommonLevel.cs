namespace ONYR.Engine;

/// <summary>
/// Without a graphics card it costs much to find out for each pixel from which of a picture's smaller copies it comes. Rectangles whose
/// corners are about as far away are spared that.
/// </summary>
internal sealed class CommonLevel
{
    /// <summary>How much farther away one corner may be than another: the ground needs several levels at once.</summary>
    private const float MostDepth = 1.3f;

    /// <summary>How far from its own level a rectangle may be drawn rather than by a call of its own, which costs, too.</summary>
    private const float Tolerance = 0.75f;

    /// <summary>In pixels. To find out the levels of such small rectangles costs less than calls for each level.</summary>
    private const float SmallArea = 1500;

    private Vertex[] vertices = [];

    /// <summary>Room for the vertices of a frame, in which they must stay to be looked at.</summary>
    public Span<Vertex> Room(int count)
    {
        if (count > vertices.Length) vertices = new Vertex[count * 2];
        return vertices.AsSpan(0, count);
    }

    /// <summary>
    /// The level of a call's rectangles from an index on, and the index of the first one that needs another. The level is null where it
    /// must be found out for each pixel.
    /// </summary>
    /// <param name="size">That of the camera's picture, in pixels.</param>
    public (int? Level, int End) Next(in DrawCall call, int from, in Matrix4x4 toClip, Vector2 size)
    {
        var end = call.FirstIndex + call.IndexCount;
        if (!call.IsQuads || call.Material is not { } material || !material.Texture.Exists() || material.Texture.Data.IsMask)
            return (null, end);
        var texels = new Vector2(material.Texture.Width, material.Texture.Height) * material.TexturePlace.Size;
        var level = MathF.Round(LevelAt(from, toClip, out var area));
        var isUnknown = float.IsNaN(level);
        var (next, areSmall) = (from, true);
        do
        {
            areSmall &= area < SmallArea;
            next += 6;
        }
        while (next < end && LevelAt(next, toClip, out area) is var other
            && (isUnknown ? float.IsNaN(other) : MathF.Abs(other - level) < Tolerance));
        if (!areSmall || next == end || area >= SmallArea) return (isUnknown ? null : (int)level, next);
        while (next < end && LevelAt(next, toClip, out area) is var _ && area < SmallArea) next += 6;
        return (null, next);

        float LevelAt(int index, in Matrix4x4 toClip, out float area) =>
            Math.Clamp(LevelOf(vertices.AsSpan(index / 6 * 4, 4), toClip, size / 2, texels, out area) + GlTextures.Sharpness, 0, 16);
    }

    /// <summary>No number when it needs several.</summary>
    private static float LevelOf(ReadOnlySpan<Vertex> corners, in Matrix4x4 toClip, Vector2 half, Vector2 texels, out float area)
    {
        area = float.PositiveInfinity;
        var (origin, up, right) = (Vector4.Transform(corners[0].Position, toClip), Vector4.Transform(corners[1].Position, toClip),
            Vector4.Transform(corners[3].Position, toClip));
        var (near, far) = (Math.Min(origin.W, Math.Min(up.W, right.W)), Math.Max(origin.W, Math.Max(up.W, right.W)));
        if (near <= 0 || far > near * MostDepth) return float.NaN;
        var (a, b) = ((Place(right) - Place(origin)) * half, (Place(up) - Place(origin)) * half);
        var (u, v) = ((corners[3].Uv - corners[0].Uv) * texels, (corners[1].Uv - corners[0].Uv) * texels);
        // Texels for each pixel to the right and up.
        var turn = a.X * b.Y - a.Y * b.X;
        var (across, along) = ((u * b.Y - v * a.Y) / turn, (v * a.X - u * b.X) / turn);
        area = MathF.Abs(turn);
        return MathF.Log2(MathF.Sqrt(Math.Max(across.LengthSquared(), along.LengthSquared())));

        static Vector2 Place(Vector4 point) => new Vector2(point.X, point.Y) / point.W;
    }
}
