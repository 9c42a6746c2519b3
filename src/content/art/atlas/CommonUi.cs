/*
 * Yields pictures group by group: Sprites runs seven private iterators in a fixed order, and each
 * pairs names and pixel sizes with actions that draw on an Ink. Pictures that may stretch go
 * through Sliced, which records their margins, while the others are plain Picture values with no
 * Border set. Captions builds its own pictures with Button, Bar and Sliced, so a change to their
 * geometry reaches those too. Within an action the order matters: settings such as Hand, Outline
 * and OutlineColour come before the shapes that they are meant for, and later shapes cover earlier
 * ones.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>The widgets of all screens: windows, buttons, rows, gauges and marks. Icons are SVG files in <c>content/pictures</c>.</summary>
public static class CommonUi
{
    private static readonly Tone Grey = Palette.Two("#B9B1A0", "#9E9684");
    private static readonly Tone Hollow = Palette.Two("#120F16", "#2A2530");

    public static IEnumerable<Picture> Sprites()
    {
        // The cast gives the collection expression a type, which foreach can't infer by itself.
        // The groups are lazy, so the pictures of one are made only after those of the group
        // before it have been read.
        foreach (var part in (IEnumerable<Picture>[])[Surfaces(), Buttons(), Tabs(), Frame(), Marks(), Gauges(), RarityFrames()])
            foreach (var picture in part)
                yield return picture;
    }

    private static IEnumerable<Picture> Surfaces()
    {
        yield return Sliced("white", 8, 8, 2, i => i.Canvas.Clear(SKColors.White));
        // The border has to reach past the rounded corners, or they would stretch. Here they end
        // at 15, a start of 1 plus a radius of 14, which is inside the border of 18.
        yield return Sliced("round", 40, 40, 18, i => Plain(i, Box(1, 1, 38, 38, 14)));
        // The radius is half the side, so the shape is a full circle, and the border of 19 leaves
        // just 2 in the middle to stretch.
        yield return Sliced("pill", 40, 40, 19, i => Plain(i, Box(0, 0, 40, 40, 20)));
        yield return new("circle", 64, 64, i => Plain(i, Circle(32, 32, 31)));
        yield return new("ring", 96, 96, i => { i.Hand = default; i.Line(Circle(48, 48, 43), SKColors.White, 6); });
        yield return new("glow", 96, 96, Soft);
        yield return new("fade", 8, 64, i => Plain(i, Box(0, 0, 8, 64), Palette.Two("#00FFFFFF", "#FFFFFF")));
        // The picture is only 8 high, so the side border of 20 can't serve above and below as
        // well. A vertical border of 2 leaves 4 rows between.
        yield return Sliced("rule", 64, 8, 20, i => i.Stroke("M2 4H62", Palette.SoftInk, 3, .5f, .5f), vertical: 2);
        yield return Sliced("rule_gold", 64, 8, 20, i => i.Stroke("M2 4H62", Palette.Gold.Bottom, 3, .5f, .5f), vertical: 2);

        // The border of 56 holds the corner stars that Trim draws about 17 from the edges, so they
        // keep their shape when the window grows.
        yield return Sliced("window_paper", 144, 144, 56, i =>
        {
            i.Shape(Box(4, 4, 136, 135, 16), Palette.Paper);
            Trim(i, 144, 144);
        });
        yield return Sliced("window_plain", 96, 96, 32, i => i.Shape(Box(4, 4, 88, 87, 14), Palette.Paper));
        yield return Sliced("window_inset", 48, 48, 18, i => i.Flat(Box(1, 1, 46, 46, 10), Palette.PaperShade));
        yield return Sliced("window_dark", 48, 48, 20, i =>
            i.Flat(Box(1, 1, 46, 46, 12), new Tone(Palette.Night, Palette.Night).Alpha(.82f)));
        yield return Sliced("window_night", 96, 96, 36, i =>
        {
            i.Shape(Box(4, 4, 88, 87, 14), Palette.Two("#352C3A", "#1B1720"));
            i.Line(Box(11, 11, 74, 73, 9), Palette.Gold.Bottom, 1.8f);
        });
        yield return Sliced("window_lacquer", 96, 96, 36, i =>
        {
            i.Shape(Box(4, 4, 88, 87, 14), Palette.Lacquer);
            i.Line(Box(11, 11, 74, 73, 9), Palette.Gold.Top, 1.8f);
        });
        yield return Sliced("window_indigo", 96, 96, 36, i =>
        {
            i.Shape(Box(4, 4, 88, 87, 14), Palette.Indigo);
            i.Line(Box(11, 11, 74, 73, 9), Palette.Indigo.Light(.4f).Top, 1.8f);
        });
        yield return Sliced("balloon", 96, 96, 32, i => i.Shape(Box(4, 4, 88, 87, 22), Palette.Paper));
        // The balloon is filled with the same paper, so the tail below takes its bottom colour and
        // the tail above its top colour, each matching the side that it hangs on.
        yield return Tail("balloon_tail", Palette.Paper.Bottom);
        yield return Tail("balloon_tail_up", Palette.Paper.Top, turn: 180);

        // At moves the origin to the middle of the 40 by 36 picture, so the paths run to either
        // side of zero and a turn of 180 keeps the tail inside the picture.
        static Picture Tail(string name, SKColor paper, int turn = 0) => new(name, 40, 36, i => i.At(20, 18, () =>
        {
            i.Flat("M-14 -18H16V-12Q2 -4 -12 14Q-6 -4 -14 -12Z", paper);
            // Unlike the filled path, this one is left open at the top, so no ink line runs across
            // the side where the tail meets the balloon.
            i.Line("M16 -13Q2 -4 -12 14Q-6 -4 -14 -13", Palette.Ink, 4);
        }, turn));
    }

    private static IEnumerable<Picture> Buttons()
    {
        // Pressing darkens the tone but keeps the trim, and paper darkens less than the others.
        // The greyed version takes nothing from the rank, so it looks the same under all four
        // names.
        foreach (var (rank, tone, trim) in new (string, Tone, SKColor)[]
        {
            ("main", Palette.Lacquer, Palette.Gold.Top),
            ("second", Palette.Indigo, Palette.Indigo.Light(.45f).Top),
            ("quiet", Palette.Paper, Palette.PaperShade),
            ("gold", Palette.Gold, Palette.Gold.Light(.6f).Top),
        })
        {
            yield return Button($"button_{rank}", tone, trim);
            yield return Button($"button_{rank}_pressed", tone.Dark(rank == "quiet" ? .16f : .3f), trim, pressed: true);
            yield return Button($"button_{rank}_g", Grey, Grey.Light(.25f).Top, greyed: true);
        }

        foreach (var (name, tone) in new (string, Tone)[] { ("", Palette.Paper), ("_on", Palette.Gold), ("_dark", Palette.Indigo),
            ("_g", Grey) })
            yield return new("button_round" + name, 88, 88, i =>
            {
                // This darker disc lies 3 lower than the face and is drawn first, so only a
                // crescent of it shows below, as the thickness of the button.
                i.Shape(Circle(44, 46, 38), tone.Dark(.45f));
                i.Shape(Circle(44, 43, 38), tone);
                i.Line(Circle(44, 43, 32), tone.Light(.5f).Top, 1.6f);
            });
    }

    /// <summary>
    /// Draws a button with its face, its trim and, unless pressed, a darker base under the face.
    /// The border is 28 on all sides, so width and height have to be above 56 to leave something to
    /// stretch. The flag greyed changes the outline colour alone, and callers pass the grey tone
    /// and trim themselves.
    /// </summary>
    public static Picture Button(string name, Tone tone, SKColor trim, bool pressed = false, bool greyed = false, int width = 96,
        int height = 80) => Sliced(name, width, height, 28, i =>
    {
        if (greyed) i.OutlineColour = Palette.SoftInk;
        var top = pressed ? 8 : 4;
        // At a height of 80 the base ends at 75 and the face runs from 4 to 68, so 7 rows of the
        // base show. Pressed, the base is left out and the face runs from 8 to 75: it sinks onto
        // the same lower edge, and the button doesn't seem to shrink away from the ground.
        if (!pressed) i.Shape(Box(4, 12, width - 8, height - 17, 14), tone.Dark(.55f));
        i.Shape(Box(4, top, width - 8, height - (pressed ? 13 : 16), 14), tone);
        // The trim keeps 6 inside the face in both states, so its numbers must follow those of the
        // face: at a height of 80 it ends at 62 when up and at 69 when pressed.
        i.Line(Box(10, top + 6, width - 20, height - (pressed ? 25 : 28), 9), trim, 1.6f);
    });

    private static IEnumerable<Picture> Tabs()
    {
        (string, Tone, int)[] tabs = [("tab_on", Palette.Paper, 4), ("tab_off", Palette.Indigo, 10), ("tab_g", Grey, 10)];
        foreach (var (name, tone, top) in tabs)
            yield return Sliced(name, 96, 68, 28, i =>
            {
                // The path runs down to 90 in a picture 68 high, so the lower edge and its outline
                // are cut off and the tab is open below. The chosen tab starts at 4 and not at 10,
                // which makes it taller, and has one colour throughout.
                i.Shape($"M4 90V{top + 16}Q4 {top} 20 {top}H76Q92 {top} 92 {top + 16}V90Z",
                    new Tone(tone.Top, name == "tab_on" ? tone.Top : tone.Bottom));
                if (name == "tab_on") i.Line("M24 11H72", Palette.Lacquer.Top, 4);
            });

        yield return Sliced("row", 56, 56, 20, i => i.Flat(Box(2, 2, 52, 52, 10), Palette.PaperShade));
        yield return Sliced("row_on", 56, 56, 20, i =>
        {
            i.Flat(Box(2, 2, 52, 52, 10), "#F3DFAE");
            i.Line(Box(4, 4, 48, 48, 8), Palette.Gold.Bottom, 3);
        });
        yield return Sliced("row_paper", 56, 56, 20, i => { i.Outline = 3; i.Shape(Box(3, 3, 50, 49, 10), Palette.Paper); });
        yield return Sliced("input", 64, 60, 20, i =>
        {
            i.Outline = 3;
            i.Shape(Box(3, 3, 58, 53, 10), Palette.White, shade: "M0 0H64V9H0Z", shadeStrength: .15f);
        });
    }

    private static IEnumerable<Picture> Frame()
    {
        yield return Sliced("dialog_title", 208, 76, 64, i =>
        {
            i.Shape("M6 6H202L188 38L202 70H6L20 38Z", Palette.Lacquer, shade: "M0 58H208V80H0Z", shadeStrength: .5f);
            i.Line("M22 13H186M22 62H186", Palette.Gold.Top, 1.8f);
            // The stars are centred on 34 and 174, inside the 64 at either end that don't stretch,
            // so a wider title moves them apart without distorting them.
            foreach (var x in (float[])[34, 174]) i.At(x, 38, () => { i.Outline = 2; i.Shape(Star(0, 0, 7, 4), Palette.Gold); });
        }, vertical: 30);
        yield return Sliced("header", 128, 96, 40, i =>
        {
            // The shape overshoots the picture above and at both sides, so that only its lower
            // edge, at 84, is visible. The vertical border of 24 starts at 72 and so keeps both
            // that edge and the gold line at 76 from stretching.
            i.Shape("M-10 -10H138V84H-10Z", Palette.Indigo);
            i.Line("M-10 76H138", Palette.Gold.Bottom, 2);
        }, vertical: 24);
        yield return Sliced("footer", 128, 120, 40, i =>
        {
            // The header turned over: only the upper edge, at 12, is visible, and the vertical
            // border of 30 covers it and the gold line at 20.
            i.Shape("M-10 12H138V140H-10Z", Palette.Indigo);
            i.Line("M-10 20H138", Palette.Gold.Bottom, 2);
        }, vertical: 30);
        foreach (var (name, tone) in new (string, Tone)[] { ("", Palette.Paper), ("_on", Palette.Gold),
            ("_pressed", Palette.Paper.Dark(.16f)) })
            yield return Sliced("footer_button" + name, 112, 104, 24, i =>
            {
                i.Shape(Box(4, 4, 104, 95, 14), tone);
                i.Line(Box(10, 10, 92, 83, 9), tone.Light(.6f).Top, 1.6f);
            });
        foreach (var (name, tone) in new (string, Tone)[] { ("", Palette.Lacquer), ("_pressed", Palette.Lacquer.Dark(.3f)) })
            yield return new("footer_main" + name, 168, 156, i =>
            {
                // The gold hexagon comes first and the smaller one in the tone covers its middle,
                // which leaves a gold rim.
                i.Shape("M84 6L160 42V116L84 150L8 116V42Z", Palette.Gold, shade: "M84 78L170 34V160H84Z", shadeStrength: .4f);
                i.Shape("M84 17L149 48V110L84 139L19 110V48Z", tone);
                i.Line("M84 26L141 53V105L84 130L27 105V53Z", Palette.Gold.Top, 2);
            });
        yield return new("rank_plate", 112, 124, i =>
        {
            i.Shape("M56 5L106 32V92L56 119L6 92V32Z", Palette.Gold, shade: "M56 62L116 26V130H56Z", shadeStrength: .4f);
            i.Shape("M56 16L96 38V86L56 108L16 86V38Z", Palette.Indigo);
            i.Line("M56 23L90 42V82L56 101L22 82V42Z", Palette.Gold.Top, 1.6f);
        });
    }

    private static IEnumerable<Picture> Marks()
    {
        yield return Sliced("badge", 40, 40, 18, i =>
        {
            i.OutlineColour = Palette.White;
            i.Shape(Circle(20, 20, 16), Palette.Lacquer.Top);
        });
        yield return new("dot_on", 32, 32, i => { i.Outline = 3; i.Shape(Star(16, 15.5f, 12, 4), Palette.Lacquer); });
        yield return new("dot_off", 32, 32, i => i.Flat(Star(16, 16, 11, 4), SKColor.Parse("#B3A283")));
        yield return new("check_box", 48, 48, i => i.Shape(Box(5, 5, 37, 37, 8), Palette.White));
        yield return new("check_mark", 48, 48, i => { i.Stroke("M10 25Q17 29 21 37Q28 18 42 7", Palette.Lacquer.Top, 11, .55f, .2f); });
        yield return new("radio_off", 48, 48, i => i.Shape(Circle(24, 24, 18), Palette.White));
        yield return new("radio_on", 48, 48, i =>
        {
            i.Shape(Circle(24, 24, 18), Palette.White);
            i.Flat(Circle(24, 24, 10), Palette.Lacquer);
        });
        yield return new("loading", 112, 112, i =>
        {
            i.Hand = new(2.5f, 14, 4);
            i.Stroke("M96 50A41 41 0 1 1 66 16", Palette.Ink, 17, .85f, .25f);
            i.Stroke("M92 44A38 38 0 1 1 70 19", Palette.SoftInk, 2.4f);
            // Drawn last, the disc covers the end of the open arc, which lies at 66, 16.
            i.Flat(Circle(69, 17, 8), Palette.Lacquer.Top);
        });
    }

    private static IEnumerable<Picture> Gauges()
    {
        yield return Sliced("gauge_frame", 48, 28, 13, i => { i.Outline = 3; i.Shape(Box(2, 2, 44, 23, 12), Hollow); });
        foreach (var (name, tone) in new (string, Tone)[]
        {
            ("green", Palette.Two("#A4C860", "#648838")), ("red", Palette.Two("#E4503F", "#A3211A")), ("gold", Palette.Gold),
            ("blue", Palette.Two("#7FB9D6", "#3A6E9A")),
        })
            yield return Sliced("gauge_" + name, 32, 18, 8, i => Bar(i, tone));
        // The rail and the fill have the same size, box and border, so at equal sizes the fill
        // covers the rail exactly.
        yield return Sliced("slider_rail", 32, 16, 7, i => i.Flat(Box(0, 0, 32, 16, 7), Hollow));
        yield return Sliced("slider_fill", 32, 16, 7, i => i.Flat(Box(0, 0, 32, 16, 7), Palette.Gold));
        yield return new("slider_knob", 56, 56, i =>
        {
            i.Shape(Circle(28, 27, 22), Palette.Paper);
            i.Shape(Circle(28, 27, 8), Palette.Lacquer);
        });
        yield return Sliced("scroll_bar", 12, 32, 5, i => Plain(i, Box(1, 1, 10, 30, 5), new Tone(Palette.Ink, Palette.Ink).Alpha(.45f)));
    }

    private static IEnumerable<Picture> RarityFrames()
    {
        for (var rarity = 1; rarity <= 5; rarity++)
        {
            // Rarity has no case for 5, which gets the lacquer colours from the default arm. Any
            // other number gets them too, so a longer loop would repeat them and not fail.
            var (edge, ground) = Rarity(rarity);
            yield return Sliced($"frame_rarity_{rarity}", 112, 112, 24, i =>
            {
                // Both boxes go into one path, and the even-odd rule turns the inner one into a
                // hole. What is left is a rim 10 wide, from 4 to 14 on the left, and the middle
                // stays transparent for what lies behind. The path is parsed anew at each drawing
                // and disposed at its end.
                using var rim = Ink.Parse(Box(4, 4, 104, 103, 14) + Box(14, 14, 84, 83, 7));
                rim.FillType = SKPathFillType.EvenOdd;
                i.Shape(rim, edge);
                i.Outline = 0;
                i.Line(Box(8.5f, 8.5f, 95, 94, 10), edge.Light(.55f).Top, 1.6f);
            });
            yield return Sliced($"frame_ground_{rarity}", 96, 96, 16, i => i.Flat(Box(2, 2, 92, 92, 8), ground));
        }

        yield return Sliced("frame_select", 128, 128, 34, i =>
        {
            i.Group(() => i.Line(Box(10, 10, 108, 108, 18), Palette.Gold.Top, 10), .9f, 4);
            i.Line(Box(10, 10, 108, 108, 18), Palette.Gold.Light(.7f).Top, 4);
        });
        yield return Sliced("frame_empty", 112, 112, 24, i =>
        {
            i.Flat(Box(6, 6, 100, 99, 12), new Tone(Palette.SoftInk, Palette.SoftInk).Alpha(.28f));
            // Four separate strokes mark only the corners, and the sides between them stay without
            // a line.
            i.Line("M12 26V16Q12 12 16 12H26M86 12H96Q100 12 100 16V26M100 86V96Q100 100 96 100H86M26 100H16Q12 100 12 96V86",
                Palette.SoftInk, 3);
        });
    }

    /// <summary>Edge and ground of a picture frame, from ash over moss, indigo and gold to lacquer.</summary>
    public static (Tone Edge, Tone Ground) Rarity(int rarity) => rarity switch
    {
        1 => (Palette.Ash, Palette.Two("#DDD3BF", "#B9AE98")),
        2 => (Palette.Two("#8FA45A", "#54682F"), Palette.Two("#E4E5C4", "#B4BC86")),
        3 => (Palette.Two("#5E93BF", "#24405F"), Palette.Two("#DCE6EA", "#95B1C4")),
        4 => (Palette.Gold, Palette.Two("#FBEFC8", "#E0B45A")),
        _ => (Palette.Two("#E8503C", "#9A1E18"), Palette.Two("#FBE0B0", "#D9694C")),
    };

    /// <summary>
    /// Fills a gauge and lays a lighter streak along its upper part. The box is fixed at 32 by 18,
    /// so callers have to make pictures of that size. Only the amount of roughness is changed, and
    /// its other values are kept.
    /// </summary>
    public static void Bar(Ink i, Tone tone)
    {
        i.Hand = i.Hand with { Amount = .4f };
        i.Flat(Box(0, 0, 32, 18, 8), tone);
        i.Flat(Box(5, 3, 22, 3, 1.5f), tone.Light(.5f).Alpha(.8f));
    }

    /// <summary>
    /// Border holds four margins in the order left, top, right, bottom, and not the corners of a
    /// rectangle. Without a vertical value all four are equal; the dialog title, with 64 and 30,
    /// gets 64, 30, 64, 30.
    /// </summary>
    public static Picture Sliced(string name, int width, int height, int border, Action<Ink> draw, int? vertical = null)
        => new(name, width, height, draw) { Border = new SKRectI(border, vertical ?? border, border, vertical ?? border) };

    /// <summary>A gold line inside a window, crossed at its corners.</summary>
    private static void Trim(Ink i, float width, float height)
    {
        // The line is inset by 15, but its height loses 31 and not 30, because the paper below it
        // also ends one row further from the lower edge. For 144 by 144 it ends at 129 across and
        // 128 down.
        i.Line(Tray(15, 15, width - 30, height - 31, 13), Palette.Gold.Bottom, 2);
        foreach (var (x, y) in new[] { (17f, 17f), (width - 17, 17f), (17f, height - 18), (width - 17, height - 18) })
            i.Line(Star(x, y, 5, 4), Palette.Gold.Bottom, 2);
    }

    /// <summary>
    /// Resets the roughness and fills the path, in white when no tone is given.
    /// </summary>
    private static void Plain(Ink i, string path, Tone? tone = null)
    {
        i.Hand = default;
        i.Flat(path, tone ?? SKColors.White);
    }

    private static void Soft(Ink i)
    {
        var colour = SKColors.White;
        // Centre and radius are fixed for a picture of 96 by 96. Alpha falls from full to 90 at
        // about 22 from the middle and to 0 at 48, and clamping keeps the corners beyond that
        // transparent although the paint covers the whole canvas.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(48, 48), 48, [colour, colour.WithAlpha(90), colour.WithAlpha(0)],
            [0, .45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        i.Canvas.DrawPaint(paint);
    }
}
