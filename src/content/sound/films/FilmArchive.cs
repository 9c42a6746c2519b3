using ONYR.Content.Build;
using ONYR.Engine;
using SkiaSharp;

namespace ONYR.Content.Sound;

/// <summary>One shot of a film with its pictures; the first one also has the sound.</summary>
internal sealed record FilmArchive(string List, FilmShot Shot, Fingerprint Recipe, SoundArchive? Sound)
    : PlannedArchive(List, Shot.Name, Recipe)
{
    /// <summary>Nearly as sharp as the screen: what moves needs no more.</summary>
    private const float Scale = 1.75f;

    public override byte[] Make() => Zip(
    [
        (Shot.Name + ".film", Shot.Film.Write()),
        .. SideBySide.Work(Shot.Pictures, picture => (picture.Name, Paint(picture))),
        .. Sound?.Files() ?? [],
    ]);

    private static byte[] Paint(Picture picture)
    {
        using var bitmap = picture.Render(Scale);
        using var data = bitmap.Encode(SKEncodedImageFormat.Webp, 82);
        return data.ToArray();
    }
}
