/*
 * Paints items, money and tickets from outlines with fixed coordinates. Of reads a table row and
 * hands back a drawing that runs later, when a picture calls it; the private methods hold one
 * motif each and vary it by rarity, weapon type, beast or last digit. These motifs lie around the
 * origin and leave place and scale to the caller, while Coins lays out its own area with the
 * middle at x 64. Paint covers what was drawn before it, so the order of calls within a method
 * decides what lies in front.
 */
using ONYR.UI.Scenes.Myroom.Item;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>Drawings of material items, money and tickets, around the origin and about 100 high.</summary>
public static class Items
{
    private static readonly Tone Wood = Palette.Two("#C9925E", "#8A5A34"), Copper = Palette.Two("#D99A6A", "#8A4E2A"),
        Sumi = Palette.Two("#4A4150", "#17141C");

    /// <summary>Metals by rarity.</summary>
    private static Tone Metal(int rarity) => rarity switch { 1 => Wood, 2 => Copper, 3 => Palette.Steel, _ => Palette.Gold };

    /// <summary>
    /// Picks the drawing without running it: the lambda keeps the numbers read here and needs only
    /// an Ink later. Things.OfItem puts such a drawing in the middle of a 280 square at scale 2.3,
    /// so what reaches further than about 60 from the origin (140 / 2.3) is cut off there.
    /// </summary>
    public static Action<Ink> Of(MasterRow item)
    {
        var (rarity, weapon, beast) = (item.Number("rarity_id"), item.Number("weapon_type_id"), item.Number("drenn_type_id"));
        // A beast's number wins over the item type, so this test has to stay before the switch.
        // Relic also relies on getting a number above 0 from here.
        if (beast > 0) return i => Relic(i, beast);
        // Kinds without a case of their own become ore. An exchange item is told by the last digit
        // of its id: one ending in 4 gets the Pass, one ending in 2 the steel disc with a handle.
        return (MaterialItemTypeKind)item.Number("item_type") switch
        {
            MaterialItemTypeKind.LIMIT_BREAK => i => Seal(i, Metal(rarity)),
            MaterialItemTypeKind.AROUSAL => i => Scroll(i, rarity, weapon),
            MaterialItemTypeKind.EXCHANGE => i => Token(i, item.Number("material_item_id") % 10),
            _ => i => Ore(i, rarity),
        };
    }

    public static void Money(Ink i)
    {
        // The upper coin comes last, so it lies over the two lower ones.
        foreach (var (x, y) in ((float, float)[])[(-22, 18), (22, 20), (0, -14)])
        {
            i.Shape(Circle(x, y, 28), Palette.Gold);
            i.Line(Circle(x, y, 20), Palette.Gold.Dark(.3f).Bottom, 2.4f);
            i.Shape(Box(x - 8, y - 8, 16, 16, 2), Sumi);
        }
    }

    /// <summary>A cut jewel, as on the header's counter.</summary>
    public static void Coin(Ink i)
    {
        var (water, shine) = (Palette.Attribute(2), Palette.Attribute(2).Light(.8f).Top);
        // The blurred glow has to come before the jewel, or it would veil the facets.
        i.Group(() => i.Flat(Circle(0, 0, 44), water.Light(.6f).Alpha(.6f)), blur: 8);
        i.Shape("M0 -46L40 -14L22 44H-22L-40 -14Z", water.Light(.25f), "M0 -46L18 -14L0 44H50V-50Z", light: "M0 -42L-17 -16H-34Z");
        i.Line("M-38 -14H38M-18 -14L0 42L18 -14L0 -44Z", shine, 3);
        i.Flat(Star(28, -34, 13, 4, .3f), Palette.White);
    }

