/*
 * Draws each small picture as code on an Ink, and returns it as a Picture that holds a file name,
 * a size and the drawing itself. Paths are SVG path text, mostly written around the origin, and
 * the callers move, turn and scale them into place. Stamps borrow the bust of a figure or enemy
 * from the Troupe; the other pictures need only the palette, the outlines and the named symbols.
 * Two lookups carry the rest: skill icons find their ground and sign in a numbered table, and
 * group icons go round a list of symbol names. Both fall back by remainder, so numbers beyond
 * their end still get a picture.
 */
using ONYR.Content.Art.Atlas;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>Small pictures with a meaning: stamps, skills, ranges, crests, signs of chat groups.</summary>
public static class Vignettes
{
    /// <summary>
    /// The order is disc, bust, name: the bust lies over the disc, and the name over both.
    /// AttributeOf picks the disc's colour from the id of whoever is shown.
    /// </summary>
    public static Picture Stamp(MasterRow stamp, StampSet set, Troupe troupe) => new($"stamp_1{stamp.Number("stamp_id"):D4}", 180, 180, i =>
    {
        i.OutlineColour = Palette.White;
        i.Outline = 9;
        i.Shape(Circle(90, 76, 66), Palette.Attribute(AttributeOf(set.Who)).Light(.4f));
        i.OutlineColour = Palette.Ink;
        i.Canvas.Save();
        // A wide bust is cut to the disc itself. Otherwise the path leaves all above y = 76 open
        // and follows the disc's lower half below it, so hair or horns may rise over the rim while
        // the shoulders still end at it.
        using (var clip = Ink.Parse(set.IsWide ? Circle(90, 76, 66) : "M-20 -60H200V76H156A66 66 0 0 1 24 76H-20Z"))
            i.Canvas.ClipPath(clip, antialias: true);
        i.At(90, 84, () => troupe.DrawBust(i, set.Who, set.Mood), 0, set.IsWide || set.IsTall ? .64f : .76f);
        // Ends the clip, which would otherwise cut the name too, since its baseline area lies at
        // the disc's lower rim.
        i.Canvas.Restore();
        var text = stamp.Text("name");
        i.Hand = new Roughness(.7f, 8, 5);
        // Up to four letters keep the full size of 34, as 162 / 4 is 40.5; five get 32.4 and nine
        // get 18, so the name stays within the 180 of the picture.
        i.Write(text, 90, 152, MathF.Min(34, 162f / text.Length), Palette.Lacquer, serif: true, edge: 5, edgeColour: Palette.White);
    });

    /// <summary>The first digit of a unit's id and the third of an enemy's, which is longer. The guides have none.</summary>
    private static int AttributeOf(int who) => who >= 10000000 ? who / 100000 % 10 : who / 1000000;

