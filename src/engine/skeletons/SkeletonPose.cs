/*
 * Holds the moving state of one figure: the local position, turn and scale of each bone, what each
 * slot shows, and the drawing order. A new pose starts with Rest, then takes Apply once for each
 * playing track, then PlaceBones, and only then Draw, which reads the matrices that PlaceBones
 * left. Follow and Reach change the local values of bones and then place those bones and the ones
 * after them anew. The arrays are made once and run parallel to the lists of the SkeletonData.
 */
namespace ONYR.Engine;

/// <summary>Where the bones of one figure are and what its slots show at a moment. Posing allocates nothing.</summary>
public sealed class SkeletonPose
{
    /// <summary>
    /// At, Turn and Scale are relative to the parent; Place is worked out from them and is out of
    /// date until PlaceBones has run.
    /// </summary>
    private struct Bone
    {
        public Vector2 At;
        public float Turn;
        public Vector2 Scale;
        public Matrix3x2 Place;
    }

    private struct Slot
    {
        public Colour Colour;
        public SkeletonAttachment? Shows;
        public Timeline? Deform;
        public (int Key, float Way) DeformAt;
    }

    private readonly SkeletonData data;
    private readonly Bone[] bones;
    private readonly Slot[] slots;
    private readonly int[] order;
    private readonly float[] reachMix;
    private readonly float[] followMix;

    public SkeletonPose(SkeletonData data)
    {
        this.data = data;
        bones = new Bone[data.Bones.Count];
        slots = new Slot[data.Slots.Count];
        order = new int[slots.Length];
        reachMix = new float[data.Reaches.Count];
        followMix = new float[data.Follows.Count];
        Rest();
        PlaceBones();
    }

    /// <summary>A bone's transform to the figure's local space, in units of the drawing.</summary>
    public Matrix3x2 this[int bone] => bones[bone].Place;

    /// <summary>The materials of everything that the figure shows now.</summary>
    public IEnumerable<Material> Materials => order.Select(slot => slots[slot].Shows?.Material).OfType<Material>().Distinct();

