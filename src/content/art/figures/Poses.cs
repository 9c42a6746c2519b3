/*
 * Holds the stances of a figure as tables of numbers, one table for each kind of weapon and one
 * for talking. A pose only states angles and options; the constructor of Rig turns them into the
 * places of the joints, so a number changed here shows only once a Rig is built from it. For hands
 * out the whole table of a weapon kind, while Named searches the four tables for a single pose.
 * The tables are built once and shared by all callers.
 */
namespace ONYR.Content.Art.Figures;

/// <summary>The ways to stand, run and fly with a weapon of each kind.</summary>
public static class Poses
{
    /// <summary>Arms at the sides, nothing in the hands: for busts, and the figure that a fight moves.</summary>
    public static readonly Pose Plain = new("plain") { Wind = .1f };

    /// <summary>
    /// Also the table for any weapon kind that For does not list. In "planted", Meeting first
    /// brings both hands together in front of the trunk, then Grip reaches with the far arm again.
    /// Weapon = 180 turns the sword upside down, so Grip = -12, which counts along the weapon, ends
    /// 12 units above the near hand in the picture. Lift raises the whole figure off the ground:
    /// "leap" has its lower sole 84 units up.
    /// </summary>
    private static readonly Pose[] Swords =
    [
        new("shoulder")
        {
            // Limb angles are degrees in the picture, upper part first: 0 hangs straight down,
            // positive swings right, negative left, 180 points up. The lower part is not relative
            // to the upper one, nor does either turn with the spine. So Near = (-62, -162) puts
            // the elbow out to the left and the forearm almost upright, while Far = (42, -38)
            // sends the elbow right and brings the hand back in. Weapon is an angle in the picture
            // too, but positive is clockwise: -22 tips the top of the sword to the left.
            Spine = (-5, 0, -6), Near = (-62, -162), Far = (42, -38), NearLeg = (-16, -14), FarLeg = (17, 10),
            Weapon = -22, Behind = true,
        },
        new("queen")
        {
            Spine = (-7, 9, 5), Near = (-44, -166), Far = (28, 104), NearLeg = (4, 2), FarLeg = (19, -2),
            Weapon = -20, Behind = true, Hand = Gesture.Open, Wind = .55f,
        },
        new("ponder")
        {
            Spine = (4, -5, 10), Near = (-24, -34), Far = (22, 168), NearLeg = (-7, -16), FarLeg = (-4, -1),
            Weapon = -146, Hand = Gesture.Soft,
        },
        new("sweep")
        {
            Spine = (-12, 4, -2), Near = (-74, -52), Far = (104, 138), NearLeg = (-38, -6), FarLeg = (28, 32),
            Weapon = 22, InFarHand = true, Hand = Gesture.Open, Wind = .8f,
        },
        new("draw")
        {
            Spine = (20, 4, 6), Near = (-46, -40), Far = (30, -62), NearLeg = (-36, -42), FarLeg = (58, -4),
            Weapon = -146, Hand = Gesture.Soft, Wind = .6f,
        },
        new("run")
        {
            Spine = (20, 6, 4), Near = (-70, -22), Far = (30, 128), NearLeg = (-22, -84), FarLeg = (38, 8),
            Weapon = -112, Wind = 1,
        },
        new("leap")
        {
            Spine = (14, 0, -4), Near = (-102, -70), Far = (96, 128), NearLeg = (-30, -70), FarLeg = (82, -22),
            Weapon = -158, Lift = 84, Hand = Gesture.Open, Wind = 1,
        },
        new("dance")
        {
            Spine = (-13, 8, 9), Near = (-78, -56), Far = (128, 186), NearLeg = (5, 1), FarLeg = (68, -32),
            Weapon = -66, InFarHand = true, Behind = true, Hand = Gesture.Soft, Wind = .8f,
        },
        new("planted")
        {
            Spine = (-2, 0, -3), Meeting = (0, 10), NearLeg = (-11, -10), FarLeg = (11, 9),
            Weapon = 180, Grip = -12, Wind = .5f,
        },
        new("soar")
        {
            Spine = (-7, 5, -6), Near = (-48, -72), Far = (66, 122), NearLeg = (0, -8), FarLeg = (26, -38),
            Weapon = 14, InFarHand = true, Lift = 34, Hand = Gesture.Open, Wind = .6f,
        },
        new("glance")
        {
            Spine = (5, -7, -7), Near = (-20, -30), Far = (14, -128), NearLeg = (-14, -18), FarLeg = (-5, -2),
            Weapon = -150, LooksBack = true, Hand = Gesture.Soft,
        },
        new("curtain")
        {
            Spine = (-9, 6, 8), Near = (-30, 128), Far = (74, 98), NearLeg = (3, 0), FarLeg = (8, -8),
            Weapon = 152, InFarHand = true, Hand = Gesture.Soft, Wind = .6f,
        },
        new("sneak")
        {
            Spine = (28, 6, 12), Near = (-48, 14), Far = (56, 142), NearLeg = (22, -30), FarLeg = (74, -8),
            Weapon = -104, Hand = Gesture.Open, Wind = 0,
        },
        new("finale")
        {
            Spine = (-5, -3, 9), Near = (-104, -158), Far = (82, 122), NearLeg = (-52, -6), FarLeg = (36, 34),
            Weapon = 62, Behind = true, Hand = Gesture.Open, Wind = .6f,
        },
    ];

