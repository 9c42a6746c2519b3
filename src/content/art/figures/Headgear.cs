/*
 * Draws what a figure wears on its head, chosen by a key in a table of delegates. A caller takes
 * the piece, lets Back draw behind the head if there is one, and lets Front draw after the hair,
 * both with the same Ink and Dress. Four helmets differ only in the crest they hand to one method
 * and share a neck guard, and several other entries are put together from simpler ones. Within a
 * method later shapes cover earlier ones, so the order of calls decides what hides the joints.
 * Colours come from the Dress or from the Palette.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is worn on the head, in the coordinates of the face: a part behind the head, and one over the hair.</summary>
public static class Headgear
{
    /// <summary>
    /// Back is null when nothing lies behind the head, so it must be checked before the call. Front
    /// is never null in the table: "none" and "halo" fill it with a delegate that draws nothing.
    /// </summary>
    public sealed record Piece(Action<Ink, Dress> Front, Action<Ink, Dress>? Back = null);

    /// <summary>
    /// The keys are matched exactly, and the indexer throws for one that is not here. Entries made
    /// of two pieces call them from back to front: "lotus" draws the hood first and then sets the
    /// crown on it.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Piece> All = new Dictionary<string, Piece>
    {
        ["none"] = new((_, _) => { }),
        ["horns"] = new((i, d) => Helmet(i, d,
            "M-8 -96C-40 -110 -70 -150 -74 -214C-40 -190 -10 -160 4 -120C18 -160 48 -190 82 -214C78 -150 48 -110 16 -96Z"), NeckGuard),
        ["crescent"] = new((i, d) =>
            Helmet(i, d, "M-84 -166C-74 -80 82 -80 92 -166C110 -60 54 -66 4 -66C-46 -66 -102 -60 -84 -166Z"), NeckGuard),
        ["sun"] = new((i, d) => Helmet(i, d, Star(4, -136, 46, 12, .72f)), NeckGuard),
        ["antlers"] = new((i, d) => Helmet(i, d, "M-14 -100L-44 -140L-78 -142L-54 -156L-66 -196L-40 -164L-26 -206L-22 -152L4 -112"
            + "L30 -152L34 -206L48 -164L74 -196L62 -156L86 -142L52 -140L22 -100Z"), NeckGuard),
        ["headband"] = new(Headband),
        ["flower"] = new(Flower),
        ["ribbon"] = new(Ribbon),
        ["hairpin"] = new(Hairpin),
        ["ears"] = new(FoxEars),
        ["oni"] = new(OniHorns),
        ["mask"] = new(FoxMask),
        ["tiara"] = new(Tiara),
        ["hat"] = new(StrawHat),
        ["cap"] = new(CourtCap),
        ["hood"] = new(Hood, HoodBack),
        ["halo"] = new((_, _) => { }, Halo),
        ["veil"] = new(StageVeil, HoodBack),
        ["comb"] = new(Comb),
        ["glasses"] = new(Glasses),
        ["towel"] = new(Towel),
        ["circlet"] = new((i, d) => Circlet(i, d, .55f)),
        ["crest"] = new((i, d) => Circlet(i, d, 1.15f)),
        ["leaf"] = new((i, _) => i.Plumes("M4 -112Q20 -170 84 -176M2 -112Q-14 -146 -52 -148", 40, Palette.Attribute(3),
            Palette.Attribute(3))),
        ["tokin"] = new(Tokin),
        ["scholar"] = new((i, d) => { CourtCap(i, d); Glasses(i, d); }),
        ["lotus"] = new((i, d) => { Hood(i, d); Crown(i, d); }, HoodBack),
        ["crown"] = new(Crown),
        ["inkstick"] = new(Inkstick),
    };

    /// <summary>A headband with golden horns.</summary>
    private static void Circlet(Ink ink, Dress d, float size)
    {
        // The band goes first, so that the foot of the horns and their star cover its middle.
        Headband(ink, d);
        // The size scales the horns about the point (8, -46) and leaves the band as it is. Their
        // tips are 138 above that point: at .55 they reach about y -122, at 1.15 about y -205.
        ink.At(8, -46, () =>
        {
            ink.Shape("M0 8C-50 -4 -84 -60 -72 -138C-54 -84 -30 -52 0 -36C30 -52 54 -84 72 -138C84 -60 50 -4 0 8Z", d.Trim);
            ink.Shape(Star(0, -14, 22, 4, .6f), Palette.Lacquer);
        }, 0, size);
    }

    /// <summary>The small black cap of a mountain monk.</summary>
    private static void Tokin(Ink ink, Dress d)
    {
        ink.Line("M-78 -30Q0 -84 80 -32", d.Inner.Top, 6);
        // Painted over the strap, so that the strap seems to run behind the cap.
        ink.Shape("M-22 -58L-14 -96L10 -108L34 -96L40 -58Q10 -44 -22 -58Z", Palette.Named("black"));
        ink.Line("M10 -104L-2 -56M10 -104L22 -56", d.Trim.Top, 3);
    }

    private static void Crown(Ink ink, Dress d)
    {
        // The five plumes are drawn first because the band then hides their roots. The outer two
        // end at x -96 and 104, where the pendants below hang.
        ink.Plumes("M0 -96L-96 -136M8 -96L104 -136M0 -96L-58 -176M8 -96L66 -176M4 -92V-204", 36, d.Trim, d.Trim.Light(.5f));
        ink.Shape("M-62 -86Q4 -124 70 -86L64 -68Q4 -100 -56 -68Z", d.Trim);
        ink.Shape(Star(4, -104, 17, 4, .7f), d.Second);
        // Each side gets four stars, at y -116, -92, -68 and -44. Only the last is below -50 and
        // takes the second colour.
        foreach (var x in (float[])[-96, 104])
            for (var y = -116; y < -30; y += 24) ink.Shape(Star(x, y, 10, 4), y > -50 ? d.Second : d.Trim);
    }

    private static void Inkstick(Ink ink, Dress d) => ink.At(4, -84, () =>
    {
        ink.Shape(Box(-44, -124, 88, 130, 8), Palette.Named("black"));
        // The frame lies 12 inside the left, right and upper edges of the stick, whose lower edge
        // is 6 below the origin and so overlaps the hair.
        ink.Line(Box(-32, -112, 64, 104, 4), d.Trim.Top, 3);
        ink.Write("墨", 0, -60, 52, d.Trim, serif: true);
    }, 7);

    private static void NeckGuard(Ink ink, Dress d)
    {
        // Darker than the helmet, so that it recedes behind head and neck.
        ink.Shape("M-92 -40Q-120 20 -134 56Q0 100 138 52Q122 16 96 -40Z", d.Main.Dark(.25f));
        ink.Line("M-104 -4Q0 30 108 -6M-120 28Q0 66 124 24", d.Trim.Top, 5);
    }

    /// <summary>
    /// The crest is a path in face coordinates. Its shade covers only x 10 to 120 and y -230 to
    /// -40, so a crest that reaches further stays unshaded there.
    /// </summary>
    private static void Helmet(Ink ink, Dress d, string crest)
    {
        ink.Shape("M-98 -32C-104 -160 112 -160 104 -34Q4 -64 -98 -32Z", d.Main, "M40 -160Q90 -90 80 -20H140V-160Z",
            light: "M-66 -60Q-60 -110 -24 -124Q-42 -96 -46 -62Z", shadeStrength: .6f);
        ink.Line("M-40 -52Q-40 -100 -12 -126M46 -52Q46 -100 20 -126", d.Main.Dark(.5f).Bottom, 4);
        ink.Shape("M-112 -22Q4 -76 118 -24L112 0Q4 -48 -106 2Z", d.Second, "M50 -60L60 20H140V-60Z", shadeStrength: .5f);
        // The crest comes after bowl and brow plate, and the stud after the crest, which pins it
        // down at (4, -76).
        ink.Shape(crest, d.Trim, "M10 -230H120V-40H10Z", shadeStrength: .5f);
        ink.Shape(Circle(4, -76, 13), d.Second);
    }

    private static void Headband(Ink ink, Dress d)
    {
        // This is the extension from Flourishes, not the bow of the same name below. With no turns
        // it yields one piece in the front colour, which widens from about a third of 22 at the
        // knot to the full 22 at the tip.
        ink.Ribbon("M-88 -24Q-130 -30 -170 6M-88 -22Q-116 10 -134 56", 22, d.Inner, d.Inner, 0);
        ink.Shape("M-92 -38Q4 -80 96 -40L96 -20Q4 -58 -91 -16Z", d.Inner, shadeStrength: .5f);
        ink.Flat(Circle(8, -49, 8), d.Second);
    }

    private static void Flower(Ink ink, Dress d) => ink.At(-66, -66, () =>
    {
        // One petal is turned about its root in steps of 72 degrees, a fifth of a circle: 10, 82,
        // 154, 226 and 298. The disc drawn next hides where the roots meet.
        for (var i = 0; i < 5; i++) ink.At(0, 0, () =>
            ink.Shape("M0 0Q-20 -14 -12 -32L0 -26L12 -32Q20 -14 0 0Z", d.Second.Light(.2f)), i * 72 + 10);
        ink.Shape(Circle(0, 0, 7), d.Trim);
        ink.Stroke("M-6 22Q-16 50 -8 76M8 22Q4 46 12 64", d.Trim.Top, 6, .5f, 1);
    });

    private static void Ribbon(Ink ink, Dress d) => ink.At(-58, -92, () =>
    {
        ink.Shape("M0 0Q-50 -42 -62 -8Q-58 28 0 4Z", d.Second, "M-70 4L0 0V40H-70Z");
        ink.Shape("M0 0Q50 -42 62 -8Q58 28 0 4Z", d.Second, "M70 4L0 0V40H70Z");
        // The knot is last, to cover the place where both loops start.
        ink.Shape(Box(-11, -11, 22, 24, 7), d.Trim);
    }, -24);

    /// <summary>
    /// Comb draws this too, so a change here shows in both pieces.
    /// </summary>
    private static void Hairpin(Ink ink, Dress d)
    {
        ink.Line("M-104 -96L-30 -122", d.Trim.Top, 7);
        ink.Shape(Star(-104, -96, 16, 6, .7f), d.Trim);
        ink.Stroke("M-106 -84Q-112 -50 -104 -30M-98 -84Q-96 -60 -92 -44", d.Second.Top, 7, .4f, 1);
    }

    private static void FoxEars(Ink ink, Dress d)
    {
        Tone fur = d.Trim.Light(.3f);
        // The shade lies on the right of both ears instead of being mirrored, since figures are
        // lit from the upper left.
        ink.Shape("M-84 -70Q-104 -140 -74 -184Q-34 -150 -22 -108Z", fur, "M-60 -190L-40 -90H0V-190Z", shadeStrength: .4f);
        ink.Shape("M86 -70Q104 -140 78 -184Q40 -150 28 -110Z", fur, "M80 -190L60 -90H120V-190Z", shadeStrength: .4f);
        // Both inner ears are one path with two closed parts. It is flat, so no outline separates
        // them from the fur.
        ink.Flat("M-72 -92Q-84 -132 -70 -162Q-48 -136 -42 -108ZM74 -92Q84 -132 72 -162Q54 -136 48 -108Z", d.Second.Light(.3f));
    }

    private static void OniHorns(Ink ink, Dress d)
    {
        ink.Shape("M-56 -90Q-70 -150 -40 -182Q-34 -140 -24 -104Z", Palette.Paper, "M-50 -190Q-46 -140 -36 -96H0V-190Z");
        ink.Shape("M60 -90Q76 -150 46 -182Q40 -140 28 -104Z", Palette.Paper, "M58 -190Q60 -140 46 -96H90V-190Z");
        // Drawn after the horns, to cover their lower ends with a cord.
        ink.Line("M-58 -98Q-42 -110 -24 -110M62 -98Q46 -110 28 -110", d.Trim.Top, 6);
    }

    /// <summary>
    /// Worn at the side of the head, tilted and a little reduced. The colours are fixed by the
    /// Palette; the Dress is taken only to match the delegate.
    /// </summary>
    private static void FoxMask(Ink ink, Dress d) => ink.At(-74, -62, () =>
    {
        ink.Shape("M-38 -20L-44 -62L-16 -42Q0 -46 16 -42L44 -62L38 -20Q36 20 0 42Q-36 20 -38 -20Z", Palette.White,
            "M10 -70L14 60H60V-70Z", shadeStrength: .3f);
        ink.Stroke("M-26 -12Q-14 -18 -8 -4M26 -12Q14 -18 8 -4", Palette.Lacquer.Top, 7, .3f);
        ink.Stroke("M-34 12L-18 14M34 12L18 14M0 -36V-22", Palette.Lacquer.Top, 5);
        ink.Flat(Circle(0, 26, 4), Palette.Ink);
    }, -22, .9f);

    private static void Tiara(Ink ink, Dress d)
    {
        ink.Shape("M-70 -52Q4 -88 78 -54L74 -40Q4 -72 -66 -36Z", d.Trim);
        ink.Shape("M4 -74L-18 -84L4 -128L26 -84Z", d.Trim);
        ink.Shape(Star(4, -84, 10, 4), d.Second);
        ink.Stroke("M-62 -42Q-66 -24 -60 -10M72 -44Q76 -26 70 -12", d.Trim.Top, 6, .4f, 1);
    }

    private static void StrawHat(Ink ink, Dress d)
    {
        var straw = Palette.Two("#E6C988", "#B08A46");
        ink.Shape("M-162 -30Q-40 -110 4 -170Q48 -110 170 -34Q4 -70 -162 -30Z", straw, "M30 -170Q70 -90 180 -30L60 -40Z",
            shadeStrength: .6f);
        // The straws all start at (4, -164), just below the peak, and fan out towards the brim.
        ink.Stroke("M4 -164Q-30 -90 -110 -42M4 -164Q-6 -90 -40 -52M4 -164Q20 -90 50 -52M4 -164Q50 -90 118 -46", straw.Dark(.4f).Bottom, 4);
        ink.Line("M-104 -40Q4 -74 110 -44", d.Second.Top, 6);
    }

    private static void CourtCap(Ink ink, Dress d)
    {
        ink.Shape("M-60 -86Q-56 -200 20 -214Q60 -210 58 -90Q0 -112 -60 -86Z", Palette.Two("#3A323C", "#17141C"),
            light: "M-40 -100Q-40 -170 0 -196Q-20 -150 -20 -106Z");
        ink.Line("M-64 -84Q0 -110 62 -88", d.Trim.Top, 7);
    }

    /// <summary>
    /// The dark inside of a hood, shared by "hood", "veil" and "lotus". It must be drawn before the
    /// head, which it would otherwise cover.
    /// </summary>
    private static void HoodBack(Ink ink, Dress d) =>
        ink.Shape("M-100 -30Q-136 70 -110 150Q0 176 112 150Q138 70 104 -30Z", d.Inner.Shade(.5f));

    private static void Hood(Ink ink, Dress d)
    {
        // The outline runs over the outside and returns along the inside, which leaves the face
        // open. The trim below follows that inner edge, so both paths have to be changed together.
        ink.Shape("M-104 120C-124 20 -116 -132 4 -136C124 -132 128 20 108 118Q92 126 80 108C92 40 84 -40 4 -52C-76 -40 -86 40 -76 110"
            + "Q-90 128 -104 120Z", d.Inner, "M60 -130Q110 -40 84 130H150V-130Z", shadeStrength: .4f);
        ink.Stroke("M-60 -52Q-100 0 -92 100M68 -52Q104 0 96 100", d.Inner.Dark(.3f).Bottom, 5);
        ink.Line("M-76 100C-86 40 -76 -40 4 -52C84 -40 92 40 80 100", d.Trim.Top, 4);
    }

    private static void Halo(Ink ink, Dress d)
    {
        // The ring is drawn twice: 9 wide over 17 leaves a dark rim of 4 on either side.
        ink.Line(Circle(4, -40, 150), Palette.Ink, 17);
        ink.Line(Circle(4, -40, 150), d.Trim.Top, 9);
        // Twelve rays at steps of 30 degrees. They begin 158 from the centre, just within the
        // ring's outer edge at 158.5, so no gap shows.
        for (var i = 0; i < 12; i++)
            ink.At(4, -40, () => ink.Shape("M-9 -158L0 -206L9 -158Z", d.Trim, "M0 -210V-150H20V-210Z"), i * 30);
    }

    /// <summary>The black cloth before a stagehand's face.</summary>
    private static void StageVeil(Ink ink, Dress d)
    {
        var black = Palette.Two("#3F3744", "#1B171F");
        ink.Shape("M-104 60C-120 -30 -112 -136 4 -140C120 -136 124 -30 108 60L92 40H-88Z", black, "M60 -130Q100 -40 90 70H150V-130Z");
        // Slightly lighter than the hood, or the cloth before the face could not be told from it.
        ink.Shape("M-80 -34Q4 -60 84 -34L92 104Q4 128 -84 106Z", black.Light(.12f), "M50 -60L60 130H110V-60Z",
            light: "M-60 -40L-70 100L-50 104L-40 -40Z");
        ink.Flat("M-54 22Q-34 8 -16 22Q-34 32 -54 22ZM26 22Q44 8 62 22Q44 32 26 22Z", Palette.White);
        ink.Line("M-84 -36Q4 -62 88 -36", d.Trim.Top, 5);
    }

    private static void Comb(Ink ink, Dress d)
    {
        ink.Shape("M-70 -98Q-56 -142 -14 -140L-20 -112Q-44 -112 -54 -88Z", d.Trim);
        Hairpin(ink, d);
    }

    private static void Glasses(Ink ink, Dress d)
    {
        // The bridge runs from x -5 to 21, exactly where the lenses end: -32 + 27 and 44 - 23.
        // Moving or resizing a lens means moving the bridge as well.
        ink.Line(Circle(-32, 24, 27) + Circle(44, 24, 23) + "M-5 20H21M-58 18L-84 12", Palette.Ink, 5);
        ink.Stroke("M-46 12L-36 4M34 12L42 5", Palette.White, 4, 1, 1);
    }

    private static void Towel(Ink ink, Dress d)
    {
        ink.Shape("M-92 -30Q4 -70 98 -32L96 -62C80 -130 -72 -130 -90 -62Z", d.Inner, "M40 -130Q84 -80 70 -20H120V-130Z",
            shadeStrength: .4f);
        // The knot at the side, laid over the edge of the cloth.
        ink.Shape("M92 -52L128 -72L124 -46L140 -28L100 -34Z", d.Inner);
        ink.Flat(Circle(-40, -74, 7) + Circle(0, -84, 7) + Circle(40, -76, 7) + Circle(-64, -54, 6), d.Main);
    }
}
