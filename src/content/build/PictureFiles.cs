/*
 * Renders pictures at Scale and encodes them, either one by one as WebP or many together on atlas
 * sheets of packed pixels. Atlas splits its pictures into sheets, and Sheet renders, places and
 * draws each of them and lists where its sprites lie. Add makes no file: it hashes what a picture
 * draws, so that callers can tell whether a file must be made again.
 */
using ONYR.Content.Art;
using ONYR.Engine;
using SkiaSharp;

namespace ONYR.Content.Build;

/// <summary>Turns pictures into the files of textures and atlases, at twice their layout size.</summary>
public static class PictureFiles
{
    private const int Scale = 2;

    /// <summary>Of what the picture draws, whatever code draws it.</summary>
    public static Fingerprint Add(this Fingerprint fingerprint, Picture picture)
    {
        // The picture draws into a recorder, so its commands are hashed and no pixels are
        // rendered. What the commands don't show, such as border, scale and the two flags, is
        // added separately below.
        using var recorder = new SKPictureRecorder();
        picture.Draw(new Ink(recorder.BeginRecording(new SKRect(0, 0, picture.Width, picture.Height))));
        using var drawing = recorder.EndRecording();
        using var data = drawing.Serialize();
        var border = picture.Border;
        return fingerprint.Add(picture.Width, picture.Height, border.Left, border.Top, border.Right, border.Bottom, Scale)
            .Add(picture.IsSeldomSeen ? 1 : 0).Add(picture.IsForCloseUps ? 1 : 0).Add(data.AsSpan());
    }

    /// <summary>A quarter of the size that a lossless file would have, and no eye finds the difference.</summary>
    public static byte[] Texture(Picture picture)
    {
        using var bitmap = picture.Render(Scale);
        using var data = bitmap.Encode(SKEncodedImageFormat.Webp, 88);
        return Mark(data!.ToArray(), picture.IsForCloseUps);
    }

    /// <summary>
    /// False sorts before true, so often seen pictures get sheet 0 and seldom seen ones sheet 1. If
    /// all are of one sort, there is only sheet 0.
    /// </summary>
    public static byte[] Atlas(IReadOnlyList<Picture> pictures)
    {
        var sheets = pictures.GroupBy(picture => picture.IsSeldomSeen).OrderBy(sheet => sheet.Key)
            .Select((sheet, number) => Sheet([.. sheet], number)).ToList();
        return AtlasAssets.Write([.. sheets.SelectMany(sheet => sheet.Sprites)], [.. sheets.Select(sheet => sheet.Picture)]);
    }

    private static (List<AtlasSprite> Sprites, byte[] Picture) Sheet(List<Picture> pictures, int number)
    {
        // Pictures, bitmaps and places share their indices from here on, so none of these lists
        // may be reordered alone.
        var bitmaps = pictures.ConvertAll(picture => picture.Render(Scale));
        var (places, size) = AtlasPacker.Pack(bitmaps.ConvertAll(bitmap => new SKSizeI(bitmap.Width, bitmap.Height)));
        using var sheet = new SKBitmap(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear();
            for (var i = 0; i < places.Length; i++) Draw(canvas, bitmaps[i], places[i]);
        }
        // The border goes in as left, bottom, right, top, in pixels of the sheet: 3 on the left
        // becomes 6. ToList reads the bitmaps' sizes now, before they are disposed.
        var sprites = pictures.Select((picture, i) =>
            new AtlasSprite(picture.Name, places[i].X, places[i].Y, bitmaps[i].Width, bitmaps[i].Height,
            new(picture.Border.Left * Scale, picture.Border.Bottom * Scale, picture.Border.Right * Scale, picture.Border.Top * Scale))
            { Sheet = number }).ToList();
        foreach (var bitmap in bitmaps) bitmap.Dispose();
        // One picture for close-ups marks the whole sheet.
        return (sprites, Mark(Pack(sheet), pictures.Exists(picture => picture.IsForCloseUps)));
    }

    /// <summary>
    /// With its outermost pixels once more around it, so that an edge keeps its colour when it is drawn between two pixels.
    /// </summary>
    private static void Draw(SKCanvas canvas, SKBitmap bitmap, SKPointI place)
    {
        using var image = SKImage.FromBitmap(bitmap);
        var (w, h) = (bitmap.Width, bitmap.Height);
        // Pairs of source and target, relative to the place. For a width of 10 at x = 5, column 0
        // is repeated at x = 4 and column 9 at x = 15. The packer must therefore leave a free
        // pixel on each side. Corners are not repeated.
        foreach (var (from, to) in new[]
        {
            (new SKRect(0, 0, 1, h), new SKRect(-1, 0, 0, h)), (new SKRect(w - 1, 0, w, h), new SKRect(w, 0, w + 1, h)),
            (new SKRect(0, 0, w, 1), new SKRect(0, -1, w, 0)), (new SKRect(0, h - 1, w, h), new SKRect(0, h, w, h + 1)),
            (new SKRect(0, 0, w, h), new SKRect(0, 0, w, h)),
        })
            canvas.DrawImage(image, from, new SKRect(to.Left + place.X, to.Top + place.Y, to.Right + place.X, to.Bottom + place.Y),
                new SKSamplingOptions(SKFilterMode.Nearest));
    }

    private static byte[] Mark(byte[] file, bool isForCloseUps) => isForCloseUps ? PackedPixels.ForCloseUps(file) : file;

    private static byte[] Pack(SKBitmap bitmap) => PackedPixels.Write(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
}
