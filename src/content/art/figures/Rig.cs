using System;
using System.Collections.Generic;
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

/// <summary>Where the joints of a standing figure lie, in units of which a figure is about 600 high. y points down, the ground is 0.</summary>
public sealed record Rig
{
    public const float Arm = 74, Forearm = 70, Leg = 128, Shin = 124;

    private readonly Dictionary<Joint, SKMatrix> joints = [];

    /// <summary>Size of the head beside the body: 1 for pictures, more for the small figures of a fight.</summary>
    public float HeadSize { get; init; } = 1;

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

    /// <summary>Puts every joint where the pose wants it. Hands and feet are given, elbows and knees follow.</summary>
    public static Rig Posed(Pose pose, float headSize = 1, float shoulders = 1)
    {
        var rig = new Rig { HeadSize = headSize };
        var j = rig.joints;
        j[Joint.Hip] = At(SKMatrix.Identity, pose.Hip.X, pose.Hip.Y, 0);
        j[Joint.Torso] = At(j[Joint.Hip], 0, -6, pose.Lean);
        j[Joint.Head] = At(j[Joint.Torso], 5, -152, pose.Nod - pose.Lean * .6f).PreConcat(SKMatrix.CreateScale(.66f * headSize, .66f * headSize));
        rig.Limb(j[Joint.Torso], -46 * shoulders, -126, pose.NearHand, pose.NearElbow, Arm, Forearm, Joint.NearArm, pose.NearGrip);
        rig.Limb(j[Joint.Torso], 44 * shoulders, -124, pose.FarHand, pose.FarElbow, Arm, Forearm, Joint.FarArm, pose.FarGrip);
        rig.Limb(j[Joint.Hip], -22, 4, pose.NearFoot, -1, Leg, Shin, Joint.NearLeg, 0);
        rig.Limb(j[Joint.Hip], 20, 2, pose.FarFoot, -1, Leg, Shin, Joint.FarLeg, 0);
        var hand = j[pose.WeaponInFarHand ? Joint.FarHand : Joint.NearHand].MapPoint(0, 9);
        j[Joint.Weapon] = At(SKMatrix.Identity, hand.X, hand.Y, pose.WeaponAngle).PreConcat(SKMatrix.CreateTranslation(0, pose.Slide));
        return rig;
    }

    /// <summary>Two bones that reach from a root to an end, bent to one side; and the hand or foot beyond.</summary>
    private void Limb(SKMatrix parent, float x, float y, SKPoint end, float side, float upper, float lower, Joint first, float turn)
    {
        var root = parent.MapPoint(x, y);
        var (dx, dy) = (end.X - root.X, end.Y - root.Y);
        var reach = Math.Clamp(MathF.Sqrt(dx * dx + dy * dy), MathF.Abs(upper - lower) + 1, upper + lower - .5f);
        var along = MathF.Atan2(-dx, dy);
        var a = side * MathF.Acos((upper * upper + reach * reach - lower * lower) / (2 * upper * reach));
        var b = side * MathF.Acos((lower * lower + reach * reach - upper * upper) / (2 * lower * reach));
        var (upperAngle, lowerAngle) = (Degrees(along + a), Degrees(along - b));
        joints[first] = At(SKMatrix.Identity, root.X, root.Y, upperAngle);
        joints[first + 1] = At(joints[first], 0, upper, lowerAngle - upperAngle);
        joints[first + 2] = At(joints[first + 1], 0, lower, first >= Joint.NearLeg ? -lowerAngle : turn);
    }

    private static SKMatrix At(SKMatrix parent, float x, float y, float angle)
        => parent.PreConcat(SKMatrix.CreateTranslation(x, y)).PreConcat(SKMatrix.CreateRotationDegrees(angle));

    private static float Degrees(float radians) => radians * 180 / MathF.PI;
}
