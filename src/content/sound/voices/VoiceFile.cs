using ONYR.Data.Code;

namespace ONYR.Content.Sound;

/// <summary>
/// What a group of characters says, and how.
/// <code>
/// maker     絡繰伍番                    the name under which tables credit these voices
/// manner    speed 6.4 breath .12       how all of them speak who have no words of their own about it
/// 15001     pitch 206 when startup     one of them, and the list with which players get the voice, if not the last
/// 0103      おはよう。                   one kind of voice, by the codes of VoiceCategory
/// 150010405 しつれい。 | ここも。           the same for what only that character says, in variants
/// </code>
/// In a fight, each says what only they would say.
/// </summary>
internal sealed class VoiceFile
{
    /// <summary>The digits of a kind's code, and the fewest of a character's number.</summary>
    private const int KindLength = 4, ShortestCharacter = 5;

    private readonly Dictionary<string, Dictionary<string, string>> characters = [];
    private Dictionary<string, string> manner = [];

    /// <summary>The name under which tables credit these voices.</summary>
    public string Maker { get; private set; } = "";

    public Dictionary<string, string[]> Lines { get; } = [];
    public IEnumerable<string> Characters => characters.Keys;

    public static VoiceFile Read(string file, string text)
    {
        var result = new VoiceFile();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            try
            {
                if (words[0] == "maker") result.Maker = words[1];
                else if (words[0] == "manner") result.manner = Options(words);
                else if (words[0].Length is > KindLength and < ShortestCharacter + KindLength) result.characters[words[0]] = Options(words);
                else if (words[0].Length == KindLength && words[0].StartsWith(VoiceCategory.FirstCategory.BATTLE))
                    throw new FormatException("In a fight everybody has words of their own: begin with a character's number.");
                else result.Lines[words[0]] = Variants(line[words[0].Length..]);
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                throw new RecipeException(file, number, e.Message);
            }
        }
        return result;
    }

    private static string[] Variants(string text)
    {
        var variants = text.Split('|', StringSplitOptions.TrimEntries);
        foreach (var variant in variants) _ = Kana.Read(variant).ToList();
        return variants;
    }

    private static Dictionary<string, string> Options(string[] words) =>
        words.Skip(1).Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]);

    /// <summary>What the character says, by kind.</summary>
    public IEnumerable<(string Kind, string[] Variants)> LinesOf(string character) =>
        from line in Lines
        where line.Key.Length == KindLength || line.Key.StartsWith(character)
        select (line.Key[^KindLength..], line.Value);

    /// <summary>The character's voice; one without a line of its own gets what its number and sex give.</summary>
    public Speaker SpeakerOf(string character, bool isWoman)
    {
        var own = characters.GetValueOrDefault(character, []);
        var seed = int.Parse(character);
        var chance = new Random(seed);
        return new Speaker
        {
            Pitch = Option("pitch", (isWoman ? 205 : 108) * (1 + 0.35f * (float)chance.NextDouble())),
            Size = Option("size", (isWoman ? 1.13f : 0.97f) + 0.06f * (float)chance.NextDouble()),
            Speed = Option("speed", 7),
            Melody = Option("melody", 1),
            Breath = Option("breath", 0.06f),
            Roughness = Option("roughness", 0),
            Seed = (int)Option("seed", seed),
        };

        float Option(string name, float otherwise) =>
            own.TryGetValue(name, out var text) || manner.TryGetValue(name, out text) ? float.Parse(text) : otherwise;
    }

    /// <summary>When players get the voice, if not at the end.</summary>
    public string? ListOf(string character) => characters.GetValueOrDefault(character)?.GetValueOrDefault("when");
}