    /// <summary>Skill icons by their number.</summary>
    private static readonly Dictionary<int, (Tone Ground, Action<Ink> Sign)> Skills = new()
    {
        [1] = (Palette.Lacquer, i =>
        {
            i.Stroke("M-34 22Q10 20 36 -32", Palette.White, 22);
            i.Stroke("M-36 2Q0 2 22 -30", Palette.Gold.Top, 11);
        }
        ),
        [2] = (Palette.Lacquer, i =>
        {
            i.Stroke("M-38 -16H10M-38 0H20M-38 16H10", Palette.Gold.Top, 8, 0, 1);
            i.Flat("M4 -30L40 0L4 30L14 0Z", Palette.White);
        }
        ),
        [3] = (Palette.Lacquer, i =>
        {
            i.Stroke("M30 -16A34 34 0 1 0 34 8", Palette.White, 17, .2f, .9f);
            i.Stroke("M14 -8A16 16 0 1 0 16 4", Palette.Gold.Top, 9);
        }
        ),
        [4] = (Palette.Moss, i =>
        {
            i.Stroke("M-38 8Q0 44 38 8", Palette.White, 20);
            i.Stroke("M-30 -10Q0 16 30 -10", Palette.Gold.Top, 10);
        }
        ),
        [5] = (Palette.Moss, i =>
        {
            i.Line("M-36 36L10 -10", Palette.White, 9);
            i.Flat("M36 -36L22 10L8 -4L-10 -22Z", Palette.White);
            i.Stroke("M-8 -34L-30 -12M34 8L12 30", Palette.Gold.Top, 7);
        }
        ),
        [6] = (Palette.Indigo, i => { Sign(i, "shield", Palette.White, 2.1f); i.Flat("M-4 -18H4L2 8H-2ZM-4 14H4V20H-4Z", Palette.Lacquer); }
        ),
        [7] = (Palette.Indigo, i =>
        {
            i.Line("M-36 30L22 -22", Palette.White, 6);
            i.Flat("M38 -36L28 -8L10 -26Z", Palette.White);
            i.Flat("M-38 14L-20 14L-20 32L-34 38Z", Palette.Gold.Top);
        }
        ),
        [8] = (Palette.Indigo, i =>
        {
            // Three arrows falling side by side, each given by its middle. The one at (0, 8) has
            // its shaft from -20 to 20 and its gold tip at 38.
            foreach (var (x, y) in ((float, float)[])[(-24, -10), (0, 8), (24, -6)])
            {
                i.Line($"M{x} {y - 28}V{y + 12}", Palette.White, 5);
                i.Flat($"M{x} {y + 30}L{x - 9} {y + 8}H{x + 9}Z", Palette.Gold.Top);
            }
        }
        ),
        [9] = (Palette.Moss, i =>
        {
            Sign(i, "water", Palette.White, 2.2f);
            // The cross has the lower colour of this icon's own ground, so that it looks cut out
            // of the drop. Whoever changes the ground must change it here too.
            i.Flat("M-4 -8H4V2H14V10H4V20H-4V10H-14V2H-4Z", Palette.Moss.Bottom);
        }
        ),
        [10] = (Palette.Lacquer, i => { Sign(i, "fist", Palette.White, 1.8f); i.At(24, -22, () => Sign(i, "up", Palette.Gold, 1.1f)); }
        ),
        [11] = (Palette.Gold, i =>
        {
            Sign(i, "shield", Palette.White, 2.1f);
            i.At(0, 0, () => i.Flat(Star(0, 0, 14, 4, .4f), Palette.Gold.Bottom));
        }
        ),
        [12] = (Palette.Violet, i =>
        {
            i.Line("M-30 30L30 -30M-30 -30L30 30M-36 0H36M0 -36V36", Palette.White, 4);
            // Outlines are path text, so two circles joined as strings are drawn as two rings by
            // one call.
            i.Line(Circle(0, 0, 16) + Circle(0, 0, 29), Palette.Gold.Top, 4);
        }
        ),
        [13] = (Palette.Moss, Leap),
    };

    private static void Leap(Ink i)
    {
        i.Stroke("M-34 26Q-16 -44 20 -6", Palette.White, 13, 0, .9f);
        i.Flat("M36 20L4 6L28 -16Z", Palette.White);
        i.Stroke("M-22 28Q-12 -12 6 4M10 30H36", Palette.Gold.Top, 7);
    }

    /// <summary>One that nobody has drawn yet takes the sign of another.</summary>
    public static IEnumerable<Picture> SkillIcons(IEnumerable<int> icons) =>
        icons.Distinct().Select(icon => new Picture($"thumb_skill_{icon:D9}", 96, 96, i =>
    {
        // Icon 20 is not in the table and takes 20 % 13 + 1 = 8, though its picture keeps the name
        // of number 20. The keys must therefore run from 1 without a gap, and a new entry shifts
        // which sign the unknown numbers borrow.
        var (tone, sign) = Skills.TryGetValue(icon, out var known) ? known : Skills[icon % Skills.Count + 1];
        i.Outline = 4;
        i.Shape(Circle(48, 48, 45.5f), tone);
        i.At(48, 48, () => sign(i), 0, .92f);
    }));

    /// <summary>Whom a special move reaches: one enemy, those in a line, all around, or friends.</summary>
    public static IEnumerable<Picture> Ranges() =>
        Enumerable.Range(1, 4).Select(kind => new Picture("mysteries_effect_type_graph_" + kind, 240, 160, i =>
    {
        i.Flat(Box(0, 0, 240, 160, 10), Palette.PaperShade);
        var tone = kind == 4 ? Palette.Moss : Palette.Lacquer;
        // The area is painted before the people, who stand on it. Its shape picks out those
        // reached: the circle surrounds only the enemy at (182, 80), the bar runs from the
        // attacker through that same one, and the large oval takes in all three.
        i.Flat(kind switch
        {
            1 => Circle(182, 80, 26),
            2 => Box(60, 62, 164, 36, 8),
            3 => Oval(130, 80, 100, 66),
            _ => Oval(84, 80, 78, 62),
        }, tone.Alpha(.42f));
        Who(i, 46, 80, Palette.Indigo);
        foreach (var (x, y) in ((float, float)[])[(182, 80), (146, 44), (146, 116)]) Who(i, x, y, Palette.Lacquer);
        if (kind == 4) foreach (var (x, y) in ((float, float)[])[(86, 48), (86, 112)]) Who(i, x, y, Palette.Indigo);
    }));

