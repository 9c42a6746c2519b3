using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>Puts a unit together from its parts.</summary>
public static class Figure
{
    /// <summary>The scale of a head in a bust.</summary>
    private const float BustHead = .66f;

    /// <summary>The parts in drawing order, the rearmost first.</summary>
    public static IEnumerable<FigurePart> Parts(UnitLook look, Mood mood = Mood.Normal)
    {
        var (pose, build) = (look.Pose, look.Dress.Build);
        var rig = new Rig(pose, build);
        var dress = look.Dress with { NearLeg = Leg(Joint.NearLeg), FarLeg = Leg(Joint.FarLeg), Wind = pose.Wind };
        var (arm, forearm) = Sleeves.All[look.Arms];
        var (thigh, shin, foot) = Legwear.All[look.Legs];
        var (body, belt) = Torsos.All[look.Torso];
        var (shoulder, headgear) = (Shoulders.All[look.Shoulders], Headgear.All[look.Headgear]);
        var (trunk, arms, legs) =
            (new SKPoint(1, build.Trunk), new SKPoint(build.Girth, build.Arms), new SKPoint(build.Girth, build.Legs));
        var (head, ends) = (new SKPoint(pose.LooksBack ? -build.Head : build.Head, build.Head), (build.Girth + 1) / 2);
        var isArmed = pose.Weapon != null;
        // Of crossed arms, one hand lies on an arm and the other one under it.
        var isTucked = pose.Meeting is ( > 0, _);

        yield return Part("aura", Joint.Hip, new(1, 1), (i, d) => i.At(-rig.Place(Joint.Hip).X, -rig.Place(Joint.Hip).Y, () =>
        {
            if (look.IsAwakened) Auras.Ring(i, Palette.Attribute(look.Attribute));
            Auras.All[look.Aura](i, d);
        }));
        yield return Part("cape", Joint.Torso, trunk, Capes.All[look.Cape]);
        yield return Part("back_hair", Joint.Head, head with { X = build.Head }, (i, d) => i.At(0, -92, () =>
        {
            headgear.Back?.Invoke(i, d);
            look.BackHair.Draw(i, look.Hair.Shade(.25f));
        }));
        if (isArmed && pose.Behind) yield return Weapon();
        yield return Part("far_arm", Joint.FarArm, arms, arm);
        yield return Part("far_foot", Joint.FarFoot, new(ends, ends), foot);
        yield return Part("far_leg", Joint.FarLeg, legs, thigh);
        yield return Part("far_shin", Joint.FarShin, legs, shin);
        // A leg that is braced backwards turns its toes out.
        yield return Part("near_foot", Joint.NearFoot, new(pose.NearLeg is ( < -8, > -33) ? -ends : ends, ends), foot);
        yield return Part("near_leg", Joint.NearLeg, legs, thigh);
        yield return Part("near_shin", Joint.NearShin, legs, shin);
        yield return Part("torso", Joint.Torso, trunk, Torsos.Neck + body);
        yield return Part("skirt", Joint.Hip, new(1, 1), Skirts.All[look.Skirt]);
        yield return Part("belt", Joint.Torso, trunk, belt);
        yield return Part("far_shoulder", Joint.FarArm, new(ends, ends), shoulder);
        yield return Part("far_forearm", Joint.FarForearm, arms, forearm);
        if (isArmed && !pose.Behind && pose.InFarHand) yield return Weapon();
        yield return Part("head", Joint.Head, head, (i, _) => i.At(0, -92, () => DrawHead(i, look, mood)));
        if (isTucked) yield return FarHand();
        yield return Part("near_arm", Joint.NearArm, arms, arm);
        yield return Part("near_shoulder", Joint.NearArm, new(ends, ends), shoulder);
        yield return Part("near_forearm", Joint.NearForearm, arms, forearm);
        if (isArmed && !pose.Behind && !pose.InFarHand) yield return Weapon();
        if (!isTucked) yield return FarHand();
        yield return Hand("near_hand", Joint.NearHand, !pose.InFarHand, ends);

        Curve Leg(Joint thigh) => new(FromHip(thigh), FromHip(thigh + 1), FromHip(thigh + 2));

        SKPoint FromHip(Joint joint) => rig.Place(joint) - rig.Place(Joint.Hip);

        FigurePart Part(string name, Joint joint, SKPoint size, Action<Ink, Dress> draw)
        {
            // The wind carries the near sleeve backwards; the far one swings clear of the body.
            var down = rig.Turned(joint, joint == Joint.FarForearm ? new(.16f, .98f) : new(-.2f - pose.Wind * .4f, .94f));
            return new(name, joint, size, rig.Turned(joint, FigurePart.Sun), ink => draw(ink, dress with { Down = down }));
        }

        FigurePart FarHand() => Hand("far_hand", Joint.FarHand, pose.InFarHand, -ends);

        FigurePart Hand(string name, Joint joint, bool holds, float width) => Part(name, joint, new(width, ends), (i, d) =>
            Sleeves.Hand(i, d.Skin, isArmed && (holds || pose.Aims || pose.Grip != null) ? Gesture.Fist : pose.Hand));

        FigurePart Weapon()
        {
            var size = look.Weapon.Kind == WeaponKind.Lance ? build.Lance : .84f + look.Rarity * .04f;
            var pull = pose.Aims ? (rig.Grasp(Joint.FarHand) - rig.Grasp(Joint.NearHand)).Length / size - 60 : 0;
            return Part("weapon", Joint.Weapon, new(size, size), (i, d) =>
                Weapons.Draw(i, look.Weapon with { Pull = pull, Down = d.Down }));
        }
    }

