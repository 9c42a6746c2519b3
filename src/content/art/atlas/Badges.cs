using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>Signs of attributes, weapons, states and marks of the battle, under the names that the game asks for.</summary>
public static class Badges
{
    private static readonly string[] Attributes = ["none", "fire", "water", "wind", "light", "dark"];
    private static readonly string[] Weapons = ["sword", "lance", "bow"];
    private static readonly Tone Good = Palette.Two("#4E8CB8", "#234A73"), Bad = Palette.Lacquer,
        Neutral = Palette.Two("#4A4150", "#241E2A");

    public static IEnumerable<Picture> Sprites() =>
    [
        .. AttributeIcons(), .. WeaponIcons(), .. Stars(),
        .. Grades().Select(grade => grade with { IsSeldomSeen = true }),
    ];

    public static IEnumerable<Picture> Battle() => [.. StateIcons(), .. BattleMarks()];

    private static IEnumerable<Picture> AttributeIcons()
    {
        for (var n = 0; n < Attributes.Length; n++) yield return Round("icon_01" + Attributes[n], 48, Palette.Attribute(n), Attributes[n]);
        foreach (var on in (bool[])[true, false])
            foreach (var (name, symbol, tone) in new (string, string, Tone)[]
            {
                ("fire", "fire", Palette.Attribute(1)), ("water", "water", Palette.Attribute(2)), ("wind", "wind", Palette.Attribute(3)),
                ("holy", "light", Palette.Attribute(4)),
                ("dark", "dark", Palette.Attribute(5)), ("sword", "sword", Neutral), ("spear", "lance", Neutral), ("arrow", "bow", Neutral),
            })
                yield return new($"btn_{(on ? "on" : "off")}_{name}", 72, 64, i =>
                {
                    i.Shape(Box(4, 4, 64, 55, 12), on ? tone : Palette.Paper);
                    Sign(i, 36, 31, symbol, on ? Palette.White : Palette.SoftInk, 1.15f);
                });
    }

    private static IEnumerable<Picture> WeaponIcons()
    {
        for (var weapon = 1; weapon <= 3; weapon++)
        {
            var sign = Weapons[weapon - 1];
            // 6 is for weapons without an attribute, 7 for where only the kind of weapon counts.
            for (var attribute = 1; attribute <= 7; attribute++)
                yield return Round($"icon_weapon_type_{attribute}_{weapon}", 56, attribute == 7 ? Neutral : Palette.Attribute(attribute),
                    sign, gold: true);
            yield return Round($"type_{weapon}", 72, Neutral, sign, gold: true);
            yield return new("icon_proper_" + ((string[])["sword", "spear", "arrow"])[weapon - 1], 36, 36, i =>
                Sign(i, 18, 18, sign, Palette.Ink, .95f));
        }

        yield return Plate("icon_battle_type_attack", "fist", Palette.Lacquer);
        yield return Plate("icon_batte_type_support", "cross", Palette.Moss);
        yield return Plate("icon_main", "crown", Palette.Gold);
        yield return Plate("icon_sub", "shield", Palette.Indigo);
    }

    private static IEnumerable<Picture> StateIcons()
    {
        foreach (var (name, sign) in new (string, string)[] { ("offense", "fist"), ("defense", "shield"), ("spiritual", "spirit"),
            ("move", "boot") })
            foreach (var up in (bool[])[true, false])
                yield return State($"icon_{name}_{(up ? "up" : "down")}", sign, up ? Good : Bad, up ? "up" : "down");

        for (var n = 1; n <= 5; n++)
        {
            foreach (var up in (bool[])[true, false])
            {
                var way = up ? "up" : "down";
                yield return State($"icon_{Attributes[n]}_attribute_{way}", Attributes[n], Palette.Attribute(n), way);
                yield return State($"icon_{Attributes[n]}_attribute_offense_{way}", Attributes[n], Palette.Attribute(n), way, "fist");
            }

            yield return State($"icon_{Attributes[n]}_barrier_division", Attributes[n], Palette.Attribute(n), "shield");
        }

        foreach (var (name, sign, tone) in new (string, string, Tone)[]
        {
            ("paralysis", "bolt", Palette.Attribute(4)), ("poison", "skull", Palette.Violet), ("burn", "fire", Palette.Lacquer),
            ("freeze", "flake", Palette.Attribute(2)), ("darkness", "eye", Neutral),
            ("coercion", "down", Palette.Violet), ("stun", "spiral", Palette.Attribute(4)), ("autorecovery", "heart", Palette.Moss),
            ("barrier_division", "shield", Good), ("zone_offense_up", "flag", Palette.Lacquer),
        })
            yield return State("icon_status_" + name, sign, tone);
        yield return State("icon_status_barrier_subtraction", "shield", Palette.Gold, "cross");
    }

