using System.Numerics;
using ONYR.Content.Art.Figures;
using ONYR.Engine;

namespace ONYR.Content.Skeletons;

/// <summary>
/// The bones that all people of a fight share, in units of the drawings but with y upwards. Their bodies are shorter than in portraits and
/// their heads larger. Limbs hang side by side on the figure: motions place each of them, so that arms may point at the viewer.
/// </summary>
public static class HumanBones
{
    /// <summary>Sizes beside those of a portrait.</summary>
    public const float Trunk = .8f, Arms = .84f, Legs = .74f, Head = .92f, Hands = 1.2f, Feet = 1.15f;

    public const float UpperArm = Rig.Arm * Arms, Forearm = Rig.Forearm * Arms, Thigh = Rig.Leg * Legs, Shin = Rig.Shin * Legs;
    public const float HipHeight = Thigh + Shin + 9, NeckHeight = 152 * Trunk, ShoulderHeight = 125 * Trunk;

    /// <summary>World units of one unit here.</summary>
    public const float Scale = .0056f;

    public static readonly string[] Names =
    [
        "root", "figure", "hip", "torso", "head",
        "near_arm", "near_forearm", "near_hand", "far_arm", "far_forearm", "far_hand",
        "near_leg", "near_shin", "near_foot", "far_leg", "far_shin", "far_foot",
        "weapon", "hair", "hair_tip", "cape", "cape_middle", "cape_tip", "skirt_tip",
    ];

    public static int Index(string name) => Array.IndexOf(Names, name);

    /// <param name="shoulders">Breadth of the shoulders beside the usual one.</param>
    public static IReadOnlyList<BoneData> Make(float shoulders = 1, float size = 1)
    {
        var (nearArm, farArm) = (new Vector2(-46 * shoulders, HipHeight + ShoulderHeight),
            new Vector2(44 * shoulders, HipHeight + ShoulderHeight));
        var (nearLeg, farLeg) = (new Vector2(-21, HipHeight - 2), new Vector2(20, HipHeight - 1));
        return
        [
            Bone("root", null, Vector2.Zero),
            Bone("figure", "root", Vector2.Zero) with { Scale = new(size) },
            Bone("hip", "figure", new(0, HipHeight)),
            Bone("torso", "figure", new(0, HipHeight)),
            Bone("head", "figure", new(4, HipHeight + NeckHeight)),
            .. Limb("near_arm", "near_forearm", "near_hand", nearArm, UpperArm, Forearm),
            .. Limb("far_arm", "far_forearm", "far_hand", farArm, UpperArm, Forearm),
            .. Limb("near_leg", "near_shin", "near_foot", nearLeg, Thigh, Shin),
            .. Limb("far_leg", "far_shin", "far_foot", farLeg, Thigh, Shin),
            Bone("weapon", "figure", nearArm - new Vector2(0, UpperArm + Forearm + 8)),
            Bone("hair", "head", new(0, 80 * Head)),
            Bone("hair_tip", "hair", new(0, -80 * Head)),
            Bone("cape", "torso", new(0, 120 * Trunk)),
            Bone("cape_middle", "cape", new(0, -110 * Trunk)),
            Bone("cape_tip", "cape_middle", new(0, -100 * Trunk)),
            Bone("skirt_tip", "hip", new(0, -30)),
        ];
    }

    private static IEnumerable<BoneData> Limb(string upper, string lower, string end, Vector2 at, float upperLength, float lowerLength) =>
        [Bone(upper, "figure", at), Bone(lower, "figure", at - new Vector2(0, upperLength)),
            Bone(end, "figure", at - new Vector2(0, upperLength + lowerLength))];

    private static BoneData Bone(string name, string? parent, Vector2 at) =>
        new(name, parent is null ? -1 : Index(parent), at, 0, Vector2.One);
}
