/*
 * Paints the parts of the title screen as separate pictures, each with its own size and its own
 * origin at the upper left. All names the layers and ties each to its drawing; Logo takes six of
 * them by name and sets them together in one picture. Boat and the Heroes pictures need the troupe
 * for their figures, while the other painters are static and work from fixed shapes. Ridge is
 * public because the home background uses it too, with other colours.
 */
using ONYR.Content.Art.Figures;
using ONYR.Content.Art.Places;
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>The title's picture in layers, so that it can come alive: the five stand on the ridge when the sun comes up.</summary>
public sealed class TitlePictures(Troupe troupe)
{
    /// <summary>
    /// Shared by the sun, the seal and, with its lower colour, the edge of the two big letters, so
    /// a change here shows in all three.
    /// </summary>
    private static readonly Tone Red = Palette.Two("#E2473A", "#A81F18");

    /// <summary>
    /// Builds the list anew on each call but paints nothing yet; that happens when a picture's Draw
    /// is run. Logo finds its layers by these names, so renaming one means changing it there as
    /// well.
    /// </summary>
    public IEnumerable<Picture> All() =>
    [
        new("title_sky", 540, 960, Sky),
        new("title_sun", 420, 420, Sun),
        new("title_far", 640, 300, i => Range(i, 640, 300, .62f, .5f, Palette.Two("#9A5A6A", "#00E09A6A"), 3)),
        new("title_mist", 640, 240, Mist),
        new("title_near", 640, 400, Near),
        new("title_ridge", 640, 420, i => Ridge(i, Palette.Two("#3A2A3E", "#17141C"), "#5A3F4A", "#2C2030")),
        Heroes("title_hero", 420, 560, (1001001, 222, 1f)),
        Heroes("title_heroes_left", 400, 480, (4001001, 110, .76f), (2001001, 200, .88f)),
        Heroes("title_heroes_right", 420, 480, (5001001, 288, .78f), (3001001, 132, .86f)),
        new("title_stroke", 560, 240, Stroke),
        new("title_ring", 360, 360, Ring),
        Letter("title_letter_1", "蒼", 190),
        Letter("title_letter_2", "環", 190),
        new("title_wordmark", 400, 84, Wordmark),
        new("title_seal", 64, 120, Seal),
        new("bg_start", 540, 960, i => Places.Places.Stream(new(i, 540, 960))),
        new("bg_start_boat", 540, 560, Boat),
    ];

    /// <summary>The game's name as the title shows it, in one piece.</summary>
    public Picture Logo() => new("title_logo", 640, 320, i =>
    {
        // Names have to be unique, or ToDictionary throws.
        var layers = All().ToDictionary(picture => picture.Name);
        // Offsets are from the logo's middle to the middle of each layer. The order is that of
        // painting: the brush stroke must come first, as the ground for the rest.
        foreach (var (name, x, y, size, angle) in ((string, float, float, float, float)[])[("stroke", 0, 0, 1.107f, 0),
            ("ring", 96, -16, .794f, 20), ("letter_1", -118, -26, 1, 0), ("letter_2", 96, -14, 1, 0), ("wordmark", -10, 104, 1, 0),
            ("seal", 262, 62, .688f, 0)])
        {
            var layer = layers["title_" + name];
            // The inner step puts the layer's middle on the origin, so the outer one turns and
            // scales it about that middle. The stroke, 560 wide, becomes about 620 at 1.107 and
            // still fits the 640. Each layer gets a fresh Ink on the same canvas, so a Hand set by
            // one does not carry over to the next.
            i.At(320 + x, 162 + y, () => i.At(-layer.Width / 2f, -layer.Height / 2f, () => layer.Draw(new(i.Canvas))), angle, size);
        }
    });

    /// <summary>Three of the five on their way, while the player waits for the first download.</summary>
    private void Boat(Ink i) => new Scenery(i, 540, 560) { Unit = 1 }.Boat(.5f, .8f, 1.3f, () =>
    {
        // The largest figure, in the middle, comes last and so stands in front of the two at the
        // sides.
        foreach (var (id, x, size) in ((int, float, float)[])[(4001001, -104, .3f), (3001001, 100, .34f), (1001001, 0, .4f)])
            i.At(x, 26, () => troupe.Draw(i, id), 0, size);
    });

