using ONYR.Content.Art.Figures;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>Weapons, items and money: a small square picture and a large one each.</summary>
public static class Things
{
    public static IEnumerable<Picture> OfWeapon(MasterRow weapon, WeaponLook look)
    {
        var id = weapon.Text("weapon_id");
        yield return new("thumb_arms_" + id, 104, 104, i =>
        {
            Grounds.Rays(i, 104, Palette.Attribute(look.Attribute));
            i.At(54, 50, () => Weapon(i, look, 200), 0, look.Kind == WeaponKind.Bow && look.Design != "small" ? .42f : .5f);
        });
        // Screens and shows that have it so large give it a light of their own.
        foreach (var (letter, size) in ((string, int)[])[("a", 420), ("b", 280)])
            yield return new(letter + id, size, size, i => i.At(size / 2f, size / 2f, () => Weapon(i, look, 250), 0, size / 250f));
    }

    public static IEnumerable<Picture> OfItem(string thumb, string whole, Action<Ink> draw, Tone ground) =>
    [
        new(thumb, 104, 104, i => { Grounds.Disc(i, 104, ground); i.At(52, 52, () => draw(i), 0, .8f); }),
        new(whole, 280, 280, i => i.At(140, 140, () => draw(i), 0, 2.3f)),
    ];

    /// <summary>
    /// A weapon across a square of that side, tip at the upper right; lances are cut short, or nothing of them could be seen.
    /// </summary>
    private static void Weapon(Ink i, WeaponLook look, float side)
    {
        var (middle, size) = look.Kind switch { WeaponKind.Lance => (252f, .94f), WeaponKind.Bow => (32f, .7f), _ => (70f, .9f) };
        if (look.Design == "guard")
        {
            i.At(0, 70, () => Weapons.Draw(i, look));
            return;
        }

        i.At(0, 0, () =>
        {
            if (look.Kind == WeaponKind.Lance) i.Canvas.ClipRect(new SkiaSharp.SKRect(-side, -side * .62f, side, side * .62f));
            // The bent point of this sword would leave the square.
            i.At(look.Design == "tachi" ? -15 : 0, middle * size, () => Weapons.Draw(i, look), 0, size);
        }, look.Kind == WeaponKind.Bow ? 24 : 45);
    }
}