    /// <summary>Resets all bones and slots to the rest pose.</summary>
    public void Rest()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            var rest = data.Bones[i];
            (bones[i].At, bones[i].Turn, bones[i].Scale) = (rest.At, rest.Turn, rest.Scale);
        }
        var shown = data.ShownAtRest;
        for (var i = 0; i < slots.Length; i++)
        {
            // A whole new slot also drops the deform that the last pose left.
            slots[i] = new Slot { Colour = data.Slots[i].Colour, Shows = shown[i] };
            order[i] = i;
        }
        for (var i = 0; i < reachMix.Length; i++) reachMix[i] = data.Reaches[i].Mix;
        for (var i = 0; i < followMix.Length; i++) followMix[i] = 1;
    }

    /// <summary>Moves what a motion moves to where it is at a time. Timelines of what this skeleton lacks do nothing.</summary>
    internal void Apply(MotionBinding motion, float time)
    {
        foreach (ref readonly var bound in motion.Lines.AsSpan())
        {
            var (line, target) = (bound.Line, bound.Target);
            // Before its first key a timeline changes nothing, so the rest pose or a lower track
            // shows through.
            if (target < 0 || time < line.Times[0]) continue;
            var at = line.At(time);
            switch (line.Kind)
            {
                // Moves and turns add up and scales multiply across tracks: a rest turn of 30 with
                // keys of 10 and 5 on two tracks gives 45. The other kinds replace, so the last
                // one applied wins.
                case TimelineKind.Translate: bones[target].At += new Vector2(line.Value(at, 0), line.Value(at, 1)); break;
                case TimelineKind.Rotate: bones[target].Turn += line.Value(at, 0); break;
                case TimelineKind.Scale: bones[target].Scale *= new Vector2(line.Value(at, 0), line.Value(at, 1)); break;
                case TimelineKind.Attachment: slots[target].Shows = bound.Shows[at.Key]; break;
                case TimelineKind.Colour:
                    slots[target].Colour = new(line.Value(at, 0), line.Value(at, 1), line.Value(at, 2), line.Value(at, 3));
                    break;
                case TimelineKind.DrawOrder: bound.Orders[at.Key].CopyTo(order, 0); break;
                // A deform holds offsets for the points of one attachment, so it is taken only if
                // the slot shows that one at this moment. A change of the slot's attachment
                // therefore has to be applied before it.
                case TimelineKind.Deform when bound.Shows[0] == slots[target].Shows:
                    (slots[target].Deform, slots[target].DeformAt) = (line, at);
                    break;
                case TimelineKind.Reach: reachMix[target] = line.Value(at, 0); break;
                case TimelineKind.Follow: followMix[target] = line.Value(at, 0); break;
            }
        }
    }

    /// <summary>Works out the places of all bones, with what reaches and follows.</summary>
    internal void PlaceBones()
    {
        // Constraints read finished matrices, so all bones are placed first. Reaches come last and
        // thus aim at targets that follows have already moved.
        PlaceBones(0);
        for (var i = 0; i < data.Follows.Count; i++) Follow(data.Follows[i], followMix[i]);
        for (var i = 0; i < data.Reaches.Count; i++) Reach(data.Reaches[i], reachMix[i]);
    }

    private void PlaceBones(int first)
    {
        for (var i = first; i < bones.Length; i++)
        {
            ref var bone = ref bones[i];
            var (sin, cos) = MathF.SinCos(Maths.Radians(bone.Turn));
            bone.Place = new Matrix3x2(cos * bone.Scale.X, sin * bone.Scale.X, -sin * bone.Scale.Y, cos * bone.Scale.Y,
                bone.At.X, bone.At.Y);
            var parent = data.Bones[i].Parent;
            // Parents stand before their children, so the parent's Place is ready and one forward
            // pass is enough. The bone's own matrix stays on the left, because its transform
            // applies first.
            if (parent >= 0) bone.Place *= bones[parent].Place;
        }
    }

    private void Follow(FollowData follow, float mix)
    {
        if (mix <= 0) return;
        var parent = data.Bones[follow.Bone].Parent;
        var above = parent < 0 ? Matrix3x2.Identity : bones[parent].Place;
        // A parent scaled to zero has no inverse; the bone then keeps its pose.
        if (!Matrix3x2.Invert(above, out var toParent)) return;
        var wanted = bones[follow.Target].Place * toParent;
        ref var bone = ref bones[follow.Bone];
        bone.At += (wanted.Translation - bone.At) * follow.MoveMix * mix;
        bone.Turn += Shortest(Maths.Degrees(MathF.Atan2(wanted.M12, wanted.M11)) - bone.Turn) * follow.TurnMix * mix;
        PlaceBones(follow.Bone);
    }

    /// <summary>Solves the triangle of upper bone, lower bone and target.</summary>
    private void Reach(ReachData reach, float mix)
    {
        if (mix <= 0) return;
        var parent = data.Bones[reach.Upper].Parent;
        var above = parent < 0 ? Matrix3x2.Identity : bones[parent].Place;
        if (!Matrix3x2.Invert(above, out var toParent)) return;
        ref var upper = ref bones[reach.Upper];
        ref var lower = ref bones[reach.Lower];
        var way = Vector2.Transform(bones[reach.Target].Place.Translation, toParent) - upper.At;
        var (thigh, shin) = (lower.At * upper.Scale, reach.Tip * lower.Scale * upper.Scale);
        var (a, b) = (thigh.Length(), shin.Length());
        if (a < 2e-3f || b < 2e-3f) return;
        // Keeps the triangle solvable: with lengths 3 and 4 the distance stays between 1.001 and
        // 6.999, so a target too far away gives an almost straight limb.
        var distance = Math.Clamp(way.Length(), MathF.Abs(a - b) + 1e-3f, a + b - 1e-3f);
        var bend = reach.BendsForward ? 1 : -1;
        // By the law of cosines, lengths 3 and 4 at distance 5 give (25 - 9 - 16) / 24 = 0, a bend
        // of 90 degrees. With a forward bend, toKnee then lies atan2(4, 3), about 53 degrees, back
        // from the line to the target.
        var knee = bend * MathF.Acos(Math.Clamp((distance * distance - a * a - b * b) / (2 * a * b), -1, 1));
        var toKnee = MathF.Atan2(way.Y, way.X) - MathF.Atan2(b * MathF.Sin(knee), a + b * MathF.Cos(knee));
        upper.Turn += Shortest(Maths.Degrees(toKnee - Angle(thigh)) - upper.Turn) * mix;
        lower.Turn += Shortest(Maths.Degrees(knee + Angle(thigh) - Angle(shin)) - lower.Turn) * mix;
        PlaceBones(reach.Upper);

        static float Angle(Vector2 v) => MathF.Atan2(v.Y, v.X);
    }

    /// <summary>
    /// Picks the short way round: a difference of -340 degrees becomes -160, wraps to 200 and ends
    /// as 20.
    /// </summary>
    private static float Shortest(float degrees) => Maths.Turn(degrees + 180) - 180;

    /// <param name="shader">Draws all parts in place of the one that their materials have.</param>
    internal void Draw(Geometry geometry, Colour tint, string? shader = null, bool isFrontFirst = false)
    {
        for (var i = 0; i < order.Length; i++)
        {
            var index = order[isFrontFirst ? order.Length - 1 - i : i];
            ref var slot = ref slots[index];
            if (slot.Shows is not { } shown) continue;
            var colour = slot.Colour * shown.Colour * tint;
            if (colour.A <= 0) continue;
            geometry.Use(shader is not null && shown.Material.Texture is Texture texture ? texture.With(shader) : shown.Material);
            var packed = colour.Packed;
            var corners = shown.Triangles is null ? geometry.AddQuad() : geometry.AddMesh(shown.Points.Length, shown.Triangles);
            for (var j = 0; j < corners.Length; j++)
                corners[j] = new(new Vector3(Point(shown, j, data.Slots[index].Bone, slot.Deform, slot.DeformAt) * data.Scale, 0),
                    shown.Uvs[j], packed);
        }
    }

    private Vector2 Point(SkeletonAttachment shown, int index, int bone, Timeline? deform, (int Key, float Way) at)
    {
        // Deform values come in pairs: a size of 8 covers points 0 to 3, and later points get no
        // offset.
        var moved = deform is not null && index * 2 + 1 < deform.Size
            ? new Vector2(deform.Value(at, index * 2), deform.Value(at, index * 2 + 1)) : Vector2.Zero;
        if (shown.Weights is null) return Vector2.Transform(shown.Points[index] + moved, bones[bone].Place);
        var sum = Vector2.Zero;
        // The sum is not normalised, so the weights have to add up to 1 for the point to stay
        // between its places: (0, 0) and (4, 0) with 0.25 and 0.75 give (3, 0).
        foreach (var weight in shown.Weights[index]) sum += Vector2.Transform(weight.At + moved, bones[weight.Bone].Place) * weight.Weight;
        return sum;
    }
}
