using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>The joints of a figure. A part hangs on one of them and is drawn in its coordinates.</summary>
public enum Joint
{
    Hip, Torso, Head,
    NearArm, NearForearm, NearHand, FarArm, FarForearm, FarHand,
    NearLeg, NearShin, NearFoot, FarLeg, FarShin, FarFoot,
    Weapon,
}

/// <summary>Where the joints of a figure lie, in units of which a figure is about 600 high. y points down, the ground is 0.</summary>
public sealed class Rig
{
    /// <summary>Lengths of the drawings of limbs.</summary>
    public const float Arm = 74, Forearm = 70, Leg = 128, Shin = 124;

    private const float Sole = 16, Palm = 12, LanceButt = 232;

    private readonly Dictionary<Joint, SKMatrix> joints = [];
    private readonly Physique build;
    private readonly string pose;

    public Rig(Pose pose, Physique build)
    {
        (this.pose, this.build) = (pose.Name, build);
        var hip = At(SKMatrix.Identity, 0, 0, 0);
        var torso = At(hip, 0, -6, pose.Spine.Trunk);
        (joints[Joint.Hip], joints[Joint.Torso]) = (hip, torso);
        joints[Joint.Head] = At(torso, 4, -160 * build.Trunk, pose.Spine.Head - pose.Spine.Trunk);
        var pelvis = At(hip, 0, 0, pose.Spine.Hips);
        Limb(Joint.NearArm, torso.MapPoint(4 - build.Shoulder, -124 * build.Trunk), pose.Near);
        Limb(Joint.FarArm, torso.MapPoint(build.Shoulder - 6, -124 * build.Trunk), pose.Far);
        Limb(Joint.NearLeg, pelvis.MapPoint(-build.Hips * .44f, 4), pose.NearLeg);
        Limb(Joint.FarLeg, pelvis.MapPoint(build.Hips * .42f, 2), pose.FarLeg);
        if (pose.Meeting is var (past, up))
        {
            Reach(Joint.NearArm, torso.MapPoint(build.Shoulder * past, -up * build.Trunk));
            Reach(Joint.FarArm, torso.MapPoint(-build.Shoulder * past, -up * build.Trunk));
        }
        TakeWeapon(pose);

        // The figure stands on its lower foot, about halfway between its feet and its hip.
        var (near, far) = (Place(Joint.NearFoot), Place(Joint.FarFoot));
        var ground = SKMatrix.CreateTranslation(-(near.X + far.X) / 4, -MathF.Max(near.Y, far.Y) - Sole - pose.Lift);
        foreach (var joint in Enum.GetValues<Joint>()) joints[joint] = joints[joint].PostConcat(ground);
        if (pose.IsPlanted) joints[Joint.Weapon] = At(joints[Joint.Weapon], 0, -Place(Joint.Weapon).Y - LanceButt * build.Lance, 0);
    }

    public SKMatrix this[Joint joint] => joints[joint];

    /// <summary>The joint that moves another one; none moves the hip.</summary>
    public static Joint? Parent(Joint joint) => joint switch
    {
        Joint.Hip => null,
        Joint.Torso or Joint.NearLeg or Joint.FarLeg => Joint.Hip,
        Joint.Head or Joint.NearArm or Joint.FarArm => Joint.Torso,
        Joint.Weapon => Joint.NearHand,
        _ => joint - 1,
    };

    public SKPoint Place(Joint joint) => new(joints[joint].TransX, joints[joint].TransY);

    /// <summary>A direction of the picture as a joint's drawing has it.</summary>
    public SKPoint Turned(Joint joint, SKPoint direction) => joints[joint].Invert().MapVector(direction);

    /// <summary>The middle of a hand.</summary>
    public SKPoint Grasp(Joint hand) => joints[hand].MapPoint(0, Palm * build.Girth);

    private void Limb(Joint first, SKPoint root, (float Upper, float Lower) angles)
    {
        var isLeg = first >= Joint.NearLeg;
        var (upper, lower) = isLeg ? (Leg * build.Legs, Shin * build.Legs) : (Arm * build.Arms, Forearm * build.Arms);
        joints[first] = At(SKMatrix.Identity, root.X, root.Y, -angles.Upper);
        joints[first + 1] = At(joints[first], 0, upper, angles.Upper - angles.Lower);
        // A foot lies flat unless its shin is far from upright.
        joints[first + 2] = At(joints[first + 1], 0, lower, isLeg ? Math.Clamp(angles.Lower, -32, 32) : 0);
    }

    private void TakeWeapon(Pose pose)
    {
        var hand = Grasp(pose.InFarHand ? Joint.FarHand : Joint.NearHand);
        var arrow = hand - Grasp(Joint.NearHand);
        var held = At(SKMatrix.Identity, hand.X, hand.Y, pose.Aims ? Degrees(MathF.Atan2(arrow.Y, arrow.X)) : pose.Weapon ?? 0);
        joints[Joint.Weapon] = At(held, 0, pose.Slide, 0);
        if (pose.Grip is { } grip) Reach(pose.InFarHand ? Joint.NearArm : Joint.FarArm, held.MapPoint(0, -grip));
    }

    /// <summary>Bends an arm so that its hand arrives; the elbow points away from the body or down.</summary>
    private void Reach(Joint arm, SKPoint end)
    {
        var (upper, lower, way) = (Arm * build.Arms, Forearm * build.Arms + Palm * build.Girth, end - Place(arm));
        if (way.Length > upper + lower + 1) throw new ArgumentException($"In the pose {pose}, a {build.Name}'s hand closes on air");
        var reach = Math.Clamp(way.Length, MathF.Abs(upper - lower) + 1, upper + lower - .5f);
        var side = arm == Joint.NearArm || way.X > MathF.Abs(way.Y) * .6f ? -1 : 1;
        var along = Degrees(MathF.Atan2(way.X, way.Y));
        Limb(arm, Place(arm), (along + side * Corner(upper, lower), along - side * Corner(lower, upper)));

        float Corner(float beside, float opposite) =>
            Degrees(MathF.Acos((beside * beside + reach * reach - opposite * opposite) / (2 * beside * reach)));
    }

    private static SKMatrix At(SKMatrix parent, float x, float y, float angle)
        => parent.PreConcat(SKMatrix.CreateTranslation(x, y)).PreConcat(SKMatrix.CreateRotationDegrees(angle));

    private static float Degrees(float radians) => radians * 180 / MathF.PI;
}
