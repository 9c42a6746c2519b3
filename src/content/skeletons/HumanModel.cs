using System.Numerics;
using ONYR.Content.Art;
using ONYR.Content.Art.Figures;
using ONYR.Content.Skeletons.Puppets;
using ONYR.Engine;
using static ONYR.Content.Skeletons.HumanBones;

namespace ONYR.Content.Skeletons;

/// <summary>
/// The body of a unit as it fights, made of the drawings that its portraits are made of. Every slot has an attachment "front" for those who
/// look towards the viewer and "back" for those who look away; heads also have faces for what happens to them.
/// </summary>
public static class HumanModel
{
    /// <summary>Pixels for each unit: enough for a figure that fills a third of the largest screen's height.</summary>
    public const float Density = .8f;

    /// <summary>Below the neck hair is as much shorter as the bodies are.</summary>
    private const float HairLength = .66f;

    public const string Front = "front", Back = "back", Weapon = "weapon", Drawn = "drawn", Trail = "trail";

    /// <summary>The faces by name; the resting one is "front".</summary>
    private static readonly (string Name, Mood Mood, bool HasClosedEyes)[] faces =
        [(Front, Mood.Normal, false), ("shout", Mood.Anger, false), ("hurt", Mood.Sorrow, false), ("happy", Mood.Delight, false),
            ("closed", Mood.Normal, true)];

    /// <summary>Slots with their bones, the rearmost first, of somebody who looks to the front.</summary>
    private static readonly (string Slot, string Bone)[] slots =
    [
        ("headgear", "head"), ("cape", "torso"), ("back_hair", "head"),
        ("far_arm", "far_arm"), ("far_foot", "far_foot"), ("far_leg", "far_leg"), ("far_shin", "far_shin"),
        ("near_foot", "near_foot"), ("near_leg", "near_leg"), ("near_shin", "near_shin"),
        ("torso", "torso"), ("skirt", "hip"), ("belt", "torso"),
        ("far_hand", "far_hand"), ("far_forearm", "far_forearm"), ("far_shoulder", "far_arm"), ("head", "head"),
        ("near_arm", "near_arm"), ("weapon", "weapon"), ("near_hand", "near_hand"), ("near_forearm", "near_forearm"),
        ("near_shoulder", "near_arm"),
        ("trail", "figure"),
    ];

    public static IEnumerable<string> SlotNames => slots.Select(slot => slot.Slot);

    public static IReadOnlyList<SlotData> Slots { get; } =
        [.. slots.Select(slot => new SlotData(slot.Slot, Index(slot.Bone), slot.Slot == "weapon" ? Weapon
            : slot.Slot == "trail" ? null : Front, Colour.White))];

    public static (SkeletonSource Skeleton, IReadOnlyList<Picture> Pictures) Make(UnitLook look)
    {
        var build = look.Dress.Build;
        look = look.Calm(Poses.Plain) with { Dress = look.Dress with { Build = build.ForFights() } };
        var bones = HumanBones.Make(build.Shoulder / 48, build.Height);
        var cutter = new PartCutter(bones, Density);
        var parts = Figure.Parts(look).ToLookup(part => part.Name);
        // Small people have large heads.
        AddHead(cutter, look, Head / MathF.Sqrt(build.Height));
        AddTrunk(cutter, look, parts);
        AddLimbs(cutter, parts);
        AddWeapon(cutter, look.Weapon);
        return (new() { Scale = Scale, Bones = bones, Slots = Slots, Pictures = cutter.Shown }, cutter.Pictures);
    }

    /// <summary>A weapon alone, for whoever takes it into the hand.</summary>
    public static (SkeletonSource Skeleton, IReadOnlyList<Picture> Pictures) Make(WeaponLook weapon)
    {
        var bones = HumanBones.Make();
        var cutter = new PartCutter(bones, Density);
        AddWeapon(cutter, weapon);
        return (new()
        {
            Scale = Scale,
            Bones = bones,
            Slots = [.. Slots.Where(slot => slot.Name is "weapon" or "trail")],
            Pictures = cutter.Shown,
        }, cutter.Pictures);
    }

    private static void AddHead(PartCutter cutter, UnitLook look, float size)
    {
        var (bone, stretch) = (Index("head"), new Vector2(size));
        void Add(string slot, string name, Action<Ink> draw, Weighing? weigh = null) => cutter.Add(slot, bone, name, ink =>
        {
            (ink.Outline, ink.Light) = (5.4f, FigurePart.Sun);
            // Faces are drawn around their middle, but turn about the neck.
            ink.At(0, -92, () => draw(ink));
        }, stretch, weigh, HairLength);

        var hair = Chain((70 * size, "head"), (-20 * size, "hair"), (-110 * size, "hair_tip"));
        var headgear = Headgear.All[look.Headgear];
        Add("headgear", Front, ink => headgear.Back?.Invoke(ink, look.Dress));
        Add("headgear", Back, ink => Behind.Headpiece(ink, look));
        Add("back_hair", Front, ink => look.BackHair.Draw(ink, look.Hair.Shade(.3f)), hair);
        Add("back_hair", Back, ink => Behind.Tail(ink, look), hair);
        Add("head", Back, ink => Behind.Head(ink, look));
        foreach (var (name, mood, closed) in faces)
            Add("head", name, ink => Figure.DrawHead(ink, look with { Face = look.Face with { HasClosedEyes = closed } }, mood));
    }

