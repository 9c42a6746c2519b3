namespace ONYR.Libraries.Utility;

/// <summary>Texts that are used in many places, by key.</summary>
public static class FixedPhrase
{
    private const string Path = "Texts/FixedPhrase";

    private sealed class Table
    {
        public Dictionary<string, string> Texts = Read(BuiltIn.Load<TextAsset>(Path)) ?? [];
    }

    /// <summary>Takes the texts from another table: a line for each key, and a column for each language.</summary>
    public static void SetupCSV(TextAsset? asset)
    {
        if (Read(asset) is { } texts) World.State<Table>().Texts = texts;
        else Debug.LogError("CSVから定型文の読み込みに失敗しました。");
    }

    /// <summary>The key itself where there is no text.</summary>
    public static string Get(FixedPhraseType phraseType) =>
        World.State<Table>().Texts.GetValueOrDefault(phraseType.ToString(), phraseType.ToString());

    public static string Get(FixedPhraseType phraseType, params object?[] args) => Format(Get(phraseType), args);

    /// <summary>Puts the first value in place of each "%1", the second in place of each "%2", and so on.</summary>
    public static string Format(string text, params object?[] args)
    {
        for (var i = 0; i < args.Length; i++) text = text.Replace($"%{i + 1}", $"{args[i]}");
        return text;
    }

    private static Dictionary<string, string>? Read(TextAsset? asset)
    {
        if (!asset.Exists()) return null;
        var lines = asset.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var column = Array.IndexOf(lines.FirstOrDefault("").Split(','), "Japanese");
        return column < 1 ? null : lines.Skip(1).Select(line => line.Split(',')).Where(cells => cells.Length > column)
            .ToDictionary(cells => cells[0], cells => cells[column].Replace("\\n", "\n"));
    }
}