    private static IEnumerable<Picture> BattleMarks()
    {
        foreach (var (name, sign, tone) in new (string, string, Tone)[]
        {
            ("enemy_target", "skull", Palette.Lacquer), ("destruction_target", "target", Palette.Lacquer), ("protected_object", "shield",
                Good), ("destination", "flag", Palette.Moss), ("mission", "crown", Palette.Gold), ("none", "none", Neutral),
        })
            yield return new("iconspot_" + name, 72, 84, i =>
            {
                i.Shape("M36 80Q22 66 14 58A28 28 0 1 1 58 58Q50 66 36 80Z", tone);
                Sign(i, 36, 37, sign, Palette.White, 1.15f);
            });
        foreach (var (name, tone) in new (string, Tone)[] { ("rd", Palette.Lacquer), ("bl", Good), ("gn", Palette.Moss),
            ("none", Neutral) })
            yield return new("arrow_" + name, 44, 44, i => { i.Outline = 3.4f; i.At(22, 23, () => i.Shape(Symbols.All["arrow"], tone)); });

        yield return new("icon_status_target_enemy1", 88, 88, i => Aim(i, 44, 34));
        yield return new("icon_status_target_enemy2", 160, 160, i => Aim(i, 80, 68));
        yield return Skull("icon_bigboss", Palette.Lacquer, crown: true);
        yield return Skull("icon_boss1", Palette.Violet, crown: false);
        yield return Skull("icon_boss2", Palette.Gold, crown: false);
        yield return new("icon_success", 96, 96, i => { i.Line(Circle(48, 48, 34), Palette.Lacquer.Top, 11); });
        yield return new("icon_failure", 96, 96, i => i.Line("M20 22Q50 50 76 74M74 20Q48 46 22 76", Palette.Indigo.Top, 11));
        foreach (var (name, chance) in new (string, bool)[] { ("line_chance", true), ("line", false) })
            yield return new(name, 640, 24, i =>
                i.Stroke("M4 12Q320 4 636 12", chance ? Palette.Gold.Top : Palette.Lacquer.Top, 15, .4f, .1f));
        foreach (var (name, tone, trim) in new (string, Tone, Tone)[] { ("ssr", Palette.Lacquer, Palette.Gold),
            ("sr", Palette.Indigo, Palette.Gold), ("r", Palette.Two("#8A5A34", "#5A3820"), Palette.Steel) })
            yield return new("icon_treasurebox_" + name, 128, 112, i => Chest(i, tone, trim));
    }

