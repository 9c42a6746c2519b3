/*
 * Draws free-standing objects for roads, yards and graves, each with its foot near y 0 and
 * negative y upwards. Every property or method that returns a Prop builds a new one on each call,
 * from a drawing and a few settings such as Shadow, Density and Sway. Within a drawing the parts
 * go from back to front, since later shapes cover earlier ones. Some drawings share pieces: Cask
 * serves both Buckets and Casks, while Cart reuses the drawing of Bales and adds a Wheel.
 */
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>Small things that people leave along roads, in yards and on graves.</summary>
public static class Wayside
{
    public static Prop Jizo => new("jizo", ink =>
    {
        ink.Block(0, 0, 58, 14, Stone, 4);
        ink.Shape("M-22 -14Q-26 -60 0 -64Q26 -60 22 -14Z", Stone, "M8 -70V0H30V-70Z", shadeStrength: .6f);
        // The cloth lies over the body and the head over the cloth: the head reaches down to -54
        // and so covers the upper edge at -58.
        ink.Shape("M-20 -58H20Q18 -30 0 -26Q-18 -30 -20 -58Z", Vermilion);
        ink.Shape(Circle(0, -74, 20), Stone.Light(.2f));
        ink.Line("M-12 -74q4 4 8 0M4 -74q4 4 8 0M-3 -64q3 2 6 0", Palette.Ink, 2.2f);
        ink.Shape("M-36 -82L0 -108L36 -82Q0 -88 -36 -82Z", Straw);
    })
    { Shadow = 38, Density = 1 };

    public static Prop Scarecrow => new("scarecrow", ink =>
    {
        ink.Pole("M0 0V-130M-62 -108L62 -114", Wood, 5);
        // The coat hides the crossed poles except for their ends: the crossbar runs to 62 on both
        // sides, the sleeves only to about 52.
        ink.Shape("M-52 -120L52 -124L50 -90L22 -94L26 -48L10 -56L0 -44L-12 -56L-26 -48L-22 -92L-50 -88Z", Palette.Indigo.Light(.15f),
            inside: () => ink.Flat(Box(2, -84, 15, 15), Vermilion));
        ink.Shape(Circle(0, -140, 21), Plaster);
        ink.Letter("へへ", 0, -141, 15, Palette.Ink);
        ink.Shape("M-42 -148L0 -180L42 -152Q0 -158 -42 -148Z", Straw);
    })
    { Shadow = 30, Sway = .01f };

    public static Prop Haystack => new("haystack", ink =>
    {
        // The tiers go from the ground upwards, so that each covers the peak of the one beneath.
        // The first peaks at -62, for instance, and the second starts at -38.
        foreach (var (y, reach) in ((float, float)[])[(0, 56), (-38, 58), (-74, 44)])
            ink.Shape($"M{-reach} {y}Q{-reach * .7f} {y - 44} 0 {y - 62}Q{reach * .7f} {y - 44} {reach} {y}Q0 {y + 14} {-reach} {y}Z",
                Straw,
                $"M6 {y - 64}L{reach * .5f} {y + 14}H70V{y - 64}Z", shadeStrength: .5f, inside: () =>
                {
                    // Each straw starts at half its final x, so the lines spread towards the hem.
                    // With a reach of 56 they end at -56, -46 and so on up to 54.
                    for (var x = -reach; x < reach; x += 10) ink.Line($"M{x * .5f} {y - 34}L{x} {y + 8}", Straw.Dark(.3f).Bottom, 1.8f);
                });
        ink.Shape("M-7 -130L-14 -152H14L7 -130Z", Straw);
    })
    { Shadow = 66 };

    /// <summary>
    /// The name holds the code of the first character alone: a text that starts with "A" gives
    /// signpost_65. The text needs at least one character, because text[0] throws on an empty one.
    /// </summary>
    public static Prop Signpost(string text) => new($"signpost_{(int)text[0]}", ink =>
    {
        // The stone grows by 27 for each character, so two characters make it 88 high.
        ink.Block(0, 0, 40, 34 + text.Length * 27, Stone, 6);
        // The text reads downwards and the last character stays at y -31; with two characters the
        // first is at -58. Each slice is a single UTF-16 unit, so a character made of a surrogate
        // pair would be torn apart.
        for (var n = 0; n < text.Length; n++) ink.Letter(text[n..(n + 1)], -2, -(text.Length - n) * 27 - 4, 24, Palette.Ink);
    })
    { Shadow = 32, Density = 1 };

    /// <summary>A tall banner with a crest, and a word below it.</summary>
    public static Prop Banner(string name, Tone cloth, string text) => new("banner_" + name, ink =>
    {
        ink.Pole("M0 0V-310M-4 -296H66", DarkWood, 5);
        ink.Shape("M8 -290H64Q58 -190 66 -84Q36 -76 8 -86Z", cloth, "M50 -292Q42 -190 52 -76H70V-292Z", shadeStrength: .35f);
        ink.Crest(35, -258, 18, Plaster.Top);
        // Characters go down from -208 in steps of 42. Three fit, the third at -124; a fourth
        // would land at -82, on the hem.
        for (var n = 0; n < text.Length; n++) ink.Letter(text[n..(n + 1)], 35, -208 + n * 42, 38, Plaster.Top);
    })
    { IsLettered = true, Sway = .018f, Shadow = 22 };

