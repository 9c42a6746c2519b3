using System.Numerics;
using ONYR.Engine;
using static ONYR.Content.Skeletons.HumanBones;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>A body at a moment as a view draws it: the places of its bones, which side of it is seen, and what lies before what.</summary>
public sealed class PuppetFrame
{
    /// <summary>From here on a hand counts as before or behind the trunk.</summary>
    private const float Clear = 12;

    public Dictionary<string, BonePlace> Bones { get; } = [];

    /// <summary>Whether it looks away from the viewer.</summary>
    public bool IsBack { get; }

    /// <summary>The slots from the rearmost on.</summary>
    public string[] Order { get; }

    /// <summary>The part of the weapon that leaves a trail.</summary>
    public (Vector2 From, Vector2 To) Edge { get; }

    public PuppetFrame(PuppetMotion motion, View view, float time)
    {
        var body = new PuppetBody(motion, time);
        var turn = motion["turn", time].X;
        Vector3 Seen(Vector3 point) => view.Project(point, turn);

        var forward = Seen(Vector3.UnitX);
        IsBack = forward.Z < 0;
        // Drawings of the front look to the right, those of the back to the left.
        var flip = forward.X < 0 == IsBack ? 1f : -1f;
        var (hip, neck, chest) = (Seen(body.Hip), Seen(body.Neck), Seen(body.Chest));
        var trunk = BonePlace.Standing(new(hip.X, hip.Y), (neck - hip) / NeckHeight, 0.8f, flip);
        Bones["torso"] = trunk;
        var side = Seen(Vector3.UnitZ);
        var nod = motion["nod", time].X * forward.X + motion["tilt", time].X * side.X;
        var upright = BonePlace.Standing(default, Seen(body.Up), 0, flip).Turn;
        // A head stays upright as long as it can.
        var lean = Maths.Turn(trunk.Turn - upright + 180) - 180;
        Bones["hip"] = trunk with { Turn = upright + lean * 0.4f, Scale = new(flip, 1) };
        Bones["head"] = new(new Vector2(neck.X, neck.Y) + new Vector2(4 * flip, 0), upright + lean * 0.35f - nod, new(flip, 1));

        var limbs = Array.ConvertAll(body.Limbs, limb => (Root: Seen(limb.Root), Joint: Seen(limb.Joint), End: Seen(limb.End)));
        string[] names = ["near_arm near_forearm near_hand", "far_arm far_forearm far_hand", "near_leg near_shin near_foot",
            "far_leg far_shin far_foot"];
        for (var i = 0; i < limbs.Length; i++)
        {
            var (root, joint, end) = limbs[i];
            // Shoulders and hips are drawn level.
            root.Y = (root.Y + (i < 2 ? chest.Y : hip.Y - 2) * 2) / 3;
            var parts = names[i].Split(' ');
            Bones[parts[0]] = BonePlace.Hanging(root, joint, i < 2 ? UpperArm : Thigh, flip);
            Bones[parts[1]] = BonePlace.Hanging(joint, end, i < 2 ? Forearm : Shin, flip);
            var heel = i < 2 ? 0 : motion[i == 2 ? "heel" : "other_heel", time].X;
            var ending = i < 2 ? Bones[parts[1]].Turn : upright - heel * MathF.Sign(forward.X);
            Bones[parts[2]] = new(new(end.X, end.Y), ending, new(flip, 1));
        }

        var (grip, aim) = (Seen(body.Grip), Seen(body.Aim));
        // Weapons are drawn for those who look to the right.
        Bones["weapon"] = BonePlace.Standing(new(grip.X, grip.Y), aim, 0.45f, forward.X < 0 ? -1 : 1);
        Edge = (Bones["weapon"].FromHere(new(0, motion.Edge.From)), Bones["weapon"].FromHere(new(0, motion.Edge.To)));
        Order = Sorted(motion.IsLeftHanded, limbs[0].End.Z - chest.Z, limbs[1].End.Z - chest.Z, (grip + aim * 90).Z - chest.Z);
    }

    /// <summary>By how far the hands and the weapon are before the trunk.</summary>
    private string[] Sorted(bool isLeftHanded, float near, float far, float weapon)
    {
        const string legs = "far_foot far_leg far_shin near_foot near_leg near_shin torso skirt belt";
        var (behind, held) = weapon < -Clear * 2 ? ("weapon", "") : ("", "weapon");
        var nearArm = $"near_arm {(isLeftHanded ? "" : held)} near_hand near_forearm near_shoulder";
        var farHand = $"{(isLeftHanded ? held : "")} far_hand far_forearm far_shoulder";
        var (isNearBehind, isFarBehind) = IsBack ? (near < 0, far < Clear) : (near < -Clear * 3, far < -Clear);
        string If(bool holds, string parts) => holds ? parts : "";
        var order = IsBack
            ? $"{behind} {If(isFarBehind, "far_arm " + farHand)} {If(isNearBehind, nearArm)} {legs} cape "
                + $"{If(!isFarBehind, "far_arm " + farHand)} {If(!isNearBehind, nearArm)} head back_hair headgear trail"
            : $"headgear cape back_hair {behind} {If(isNearBehind, nearArm)} far_arm {If(isFarBehind, farHand)} {legs} "
                + $"{If(!isFarBehind, farHand)} head {If(!isNearBehind, nearArm)} trail";
        return order.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }
}