    private static void Sky(Ink i)
    {
        // The gradient ends at y 640; Clamp carries its last colour on down to 960.
        using (var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 640),
            [SKColor.Parse("#16223C"), SKColor.Parse("#3A3F6A"), SKColor.Parse("#B0566A"), SKColor.Parse("#F2A05E"),
                SKColor.Parse("#FBE0A8")], [0, .3f, .58f, .8f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader }) i.Canvas.DrawRect(0, 0, 540, 960, paint);
        for (var n = 0; n < 46; n++)
        {
            // The power draws the stars towards the top: a noise of .5 gives y 125 instead of 165.
            // The noise must not be negative here, since such a power is not a number.
            var (x, y) = (Roughness.Noise(n * 7.3f, 1, 5) * 600 - 30, MathF.Pow(Roughness.Noise(n * 3.1f, 9, 8), 1.4f) * 330);
            // Stars fade towards the horizon: opacity is 210 at the top and 60 at y 300. Radii go
            // round in four steps from .8 to 2.3.
            i.Flat(Circle(x, y, .8f + n % 4 * .5f), Palette.White.WithAlpha((byte)(210 - y * .5f)));
        }
    }

    private static void Sun(Ink i)
    {
        // The light begins at .62 of 208, about 129 from the middle, and so under the disc of 150,
        // and is gone at 208, just inside the picture's half width of 210. Hence there is neither
        // a gap at the disc nor a cut at the border.
        using (var shader = SKShader.CreateRadialGradient(new(210, 210), 208, [SKColor.Parse("#FFE08A").WithAlpha(190),
            SKColor.Parse("#FFB060").WithAlpha(70), SKColor.Parse("#FF9050").WithAlpha(0)], [.62f, .8f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader, IsAntialias = true }) i.Canvas.DrawCircle(210, 210, 208, paint);
        i.Hand = new(3, 34, 7);
        i.Flat(Circle(210, 210, 150), Red);
    }

    /// <summary>
    /// Width and height have to be those of the picture, since y and rise are parts of them.
    /// </summary>
    private static void Range(Ink i, int width, int height, float y, float rise, Tone tone, int seed) =>
        new Scenery(i, width, height).Hills(y, rise, tone, seed);

    private static void Mist(Ink i)
    {
        // A corner radius of half the thickness gives the bars round ends.
        foreach (var (x, y, length, thick) in ((float, float, float, float)[])[(-40, 40, 300, 20), (60, 66, 260, 16), (330, 20, 260, 16),
            (400, 110, 300, 22), (330, 138, 200, 14), (-20, 170, 240, 18)])
            i.Flat(Box(x, y, length, thick, thick / 2), SKColor.Parse("#FFE3B8").WithAlpha(120));
    }

    private static void Near(Ink i)
    {
        var s = new Scenery(i, 640, 400) { Unit = .9f };
        var dusk = SKColor.Parse("#8A3A4E").WithAlpha(80);
        // Pagoda and torii come before the hills, which then cover whatever of them they overlap;
        // the pines come after and stand in front.
        s.Stand(Buildings.Pagoda, .15f, .66f, .5f, dusk);
        s.Stand(Buildings.Torii, .85f, .6f, .4f, dusk);
        s.Hills(.74f, .36f, Palette.Two("#5A3A5E", "#8A4A5A"), 8);
        var dark = SKColor.Parse("#3A2A3E").WithAlpha(150);
        s.Stand(Plants.Pine, .96f, .64f, .42f, dark);
        s.Stand(Plants.Pine, .03f, .72f, .4f, dark);
    }

    /// <summary>The ground before them, dark enough for words.</summary>
    public static void Ridge(Ink i, Tone ground, params string[] blades)
    {
        i.Flat("M-10 64Q90 26 210 40Q330 52 430 26Q540 4 650 44V430H-10Z", ground);
        // Seventy blades, 9.4 apart, reach x 648.6 and so cover the widest picture that uses them,
        // 640.
        for (var n = 0; n < 70; n++)
        {
            var (x, lean, tall) = (n * 9.4f, Roughness.Noise(n * 2.7f, 3, 3) * 18 - 9, 14 + Roughness.Noise(n * 1.3f, 8, 2) * 26);
            // The foot moves in a wave between y 38 and 74, and each blade starts 12 below it. A
            // noise of .5 gives an upright blade 27 high.
            var foot = 56 - 18 * MathF.Sin(x * .0135f + .5f);
            // Every third blade takes the first colour and the others the second, so callers must
            // give at least two; further ones are not used.
            i.Stroke($"M{x} {foot + 12}Q{x} {foot - tall * .5f} {x + lean} {foot - tall}",
                SKColor.Parse(blades[n % 3 == 0 ? 0 : 1]), 5, 1, 0);
        }
    }

    /// <summary>
    /// The order of people is the order of painting, later ones in front. X is in pixels, and Size
    /// is multiplied by .84: .76 becomes about .64. All feet stand 12 above the lower edge.
    /// </summary>
    private Picture Heroes(string name, int width, int height, params (int Id, float X, float Size)[] people) =>
        new(name, width, height, i =>
    {
        foreach (var (id, x, size) in people)
        {
            var look = troupe.Look(id).Calm(troupe.Look(id).Pose);
            // What flies from one back would hide the next face.
            i.At(x, height - 12, () => Figure.Draw(i, id == people[0].Id ? look : look with { Cape = "none" }), 0, size * .84f);
        }
    });

    /// <summary>One sweep of a wet brush, for the name to stand on.</summary>
    private static void Stroke(Ink i)
    {
        // The broad sweep first, then nine thin strokes that fray its right end, each starting 12
        // further right and 11 lower than the last.
        i.Stroke("M58 128Q170 78 300 116Q430 152 548 84", Palette.Night.WithAlpha(235), 150, .7f, .1f);
        for (var n = 0; n < 9; n++) i.Stroke($"M{300 + n * 12} {78 + n * 11}Q{430 + n * 4} {110 + n * 7} {556 - n * 7} {52 + n * 11}",
            Palette.Night.WithAlpha(200), 9, .3f, 0);
        foreach (var (x, y, r) in ((float, float, float)[])[(40, 214, 7), (66, 226, 4), (500, 186, 6), (524, 170, 3), (18, 108, 4)])
            i.Flat(Circle(x, y, r), Palette.Night.WithAlpha(235));
    }

    /// <summary>The blue ring of the name, drawn in one breath and not quite closed.</summary>
    private static void Ring(Ink i)
    {
        // The large arc runs the long way round and leaves the gap at the upper right.
        const string round = "M214 36A146 146 0 1 0 306 110";
        // Glow, dark blue, then lighter blue on the same path. Widths of 50 and 34 leave a dark
        // rim of 8 on either side, so the wider stroke must come first.
        i.Group(() => i.Stroke(round, SKColor.Parse("#6FC4F0").WithAlpha(200), 62, .9f, .5f), blur: 14);
        i.Stroke(round, SKColor.Parse("#17406E"), 50, .95f, .3f);
        i.Stroke(round, SKColor.Parse("#3F8CC8"), 34, .95f, .2f);
        i.Stroke("M190 48A138 138 0 0 0 48 214", SKColor.Parse("#BFE6FA"), 9, .2f, .1f);
        foreach (var (x, y, r) in ((float, float, float)[])[(322, 138, 8), (334, 162, 5), (326, 182, 3), (240, 26, 5)])
            i.Flat(Circle(x, y, r), SKColor.Parse("#3F8CC8"));
    }

    private static void Wordmark(Ink i)
    {
        i.Hand = new Roughness(.7f, 8, 4);
        // Centres lie 76 apart, from 48 to 352, so the word is centred in the 400 of its picture.
        // The count of 5 is the word's length and has to change with it.
        for (var n = 0; n < 5; n++) i.Write("DRENN"[n].ToString(), 48 + n * 76, 42, 62, Palette.Two("#FFF3C8", "#D9A441"), serif: true,
            edge: 5, edgeColour: Palette.Night);
    }

    /// <summary>
    /// For size 190 the picture is 220 square and the letter's middle is at 110, 106, a little
    /// above the centre. The margin leaves room for the edge of about 6.7. The character's code
    /// goes into the Roughness, so the two letters get different values; the text must not be
    /// empty.
    /// </summary>
    private static Picture Letter(string name, string letter, int size) => new(name, (int)(size * 1.16f), (int)(size * 1.16f), i =>
    {
        i.Hand = new Roughness(size * .013f, size * .11f, letter[0]);
        i.Write(letter, size * .58f, size * .56f, size, Palette.Two("#FFFDF6", "#F6DDAE"), serif: true, edge: size * .035f,
            edgeColour: Red.Bottom);
    });

    private static void Seal(Ink i)
    {
        i.Shape(Box(4, 4, 56, 112, 8), Red);
        // The letters share x 32, the middle of the red tag, and stand 32 apart; the middle one is
        // smaller.
        foreach (var (letter, y, size) in ((string, float, float)[])[("墨", 28, 36), ("ヶ", 60, 24), ("原", 92, 36)])
            i.Write(letter, 32, y, size, Palette.White, serif: true);
    }
}
