using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is worn behind the body. The hip is the origin.</summary>
public static class Capes
{
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["none"] = (_, _) => { },
        ["cape"] = Cape,
        ["scarf"] = Scarf,
        ["banner"] = Banner,
        ["ribbon"] = Ribbon,
        ["tails"] = FoxTails,
        ["wings"] = Wings,
        ["inkstone"] = Turtle,
    };

    private static void Cape(Ink ink, Dress d)
    {
        const string cape = "M-40 -146Q-96 -60 -128 96Q-140 170 -132 206Q-112 196 -100 214Q-74 196 -60 222Q-20 204 0 222Q30 204 52 222Q74 196 94 208Q110 190 128 196Q120 60 92 -40Q70 -110 42 -146Z";
        ink.Cloth(cape, d.Second, d.Motif, "M30 -160Q60 60 40 240H160V-160Z", size: 44);
        ink.Stroke("M-60 -80Q-96 60 -102 200M-30 40Q-50 140 -56 210M60 -60Q92 80 94 196M34 40Q50 130 52 210", d.Second.Dark(.5f).Bottom, 6);
        ink.Line("M-130 196Q-112 186 -100 203Q-74 186 -60 211Q-20 194 0 211Q30 194 52 211Q74 186 94 197Q110 180 126 186", d.Trim.Top, 5);
    }

    private static void Scarf(Ink ink, Dress d)
    {
        ink.Shape("M-20 -150Q-70 -160 -110 -130Q-150 -100 -196 -120Q-180 -84 -206 -60Q-150 -58 -116 -92Q-80 -120 -20 -120Z", d.Second, "M-220 -90Q-140 -80 -100 -110L-20 -134V-60H-220Z");
        ink.Shape("M-20 -150Q-60 -130 -84 -84Q-104 -36 -150 -24Q-118 0 -120 26Q-74 -10 -62 -70Q-50 -110 -10 -124Z", d.Second, "M-130 30Q-80 -20 -60 -80L-10 -134L0 -60Z");
    }

    private static void Banner(Ink ink, Dress d)
    {
        ink.At(-36, -60, () =>
        {
            ink.Line("M0 60V-330", Palette.Ink, 12);
            ink.Line("M0 60V-330M-4 -322H84", d.Leather.Top, 6);
            ink.Shape("M4 -318H80Q88 -250 78 -190Q86 -130 80 -96L42 -110L6 -96Z", d.Second, "M50 -330Q60 -200 44 -90H100V-330Z", shadeStrength: .5f);
            ink.Shape(Circle(43, -236, 24), d.Inner);
            ink.Shape(Star(43, -236, 15, 5, .5f), d.Trim);
        }, -9);
    }

    private static void Ribbon(Ink ink, Dress d)
    {
        ink.Shape("M-10 -30Q-70 -84 -96 -50Q-104 -10 -12 -12Z", d.Second, "M-100 -30Q-50 -30 -10 -20V0H-110Z");
        ink.Shape("M10 -30Q70 -84 96 -50Q104 -10 12 -12Z", d.Second, "M100 -30Q50 -30 10 -20V0H110Z");
        ink.Shape("M-20 -16Q-60 60 -104 110L-74 112L-70 138Q-30 80 0 -10Z", d.Second);
        ink.Shape("M20 -16Q60 60 104 100L76 106L74 132Q30 80 0 -10Z", d.Second);
    }

    private static void FoxTails(Ink ink, Dress d)
    {
        Tone fur = d.Trim.Light(.3f);
        foreach (var (angle, size) in ((float, float)[])[(62, .9f), (-70, .8f), (34, 1.05f), (-40, 1), (6, 1.12f)])
            ink.At(0, 0, () =>
            {
                ink.Shape("M-12 10Q-60 -70 -34 -170Q-20 -214 12 -236Q10 -214 26 -190Q54 -100 14 10Z", fur, "M10 -240Q20 -120 0 20H60V-240Z", shadeStrength: .4f);
                ink.Shape("M-33 -172Q-20 -214 12 -236Q10 -214 27 -188Q14 -176 8 -186Q-4 -168 -12 -182Q-22 -164 -33 -172Z", Palette.Paper);
            }, -angle, size);
    }

    private static void Wings(Ink ink, Dress d)
    {
        foreach (var side in (int[])[1, -1])
            ink.At(-6 * side, -110, () =>
            {
                for (var i = 6; i >= 0; i--)
                    ink.At(10 + i * 4, 0, () => ink.Shape("M-8 0Q-20 90 4 150Q26 100 14 0Z", Palette.Paper.Mixed(d.Main, .1f), "M6 0Q10 90 4 150H40V0Z", shadeStrength: .35f), -34 - i * 15, 1.15f - MathF.Abs(i - 4) * .09f);
                ink.Shape("M-10 4Q30 -60 120 -66Q96 -34 60 -20Q30 0 12 18Z", Palette.Paper.Mixed(d.Main, .1f));
            }, 0, -side, 1);
    }

    /// <summary>Something small that walks along: the shell is an inkstone.</summary>
    private static void Turtle(Ink ink, Dress d) => ink.At(128, 262, () =>
    {
        var skin = Palette.Two("#9AB08A", "#5E7A58");
        ink.Shape("M30 -22Q30 -62 56 -62Q80 -60 78 -38Q76 -18 44 -12Z", skin);
        ink.Flat(Circle(62, -44, 4), Palette.Ink);
        ink.Shape("M-44 -12H-22V4H-46ZM16 -12H38V4H14Z", skin);
        ink.Shape("M-56 -14Q-54 -60 0 -62Q50 -60 50 -14Q0 0 -56 -14Z", Palette.Two("#4A4150", "#17141C"), light: "M-40 -24Q-38 -46 -14 -52Q-26 -36 -28 -22Z");
        ink.Flat(Oval(2, -52, 26, 8), Palette.Violet.Dark(.5f));
    });
}
