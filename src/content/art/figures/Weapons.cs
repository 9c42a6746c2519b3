using System;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Weapons with the tip upwards; the hand holds them at the origin.</summary>
public static class Weapons
{
    /// <summary>Blades stand on 0 and point up; the shade is the side away from the light.</summary>
    private static readonly (string Shape, string Shade, string Line)[] Blades =
    [
        ("M-9 0Q-14 -90 10 -178Q18 -90 10 0Z", "M2 0Q0 -90 12 -180H40V0Z", "M-2 -8Q-6 -90 8 -160"),
        ("M-11 0L-12 -150L0 -184L12 -150L11 0Z", "M0 0V-190H40V0Z", "M0 -10V-150"),
        ("M-8 0L-12 -60L-26 -72L-12 -84L-12 -110L-24 -124L-10 -134L2 -186L14 -120L10 0Z", "M2 0L2 -190H40V0Z", "M-1 -10V-140"),
        ("M-10 0Q-32 -40 -12 -70Q6 -100 -12 -130Q-22 -160 12 -190Q6 -160 18 -136Q32 -104 16 -70Q6 -40 12 0Z", "M2 0Q16 -60 8 -100Q0 -140 12 -190H50V0Z", "M0 -10Q-12 -40 2 -70Q14 -104 0 -136"),
        ("M-14 0L-18 -130Q-18 -170 16 -186L14 0Z", "M2 0V-190H40V0Z", "M-6 -10V-130"),
        ("M-8 0Q-40 -60 -30 -110Q-20 -160 26 -178Q-2 -150 4 -110Q12 -60 10 0Z", "M4 0Q-6 -60 -8 -110Q0 -150 26 -178H50V0Z", "M-4 -10Q-22 -60 -16 -110"),
    ];

    /// <summary>The design of a lance that is a writing brush.</summary>
    private const int Brush = 99;

    private static readonly (string Shape, string Shade)[] Points =
    [
        ("M-12 0Q-20 -40 0 -92Q20 -40 12 0Z", "M0 0V-100H40V0Z"),
        ("M-8 0L-10 -26L-46 -44Q-40 -20 -12 -8ZM8 0L10 -26L46 -44Q40 -20 12 -8ZM-9 0L-12 -40L0 -100L12 -40L9 0Z", "M0 0V-110H60V0Z"),
        ("M-10 0Q-8 -60 28 -112Q34 -60 12 0Z", "M4 0Q10 -60 28 -112H60V0Z"),
        ("M-8 0V-20Q-44 -24 -40 -76L-26 -40Q-18 -34 -10 -34L0 -104L10 -34Q18 -34 26 -40L40 -76Q44 -24 8 -20V0Z", "M0 0V-110H60V0Z"),
        ("M-10 0Q-50 -34 -34 -92Q-22 -60 -4 -52L2 -104L12 0Z", "M2 0V-110H60V0Z"),
        ("M0 8L-22 -18L-10 -30L-24 -52L-8 -60L0 -108L8 -60L24 -52L10 -30L22 -18Z", "M0 10V-110H60V10Z"),
    ];

    public static void Draw(Ink ink, WeaponLook look)
    {
        switch (look.Kind)
        {
            case WeaponKind.Lance: Lance(ink, look); break;
            case WeaponKind.Bow: ink.At(-14, 0, () => Bow(ink, look), 0, -1, 1); break;
            default: Sword(ink, look); break;
        }
    }

    private static void Sword(Ink ink, WeaponLook look)
    {
        ink.Shape("M-7 -16H7L8 38Q0 44 -8 38Z", look.Wrap);
        ink.Line("M-6 -6L6 4M6 -6L-6 4M-6 10L6 20M6 10L-6 20M-6 26L6 34M6 26L-6 34", look.Trim.Top, 2);
        ink.Shape(Circle(0, 42, 8), look.Trim);
        if (look.Rarity >= 3) Tassel(ink, look, 0, 48);
        var (shape, shade, line) = Blades[Math.Abs(look.Design) % Blades.Length];
        ink.At(0, -20, () =>
        {
            ink.Shape(shape, look.Blade, shade, shadeStrength: .5f);
            ink.Stroke(line, look.Blade.Light(.8f).Top, 5);
        }, scaleX: look.Rarity >= 3 ? 1.08f : 1);
        switch (look.Seed / 7 % 3)
        {
            case 0: ink.Shape(Oval(0, -18, 20, 8), look.Trim); break;
            case 1: ink.Shape("M-30 -28Q-20 -12 0 -14Q20 -12 30 -28Q26 -4 0 -6Q-26 -4 -30 -28Z", look.Trim); break;
            default: ink.Shape(Box(-22, -24, 44, 12, 4), look.Trim); break;
        }

        if (look.Rarity >= 3) ink.Shape(Star(0, -18, 10, 4), look.Gem.Light(.2f));
    }