    /// <summary>The face with its hair and what is worn over that, around the face's middle.</summary>
    public static void DrawHead(Ink ink, UnitLook look, Mood mood)
    {
        using (var fringe = look.Fringe.Outline()) Face.Draw(ink, look.Face, mood, fringe);
        look.Fringe.Draw(ink, look.Hair, shines: look.Fringe.Mass.Length > 0);
        Eyes.DrawBrows(ink, look.Face, mood);
        Headgear.All[look.Headgear].Front(ink, look.Dress);
    }

    /// <summary>Draws a whole figure; the ground below it is the origin.</summary>
    public static void Draw(Ink ink, UnitLook look, Mood mood = Mood.Normal) => Draw(ink, look, Parts(look, mood));

    /// <summary>Only what surrounds a figure: in a group it belongs behind everybody.</summary>
    public static void DrawAura(Ink ink, UnitLook look) => Draw(ink, look, Parts(look).Take(1));

    /// <summary>Head and shoulders, with the middle of the face at the origin and the head about 150 high.</summary>
    public static void DrawBust(Ink ink, UnitLook look, Mood mood = Mood.Normal)
    {
        var calm = look.Calm(Poses.Plain) with { Cape = "none" };
        var face = FaceOf(calm);
        var parts = Parts(calm, mood).Where(part => part.Joint is Joint.Head or Joint.Torso or Joint.NearArm or Joint.FarArm);
        ink.At(0, 0, () => ink.At(-face.X, -face.Y, () => Draw(ink, calm, parts)), 0, BustHead / look.Dress.Build.Head);
    }

    /// <summary>Where the middle of the face is in a whole figure.</summary>
    public static SKPoint FaceOf(UnitLook look) =>
        new Rig(look.Pose, look.Dress.Build)[Joint.Head].MapPoint(0, -92 * look.Dress.Build.Head);

    /// <summary>On a layer of its own, so that its parts throw shadows on each other but not on what lies behind it.</summary>
    private static void Draw(Ink ink, UnitLook look, IEnumerable<FigurePart> parts) => ink.Group(() =>
    {
        var rig = new Rig(look.Pose, look.Dress.Build);
        foreach (var part in parts)
        {
            ink.Canvas.Save();
            ink.Canvas.Concat(rig[part.Joint]);
            part.DrawOn(ink);
            ink.Canvas.Restore();
        }
    });
}