    /// <summary>The shop's heaps, from 1 to 6: one jewel, a few, a full tray, a chest that runs over.</summary>
    public static void Coins(Ink i, int size)
    {
        (float X, float Y)[] places = [(0, -2), (-26, 6), (26, 6), (-14, -20), (15, -22), (0, -40), (-36, -14), (37, -16)];
        // Sizes 1 to 6 give 1, 2, 3, 5, 6 and 8 jewels. Size 6 uses up all the places; a count
        // beyond the end of the list would make the slice below throw, so a larger heap needs more
        // places first.
        var count = size switch { < 4 => size, 6 => 8, _ => size + 1 };
        // Size 2 skips the middle place and takes the pair at -26 and 26, drawn in to 43.2 and
        // 84.8 by the factor .8. The reversed order paints the first places last, so the middle
        // jewel ends in front. One or two jewels ignore y and are larger, at scale .72 and .64
        // against .5 in the bigger heaps.
        foreach (var (x, y) in places[(size == 2 ? 1 : 0)..][..count].Reverse())
            i.At(64 + x * (size == 2 ? .8f : 1), size < 3 ? 62 : 68 + y, () => Coin(i), x * .6f, size < 3 ? .8f - size * .08f : .5f);
        // One or two jewels lie free. From 3 on, the container's front is painted over the lower
        // parts of the heap, which makes the jewels seem to lie inside.
        if (size < 3) return;
        // Sizes 3 and 4 get a tray 18 high, 5 and 6 a chest 38 high. The star's y of 101 is the
        // middle of that chest, 82 + 19, and has to move with its height.
        var (tone, height) = size < 5 ? (Palette.Lacquer, 18) : (size == 5 ? Palette.Indigo : Palette.Gold, 38);
        i.Shape(Box(14, 82, 100, height, 6), tone);
        if (size >= 5) i.Shape(Star(64, 101, 12, 4, .6f), size == 5 ? Palette.Gold : Palette.Lacquer);
    }

    public static void Soul(Ink i)
    {
        // Glow, dark ball, then the violet swirl: each step covers part of the one before, so the
        // swirl stays readable on the dark ground.
        i.Group(() => i.Flat(Circle(0, 0, 44), Palette.Violet.Light(.5f).Alpha(.6f)), blur: 8);
        i.Shape(Circle(0, 4, 33), Sumi, "M8 -40Q40 4 4 40H50V-40Z", light: Oval(-13, -10, 8, 12));
        i.Stroke("M-18 12Q-6 28 12 20Q24 10 14 -2Q2 -10 -2 4", Palette.Violet.Light(.45f).Top, 8);
        i.Stroke("M6 -28Q22 -40 14 -52", Sumi.Bottom, 9, 1);
    }

    /// <summary>
    /// Kind 1 is paper with a lacquer star; any other number gives the golden ticket with a white
    /// star.
    /// </summary>
    public static void Ticket(Ink i, int kind)
    {
        // The tilt of -16 and the scale of 1.1 apply to the whole ticket, so the coordinates
        // inside can be those of an upright one. The sides dip in by half the distance to the
        // control points at 36 and -36, which makes the notches.
        i.At(0, 0, () =>
        {
            i.Shape("M-46 -26H46V-8Q36 0 46 8V26H-46V8Q-36 0 -46 -8Z", kind == 1 ? Palette.Paper : Palette.Gold, "M-50 10H50V30H-50Z",
                shadeStrength: .35f);
            i.Line("M-24 -22V22", Palette.SoftInk, 2.4f);
            i.Shape(Star(10, 0, 18, 5, .5f), kind == 1 ? Palette.Lacquer : Palette.White);
        }, -16, 1.1f);
    }

    /// <summary>A seal beside its red print.</summary>
    private static void Seal(Ink i, Tone tone)
    {
        i.At(24, 24, () =>
        {
            i.Shape(Box(-22, -22, 44, 44, 6), Palette.Lacquer);
            i.Write("印", 0, 0, 32, Palette.White, serif: true);
        }, 8);
        // Comes after the print so that the seal stands in front where the two overlap.
        i.At(-16, -6, () =>
        {
            i.Shape("M-11 -20Q-22 -44 0 -46Q22 -44 11 -20L13 8H-13Z", tone, "M4 -50V10H30V-50Z", light: Oval(-6, -35, 4, 6));
            i.Shape(Box(-26, 4, 52, 26, 5), tone, "M10 0V34H30V0Z", shadeStrength: .4f);
            i.Shape(Box(-24, 28, 48, 9, 2), Palette.Lacquer);
        }, -14);
    }

