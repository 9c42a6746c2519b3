using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>
/// Paints the ground of a field as seen from above. Places are the world's. Contrasts stay low, so that warnings stand out.
/// </summary>
public sealed class Floor(Ink ink, Diorama diorama)
{
    private const float U = Prop.Unit, Reach = 20;

    /// <summary>Layout units for each unit of the world; fewer along the field, which the camera sees foreshortened.</summary>
    private const float Across = 26, Along = 17;

    /// <summary>How much taller something must be drawn to look upright.</summary>
    private const float Foreshortening = 1.7f;

    private readonly Random dice = new(diorama.Name.Length);

    public Ink Ink => ink;
    public Random Dice => dice;

    /// <summary>All that is painted.</summary>
    public Rect All => AreaOf(diorama);

    public static Rect AreaOf(Diorama diorama) => Rect.Between(-Reach, diorama.Behind, Reach, diorama.Horizon);

    public static Picture Picture(Diorama diorama)
    {
        var area = AreaOf(diorama);
        return new("floor", (int)(area.Width * Across), (int)(area.Height * Along), ink => ink.At(Reach * Across, area.Top * Along, () =>
        {
            var floor = new Floor(ink, diorama);
            ink.Hand = new Roughness(1.6f, 30, 3);
            diorama.Paint(floor);
            floor.Finish();
        }, 0, Across / U, Along / U))
        { IsForCloseUps = true };
    }

    /// <summary>From one x to another, along the whole field.</summary>
    public Rect Strip(float left, float right) => Rect.Between(left, All.Y - 1, right, All.Top + 1);

    /// <summary>The same strip on both sides of the field.</summary>
    public Rect[] Sides(float from, float to) => [Strip(-to, -from), Strip(from, to)];

    /// <summary>From one z to another, across the whole field.</summary>
    public static Rect Band(float near, float far) => Rect.Between(-Reach - 1, near, Reach + 1, far);

    public static string Path(Rect area, float radius = 0) => Box(area.X * U, -area.Top * U, area.Width * U, area.Height * U, radius * U);

    /// <summary>Draws around a place of the world, in drawing units.</summary>
    public void At(float x, float z, Action draw, float angle = 0, float size = 1) => ink.At(x * U, -z * U, draw, angle, size);

    /// <summary>The whole ground is filled a little beyond its edge, which a hand draws unevenly.</summary>
    public void Fill(Rect area, Tone tone) => ink.Flat(Path(area.Equals(All) ? Band(All.Y - 1, All.Top + 1) : area), tone);

    /// <summary>A straight edge, such as a kerb or a sill.</summary>
    public void Edge(Rect area, Tone tone) => ink.Outlined(3, () => ink.Shape(Path(area), tone));

