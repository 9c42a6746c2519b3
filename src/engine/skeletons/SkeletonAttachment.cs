namespace ONYR.Engine;

/// <summary>How much a point follows a bone, and where it lies from there.</summary>
public readonly record struct BoneWeight(int Bone, Vector2 At, float Weight);

/// <summary>A picture on a bone, or a mesh whose points may follow several bones.</summary>
public sealed class SkeletonAttachment
{
    public required Material Material { get; init; }

    /// <summary>Around the slot's bone. Unused where the points have weights.</summary>
    public required Vector2[] Points { get; init; }
    public required Vector2[] Uvs { get; init; }

    /// <summary>Null for an upright picture: its points are the corners from the bottom left on, clockwise.</summary>
    public int[]? Triangles { get; init; }
    public Colour Colour { get; init; } = Colour.White;

    /// <summary>One run of weights for each point.</summary>
    public BoneWeight[][]? Weights { get; init; }

    /// <summary>An upright picture of an atlas: its middle, turn and size around the bone.</summary>
    public static SkeletonAttachment Picture(Material material, Rect uv, Vector2 at, float turn, Vector2 size, Colour colour)
    {
        var place = Matrix3x2.CreateRotation(Maths.Radians(turn)) * Matrix3x2.CreateTranslation(at);
        var half = size / 2;
        return new()
        {
            Material = material,
            Points = [.. new[] { -half, new(-half.X, half.Y), half, new Vector2(half.X, -half.Y) }.Select(corner =>
                Vector2.Transform(corner, place))],
            Uvs = [new(uv.X, uv.Y), new(uv.X, uv.Top), new(uv.Right, uv.Top), new(uv.Right, uv.Y)],
            Colour = colour,
        };
    }
}
