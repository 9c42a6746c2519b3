using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>The game's colours. Gold stands only for what is rare or wants a tap.</summary>
public static class Palette
{
    public static readonly SKColor Ink = SKColor.Parse("#261A08");
    public static readonly SKColor SoftInk = SKColor.Parse("#6B5A44");
    public static readonly SKColor Night = SKColor.Parse("#17141C");
    public static readonly SKColor PaperShade = SKColor.Parse("#E2D3B8");
    public static readonly SKColor White = SKColor.Parse("#FFFDF6");

    public static readonly Tone Paper = Two("#FBF6EA", "#E9DCC2");
    public static readonly Tone Lacquer = Two("#C9352A", "#8E1B16");
    public static readonly Tone Indigo = Two("#34587F", "#1A3049");
    public static readonly Tone Moss = Two("#7C8F4C", "#4A5A2C");
    public static readonly Tone Gold = Two("#EBC974", "#A9782A");
    public static readonly Tone Violet = Two("#6E4C8A", "#382449");
    public static readonly Tone Steel = Two("#F1F5F4", "#9DB0BA");
    public static readonly Tone Ash = Two("#B4AC9C", "#8C8473");

    /// <summary>The colour of an attribute: fire, water, wind, light, dark; anything else is ash.</summary>
    public static Tone Attribute(int attribute) => attribute switch
    {
        1 => Lacquer,
        2 => Two("#4E8CB8", "#234A73"),
        3 => Two("#8BA84E", "#4C6B2C"),
        4 => Two("#F2D06B", "#C08A2C"),
        5 => Violet,
        _ => Ash,
    };

    /// <summary>A named colour, or "#RRGGBB" with a gradient made from it.</summary>
    public static Tone Named(string name)
    {
        if (name.StartsWith('#'))
        {
            var colour = SKColor.Parse(name);
            // Bright colours take less ink. Green makes most of the brightness.
            return new Tone(Tone.Mix(colour, SKColors.White, .1f), Tone.Mix(colour, Ink, .34f - .26f * colour.Green / 255));
        }

        return name switch
        {
            "paper" => Paper,
            "lacquer" => Lacquer,
            "indigo" => Indigo,
            "moss" => Moss,
            "gold" => Gold,
            "violet" => Violet,
            "steel" => Steel,
            "ash" => Ash,
            "water" => Attribute(2),
            "leaf" => Attribute(3),
            "sun" => Attribute(4),
            "black" => Two("#3F3744", "#1B171F"),
            "bronze" => Two("#C99B6A", "#75502E"),
            _ => throw new System.ArgumentException($"No colour is called {name}"),
        };
    }

    public static Tone Two(string top, string bottom) => new(SKColor.Parse(top), SKColor.Parse(bottom));
}