    /// <summary>Family crests, as they hang in the rooms of bosses.</summary>
    public static IEnumerable<Picture> Crests(int count) =>
        Enumerable.Range(1, count).Select(n => new Picture($"kamon_{n:D3}01_05", 256, 256, i =>
    {
        i.Line(Circle(128, 128, 112), Palette.Paper.Top, 12);
        // The number of parts goes by n % 4 and their shape by n % 5, so crests repeat only after
        // twenty. Crest 6 has 3 + 2 = 5 wedges, 72 degrees apart.
        for (var part = 0; part < 3 + n % 4; part++)
            i.At(128, 128, () => i.Flat((n % 5) switch
            {
                0 => "M-14 -20Q-44 -60 0 -96Q44 -60 14 -20Z",
                1 => "M0 -16L-30 -90H30Z",
                2 => Circle(0, -58, 30),
                3 => "M-10 -16Q-60 -70 10 -92Q-14 -60 14 -20Z",
                _ => "M0 -18L-26 -52L0 -92L26 -52Z",
            }, Palette.Paper), part * 360f / (3 + n % 4));
        i.Flat(Circle(128, 128, 13), Palette.Paper);
    }));

    /// <summary>
    /// The order counts, as ids choose by place, and each name must be one that Symbols.All knows.
    /// </summary>
    private static readonly string[] Groups = ["crown", "water", "wind", "light", "dark", "fire", "flag", "bolt", "heart", "cross"];

    /// <summary>
    /// Ids start at 1; 0 would look for place -1 in the list. Group 12 gets attribute 11 % 5 + 1 =
    /// 2 and the sign at place 1, "water". Ten signs are twice five colours, so group 11 looks like
    /// group 1.
    /// </summary>
    public static Picture Group(int id) => new("icon_group_" + id, 96, 96, i =>
    {
        i.Shape(Circle(48, 47, 42), Palette.Attribute((id - 1) % 5 + 1));
        i.Line(Circle(48, 47, 34), Palette.Gold.Top, 2.4f);
        i.At(48, 47, () => Sign(i, Groups[(id - 1) % Groups.Length], Palette.White, 1.5f));
    });

    public static Picture TargetRing() => new("icon_targetcircle_enemy_s", 256, 256, i =>
    {
        // Gold, because whatever is red on the ground hurts.
        i.Line(Circle(128, 128, 98), Palette.Ink, 11);
        i.Line(Circle(128, 128, 98), Palette.Gold.Top, 6);
        // The tip of each arrow is 84 from the middle and its tail 120, so it crosses the ring at
        // 98 and points inwards.
        for (var n = 0; n < 4; n++) i.At(128, 128, () => i.Shape("M0 -84L-17 -120L0 -112L17 -120Z", Palette.Gold), n * 90);
    });

    /// <summary>A word of the guide in a balloon.</summary>
    public static Picture Balloon(string name, string text) => new(name, 420, 120, i =>
    {
        // The body ends at y = 88 and only the tail goes down to 114, which is why the words are
        // centred on 47 and not on half the picture's height.
        i.Shape("M6 24Q6 6 24 6H396Q414 6 414 24V70Q414 88 396 88H92L60 114L64 88H24Q6 88 6 70Z", Palette.Paper);
        i.Write(text, 210, 47, 24, Palette.Ink);
    });

    private static void Who(Ink i, float x, float y, Tone tone)
    {
        i.Outline = 3;
        // The point given is about the middle of the person: the shoulders end 18 below it, and
        // the head reaches 19 above.
        i.Shape($"M{x - 14} {y + 18}Q{x - 14} {y - 4} {x} {y - 4}Q{x + 14} {y - 4} {x + 14} {y + 18}Z", tone);
        i.Shape(Circle(x, y - 10, 9), Palette.Paper);
    }

    private static void Sign(Ink i, string name, Tone tone, float size) => i.At(0, 0, () =>
    {
        using var path = Ink.Parse(Symbols.All[name]);
        // With this rule an inner contour becomes a hole whichever way it was drawn, so symbols
        // need no care for direction.
        path.FillType = SKPathFillType.EvenOdd;
        i.Flat(path, tone);
    }, 0, size);
}
