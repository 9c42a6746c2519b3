using System;
using System.Collections.Generic;
using System.Linq;

namespace ONYR.Content.Art.Figures;

/// <summary>A piece of a figure: drawn in the coordinates of its joint, so that a rig can move it.</summary>
public sealed record FigurePart(string Name, Joint Joint, Action<Ink> Draw)
{
    public void DrawOn(Ink ink)
    {
        // Heads are drawn larger than they are shown.
        ink.Outline = Joint == Joint.Head ? 5.4f : 4;
        Draw(ink);
    }

    /// <summary>The part as a picture of its own; none for what somebody doesn't wear.</summary>
    public Cutout? Cut() => Cutout.Of(Name, DrawOn);
}

/// <summary>Puts a unit together from its parts.</summary>
public static class Figure
{
    /// <summary>The parts in drawing order, the rearmost first.</summary>
    public static IEnumerable<FigurePart> Parts(UnitLook look, Mood mood = Mood.Normal)
    {
        var d = look.Dress;
        var (upper, lower) = Limbs.Arms[look.Arms];
        var (thigh, shin) = Limbs.Legs[look.Legs];
        var (body, belt) = Torsos.All[look.Torso];
        var shoulder = Figures.Shoulders.All[look.Shoulders];
        var headgear = Headgear.All[look.Headgear];
        var armed = !look.Pose.EmptyHanded;
        var weapon = look.Pose.Aims ? look.Weapon with { Pull = 72 } : look.Weapon;
        var gloved = look.Arms == "glove";

        yield return new("cape", Joint.Torso, i => Capes.All[look.Cape](i, d));
        yield return new("back_hair", Joint.Head, i => Face(i, () =>
        {
            headgear.Back?.Invoke(i, d);
            look.BackHair.Draw(i, look.Hair.Shade(.3f));
        }));
        if (armed && look.Pose.WeaponBehind) yield return new("weapon", Joint.Weapon, i => Weapons.Draw(i, weapon));
        yield return new("far_arm", Joint.FarArm, i => upper(i, d));
        yield return new("far_foot", Joint.FarFoot, i => Limbs.Foot(i, d));
        yield return new("far_leg", Joint.FarLeg, i => thigh(i, d));
        yield return new("far_shin", Joint.FarShin, i => shin(i, d));
        yield return new("near_foot", Joint.NearFoot, i => Limbs.Foot(i, d));
        yield return new("near_leg", Joint.NearLeg, i => thigh(i, d));
        yield return new("near_shin", Joint.NearShin, i => shin(i, d));
        yield return new("torso", Joint.Torso, i => { Torsos.Neck(i, d); body(i, d); });
        yield return new("skirt", Joint.Hip, i => Skirts.All[look.Skirt](i, d));
        yield return new("belt", Joint.Torso, i => belt(i, d));
        if (armed && !look.Pose.WeaponBehind && look.Pose.WeaponInFarHand) yield return new("weapon", Joint.Weapon, i => Weapons.Draw(i, weapon));
        yield return new("far_hand", Joint.FarHand, i => Limbs.Hand(i, d, gloved));
        yield return new("far_forearm", Joint.FarForearm, i => lower(i, d));
        yield return new("far_shoulder", Joint.FarArm, i => shoulder(i, d));
        yield return new("head", Joint.Head, i => Face(i, () =>
        {
            Figures.Face.Draw(i, look.Face, mood, look.Fringe.Shape);
            look.Fringe.Draw(i, look.Hair);
            headgear.Front(i, d);
        }));
        yield return new("near_arm", Joint.NearArm, i => upper(i, d));
        if (armed && !look.Pose.WeaponBehind && !look.Pose.WeaponInFarHand) yield return new("weapon", Joint.Weapon, i => Weapons.Draw(i, weapon));
        yield return new("near_hand", Joint.NearHand, i => Limbs.Hand(i, d, gloved));
        yield return new("near_forearm", Joint.NearForearm, i => lower(i, d));
        yield return new("near_shoulder", Joint.NearArm, i => shoulder(i, d));
    }

    /// <summary>Draws a standing figure; the ground between its feet is the origin.</summary>
    public static void Draw(Ink ink, UnitLook look, Mood mood = Mood.Normal) => Draw(ink, look, mood, _ => true);

    private static void Draw(Ink ink, UnitLook look, Mood mood, Func<Joint, bool> visible) => ink.At(0, 0, () =>
    {
        // Small people have large heads.
        var rig = Rig.Posed(look.Pose, 1 / MathF.Sqrt(look.Height), look.Dress.Slender ? .86f : 1.06f);
        foreach (var part in Parts(look, mood).Where(part => visible(part.Joint)))
        {
            ink.Canvas.Save();
            ink.Canvas.Concat(rig[part.Joint]);
            part.DrawOn(ink);
            ink.Canvas.Restore();
        }
    }, scaleX: look.Height * look.Bulk, scaleY: look.Height);

    /// <summary>Head and shoulders, with the middle of the face at the origin and the head about 150 high.</summary>
    public static void DrawBust(Ink ink, UnitLook look, Mood mood = Mood.Normal) => ink.At(0, 0, () =>
    {
        var calm = look with { Pose = Poses.Plain, Height = 1 };
        var face = Rig.Posed(calm.Pose)[Joint.Head].MapPoint(0, -92);
        ink.At(-face.X, -face.Y, () => Draw(ink, calm, mood, joint => joint is Joint.Head or Joint.Torso or Joint.NearArm or Joint.FarArm));
    });

    /// <summary>Faces are drawn around their middle, but turn about the neck.</summary>
    private static void Face(Ink ink, Action draw) => ink.At(0, -92, draw);
}
