using System;
using System.Text;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>What landscapes are made of. Sizes follow the picture's, so that the same place fits a screen and a banner.</summary>
public sealed class Scenery(Ink ink, float width, float height)
{
    private Tone? sky;
    private bool hasDisc;

    public Ink Ink => ink;
    public float Width => width;
    public float Height => height;

    /// <summary>Unit of length for things that stand in the landscape.</summary>
    public float Unit { get; init; } = MathF.Min(width / 5.4f, height / 5.4f) / 100;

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
        ink.Hand = new Roughness(radius * .02f, radius * .2f, 7);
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
    public void Mist(float y, int seed, Tone? tone = null, int count = 5)
    {
        for (var n = 0; n < count; n++)
        {
            var (place, reach) = (Roughness.Noise(n * 3.7f, seed, seed), Roughness.Noise(n * 1.9f, seed, seed + 9));
            var thick = height * .014f * (1 + reach);
            ink.Flat(Box(width * (place * 1.3f - .3f), height * (y + n * .024f - .04f), width * (.22f + reach * .4f), thick, thick / 2),
                (tone ?? Palette.Paper.Top).Alpha(.62f));
        }
    }

    public void Ground(float y, Tone tone, float curve = 0)
    {
        ink.Flat($"M-20 {height * y}Q{width / 2} {height * (y - curve)} {width + 20} {height * y}V{height + 20}H-20Z", tone);
    }

    public void Pine(float x, float y, float size, Tone? tone = null) => Put(x, y, size, () =>
    {
        ink.Line("M0 0Q-14 -60 6 -110Q26 -150 10 -200", Palette.Ink, 17);
        ink.Line("M2 -90L50 -120M8 -150L-40 -170", Palette.Ink, 10);
        foreach (var (dx, dy, reach) in ((float, float, float)[])[(54, -124, 54), (-46, -174, 50), (12, -216, 62), (-30, -110, 38)])
            ink.Shape(
                $"M{dx - reach} {dy}Q{dx - reach * .8f} {dy - reach * .5f} {dx - reach * .3f} {dy - reach * .42f}"
                    + $"Q{dx} {dy - reach * .8f} {dx + reach * .36f} {dy - reach * .4f}"
                    + $"Q{dx + reach} {dy - reach * .4f} {dx + reach} {dy}Q{dx} {dy + reach * .2f} {dx - reach} {dy}Z",
                tone ?? Palette.Two("#6E8A52", "#2F4630"));
    });

    public void Blossom(float x, float y, float size, Tone? tone = null) => Put(x, y, size, () =>
    {
        ink.Line("M0 0Q10 -70 -8 -110Q-20 -150 -60 -176M-4 -106Q20 -150 70 -170M-8 -120Q0 -170 6 -200", Palette.Ink, 14);
        foreach (var (dx, dy, reach) in ((float, float, float)[])[(-64, -180, 46), (70, -178, 50), (4, -214, 60), (30, -140, 34),
            (-30, -150, 34)])
        {
            var petals = tone ?? Palette.Two("#F9D4D8", "#DE8C9A");
            ink.Shape(Puff(dx, dy, reach * .86f, 8, dx / 300), petals, Puff(dx + reach * .5f, dy + reach * .6f, reach * .8f, 7),
                shadeStrength: .35f);
            foreach (var (px, py) in ((float, float)[])[(-.4f, -.2f), (.1f, -.45f), (-.1f, .25f), (.45f, -.05f)])
                ink.Flat(Star(dx + px * reach, dy + py * reach, reach * .14f, 5, .55f), petals.Light(.6f));
        }
    });

    public void Bamboo(float x, float y, float size) => Put(x, y, size, () =>
    {
        foreach (var (dx, top, lean) in ((float, float, float)[])[(-40, -330, -8), (0, -380, 4), (36, -300, 14)])
        {
            ink.Line($"M{dx} 0L{dx + lean} {top}", Palette.Ink, 18);
            ink.Line($"M{dx} 0L{dx + lean} {top}", "#7FA04A".ToTone().Top, 11);
            for (var n = 1; n < 6; n++) ink.Line($"M{dx - 6 + lean * n / 6} {top * n / 6}H{dx + 7 + lean * n / 6}", Palette.Ink, 4);
            for (var n = 3; n < 7; n++)
                ink.Shape(
                    $"M{dx + lean} {top * n / 7}Q{dx + 40} {top * n / 7 - 30} {dx + 74} {top * n / 7 + 6}"
                        + $"Q{dx + 30} {top * n / 7 + 6} {dx + lean} {top * n / 7}Z",
                    Palette.Moss);
        }
    });

    public void Torii(float x, float y, float size, Tone? tone = null) => Put(x, y, size, () =>
    {
        var red = tone ?? Palette.Lacquer;
        ink.Shape("M-92 0L-82 -200H-62L-68 0ZM92 0L82 -200H62L68 0Z", red, "M-76 0L-68 -210H-60V0ZM80 0L76 -210H100V0Z");
        ink.Shape("M-112 -162H112V-142H-112Z", red);
        ink.Shape("M-134 -226Q0 -204 134 -226L124 -194Q0 -178 -124 -194Z", red);
        ink.Shape("M-144 -244Q0 -218 144 -244L138 -222Q0 -200 -138 -222Z", Palette.Two("#4A4150", "#17141C"));
        ink.Shape("M-14 -190H14V-146H-14Z", Palette.Gold);
    });