    /// <summary>
    /// Slide moves a lance along its shaft through the hand, and a positive value pushes it towards
    /// the butt. Grip is measured from the holding hand, not from the weapon's own origin, and
    /// bends the other arm to that spot. This replaces that arm's angles, which is why "charge" can
    /// leave Far at (0, 0) and "punt" Near. Rig throws if the spot lies beyond the arm's length for
    /// a build, so try changes to these poses with each build.
    /// </summary>
    private static readonly Pose[] Lances =
    [
        new("sentry")
        {
            // IsPlanted shifts the lance along its shaft until the butt meets the ground, whatever
            // the height of the hand. The shift takes the shaft as upright, so the lean has to
            // stay small: at -2 degrees the error is under a thousandth of the hand's height, at 8
            // degrees about a hundredth.
            Spine = (-6, 5, -3), Near = (-24, -74), Far = (44, -36), NearLeg = (-17, -16), FarLeg = (19, 8),
            Weapon = -2, IsPlanted = true, Wind = .7f,
        },
        new("charge")
        {
            Spine = (16, 4, 3), Near = (-44, 16), Far = (0, 0), NearLeg = (-34, -46), FarLeg = (54, 0),
            Weapon = 60, Slide = 24, Grip = 150, Wind = 1,
        },
        new("whirl")
        {
            Spine = (-8, 3, 4), Near = (-68, -44), Far = (78, 112), NearLeg = (-46, -8), FarLeg = (32, 32),
            Weapon = -17, Slide = -6, Hand = Gesture.Open, Wind = .8f,
        },
        new("maul")
        {
            Spine = (7, 0, 0), Near = (-40, -150), Far = (46, -30), NearLeg = (-24, -6), FarLeg = (28, 2),
            Weapon = -24, Slide = 140, Behind = true,
        },
        new("punt")
        {
            Spine = (15, 0, 2), Near = (0, 0), Far = (-8, 126), NearLeg = (-8, -18), FarLeg = (20, -8),
            Weapon = 1, InFarHand = true, IsPlanted = true, Grip = -56, Wind = .1f,
        },
        new("pray")
        {
            Spine = (2, -3, 7), Near = (-34, -96), Far = (10, -150), NearLeg = (1, 0), FarLeg = (-1, -2),
            Weapon = -3, IsPlanted = true, Hand = Gesture.Soft,
        },
        new("ward")
        {
            Spine = (-7, 4, -4), Near = (-62, -44), Far = (84, 138), NearLeg = (-10, -14), FarLeg = (20, -6),
            Weapon = 13, InFarHand = true, Slide = 180, Hand = Gesture.Open, Wind = .8f,
        },
        new("bar")
        {
            Spine = (-4, 0, 3), Near = (-26, -70), Far = (50, 150), NearLeg = (-24, -10), FarLeg = (26, 8),
            Weapon = -4, IsPlanted = true, Hand = Gesture.Open,
        },
        new("stamp")
        {
            Spine = (9, -8, -4), Near = (-50, -60), Far = (96, 152), NearLeg = (-34, -2), FarLeg = (76, 2),
            Weapon = -14, Slide = 30, Hand = Gesture.Open, Wind = .7f,
        },
        new("lecture")
        {
            Spine = (-5, 2, -7), Near = (-26, -84), Far = (36, 164), NearLeg = (-2, -3), FarLeg = (7, 4),
            Weapon = -2, IsPlanted = true, Hand = Gesture.Soft,
        },
        new("doze")
        {
            Spine = (10, -4, 20), Near = (-12, 8), Far = (24, 120), NearLeg = (-5, -2), FarLeg = (10, -16),
            Weapon = 8, InFarHand = true, IsPlanted = true, Hand = Gesture.Soft, Wind = 0,
        },
        new("loom")
        {
            Spine = (12, 0, 10), Near = (-34, -14), Far = (22, 40), NearLeg = (-18, -14), FarLeg = (22, 2),
            Weapon = -20, Slide = 10, Behind = true, Hand = Gesture.Open, Wind = .65f,
        },
        new("greet")
        {
            Spine = (-6, 6, 8), Near = (-38, -100), Far = (108, 152), NearLeg = (3, 1), FarLeg = (20, -62),
            Weapon = -8, IsPlanted = true, Hand = Gesture.Open, Wind = .5f,
        },
    ];

