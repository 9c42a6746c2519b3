/*
 * Holds fixed colours and turns colour text into a value. TryRead looks the first word up in the
 * dictionary, falls back to Colour.TryParse for hex digits, and then lets an optional percentage
 * replace the alpha.
 */
namespace ONYR.Engine;

/// <summary>The named colours of the art style: ink, paper and lacquer. Content writes them by name.</summary>
public static class Palette
{
    public static readonly Colour Paper = Colour.FromBytes(0xF4, 0xEC, 0xDD);
    public static readonly Colour PaperShade = Colour.FromBytes(0xE2, 0xD3, 0xB8);
    public static readonly Colour Ink = Colour.FromBytes(0x26, 0x1A, 0x08);
    public static readonly Colour SoftInk = Colour.FromBytes(0x6B, 0x5A, 0x44);
    public static readonly Colour Lacquer = Colour.FromBytes(0xB3, 0x26, 0x1E);
    public static readonly Colour Indigo = Colour.FromBytes(0x24, 0x40, 0x5F);
    public static readonly Colour Moss = Colour.FromBytes(0x5E, 0x6E, 0x3B);
    public static readonly Colour Gold = Colour.FromBytes(0xC9, 0x9A, 0x3B);
    public static readonly Colour Night = Colour.FromBytes(0x17, 0x14, 0x1C);

    /// <summary>
    /// Must stay below the colour fields: static initialisers run in textual order, so further up
    /// it would store colours not yet set.
    /// </summary>
    private static readonly Dictionary<string, Colour> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["paper"] = Paper,
        ["paperShade"] = PaperShade,
        ["ink"] = Ink,
        ["softInk"] = SoftInk,
        ["lacquer"] = Lacquer,
        ["indigo"] = Indigo,
        ["moss"] = Moss,
        ["gold"] = Gold,
        ["night"] = Night,
        ["white"] = Colour.White,
        ["black"] = Colour.Black,
        ["clear"] = Colour.Clear,
        // Of two things that are compared.
        ["better"] = Lacquer,
        ["worse"] = Indigo,
    };

    public static IEnumerable<string> Names => names.Keys;

    /// <summary>Reads a name or "#RRGGBB", either with an alpha behind it: "night 70%".</summary>
    public static bool TryRead(string text, out Colour colour)
    {
        var space = text.IndexOf(' ');
        var name = space < 0 ? text : text[..space];
        // The check for "#" keeps out bare digits such as "B3261E", which Colour.TryParse alone
        // would accept.
        if (!names.TryGetValue(name, out colour) && !(name.StartsWith('#') && Colour.TryParse(name, out colour))) return false;
        if (space < 0) return true;
        // In "night 70%" the space is at 5 and the length 9, so two characters from 6 on are read:
        // "70", alpha 0.7. On failure here colour already holds the base colour, so only the
        // result tells.
        if (!text.EndsWith('%') || !float.TryParse(text.AsSpan(space + 1, text.Length - space - 2), out var alpha)) return false;
        colour = colour.WithAlpha(alpha / 100);
        return true;
    }
}