    /// <summary>A gate with two roofs, its doors open or shut.</summary>
    public void Gate(float x, float y, float size, bool open, Tone? tone = null) => Put(x, y, size, () =>
    {
        var red = tone ?? Palette.Lacquer;
        var night = Palette.Two("#4A4150", "#17141C");
        ink.Shape("M-230 0V-170H230V0Z", "#D8CBB0".ToTone(), "M-230 -170H230V-146H-230Z");
        ink.Flat("M-100 0V-160H100V0Z", open ? Palette.Two("#F2B45A", "#8E2A1E") : night);
        if (!open)
        {
            ink.Shape("M-98 0V-160H-2V0ZM2 0V-160H98V0Z", Palette.Two("#7A4A30", "#4A2C1C"));
            for (var row = 0; row < 4; row++) foreach (var dx in (float[])[-78, -50, -22, 22, 50, 78])
                ink.Flat(Circle(dx, -28 - row * 34, 5), Palette.Gold);
        }
        else ink.Shape("M-98 0V-160L-146 -150V12ZM98 0V-160L146 -150V12Z", Palette.Two("#7A4A30", "#4A2C1C"));

        ink.Shape("M-124 0V-176H-98V0ZM98 0V-176H124V0ZM-236 0V-176H-212V0ZM212 0V-176H236V0Z", red,
            "M-110 0V-176H-98V0ZM112 0V-176H124V0Z");
        Roof(270, -170, night);
        ink.Shape("M-130 -232V-290H130V-232Z", "#E8DCC2".ToTone());
        ink.Shape("M-134 -232V-290H-114V-232ZM114 -232V-290H134V-232ZM-10 -232V-290H10V-232Z", red);
        Roof(190, -284, night);
        ink.Shape("M-30 -196H30V-164H-30Z", Palette.Gold);
    });

    public void Pagoda(float x, float y, float size, Tone? tone = null) => Put(x, y, size, () =>
    {
        var night = Palette.Two("#4A4150", "#17141C");
        for (var n = 0; n < 4; n++)
        {
            var (reach, foot) = (130 - n * 24, -n * 92);
            ink.Shape($"M{-reach * .6f} {foot}V{foot - 66}H{reach * .6f}V{foot}Z", tone ?? Palette.Lacquer);
            ink.Flat($"M-16 {foot}V{foot - 46}H16V{foot}Z", Palette.Gold);
            Roof(reach + 20, foot - 60, night);
        }

        ink.Line("M0 -390V-460M-12 -410H12M-9 -426H9M-6 -442H6", Palette.Gold.Bottom, 6);
    });

    public void House(float x, float y, float size) => Put(x, y, size, () =>
    {
        ink.Shape("M-100 0V-90H100V0Z", "#E8DCC2".ToTone());
        ink.Line("M-98 -46H98M-50 -88V-2M0 -88V-2M50 -88V-2", Palette.Two("#7A4A30", "#4A2C1C").Top, 7);
        ink.Flat("M6 -2V-84H44V-2Z", Palette.Two("#F7D58A", "#E0964A"));
        Roof(140, -84, Palette.Two("#8A7A64", "#4E4234"));
    });

    /// <summary>Paper lanterns on a string from edge to edge.</summary>
    public void Lanterns(float y, int count, Tone? tone = null)
    {
        var sag = height * .05f;
        ink.Line($"M-10 {height * y}Q{width / 2} {height * y + sag * 2} {width + 10} {height * y}", Palette.Ink, 4 * Unit + 1);
        for (var n = 0; n < count; n++)
        {
            var t = (n + .5f) / count;
            Put(t, y + 4 * t * (1 - t) * sag / height, .5f, () =>
            {
                ink.Group(() => ink.Flat(Circle(0, 44, 60), Palette.Gold.Light(.4f).Alpha(.5f)), blur: 14 * Unit);
                ink.Shape("M-24 12H24Q38 44 24 78H-24Q-38 44 -24 12Z", tone ?? Palette.Two("#F7E0A8", "#E4704A"));
                ink.Line("M-30 30H30M-34 45H34M-30 60H30", Palette.Lacquer.Bottom, 2.6f);
                ink.Shape(Box(-18, 4, 36, 10, 3) + Box(-18, 76, 36, 10, 3), Palette.Two("#4A4150", "#17141C"));
            });
        }
    }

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

    private void Roof(float reach, float y, Tone tone)
    {
        ink.Shape(
            $"M{-reach} {y + 6}Q{-reach * .6f} {y - 12} {-reach * .5f} {y - 62}H{reach * .5f}"
                + $"Q{reach * .6f} {y - 12} {reach} {y + 6}Q{reach * .5f} {y - 6} 0 {y - 6}Q{-reach * .5f} {y - 6} {-reach} {y + 6}Z",
            tone,
            light: $"M{-reach * .5f} {y - 62}H{reach * .5f}V{y - 52}H{-reach * .5f}Z");
        for (var n = -3; n <= 3; n++) ink.Line($"M{n * reach * .13f} {y - 58}L{n * reach * .2f} {y - 12}", Palette.Ink, 3);
    }
}

internal static class Hex
{
    public static Tone ToTone(this string hex) => hex;
}
