using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is worn on the trunk. The hip is the origin, the neck lies at -152.</summary>
public static class Torsos
{
    /// <summary>Each with its belt, which lies over the skirt.</summary>
    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Body, Action<Ink, Dress> Belt)> All = new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>)>
    {
        ["lames"] = (Lames, (i, d) => Sash(i, d.Trim)),
        ["plate"] = (Plate, (i, d) => Sash(i, d.Second)),
        ["cuirass"] = (Cuirass, (i, d) => Sash(i, d.Second)),
        ["kimono"] = (Kimono, (i, d) => Obi(i, d, d.Second)),
        ["haori"] = (Haori, (i, d) => { Obi(i, d, d.Leather); HaoriFronts(i, d); }),
        ["shinobi"] = (Shinobi, (i, d) => Obi(i, d, d.Second)),
        ["priest"] = (Priest, Cords),
    };

    public static void Neck(Ink ink, Dress d)
        => ink.Shape("M-14 -184L-16 -146Q4 -130 22 -146L19 -184Z", d.Skin, shade: "M-30 -190H30V-158Q4 -146 -30 -160Z", shadeStrength: .7f);

    private static void Lames(Ink ink, Dress d)
    {
        ink.Shape(d.Body, d.Main, Dress.FarSide, shadeStrength: .5f, inside: () =>
        {
            for (var y = -112; y < 0; y += 21)
            {
                ink.Line($"M-66 {y}Q4 {y + 13} 64 {y}", d.Main.Dark(.55f).Bottom, 3);
                for (var x = -54; x < 60; x += 15) ink.Line($"M{x} {y + 5}l4 7M{x + 4} {y + 5}l-4 7", d.Trim.Top, 2.4f);
            }

            ink.Shape("M-70 -160H70V-122Q4 -106 -70 -122Z", d.Second);
            ink.Line("M-62 -126Q4 -110 62 -126", d.Trim.Top, 4);
        });
        Collar(ink, d);
    }

    private static void Plate(Ink ink, Dress d)
    {
        ink.Shape(d.Body, d.Main, Dress.FarSide, light: "M-44 -130Q-30 -134 -24 -120Q-34 -90 -30 -60Q-46 -80 -44 -130Z", shadeStrength: .6f);
        ink.Line("M10 -132Q16 -90 8 -30", d.Main.Dark(.4f).Bottom, 3);
        ink.Stroke("M-46 -134Q8 -100 50 -132", d.Trim.Top, 8, .6f, .6f);
        ink.Shape(Star(10, -84, 15, 4, .5f), d.Trim);
        Collar(ink, d);
    }

    private static void Cuirass(Ink ink, Dress d)
    {
        ink.Cloth(d.Body, d.Inner, d.Motif, Dress.FarSide);
        var plate = d.Slender
            ? "M-47 -122Q-34 -112 4 -108Q38 -112 48 -122Q56 -96 36 -62Q4 -48 -33 -62Q-54 -92 -47 -122Z"
            : "M-55 -122Q4 -104 56 -122Q58 -92 48 -58Q4 -42 -46 -58Q-60 -92 -55 -122Z";
        ink.Shape(plate, d.Main, Dress.FarSide, light: "M-40 -112Q-28 -106 -24 -104Q-32 -84 -28 -66Q-44 -84 -40 -112Z");
        ink.Line("M-34 -68Q4 -54 38 -68", d.Trim.Top, 4);
        ink.Line("M-34 -116L-22 -152M38 -116L24 -152", d.Leather.Top, 7);
        Collar(ink, d);
    }

    private static void Kimono(Ink ink, Dress d)
    {
        ink.Cloth(d.Body, d.Main, d.Motif, Dress.FarSide);
        Wrap(ink, d.Second, d.Inner);
    }

    private static void Priest(Ink ink, Dress d)
    {
        ink.Shape(d.Body, d.Inner, Dress.FarSide, shadeStrength: .4f);
        Wrap(ink, d.Inner, d.Second);
    }

    private static void Cords(Ink ink, Dress d)
    {
        ink.Shape("M-36 -58Q4 -46 40 -58L46 0Q4 10 -46 0Z", d.Second, Dress.FarSide);
        ink.Line("M-38 -48Q4 -36 42 -48", d.Trim.Top, 4);
        ink.Shape("M2 -46L-8 2L2 -2L8 -38L18 -2L26 0L14 -46Z", d.Inner);
    }

    private static void Haori(Ink ink, Dress d)
    {
        ink.Shape(d.Body, d.Inner, Dress.FarSide, shadeStrength: .5f);
        Wrap(ink, d.Second, d.Inner);
    }

    private static void HaoriFronts(Ink ink, Dress d)
    {
        const string near = "M-20 -155L-56 -138Q-66 -90 -52 -40L-54 14H-20Q-30 -60 -12 -150Z", far = "M22 -155L54 -136Q64 -90 52 -40L54 14H32Q38 -70 18 -150Z";
        foreach (var side in (string[])[near, far])
        {
            ink.Cloth(side, d.Main, d.Motif, side == far ? Dress.FarSide : null);
        }

        ink.Line("M-15 -148Q-31 -60 -22 10M19 -148Q37 -70 33 10", d.Trim.Top, 4);
    }

    private static void Shinobi(Ink ink, Dress d)
    {
        ink.Shape(d.Body, d.Leather, Dress.FarSide, shadeStrength: .5f);
        ink.Shape("M-16 -156L4 -100L22 -156Z", d.Leather, inside: () => { for (var x = -30; x < 40; x += 9) ink.Line($"M{x} -156L{x + 26} -100M{x + 26} -156L{x} -100", d.Inner.Bottom, 1.8f); });
        ink.Shape("M-22 -154L-44 -140Q-30 -90 36 -48L40 -62Q-8 -94 -12 -150Z", d.Main);
        ink.Shape("M24 -154L46 -139Q36 -100 -32 -50L-38 -64Q8 -96 14 -150Z", d.Main);
    }

    /// <summary>The two crossed collars of a robe, its left side over its right.</summary>
    private static void Wrap(Ink ink, Tone collar, Tone under)
    {
        ink.Shape("M-18 -157L6 -112L24 -157Z", under);
        ink.Shape("M-24 -156L-12 -158Q2 -118 20 -92L10 -84Q-14 -116 -24 -156Z", collar);
        ink.Shape("M28 -156L16 -158Q4 -110 -34 -62L-24 -54Q20 -102 28 -156Z", collar);
    }

    private static void Collar(Ink ink, Dress d) => ink.Shape("M-18 -156L-24 -146Q-8 -134 4 -122Q18 -134 28 -146L22 -156Q4 -130 -18 -156Z", d.Inner);

    private static void Obi(Ink ink, Dress d, Tone tone)
    {
        ink.Shape("M-38 -58Q4 -46 42 -58L44 -20Q4 -8 -42 -20Z", tone, Dress.FarSide, shadeStrength: .5f);
        ink.Line("M-39 -38Q4 -26 42 -38", d.Trim.Top, 5);
        ink.Shape(Star(8, -32, 9, 4), d.Trim);
    }

    private static void Sash(Ink ink, Tone tone)
    {
        ink.Shape("M-43 -30Q4 -16 46 -30L46 -6Q4 8 -44 -6Z", tone, Dress.FarSide, shadeStrength: .5f);
        ink.Shape("M-30 -20Q-14 -28 -8 -16Q-2 10 -16 40Q-24 30 -32 36Q-22 6 -30 -20Z", tone);
    }
}
