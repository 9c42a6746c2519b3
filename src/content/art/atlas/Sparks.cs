using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>What flies, falls and flashes: sprites for particles and effects. The white ones take any colour.</summary>
public static class Sparks
{
    public static IEnumerable<Picture> Sprites()
    {
        yield return Soft("dot_soft", 64, i => i.Flat(Circle(32, 32, 16), Palette.White), 7);
        yield return Soft("smoke", 96, i => i.Flat(Puff(48, 48, 24, 7), Palette.White), 6);
        yield return Soft("ray", 96, i => i.Flat("M44 4H52L58 92H38Z", Palette.White), 4);
        yield return Plain("spark", 64, i => i.Flat(Star(32, 32, 30, 4, .16f), Palette.White));
        yield return Plain("star_white", 64, i => i.Flat(Star(32, 32, 28, 5, .45f), Palette.White));
        yield return Plain("ring_white", 128, i => i.Line(Circle(64, 64, 56), Palette.White, 7));
        yield return Plain("slash", 192, i => { i.Stroke("M12 150Q110 150 178 26", Palette.White, 34, 0, .1f); i.Stroke("M40 168Q120 160 170 70", Palette.White.WithAlpha(150), 10); });
        yield return Plain("slash_round", 192, i => i.Stroke("M160 60A72 72 0 1 0 166 118", Palette.White, 32, .1f, .3f));
        yield return Plain("thrust", 192, i => i.Flat("M8 96Q110 72 186 96Q110 120 8 96Z", Palette.White));
        yield return Plain("crack", 128, i => i.Line("M64 64L50 30L60 6M64 64L98 44L122 50M64 64L90 96L86 122M64 64L34 88L8 84M64 64L30 52L14 30", Palette.White, 6));
        yield return Plain("crescent", 192, i => i.Flat("M20 128C10 50 84 -6 164 34C118 16 62 54 62 104C62 138 88 164 124 172C72 184 26 168 20 128Z", Palette.White));
        yield return Plain("wisp_white", 64, i => i.Flat("M34 4Q56 20 52 38Q48 58 30 58Q10 56 10 38Q12 24 24 20Q24 30 30 28Q38 22 34 4Z", Palette.White));
        yield return Plain("chevron_white", 64, i => i.Flat("M32 6L58 32V48L32 24L6 48V32Z", Palette.White));
        yield return Plain("bubble_white", 48, i => { i.Flat(Circle(24, 24, 19), Palette.White.WithAlpha(110)); i.Line(Circle(24, 24, 18), Palette.White, 4); i.Flat(Circle(17, 16, 4), Palette.White); });
        yield return Plain("hit", 128, i => i.Flat(Star(64, 64, 60, 9, .38f), Palette.White));

        yield return Plain("ink_blot", 96, i => { i.Flat(Puff(48, 50, 27, 9, .03f), Palette.Night); foreach (var (x, y, r) in ((float, float, float)[])[(14, 30, 5), (82, 24, 4), (86, 70, 6), (22, 82, 4), (54, 8, 4)]) i.Flat(Circle(x, y, r), Palette.Night); });
        yield return Plain("ink_drop", 48, i => i.Flat("M24 4Q42 26 40 34Q36 45 24 45Q12 45 8 34Q6 26 24 4Z", Palette.Night));
        yield return Plain("brush_stroke", 256, i => { i.Stroke("M6 128Q130 100 250 130", Palette.White, 74, .25f, .1f); i.Stroke("M30 168Q140 150 236 152", Palette.White, 10, .4f); });

        yield return Plain("petal", 48, i => Leaf(i, "M24 44Q4 30 10 12L20 10L24 4L29 10L38 12Q44 30 24 44Z", Palette.Two("#FBDDE0", "#E58FA0")));
        yield return Plain("maple", 64, i => Leaf(i, "M32 60V44L12 50L16 38L4 30L18 28L14 14L26 20L32 4L38 20L50 14L46 28L60 30L48 38L52 50L34 44V60Z", Palette.Two("#E8803A", "#B8321E")));
        yield return Plain("leaf", 48, i => Leaf(i, "M8 42Q4 10 42 6Q44 40 14 38Z", Palette.Moss.Light(.15f)));
        yield return Plain("paper_scrap", 48, i => Leaf(i, "M8 12L34 6L42 34L16 42Z", Palette.Paper));
        yield return Plain("rain", 32, i => i.Stroke("M18 2L14 30", Palette.Attribute(2).Light(.6f).Top, 4));
        yield return Plain("snow", 48, i => i.At(24, 24, () => i.Flat(Symbols.All["flake"], Palette.White), 0, 1.2f));
        yield return Plain("ember", 32, i => i.Flat(Star(16, 16, 13, 5, .7f), Palette.Two("#FFD98A", "#F0702A")));
        yield return Plain("foil", 32, i => i.Flat("M6 8L24 4L28 22L12 28Z", Palette.Gold));
        yield return Plain("flame", 64, i => i.At(30, 56, () => { i.Flat("M-22 0Q-40 -26 -12 -46Q-12 -30 2 -26Q0 -44 14 -54Q14 -34 26 -24Q34 -4 14 4Q-8 10 -22 0Z", Palette.Two("#FFC05A", "#D8402A")); i.Flat("M-8 -2Q-14 -16 2 -26Q2 -16 10 -12Q12 0 2 2Q-6 4 -8 -2Z", "#FFF0C0"); }));
        yield return Plain("soul_wisp", 64, i => i.Flat("M34 4Q56 20 52 38Q48 58 30 58Q10 56 10 38Q12 24 24 20Q24 30 30 28Q38 22 34 4Z", Palette.Violet.Light(.35f)));
        yield return Plain("heart", 48, i => { i.Outline = 3; i.At(24, 24, () => i.Shape(Symbols.All["heart"], Palette.Lacquer.Light(.15f)), 0, 1.25f); });
        yield return Plain("coin", 40, i => { i.Outline = 3; i.Shape(Circle(20, 19, 15), Palette.Gold); i.Flat(Box(15, 14, 10, 10, 1), Palette.Ink); });
        yield return Plain("shadow_ground", 192, i => i.Flat(Oval(96, 96, 90, 40), new Tone(Palette.Night, Palette.Night).Alpha(.38f)));
        yield return Plain("aim_circle", 256, i => { i.Flat(Circle(128, 128, 118), Palette.White.WithAlpha(60)); i.Line(Circle(128, 128, 120), Palette.White, 7); });
    }

    private static void Leaf(Ink i, string shape, Tone tone)
    {
        i.Outline = 2;
        i.Shape(shape, tone);
    }

    private static Picture Plain(string name, int size, Action<Ink> draw) => new(name, size, size, draw);

    private static Picture Soft(string name, int size, Action<Ink> draw, float blur) => new(name, size, size, i => i.Group(() => draw(i), blur: blur));
}