    private static void AddTrunk(PartCutter cutter, UnitLook look, ILookup<string, FigurePart> parts)
    {
        var (torso, hip, trunk) = (Index("torso"), Index("hip"), new Vector2(1, Trunk));
        cutter.Add("cape", torso, Front, Drawing(parts["cape"]), trunk,
            Chain((110 * Trunk, "torso"), (20 * Trunk, "cape"), (-80 * Trunk, "cape_middle"), (-180 * Trunk, "cape_tip")));
        cutter.Reuse("cape", Back, "cape", Front, isMirrored: true);
        cutter.Add("torso", torso, Front, Drawing(parts["torso"]), trunk);
        cutter.Add("torso", torso, Back, ink => Behind.Torso(ink, look), trunk);
        cutter.Add("belt", torso, Front, Drawing(parts["belt"]), trunk);
        cutter.Add("belt", torso, Back, ink => Behind.Belt(ink, look), trunk);
        var skirt = new Vector2(1.03f, Legs + .02f);
        cutter.Add("skirt", hip, Front, Drawing(parts["skirt"]), skirt, WeighSkirt);
        cutter.Add("skirt", hip, Back, ink => Behind.Skirt(ink, look), skirt, WeighSkirt);
    }

    private static void AddLimbs(PartCutter cutter, ILookup<string, FigurePart> parts)
    {
        foreach (var (part, stretch) in (ReadOnlySpan<(string, Vector2)>)
            [("arm", new(1.04f, Arms)), ("forearm", new(1.04f, Arms)), ("hand", new(Hands)), ("shoulder", new(1, .92f)),
                ("leg", new(1, Legs)), ("shin", new(1, Legs)), ("foot", new(Feet))])
        {
            cutter.Add("near_" + part, Index(part == "shoulder" ? "near_arm" : "near_" + part), Front,
                Drawing(parts["near_" + part]), stretch);
            cutter.Reuse("near_" + part, Back, "near_" + part, Front, isMirrored: true);
            cutter.Reuse("far_" + part, Front, "near_" + part, Front);
            cutter.Reuse("far_" + part, Back, "near_" + part, Front, isMirrored: true);
        }
    }

    private static void AddWeapon(PartCutter cutter, WeaponLook weapon)
    {
        // Short blades would get lost in small hands.
        var (bone, size) = (Index("weapon"), new Vector2(weapon.Kind == WeaponKind.Sword ? 1.25f : 1.05f));
        cutter.Add("weapon", bone, Weapon, ink => Weapons.Draw(ink, weapon), size);
        cutter.Add("trail", new(Trail, 128, 32, ink => DrawTrail(ink, weapon.Gem)), PuppetDrawing.TrailMesh);
        if (weapon.Kind == WeaponKind.Bow) cutter.Add("weapon", bone, Drawn, ink => Weapons.Draw(ink, weapon with { Pull = 54 }), size);
    }

    /// <summary>A dry brush's stroke that begins at the left; its upper side is the one that the tip has drawn.</summary>
    private static void DrawTrail(Ink ink, Tone colour)
    {
        ink.Flat("M0 0Q80 0 128 5Q70 12 0 31Z", colour.Light(.25f).Alpha(.8f));
        ink.Flat("M0 0Q60 0 122 4Q50 8 0 15Z", new Tone(Art.Palette.White, Art.Palette.White));
        foreach (var (y, length) in ((float, float)[])[(10, 96), (16, 74), (21, 56), (26, 34)])
            ink.Stroke($"M0 {y}Q{length / 2} {y - 2} {length} {y * .55f}", colour.Top, 2.4f, .2f, 1);
    }

    private static Action<Ink> Drawing(IEnumerable<FigurePart> parts) => ink =>
    {
        foreach (var part in parts) part.DrawOn(ink);
    };

    /// <summary>Cloth over the legs goes along with them, the more the lower it hangs.</summary>
    private static (int, float)[] WeighSkirt(Vector2 point)
    {
        var down = Maths.Clamp01(-point.Y / (190 * Legs));
        var (legs, near) = (down * .72f, 1 - Smooth((point.X + 26) / 52));
        return [(Index("hip"), 1 - legs - down * .24f), (Index("near_leg"), legs * near), (Index("far_leg"), legs * (1 - near)),
            (Index("skirt_tip"), down * .24f)];
    }

    /// <summary>
    /// Bends along bones below each other. At each height a point follows one of them wholly, and between two of them both.
    /// </summary>
    private static Weighing Chain(params (float Y, string Bone)[] stops) => point =>
    {
        var below = Array.FindIndex(stops, stop => stop.Y < point.Y);
        if (below <= 0) return [(Index(stops[below < 0 ? ^1 : 0].Bone), 1)];
        var way = Smooth((stops[below - 1].Y - point.Y) / (stops[below - 1].Y - stops[below].Y));
        return [(Index(stops[below - 1].Bone), 1 - way), (Index(stops[below].Bone), way)];
    };

    private static float Smooth(float t)
    {
        t = Maths.Clamp01(t);
        return t * t * (3 - 2 * t);
    }
}
