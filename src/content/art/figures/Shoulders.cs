using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Guards that hang over the upper arm; the shoulder joint is the origin.</summary>
public static class Shoulders
{
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["none"] = (_, _) => { },
        ["boards"] = Boards,
        ["caps"] = Caps,
        ["fur"] = Fur,
    };

    private static void Boards(Ink ink, Dress d)
    {
        ink.Shape("M-26 -18Q0 -34 26 -18L30 50Q0 62 -32 50Z", d.Main, "M6 -40L12 70H50V-40Z", shadeStrength: .5f);
        ink.Line("M-28 -2Q0 -14 28 -2M-29 15Q0 5 29 15M-31 32Q0 24 30 32", d.Trim.Top, 4);
        ink.Line("M-31 46Q0 57 29 46", d.Second.Top, 5);
    }

    private static void Caps(Ink ink, Dress d)
    {
        ink.Shape("M-27 26Q-34 -26 0 -28Q34 -26 28 26Q0 38 -27 26Z", d.Main, "M8 -40L12 50H50V-40Z", light: "M-18 -12Q-10 -24 -2 -22Q-14 -6 -16 12Q-24 4 -18 -12Z");
        ink.Line("M-26 20Q0 32 27 20", d.Trim.Top, 5);
        ink.Shape(Star(0, 2, 9, 4), d.Trim);
    }

    private static void Fur(Ink ink, Dress d)
        => ink.Shape("M-34 8L-42 -4L-30 -12L-34 -26L-16 -24L-10 -38L4 -28L18 -36L22 -20L38 -18L30 -4L40 8L26 12L26 26L10 20L0 32L-12 20L-26 26Z", d.Inner.Mixed(d.Leather, .15f), "M-40 6Q0 20 44 0V40H-40Z", shadeStrength: .5f);
}
