/*
 * Draws far scenery in layers onto one ink, each call over the earlier ones, so callers work from
 * the sky forwards. Paint runs the caller's drawing and closes it with haze. Heights are negated
 * for the canvas, where y grows downwards, and scattered parts use fixed or derived seeds, so that
 * the same calls scatter them alike.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Places;
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Sceneries;

/// <summary>Paints the distance behind a field. Places are drawing units from the middle of its foot, and heights count upwards.</summary>
public sealed class Backdrop(Ink ink, SKColor haze)
{
    public const float Width = 2600, Height = 640;

    private readonly Scenery landscape = new(ink, Width, Height);

    public Ink Ink => ink;

    public static void Paint(Ink ink, SKColor haze, Action<Backdrop> paint)
    {
        // The haze comes last, to hide the feet of the caller's layers: a fade from y -70 to -8,
        // then a solid strip from -12 that overlaps its end.
        paint(new Backdrop(ink, haze));
        ink.Flat(Box(-Width / 2 - 9, -70, Width + 18, 62), new Tone(haze.WithAlpha(0), haze));
        ink.Flat(Box(-Width / 2 - 9, -12, Width + 18, 30), haze);
    }

    /// <summary>From the top down to the haze.</summary>
    public void Sky(params string[] colours)
    {
        SKColor[] stops = [.. colours.Select(SKColor.Parse), haze];
        // Stops are evenly spaced, and clamping keeps the haze from 40 up down to the foot. Two
        // colours would start at 640 and 340.
        using var shader = SKShader.CreateLinearGradient(new(0, -Height), new(0, -40), stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        ink.Canvas.DrawRect(-Width / 2, -Height, Width, Height, paint);
    }

    public void Stars()
    {
        var dice = new Random(5);
        for (var n = 0; n < 260; n++)
            ink.Flat(Circle(dice.Around(Width / 2), -dice.Between(190, Height), dice.Between(1, 2.6f)),
                Palette.White.WithAlpha((byte)dice.Next(80, 240)));
    }

    /// <summary>Sun or moon.</summary>
    public void Disc(float x, float up, float radius, Tone tone)
    {
        // The glow goes first, so that the disc covers its middle.
        ink.Radiance(x, -up, radius * 3.2f, tone.Top.WithAlpha(120));
        ink.Flat(Circle(x, -up, radius), tone);
    }

    /// <summary>
    /// Heights become shares counted from the top: up 160 gives 1 - 160 / 640 = .75.
    /// </summary>
    public void Hills(float up, float rise, string colour, int seed, float steep = 2) =>
        InLandscape(() => landscape.Hills(1 - up / Height, rise / Height, new(SKColor.Parse(colour), haze), seed, steep));

    /// <summary>A lone mountain with snow on it.</summary>
    public void Peak(float x, float height, string colour) => ink.At(x, 0, () =>
    {
        // The outline is 300 high, so a height of 450 scales it by 1.5.
        ink.Flat("M-520 0Q-200 -110 -46 -300H40Q200 -110 520 0Z", new Tone(SKColor.Parse(colour), haze));
        ink.Flat("M-46 -300H40Q74 -258 116 -218L72 -232L58 -196L20 -236L-8 -192L-36 -238L-76 -204L-82 -236L-124 -216Q-80 -258 -46 -300Z",
            Palette.Paper);
    }, 0, height / 300);

    /// <summary>Bands with round ends, as on old screens.</summary>
    public void Mist(float up, string colour, int seed)
    {
        var dice = new Random(seed);
        for (var x = -Width / 2; x < Width / 2; x += dice.Between(240, 420))
        {
            var (y, reach) = (-up + dice.Around(40), dice.Between(150, 280));
            // Both bands form one path, so their see-through colour isn't laid on twice where they
            // overlap.
            ink.Flat(Box(x, y, reach, 17, 9) + Box(x + reach * .4f, y + 13, reach * .9f, 17, 9), SKColor.Parse(colour).WithAlpha(150));
        }
    }

    /// <param name="depth">How much of the air's colour lies before it, from 0 to 1.</param>
    public void Put(Prop prop, float x, float up, float size, float depth, SKColor? air = null) =>
        prop.DrawInto(ink, x, -up, size, (air ?? haze).WithAlpha((byte)(depth * 255)));

    /// <summary>A loose row from edge to edge.</summary>
    public void Row(float up, float step, float size, float depth, SKColor? air, params Prop[] props)
    {
        // Changing up or step reshuffles the row. The step must be above 0, or the loop never
        // ends.
        var dice = new Random((int)(up + step));
        for (var x = -Width / 2; x < Width / 2; x += step * dice.Between(.7f, 1.3f))
            Put(dice.OneOf(props), x, up + dice.Around(8), size * dice.Between(.8f, 1.15f), depth, air);
    }

    private void InLandscape(Action draw) => ink.At(-Width / 2, -Height, draw);
}
