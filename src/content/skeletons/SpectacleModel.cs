using System.Numerics;
using ONYR.Content.Art;
using ONYR.Content.Art.Figures;
using ONYR.Engine;
using SkiaSharp;

namespace ONYR.Content.Skeletons;

/// <summary>An expression as the figure shows it.</summary>
public sealed record FigureFace(string Name, Mood Mood, bool HasClosedEyes = false, Lips Lips = Lips.AsFelt);

/// <summary>
/// A large figure, in menus and stories: as its portrait stands, but with joints, a face that changes, and hair and cape that sway.
/// </summary>
public static class SpectacleModel
{
    private const float Density = 1.8f;

    /// <summary>For menus.</summary>
    public static readonly FigureFace[] Faces =
        [new("front", Mood.Normal), new("closed", Mood.Normal, HasClosedEyes: true), new("happy", Mood.Delight), new("talk", Mood.Talk)];

    /// <summary>For stories: each expression with the mouth shut and open. The first one is that of the start.</summary>
    public static readonly FigureFace[] Expressions =
    [
        new("front", Mood.Normal), new("front_open", Mood.Talk), new("closed", Mood.Normal, HasClosedEyes: true),
        new("smile", Mood.Delight, Lips: Lips.Closed), new("smile_open", Mood.Delight),
        new("angry", Mood.Anger), new("angry_open", Mood.Anger, Lips: Lips.Open),
        new("sad", Mood.Sorrow), new("sad_open", Mood.Sorrow, Lips: Lips.Open), new("sad_closed", Mood.Sorrow, HasClosedEyes: true),
    ];

    /// <summary>What hangs below a joint and bends: where it begins, and how far apart its bones are.</summary>
    private static readonly (string Name, Joint Joint, float Top, float Step)[] swaying =
        [("hair", Joint.Head, 60, 80), ("cape", Joint.Torso, 120, 100)];

    public static (SkeletonSource Skeleton, IReadOnlyList<Picture> Pictures) Make(UnitLook look, IReadOnlyList<SkeletonMotion> motions,
        IReadOnlyList<FigureFace> faces)
    {
        var rig = new Rig(look.Pose, look.Dress.Build);
        var joints = Enum.GetValues<Joint>();
        var bones = new List<BoneData> { new("root", -1, Vector2.Zero, 0, new(SizeOf(look))) };
        foreach (var joint in joints) bones.Add(Bone(rig, joint, Holder(joint, look.Pose)));
        foreach (var (name, joint, top, step) in swaying)
        {
            bones.Add(new(name, Index(joint), new(0, top), 0, Vector2.One));
            bones.Add(new(name + "_tip", bones.Count - 1, new(0, -step), 0, Vector2.One));
        }
        // An aura is drawn around the hip, but stays where it is when the figure moves.
        bones.Add(Bone(rig, Joint.Hip, null) with { Name = "aura" });
        var cutter = new PartCutter(bones, Density);
        var slots = new List<SlotData>();
        foreach (var part in Figure.Parts(look))
        {
            var bone = part.Name == "aura" ? bones.Count - 1 : Index(part.Joint);
            slots.Add(new(part.Name, bone, "front", Colour.White));
            if (part.Name == "head")
                foreach (var (face, mood, closed, lips) in faces)
                    cutter.Add(part.Name, bone, face,
                        Figure.Parts(look with { Face = look.Face with { HasClosedEyes = closed, Lips = lips } }, mood)
                            .First(head => head.Name == "head").DrawOn);
            else cutter.Add(part.Name, bone, "front", part.DrawOn, null,
                part.Name switch { "back_hair" => Sway(bones, bone, 0), "cape" => Sway(bones, bone, 1), _ => null });
        }
        var shin = Rig.Shin * look.Dress.Build.Legs;
        var reaches = new List<ReachData> { Limb(Joint.NearLeg, Joint.NearFoot, shin), Limb(Joint.FarLeg, Joint.FarFoot, shin) };
        if (GripOfOtherHand(rig, look.Pose) is var (arm, grip))
        {
            bones.Add(new("grip", Index(Joint.Weapon), grip, 0, Vector2.One));
            reaches.Add(Limb(arm, null, Rig.Forearm * look.Dress.Build.Arms));
        }
        return (new() { Bones = bones, Slots = slots, Pictures = cutter.Shown, Motions = motions, Reaches = reaches }, cutter.Pictures);

        // Bends as the limb does at rest, towards the end joint or the last bone.
        ReachData Limb(Joint upper, Joint? end, float length) =>
            new(NameOf(upper), Index(upper), Index(upper) + 1, end is { } joint ? Index(joint) : bones.Count - 1,
            new(0, -length), 1, bones[Index(upper) + 1].Turn > 0);
    }

