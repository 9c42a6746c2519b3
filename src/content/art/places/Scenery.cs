using System.Text;
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>What landscapes are made of. Sizes follow the picture's, so that the same place fits a screen and a banner.</summary>
public sealed class Scenery(Ink ink, float width, float height)
{
    private Tone? sky;
    private Tone earth = Palette.Moss;
    private bool hasDisc;

    public Ink Ink => ink;
    public float Width => width;
    public float Height => height;

    /// <summary>Unit of length for things that stand in the landscape: the shorter side has 540 of them.</summary>
    public float Unit { get; init; } = MathF.Min(width, height) / 540;

    public void Sky(Tone tone)
    {
        sky = tone;
        using var paint = Ink.Fill(tone, new SKRect(0, 0, width, height));
        ink.Canvas.DrawRect(0, 0, width, height, paint);
    }

    /// <param name="x">Part of the width.</param>
    /// <param name="y">Part of the height.</param>
    public void Disc(float x, float y, float radius, Tone tone)
    {
        var hand = ink.Hand;
        // A hand that draws a large round swings wide: shorter swings would leave corners.
        ink.Hand = new Roughness(radius * .012f, radius * .9f, 7);
        ink.Flat(Circle(x * width, y * height, radius), tone);
        ink.Hand = hand;
        hasDisc = true;
    }