    /// <summary>
    /// The weapon type chooses the cover and the sign, the rarity only the metal of the band.
    /// </summary>
    private static void Scroll(Ink i, int rarity, int weapon)
    {
        // Types 1 to 3 map to the entries 0 to 2. The clamp keeps others in range: 0 gives the
        // first cover, 5 the last. The sign below uses the same index, so both lists must keep the
        // same order.
        var cover = ((Tone[])[Palette.Lacquer, Palette.Indigo, Palette.Moss])[Math.Clamp(weapon - 1, 0, 2)];
        i.At(0, 0, () =>
        {
            // The rod is 108 long and the roll 84, so 12 of the wood show at each end once the
            // roll is painted over it.
            i.Shape(Box(-54, -14, 108, 28, 8), Wood.Dark(.3f));
            i.Shape(Box(-42, -24, 84, 48, 6), cover, "M-50 4H50V30H-50Z", light: Box(-36, -18, 60, 6, 3));
            i.Shape(Box(-13, -26, 26, 52, 3), Metal(rarity));
            // Turned by 32 against the scroll's -32, so the sign stands upright on the slanting
            // roll.
            i.At(0, 0, () => i.Flat(Atlas.Symbols.All[((string[])["sword", "lance", "bow"])[Math.Clamp(weapon - 1, 0, 2)]], Palette.Ink),
                32, .72f);
        }, -32);
    }

    /// <summary>
    /// Rarity 3 is a single dark drop and ends early; 1 is dark stone with golden sparks; any other
    /// value is the same heap in steel.
    /// </summary>
    private static void Ore(Ink i, int rarity)
    {
        if (rarity == 3)
        {
            i.Shape("M0 -46Q34 2 32 18Q28 44 0 44Q-28 44 -32 18Q-34 2 0 -46Z", Sumi, "M8 -50Q34 10 4 50H50V-50Z",
                light: Oval(-14, 10, 6, 13));
            i.Flat(Oval(0, 30, 14, 4), Palette.Violet.Light(.4f));
            return;
        }

        var tone = rarity == 1 ? Palette.Two("#6A6470", "#2E2A34") : Palette.Steel;
        // Three stones from back to front. The right one is lighter and the front one darker than
        // the base tone, which keeps them apart where they overlap.
        i.Shape("M-46 30L-38 0L-14 -12L4 6L8 32Z", tone, "M-20 -12L-14 40H20V-12Z");
        i.Shape("M-8 34L2 -18L26 -36L46 -8L44 34Z", tone.Light(.12f), "M26 -36L20 40H60V-36Z", light: "M8 -14L24 -28L18 -8Z");
        i.Shape("M-26 38L-12 18L12 22L20 38Z", tone.Dark(.15f));
        if (rarity == 1) foreach (var (x, y) in ((float, float)[])[(-24, 10), (14, -2), (30, 16), (0, 30)])
            i.Flat(Star(x, y, 5, 4, .4f), Palette.Gold.Top);
    }