    /// <summary>
    /// In menus those with great weapons and auras stand a little further back, so that screens have room for them. In stories, where
    /// all stand at ease, nobody does.
    /// </summary>
    private static float SizeOf(UnitLook look) => Cutout.Covered(ink => Figure.Draw(ink, look)) is { } area && look.Pose != look.Ease
        ? Math.Clamp(MathF.Min(620f / -area.Top, 250f / Math.Max(-area.Left, area.Right)), .84f, 1)
        : 1;

    private static int Index(Joint joint) => (int)joint + 1;

    /// <summary>
    /// What moves a joint. Feet stand on the ground, whatever the body does, and the weapon lies in the hand that holds it.
    /// </summary>
    private static Joint? Holder(Joint joint, Pose pose) => joint switch
    {
        Joint.NearFoot or Joint.FarFoot => null,
        Joint.Weapon when pose.InFarHand => Joint.FarHand,
        _ => Rig.Parent(joint),
    };

    /// <summary>The arm whose hand lies on the weapon that the other hand holds, and where it does; none when one hand is enough.</summary>
    private static (Joint Arm, Vector2 Grip)? GripOfOtherHand(Rig rig, Pose pose)
    {
        var (arm, hand) = pose.InFarHand ? (Joint.NearArm, Joint.NearHand) : (Joint.FarArm, Joint.FarHand);
        var grip = rig[Joint.Weapon].Invert().MapPoint(rig[hand].MapPoint(0, 0));
        return pose.Grip != null || pose.Aims ? (arm, new(grip.X, -grip.Y)) : null;
    }

    private static BoneData Bone(Rig rig, Joint joint, Joint? holder)
    {
        var (at, turn) = Place(rig[joint]);
        if (holder is not { } above) return new(NameOf(joint), 0, at, turn, Vector2.One);
        var (from, before) = Place(rig[above]);
        var (sin, cos) = MathF.SinCos(Maths.Radians(-before));
        var way = at - from;
        return new(NameOf(joint), Index(above), new(cos * way.X - sin * way.Y, sin * way.X + cos * way.Y),
            MathF.IEEERemainder(turn - before, 360), Vector2.One);
    }

    /// <summary>With y upwards and degrees against the clock.</summary>
    private static (Vector2 At, float Turn) Place(SKMatrix place) =>
        (new(place.TransX, -place.TransY), -Maths.Degrees(MathF.Atan2(place.SkewY, place.ScaleX)));

    /// <summary>NearArm is "near_arm", as its drawing is called.</summary>
    private static string NameOf(Joint joint) => string.Concat(
        $"{joint}".Select((letter, i) => char.IsUpper(letter) ? $"{(i > 0 ? "_" : "")}{char.ToLowerInvariant(letter)}" : $"{letter}"));

    private static Weighing Sway(List<BoneData> bones, int holder, int which)
    {
        var (name, _, top, step) = swaying[which];
        var first = bones.FindIndex(bone => bone.Name == name);
        return point =>
        {
            var down = Math.Clamp((top - point.Y) / step, 0, 2);
            return down < 1 ? [(holder, 1 - down), (first, down)] : [(first, 2 - down), (first + 1, down - 1)];
        };
    }
}
