/*
 * Packs a choice among 32 layers into one int, converts to and from it implicitly so that the bit
 * operators work on it, and reads it from text in TryParse, on which Parse rests.
 */
namespace ONYR.Engine;

/// <summary>
/// A choice of layers, one bit for each. Content writes "all", "none", names such as "UICommon Cutscene", or "all but UICommon".
/// </summary>
public readonly record struct Layers(int Bits) : IParsable<Layers>
{
    public static readonly Layers All = new(-1);

    /// <summary>
    /// The shift uses only the low five bits of the number, so 32 is answered like 0.
    /// </summary>
    public bool Contains(int layer) => (Bits >> layer & 1) != 0;

    public static implicit operator Layers(int bits) => new(bits);
    public static implicit operator int(Layers layers) => layers.Bits;

    public static Layers Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var layers) ? layers : throw new FormatException($"\"{text}\" names no layers.");

    public static bool TryParse(string? text, IFormatProvider? provider, out Layers layers)
    {
        layers = default;
        switch (text)
        {
            case null: return false;
            case "none": return true;
            case "all": layers = All; return true;
        }
        if (text.StartsWith("all but "))
        {
            // What follows is read by the same rules: "all but all" gives 0, and one unknown name
            // fails the whole text.
            if (!TryParse(text[8..], provider, out var others)) return false;
            layers = ~others;
            return true;
        }
        foreach (var name in text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries))
        {
            if (LayerNames.Find(name) is not (>= 0 and var layer)) return false;
            layers |= 1 << layer;
        }
        return true;
    }
}
