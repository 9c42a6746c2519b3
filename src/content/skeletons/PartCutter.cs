using System.Numerics;
using ONYR.Content.Art;
using ONYR.Engine;

namespace ONYR.Content.Skeletons;

/// <summary>Where a point of a picture goes: the bones that it follows and how much.</summary>
public delegate (int Bone, float Weight)[] Weighing(Vector2 point);

/// <summary>Cuts drawings into the pictures of an atlas, and says how the slots of a skeleton show them.</summary>
/// <param name="density">Pixels for each unit of the drawing.</param>
public sealed class PartCutter(IReadOnlyList<BoneData> bones, float density)
{
    /// <summary>From one row of a bent picture's mesh to the next. Its columns are twice as far apart.</summary>
    private const int CellSize = 36;

    private readonly Matrix3x2[] places = Places(bones);
    private readonly List<SkeletonPicture> shown = [];
    private readonly List<Picture> pictures = [];

    public IReadOnlyList<SkeletonPicture> Shown => shown;
    public IReadOnlyList<Picture> Pictures => pictures;

    /// <summary>Shows a drawing in a slot. Somebody may wear nothing there.</summary>
    /// <param name="stretch">Its size beside the drawing's.</param>
    /// <param name="weigh">For what bends: a point around the slot's bone to the bones that it follows.</param>
    /// <param name="length">For what bends: how long it is below the bone, beside the drawing.</param>
    public void Add(string slot, int bone, string name, Action<Ink> draw, Vector2? stretch = null, Weighing? weigh = null, float length = 1)
    {
        var scale = stretch ?? Vector2.One;
        void Draw(Ink ink) => ink.At(0, 0, () => draw(ink), 0, scale.X, scale.Y);
        if (Cutout.Covered(Draw) is not { } area) return;
        // Pictures are drawn at two pixels for each layout unit.
        var (k, sprite) = (density / 2, $"{slot}/{name}");
        var picture = new Picture(sprite, (int)MathF.Ceiling(area.Width * k), (int)MathF.Ceiling(area.Height * k), ink =>
            ink.At(-area.Left * k, -area.Top * k, () => Draw(ink), 0, k));
        pictures.Add(picture);
        var size = new Vector2(picture.Width, picture.Height) / k;
        var corner = new Vector2(area.Left, -area.Top - size.Y);
        shown.Add(new(slot, name, sprite, corner + size / 2, 0, size, weigh is null ? null : Mesh(corner, size, bone, weigh, length)));
    }

    /// <summary>Shows a picture on a mesh of its own.</summary>
    public void Add(string slot, Picture picture, SkeletonMesh mesh)
    {
        pictures.Add(picture);
        shown.Add(new(slot, picture.Name, picture.Name, Vector2.Zero, Mesh: mesh));
    }

    /// <summary>Shows a picture once more, as in a mirror if need be.</summary>
    public void Reuse(string slot, string name, string fromSlot, string fromName, bool isMirrored = false)
    {
        if (shown.Find(known => known.Slot == fromSlot && known.Name == fromName) is not { } other) return;
        var flip = new Vector2(isMirrored ? -1 : 1, 1);
        // Bones that pictures bend with hang straight below those of their slots.
        var mesh = other.Mesh is not { } bent ? null : bent with
        {
            Points = Array.ConvertAll(bent.Points, point => point * flip),
            Weights = Array.ConvertAll(bent.Weights!, weights =>
                Array.ConvertAll(weights, weight => weight with { At = weight.At * flip })),
        };
        shown.Add(other with { Slot = slot, Name = name, At = other.At * flip, Size = other.Size * flip, Mesh = mesh });
    }

    private SkeletonMesh Mesh(Vector2 corner, Vector2 size, int bone, Weighing weigh, float length)
    {
        var (columns, rows) = (Math.Clamp((int)size.X / (CellSize * 2), 2, 4), Math.Clamp((int)size.Y / CellSize, 3, 9));
        var uvs = (from row in Enumerable.Range(0, rows + 1)
                   from column in Enumerable.Range(0, columns + 1)
                   select new Vector2((float)column / columns, (float)row / rows)).ToArray();
        var points = Array.ConvertAll(uvs, uv => corner + uv * size);
        foreach (ref var point in points.AsSpan()) point.Y *= point.Y < 0 ? length : 1;
        var triangles = from row in Enumerable.Range(0, rows)
                        from column in Enumerable.Range(0, columns)
                        let first = row * (columns + 1) + column
                        from step in (int[])[0, columns + 1, columns + 2, 0, columns + 2, 1]
                        select first + step;
        return new(points, uvs, [.. triangles],
            Array.ConvertAll(points, point => Array.ConvertAll(weigh(point), weight => Bound(point, bone, weight.Bone, weight.Weight))));
    }

    private BoneWeight Bound(Vector2 point, int slotBone, int bone, float weight)
    {
        Matrix3x2.Invert(places[bone], out var toBone);
        return new(bone, Vector2.Transform(Vector2.Transform(point, places[slotBone]), toBone), weight);
    }

    private static Matrix3x2[] Places(IReadOnlyList<BoneData> bones)
    {
        var places = new Matrix3x2[bones.Count];
        for (var i = 0; i < places.Length; i++)
        {
            var (_, parent, at, turn, scale) = bones[i];
            places[i] = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(Maths.Radians(turn)) * Matrix3x2.CreateTranslation(at);
            if (parent >= 0) places[i] *= places[parent];
        }
        return places;
    }
}
