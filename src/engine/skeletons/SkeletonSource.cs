namespace ONYR.Engine;

/// <summary>A mesh as it is written: texture places within its sprite, and for each point the bones that it follows.</summary>
public sealed record SkeletonMesh(Vector2[] Points, Vector2[] Uvs, int[] Triangles, BoneWeight[][]? Weights);

/// <summary>An attachment whose picture is still the name of a sprite. Without a size it is as large as that one.</summary>
public sealed record SkeletonPicture(string Slot, string Name, string Sprite, Vector2 At, float Turn = 0, Vector2? Size = null,
    SkeletonMesh? Mesh = null)
{
    public Colour Colour { get; init; } = Colour.White;
}

/// <summary>
/// Everything that a file says about a skeleton. It may be shared and read on any thread; its pictures are found when it is bound to
/// atlases.
/// </summary>
public sealed class SkeletonSource
{
    /// <summary>World units of one unit of the drawing.</summary>
    public float Scale { get; init; } = 1;
    public IReadOnlyList<BoneData> Bones { get; init; } = [];
    public IReadOnlyList<SlotData> Slots { get; init; } = [];
    public IReadOnlyList<ReachData> Reaches { get; init; } = [];
    public IReadOnlyList<FollowData> Follows { get; init; } = [];
    public IReadOnlyList<SkeletonPicture> Pictures { get; init; } = [];
    public IReadOnlyList<SkeletonMotion> Motions { get; init; } = [];

    /// <summary>A skeleton whose pictures come from the first atlas that has them. What none has is left out.</summary>
    public SkeletonData Bind(IReadOnlyList<Atlas?> atlases) => Bind(atlases, this);

    /// <param name="origin">Lives as long as the skeleton.</param>
    internal SkeletonData Bind(IReadOnlyList<Atlas?> atlases, object origin)
    {
        var data = new SkeletonData(Bones, Slots, Reaches, Follows) { Scale = Scale, Atlases = atlases, Source = origin };
        foreach (var picture in Pictures)
            if (Find(picture.Sprite, atlases) is var (atlas, sprite))
                data.Attach(picture.Slot, picture.Name, Attachment(picture, atlas, sprite));
        data.Motions.AddRange(Motions);
        return data;
    }

    private static (Atlas, AtlasSprite)? Find(string name, IReadOnlyList<Atlas?> atlases)
    {
        foreach (var atlas in atlases)
            if (atlas.Exists() && atlas.Find(name) is { } sprite && atlas.Texture.Exists()) return (atlas, sprite);
        return null;
    }

    private static SkeletonAttachment Attachment(SkeletonPicture picture, Atlas atlas, AtlasSprite sprite)
    {
        var (material, within) = (atlas.FigureMaterial!, sprite.Within(atlas.Texture!));
        if (picture.Mesh is not { } mesh) return SkeletonAttachment.Picture(material, within, picture.At, picture.Turn, picture.Size
            ?? sprite.LayoutSize, picture.Colour);
        return new()
        {
            Material = material,
            Points = mesh.Points,
            Uvs = Array.ConvertAll(mesh.Uvs, uv => new Vector2(within.X + uv.X * within.Width, within.Y + uv.Y * within.Height)),
            Triangles = mesh.Triangles,
            Weights = mesh.Weights,
            Colour = picture.Colour,
        };
    }
}