    private static IEnumerable<Picture> Stars()
    {
        const string star = "M16 3.5L20 12L29.5 13.2L22.6 19.6L24.4 29L16 24.4L7.6 29L9.4 19.6L2.5 13.2L12 12Z";
        foreach (var (name, tone) in new (string, Tone)[] { ("icon_rarity", Palette.Gold),
            ("icon_rarity_or", Palette.Two("#F2A04A", "#C4521E")), ("icon_rarity_g", Palette.Ash) })
            yield return new(name, 32, 32, i =>
            {
                i.Outline = 2.6f;
                i.Hand = default;
                i.Shape(star, tone, "M16 0V32H40V0Z", shadeStrength: .35f);
            });
        for (var rarity = 1; rarity <= 5; rarity++)
        {
            var count = rarity;
            yield return new("rarity_" + rarity, 32 * 5, 32, i =>
            {
                i.Outline = 2.6f;
                for (var n = 0; n < count; n++) i.At(n * 32, 0, () => i.Shape(star, Palette.Gold));
            });
        }

        foreach (var (name, tone) in new (string, Tone)[] { ("gauge_limitbreak", Palette.Attribute(2)), ("gauge_limitbreak_g", Palette.Ash),
            ("gauge_limitbreak_yw", Palette.Gold) })
            yield return new(name, 28, 28, i => { i.Outline = 3; i.Shape(Star(14, 13.5f, 10, 4), tone); });
        yield return Ema("icon_limitbreakitem1", Palette.Steel);
        yield return Ema("icon_limitbreakitem3", Palette.Gold);
    }

    private static IEnumerable<Picture> Grades()
    {
        string[] letters = ["SS", "S", "A", "B", "C"];
        Tone[] tones = [Palette.Gold, Palette.Lacquer, Palette.Violet, Palette.Indigo, Palette.Moss];
        for (var n = 0; n < 5; n++)
        {
            var (letter, tone) = (letters[n], tones[n]);
            yield return new($"icon_evaluation_{n + 1}", 72, 64, i => i.At(36, 32, () => GradeSeal(i, letter, tone), 0, .38f));
            yield return new($"icon_evaluation_l_{n + 1}", 220, 176, i => i.At(110, 88, () => GradeSeal(i, letter, tone)));
            var proper = "abcde"[n];
            yield return new("icon_weapon_proper_" + proper, 44, 44, i =>
            {
                i.Outline = 3;
                i.Shape(Circle(22, 21, 17), tone);
                i.Write(char.ToUpperInvariant(proper).ToString(), 22, 21, 25, Palette.White, serif: true);
            });
        }

        foreach (var (n, tone) in new (int, Tone)[] { (1, Palette.Gold), (2, Palette.Steel), (3, Palette.Two("#D09A6A", "#7A4A28")),
            (4, Neutral) })
            yield return new("icon_missionclear" + n, 64, 72, i =>
            {
                if (n < 4) i.Shape("M16 4H48L40 32H24Z", Palette.Lacquer);
                i.Shape(Circle(32, 44, 22), tone);
                // Gold and bronze are much alike, so each has a sign of its own; bronze is plain.
                if (n == 1) Sign(i, 32, 45, "crown", tone.Light(.7f), .95f);
                if (n == 2) i.Flat(Star(32, 44, 14, 5, .5f), Palette.Indigo);
                if (n == 4) i.Line("M22 44H42", Palette.Ash.Top, 6);
            });

        foreach (var (end, tone, sign) in new (string, Tone, string)[] { ("bl", Good, "up"), ("rd", Bad, "crown"),
            ("gn", Palette.Moss, "cross") })
            foreach (var (size, edge) in new (string, int)[] { ("l", 64), ("s", 40) })
                yield return new($"icon_rewardup_{size}_{end}", edge, edge, i => i.At(0, 0, () =>
                {
                    i.Shape(Star(32, 32, 28, 10, .8f), tone);
                    Sign(i, 32, 32, sign, Palette.White, 1);
                }, 0, edge / 64f));
    }

    /// <summary>A grade in light letters on a dark seal, so that it can be read on any picture.</summary>
    private static void GradeSeal(Ink i, string letter, Tone tone)
    {
        i.Hand = new Roughness(2.4f, 22, 6);
        i.Flat(Circle(0, 0, 82), Palette.Two("#3A3040", "#17141C"));
        i.Stroke("M40 -62A74 74 0 1 0 66 -34", tone.Light(.15f).Top, 11, .9f, .2f);
        i.Hand = new Roughness(.9f, 26, 3);
        i.Write(letter, 0, -2, letter.Length > 1 ? 84 : 108, Palette.Two("#FFFDF6", "#F6DDAE"), serif: true, edge: 5,
            edgeColour: tone.Bottom);
    }

