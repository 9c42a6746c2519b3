/*
 * Draws a whole weapon from its WeaponLook. Draw fetches the shape from WeaponDesigns and hands it
 * to the method for its kind, which adds grip, shaft or string and the ornaments that rarity
 * brings. Swords and most lance heads go through Blade, while a bow paints its stave itself. Parts
 * are laid over each other so that later ones hide the joints of earlier ones.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Weapons with the tip upwards; the hand holds them at the origin.</summary>
public static class Weapons
{
    public static void Draw(Ink ink, WeaponLook look)
    {
        var shape = WeaponDesigns.Of(look.Kind, look.Design);
        switch (look.Kind)
        {
            case WeaponKind.Lance: Lance(ink, look, shape); break;
            // Mirrors the bow, so x becomes -14 - x. The grip, centred on -14, lands in the hand
            // at 0, the string goes from 46 to -60, and the arrow's tip from -92 to 78.
            case WeaponKind.Bow: ink.At(-14, 0, () => Bow(ink, look, shape), 0, -1, 1); break;
            default: Sword(ink, look, shape); break;
        }
    }

    private static void Sword(Ink ink, WeaponLook look, WeaponDesigns.Shape shape)
    {
        // This design is a sword guard on its own, so it gets no grip, tassel or gem.
        if (look.Design == "guard")
        {
            ink.At(0, 20, () => Blade(ink, look.Trim, shape), 0, 1.5f);
            return;
        }

        ink.Shape("M-7 -16H7L8 38Q0 44 -8 38Z", look.Wrap);
        ink.Line("M-6 -6L6 4M6 -6L-6 4M-6 10L6 20M6 10L-6 20M-6 26L6 34M6 26L-6 34", look.Trim.Top, 2);
        ink.Shape(Circle(0, 42, 8), look.Trim);
        if (look.Rarity >= 3) Tassel(ink, look, 0, 48);
        ink.At(0, -20, () => Blade(ink, look.Blade, shape), scaleX: look.Size);
        // Wrap takes its colour from Seed % 6. Dividing by 7 first makes the guard change at
        // another pace: seeds 7 to 13 share one guard but run through all six colours.
        switch (look.Seed / 7 % 4)
        {
            case 0: ink.Shape(Oval(0, -18, 20, 8), look.Trim); break;
            case 1: ink.Shape("M-30 -28Q-20 -12 0 -14Q20 -12 30 -28Q26 -4 0 -6Q-26 -4 -30 -28Z", look.Trim); break;
            case 2: ink.Shape("M-26 -18L-12 -27L0 -24L12 -27L26 -18L12 -9L0 -12L-12 -9Z", look.Trim); break;
            default: ink.Shape(Box(-22, -24, 44, 12, 4), look.Trim); break;
        }

        if (look.Rarity >= 3) ink.Shape(Star(0, -18, 10, 4), look.Gem.Light(.2f));
    }

    private static void Lance(Ink ink, WeaponLook look, WeaponDesigns.Shape shape)
    {
        ink.Shape("M-5 -256L-6 226Q0 234 6 226L5 -256Z", look.Wrap, "M1 -280V260H40V-280Z");
        ink.Line("M-6 40H6M-6 52H6M-6 -60H6M-6 -72H6M-6 212H6M-6 -180H6", look.Trim.Top, 5);
        // Drawn without Blade, which would add a gleam: white hair with a dark, wet tip.
        if (look.Design == "brush")
            ink.At(0, -262, () => ink.Shape(shape.Outline, Palette.White, shape.Shade, inside: () =>
                ink.Flat("M-40 -62Q-14 -44 0 -64Q16 -44 40 -62V-140H-40Z", Palette.Night)));
        else
            ink.At(0, -262, () => Blade(ink, look.Design is "pole" or "striker" ? look.Wrap.Light(.2f) : look.Blade, shape),
                scaleX: look.Size);
        ink.Shape("M-11 -270H11L8 -246H-8Z", look.Trim);
        if (look.Rarity >= 2) Tassel(ink, look, 0, -244);
        if (look.Rarity >= 4) ink.Shape(Star(0, -258, 11, 4), look.Gem.Light(.2f));
    }

    private static void Bow(Ink ink, WeaponLook look, WeaponDesigns.Shape shape)
    {
        // The string's ends must meet the tips of the stave, so another short bow would need its
        // own pair here.
        var (top, bottom) = look.Design == "small" ? (-114, 82) : (-188, 130);
        ink.Line(look.Pull > 0 ? $"M46 {top}L{46 + look.Pull} 0L46 {bottom}" : $"M46 {top}V{bottom}", Palette.White, 2.4f);
        if (look.Pull > 0)
        {
            ink.Line($"M{46 + look.Pull} 0H-64", Palette.Ink, 7);
            ink.Line($"M{46 + look.Pull} 0H-64", Palette.Gold.Top, 3);
            ink.Shape("M-92 0L-58 -10V10Z", look.Blade);
            ink.Shape($"M{44 + look.Pull} 0L{32 + look.Pull} -10H{12 + look.Pull}L{20 + look.Pull} 0L{12 + look.Pull} 10H{32 + look.Pull}Z",
                look.Gem);
        }

        ink.Shape(shape.Outline, look.Rarity >= 5 ? look.Trim : look.Wrap, shape.Shade, shadeStrength: .35f);
        ink.Shape(Box(-23, -22, 18, 44, 5), look.Rarity >= 5 ? look.Wrap : look.Trim);
        ink.Line(shape.Line, look.Trim.Top, 6);
        if (look.Rarity >= 3) ink.Shape(Star(-14, -40, 11, 4), look.Gem.Light(.2f));
        if (look.Rarity >= 2) Tassel(ink, look, 46, bottom - 4);
    }

    private static void Blade(Ink ink, Tone tone, WeaponDesigns.Shape shape)
    {
        using var outline = Ink.Parse(shape.Outline);
        // Makes loops inside the outline into holes, whichever way they run.
        outline.FillType = SkiaSharp.SKPathFillType.EvenOdd;
        ink.Shape(outline, tone, shape.Shade, shadeStrength: .5f);
        ink.Stroke(shape.Line, tone.Light(.8f).Top, 5);
    }

    /// <summary>
    /// Turns the tassel to hang along Down: (0, 1) gives no turn, (1, 0) gives -90 degrees, which
    /// swings it towards positive x.
    /// </summary>
    private static void Tassel(Ink ink, WeaponLook look, float x, float y) => ink.At(x, y, () =>
    {
        ink.Stroke("M0 0Q16 14 12 30", look.Gem.Top, 5, 1, 1);
        ink.Shape("M5 26H19L24 58L17 52L12 60L7 52L0 58Z", look.Gem);
    }, -MathF.Atan2(look.Down.X, look.Down.Y) * 180 / MathF.PI);
}