    /// <summary>A bench under a red parasol.</summary>
    public static Prop TeaBench => new("tea_bench", ink =>
    {
        ink.Pole("M-60 0V-36M50 0V-36M76 4L62 -200", DarkWood, 6);
        ink.Shape("M-74 -54H60L68 -38V-22H-80V-38Z", Vermilion, "M-84 -38H70V-20H-84Z", shadeStrength: .5f);
        ink.Outlined(2.6f, () => ink.Shape(Box(-40, -64, 15, 16, 4) + Oval(4, -50, 18, 6), Plaster));
        // The canopy is drawn around its own origin and then set near the top of the slanting
        // pole, so moving the pole means moving this point as well.
        ink.At(62, -190, () => ink.Shape("M-112 14Q-70 -34 0 -44Q70 -34 112 14Q0 32 -112 14Z", Vermilion, inside: () =>
        {
            // The ribs fan out from the canopy's peak at y -44 to nine points 25 apart.
            for (var x = -100; x <= 100; x += 25) ink.Line($"M0 -44L{x} 26", Vermilion.Dark(.4f).Bottom, 2);
        }), -6);
    })
    { Shadow = 100 };

    public static Prop Well => new("well", ink =>
    {
        ink.Pole("M-48 -40V-160M48 -40V-160", Wood, 8);
        ink.Line("M0 -150V-96", Straw.Bottom, 4);
        ink.Shape("M-14 -100H14L11 -74H-11Z", Wood);
        // The masonry follows the posts to hide their lower ends, and its rim at -58 stays below
        // the hanging bucket, which ends at -74.
        ink.Masonry(Box(-62, -58, 124, 60, 10), 62, 60, Stone);
        ink.Roof(0, -150, 84, 44, Tile, 0);
    })
    { Shadow = 80 };

    /// <summary>A tub of water against fires, under a pile of buckets.</summary>
    public static Prop Buckets => new("buckets", ink =>
    {
        Cask(ink, 0, 0, 1, Wood, "水");
        // The lowest row stands at -84, exactly on top of the cask. Each row is 24 higher, the
        // height of a bucket, and shifted by 14, half the distance between two.
        foreach (var (x, y) in ((float, float)[])[(-28, -84), (0, -84), (28, -84), (-14, -108), (14, -108), (0, -132)])
            ink.Outlined(3, () => ink.Shape($"M{x - 13} {y}l3 -24h20l3 24Z", Wood.Light(.2f), inside: () =>
                ink.Line($"M{x - 14} {y - 9}h28", DarkWood.Top, 3)));
    })
    { IsLettered = true, Shadow = 54, Density = 1 };

    /// <summary>Casks of rice wine in their straw.</summary>
    public static Prop Casks => new("casks", ink =>
    {
        Cask(ink, -42, 0, .92f, Plaster, "寿");
        Cask(ink, 42, 0, .92f, Plaster, "福");
        // At a size of .92 a cask is about 77 high, so the upper one, set at -76, overlaps the
        // lower two slightly.
        Cask(ink, 0, -76, .92f, Plaster, "漆");
    })
    { IsLettered = true, Shadow = 96, Density = 1 };

    /// <summary>
    /// The point given is the middle of the cask's foot, and the size scales around it. Unscaled,
    /// the body is 84 high, a number on which the piles above rely.
    /// </summary>
    private static void Cask(Ink ink, float x, float y, float size, Tone tone, string mark) => ink.At(x, y, () =>
    {
        ink.Shape("M-38 0Q-50 -42 -40 -84H40Q50 -42 38 0Q0 8 -38 0Z", tone, "M22 -90Q32 -42 20 10H60V-90Z", shadeStrength: .5f,
            inside: () =>
            ink.Line("M-50 -72Q0 -66 50 -72M-50 -12Q0 -4 50 -12", Straw.Dark(.3f).Bottom, 7));
        ink.Letter(mark, -2, -39, 40, Palette.Lacquer.Bottom);
    }, 0, size);

    public static Prop Bales => new("bales", ink =>
    {
        // Circles of radius 28 lie 54 apart and so overlap by 2. The upper row sits over the gaps,
        // and its centres are about 52 from those below, which closes the pile.
        foreach (var (x, y) in ((float, float)[])[(-54, -26), (0, -26), (54, -26), (-27, -70), (27, -70)])
            ink.Shape(Circle(x, y, 28), Straw, inside: () =>
                ink.Line(Circle(x, y, 16) + $"M{x - 28} {y}h56M{x} {y - 28}v56", Straw.Dark(.35f).Bottom, 2.4f));
    })
    { Shadow = 92, Density = 1 };

