/*
 * Paints four indoor scenes onto a Scenery, from back to front. Training, Forge and Room begin
 * with Indoors, which lays sky, wall and floor, and then place their props; Theatre builds its own
 * backdrop and shares only Floor. Places are given as fractions of the picture's width and height,
 * so a scene adapts to other formats.
 */
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>
/// The places with a roof, and the stage of the theatre. What stands in them keeps to the right, since menus lie over the left.
/// </summary>
internal static class Interiors
{
    private static readonly Tone Boards = Palette.Two("#C08A54", "#7A4E30"), Mats = Palette.Two("#CFC88C", "#8E8A58");

    private static readonly SKColor lamplight = new(226, 160, 86, 70);

    public static void Training(Scenery s)
    {
        Indoors(s, Walls.Screens, Boards, lamplight);
        s.Stand(Furniture.Alcove, .76f, .655f, .62f);
        s.Stand(Furniture.Dummy, .15f, .849f, .77f);
    }

    public static void Theatre(Scenery s)
    {
        s.Sky(Palette.Two("#1E1628", "#4A2E4E"));
        s.Stand(Furniture.PineBoard, .5f, .73f, .84f);
        // Laid after the pine board, which stands exactly where the floor begins, and before all
        // that stands on it.
        Floor(s, .73f, Palette.Two("#B07A48", "#4A2A20"));
        foreach (var x in (float[])[-.02f, 1.02f]) s.Stand(Walls.Stripes, x, .76f, 1.2f);
        s.Stand(Lights.FloorLamp, .24f, .8f, .8f);
        s.Stand(Lights.FloorLamp, .76f, .8f, .8f);
        s.Stand(Furniture.Garland, .5f, .33f, .8f);
    }

    public static void Forge(Scenery s)
    {
        Indoors(s, Walls.Vault, Palette.Two("#74584A", "#382826"), new SKColor(70, 34, 20, 130));
        s.Put(.76f, .68f, 1.1f, () => Hearth(s.Ink));
        s.Stand(Wayside.Buckets, .97f, .74f, .9f);
        // Comes last, so that the fire's glow also falls on the buckets.
        s.Ink.Radiance(s.Width * .76f, s.Height * .72f, s.Unit * 330, new(200, 90, 30, 120), SKBlendMode.Screen, .4f);
    }

    public static void Room(Scenery s)
    {
        Indoors(s, Walls.Screens, Mats, lamplight);
        s.Stand(Furniture.FoldingScreen, .8f, .68f, 1);
        s.Stand(Lights.FloorLamp, .56f, .69f, .9f);
        s.Stand(Furniture.Cushions, .94f, .74f, .9f);
    }

    /// <summary>A wall of one kind of bays, and a floor that runs towards it.</summary>
    private static void Indoors(Scenery s, Prop wall, Tone floor, SKColor air = default)
    {
        s.Sky(Palette.Night);
        // Bays are 216 units apart, turned into a fraction of the width. At a unit of 1 and a
        // width of 1080 that is .2, so the seventeen bays reach from -1.1 to 2.1, well past both
        // edges.
        for (var n = -8; n <= 8; n++) s.Stand(wall, .5f + n * 216 * s.Unit / s.Width, .65f, 1.08f, air);
        Floor(s, .65f, floor);
    }

    private static void Floor(Scenery s, float from, Tone tone)
    {
        s.Ground(from, tone);
        // The joints lie .09 of the width apart at the wall and .26 at the bottom, which makes the
        // boards seem to run away from the viewer.
        for (var n = -8; n <= 8; n++)
            s.Ink.Line($"M{s.Width * (.5f + n * .09f)} {s.Height * from}L{s.Width * (.5f + n * .26f)} {s.Height * 1.01f}",
                tone.Dark(.35f).Top.WithAlpha(130), 2.4f * s.Unit + .4f);
        // A shadow at the foot of the wall that fades out downwards.
        s.Ink.Flat(Box(-9, s.Height * from, s.Width + 18, s.Height * .05f),
            new Tone(Palette.Night.WithAlpha(90), Palette.Night.WithAlpha(0)));
    }

    /// <summary>A smith's fire below its hood.</summary>
    private static void Hearth(Ink ink)
    {
        ink.Masonry("M-150 4L-134 -190Q-120 -240 -70 -260V-640H70V-260Q120 -240 134 -190L150 4Z", 150, 640, Craft.Stone.Shade(.6f));
        ink.Flat(Box(-70, -660, 140, 400), new Tone(Palette.Night.WithAlpha(230), Palette.Night.WithAlpha(0)));
        ink.Shape("M-92 -40Q-96 -176 0 -180Q96 -176 92 -40Z", Palette.Two("#2A1A1C", "#E2571E"), inside: () =>
            ink.Radiance(0, -60, 120, new(255, 170, 60, 230)));
        // The largest flame comes last, in front of the other two. The sill drawn next covers the
        // height of -44 at which they are placed.
        foreach (var (x, size) in ((float, float)[])[(-34, .6f), (36, .66f), (0, .9f)])
            ink.At(x, -44, () => Lights.Flame.Draw(ink), 0, size);
        ink.Shape(Box(-112, -50, 224, 30, 4), Craft.Stone.Shade(.2f));
        ink.Radiance(0, -90, 260, new(190, 84, 26, 150), SKBlendMode.Screen);
    }
}
