using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Props;

/// <summary>The materials of props, and the parts that many of them have.</summary>
public static class Craft
{
    public static readonly Tone Wood = Palette.Two("#A9774A", "#7A4E2E"), DarkWood = Palette.Two("#664230", "#3C261C");
    public static readonly Tone Stone = Palette.Two("#C4C0B2", "#8A8984"), Plaster = Palette.Two("#F6EFDF", "#DACDB4");
    public static readonly Tone Tile = Palette.Two("#69708A", "#343548"), Straw = Palette.Two("#E2C47C", "#A57F40");
    public static readonly Tone Sumi = Palette.Two("#4A4150", "#1D1922"), Lit = Palette.Two("#FFEDB4", "#F2A04C");
    public static readonly Tone Vermilion = Palette.Two("#DC4A30", "#A82A1E"), Leaf = Palette.Two("#8DB356", "#4F7C3C");

    /// <summary>The colour "#RRGGBB".</summary>
    public static SKColor Colour(this string hex) => SKColor.Parse(hex);

    /// <summary>Draws with another width of outline.</summary>
    public static void Outlined(this Ink ink, float width, Action draw)
    {
        var before = ink.Outline;
        ink.Outline = width;
        draw();
        ink.Outline = before;
    }

    /// <summary>A colour that fades from a point outwards.</summary>
    /// <param name="flat">How high it is for its width; a pool on the ground is low.</param>
    public static void Radiance(this Ink ink, float x, float y, float reach, SKColor colour, SKBlendMode mode = SKBlendMode.SrcOver,
        float flat = 1) => ink.At(x, y, () =>
    {
        SKColor[] fade = [colour, colour.WithAlpha((byte)(colour.Alpha * .42f)), colour.WithAlpha((byte)(colour.Alpha * .1f)),
            colour.WithAlpha(0)];
        using var shader = SKShader.CreateRadialGradient(default, reach, fade, [0, .38f, .72f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        ink.Canvas.DrawCircle(0, 0, reach, paint);
    }, 0, 1, flat);

    /// <summary>Writes so that it can be read also in a mirrored drawing.</summary>
    public static void Letter(this Ink ink, string text, float x, float y, float size, Tone colour) =>
        ink.At(x, y, () => ink.Write(text, 0, 0, size, colour, serif: true), 0, MathF.Sign(ink.Canvas.TotalMatrix.ScaleX), 1);

    /// <summary>A box that stands on a height, with its right side in the shade.</summary>
    public static void Block(this Ink ink, float x, float foot, float width, float height, Tone tone, float radius = 0) => ink.Shape(
        Box(x - width / 2, foot - height, width, height, radius), tone, Box(x + width * .22f, foot - height, width, height),
            shadeStrength: .6f);

    /// <summary>A round stick with an outline.</summary>
    public static void Pole(this Ink ink, string path, Tone tone, float width)
    {
        ink.Line(path, Palette.Ink, width + 7);
        ink.Line(path, tone.Top, width);
    }

    /// <summary>A hipped roof of tiles with lifted eaves.</summary>
    /// <param name="wall">How far the wall below reaches to either side, which takes the shadow of the eaves.</param>
    public static void Roof(this Ink ink, float x, float eaves, float reach, float height, Tone tone, float wall) => ink.At(x, eaves, () =>
    {
        var ridge = Math.Max(reach * .4f, reach - height * 1.25f);
        ink.Flat(Box(-wall, 0, wall * 2, 16), Palette.Ink.WithAlpha(80));
        ink.Shape($"M{-reach} -16Q{-reach * .7f} 10 0 10Q{reach * .7f} 10 {reach} -16Z", DarkWood);
        var slope = $"M{-reach} -18Q{-ridge - 14} -24 {-ridge} {-height}H{ridge}Q{ridge + 14} -24 {reach} -18"
            + $"Q{reach * .7f} 1 0 1Q{-reach * .7f} 1 {-reach} -18Z";
        ink.Shape(slope, tone, $"M{ridge * .8f} {-height}L{reach * .72f} 10H{reach + 9}V{-height}Z", shadeStrength: .6f, inside: () =>
        {
            for (var at = -reach + 8; at < reach; at += 17)
            {
                ink.Line($"M{at * ridge / reach} {-height}Q{at * (ridge / reach + .08f)} {-height * .3f} {at} 2", tone.Dark(.5f).Bottom, 3);
                ink.Flat(Circle(at + 8, -6 - 12 * MathF.Pow(Math.Abs(at) / reach, 4), 4), tone.Light(.3f).Top);
            }
        });
        ink.Shape($"M{-ridge - 12} {-height - 20}l14 9H{ridge - 2}l14 -9l-5 25H{-ridge - 7}Z", tone.Light(.12f));
    });

    /// <summary>Paper between laths.</summary>
    /// <param name="down">From one cross lath to the next; more than the height leaves them out.</param>
    public static void Lattice(this Ink ink, float x, float y, float width, float height, Tone paper, float across = 16, float down = 22) =>
        ink.Shape(Box(x, y, width, height), paper, inside: () =>
        {
            for (var at = x + across; at < x + width - 3; at += across) ink.Line($"M{at} {y}v{height}", DarkWood.Top, 2.6f);
            for (var at = y + down; at < y + height - 3; at += down) ink.Line($"M{x} {at}h{width}", DarkWood.Top, 2.6f);
        });

    /// <summary>Rough stones, fitted into an outline that stands on the ground.</summary>
    public static void Masonry(this Ink ink, string outline, float reach, float height, Tone stone) =>
        ink.Shape(outline, stone.Dark(.55f), inside: () =>
    {
        var dice = new Random((int)height);
        for (var y = 0f; y > -height; y -= 30)
            for (var x = -reach - dice.Between(0, 30); x < reach;)
            {
                var width = dice.Between(36, 66);
                ink.Flat(Box(x + 2, y - 28 + dice.Around(2), width - 4, 27, 9), stone.Shade(dice.Between(0, .55f)));
                x += width;
            }
    });

    /// <summary>A paper lantern that hangs from a point.</summary>
    public static void Lantern(this Ink ink, float x, float y, float size, Tone paper, string mark = "") => ink.At(x, y, () =>
    {
        ink.Shape("M-16 8H16Q38 40 16 72H-16Q-38 40 -16 8Z", paper, inside: () =>
        {
            ink.Radiance(0, 42, 30, Lit.Top);
            for (var at = 18; at < 70; at += 11) ink.Line($"M-30 {at}Q0 {at + 5} 30 {at}", Palette.Lacquer.Bottom.WithAlpha(110), 2);
            if (mark.Length > 0) ink.Letter(mark, 0, 41, 30, Palette.Ink);
        });
        ink.Shape(Box(-16, 0, 32, 9, 2) + Box(-16, 71, 32, 9, 2), Sumi);
    }, 0, size);

    /// <summary>A house's mark: five petals in a ring.</summary>
    public static void Crest(this Ink ink, float x, float y, float radius, SKColor colour)
    {
        ink.Line(Circle(x, y, radius), colour, radius * .17f);
        for (var n = 0; n < 5; n++) ink.At(x, y, () => ink.Flat(Oval(0, -radius * .48f, radius * .22f, radius * .3f), colour), n * 72);
    }

    /// <summary>A sacred rope with its paper streamers.</summary>
    public static void Rope(this Ink ink, float reach, float y, float sag)
    {
        ink.Pole($"M{-reach} {y}Q0 {y + sag * 2} {reach} {y}", Straw, 9);
        foreach (var part in (float[])[-.6f, -.2f, .2f, .6f])
            ink.Outlined(2.4f, () => ink.Shape(
                $"M{reach * part} {y + sag * (1 - part * part) + 4}h9l-5 11h9l-5 11h8l-7 14l-10 -3l4 -8h-9l5 -11h-7Z", Palette.White));
    }

    /// <summary>Round masses of leaves under one outline, lit from the upper left.</summary>
    public static void Crown(this Ink ink, Tone tone, Tone? bloom, params (float X, float Y, float Radius)[] masses)
    {
        var dice = new Random(masses.Length);
        ink.Outlined(8, () => Array.ForEach(masses, mass => ink.Shape(Puff(mass.X, mass.Y, mass.Radius, 11, mass.X), tone.Shade(.55f))));
        foreach (var (x, y, radius) in masses)
        {
            ink.Flat(Puff(x, y, radius, 11, x), new Tone(tone.Bottom, tone.Shade(.55f).Bottom));
            ink.Flat(Puff(x - radius * .07f, y - radius * .17f, radius * .78f, 10, y), tone);
            ink.Flat(Puff(x - radius * .26f, y - radius * .42f, radius * .4f, 7, x), tone.Light(.24f).Top);
            for (var n = 0; n < radius / 5; n++)
            {
                var (atX, atY) = (x + dice.Around(radius * .74f), y + dice.Around(radius * .7f));
                if (bloom is { } petals) ink.Flat(Star(atX, atY, dice.Between(5, 9), 5, .55f, n * .1f), petals);
                else ink.Stroke($"M{atX - 7} {atY}q7 8 14 0", tone.Shade(.7f).Bottom, 3);
            }
        }
    }
}
