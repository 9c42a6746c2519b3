using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>The ways to stand with a weapon of each kind.</summary>
public static class Poses
{
    private static readonly Pose[] Swords =
    [
        new("shoulder") { NearHand = new(-80, -322), FarHand = new(58, -258), WeaponAngle = -32, WeaponBehind = true, Nod = -4, FarFoot = new(44, -10) },
        new("guard") { NearHand = new(18, -296), FarHand = new(40, -288), NearElbow = 1, FarElbow = -1, WeaponAngle = 47, Lean = 3, NearFoot = new(-62, -6), FarFoot = new(50, -12), Hip = new(-6, -250) },
        new("lowered") { NearHand = new(-100, -264), FarHand = new(30, -300), WeaponAngle = -152, Nod = 5, NearFoot = new(-46, -6), FarFoot = new(40, -12) },
        new("raised") { NearHand = new(-52, -264), FarHand = new(112, -440), FarElbow = -1, WeaponInFarHand = true, WeaponAngle = 24, WeaponBehind = true, Lean = -3, NearFoot = new(-52, -6), FarFoot = new(52, -12) },
        new("planted") { NearHand = new(-2, -262), FarHand = new(14, -262), WeaponAngle = 180, Nod = 2, NearFoot = new(-48, -6), FarFoot = new(46, -10) },
        new("drawn") { NearHand = new(-66, -266), FarHand = new(100, -330), WeaponInFarHand = true, WeaponAngle = 118, Lean = 4, Nod = -3, NearFoot = new(-64, -6), FarFoot = new(56, -12), Hip = new(-4, -250) },
    ];

    private static readonly Pose[] Lances =
    [
        new("sentry") { NearHand = new(-104, -306), FarHand = new(58, -258), WeaponAngle = -3, Slide = 70, NearFoot = new(-38, -8), FarFoot = new(40, -12) },
        new("thrust") { NearHand = new(-40, -276), FarHand = new(84, -306), WeaponAngle = 57, Slide = 36, Lean = 5, NearFoot = new(-72, -6), FarFoot = new(58, -12), Hip = new(-8, -246) },
        new("yoke") { NearHand = new(-112, -400), FarHand = new(112, -424), NearElbow = 1, FarElbow = -1, WeaponAngle = 80, Slide = -44, WeaponBehind = true, Nod = -5, FarFoot = new(46, -12) },
        new("slant") { NearHand = new(-60, -258), FarHand = new(86, -330), WeaponInFarHand = true, WeaponAngle = 22, Slide = 40, WeaponBehind = true, Nod = 4, NearFoot = new(-48, -6), FarFoot = new(40, -12) },
        new("back") { NearHand = new(-96, -330), FarHand = new(34, -302), WeaponAngle = -42, Slide = 20, WeaponBehind = true, Lean = -2, NearFoot = new(-40, -6), FarFoot = new(50, -12) },
    ];

    private static readonly Pose[] Bows =
    [
        new("rest") { NearHand = new(-96, -268), FarHand = new(58, -258), WeaponAngle = -10, NearFoot = new(-40, -8), FarFoot = new(40, -12) },
        new("aim") { NearHand = new(-14, -372), NearElbow = 1, FarHand = new(120, -370), FarElbow = -1, WeaponInFarHand = true, Aims = true, Lean = -2, NearFoot = new(-64, -6), FarFoot = new(60, -12), Hip = new(-4, -250) },
        new("slung") { NearHand = new(-62, -260), FarHand = new(40, -306), WeaponInFarHand = false, WeaponAngle = 38, Slide = -70, WeaponBehind = true, Nod = -4 },
        new("held") { NearHand = new(-34, -276), FarHand = new(96, -322), WeaponInFarHand = true, WeaponAngle = 14, Nod = 5, NearFoot = new(-50, -6), FarFoot = new(46, -12) },
    ];

    public static Pose[] For(WeaponKind kind) => kind switch { WeaponKind.Lance => Lances, WeaponKind.Bow => Bows, _ => Swords };

    /// <summary>Arms at the sides, nothing in the hands: for portraits, and the figure that a fight moves.</summary>
    public static readonly Pose Plain = new("plain") { NearHand = new SKPoint(-66, -252), FarHand = new SKPoint(64, -254), EmptyHanded = true };
}