    private static Picture Round(string name, int size, Tone tone, string sign, bool gold = false) => new(name, size, size, i =>
    {
        var middle = size / 2f;
        i.Outline = 3.4f;
        i.Shape(Circle(middle, middle - .6f, middle - 3.6f), gold ? Palette.Gold : tone);
        if (gold) { i.Outline = 2; i.Shape(Circle(middle, middle - .6f, middle - 8.4f), tone); }
        Sign(i, middle, middle - .6f, sign, Palette.White, (size - (gold ? 22 : 10)) / 36f);
    });

    private static Picture Plate(string name, string sign, Tone tone) => new(name, 48, 48, i =>
    {
        i.Outline = 3.4f;
        i.Shape(Box(4, 4, 40, 39, 9), tone);
        Sign(i, 24, 23.5f, sign, Palette.White, .92f);
    });

    private static Picture State(string name, string sign, Tone tone, string? corner = null, string? second = null) =>
        new(name, 44, 44, i =>
    {
        i.Outline = 3;
        i.Shape(Box(3, 3, 38, 37, 8), tone);
        Sign(i, corner == null ? 22 : 17, corner == null ? 21.5f : 18, sign, Palette.White, corner == null ? .92f : .68f);
        if (second != null) Sign(i, 33, 13, second, Palette.White, .42f);
        if (corner != null) i.At(32, 31, () => { i.Outline = 4; i.Shape(Symbols.All[corner], Palette.Gold); }, 0, .62f);
    });

    private static Picture Skull(string name, Tone tone, bool crown) => new(name, 80, 84, i =>
    {
        i.Shape("M40 4L72 24V58L40 80L8 58V24Z", tone);
        Sign(i, 40, crown ? 48 : 43, "skull", Palette.White, 1.35f);
        if (crown) i.At(40, 16, () => i.Shape(Symbols.All["crown"], Palette.Gold), 0, 1.05f);
    });

    private static Picture Ema(string name, Tone tone) => new(name, 56, 52, i =>
    {
        i.Outline = 3.4f;
        i.Shape("M28 4L52 18V46H4V18Z", tone);
        i.Flat(Star(28, 29, 12, 5, .5f), Palette.Lacquer);
    });

    private static void Aim(Ink i, float middle, float radius)
    {
        i.Line(Circle(middle, middle, radius * .8f), Palette.Lacquer.Top, 6);
        for (var n = 0; n < 4; n++)
            i.At(middle, middle, () => i.Shape($"M0 {-radius * .62f}L-9 {-radius - 4}L9 {-radius - 4}Z", Palette.Gold), n * 90 + 45);
    }

    private static void Chest(Ink i, Tone tone, Tone trim)
    {
        i.Shape("M14 52H114V102H14Z", tone, "M70 40V110H120V40Z");
        i.Shape("M14 52Q16 12 64 10Q112 12 114 52Z", tone, "M76 0Q100 30 90 60H120V0Z", light: "M26 40Q30 22 52 18Q40 30 38 44Z");
        i.Shape("M8 46H120V60H8Z", trim);
        foreach (var x in (float[])[22, 94]) i.Shape(Box(x, 12, 12, 90), trim);
        i.Shape("M50 44H78V72Q64 84 50 72Z", trim);
        i.Flat(Circle(64, 58, 5), Palette.Ink);
    }

    private static void Sign(Ink i, float x, float y, string sign, Tone tone, float size) => i.At(x, y, () =>
    {
        i.Hand = i.Hand with { Amount = .3f };
        using var path = Ink.Parse(Symbols.All[sign]);
        path.FillType = SKPathFillType.EvenOdd;
        i.Flat(path, tone);
        i.Hand = new Roughness(.9f, 26, 3);
    }, 0, size);
}