    /// <summary>A range that rises from a line and fades into mist at its foot.</summary>
    public void Hills(float y, float rise, Tone tone, int seed, float steep = 1)
    {
        var path = new StringBuilder($"M-20 {height}");
        for (var x = -20f; x <= width + 20; x += width / 60)
        {
            var far = Roughness.Noise(x / width * 3.2f * steep + seed * 7, seed, seed) * .75f
                + Roughness.Noise(x / width * 9 * steep, seed, seed + 3) * .25f;
            path.Append($"L{x} {height * (y - rise * far)}");
        }

        path.Append($"L{width + 20} {height}Z");
        using var shape = Ink.Parse(path.ToString());
        // The mist is see-through, but sun and moon must not shine through the first range.
        if (hasDisc && sky is { } behind)
        {
            using var cover = Ink.Fill(behind, new SKRect(0, 0, width, height));
            ink.Canvas.DrawPath(shape, cover);
        }
        hasDisc = false;
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, height * (y - rise)), new SKPoint(0, height * (y + rise * .5f)),
            [tone.Top, tone.Top, tone.Bottom], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        ink.Canvas.DrawPath(shape, paint);
    }

    /// <summary>Bands of mist with round ends, as on old screens.</summary>
    public void Mist(float y, int seed, Tone? tone = null)
    {
        for (var n = 0; n < 5; n++)
        {
            var (place, reach) = (Roughness.Noise(n * 3.7f, seed, seed), Roughness.Noise(n * 1.9f, seed, seed + 9));
            var thick = height * .014f * (1 + reach);
            ink.Flat(Box(width * (place * 1.3f - .3f), height * (y + n * .024f - .04f), width * (.22f + reach * .4f), thick, thick / 2),
                (tone ?? Palette.Paper.Top).Alpha(.62f));
        }
    }

    public void Ground(float y, Tone tone, float curve = 0)
    {
        earth = tone;
        ink.Flat($"M-20 {height * y}Q{width / 2} {height * (y - curve)} {width + 20} {height * y}V{height + 20}H-20Z", tone);
    }

    /// <summary>Something that stands on the ground, with its shadow.</summary>
    /// <param name="air">What lies before it: the more opaque, the farther or darker it stands.</param>
    public void Stand(Prop prop, float x, float y, float size, SKColor air = default) => Put(x, y, size, () =>
    {
        if (prop.Shadow > 0) ink.Radiance(0, 0, prop.Shadow * 1.3f, Palette.Night.WithAlpha(110), flat: .2f);
        prop.DrawInto(ink, 0, 0, 1, air);
        // Only what grows sways. Grass hides where a trunk ends.
        if (prop is { Sway: > 0, Shadow: > 60 })
            Tufts(prop.Shadow * .5f, Tone.Mix(earth.Dark(.3f).Bottom, air.WithAlpha(255), air.Alpha / 255f));
    });

    private void Tufts(float reach, SKColor colour)
    {
        for (var n = -5; n <= 5; n++)
            ink.Stroke($"M{n * reach / 5} 10Q{n * reach / 5} -2 {n * reach / 4 + n * 7 % 5} {-8 - n * n * 7 % 12}", colour, 7, 1, 0);
    }

    /// <summary>A loose row from edge to edge, the same in every picture of one shape.</summary>
    public void Row(float y, float step, float size, SKColor air, params Prop[] props)
    {
        var dice = new Random((int)(y * 1000));
        for (var x = dice.Between(0, step) * Unit; x < width + step * Unit; x += step * Unit * dice.Between(.7f, 1.3f))
            Stand(dice.OneOf(props), x / width, y + dice.Around(.006f), size * dice.Between(.8f, 1.2f), air);
    }

    /// <summary>A thin column that the wind takes along.</summary>
    public void Smoke(float x, float y, float size) => Put(x, y, size, () => ink.Group(() =>
    {
        var grey = SKColor.Parse("#5A4A54");
        ink.Stroke("M0 0Q-20 -70 14 -130Q50 -200 20 -280Q6 -340 60 -420", grey.WithAlpha(120), 40, .1f, .6f);
        ink.Stroke("M6 0Q24 -80 4 -150Q-20 -230 40 -300Q80 -350 70 -440", grey.WithAlpha(80), 60, .05f, .8f);
    }, blur: 7));

    /// <summary>Water with the curved crests of old prints.</summary>
    public void Water(float y, Tone tone)
    {
        Ground(y, tone);
        var step = 54 * Unit;
        for (var row = 0; row * step * .5f < height * (1 - y); row++)
            for (var x = row % 2 * step; x < width + step; x += step * 2)
            {
                var top = height * y + 10 * Unit + row * step * .5f;
                ink.Stroke($"M{x - step * .7f} {top + step * .2f}Q{x} {top - step * .3f} {x + step * .7f} {top + step * .2f}",
                    tone.Light(.4f).Top.WithAlpha(170), 5 * Unit);
            }
    }

    /// <summary>A strip of land in the water.</summary>
    public void Bank(float x, float y, float size) => Put(x, y, size, () =>
    {
        earth = Palette.Moss;
        ink.Stroke("M-216 22Q0 44 216 22", Palette.White.WithAlpha(150), 12, .2f, .2f);
        ink.Shape("M-200 14Q-150 -14 -40 -16Q90 -22 200 14Q110 32 0 32Q-120 32 -200 14Z", Palette.Two("#8FA062", "#5A6E40"),
            "M-210 8Q0 24 210 8V40H-210Z");
    });

    /// <summary>A boat under sail. Its crew stands on the origin, behind the rail.</summary>
    public void Boat(float x, float y, float size, Action? crew = null) => Put(x, y, size, () =>
    {
        ink.Line("M-6 20V-330", Palette.Ink, 13);
        ink.Line("M-6 20V-328", Palette.Two("#A87A4E", "#6A4426").Top, 6);
        ink.Shape("M-112 -306Q0 -292 104 -310Q134 -200 112 -92Q0 -70 -118 -88Q-92 -200 -112 -306Z", Palette.Paper,
            "M50 -320Q84 -200 56 -70H150V-320Z");
        ink.Line("M-104 -236Q10 -218 120 -238M-102 -162Q10 -144 122 -164", Palette.PaperShade, 3);
        ink.Stroke("M22 -256A56 56 0 1 0 54 -226", Palette.Indigo.Top, 17, .9f, .3f);
        ink.Line("M-120 -308Q0 -292 112 -312", Palette.Ink, 10);
        crew?.Invoke();
        ink.Shape("M-176 -46Q-150 2 0 4Q120 4 190 -66L176 -4Q150 50 96 54H-104Q-156 40 -176 -46Z", Palette.Two("#A87A4E", "#6A4426"),
            "M-180 20Q0 46 184 0V70H-180Z", inside: () => ink.Line("M-170 -18Q-110 26 0 28Q120 28 184 -30", Palette.Lacquer.Top, 9));
        ink.Stroke("M-190 56Q-60 36 20 58Q110 40 214 54", Palette.White.WithAlpha(215), 15, .2f, .2f);
        ink.Stroke("M-150 76Q-20 62 170 76", Palette.White.WithAlpha(120), 9, .2f, .2f);
    });

    public void Put(float x, float y, float size, Action draw) => ink.At(x * width, y * height, draw, 0, size * Unit);
}