    /// <summary>
    /// With Aims, as in "skyshot" and "aim", Rig turns the bow by the line from the near hand to
    /// the far hand and ignores the angle in Weapon. A level line to the right gives 0, one that
    /// climbs by 45 degrees gives -45. To aim elsewhere, change the arms. The far hand must hold
    /// the bow, because otherwise both ends of that line are the same point.
    /// </summary>
    private static readonly Pose[] Bows =
    [
        new("lookout")
        {
            // The far upper arm points right and a little above level (104), and the forearm folds
            // back up to the left (-136), which brings the hand towards the head. A shin within 32
            // degrees of upright, like the -24 here, keeps its foot flat; beyond that the foot
            // tilts by the rest, so the -78 in "call" tilts it by 46.
            Spine = (9, -4, -4), Near = (-34, -22), Far = (104, -136), NearLeg = (-19, -24), FarLeg = (24, -2),
            Weapon = -24, Hand = Gesture.Soft, Wind = .9f,
        },
        new("skyshot")
        {
            Spine = (-13, 2, -12), Near = (-78, 96), Far = (112, 112), NearLeg = (-42, -6), FarLeg = (28, 32),
            Weapon = 0, InFarHand = true, Aims = true, Wind = .9f,
        },
        new("demure")
        {
            Spine = (4, -6, 9), Near = (-10, 128), Far = (26, 62), NearLeg = (-3, -9), FarLeg = (-4, -1),
            Weapon = 9, InFarHand = true, Hand = Gesture.Soft,
        },
        new("aim")
        {
            Spine = (-3, 3, 3), Near = (-96, 84), Far = (88, 90), NearLeg = (-15, -14), FarLeg = (15, 12),
            Weapon = 0, InFarHand = true, Aims = true, Wind = .7f,
        },
        new("stroll")
        {
            Spine = (-7, 0, -8), Near = (-44, -14), Far = (104, 112), NearLeg = (-14, -26), FarLeg = (34, 4),
            Weapon = -28, Hand = Gesture.Point,
        },
        new("call")
        {
            Spine = (11, -5, -2), Near = (-46, -62), Far = (50, -168), NearLeg = (-12, -78), FarLeg = (-3, -3),
            Weapon = -16, Hand = Gesture.Soft, Wind = .6f,
        },
        new("eager")
        {
            Spine = (-4, 4, -8), Near = (-16, 140), Far = (30, 84), NearLeg = (-2, -12), FarLeg = (3, 10),
            Weapon = 14, InFarHand = true,
        },
        new("toss")
        {
            Spine = (-9, 6, -10), Near = (-52, -66), Far = (128, 150), NearLeg = (4, 2), FarLeg = (14, -64),
            Weapon = -20, Lift = 14, Hand = Gesture.Open, Wind = .7f,
        },
        new("descend")
        {
            Spine = (3, -4, 6), Near = (-48, -98), Far = (50, 96), NearLeg = (2, -6), FarLeg = (6, -12),
            Weapon = 12, InFarHand = true, Lift = 36, Hand = Gesture.Open, Wind = .5f,
        },
        new("fox")
        {
            Spine = (8, -8, -10), Near = (-40, -166), Far = (38, 56), NearLeg = (26, -46), FarLeg = (-6, -2),
            Weapon = 26, InFarHand = true, LooksBack = true, Hand = Gesture.Open, Wind = .6f,
        },
    ];

