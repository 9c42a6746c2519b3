using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What hangs from the hip in front of the legs.</summary>
public static class Skirts
{
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["tassets"] = Tassets,
        ["long"] = Long,
        ["short"] = Short,
        ["tails"] = Tails,
        ["apron"] = Apron,
        ["hakama"] = Hakama,
        ["none"] = (_, _) => { },
    };

    private const string Far = "M24 -30L40 260H160V-30Z";

    private static void Tassets(Ink ink, Dress d)
    {
        foreach (var (x, turn, part) in ((float, float, float)[])[(44, -13, .9f), (-44, 14, 1), (15, -4, 1), (-16, 4, 1)])
            ink.At(x, -4, () =>
            {
                ink.Shape("M-17 -6H17L21 78Q0 88 -21 78Z", d.Main, x > 20 ? "M-40 -20H40V100H-40Z" : null, shadeStrength: .5f);
                for (var y = 16; y < 70; y += 20) ink.Line($"M-18 {y}Q0 {y + 7} 19 {y}", d.Trim.Top, 3.4f);
                ink.Line("M-19 72Q0 81 20 72", d.Second.Top, 5);
            }, turn, part, 1);
    }

    private static void Long(Ink ink, Dress d)
    {
        const string near = "M-46 0Q-64 100 -78 214Q-40 236 8 224Q2 90 14 0Z", far = "M46 0Q66 100 74 206Q44 226 2 220Q-18 100 -20 0Z";
        ink.Cloth(far, d.Main, d.Motif, Far, .9f, 30);
        ink.Cloth(near, d.Main, d.Motif, size: 30);
        ink.Line("M9 220Q3 90 13 8", d.Second.Top, 8);
        ink.Stroke("M-30 20Q-42 110 -50 216M36 30Q50 110 52 200", d.Main.Dark(.4f).Bottom, 4);
        ink.Stroke("M-76 208Q-40 230 6 218", d.Trim.Top, 8, .6f, .6f);
    }

    private static void Short(Ink ink, Dress d)
    {
        const string skirt = "M-44 -8Q-66 40 -74 84L-54 92L-40 82L-24 98L-6 86L12 98L30 84L46 92L66 80Q62 40 46 -8Z";
        ink.Cloth(skirt, d.Main, d.Motif, Far);
        ink.Stroke("M-32 4Q-44 50 -48 90M-12 4Q-16 50 -16 90M10 4Q18 50 20 90M28 4Q40 50 44 84", d.Main.Dark(.45f).Bottom, 4);
        ink.Line("M-71 76L-54 84L-40 74L-24 90L-6 78L12 90L30 76L46 84L63 73", d.Second.Top, 5);
    }

    private static void Tails(Ink ink, Dress d)
    {
        const string near = "M-50 -10Q-78 90 -90 190Q-56 200 -34 176Q-30 80 -14 -6Z", far = "M50 -10Q76 80 84 176Q60 190 44 172Q40 80 26 -6Z";
        ink.Cloth(far, d.Main, d.Motif, Far, .9f, 28);
        ink.Cloth(near, d.Main, d.Motif, size: 28);
        ink.Line("M-37 174Q-32 80 -18 0M47 170Q42 80 30 0", d.Trim.Top, 4);
    }

    private static void Apron(Ink ink, Dress d)
    {
        ink.Shape("M-46 -8Q-58 30 -56 56Q0 74 54 54Q56 26 46 -8Z", d.Leather, Far, shadeStrength: .5f);
        ink.Shape("M-22 -8H30L34 138L6 156L-28 138Z", d.Second, Far, shadeStrength: .4f);
        ink.Line("M-15 0L-21 132L6 146L27 132L23 0", d.Trim.Top, 3.4f);
        ink.Shape(Star(4, 84, 19, 5, .45f), d.Trim);
    }

    private static void Hakama(Ink ink, Dress d)
    {
        ink.Shape("M-6 -10L52 -10Q92 80 100 222Q40 246 6 230Z", d.Second, Far, shadeStrength: .9f);
        ink.Shape("M-48 -10L40 -10Q22 110 18 232Q-40 252 -90 228Q-72 100 -48 -10Z", d.Second);
        ink.Stroke("M-28 0Q-52 110 -58 234M-8 0Q-20 110 -22 238M12 0Q4 110 4 230M44 10Q60 110 64 226", d.Second.Dark(.45f).Bottom, 5);
        ink.Stroke("M-88 220Q-40 243 16 224M20 224Q50 236 98 214", d.Trim.Top, 5, .6f, .6f);
    }
}
