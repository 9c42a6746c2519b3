/*
 * Looks up texts in a table held by World, which starts out with the content of a CSV resource.
 * The header line names the columns, and the first cell of each later line is the key.
 */
namespace ONYR.Libraries.Utility;

/// <summary>Texts that are used in many places, by key.</summary>
public static partial class FixedPhrase
{
    private const string Path = "Texts/FixedPhrase";

    private sealed class Table
    {
        public Dictionary<string, string> Texts = Read(BuiltIn.Load<TextAsset>(Path)) ?? [];
    }

    /// <summary>The key itself where there is no text.</summary>
    public static string Get(FixedPhraseType phraseType) =>
        World.State<Table>().Texts.GetValueOrDefault(phraseType.ToString(), phraseType.ToString());

    private static Dictionary<string, string>? Read(TextAsset? asset)
    {
        if (!asset.Exists()) return null;
        var lines = asset.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var column = Array.IndexOf(lines.FirstOrDefault("").Split(','), "Japanese");
        // Column 0 holds the keys, so an index below 1, also the -1 of a missing heading, gives no
        // table. Rows that are too short are dropped, and a repeated key throws.
        return column < 1 ? null : lines.Skip(1).Select(line => line.Split(',')).Where(cells => cells.Length > column)
            .ToDictionary(cells => cells[0], cells => cells[column].Replace("\\n", "\n"));
    }
}