    public static Prop Cart => new("cart", ink =>
    {
        // The tilt of -12 follows the shaft, which rises by 54 over 244. Only the drawing of the
        // bales is used here; the cart sets a shadow of its own.
        ink.At(6, -62, () => Bales.Draw(ink), -12, .8f);
        ink.Pole("M-140 -22L104 -76", Wood, 10);
        // The centre is as high as the radius, 46, so the wheel just touches the ground.
        ink.Wheel(10, -46, 46);
    })
    { Shadow = 120 };

    public static void Wheel(this Ink ink, float x, float y, float radius)
    {
        // Four poles across the whole wheel make eight spokes, turned by 10, 55, 100 and 145
        // degrees. The rim then covers their ends and the hub their crossing.
        for (var n = 0; n < 4; n++) ink.At(x, y, () => ink.Pole($"M{-radius} 0H{radius}", Wood, radius / 14), n * 45 + 10);
        ink.Pole(Circle(x, y, radius), DarkWood, radius / 6);
        ink.Shape(Circle(x, y, radius / 5), Sumi);
    }

    public static Prop Gravestone => new("gravestone", ink =>
    {
        ink.Outlined(3, () =>
        {
            // One number sets both the tilt and the place: -9 leans to the left at x -27, and 11
            // leans to the right at x 33, so the tablets fan out behind the stone.
            foreach (var lean in (int[])[-9, 2, 11])
                ink.At(lean * 3, -10, () => ink.Shape("M-7 0V-140l3 -4l-3 -5l7 -12l7 12l-3 5l3 4V0Z", Wood.Light(.3f),
                    inside: () => ink.Line("M0 -132v8M-3 -116h6M0 -110v14", Palette.Ink, 2.4f)), lean);
        });
        ink.Block(0, 0, 84, 20, Stone.Shade(.4f), 3);
        // Each block's foot is the sum of the heights below it: 20 here, then 20 + 16 = 36 for the
        // next.
        ink.Block(0, -20, 62, 16, Stone.Shade(.3f), 3);
        ink.Block(0, -36, 42, 78, Stone.Shade(.2f), 7);
        ink.Letter("之", -3, -92, 22, Sumi);
        ink.Letter("墓", -3, -66, 22, Sumi);
        ink.Flat(Puff(-30, -8, 12, 6), Palette.Moss);
    })
    { IsLettered = true, Shadow = 56, Density = 1 };

    /// <summary>A grave of five stones, one for each element.</summary>
    public static Prop Stupa => new("stupa", ink =>
    {
        var stone = Stone.Shade(.3f);
        ink.Block(0, 0, 60, 42, stone, 4);
        ink.Shape(Oval(0, -64, 29, 24), stone, Circle(22, -56, 26), shadeStrength: .6f);
        ink.Shape("M-40 -92Q-18 -96 -12 -116H12Q18 -96 40 -92L36 -82H-36Z", stone, inside: () =>
            ink.Flat(Puff(-16, -104, 13, 6), Palette.Moss));
        // One path holds the two topmost stones, which meet at y -128.
        ink.Shape("M-15 -128H15Q12 -116 0 -116Q-12 -116 -15 -128ZM0 -154Q18 -136 7 -128H-7Q-18 -136 0 -154Z", stone);
    })
    { Shadow = 44, Density = 1 };

    /// <summary>Spears and a sword that a battle has left in the ground.</summary>
    public static Prop Relics => new("relics", ink =>
    {
        ink.Pole("M-24 0L-52 -150M30 2L52 -96", DarkWood, 3);
        ink.Outlined(3, () =>
        {
            ink.Shape("M-50 -140L-8 -128L-18 -114L-6 -96L-22 -98L-20 -76L-42 -92Z", Palette.Violet);
            // The blade's point is at the bottom, just below the ground line, and the guard drawn
            // next covers its upper end.
            ink.Shape("M-4 2L2 -74H11L6 2Z", Palette.Steel);
            ink.Shape(Box(-7, -80, 27, 7, 3) + Box(2, -108, 10, 28, 3), Sumi);
        });
    })
    { Shadow = 40, Density = 1 };

    /// <summary>Wooden shields behind crossed stakes.</summary>
    public static Prop Shields => new("shields", ink =>
    {
        ink.Pole("M-86 0L-20 -150M86 0L30 -150M-90 -70H90", Wood, 6);
        // A shield is 66 wide at the foot, so the pair leaves a gap of 6 in the middle, through
        // which the stakes show.
        foreach (var x in (int[])[-36, 36])
        {
            ink.Shape($"M{x - 33} 4l4 -116h58l4 116Z", Wood.Light(.15f), inside: () =>
                ink.Line($"M{x - 40} -98h80M{x - 40} -84h80", Sumi.Bottom, 8));
            ink.Crest(x, -42, 19, Palette.Lacquer.Bottom);
        }
    })
    { Shadow = 90 };
}
