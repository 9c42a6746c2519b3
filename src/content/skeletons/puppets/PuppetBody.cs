using System.Numerics;
using ONYR.Engine;
using static ONYR.Content.Skeletons.HumanBones;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>Where the joints of a body are at a moment: [forward, up, to the side of the weapon] from the ground below it.</summary>
public sealed class PuppetBody
{
    private const float HalfShoulders = 56, HalfHips = 27, Ankle = 9;

    public Vector3 Hip { get; }
    public Vector3 Chest { get; }
    public Vector3 Neck { get; }

    /// <summary>Root, middle joint and end: the arm with the weapon, the other one, and the legs likewise.</summary>
    public (Vector3 Root, Vector3 Joint, Vector3 End)[] Limbs { get; } = new (Vector3, Vector3, Vector3)[4];

    /// <summary>The way up of the whole body, however it leans.</summary>
    public Vector3 Up { get; }

    /// <summary>The hand's place on the weapon, and where that points.</summary>
    public Vector3 Grip { get; }
    public Vector3 Aim { get; }

    public PuppetBody(PuppetMotion motion, float time)
    {
        Vector3 At(string channel) => motion[channel, time];
        float Angle(string channel) => Maths.Radians(At(channel).X);

        var roll = Matrix4x4.CreateRotationZ(-Angle("roll"));
        Vector3 Rolled(Vector3 way) => Vector3.Transform(way, roll);
        Hip = new Vector3(0, HipHeight, 0) + At("hip");
        var (lean, bend, twist) = (Angle("lean"), Angle("bend"), Angle("twist"));
        var up = Maths.Normalized(new Vector3(MathF.Sin(lean), MathF.Cos(lean) * MathF.Cos(bend), MathF.Sin(bend)));
        var side = Maths.Normalized(Vector3.UnitZ - up * up.Z);
        var forward = Vector3.Cross(up, side);
        (side, forward) = (side * MathF.Cos(twist) + forward * MathF.Sin(twist), forward * MathF.Cos(twist) - side * MathF.Sin(twist));
        (up, side, forward) = (Rolled(up), Rolled(side), Rolled(forward));
        Up = Rolled(Vector3.UnitY);
        (Chest, Neck) = (Hip + up * ShoulderHeight, Hip + up * NeckHeight);
        Vector3 FromChest(Vector3 point) => forward * point.X + up * point.Y + side * point.Z;

        Aim = Maths.Normalized(Rolled(At("aim")));
        var (near, other) = (Chest + FromChest(At("hand")), Chest + FromChest(At("other")));
        var (first, second) = motion.IsLeftHanded ? (1, 0) : (0, 1);
        Arm(first);
        Grip = Limbs[first].End + Maths.Normalized(Limbs[first].End - Limbs[first].Joint) * 9 - Aim * At("slide").X;
        var grip = At("grip");
        var held = Grip + Aim * grip.X;
        if (second == 1) other += (held - other) * grip.Y;
        else near += (held - near) * grip.Y;
        Arm(second);

        var hips = Vector3.UnitZ * MathF.Cos(twist * 0.3f) + Vector3.UnitX * MathF.Sin(twist * 0.3f);
        Leg(2, 1, At("foot"));
        Leg(3, -1, At("other_foot"));

        void Arm(int limb)
        {
            var elbow = At(limb == 0 ? "elbow" : "other_elbow");
            Limbs[limb] = Bent(Chest + side * (limb == 0 ? HalfShoulders : -HalfShoulders), limb == 0 ? near : other, UpperArm, Forearm,
                FromChest(elbow));
        }

        void Leg(int limb, int sign, Vector3 step)
        {
            var root = Hip + Rolled(hips * (sign * HalfHips) - Vector3.UnitY * 2);
            var foot = Hip + Rolled(new Vector3(0, Ankle, sign * HalfHips) + step - Hip);
            Limbs[limb] = Bent(root, foot, Thigh, Shin, Rolled(new(1, 0, sign * 0.25f)));
        }
    }

    /// <summary>Two bones that reach from a root to an end, bent towards a direction. What lies too far away is reached for.</summary>
    private static (Vector3, Vector3, Vector3) Bent(Vector3 root, Vector3 end, float upper, float lower, Vector3 bend)
    {
        var way = end - root;
        var reach = Math.Clamp(way.Length(), MathF.Abs(upper - lower) + 4, upper + lower - 0.5f);
        var along = Maths.Normalized(way);
        var across = Maths.Normalized(bend - along * Vector3.Dot(bend, along));
        var cos = (upper * upper + reach * reach - lower * lower) / (2 * upper * reach);
        return (root, root + along * (upper * cos) + across * (upper * MathF.Sqrt(Math.Max(0, 1 - cos * cos))), root + along * reach);
    }
}
