using System.IO;
using System.Xml;
using System.Xml.Linq;
using ONYR.Content.Build;
using ONYR.Engine;
using SkiaSharp;
using Svg.Skia;

namespace ONYR.Content.Art;

/// <summary>Reads the SVG pictures and draws them with the same brush as everything else.</summary>
/// <remarks>
/// A file may use the gradients that stand in <c>style.svg</c>, as in <c>fill="url(#lacquer)"</c>.
/// The attribute <c>data-border</c> names what stays unstretched: one number, or left, top, right, bottom.
/// </remarks>
public static class SvgArt
{
    /// <summary>All pictures of a folder, named like their files.</summary>
    public static IEnumerable<Picture> Folder(string folder)
    {
        var style = XDocument.Load(Path.Combine(folder, "..", "style.svg")).Root!.Elements().ToList();
        return SourceText.Files(folder, "*.svg").Select(file => Load(file, SourceText.Read(file), style));
    }

    /// <summary>One picture, with the shared gradients of <paramref name="styleFile"/>.</summary>
    public static Picture Load(string file, string styleFile) => Load(file, SourceText.Read(file), SourceText.Read(styleFile));

    /// <summary>The same from the texts of both.</summary>
    public static Picture Load(string file, string text, string style) => Load(file, text, XDocument.Parse(style).Root!.Elements());

    private static Picture Load(string file, string text, IEnumerable<XElement> style)
    {
        try { return Read(file, text, style); }
        catch (XmlException e) { throw new SourceException(file, e.LineNumber, e.Message); }
        catch (Exception e) when (e is InvalidDataException or FormatException) { throw new SourceException(file, 1, e.Message); }
    }

    private static Picture Read(string file, string text, IEnumerable<XElement> style)
    {
        var root = XDocument.Parse(text).Root!;
        var (width, height) = (Number(root, "width"), Number(root, "height"));
        root.AddFirst(style);
        using var svg = new SKSvg();
        svg.FromSvg(root.ToString());
        var picture = Brushed(svg.Model ?? throw new InvalidDataException("It holds no picture."), new SKRect(0, 0, width, height));
        return new Picture(Path.GetFileNameWithoutExtension(file), width, height, ink =>
            ink.Canvas.DrawPicture(picture))
        { Border = Border(root) };
    }

    /// <summary>The same drawing with every plain outline replaced by a brush's.</summary>
    private static SKPicture Brushed(ShimSkiaSharp.SKPicture drawing, SKRect bounds)
    {
        var model = new SkiaModel(new SKSvgSettings());
        using var recorder = new SKPictureRecorder();
        var ink = new Ink(recorder.BeginRecording(bounds));
        foreach (var command in drawing.Commands ?? [])
        {
            if (command is not ShimSkiaSharp.DrawPathCanvasCommand { Path: { } shape, Paint: { } brush })
            {
                model.Draw(command, ink.Canvas, false);
                continue;
            }

            using var path = model.ToSKPath(shape);
            using var paint = model.ToSKPaint(brush);
            using var rough = ink.Hand.Apply(path!);
            if (paint!.IsStroke) ink.Contour(rough, paint.StrokeWidth, paint.Color);
            else ink.Canvas.DrawPath(rough, paint);
        }

        return recorder.EndRecording();
    }

    private static int Number(XElement root, string name)
        => int.Parse(root.Attribute(name)?.Value ?? throw new InvalidDataException($"It has no {name}."));

    private static SKRectI Border(XElement root)
    {
        var sides = (root.Attribute("data-border")?.Value ?? "0").Split(' ')
            .Select(s => int.Parse(s)).ToArray();
        return sides.Length == 4 ? new SKRectI(sides[0], sides[1], sides[2], sides[3])
            : new SKRectI(sides[0], sides[0], sides[0], sides[0]);
    }
}