    /// <summary>Clouds of a colour, like a wash that has dried unevenly.</summary>
    public void Wash(Rect area, string colour, float strength, float size = 4)
    {
        var (paint, seed) = (SKColor.Parse(colour), dice.Next(1000));
        using var cloud = new SKBitmap((int)(area.Width * 5) + 1, (int)(area.Height * 5) + 1);
        for (var y = 0; y < cloud.Height; y++)
            for (var x = 0; x < cloud.Width; x++)
            {
                var noise = Roughness.Noise(x / size / 5, y / size / 5, seed) * .7f + Roughness.Noise(x / size * .7f, y / size * .7f,
                    seed + 1) * .3f;
                var rim = Math.Min(1, Math.Min(x, cloud.Width - 1 - x) / 6f);
                cloud.SetPixel(x, y, paint.WithAlpha((byte)(255 * strength * rim * Math.Clamp((noise - .4f) * 3.2f, 0, 1))));
            }
        using var image = SKImage.FromBitmap(cloud);
        ink.Canvas.DrawImage(image, SKRect.Create(area.X * U, -area.Top * U, area.Width * U, area.Height * U),
            new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>An area with a ragged edge and a darker rim, such as a trodden path.</summary>
    public void Patch(Rect area, Tone tone, float ragged = .6f, float radius = 0)
    {
        var hand = ink.Hand;
        using var plain = Ink.Parse(Path(area, radius));
        using var bent = new Roughness(ragged * U, 3.4f * U, dice.Next(99)).Apply(plain);
        ink.Hand = new Roughness(ragged * 14, 26, 5);
        using var shape = ink.Hand.Apply(bent);
        ink.Contour(shape, 26, tone.Shade(.9f).Bottom.WithAlpha(70));
        using var paint = Ink.Fill(tone, shape.Bounds);
        ink.Canvas.DrawPath(shape, paint);
        ink.Hand = hand;
    }

    /// <summary>Slabs in courses, each of its own shade.</summary>
    /// <param name="round">From 0 for dressed stone to 1 for cobbles.</param>
    public void Flags(Rect area, string colour, float width, float depth, float round = .12f, float missing = 0)
    {
        Tone stone = colour;
        if (missing == 0) Fill(area, stone.Shade(.62f));
        var joint = .035f + round * .05f;
        for (var z = area.Y; z < area.Top - .05f; z += depth)
            for (var x = area.X - dice.Between(0, width * .7f); x < area.Right;)
            {
                var next = x + width * dice.Between(.7f, 1.35f);
                var slab = Rect.Between(Math.Max(x, area.X) + joint, z + joint, Math.Min(next, area.Right) - joint,
                    Math.Min(z + depth, area.Top) - joint);
                x = next;
                if (slab.Width < .15f || dice.NextSingle() < missing) continue;
                var (tone, corner) = (Varied(stone, .07f), round * depth / 2);
                ink.Flat(Path(slab with { Y = slab.Y - .07f }, corner), stone.Shade(.7f));
                ink.Flat(Path(slab, corner), new Tone(tone.Light(.08f).Top, tone.Shade(.08f).Top));
                if (width > 1 && dice.NextSingle() < .12f) Crack(slab.Centre.X, slab.Top, slab.Height * .6f, stone.Shade(.7f).Top);
            }
    }

    private void Crack(float x, float z, float length, SKColor colour) => At(x, z, () =>
        ink.Stroke($"M0 0l{dice.Around(12)} {length * 18}l{dice.Around(18)} {length * 14}l{dice.Around(14)} {length * 18}", colour, 3.4f,
            1));

    /// <summary>Boards with their grain and nails, along the field or across it.</summary>
    public void Planks(Rect area, string colour, float width, float length, bool isAcross = false)
    {
        Tone wood = colour;
        Fill(area, wood.Dark(.4f));
        var (span, run) = isAcross ? (area.Height, area.Width) : (area.Width, area.Height);
        At(area.X, isAcross ? area.Y : area.Top, () =>
        {
            for (var a = 0f; a < span - .05f; a += width)
                for (var b = length > run ? 0 : -dice.Between(0, length); b < run; b += length)
                {
                    var (x, y, w, end) = (a * U + 1.3f, Math.Max(b, 0) * U + 2, Math.Min(width, span - a) * U - 2.6f,
                        Math.Min(b + length, run) * U);
                    if (end - y < 20) continue;
                    ink.Flat(Box(x, y, w, end - y), new Tone(Varied(wood, .07f).Top, Varied(wood, .07f).Top));
                    for (var n = 0; n < (end - y) / 70; n++)
                    {
                        var (at, from) = (x + dice.Between(.15f, .85f) * w, dice.Between(y, Math.Max(y, end - 150)));
                        ink.Stroke($"M{at} {from}q{dice.Around(7)} 60 0 {Math.Min(150, end - from)}", wood.Dark(.5f).Top.WithAlpha(46),
                            2.6f);
                    }
                    ink.Flat(Oval(x + w * .25f, y + 12, 2, 2.6f) + Oval(x + w * .75f, y + 12, 2, 2.6f), wood.Dark(.45f));
                }
        }, isAcross ? -90 : 0);
    }

    /// <summary>Straw mats with their cloth borders.</summary>
    public void Mats(Rect area, string colour, string border)
    {
        const float Width = 2, Length = 4;
        for (var x = area.X; x < area.Right - .1f; x += Width)
            for (var z = area.Y; z < area.Top - .1f; z += Length)
            {
                var (mat, straw) = (new Rect(x, z, Width, Length).Shared(area), Varied(colour, .06f));
                Fill(mat, border);
                Fill(Rect.Between(mat.X + .09f, z + .03f, mat.Right - .09f, mat.Top - .03f), straw);
                for (var at = z + .2f; at < mat.Top; at += .25f) Line(mat.X + .1f, at, mat.Right - .1f, at, straw.Shade(.16f).Top, 2.4f);
            }
    }

    public void Line(float x, float z, float toX, float toZ, SKColor colour, float width) =>
        ink.Line($"M{x * U} {-z * U}L{toX * U} {-toZ * U}", colour, width);

    /// <summary>Water with the crests of old prints.</summary>
    public void Water(Rect area, Tone tone, float crests = .5f)
    {
        Fill(area, tone);
        Clipped(area, () => Strew(area, crests, () =>
        {
            var crest = tone.Light(.45f).Top.WithAlpha((byte)dice.Next(70, 190));
            ink.Stroke("M-36 6Q0 -20 36 6", crest, 5);
            ink.Stroke("M-20 20Q0 4 20 20", crest, 4);
        }));
    }

    public void Clipped(Rect area, Action draw)
    {
        using var inside = Ink.Parse(Path(area));
        ink.Canvas.Save();
        ink.Canvas.ClipPath(inside);
        draw();
        ink.Canvas.Restore();
    }

    /// <summary>Draws something at random places, so many for each square unit.</summary>
    public void Strew(Rect area, float density, Action draw, float turn = 0)
    {
        for (var n = 0; n < area.Width * area.Height * density; n++)
            At(dice.Between(area.X, area.Right), dice.Between(area.Y, area.Top), draw, dice.Around(turn), dice.Between(.65f, 1.25f));
    }

    public void Tufts(Rect area, float density, params string[] colours) => Strew(area, density, () => Tuft(dice.OneOf(colours)));

    public void Tuft(Tone tone) => ink.At(0, 0, () =>
    {
        foreach (var lean in (float[])[-13, -4, 5, 14]) ink.Stroke($"M{lean / 3} 0q0 -8 {lean} {-dice.Between(12, 21)}", tone.Top, 3.6f, 1);
    }, 0, 1, Foreshortening);

    public void Pebbles(Rect area, float density, string colour) => Strew(area, density, () =>
    {
        var tone = Varied(colour, .12f);
        ink.Flat(Oval(1, 4, 7.5f, 7), Palette.Ink.WithAlpha(50));
        ink.Flat(Oval(0, 0, 6.5f, 7), new Tone(tone.Light(.2f).Top, tone.Top));
    });

    /// <summary>Fallen petals or leaves.</summary>
    public void Litter(Rect area, float density, float length, params string[] colours) => Strew(area, density, () =>
        ink.Flat($"M{-length} 0Q0 -8 {length} 0Q0 8 {-length} 0Z", dice.OneOf(colours)), 180);

    public void Flowers(Rect area, float density, params string[] colours) => Strew(area, density, () =>
    {
        Tone tone = dice.OneOf(colours);
        for (var n = 0; n < 4; n++) ink.Flat(Star(dice.Around(22), dice.Around(26), 7, 5, .55f), tone);
    });

    /// <summary>Short dry strokes, which give bare earth a grain.</summary>
    public void Scuffs(Rect area, float density, string colour, byte alpha = 60) => Strew(area, density, () =>
        ink.Stroke($"M-24 0q24 {dice.Around(9)} {dice.Between(26, 64)} 0", SKColor.Parse(colour).WithAlpha(alpha), dice.Between(3, 8)), 8);

    /// <summary>Light that falls on a place.</summary>
    public void Pool(float x, float z, float reach, SKColor colour) => ink.Radiance(x * U, -z * U, reach * U, colour, SKBlendMode.Screen);

    /// <summary>Darkens from one x towards another.</summary>
    public void Dim(float from, float to, SKColor colour)
    {
        using var shader = SKShader.CreateLinearGradient(new(from * U, 0), new(to * U, 0), [colour.WithAlpha(0), colour],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        ink.Canvas.DrawPaint(paint);
    }

    private void ShadeBelowWall(float length)
    {
        var foot = SKRect.Create(-length / 2, -8, length, 52);
        using var paint = Ink.Fill(new Tone(new(30, 20, 50, 110), new(30, 20, 50, 0)), foot);
        paint.IsAntialias = false;
        ink.Canvas.DrawRect(foot, paint);
    }

    private Tone Varied(Tone tone, float reach) =>
        dice.Next(2) == 0 ? tone.Light(dice.Between(0, reach)) : tone.Shade(dice.Between(0, reach * 2.4f));

    /// <summary>Adds the shadows and the light of the props, and lets the ground fade at the sides and into the distance.</summary>
    private void Finish()
    {
        foreach (var side in (int[])[-1, 1]) Dim(side * (diorama.Side - 2), side * (diorama.Side + 9), new SKColor(24, 18, 44, 96));
        foreach (var (prop, at, scale, _, lean, yaw, _) in diorama.Pieces)
        {
            if (prop.Frame is { X: var length } && lean == 0) At(at.X, at.Z, () => ShadeBelowWall(length), yaw);
            var reach = prop.Shadow * scale.Y;
            if (reach > 0) At(at.X, at.Z, () => ink.Flat(Oval(reach * .1f, 0, reach, reach * .62f), new SKColor(30, 20, 50, 62)));
            foreach (var lamp in prop.Lamps)
                Pool(at.X + lamp.X * scale.X / U, at.Z - .5f, lamp.Reach * scale.Y / U * 1.9f, lamp.Colour.WithAlpha(150));
        }
        Fill(Band(diorama.Far - 9, diorama.Far + 1), new Tone(diorama.Haze.WithAlpha(56), diorama.Haze.WithAlpha(0)));
        Fill(Band(diorama.Far + 1, diorama.Horizon - .5f), new Tone(diorama.Haze, diorama.Haze.WithAlpha(56)));
        Fill(Band(diorama.Horizon - .6f, diorama.Horizon + 1), diorama.Haze);
        if (diorama.RoomSide is { } wall) Array.ForEach(Sides(wall + .2f, Reach + 1), beyond => Fill(beyond, Palette.Night));
    }
}
