/*
 * Builds the props that give light, and the colours their lamps share. A prop's drawing holds only
 * the solid thing; its light is listed in Lamps, and Prop.DrawInto adds that as a radiance on top.
 * Where a lamp has a Flame above 0, DrawInto also draws the Flame prop there at that scale, so
 * fires need no flame in their own drawing.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>Fires and lamps.</summary>
public static class Lights
{
    /// <summary>
    /// Radius of the glow in drawing units; its fade reaches alpha 0 exactly there.
    /// </summary>
    public const float GlowReach = 100;

    public static readonly SKColor Warm = new(150, 92, 36), Fire = new(176, 76, 22), Cold = new(44, 110, 150);

    public static Prop Glow =>
        new("glow", ink => ink.Radiance(0, 0, GlowReach, SKColors.White))
        { IsGlowing = true, IsRound = true, Flicker = .03f, Density = .4f };

    public static Prop Flame => new("flame", ink =>
    {
        const string Tongues =
            "M0 6Q-52 4 -50 -44Q-48 -66 -58 -88Q-34 -80 -26 -60Q-34 -116 6 -164Q2 -120 26 -92Q34 -104 32 -124Q62 -84 54 -40Q48 4 0 6Z";
        (ink.OutlineColour, var before) = (new SKColor(120, 24, 14), ink.OutlineColour);
        // The right side of the assignment above is evaluated first, so before holds the old
        // colour. Only this outermost layer gets the dark red outline.
        ink.Shape(Tongues, Palette.Two("#E23A1C", "#F58A28"));
        ink.OutlineColour = before;
        // The negative width turns the same tongues over, so the inner layer doesn't merely repeat
        // the outer one. Scaling around the foot keeps the layers together at the bottom: they
        // rise to about 164, 112 and 59.
        ink.At(0, 0, () => ink.Flat(Tongues, Palette.Two("#FF9E2C", "#FFD45C")), 0, -.68f, .68f);
        ink.At(0, 0, () => ink.Flat(Tongues, Palette.Two("#FFE98E", "#FFFBE0")), 0, .36f);
    })
    { Flicker = .1f, Sway = .07f, Density = 1 };

    public static Prop Blaze => new("blaze", ink =>
    {
        // Only the logs are drawn here; the fire comes from the lamp, at .8 of the flame's size.
        foreach (var log in (string[])["M-62 0L40 -40", "M58 2L-30 -46", "M-44 -6L66 -12"]) ink.Pole(log, Sumi, 13);
    })
    { Lamps = [new(0, -16, 150, Fire, .8f)], Shadow = 70 };

    public static Prop Brazier => new("brazier", ink =>
    {
        ink.Pole("M-34 0L16 -112M34 0L-16 -112M0 8V-100", DarkWood, 6);
        ink.Shape("M-40 -142H40Q34 -102 0 -100Q-34 -102 -40 -142Z", Palette.Two("#FFB040", "#8E2A1E"), inside: () =>
            ink.Line("M-24 -142L-14 -100M0 -142V-100M24 -142L14 -100M-40 -124H40", Sumi.Bottom, 6));
    })
    { Lamps = [new(0, -138, 150, Fire, .6f)], Shadow = 40 };

    /// <summary>
    /// The two states look different, so they need different names. Unlit, the window is dark and
    /// there are no lamps.
    /// </summary>
    public static Prop StoneLantern(bool isLit) => new(isLit ? "stone_lantern_lit" : "stone_lantern", ink =>
    {
        ink.Block(0, 0, 66, 18, Stone, 4);
        ink.Block(0, -18, 26, 58, Stone);
        ink.Shape("M-36 -90H36L22 -74H-22Z", Stone);
        ink.Block(0, -90, 46, 38, Stone);
        ink.Shape(Box(-12, -121, 24, 25, 4), isLit ? Lit : Sumi);
        ink.Shape("M-54 -134Q-22 -138 -8 -160H8Q22 -138 54 -134L46 -124H-46Z", Stone, "M6 -162L30 -120H60V-162Z", shadeStrength: .6f,
            inside: () => ink.Flat(Puff(-22, -146, 16, 6), Palette.Moss));
        ink.Shape("M0 -184Q16 -168 8 -160H-8Q-16 -168 0 -184Z", Stone);
    })
    { Shadow = 46, Lamps = isLit ? [new(0, -108, 110, Warm)] : [] };

    /// <summary>
    /// The name holds the code of the first character, so "A" gives lantern_post_65. Marks must not
    /// be empty, and those that share a first character would share a name.
    /// </summary>
    public static Prop LanternPost(string mark) => new($"lantern_post_{(int)mark[0]}", ink =>
    {
        ink.Block(0, 0, 30, 16, Stone);
        ink.Pole("M0 -16V-232M-8 -214H62M0 -180L34 -214", DarkWood, 8);
        ink.Lantern(50, -208, 1, Palette.Two("#F7C878", "#E0583A"), mark);
    })
    { IsLettered = true, Shadow = 26, Lamps = [new(50, -168, 130, Warm)] };

    /// <summary>A paper lamp on the floor.</summary>
    public static Prop FloorLamp => new("floor_lamp", ink =>
    {
        ink.Block(0, 0, 54, 10, Sumi);
        ink.Pole("M-20 -10V-128M20 -10V-128", Sumi, 3);
        // This spacing leaves one upright in the middle and two cross laths.
        ink.Lattice(-26, -122, 52, 72, Lit, 26, 24);
    })
    { Shadow = 34, Lamps = [new(0, -86, 120, Warm)] };

    public static Prop Candle => new("candle", ink =>
    {
        ink.Shape("M-20 0Q0 -18 20 0Z", Sumi);
        ink.Pole("M0 -8V-52M-13 -54H13", Palette.Gold, 3);
        ink.Outlined(3, () => ink.Shape("M-5 -57L-7 -86H7L5 -57Z", Plaster));
    })
    { Shadow = 20, Lamps = [new(0, -88, 76, Warm, .17f)] };

    /// <summary>A soul that hovers.</summary>
    public static Prop Wisp => new("wisp", ink =>
    {
        const string Drop = "M0 -110Q-24 -112 -22 -136Q-20 -156 4 -172Q14 -182 10 -198Q34 -172 22 -150Q28 -112 0 -110Z";
        // Its lowest point is at -110, and without a shadow it seems to float.
        ink.Flat(Drop, Palette.Two("#3C8CD8", "#9BE8F4"));
        ink.Flat(Oval(0, -128, 11, 13), Palette.White);
    })
    { Flicker = .025f, Sway = .02f, Lamps = [new(0, -136, 100, Cold)] };

    /// <summary>Sunlight that slants through leaves or a window.</summary>
    public static Prop Ray => new("ray", ink => ink.Group(() =>
        ink.Flat("M-40 0L-330 -620H-270L50 0ZM80 0L-230 -620H-214L110 0Z", new Tone(new(255, 240, 190, 46), new(255, 240, 190, 6))),
            blur: 5))
    { IsGlowing = true, Density = .2f, Sway = .008f };
}