    /// <summary>For conversations.</summary>
    private static readonly Pose[] AtEase =
    [
        new("loose")
        {
            // Without a Weapon angle, Rig still places the weapon joint, at the near hand and with
            // angle 0. Poses with Meeting need no arm angles: "folded" brings both hands to one
            // point 44 units up the trunk, and "crossed" sends each hand .6 of a shoulder's width
            // past the middle, so that the forearms cross.
            Spine = (-2, 3, 2), Near = (-11, -4), Far = (11, 8), NearLeg = (1, 0), FarLeg = (9, 2),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("akimbo")
        {
            Spine = (-3, 3, -2), Near = (-36, 34), Far = (36, -32), NearLeg = (-9, -8), FarLeg = (9, 6),
            Wind = .1f,
        },
        new("folded")
        {
            Spine = (1, -2, 4), Meeting = (0, 44), NearLeg = (0, 0), FarLeg = (1, 0),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("crossed")
        {
            Spine = (-3, 0, -2), Meeting = (.6f, 62), NearLeg = (-8, -7), FarLeg = (8, 5),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("heart")
        {
            Spine = (2, -3, 5), Near = (-10, -2), Far = (12, -132), NearLeg = (-3, -5), FarLeg = (0, 0),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("hip")
        {
            Spine = (-4, 6, 4), Near = (-36, 32), Far = (10, 14), NearLeg = (4, 2), FarLeg = (12, -2),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("teach")
        {
            Spine = (-2, 2, -3), Near = (-32, 34), Far = (18, 160), NearLeg = (-2, -2), FarLeg = (5, 2),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("stoop")
        {
            Spine = (9, 0, 2), Near = (-34, 30), Far = (6, 24), NearLeg = (6, -8), FarLeg = (14, -4),
            Hand = Gesture.Soft, Wind = .1f,
        },
        new("staff")
        {
            Spine = (-3, 3, -1), Near = (-20, -70), Far = (36, -32), NearLeg = (-8, -8), FarLeg = (9, 5),
            Weapon = -2, IsPlanted = true, Wind = .1f,
        },
    ];

    /// <summary>
    /// Callers receive the shared table itself, so they should only read it. AtEase is not
    /// reachable from here, only through Named.
    /// </summary>
    public static Pose[] For(WeaponKind kind) => kind switch { WeaponKind.Lance => Lances, WeaponKind.Bow => Bows, _ => Swords };

    /// <summary>
    /// The first match in the order of the tables wins, so a name has to be unique across all four.
    /// The comparison is exact, including case. Plain stands in no table, so asking for "plain"
    /// throws like an unknown name.
    /// </summary>
    public static Pose Named(string name) => Swords.Concat(Lances).Concat(Bows).Concat(AtEase).FirstOrDefault(pose => pose.Name == name)
        ?? throw new ArgumentException($"No pose is called {name}");
}