    private static void Lance(Ink ink, WeaponLook look)
    {
        ink.Shape("M-5 -256L-6 226Q0 234 6 226L5 -256Z", look.Wrap, "M1 -280V260H40V-280Z");
        ink.Line("M-6 40H6M-6 52H6M-6 -60H6M-6 -72H6M-6 212H6M-6 -180H6", look.Trim.Top, 5);
        if (look.Design == Brush)
        {
            ink.Shape("M-17 -262Q-34 -310 0 -384Q34 -310 17 -262Z", Palette.White, "M2 -390V-250H50V-390Z", inside: () => ink.Flat("M-40 -324Q-14 -306 0 -326Q16 -306 40 -324V-400H-40Z", Palette.Night));
            ink.Shape("M-12 -270H12L9 -240H-9Z", look.Trim);
            return;
        }

        var (shape, shade) = Points[Math.Abs(look.Design) % Points.Length];
        ink.At(0, -262, () =>
        {
            ink.Shape(shape, look.Blade, shade, shadeStrength: .5f);
            ink.Stroke("M-1 -8V-70", look.Blade.Light(.8f).Top, 5);
        }, scaleX: look.Rarity >= 3 ? 1.12f : 1);
        ink.Shape("M-11 -270H11L8 -246H-8Z", look.Trim);
        if (look.Rarity >= 2) Tassel(ink, look, 0, -244);
        if (look.Rarity >= 4) ink.Shape(Star(0, -258, 11, 4), look.Gem.Light(.2f));
    }

    private static void Bow(Ink ink, WeaponLook look)
    {
        ink.Line("M46 -186L46 128", Palette.White, 2.4f);
        var limbs = (look.Design % 3) switch
        {
            0 => "M52 -192Q18 -170 -4 -100Q-14 -40 -7 0Q-10 60 50 134L42 138Q-26 70 -21 0Q-28 -50 -16 -110Q10 -186 48 -198Z",
            1 => "M58 -176Q30 -194 22 -156Q-2 -120 -4 -70Q-12 -30 -7 0Q-10 40 4 74Q22 110 56 120L46 132Q4 116 -10 80Q-26 40 -21 0Q-28 -34 -18 -80Q-12 -130 8 -160Q18 -210 58 -190Z",
            _ => "M50 -190L30 -160L16 -168L10 -130L-6 -124L-6 -60L-14 -50L-7 0L-8 40L4 70L16 72L24 104L36 100L50 134L26 122L6 112L-2 88L-18 76L-21 0L-30 -56L-20 -66L-22 -130L-4 -146L2 -180L24 -176Z",
        };
        ink.Shape(limbs, look.Wrap, "M30 -200L-6 -100L-8 60L50 140H-40V170H90V-200Z", shadeStrength: .35f);
        ink.Shape(Box(-23, -22, 18, 44, 5), look.Trim);
        ink.Line("M-19 -100L-3 -94M-2 -150L12 -142M-18 70L0 62", look.Trim.Top, 6);
        if (look.Rarity >= 3) ink.Shape(Star(-14, -64, 11, 4), look.Gem.Light(.2f));
        if (look.Rarity >= 2) Tassel(ink, look, 46, 126);
    }

    private static void Tassel(Ink ink, WeaponLook look, float x, float y) => ink.At(x, y, () =>
    {
        ink.Stroke("M0 0Q16 14 12 30", look.Gem.Top, 5, 1, 1);
        ink.Shape("M5 26H19L24 58L17 52L12 60L7 52L0 58Z", look.Gem);
    });
}
