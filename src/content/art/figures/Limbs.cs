using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Arms and legs by kind: the upper piece hangs from shoulder or hip, the lower one from elbow or knee.</summary>
public static class Limbs
{
    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Upper, Action<Ink, Dress> Lower)> Arms = new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>)>
    {
        ["gauntlet"] = (TightSleeve, Gauntlet),
        ["bare"] = (Bare, Wrapped),
        ["wide"] = (WideSleeve, BellSleeve),
        ["glove"] = (Puff, LongGlove),
        ["plain"] = (TightSleeve, Cuff),
    };

    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Upper, Action<Ink, Dress> Lower)> Legs = new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>)>
    {
        ["greaves"] = (Trousers, Greave),
        ["boots"] = (BareThigh, TallBoot),
        ["stockings"] = (Stocking, LowBoot),
        ["wraps"] = (Trousers, Wraps),
    };

    private const string UpperArm = "M-17 -4Q-20 34 -15 76Q0 90 15 76Q19 34 17 -4Q0 -22 -17 -4Z";
    private const string Forearm = "M-15 -4Q-17 30 -12 70H12Q17 30 15 -4Q0 -16 -15 -4Z";
    private const string Thigh = "M-24 -16Q-28 50 -20 126Q0 140 20 126Q28 50 25 -16Z";
    private const string Shin = "M-19 -6Q-24 40 -14 112H13Q20 40 19 -6Q0 -20 -19 -6Z";
    private const string Far = "M5 -40Q10 40 3 160H60V-40Z";

    public static void Hand(Ink ink, Dress d, bool gloved)
    {
        var tone = gloved ? d.Leather : d.Skin;
        ink.Shape("M-11 -4Q-17 8 -12 19Q0 26 12 18Q16 6 11 -4Z", tone, Far, shadeStrength: .5f);
        ink.Stroke("M-12 8Q-2 4 5 10Q3 15 -4 14", Palette.Ink, 3.4f, .4f);
    }

    public static void Foot(Ink ink, Dress d) => ink.Shape("M-15 -16Q-20 6 -16 10H34Q34 -4 12 -16Z", d.Leather, "M-30 2H50V20H-30Z");

    private static void TightSleeve(Ink ink, Dress d)
    {
        ink.Shape(UpperArm, d.Inner, Far, shadeStrength: .5f);
        ink.Stroke("M-12 56Q0 62 10 54", d.Inner.Dark(.35f).Bottom, 3);
    }

    private static void Bare(Ink ink, Dress d)
    {
        ink.Shape(UpperArm, d.Skin, Far, shadeStrength: .5f);
        ink.Line("M-16 34Q0 42 17 34", d.Trim.Top, 6);
    }

    private static void Puff(Ink ink, Dress d)
    {
        ink.Shape(UpperArm, d.Skin, Far, shadeStrength: .5f);
        ink.Shape("M-18 -10Q-34 20 -22 44Q0 54 22 44Q32 16 18 -10Q0 -24 -18 -10Z", d.Main, Far);
        ink.Line("M-21 42Q0 52 21 42", d.Trim.Top, 5);
    }

    private static void WideSleeve(Ink ink, Dress d)
    {
        const string sleeve = "M-19 -8Q-30 40 -24 84Q0 98 24 84Q28 40 19 -8Q0 -24 -19 -8Z";
        ink.Cloth(sleeve, d.Main, d.Motif, Far);
    }

    private static void Gauntlet(Ink ink, Dress d)
    {
        ink.Shape(Forearm, d.Inner);
        ink.Shape("M-18 6Q-20 36 -15 66Q0 74 15 66Q20 36 18 6Q0 -4 -18 6Z", d.Main, Far);
        ink.Line("M-17 24Q0 32 18 24M-16 46Q0 54 16 46", d.Trim.Top, 4);
    }

    private static void Cuff(Ink ink, Dress d)
    {
        ink.Shape(Forearm, d.Inner, Far, shadeStrength: .5f);
        ink.Shape("M-15 48Q0 56 15 48L13 70H-13Z", d.Second);
    }

    private static void Wrapped(Ink ink, Dress d)
    {
        ink.Shape(Forearm, d.Inner, Far, shadeStrength: .5f);
        ink.Line("M-14 14L14 24M-14 32L14 42M-13 50L12 60M14 14L-14 24M13 34L-13 44", d.Inner.Dark(.4f).Bottom, 2.4f);
    }

    private static void LongGlove(Ink ink, Dress d)
    {
        ink.Shape(Forearm, d.Leather, Far, shadeStrength: .6f);
        ink.Shape("M-19 -2Q0 8 19 -2L17 14Q0 24 -17 14Z", d.Trim);
    }

    private static void BellSleeve(Ink ink, Dress d)
    {
        ink.Shape(Forearm, d.Skin);
        const string bell = "M-19 -10Q-34 30 -58 66Q-40 84 -18 70L22 62Q26 20 19 -10Q0 -22 -19 -10Z";
        ink.Cloth(bell, d.Main, d.Motif, Far);
        ink.Line("M-52 70Q-38 78 -18 66L20 58", d.Second.Top, 6);
    }

    private static void Trousers(Ink ink, Dress d) => ink.Shape(Thigh, d.Leather, Far, shadeStrength: .5f);

    private static void BareThigh(Ink ink, Dress d)
    {
        ink.Shape(Thigh, d.Skin, Far, shadeStrength: .5f);
        ink.Shape("M-28 -20H28L25 46Q0 56 -25 46Z", d.Leather);
    }

    private static void Stocking(Ink ink, Dress d)
    {
        ink.Shape(Thigh, d.Skin, Far, shadeStrength: .5f);
        ink.Shape("M-25 60Q0 70 25 60L20 128Q0 140 -20 128Z", d.Leather, Far, shadeStrength: .5f);
        ink.Line("M-24 64Q0 74 24 64", d.Trim.Top, 4);
    }

    private static void Greave(Ink ink, Dress d)
    {
        ink.Shape(Shin, d.Leather);
        ink.Shape("M-21 -22Q0 -34 21 -22L22 20Q20 70 15 94Q0 104 -16 94Q-24 60 -22 20Z", d.Main, Far, light: "M-14 -14Q-6 -20 -4 -18Q-10 20 -8 70Q-18 40 -14 -14Z");
        ink.Line("M-21 6Q0 16 22 6M-16 90Q0 98 15 90", d.Trim.Top, 4);
    }

    private static void TallBoot(Ink ink, Dress d)
    {
        ink.Shape(Shin, d.Skin);
        ink.Shape("M-23 -4Q0 10 23 -4Q26 50 15 114H-16Q-28 50 -23 -4Z", d.Leather, Far, shadeStrength: .6f);
        ink.Shape("M-26 -12Q0 4 26 -12L25 12Q0 26 -25 12Z", d.Main);
        ink.Shape(Star(0, 8, 8, 4), d.Trim);
    }

    private static void LowBoot(Ink ink, Dress d)
    {
        ink.Shape(Shin, d.Leather, Far, shadeStrength: .5f);
        ink.Shape("M-20 62Q0 72 20 62L16 114H-17Z", d.Second, Far);
        ink.Line("M-20 66Q0 76 20 66", d.Trim.Top, 4);
    }

    private static void Wraps(Ink ink, Dress d)
    {
        ink.Shape(Shin, d.Inner, Far, shadeStrength: .5f);
        ink.Line("M-18 10L18 22M-20 32L18 44M-18 54L16 66M-16 76L14 88M18 12L-19 30M17 56L-17 74", d.Inner.Dark(.4f).Bottom, 2.4f);
    }
}
