using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>The places with a roof, and the stage of the theatre.</summary>
internal static class Interiors
{
    public static void Training(Scenery s)
    {
        Indoors(s, Palette.Two("#D8B884", "#B08A54"), Palette.Two("#C99A5E", "#8A5E34"));
        s.Put(.5f, .42f, 1, () =>
        {
            s.Ink.Shape(Box(-74, -110, 148, 120), Palette.Paper);
            s.Ink.Write("写", 0, -50, 92, Palette.Ink, serif: true);
            s.Ink.Shape(Box(-84, -120, 168, 12, 4) + Box(-84, 4, 168, 12, 4), Places.Sumi);
        });
        foreach (var x in (float[])[.16f, .84f]) s.Put(x, .8f, 1, () => Dummy(s));
    }

    public static void Theatre(Scenery s)
    {
        s.Sky(Palette.Two("#1E1628", "#4A2E4E"));
        s.Ink.Flat($"M{s.Width * .1f} {s.Height * .16f}H{s.Width * .9f}V{s.Height * .74f}H{s.Width * .1f}Z",
            Palette.Two("#8A6A4A", "#E0B878"));
        s.Put(.5f, .72f, 1, () =>
        {
            s.Ink.Line("M0 0Q-20 -90 20 -150Q50 -190 20 -260", Palette.Ink, 20);
            s.Ink.Shape("M-90 -150Q-40 -210 20 -180Q0 -140 -90 -150ZM0 -240Q60 -300 120 -260Q90 -210 0 -240Z"
                + "M30 -140Q90 -190 150 -150Q110 -110 30 -140Z", Palette.Moss);
        });
        var stripes = (Tone[])[Palette.Two("#3A2A2E", "#17141C"), Palette.Moss, Palette.Two("#C4683A", "#8A3A1E")];
        for (var n = 0; n < 9; n++)
        {
            var right = n > 3;
            if (n == 4) continue;
            var x = right ? .68f + (n - 5) * .085f : -.02f + n * .085f;
            s.Ink.Shape($"M{s.Width * x} {s.Height * .1f}H{s.Width * (x + .087f)}"
                + $"Q{s.Width * (x + .08f)} {s.Height * .5f} {s.Width * (x + .087f)} {s.Height * .76f}H{s.Width * x}Z", stripes[n % 3]);
        }

        s.Ground(.74f, Palette.Two("#A87A4E", "#4E2E20"));
        s.Lanterns(.07f, 6);
    }

    public static void Forge(Scenery s)
    {
        Indoors(s, Palette.Two("#5A4038", "#33262A"), Palette.Two("#6E5646", "#3A2C2A"));
        s.Put(.5f, .74f, 1.35f, () =>
        {
            s.Ink.Group(() => s.Ink.Flat(Circle(0, -70, 130), Palette.Two("#88FFB45A", "#88E0502A")), blur: 26 * s.Unit);
            s.Ink.Shape("M-130 10L-110 -160H110L130 10Z", Palette.Two("#8A7A70", "#4E423E"), "M40 -170V20H140V-170Z");
            s.Ink.Shape("M-66 4Q-70 -110 0 -112Q70 -110 66 4Z", Places.Sumi);
            Creatures.Critters.Flame(s.Ink, 0, 0, 1.5f, Palette.Two("#F08A3A", "#C4321E"));
        });
        s.Put(.2f, .84f, 1.1f, () =>
        {
            s.Ink.Shape("M-70 -60H80L40 -30H24V0H44V16H-34V0H-14V-30Q-60 -36 -70 -60Z", Palette.Steel.Dark(.3f));
            s.Ink.At(20, -80, () =>
            {
                s.Ink.Line("M0 0L60 -60", Palette.Two("#A87A4E", "#6A4426").Top, 10);
                s.Ink.Shape(Box(-30, -14, 52, 30, 4), Palette.Steel.Dark(.15f));
            });
        });
    }

    public static void Room(Scenery s)
    {
        Indoors(s, Palette.Two("#F2E6CC", "#E0CDA4"), Palette.Two("#C8C088", "#98925A"));
        s.Put(.5f, .52f, 1.15f, () =>
        {
            s.Ink.Shape(Box(-150, -190, 300, 190), Palette.White);
            s.Ink.Line("M-75 -188V-2M0 -188V-2M75 -188V-2M-148 -126H148M-148 -64H148", Palette.Two("#7A4A30", "#4A2C1C").Top, 5);
        });
        s.Put(.86f, .74f, .8f, () =>
        {
            s.Ink.Shape("M-30 0Q-50 -60 0 -64Q50 -60 30 0Z", Palette.Indigo);
            s.Ink.Line("M0 -62Q-10 -120 -50 -150M0 -62Q20 -130 50 -160", Palette.Ink, 7);
            s.Ink.Shape(Star(-52, -154, 26, 5, .6f) + Star(52, -164, 26, 5, .6f), Palette.Two("#F7CBD0", "#D9808E"));
        });
    }

    private static void Indoors(Scenery s, Tone wall, Tone floor)
    {
        s.Sky(wall);
        foreach (var x in (float[])[.04f, .96f])
            s.Ink.Shape(Box(s.Width * x - 16 * s.Unit, -10, 32 * s.Unit, s.Height * .7f), Palette.Two("#7A4A30", "#4A2C1C"));
        s.Ink.Shape(Box(-10, s.Height * .1f, s.Width + 20, 26 * s.Unit), Palette.Two("#7A4A30", "#4A2C1C"));
        s.Ground(.64f, floor);
        for (var n = -6; n <= 6; n++) s.Ink.Line($"M{s.Width * (.5f + n * .07f)} {s.Height * .64f}L{s.Width * (.5f + n * .2f)} {s.Height}",
            floor.Dark(.35f).Top, 3 * s.Unit + .6f);
    }

    private static void Dummy(Scenery s)
    {
        s.Ink.Line("M0 0V-190M-70 -140H70", Palette.Ink, 22);
        s.Ink.Line("M0 0V-190M-70 -140H70", Palette.Two("#A87A4E", "#6A4426").Top, 13);
        s.Ink.Shape("M-36 -170Q-44 -70 0 -60Q44 -70 36 -170Z", Palette.Two("#E6C988", "#B08A46"), "M8 -180V-50H50V-180Z");
        s.Ink.Shape(Circle(0, -196, 30), Palette.Two("#E6C988", "#B08A46"));
        s.Ink.Line("M-38 -130Q0 -116 38 -130M-38 -96Q0 -84 38 -96", Palette.Lacquer.Top, 7);
    }
}