    private static void Relic(Ink i, int beast)
    {
        // Beasts share five attribute colours in turn: 1 to 5 keep their number, 6 starts again at
        // 1. The shapes do not repeat that way, since the switch sends 5 and above to the
        // scroll-like default.
        var glow = Palette.Attribute((beast - 1) % 5 + 1);
        i.Group(() => i.Flat(Circle(0, 0, 42), glow.Light(.45f).Alpha(.6f)), blur: 9);
        switch (beast)
        {
            case 1:
                i.Shape("M-30 36Q-44 -20 24 -48Q8 -14 34 30Q10 16 -2 40Q-14 24 -30 36Z", Sumi);
                i.Stroke("M-18 22Q-24 -10 10 -34", glow.Top, 8);
                break;
            case 2:
                // Three equal plates, 20 apart, from top to bottom, so each lower plate overlaps
                // the one above.
                for (var n = 0; n < 3; n++)
                    i.At(0, -20 + n * 20, () => i.Shape("M-32 -12Q0 -26 32 -12Q34 16 0 26Q-34 16 -32 -12Z", Sumi,
                        light: "M-22 -10Q0 -20 20 -12L0 0Z"));
                i.Stroke("M-18 26Q0 36 18 26", glow.Top, 7);
                break;
            case 3:
                i.Shape("M-34 44Q-40 -10 28 -50Q44 -4 4 26Q-10 34 -22 34L-28 46Z", Sumi);
                i.Stroke("M-30 42Q-10 -4 24 -42M-8 10L22 4M-16 24L10 22", glow.Top, 5);
                break;
            case 4:
                i.Shape("M-34 24Q-34 -34 0 -36Q34 -34 34 24Z", Palette.Gold, "M10 -40V30H40V-40Z", light: "M-24 0Q-20 -22 -6 -26L-12 6Z");
                i.Shape(Box(-40, 20, 80, 13, 6), Palette.Gold);
                i.Shape(Circle(0, 38, 9), Sumi);
                i.Line(Circle(0, -42, 8), Palette.Lacquer.Top, 5);
                break;
            default:
                i.Shape(Box(-30, -34, 60, 12, 4) + Box(-30, 24, 60, 12, 4), Wood);
                i.Shape(Box(-22, -24, 44, 50, 6), Sumi);
                i.Line("M-20 -14L20 -6M-20 -2L20 6M-20 10L20 18", glow.Light(.4f).Top, 4);
                i.Line("M22 16Q46 20 40 44", glow.Light(.3f).Top, 4);
                break;
        }
    }

    /// <summary>The lacquered tag that lets its bearer into the night theatre.</summary>
    private static void Pass(Ink i)
    {
        i.Shape("M0 -50L27 -34V46H-27V-34Z", Sumi, light: "M-22 -30L-4 -42V-32L-22 -20Z");
        i.Line("M0 -41L20 -29V39H-20V-29Z", Palette.Gold.Top, 2.4f);
        i.Write("夜", 0, 6, 34, Palette.Gold.Top, serif: true);
        i.Flat(Circle(0, -25, 5), Palette.Lacquer);
    }

    /// <summary>The wooden tag of the practice ground.</summary>
    private static void Tag(Ink i)
    {
        // The two characters stand 30 apart below the red ring at the top, which leaves the ring
        // free.
        i.Shape(Box(-24, -44, 48, 88, 6), Wood, "M8 -50V50H40V-50Z", shadeStrength: .4f);
        i.Line(Circle(0, -32, 5), Palette.Lacquer.Top, 4);
        i.Write("稽", 0, -4, 30, Palette.Ink, serif: true);
        i.Write("古", 0, 26, 30, Palette.Ink, serif: true);
    }

    /// <param name="kind">The last digit of an exchange item's id.</param>
    private static void Token(Ink i, int kind)
    {
        // Only 1, 2 and 4 have a drawing of their own; the digits 0, 3 and 5 to 9 fall to the
        // wooden tag.
        switch (kind)
        {
            case 1:
                i.Shape("M-40 14L-24 -26L14 -34L42 -4L28 32L-16 36Z", Palette.Two("#8A7A74", "#4A4040"), "M14 -34L4 40H60V-34Z",
                    light: "M-22 -16L8 -26L0 -12Z");
                Creatures.Critters.Flame(i, 16, -8, .5f, Palette.Lacquer);
                break;
            case 2:
                i.Shape(Circle(0, -6, 34), Palette.Steel, "M8 -50Q30 0 0 40H50V-50Z", light: Oval(-12, -18, 9, 7));
                i.Shape("M-8 24H8L4 50H-4Z", Palette.Steel.Dark(.3f));
                break;
            case 4: i.At(0, 0, () => Pass(i), -10); break;
            default:
                i.At(0, 0, () => Tag(i), 10);
                break;
        }
    }
}
