/*
 * Lays pictures out in rows from left to right, then renders them and writes the sheet as a PNG,
 * in two passes because the bitmap's height is known only once each picture has its place.
 */
using System.IO;
using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>Many pictures on one, with their names, for somebody to look at.</summary>
public static class ContactSheet
{
    private const int Gap = 12, Caption = 16;

    public static void Save(IReadOnlyList<Picture> pictures, string file, int width = 1600, float scale = 1)
    {
        var places = new SKPoint[pictures.Count];
        var (x, y, row) = ((float)Gap, (float)Gap, 0f);
        for (var n = 0; n < pictures.Count; n++)
        {
            var (wide, high) = (pictures[n].Width * scale, pictures[n].Height * scale + Caption);
            // With a width of 1600, pictures 620 wide start at 12 and 644; a third at 1276 would
            // end at 1896, so it opens a new row. A picture wider than the sheet stays in a row
            // that is still empty.
            if (x + wide > width && x > Gap) (x, y, row) = (Gap, y + row + Gap, 0);
            places[n] = new SKPoint(x, y);
            (x, row) = (x + wide + Gap, Math.Max(row, high));
        }

        using var sheet = new SKBitmap(width, (int)(y + row + Gap));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Palette.Ash.Bottom);
        var ink = new Ink(canvas);
        // Rendering runs in parallel, but AsOrdered keeps each bitmap with its name and place, and
        // only this loop draws on the shared canvas.
        foreach (var (picture, place, bitmap) in pictures.Zip(places,
            pictures.AsParallel().AsOrdered().Select(picture => picture.Render(scale))))
        {
            canvas.DrawBitmap(bitmap, place, new SKSamplingOptions(SKFilterMode.Linear));
            ink.Write(picture.Name, place.X + Lettering.Width(picture.Name, 10) / 2, place.Y + bitmap.Height + 8, 10, Palette.White);
            bitmap.Dispose();
        }

        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }
}
