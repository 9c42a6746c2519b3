using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>Draws the way this game looks: flat shapes with one soft gradient, a shadow with a hard edge, and a brush's outline.</summary>
public sealed class Ink(SKCanvas canvas)
{
    public SKCanvas Canvas { get; } = canvas;

    /// <summary>Width of the outlines that follow.</summary>
    public float Outline { get; set; } = 4;

    public SKColor OutlineColour { get; set; } = Palette.Ink;

    /// <summary>How unevenly the hand draws.</summary>
    public Roughness Hand { get; set; } = new(.9f, 26, 3);

    /// <summary>
    /// The direction in which the light stands. With one, shapes get a lit and a shaded side, and throw a shadow on all that the
    /// canvas or its layer already holds. Without one they are flat.
    /// </summary>
    public SKPoint Light { get; set; }

    /// <summary>A filled shape with its outline.</summary>
    /// <param name="shade">What lies in the shadow, as far as it is within the shape.</param>
    /// <param name="inside">Draws on the fill, below shade and outline.</param>
    public void Shape(string path, Tone fill, string? shade = null, string? light = null, float shadeStrength = 1, Action? inside = null)
    {
        using var parsed = Parse(path);
        Shape(parsed, fill, shade, light, shadeStrength, inside);
    }

    public void Shape(SKPath path, Tone fill, string? shade = null, string? light = null, float shadeStrength = 1, Action? inside = null)
    {
        using var rough = Hand.Apply(path);
        using var paint = Fill(fill, rough.Bounds);
        var isLit = !Light.IsEmpty;
        if (isLit) CastShadow(rough);
        Canvas.DrawPath(rough, paint);
        if (shade != null || light != null || inside != null || isLit)
        {
            Canvas.Save();
            Canvas.ClipPath(rough, antialias: true);
            inside?.Invoke();
            if (shade != null) Shadow(shade, shadeStrength);
            if (light != null) Within(light, fill.Light(), rough.Bounds);
            if (isLit) Model(rough, Light, shade == null ? shadeStrength : 0);
            Canvas.Restore();
        }

        if (Outline > 0) Contour(rough, Outline, OutlineColour);
    }

    /// <summary>Rounds a shape to which the canvas is clipped: a rim of light on one side, a shadow on the other.</summary>
    public void Model(SKPath shape, SKPoint light, float strength = 1)
    {
        var depth = Math.Clamp(MathF.Min(shape.Bounds.Width, shape.Bounds.Height) * .26f, 2, 17);
        using var dark = new SKPaint { BlendMode = SKBlendMode.Multiply, Color = ShadowColour(strength * .62f) };
        using var bright = new SKPaint { Color = new SKColor(255, 240, 205, 84) };
        if (strength > 0) Beside(depth, dark);
        Beside(-MathF.Min(depth * .6f, 5.5f), bright);

        void Beside(float shift, SKPaint paint)
        {
            Canvas.Save();
            Canvas.Translate(light.X * shift, light.Y * shift);
            Canvas.ClipPath(shape, SKClipOperation.Difference, antialias: true);
            Canvas.DrawPaint(paint);
            Canvas.Restore();
        }
    }

    private void CastShadow(SKPath shape)
    {
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.SrcATop, Color = new SKColor(44, 18, 52, 70) };
        Canvas.Save();
        Canvas.Translate(-Light.X * 4, -Light.Y * 11);
        Canvas.DrawPath(shape, paint);
        Canvas.Restore();
    }

    private static SKColor ShadowColour(float strength) => Tone.Mix(SKColors.White, new SKColor(153, 138, 168), strength);

    /// <summary>A filled shape without an outline.</summary>
    public void Flat(string path, Tone fill)
    {
        using var parsed = Parse(path);
        Flat(parsed, fill);
    }

    public void Flat(SKPath path, Tone fill)
    {
        using var rough = Hand.Apply(path);
        using var paint = Fill(fill, rough.Bounds);
        Canvas.DrawPath(rough, paint);
    }

    /// <summary>A line of even width.</summary>
    public void Line(string path, SKColor colour, float width)
    {
        using var parsed = Parse(path);
        using var rough = Hand.Apply(parsed);
        Contour(rough, width, colour);
    }

    /// <summary>One brush stroke: swells from a point and runs out again.</summary>
    public void Stroke(string path, SKColor colour, float width, float start = 0, float end = 0)
    {
        using var parsed = Parse(path);
        using var stroke = BrushStroke.Along(parsed, width, start, end);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        Canvas.DrawPath(stroke, paint);
    }

    /// <summary>Draws with another origin, angle (degrees) and scale.</summary>
    public void At(float x, float y, Action draw, float angle = 0, float scaleX = 1, float? scaleY = null)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        if (angle != 0) Canvas.RotateDegrees(angle);
        if (scaleX != 1 || scaleY is not null and not 1) Canvas.Scale(scaleX, scaleY ?? scaleX);
        draw();
        Canvas.Restore();
    }

    /// <summary>Draws a group that is translucent or blurred as a whole.</summary>
    public void Group(Action draw, float alpha = 1, float blur = 0)
    {
        using var filter = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)), ImageFilter = filter };
        Canvas.SaveLayer(paint);
        draw();
        Canvas.Restore();
    }

    /// <summary>An outline drawn twice by a slanted nib, so that its width changes with its direction.</summary>
    public void Contour(SKPath path, float width, SKColor colour)
    {
        using var paint = new SKPaint
        {
            Color = colour,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = width * .78f,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        Canvas.DrawPath(path, paint);
        Canvas.Save();
        Canvas.Translate(width * .2f, width * .26f);
        Canvas.DrawPath(path, paint);
        Canvas.Restore();
    }

    public static SKPath Parse(string path)
        => SKPath.ParseSvgPathData(path) ?? throw new FormatException($"Not a path: {path}");

    public static SKPaint Fill(Tone tone, SKRect bounds)
    {
        var paint = new SKPaint { IsAntialias = true, Color = tone.Top };
        if (tone.Top == tone.Bottom) return paint;
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom),
            [tone.Top, tone.Bottom], SKShaderTileMode.Clamp);
        paint.Color = SKColors.Black;
        paint.Shader = shader;
        return paint;
    }

    /// <summary>Darkens and cools what is already drawn.</summary>
    private void Shadow(string path, float strength)
    {
        using var parsed = Parse(path);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Multiply, Color = ShadowColour(strength) };
        Canvas.DrawPath(parsed, paint);
    }

    private void Within(string path, Tone tone, SKRect bounds)
    {
        using var parsed = Parse(path);
        using var paint = Fill(tone, bounds);
        Canvas.DrawPath(parsed, paint);
    }
}
