using ONYR.Content.Art;
using ONYR.Content.Art.Figures;
using SkiaSharp;

namespace ONYR.Content;

/// <summary>All units side by side at one scale, to compare them: first in colour, then as bare outlines.</summary>
internal static class FigureSheet
{
    public static IEnumerable<Picture> Of(IEnumerable<(int Id, UnitLook Look)> units) =>
        from isOutline in (bool[])[false, true]
        from unit in units
        select new Picture($"{unit.Id} {new string('★', unit.Look.Rarity)}", 620, 760, ink =>
        {
            ink.Canvas.Clear(Palette.Paper.Bottom);
            using var paint = new SKPaint();
            if (isOutline) paint.ColorFilter = SKColorFilter.CreateBlendMode(Palette.Ink, SKBlendMode.SrcIn);
            ink.Canvas.SaveLayer(paint);
            ink.At(310, 740, () => Figure.Draw(ink, unit.Look));
            ink.Canvas.Restore();
        });
}
